import { onlineManager } from '@tanstack/react-query';
import { FOCUS_USE_CAPABILITY } from '#/contracts/team-protocol/features/hosts/focus-use-v1';
import { appForeground } from '#/shared/lib/app-foreground';
import { createShutdownHooks } from '#/shared/lib/shutdown-hooks';
import type { ConnectionManager } from '#/team-client/links/link-types';
import type { AccountWorkspace } from '../account-workspace';
import { flushCaches } from '../caches/workspace-caches';
import { cacheWorkspaceSnapshot } from '../caches/workspace-snapshot';
import type { ChannelStore } from '../channel-store-types';
import type { WorkspaceServer } from '../workspace-types';
import type { ConversationActions } from '../workspace-value-types';
import type { FocusUsePing } from './focus-use-ping';
import { type HeldWorkspace, serverOf } from './held-workspace';
import type { HostDirectory } from './host-directory';
import { showsOnline } from './server-records';

/** As soon as a request is on its way, the links may rest. */
const ON_THEIR_WAY_MS = 1000;

/**
 * What servers have to hear when the user leaves the app. Each speaker ends when its requests are on
 * their way: in the background, links take no new ones.
 */
export const backgroundHooks = createShutdownHooks(ON_THEIR_WAY_MS);

type Needs = {
  account: AccountWorkspace;
  userId: string;
  manager: Pick<ConnectionManager, 'setForeground' | 'setSelected'>;
  hosts: Pick<HostDirectory, 'setActive' | 'refresh'>;
  channelStore: Pick<ChannelStore, 'setActive' | 'retainServers'>;
  focusUse: FocusUsePing;
} & Pick<ConversationActions, 'loadConversation'>;

/**
 * Tells the workspace's parts when the user comes and goes, and which servers there are. Gives the
 * function that ends it.
 */
export function startWorkspaceUpkeep(needs: Needs): () => void {
  const { account, userId, manager, hosts, channelStore, focusUse, loadConversation } = needs;
  const { held, conversations, capabilities, leaveConversations, serverReloads } = account;

  /** The server that the user works on learns that it is in use. */
  function aimFocusUse(): void {
    const active = serverOf(held, held.getState().activeServerId);
    const isUsed =
      appForeground.current() &&
      showsOnline(active) &&
      active !== undefined &&
      capabilities.get(active.id)?.includes(FOCUS_USE_CAPABILITY);
    focusUse.setTarget(isUsed ? active.id : null);
  }

  /** After an absence, no chat counts as up to date. Where the link outlives it, nobody else reads them. */
  function readWatchedChats(): void {
    const { agents } = held.getState();
    for (const { id, serverId } of agents) {
      const store = conversations.of(serverId);
      if (!store.isObserved(id) || store.isUpToDate(id)) continue;
      // What fails is read again once its server has come back, or somebody opens the chat.
      if (showsOnline(serverOf(held, serverId))) loadConversation(id, serverId).catch(() => {});
    }
  }

  /** Null unless the user has left while the links don't know it yet. */
  let leftAt: number | null = null;

  function restLinks(): void {
    if (leftAt !== null) manager.setForeground(false, Date.now() - leftAt);
    leftAt = null;
  }

  function followLinks(isForeground: boolean): void {
    if (isForeground) {
      // The phone may have stopped the app before all was said.
      restLinks();
      manager.setForeground(true);
    } else {
      leftAt = Date.now();
      void backgroundHooks.run().then(restLinks);
    }
  }

  function followForeground(): void {
    const isForeground = appForeground.current();
    if (!isForeground) {
      leaveConversations();
      conversations.flush();
      // From here on, the phone may end the app at any moment.
      flushCaches();
    }
    hosts.setActive(isForeground);
    followLinks(isForeground);
    channelStore.setActive(isForeground);
    if (isForeground) readWatchedChats();
    aimFocusUse();
  }

  /** A server learns the user's role when the phone connects, and goes by it until the next time. */
  function renewRights(servers: readonly WorkspaceServer[], before: readonly WorkspaceServer[]) {
    const roles = new Map(before.map(({ id, role }) => [id, role]));
    for (const { id, role } of servers) {
      if (role !== (roles.get(id) ?? role)) serverReloads.get(id)?.();
    }
  }

  function followHosts(state: HeldWorkspace, before?: HeldWorkspace): void {
    const { servers, agents, activeServerId, hostHiddenByServer } = state;
    if (activeServerId !== before?.activeServerId) {
      manager.setSelected(activeServerId);
      // The chat in front may be of any server, and what was being read for it has been dropped.
      readWatchedChats();
    }
    if (servers !== before?.servers) channelStore.retainServers(servers.map(({ id }) => id));
    if (state.serverDirectoryState === 'ready') {
      cacheWorkspaceSnapshot(userId, { servers, agents, activeServerId, hostHiddenByServer });
    }
    aimFocusUse();
    if (before) renewRights(servers, before.servers);
  }

  /** What the list of servers says of a lost network must not outlast it. */
  function followNetwork(isOnline: boolean): void {
    const { serverDirectoryState } = held.getState();
    // A failure shows there, too.
    if (isOnline && serverDirectoryState === 'error') hosts.refresh().catch(() => {});
  }

  followForeground();
  followHosts(held.getState());
  const stops = [
    appForeground.subscribe(followForeground),
    onlineManager.subscribe(followNetwork),
    held.subscribe(followHosts),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
