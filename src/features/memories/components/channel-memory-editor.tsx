/*
 * Edits one memory of a channel, or writes a new one when the page has no record id. The outer
 * component only sets a key; the inner one hands the shared memory form its ways to read, save and
 * delete. After a save or a deletion the channel's memories are marked as out of date, so that the
 * list follows.
 */
import { useQueryClient } from '@tanstack/react-query';
import type { ChannelMemory } from '#/contracts/channels/channels';
import { ChannelPageScreen } from '#/features/channels/components/channel-page-screen';
import { useChannelPage } from '#/features/channels/model/use-channel-page';
import { readState } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { putAnswer } from '#/shared/lib/query-client';
import { useChannelMemories } from '../model/use-channel-memories';
import { useMemoryForm } from '../model/use-memory-form';
import { MemoryFields } from './memory-fields';

/** One memory of a channel, or a new one. */
export function ChannelMemoryScreen() {
  const { recordId } = useChannelPage();
  // What was typed for one memory never reaches another.
  return <ChannelMemoryEditor key={recordId} />;
}

function ChannelMemoryEditor() {
  const { t } = useText();
  const channel = useChannelPage();
  const { serverId, channelId, recordId, store, available } = channel;
  const memories = useChannelMemories(channel);
  const queryClient = useQueryClient();
  const queryKey = channel.keyOf('memories');
  const refresh = () => queryClient.invalidateQueries({ queryKey });
  const form = useMemoryForm<ChannelMemory>(
    recordId,
    {
      held: memories.data,
      // With `throwOnError` a failed read rejects, so old data is not taken for a fresh answer.
      readAll: async () => (await memories.refetch({ throwOnError: true })).data ?? [],
      // The refresh is not awaited: the saved memory goes back to the form at once.
      async save(text, id) {
        const saved = await store.saveMemory(serverId, channelId, text, id);
        void refresh();
        return saved;
      },
      remove: (id) => store.deleteMemory(serverId, channelId, id),
      // Takes the memory out of the held list first and reads anew after that. Where no list is
      // held, it stays undefined.
      forget: (id) =>
        putAnswer<ChannelMemory[]>(queryKey, (held) =>
          held?.filter((memory) => memory.id !== id),
        ).then(refresh),
    },
    available,
  );
  // A new memory is in no list, and one being deleted may already have left it, so neither is
  // looked up there.
  const isSettled = recordId === null || form.isBusy;
  return (
    <ChannelPageScreen
      title={t('mobile.channel.route.memory')}
      channel={channel}
      data={
        isSettled ? 'ready' : readState(memories, (list) => list.some(({ id }) => id === recordId))
      }
      onRetry={memories.refetch}
      form={form}
    >
      <MemoryFields form={form} isNew={recordId === null} available={available} />
    </ChannelPageScreen>
  );
}
