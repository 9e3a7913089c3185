import * as accountStorage from '#/platform/account-storage';
import { decodeQueueEditDraft } from './queue-edit-draft';
import type { QueueEditDraft } from './queue-types';

/** The debounce of typing. */
const TYPING_MS = 300;

export const queueEditKey = (userId: string | undefined, serverId: string, agentId: string) =>
  `queue-edit.${userId}.${serverId}.${agentId}`;

export type QueueEditStorage = ReturnType<typeof createQueueEditStorage>;

/** Keeps the one edit that a chat's queue can have. It goes when the account signs out. */
export function createQueueEditStorage(key: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let unwritten: QueueEditDraft | null = null;

  function create(edit: QueueEditDraft): void {
    clearTimeout(timer);
    unwritten = null;
    accountStorage.setItem(key, JSON.stringify(edit));
  }

  /** What signing out has deleted must not come back. */
  function update(edit: QueueEditDraft): void {
    if (accountStorage.getItem(key) !== null) create(edit);
  }

  function flush(): void {
    clearTimeout(timer);
    if (unwritten) update(unwritten);
  }

  return {
    /** What can't be read goes at once: it would stand there for ever. */
    read(): QueueEditDraft | null {
      const text = accountStorage.getItem(key);
      try {
        return decodeQueueEditDraft(text);
      } catch (error) {
        accountStorage.deleteItem(key);
        throw error;
      }
    },
    create,
    update,
    /** For what is typed, once the user pauses. */
    updateSoon(edit: QueueEditDraft, onError: (error: unknown) => void): void {
      clearTimeout(timer);
      unwritten = edit;
      timer = setTimeout(() => {
        try {
          flush();
        } catch (error) {
          onError(error);
        }
      }, TYPING_MS);
    },
    delete(): void {
      clearTimeout(timer);
      unwritten = null;
      accountStorage.deleteItem(key);
    },
    flush,
  };
}
