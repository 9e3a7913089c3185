/*
 * Defines the routes, codecs and change event for access levels on agents. Both routes answer with
 * the same snapshot, and the event carries only a revision, so the levels themselves have to be
 * read again.
 */
import {
  AGENT_ACCESS_LEVELS,
  AGENT_ACCESS_ROLE_LIMIT,
  AGENT_ACCESS_ROLE_NAME_LIMIT,
  type AgentAccessSnapshot,
} from '../../../agents/agent-access';
import { eventDecoder, map } from '../codec-combinators';
import {
  adminRoute,
  type CodecsOf,
  count,
  empty,
  fields,
  identifier,
  list,
  oneOf,
  type RouteCodecs,
  strictFields,
  string,
} from '../route-codecs';

export const AGENT_ACCESS_CAPABILITY = 'agent-access-v1';

export const AGENT_ACCESS_ROUTES = {
  read: '/v1/agent-access',
  set: '/v1/agent-access/set',
} as const;

/** Levels by agent id. */
const levels = map(identifier, oneOf(...AGENT_ACCESS_LEVELS), 1000, 'Invalid agent access levels.');

const roles = list(
  fields({
    id: identifier,
    name: string(AGENT_ACCESS_ROLE_NAME_LIMIT),
    agents: levels,
    memberIds: list(identifier, 1000),
  }),
  AGENT_ACCESS_ROLE_LIMIT,
);

/**
 * The second table holds optional members, so an answer may carry just the revision and the
 * reader's own levels. The set request asks for everyone and roles, and its strict fields refuse
 * mine.
 */
const snapshot = fields(
  { revision: count, mine: levels } satisfies CodecsOf<AgentAccessSnapshot, 'everyone' | 'roles'>,
  { everyone: levels, roles },
);

export const AGENT_ACCESS_CODECS: RouteCodecs = new Map([
  [AGENT_ACCESS_ROUTES.read, adminRoute(empty, snapshot)],
  [
    AGENT_ACCESS_ROUTES.set,
    adminRoute(
      strictFields('Invalid agent access request.', { revision: count, everyone: levels, roles }),
      snapshot,
    ),
  ],
]);

export const agentAccessEvent = eventDecoder('agent-access-changed', fields({ revision: count }));
