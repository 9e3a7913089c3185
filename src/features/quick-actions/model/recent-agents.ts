import { create } from 'zustand';
import { supportLog, supportLogValue } from '#/base/support-log';
import { parseJson } from '#/contracts/values/parse-json';
import { recordGuard } from '#/contracts/values/record-guard';
import { isString } from '#/contracts/values/value-guards';
import type {
  WorkspaceAgent,
  WorkspacePreferences,
  WorkspaceServer,
} from '#/features/workspace/model/workspace-types';
import { accountKey } from '#/platform/account-key';
import * as keychainStorage from '#/platform/keychain-storage';
import { noteReturningEntry } from '#/platform/returning-entries';
import { SCOPED_KEY_PREFIXES } from '#/platform/storage-keys';
import type { QuickActionRequest, RecentAgent } from './quick-action-types';

/** Whoever comes back to a few chats finds all of them; older ones are in the list of chats. */
const MOST_RECENT = 8;

/** What the servers of the account tell of their agents. */
export type KnownAgents = {
  servers: readonly WorkspaceServer[];
  agents: readonly WorkspaceAgent[];
  /** By server, the agents that the user doesn't see there. */
  hiddenIds: ReadonlyMap<string, readonly string[]>;
};

/** The agents that the user opened lately and can open now, the latest first. */
export const useCurrentRecentAgents = create<{ recents: readonly RecentAgent[] }>()(() => ({
  recents: [],
}));

export const hiddenIdsOf = (
  preferences: ReadonlyMap<string, Pick<WorkspacePreferences, 'hidden'>>,
): KnownAgents['hiddenIds'] =>
  new Map([...preferences].map(([serverId, { hidden }]) => [serverId, hidden]));

export const recentAgentsKey = (apiUrl: string, userId: string): string =>
  accountKey(SCOPED_KEY_PREFIXES.recentAgents, apiUrl, userId);

const isRecentAgent = recordGuard<RecentAgent>({
  serverId: isString,
  agentId: isString,
  name: isString,
});

export function decodeRecentAgents(text: string | null): RecentAgent[] {
  const stored = parseJson(text ?? '');
  if (!Array.isArray(stored)) return [];
  return stored
    .filter(isRecentAgent)
    .map(({ serverId, agentId, name }) => ({ serverId, agentId, name }));
}

/** Null when the phone can't read its store: what it holds must not be written over then. */
export function readRecentAgents(key: string): RecentAgent[] | null {
  try {
    return decodeRecentAgents(keychainStorage.getItem(key));
  } catch {
    return null;
  }
}

export async function saveRecentAgents(key: string, text: string): Promise<void> {
  try {
    noteReturningEntry(key);
    await keychainStorage.setItemAsync(key, text);
  } catch (error) {
    supportLog.add('warn', 'app', `Recent agents not saved: ${supportLogValue(error)}`);
  }
}

export function withOpenedAgent(
  recents: readonly RecentAgent[],
  { serverId, id: agentId, name }: WorkspaceAgent,
): RecentAgent[] {
  const others = recents.filter((each) => each.serverId !== serverId || each.agentId !== agentId);
  return [{ serverId, agentId, name }, ...others].slice(0, MOST_RECENT);
}

/** Without the agents that are gone or hidden; those of a server that is away may still be there. */
export function currentRecentAgents(
  recents: readonly RecentAgent[],
  { servers, agents, hiddenIds }: KnownAgents,
): RecentAgent[] {
  return recents.flatMap((recent) => {
    const { serverId, agentId } = recent;
    const server = servers.find(({ id }) => id === serverId);
    if (!server || hiddenIds.get(serverId)?.includes(agentId)) return [];
    const agent = agents.find((each) => each.id === agentId && each.serverId === serverId);
    if (agent) return [{ ...recent, name: agent.name }];
    return server.state === 'online' ? [] : [recent];
  });
}

/**
 * Those that can be told apart outside the app: with a name, and by their id alone. Of two agents with one id
 * on different servers that is the one opened last.
 */
export function recentChats(recents: readonly RecentAgent[]): RecentAgent[] {
  const named = recents.filter(({ name }) => name.trim() !== '');
  return named.filter(
    ({ agentId }, place) => named.findIndex((each) => each.agentId === agentId) === place,
  );
}

/** Adds the server to a tap on a chat: the tapped item names the agent alone. */
export function withRecentServer(
  request: QuickActionRequest,
  apiUrl: string,
  userId: string,
): QuickActionRequest {
  if (request.type !== 'chat') return request;
  const { recents } = useCurrentRecentAgents.getState();
  // A tap that starts the app comes before the servers are known.
  const known = recents.length > 0 ? recents : readRecentAgents(recentAgentsKey(apiUrl, userId));
  const chat = recentChats(known ?? []).find(({ agentId }) => agentId === request.agentId);
  return { ...request, serverId: chat?.serverId };
}
