import { useRef, useState } from 'react';
import type { ChannelTask } from '#/contracts/channels/channels';
import type { ChannelStore } from '#/features/workspace/model/channel-store-types';
import { ChannelHistoryRefreshError } from '#/features/workspace/model/channels/channel-store';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { haptics } from '#/shared/lib/haptics';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';

export type ChannelTaskCommand = 'resume' | 'reassign' | 'cancel';

type Subject = {
  serverId: string;
  channelId: string;
  online: boolean;
  /** Tasks can be changed now. */
  isOpen: boolean;
  /** Those that wait for the user. */
  tasks: readonly ChannelTask[];
  store: ChannelStore;
};

/** Says how a channel's tasks go on: one thing at a time, and each once. */
export function useChannelTaskCommands(subject: Subject) {
  const { serverId, channelId, online, isOpen, tasks, store } = subject;
  const { t, errorMessage } = useText();
  const { isBusy, run: runAlone } = useOneAtATime();
  const [error, setError] = useState<{ message: string; task?: ChannelTask } | null>(null);
  /** The host took a command, but nobody knows what has become of the tasks. */
  const [isStale, setStale] = useState(false);
  const operationIds = useRef(new Map<string, string>());

  const isWaiting = ({ id, revision }: ChannelTask) =>
    tasks.some((task) => task.id === id && task.revision === revision);

  const run = (operation: () => Promise<unknown>, fallback: MobileKey, task?: ChannelTask) =>
    runAlone(async () => {
      setError(null);
      try {
        await operation();
        haptics.notification('success');
      } catch (failure) {
        haptics.notification('error');
        setError({ message: errorMessage(failure, t(fallback)), task });
      }
    });

  // The answer alone was lost when the task has gone on all the same.
  const isOutdated = !isStale && error?.task !== undefined && !isWaiting(error.task);
  return {
    busy: isBusy,
    error: error && !isOutdated ? error.message : null,
    isStale,
    command(task: ChannelTask, type: ChannelTaskCommand, recipientAgentId: string | null): void {
      if (isStale || !isOpen || !isWaiting(task)) return;
      const { id: taskId, revision } = task;
      // Tried again, it is the same command, until the task is no longer the same.
      const key = JSON.stringify([serverId, channelId, taskId, revision, type, recipientAgentId]);
      const operationId = operationIds.current.get(key) ?? random.uuid();
      operationIds.current.set(key, operationId);
      const command = { type, operationId, channelId, taskId, recipientAgentId };
      const send = async () => {
        try {
          await store.command(serverId, command, { waitForRefresh: true });
        } catch (failure) {
          if (!(failure instanceof ChannelHistoryRefreshError)) throw failure;
          operationIds.current.delete(key);
          setStale(true);
          throw failure;
        }
        operationIds.current.delete(key);
      };
      void run(send, 'mobile.channel.actions.changeFailed', task);
    },
    reload(): void {
      if (!online) return;
      void run(async () => {
        const message = t('mobile.channel.actions.historyStale');
        await store.refreshHistory(serverId, channelId, message);
        setStale(false);
      }, 'mobile.channel.actions.refreshFailed');
    },
  };
}
