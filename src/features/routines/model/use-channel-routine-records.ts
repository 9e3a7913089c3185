/*
 * Fits the shared routine hook to one channel, with the channel page's store answering both the
 * reads and the four plain requests. The list is loaded first, then handed on with the same owner
 * and key.
 */
import { useRoutineList } from '#/features/agents/model/use-agent-records';
import type { ChannelPage } from '#/features/channels/model/use-channel-page';
import { useRoutineRecords } from './use-routine-records';

/** The routines of a channel as its pages read and change them. */
export function useChannelRoutineRecords(channel: ChannelPage) {
  const { serverId, channelId, store, available, keyOf } = channel;
  const owner = { kind: 'channel', id: channelId } as const;
  // One key for both hooks: changes patch and invalidate the cache under it, so a different one
  // would leave the list stale.
  const queryKey = keyOf('routines');
  const list = useRoutineList({
    owner,
    serverId,
    enabled: available,
    queryKey,
    load: () => store.routines(serverId, channelId),
  });
  return useRoutineRecords({
    owner,
    serverId,
    list,
    queryKey,
    plain: {
      create: (settings) => store.createRoutine(serverId, { channelId, ...settings }),
      update: (routineId, changes) =>
        store.updateRoutine(serverId, { channelId, routineId, ...changes }),
      test: (routineId) => store.testRoutine(serverId, channelId, routineId),
      remove: (routineId) => store.deleteRoutine(serverId, channelId, routineId),
    },
  });
}
