/*
 * Times the load of the app until its first screen is drawn, for a user whose browser keeps three
 * opened chats and for one whose caches are emptied before each start. Both are signed in and
 * share one browser, platform and server, so what differs is the stored data. The chats are opened
 * once, before the rounds.
 */
import type { AddressInfo } from 'node:net';
import { chromium, type Page } from '@playwright/test';
import { startPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { findChromium } from '../scripts/chromium.mjs';
import { serveBundle } from '../tests/app';
import { sendToApp } from '../tests/elements';
import { signInByLink } from '../tests/sign-in';
import { comparedInTurns } from './measure';

const ROUNDS = 8;
const { hostId } = HOSTS.studio;
const SETTLING_MS = 1000;
/** Agents whose chats the phone keeps, one of them with 10,000 messages. */
const OPENED = ['mira', 'priya', 'log'];

/** Deletes what hosts have sent, and keeps the session. The page must not be the app's own. */
const emptyCaches = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>((resolve, reject) => {
        // Opened without a version, the database keeps the one it has. Its store must exist
        // already.
        const opening = indexedDB.open('files');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const database = opening.result;
          const change = database.transaction('entries', 'readwrite');
          change.objectStore('entries').clear();
          // The clearing is only certain once the transaction completes. The connection closes
          // then, as an open one could block a later upgrade by the app.
          change.oncomplete = () => {
            database.close();
            resolve();
          };
        };
      }),
  );

/** How long a signed-in user waits for the first screen, beside one whose phone has kept nothing. */
export async function measureCachedStart(folder: string, isDrawn: string): Promise<string> {
  const platform = await startPlatform({ accountPort: 0 });
  const server = await serveBundle(folder, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const browser = await chromium.launch({ executablePath: findChromium() });

  const openPage = async () => {
    // Each context has storage of its own, so emptying the caches of one user leaves those of the
    // other alone.
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const page = await context.newPage();
    await signInByLink(page, { url, platform, look: async () => {} });
    return page;
  };
  const start = async (page: Page, prepare: (page: Page) => Promise<void>) => {
    // IndexedDB belongs to an origin, so this address has to be on the app's own for the
    // preparation to reach its data.
    await page.goto(`${url}/favicon.ico`);
    await prepare(page);
    // Starts after the preparation, so that the clearing doesn't count.
    const startedAt = performance.now();
    // Returns as soon as the navigation is committed. Waiting for the load event could hide a
    // screen that is drawn earlier.
    await page.goto(url, { waitUntil: 'commit' });
    await page.waitForFunction(isDrawn);
    return performance.now() - startedAt;
  };

  const [full, empty] = [await openPage(), await openPage()];
  for (const agentId of OPENED) {
    await full.goto(`${url}/chat/${agentId}?serverId=${hostId}`);
    await full.getByRole('textbox', { name: /^Message / }).waitFor();
    await full.waitForTimeout(SETTLING_MS);
    // The next address replaces this page and its memory, so each chat gets its time and this
    // event before that.
    await sendToApp(full, 'appstate', 'background');
  }
  const { time, reference, ratio } = await comparedInTurns(
    ROUNDS,
    () => start(empty, emptyCaches),
    () => start(full, async () => {}),
  );
  await browser.close();
  server.close();
  await platform.close();
  return `${ratio.toFixed(2)} × with empty caches (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
}
