import { useMemo, useSyncExternalStore } from 'react';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { useAgentActivity } from '#/features/workspace/model/live/use-live-workspace';

export type WaitingChannel = { id: string; name: string };

/** The channel in which the agent waits for the user; null when it waits elsewhere, or not at all. */
export function useWaitingChannel(agentId: string, serverId: string): WaitingChannel | null {
  const { channelStore } = useMobileWorkspaceActions();
  const activity = useAgentActivity(serverId, agentId);
  const threadId = activity?.phase === 'waiting' ? activity.threadId : undefined;
  const subscribe = useMemo(
    () => (listener: () => void) => channelStore.subscribe(serverId, listener),
    [channelStore, serverId],
  );
  // As a text, since most changes of a channel leave both as they are.
  const read = () => {
    if (threadId === undefined) return '';
    const channel = channelStore
      .get(serverId)
      .channels.find(
        ({ archived, threads }) =>
          !archived && threads?.some((thread) => thread.threadId === threadId),
      );
    return channel ? `${channel.id}\n${channel.name}` : '';
  };
  const found = useSyncExternalStore(subscribe, read, read);
  return useMemo(() => {
    const end = found.indexOf('\n');
    return end < 0 ? null : { id: found.slice(0, end), name: found.slice(end + 1) };
  }, [found]);
}
