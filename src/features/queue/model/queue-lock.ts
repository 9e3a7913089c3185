import { createStore } from 'zustand/vanilla';
import { isQueueEditRejected } from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { ChatUploadCancelledError } from '#/features/files/model/chat-upload-cancelled-error';
import { currentText } from '#/i18n/text-bundle';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { watchAccount } from '#/shared/lib/watch-account';
import type { ChatQueue, QueueServer } from './queue-types';

export type QueueState = Pick<ChatQueue, 'edit' | 'confirmed' | 'busy' | 'progress' | 'error'>;

export type QueueLock = ReturnType<typeof createQueueLock>;

export type QueueSurroundings = {
  /** Has the pages read the queue again. */
  reload(): void;
  /** A page of the queue is open, which tells errors. */
  isShown(): boolean;
};

function describe(error: unknown): string {
  const { t, errorMessage } = currentText();
  if (error instanceof ChatUploadCancelledError) return t('mobile.chat.upload.cancelled');
  if (isQueueEditRejected(error)) return t('mobile.workspace.error.queueEditRejected');
  return errorMessage(error, t('mobile.chat.queue.changeFailed'));
}

/** Lets one change of a queue through at a time, and tells how it went. */
export function createQueueLock(
  initial: QueueState,
  server: Pick<QueueServer, 'now'>,
  { reload, isShown }: QueueSurroundings,
) {
  const store = createStore<QueueState>()(() => initial);
  // Apart from the state that is drawn: a second tap can come before the first one shows.
  let isHeld = false;
  const onceFree: (() => void)[] = [];

  async function hold<Result>(change: () => Promise<Result>): Promise<Result> {
    isHeld = true;
    store.setState({ busy: true });
    try {
      return await change();
    } finally {
      isHeld = false;
      store.setState({ busy: false, progress: undefined });
      for (const goOn of onceFree.splice(0)) goOn();
    }
  }

  function tell(error: unknown): void {
    const sentence = describe(error);
    if (isShown()) store.setState({ error: sentence });
    else if (!store.getState().edit?.pendingSave) {
      // Whoever has left would take it for done. A save is asked for again anyway.
      const title = currentText().t('mobile.app.route.queuedMessages');
      showFailureAlert(error, 'turn', title, sentence);
    }
  }

  /** False when it has failed; then the user is told why. */
  async function attempt(change: () => Promise<unknown>): Promise<boolean> {
    const account = watchAccount();
    try {
      await hold(change);
      return true;
    } catch (error) {
      if (!account.hasGone()) tell(error);
      return false;
    } finally {
      account.stop();
    }
  }

  return {
    store,
    isHeld: () => isHeld,
    /** Tells the user nothing. Whoever calls it has looked that the lock is free. */
    hold,
    /** For what the user has not asked for just now: runs once nothing else does, unless a page is open by then. */
    async runUnseen(change: () => Promise<void>): Promise<void> {
      while (isHeld) await new Promise<void>((resolve) => void onceFree.push(resolve));
      if (!isShown()) await attempt(change);
    },
    /** False for a change that was refused or has failed. */
    async run(change: () => Promise<unknown>): Promise<boolean> {
      if (isHeld) return false;
      if (!server.now().isOnline) {
        store.setState({ error: currentText().t('mobile.chat.queue.reconnect') });
        return false;
      }
      store.setState({ error: undefined });
      const isDone = await attempt(change);
      reload();
      return isDone;
    },
  };
}
