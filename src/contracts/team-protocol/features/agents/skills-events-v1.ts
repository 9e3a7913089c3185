import { eventDecoder } from '../codec-combinators';
import { fields, identifier } from '../route-codecs';

/** A host with it tells when the skills of an agent change. */
export const SKILLS_EVENTS_CAPABILITY = 'skills-events-v1';

export const skillsEvent = eventDecoder('skills-changed', fields({ agentId: identifier }));
