import { useMemo, useSyncExternalStore } from 'react';
import type { ChannelSummary } from '#/contracts/channels/channels';
import { useAgentWaitThread } from '#/features/workspace/model/live/use-live-workspace';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { madeOnce } from '#/shared/lib/made-once';

export type WaitingChannel = { id: string; name: string };

/** By thread, the channel that it belongs to, without the archived ones. */
const knownThreads = madeOnce<ReadonlyMap<string, ChannelSummary>>();

/** Each row of a long list asks for the channel of its own thread. */
function channelOf(
  threadId: string,
  channels: readonly ChannelSummary[],
): ChannelSummary | undefined {
  const entriesOf = (channel: ChannelSummary) =>
    channel.archived
      ? []
      : (channel.threads ?? []).map((each) => [each.threadId, channel] as const);
  return knownThreads(channels, () => new Map(channels.flatMap(entriesOf))).get(threadId);
}

/** The channel in which the agent waits for the user; null when it waits elsewhere, or not at all. */
export function useWaitingChannel(agentId: string, serverId: string): WaitingChannel | null {
  const { channelStore } = useMobileWorkspaceActions();
  const threadId = useAgentWaitThread(serverId, agentId);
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
