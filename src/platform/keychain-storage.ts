import { createStepQueue, type StepQueue } from '#/base/step-queue';
import { secureStore } from './secure-store';
import { AFTER_FIRST_UNLOCK_KEYCHAIN } from './storage-keys';

// Secrets and choices that the app also needs while the phone is locked. Earlier versions kept them
// under the store's default options: such an entry moves when it is first read.

const queues = new Map<string, StepQueue>();

/** Runs the operation once the earlier ones on its key are over, so that a move is never cut in two. */
function queued<Result>(key: string, operation: () => Promise<Result>): Promise<Result> {
  const queue = queues.get(key) ?? createStepQueue();
  queues.set(key, queue);
  return queue(operation);
}

export function getItemAsync(key: string): Promise<string | null> {
  return queued(key, async () => {
    const text = await secureStore.getItemAsync(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
    if (text !== null) return text;
    const earlier = await secureStore.getItemAsync(key);
    if (earlier !== null) {
      await secureStore.setItemAsync(key, earlier, AFTER_FIRST_UNLOCK_KEYCHAIN);
      await secureStore.deleteItemAsync(key);
    }
    return earlier;
  });
}

export function setItemAsync(key: string, text: string): Promise<void> {
  return queued(key, async () => {
    await secureStore.setItemAsync(key, text, AFTER_FIRST_UNLOCK_KEYCHAIN);
    await secureStore.deleteItemAsync(key);
  });
}

export function deleteItemAsync(key: string): Promise<void> {
  return queued(key, async () => {
    await secureStore.deleteItemAsync(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
    await secureStore.deleteItemAsync(key);
  });
}

/** An entry that stays behind is overwritten or ignored: the one of the app's own options wins. */
function dropEarlier(key: string): void {
  secureStore.deleteItemAsync(key).catch(() => {});
}

export function getItem(key: string): string | null {
  const text = secureStore.getItem(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
  if (text !== null) return text;
  const earlier = secureStore.getItem(key);
  if (earlier !== null) {
    secureStore.setItem(key, earlier, AFTER_FIRST_UNLOCK_KEYCHAIN);
    dropEarlier(key);
  }
  return earlier;
}

export function setItem(key: string, text: string): void {
  secureStore.setItem(key, text, AFTER_FIRST_UNLOCK_KEYCHAIN);
  dropEarlier(key);
}
