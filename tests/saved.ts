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

/** Those of the texts that the browser keeps anywhere for the app, or shows on the page. */
export const traces = (page: Page, texts: readonly string[]): Promise<string[]> =>
  page.evaluate(async (wanted) => {
    const answer = <Value>(request: IDBRequest<Value>) =>
      new Promise<Value>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const inWords = (_: string, value: unknown) =>
      ArrayBuffer.isView(value) ? new TextDecoder().decode(value) : value;
    const inputs = document.querySelectorAll<HTMLInputElement>('input, textarea');
    const found = [
      ...[localStorage, sessionStorage, history.state].map((held) => JSON.stringify(held)),
      document.documentElement.outerHTML,
      location.href,
      ...Array.from(inputs, ({ value }) => value),
    ];
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await answer(indexedDB.open(name));
      for (const store of database.objectStoreNames) {
        const entries = database.transaction(store).objectStore(store).getAll();
        found.push(JSON.stringify(await answer(entries), inWords));
      }
      database.close();
    }
    // Four digits may also be a piece of a time or of a drawing.
    const isPiece = (neighbour = '') => /[\w.]/.test(neighbour);
    const holds = (held: string, text: string) => {
      for (let at = held.indexOf(text); at >= 0; at = held.indexOf(text, at + 1)) {
        if (!isPiece(held[at - 1]) && !isPiece(held[at + text.length])) return true;
      }
      return false;
    };
    return wanted.filter((text) => found.some((held) => holds(held ?? '', text.trim())));
  }, texts);
