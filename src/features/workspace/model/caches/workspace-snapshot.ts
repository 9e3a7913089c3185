/*
 * Keeps the user's servers and agents as text in the cache, from which they can be read back while
 * no server is connected. Changes land in one pending slot; a shared timer, or an earlier flush,
 * turns the latest of them into text. On reading, the text is parsed again, and a record that
 * fails its guard is dropped without the others. Servers lose their connection state both on the
 * way in and on the way out.
 */
import { isAvatarHue } from '#/contracts/agents/avatar-values';
import { isTeamRole } from '#/contracts/hosts/team-roles';
import { isReasoningEffort } from '#/contracts/providers/agent-models';
import { isAgentProvider } from '#/contracts/providers/agent-providers';
import { parseJson } from '#/contracts/values/parse-json';
import { anyOf, copyMembers, nullableOf, recordGuard } from '#/contracts/values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isString } from '#/contracts/values/value-guards';
import type { AgentListingSource, WorkspaceAgent, WorkspaceServer } from '../workspace-types';
import { readCachedText, writeCachedText } from './cached-texts';
import { WriteBehind } from './write-behind';

const WRITE_DELAY_MS = 1000;

/** The workspace as it was when the user last saw it, with no server connected. */
export type WorkspaceSnapshot = {
  servers: WorkspaceServer[];
  agents: WorkspaceAgent[];
  activeServerId: string | null;
  /** Milliseconds since 1970. */
  savedAt: number;
};

export type SnapshotSource = {
  servers: readonly WorkspaceServer[];
  agents: readonly WorkspaceAgent[];
  activeServerId: string | null;
  /** By server, the agents that it hides itself. No snapshot shows them: nothing else tells at the start. */
  hostHiddenByServer: ReadonlyMap<string, readonly string[]>;
};

let pending: { userId: string; state: SnapshotSource; savedAt: number } | null = null;
const writing = new WriteBehind(WRITE_DELAY_MS, flushWorkspaceSnapshot);

/**
 * The user id is part of the key, so that one account does not read the snapshot of another.
 */
const snapshotKey = (userId: string) => `workspace.v1.${userId}`;

/**
 * The state is held by reference and becomes text at the write, so its lists must not be changed
 * in place until then. Calls at 0, 300 and 900 ms give one write at about 1000 ms, with the third
 * state and its time.
 */
export function cacheWorkspaceSnapshot(userId: string, state: SnapshotSource): void {
  pending = { userId, state, savedAt: Date.now() };
  writing.plan();
}

export function flushWorkspaceSnapshot(): void {
  const snapshot = pending;
  // The slot is emptied before the write: the timer stops, and a second flush with no change in
  // between finds null and writes nothing.
  discardWorkspaceSnapshot();
  if (snapshot === null) return;
  const { userId, state, savedAt } = snapshot;
  const { servers, agents, activeServerId, hostHiddenByServer } = state;
  // An agent whose server has no entry among the hidden ones is kept, since the lookup then gives
  // undefined.
  const text = JSON.stringify({
    servers: servers.map(disconnected),
    agents: agents.filter(({ serverId, id }) => !hostHiddenByServer.get(serverId)?.includes(id)),
    activeServerId,
    savedAt,
  } satisfies WorkspaceSnapshot);
  writeCachedText(snapshotKey(userId), text);
}

/** Forgets what is not written yet. */
export function discardWorkspaceSnapshot(): void {
  writing.cancel();
  pending = null;
}

export function readWorkspaceSnapshot(userId: string): WorkspaceSnapshot | null {
  const snapshot = parseJson(readCachedText(snapshotKey(userId)) ?? '');
  if (!isDynamicRecord(snapshot)) return null;
  const { servers, agents, activeServerId, savedAt } = snapshot;
  // Without both lists there is no snapshot; a bad record within them costs just itself, and a bad
  // time becomes 0, which is as old as can be.
  if (!Array.isArray(servers) || !Array.isArray(agents)) return null;
  return {
    servers: servers.filter(isKnownServer).map(disconnected),
    agents: agents.filter(isWorkspaceAgent),
    activeServerId: isString(activeServerId) ? activeServerId : null,
    savedAt: isNumber(savedAt) ? savedAt : 0,
  };
}

/** Without its connection, which is another one at each start. */
type KnownServer = Omit<
  WorkspaceServer,
  | 'state'
  | 'initialConnectionPending'
  | 'connectionMessage'
  | 'connectionFailure'
  | 'recoveryStatus'
  | 'isStarting'
>;

/**
 * Copies the members that the guard names, so a new member of a server has to be added there too,
 * or it is lost here.
 */
function disconnected(server: KnownServer): WorkspaceServer {
  return {
    ...copyMembers(server, isKnownServer.keys),
    state: 'unknown',
    initialConnectionPending: true,
    connectionMessage: null,
    connectionFailure: null,
  };
}

// A version of the app before this one may have stored other records: they are left out.

const isKnownServer = recordGuard<KnownServer>(
  {
    id: isString,
    name: isString,
    logoKey: nullableOf(isString),
    kind: anyOf(['local', 'remote']),
    accent: isString,
    publicKey: isString,
    membershipId: isString,
    role: isTeamRole,
  },
  { memberLimit: isNumber, hosted: isBoolean, keyChangedAt: isNumber },
);

const isWorkspaceAgent = recordGuard<WorkspaceAgent>(
  {
    id: isString,
    serverId: isString,
    name: isString,
    title: isString,
    description: isString,
    preview: isString,
    updatedAt: nullableOf(isString),
    avatarUrl: nullableOf(isString),
    avatarSeed: isString,
    avatarHue: nullableOf(isAvatarHue),
  },
  {
    provider: isAgentProvider,
    foreignProvider: isString,
    model: isString,
    reasoningEffort: isReasoningEffort,
    notifications: isBoolean,
    workspacePath: isString,
    marketplaceSource: recordGuard<AgentListingSource>({
      listingId: isString,
      versionId: isString,
      version: isNumber,
    }),
  },
);
