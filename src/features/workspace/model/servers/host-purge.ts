/*
 * Clears what the phone holds of lost servers: caches, queries, conversations, the link, and the
 * entries in the held and live state. Each server is first marked as removed and closed, and only
 * then do its entries leave the shared maps, so that late writes which ask isRemoved are refused
 * by that time. The list of servers itself is left alone here.
 */
import type { QueryClient } from '@tanstack/react-query';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { withoutEntries } from '#/shared/lib/read-only-maps';
import { deleteServerAvatars } from '../agent-avatar-cache';
import { messageCache } from '../caches/message-cache';
import { tabFrames } from '../caches/tab-frame-cache';
import type { LiveStore, LiveWorkspaceState } from '../live-types';
import { queryKeys } from '../query-keys';
import type { ConversationStore } from '../workspace-types';
import type { HeldWorkspaceStore } from './held-workspace';
import type { KnownHosts } from './known-hosts';

type Needs = {
  held: HeldWorkspaceStore;
  known: KnownHosts;
  liveState: LiveStore;
  conversationStore(serverId: string): ConversationStore;
  disconnect(serverId: string): void;
  queryClient: QueryClient;
  queryScope: QueryScope;
};

/**
 * Each of these maps has server ids as its keys, which is what lets one loop clear them all. The
 * satisfies clause makes a misspelt name a type error.
 */
const LIVE_KEYS = [
  'unreadAgentIds',
  'unreadCounts',
  'activityByServer',
  'turnLinesByServer',
  'personalAttentionByServer',
  'agentListLoaded',
  'browserTabs',
] as const satisfies readonly (keyof LiveWorkspaceState)[];

/** Removes what the phone has of servers that the user has lost. The user's own choices for them stay. */
export function createHostPurge(needs: Needs) {
  const { held, known, liveState, queryClient, queryScope } = needs;

  function purgeServer(serverId: string): void {
    // First, since closing things makes them tell and write for a last time.
    const agentIds = known.remove(serverId);
    deleteServerAvatars(serverId);
    messageCache.purgeServer(serverId);
    tabFrames.purgeServer(serverId);
    needs.disconnect(serverId);
    const { chatQueue, serverMembers, serverInvites, agentAvatar, serverLogo } = queryKeys;
    const ofServer = [serverMembers, serverInvites, agentAvatar, serverLogo];
    // chatQueue is keyed by the server alone, the other four by the query scope as well.
    // removeQueries matches by prefix, so longer keys that begin with one of these go too.
    for (const queryKey of [
      chatQueue(serverId),
      ...ofServer.map((keyOf) => keyOf(queryScope, serverId)),
    ]) {
      queryClient.removeQueries({ queryKey });
    }
    // The ids had to be taken from known.remove above, which forgets them as it hands them over.
    for (const agentId of agentIds) needs.conversationStore(serverId).remove(agentId);
  }

  return function purgeServers(serverIds: ReadonlySet<string>): void {
    // A list of hosts from which nothing has gone leads here with an empty set; returning leaves
    // both stores untouched.
    if (serverIds.size === 0) return;
    for (const serverId of serverIds) purgeServer(serverId);
    held.setState(({ sidebarByServer, hostHiddenByServer, agents }) => ({
      sidebarByServer: withoutEntries(sidebarByServer, serverIds),
      hostHiddenByServer: withoutEntries(hostHiddenByServer, serverIds),
      agents: agents.filter(({ serverId }) => !serverIds.has(serverId)),
    }));
    const forget = <Key extends keyof LiveWorkspaceState>(key: Key) =>
      liveState.update(
        key,
        (map) => withoutEntries<string, unknown>(map, serverIds) as LiveWorkspaceState[Key],
      );
    for (const key of LIVE_KEYS) forget(key);
  };
}
