/*
 * Compares how long a signed-in user waits for the tabs in German and in English. It starts a
 * platform and a server for the bundle, pairs one browser context for each language, loads both in
 * turns and then closes everything. Pairing is done before the clock runs, so a timed start is
 * that of a user who has signed in already.
 */
import type { AddressInfo } from 'node:net';
import { chromium, type Page } from '@playwright/test';
import { startPlatform } from '../dev/platform';
import { findChromium } from '../scripts/chromium.mjs';
import { serveBundle } from '../tests/app';
import { sendToApp } from '../tests/elements';
import { comparedInTurns } from './measure';

const ROUNDS = 16;

/**
 * Gives source text, which the page evaluates. The name stands between single quotes there, so it
 * must not contain one.
 */
const hasTab = (name: string) =>
  `[...document.querySelectorAll('[role=tab]')].some((tab) => tab.textContent.includes('${name}'))`;

/** How long a signed-in user waits for the first words in German, beside one who reads English. */
export async function measureTranslatedStart(folder: string): Promise<string> {
  const platform = await startPlatform({ accountPort: 0 });
  const server = await serveBundle(folder, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const browser = await chromium.launch({ executablePath: findChromium() });

  const openPage = async (locale: string, connect: string) => {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale });
    const page = await context.newPage();
    await page.goto(url);
    await page.getByRole('heading').first().waitFor();
    // Each page asks for a link of its own, as a ticket can be redeemed only once.
    await sendToApp(page, 'systemlink', platform.pairingLink());
    await page.getByRole('button', { name: connect, exact: true }).click();
    await page.getByRole('tab').first().waitFor();
    return page;
  };
  const start = async (page: Page, tab: string) => {
    const startedAt = performance.now();
    // Returns as soon as the navigation is committed, so the time ends with the tab's text and not
    // with the load event.
    await page.goto(url, { waitUntil: 'commit' });
    await page.waitForFunction(hasTab(tab));
    return performance.now() - startedAt;
  };

  const english = await openPage('en-US', 'Connect');
  const german = await openPage('de-DE', 'Verbinden');
  const { time, reference, ratio } = await comparedInTurns(
    ROUNDS,
    () => start(english, 'Today'),
    () => start(german, 'Heute'),
  );
  await browser.close();
  server.close();
  await platform.close();
  return `${ratio.toFixed(2)} × in English (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
}
