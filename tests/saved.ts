import type { Page } from '@playwright/test';
import { expect } from './app';
import { sendToApp } from './elements';

/** Whether a file that the browser keeps for the app holds the text. */
export const isKept = (text: string) =>
  new Promise<boolean>((resolve, reject) => {
    const opening = indexedDB.open('files');
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const request = opening.result.transaction('entries').objectStore('entries').getAll();
      request.onsuccess = () => {
        opening.result.close();
        const decoder = new TextDecoder();
        resolve(request.result.some(({ bytes }) => bytes && decoder.decode(bytes).includes(text)));
      };
    };
  });

/**
 * The user looks at something else for a moment, and the app saves what it has. Again, until the text is
 * among it: what has yet to come is not saved.
 */
export async function letAppSave(page: Page, text: string): Promise<void> {
  await expect(async () => {
    await sendToApp(page, 'appstate', 'background');
    try {
      await expect.poll(() => page.evaluate(isKept, text), { timeout: 2000 }).toBe(true);
    } finally {
      await sendToApp(page, 'appstate', 'active');
    }
  }).toPass({ intervals: [2000] });
}
