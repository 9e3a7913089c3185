import * as accountStorage from '#/platform/account-storage';
import { decodeQueueEditDraft } from './queue-edit-draft';
import type { QueueEditDraft } from './queue-types';

const TYPING_MS = 300;

export const queueEditKey = (userId: string | undefined, serverId: string, agentId: string) =>
  `queue-edit.${userId}.${serverId}.${agentId}`;

/** Keeps the one edit that a chat's queue can have. It goes when the account signs out. */
export function createQueueEditStorage(key: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let unwritten: QueueEditDraft | null = null;

  function write(edit: QueueEditDraft): void {
    clearTimeout(timer);
    unwritten = null;
    accountStorage.setItem(key, JSON.stringify(edit));
  }

  function writeRest(): void {
    // What signing out has deleted must not come back.
    if (unwritten && accountStorage.getItem(key) !== null) write(unwritten);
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
    write,
    /** For what is typed, once the user pauses. */
    writeSoon(edit: QueueEditDraft, onError: (error: unknown) => void): void {
      clearTimeout(timer);
      unwritten = edit;
      timer = setTimeout(() => {
        try {
          writeRest();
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
    close(): void {
      clearTimeout(timer);
      try {
        writeRest();
      } catch {
        // Nobody is there any more to whom it could be told; what was typed before is kept.
      }
    },
  };
}
