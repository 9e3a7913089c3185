import { listOf, nonEmptyTextUpTo, recordGuard, textUpTo } from '../../values/record-guard';
import {
  isProtocolVersion,
  type TeamProtocolRange,
  type TeamProtocolSupportV1,
} from '../frames/compatibility';
import { TEAM_PROTOCOL_V1_CAPABILITIES } from '../v1/routes';
import { TEAM_OPEN_PROVIDERS_CAPABILITY } from './v8';

export const TEAM_PROTOCOL_V9 = 9;

/** The list of capabilities may be longer than the 64 entries of version 1. */
export const TEAM_LONG_CAPABILITY_LISTS_CAPABILITY = 'long-capability-lists';
/** Texts may hold the references of chat tags. */
export const TEAM_SEMANTIC_TAGS_CAPABILITY = 'semantic-tags';

/** What the protocol itself brings; each optional feature has a capability of its own. */
export const TEAM_PROTOCOL_V9_CAPABILITIES: readonly string[] = [
  ...TEAM_PROTOCOL_V1_CAPABILITIES,
  'agent-duplication',
  TEAM_OPEN_PROVIDERS_CAPABILITY,
  TEAM_LONG_CAPABILITY_LISTS_CAPABILITY,
  TEAM_SEMANTIC_TAGS_CAPABILITY,
];

/** What a host says of itself: the members are those of version 1, with more room. */
export type TeamProtocolSupport = TeamProtocolSupportV1;

const isSupport = recordGuard<TeamProtocolSupport>({
  appVersion: textUpTo(256),
  protocol: recordGuard<TeamProtocolRange>({
    minimum: isProtocolVersion,
    maximum: isProtocolVersion,
  }),
  // Capabilities are only compared, so one that is written in a new way does no harm.
  capabilities: listOf(nonEmptyTextUpTo(256), 4096),
});

/** A clean copy in which each capability stands once. */
export function decodeTeamProtocolSupportV9(value: unknown): TeamProtocolSupport {
  if (!isSupport(value) || value.protocol.minimum > value.protocol.maximum) {
    throw new Error('Invalid Team API compatibility response.');
  }
  const { minimum, maximum } = value.protocol;
  return {
    appVersion: value.appVersion,
    protocol: { minimum, maximum },
    capabilities: [...new Set(value.capabilities)],
  };
}
