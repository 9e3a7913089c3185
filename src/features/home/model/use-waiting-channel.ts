import { useMemo, useSyncExternalStore } from 'react';
import type { ChannelSummary } from '#/contracts/channels/channels';
import { useAgentActivity } from '#/features/workspace/model/live/use-live-workspace';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';

export type WaitingChannel = { id: string; name: string };

type Channels = readonly ChannelSummary[];

/** By thread, the channel that it belongs to, without the archived ones. */
const knownThreads = new WeakMap<Channels, ReadonlyMap<string, ChannelSummary>>();

/** Each row of a long list asks for the channel of its own thread. */
function channelOf(threadId: string, channels: Channels): ChannelSummary | undefined {
  let byThread = knownThreads.get(channels);
  if (!byThread) {
    byThread = new Map(
      channels.flatMap((channel) =>
        channel.archived ? [] : (channel.threads ?? []).map((each) => [each.threadId, channel]),
      ),
    );
    knownThreads.set(channels, byThread);
  }
  return byThread.get(threadId);
}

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
    const channel = channelOf(threadId, channelStore.get(serverId).channels);
    return channel ? `${channel.id}\n${channel.name}` : '';
  };
  const found = useSyncExternalStore(subscribe, read, read);
  return useMemo(() => {
    const end = found.indexOf('\n');
    return end < 0 ? null : { id: found.slice(0, end), name: found.slice(end + 1) };
  }, [found]);
}
