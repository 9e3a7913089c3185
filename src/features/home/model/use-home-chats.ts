import { useMemo, useState } from 'react';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import {
  useServersWithAgents,
  useUnreadAgentIds,
  useUnreadKnown,
  useWaitingAgentIds,
} from '#/features/workspace/model/live/use-live-workspace';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { homeChats } from './home-chats';
import type { HomeChat } from './home-types';

export type HomeChats = {
  chats: readonly HomeChat[];
  unreadAgentIds: ReadonlySet<string>;
  /** There is nothing to show yet, but something may be on its way. */
  isLoading: boolean;
  /** All chats have been told, and what is unread: none of it is saved by the phone. */
  isComplete: boolean;
  /** Why the sections could not be read. */
  sidebarError: string | null;
  /** Null unless the channels could not be read. */
  retryChannels: (() => void) | null;
  canAddChannel: boolean;
  canAddSection: boolean;
};

/** The user keeps chats of the active server out of sight. */
export function useAnyHidden(serverId: string): boolean {
  const { channels } = useChannels(serverId);
  return useMobileWorkspaceSelector(
    ({ hiddenAgents, hiddenChannelIds }) =>
      hiddenAgents.length > 0 ||
      channels.some(({ id, archived }) => !archived && hiddenChannelIds.includes(id)),
  );
}

/**
 * Who waits for the user, or did when the server was last there: a list that changed its order whenever
 * the connection is lost for a moment would have users press the wrong chat.
 */
function useLastWaiting(server: WorkspaceServer): ReadonlySet<string> {
  const waiting = useWaitingAgentIds(server.id);
  const [last, setLast] = useState(waiting);
  if (!showsOnline(server) || waiting === last) return last;
  setLast(waiting);
  return waiting;
}

/** The chats of the active server, as its list shows them. */
export function useHomeChats(server: WorkspaceServer): HomeChats {
  const { id: serverId, initialConnectionPending } = server;
  const agents = useMobileWorkspaceSelector(({ activeAgents }) => activeAgents);
  const hiddenChannelIds = useMobileWorkspaceSelector((workspace) => workspace.hiddenChannelIds);
  const sidebar = useMobileWorkspaceSelector(({ sidebarByServer }) =>
    sidebarByServer.get(serverId),
  );
  const { channels, supported, listed, error, store } = useChannels(serverId);
  const waitingAgentIds = useLastWaiting(server);
  const unreadIds = useUnreadAgentIds(serverId);
  const isUnreadKnown = useUnreadKnown(serverId);
  const hasListedAgents = useServersWithAgents().has(serverId);
  const layout = sidebar?.layout ?? null;

  const chats = useMemo(
    () =>
      homeChats({
        serverId,
        layout,
        agents,
        channels: channels.filter(
          ({ id, archived }) => !archived && !hiddenChannelIds.includes(id),
        ),
        waitingAgentIds,
      }),
    [serverId, layout, agents, channels, hiddenChannelIds, waitingAgentIds],
  );
  const unreadAgentIds = useMemo(() => new Set(unreadIds), [unreadIds]);
  // A server is online before it has told what is on it.
  const hasFailedChannels = supported && !listed && error !== null;
  const hasListedAll = hasListedAgents && (!supported || listed || hasFailedChannels);
  return {
    chats,
    unreadAgentIds,
    isLoading: initialConnectionPending || (showsOnline(server) && !hasListedAll),
    isComplete: listed && isUnreadKnown,
    sidebarError: sidebar?.error ?? null,
    retryChannels:
      hasFailedChannels && showsOnline(server) ? () => void store.refresh(serverId) : null,
    canAddChannel: supported,
    canAddSection: layout !== null,
  };
}
