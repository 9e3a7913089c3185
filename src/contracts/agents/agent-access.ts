import { exactCopyDecoder } from '../values/decoder-helpers';
import {
  anyOf,
  areDistinct,
  filledTextUpTo,
  integerFrom,
  listOf,
  mapOf,
  recordGuard,
} from '../values/record-guard';
import { isIdentifier } from '../values/value-guards';

/** What a member of a host may do with an agent; each level includes the ones before it. */
export const AGENT_ACCESS_LEVELS = ['none', 'view', 'chat', 'manage'] as const;
export type AgentAccessLevel = (typeof AGENT_ACCESS_LEVELS)[number];

export const AGENT_ACCESS_ROLE_LIMIT = 100;
export const AGENT_ACCESS_ROLE_NAME_LIMIT = 100;
const MAP_LIMIT = 1000;
const MEMBER_LIMIT = 1000;

/** The place of a level in AGENT_ACCESS_LEVELS, or -1 for anything else. */
export function agentAccessRank(level: unknown): number {
  return (AGENT_ACCESS_LEVELS as readonly unknown[]).indexOf(level);
}

/** Levels by agent id. */
export type AgentAccessMap = Record<string, AgentAccessLevel>;

const isAccessMap = mapOf(isIdentifier, anyOf(AGENT_ACCESS_LEVELS), MAP_LIMIT);

/** A named group of members with levels of its own. */
export type AgentAccessRole = {
  id: string;
  name: string;
  agents: AgentAccessMap;
  memberIds: string[];
};

const isRoleEntries = listOf(
  recordGuard<AgentAccessRole>({
    id: isIdentifier,
    name: filledTextUpTo(AGENT_ACCESS_ROLE_NAME_LIMIT),
    agents: isAccessMap,
    memberIds: listOf(isIdentifier, MEMBER_LIMIT),
  }),
  AGENT_ACCESS_ROLE_LIMIT,
);

function isRoleList(value: unknown): value is AgentAccessRole[] {
  return isRoleEntries(value) && areDistinct(value.map((role) => role.id));
}

/** By entries, since assigning a key named "__proto__" would lose it. */
function copyMap(map: AgentAccessMap): AgentAccessMap {
  return Object.fromEntries(Object.entries(map));
}

function copyRole({ id, name, agents, memberIds }: AgentAccessRole): AgentAccessRole {
  return { id, name: name.trim(), agents: copyMap(agents), memberIds: [...new Set(memberIds)] };
}

/** A host's access settings as the signed-in member sees them. */
export type AgentAccessSnapshot = {
  revision: number;
  /** The member's own levels. */
  mine: AgentAccessMap;
  everyone?: AgentAccessMap;
  roles?: AgentAccessRole[];
};

const isAgentAccessSnapshot = recordGuard<AgentAccessSnapshot>(
  { revision: integerFrom(0), mine: isAccessMap },
  { everyone: isAccessMap, roles: isRoleList },
);

export function decodeAgentAccessSnapshot(value: unknown): AgentAccessSnapshot {
  if (!isAgentAccessSnapshot(value)) throw new Error('Invalid agent access.');
  const { revision, mine, everyone, roles } = value;
  return {
    revision,
    mine: copyMap(mine),
    ...(everyone && { everyone: copyMap(everyone) }),
    ...(roles && { roles: roles.map(copyRole) }),
  };
}

/** What replaces the access settings of a host. */
export type AgentAccessChange = {
  revision: number;
  everyone: AgentAccessMap;
  roles: AgentAccessRole[];
};

const decodeChangeFields = exactCopyDecoder(
  recordGuard<AgentAccessChange>({
    revision: integerFrom(0),
    everyone: isAccessMap,
    roles: isRoleList,
  }),
  'Invalid agent access change.',
);

export function parseAgentAccessChange(value: unknown): AgentAccessChange {
  const { revision, everyone, roles } = decodeChangeFields(value);
  return { revision, everyone: copyMap(everyone), roles: roles.map(copyRole) };
}
