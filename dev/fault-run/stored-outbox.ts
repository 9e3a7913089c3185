/*
 * Reads the app's outbox out of the browser's IndexedDB, and picks from an outbox what still
 * counts as unsent. The stored bytes leave the page as plain numbers, become text in Node and go
 * through the app's own decoder. If that reports anything dropped, the caller gets an error with
 * the whole text rather than a shorter list.
 */
import type { Page } from '@playwright/test';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { decodePersistedOutbox } from '#/features/outbox/model/persisted-outbox';

/** What the app keeps on its disk to send, whether a screen shows it or not. */
export async function storedOutbox(page: Page): Promise<readonly OutboxMessage[]> {
  const bytes = await page.evaluate(
    () =>
      new Promise<number[] | null>((resolve, reject) => {
        const opening = indexedDB.open('files');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const database = opening.result;
          const transaction = database.transaction('entries');
          // A failed request that nobody handles aborts its transaction, so this handler covers
          // the reads below too.
          transaction.onabort = () => reject(transaction.error);
          const entries = transaction.objectStore('entries');
          const paths = entries.getAllKeys();
          paths.onsuccess = () => {
            const path = paths.result.find((each) =>
              /\/outbox\/.*\/messages\.json$/.test(`${each}`),
            );
            const reading = entries.get(path ?? '');
            reading.onsuccess = () => {
              database.close();
              resolve(reading.result ? [...reading.result.bytes] : null);
            };
          };
        };
      }),
  );
  // Null means that nothing was read, which counts as an empty outbox and not as an error.
  if (!bytes) return [];
  const text = Buffer.from(bytes).toString();
  const { messages, dropped } = decodePersistedOutbox(JSON.parse(text));
  if (dropped) throw new Error(`The app can't read its own outbox: ${text}`);
  return messages;
}

/** Of a message whose answer got lost, a refused repeat may be left: the user can send it again. */
export function unsentIn(
  outbox: readonly OutboxMessage[],
  arrived: readonly { text: string }[],
): OutboxMessage[] {
  // Goes by the text alone, so two messages with the same words can't be told apart here.
  const hasArrived = (message: OutboxMessage) => arrived.some(({ text }) => text === message.text);
  return outbox.filter(
    (message) => message.state !== 'sent' && !(message.state === 'failed' && hasArrived(message)),
  );
}
