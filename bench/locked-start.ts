/*
 * Compares how soon a locked app shows its PIN pad with how soon an unlocked one shows its chats.
 * Both are signed in to the same platform, from the same served bundle. A PIN is chosen in one of
 * them, then both are loaded anew in turns until what they wait for is there.
 */
import type { AddressInfo } from 'node:net';
import { chromium, type Page } from '@playwright/test';
import { startPlatform } from '../dev/platform';
import { findChromium } from '../scripts/chromium.mjs';
import { serveBundle } from '../tests/app';
import { signInByLink } from '../tests/sign-in';
import { inTurns } from './measure';

const ROUNDS = 8;
const PIN = '4711';

async function choosePin(page: Page, url: string): Promise<void> {
  await page.goto(`${url}/settings/app-lock-pin`);
  await page.getByText('Choose a PIN').waitFor();
  await page.keyboard.type(PIN);
  await page.getByText('Enter it again').waitFor();
  await page.keyboard.type(PIN);
  // Done once neither prompt shows, whichever of them was there last.
  await page.getByText('Choose a PIN').or(page.getByText('Enter it again')).waitFor({
    state: 'hidden',
  });
}

/** How long the owner of a locked app waits for the PIN pad, beside somebody who waits for the chats. */
export async function measureLockedStart(folder: string, hasChats: string): Promise<string> {
  const platform = await startPlatform({ accountPort: 0 });
  const server = await serveBundle(folder, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const browser = await chromium.launch({ executablePath: findChromium() });
  const openPage = async () => {
    // Each page gets a context of its own. Contexts share no storage, so the PIN chosen in one
    // does not lock the other.
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const page = await context.newPage();
    await signInByLink(page, { url, platform, look: async () => {} });
    return page;
  };
  const [open, locked] = [await openPage(), await openPage()];
  await choosePin(locked, url);
  const start = async (page: Page, isThere: string) => {
    // Returns as soon as the navigation is committed; the wait for the rest of the start is left
    // to the next line.
    await page.goto(url, { waitUntil: 'commit' });
    // The condition is a string with an expression that is evaluated in the page, so the caller's
    // has to be one too.
    await page.waitForFunction(isThere);
  };
  const { time, ratio } = await inTurns(
    ROUNDS,
    () => start(open, hasChats),
    () => start(locked, `document.querySelector('dialog [aria-label="1"]') !== null`),
  );
  await browser.close();
  server.close();
  await platform.close();
  return `${ratio.toFixed(2)} × the chats without a lock (${time.toFixed(0)} ms)`;
}
