/*
 * Defines the notification levels for a host and its agents, with guards for the stored snapshot
 * and parsers for the requests that change it. A snapshot is checked entry by entry and then for
 * repeated agents; after that it can be turned into a map for lookup. In requests null clears a
 * level, whereas a missing level is an error.
 */
import { exactCopyDecoder } from '../values/decoder-helpers';
import { anyOf, areDistinct, listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isIdentifier } from '../values/value-guards';

/** Everything, only what needs the user, or nothing. */
export const SERVER_NOTIFICATION_LEVELS = ['all', 'needs-me', 'nothing'] as const;
export type ServerNotificationLevel = (typeof SERVER_NOTIFICATION_LEVELS)[number];
export const isServerNotificationLevel = anyOf(SERVER_NOTIFICATION_LEVELS);

export const AGENT_NOTIFICATION_LEVEL_LIMIT = 1000;

const MINUTE_MS = 60_000;
/**
 * Equals 3,600,000 ms, so the mute durations run from 900,000 ms to 86,400,000 ms.
 */
const HOUR_MS = 60 * MINUTE_MS;

/** How long a host can be muted. */
export const SERVER_MUTE_DURATIONS_MS = [
  15 * MINUTE_MS,
  HOUR_MS,
  3 * HOUR_MS,
  8 * HOUR_MS,
  24 * HOUR_MS,
] as const;

export type AgentNotificationLevelEntry = { agentId: string; level: ServerNotificationLevel };

const hasEntryFields = recordGuard<AgentNotificationLevelEntry>({
  agentId: isIdentifier,
  level: isServerNotificationLevel,
});

/**
 * The field guard alone lets further keys through, so the key count is compared as well: agentId,
 * level and muted make 3 keys against the expected 2, and the entry is refused.
 */
function isAgentNotificationLevelEntry(value: unknown): value is AgentNotificationLevelEntry {
  return hasEntryFields(value) && Object.keys(value).length === hasEntryFields.keys.length;
}

/** The levels that a user has stored on a host. */
export type AgentNotificationLevelsSnapshot = {
  /** Null when the user stored none there. */
  server: ServerNotificationLevel | null;
  /** An agent without an entry follows the host. */
  agents: AgentNotificationLevelEntry[];
};

/**
 * One shared object that is not frozen. Copy it before changing anything, or later readers will
 * see the change.
 */
export const EMPTY_AGENT_NOTIFICATION_LEVELS: AgentNotificationLevelsSnapshot = {
  server: null,
  agents: [],
};

const hasSnapshotFields = recordGuard<AgentNotificationLevelsSnapshot>({
  server: nullableOf(isServerNotificationLevel),
  agents: listOf(isAgentNotificationLevelEntry, AGENT_NOTIFICATION_LEVEL_LIMIT),
});

export function isAgentNotificationLevelsSnapshot(
  value: unknown,
): value is AgentNotificationLevelsSnapshot {
  // The fields must be checked first, because the distinct test reads agentId from each entry.
  return hasSnapshotFields(value) && areDistinct(value.agents.map((entry) => entry.agentId));
}

/**
 * Expects a snapshot that passed the guard. If an agent appeared twice, the later entry would
 * silently win.
 */
export function agentNotificationLevelMap(
  snapshot: AgentNotificationLevelsSnapshot,
): Map<string, ServerNotificationLevel> {
  return new Map(snapshot.agents.map(({ agentId, level }) => [agentId, level]));
}

export type SetAgentNotificationLevelInput = {
  agentId: string;
  /** Null lets the agent follow the host. */
  level: ServerNotificationLevel | null;
};

export const parseSetAgentNotificationLevelInput = exactCopyDecoder(
  recordGuard<SetAgentNotificationLevelInput>({
    agentId: isIdentifier,
    level: nullableOf(isServerNotificationLevel),
  }),
  'Invalid agent notification level request.',
);

export type SetOwnServerNotificationLevelInput = { level: ServerNotificationLevel | null };

/**
 * Takes exactly one key, so a request meant for an agent is not mistaken for one about the whole
 * host.
 */
export const parseSetOwnServerNotificationLevelInput = exactCopyDecoder(
  recordGuard<SetOwnServerNotificationLevelInput>({ level: nullableOf(isServerNotificationLevel) }),
  'Invalid server notification level request.',
);
