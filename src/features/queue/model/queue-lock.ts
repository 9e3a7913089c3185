import { createStore } from 'zustand/vanilla';
import { isQueueEditRejected } from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { ChatUploadCancelledError } from '#/features/files/model/chat-upload-cancelled-error';
import { currentText } from '#/i18n/text-bundle';
import type { ChatQueue } from './queue-types';

export type QueueState = Pick<ChatQueue, 'edit' | 'confirmed' | 'busy' | 'progress' | 'error'>;

export type QueueLock = ReturnType<typeof createQueueLock>;

function describe(error: unknown): string {
  const { t, errorMessage } = currentText();
  if (error instanceof ChatUploadCancelledError) return t('mobile.chat.upload.cancelled');
  if (isQueueEditRejected(error)) return t('mobile.workspace.error.queueEditRejected');
  return errorMessage(error, t('mobile.chat.queue.changeFailed'));
}

/** Lets one change of a queue through at a time, and tells how it went. */
export function createQueueLock(initial: QueueState, isOnline: () => boolean, reload: () => void) {
  const store = createStore<QueueState>()(() => initial);
  // Apart from the state that is drawn: a second tap can come before the first one shows.
  let isHeld = false;

  async function hold<Result>(change: () => Promise<Result>): Promise<Result> {
    isHeld = true;
    store.setState({ busy: true });
    try {
      return await change();
    } finally {
      isHeld = false;
      store.setState({ busy: false, progress: undefined });
    }
  }

  return {
    store,
    isHeld: () => isHeld,
    /** Tells the user nothing. Whoever calls it has looked that the lock is free. */
    hold,
    /** False for a change that was refused or has failed; then `error` says why. */
    async run(change: () => Promise<unknown>): Promise<boolean> {
      if (isHeld) return false;
      if (!isOnline()) {
        store.setState({ error: currentText().t('mobile.chat.queue.reconnect') });
        return false;
      }
      store.setState({ error: undefined });
      try {
        await hold(change);
        return true;
      } catch (error) {
        store.setState({ error: describe(error) });
        return false;
      } finally {
        reload();
      }
    },
  };
}
