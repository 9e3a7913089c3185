import { useRef, useState } from 'react';
import type { ChannelTask } from '#/contracts/channels/channels';
import type { ChannelStore } from '#/features/workspace/model/channel-store-types';
import { ChannelHistoryRefreshError } from '#/features/workspace/model/channels/channel-store';
import { useText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { useChange } from '#/shared/lib/use-change';
import { channelTasksNeedingAction } from './channel-tasks';

export type ChannelTaskCommand = 'resume' | 'reassign' | 'cancel';

type Subject = {
  serverId: string;
  channelId: string;
  /** Those that wait for the user. */
  tasks: readonly ChannelTask[];
  store: ChannelStore;
};

const isAmong = (tasks: readonly ChannelTask[], { id, revision }: ChannelTask): boolean =>
  tasks.some((task) => task.id === id && task.revision === revision);

/** Says how a channel's tasks go on: one thing at a time, and each once. */
export function useChannelTaskCommands({ serverId, channelId, tasks, store }: Subject) {
  const { t } = useText();
  const { run, isBusy, error } = useChange();
  /** The server took a command, but nobody knows what has become of the tasks. */
  const [isStale, setStale] = useState(false);
  const [asked, setAsked] = useState<ChannelTask | null>(null);
  const operationIds = useRef(new Map<string, string>());

  const reload = async () => {
    await store.refreshHistory(serverId, channelId, t('mobile.channel.actions.historyStale'));
    setStale(false);
  };
  // Only the answer got lost when the task has gone on all the same.
  const isOutdated = !isStale && asked !== null && !isAmong(tasks, asked);
  return {
    isBusy,
    error: isOutdated ? null : error,
    isStale,
    command(task: ChannelTask, type: ChannelTaskCommand, recipientAgentId: string | null): void {
      if (isStale || !isAmong(tasks, task)) return;
      const { id: taskId, revision } = task;
      // Idempotent: a retry sends the same id, until the task is no longer the same.
      const key = JSON.stringify([taskId, revision, type, recipientAgentId]);
      const operationId = operationIds.current.get(key) ?? random.uuid();
      operationIds.current.set(key, operationId);
      const command = { type, operationId, channelId, taskId, recipientAgentId };
      const send = async () => {
        try {
          await store.command(serverId, command, {
            waitForRefresh: true,
            // The task may come to stand still again as it was.
            onTaken: () => operationIds.current.delete(key),
          });
        } catch (failure) {
          if (failure instanceof ChannelHistoryRefreshError) setStale(true);
          throw failure;
        }
      };
      setAsked(task);
      void run(send, {
        failed: 'mobile.channel.actions.changeFailed',
        async hasHappened() {
          await reload();
          const page = store.get(serverId).pages.get(channelId);
          return !isAmong(channelTasksNeedingAction(page?.tasks ?? []), task);
        },
      });
    },
    reload(): void {
      setAsked(null);
      void run(reload, { failed: 'mobile.channel.actions.refreshFailed', endsWithPage: true });
    },
  };
}
