import type { AddressInfo } from 'node:net';
import { chromium, type Page } from '@playwright/test';
import { startPlatform } from '../dev/platform';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { bundle, FLOW_ACCOUNT_ORIGIN } from '../scripts/bundle.mjs';
import { findChromium } from '../scripts/chromium.mjs';
import { serveBundle } from '../tests/app';
import { chats } from '../tests/elements';
import { signInByLink } from '../tests/sign-in';
import { comparedInTurns, type Measure } from './measure';

const APP = 'dist/bench-app';
const ROUNDS = 12;
const FEW = { host: HOSTS.boathouse, count: 20 };
const MANY = { host: HOSTS.studio, count: 1000 };
const SETTLING_MS = 500;

/** From the choice of a server until its chats are on the screen, in milliseconds. */
async function choose(page: Page, { name }: HostSample): Promise<number> {
  await chats(page).click();
  const server = page.getByRole('dialog').getByRole('button', { name: new RegExp(`^${name}\\.`) });
  const time = await server.evaluate(async (button: HTMLElement, title) => {
    const start = performance.now();
    button.click();
    let row: Element | null;
    do {
      await new Promise(requestAnimationFrame);
      const isChosen = document.querySelector(`[aria-label="${title}"]`) !== null;
      row = isChosen ? document.querySelector('[aria-label^="Open the "][aria-label*=", "]') : null;
    } while (!row?.checkVisibility({ opacityProperty: true }));
    return performance.now() - start;
  }, `Chats on ${name}`);
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await page.waitForTimeout(SETTLING_MS);
  return time;
}

async function drawingTime(page: Page, host: HostSample): Promise<number> {
  // Who is chosen already has nothing to draw.
  await choose(page, HOSTS.library);
  return choose(page, host);
}

async function measure(): Promise<string> {
  await bundle('web', APP, { EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN }, { quiet: true });
  const platform = await startPlatform({ accountPort: 0 });
  for (const { host, count } of [FEW, MANY]) {
    platform.switches.fillChats({ hostId: host.hostId, count });
  }
  const server = await serveBundle(APP, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await signInByLink(page, { url, platform, look: async () => {} });
  const { time, reference, ratio } = await comparedInTurns(
    ROUNDS,
    () => drawingTime(page, FEW.host),
    () => drawingTime(page, MANY.host),
  );
  await browser.close();
  server.close();
  await platform.close();
  return `${ratio.toFixed(2)} × the same with 20 (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
}

export const homeChatMeasures: Measure[] = [{ name: 'List of 1,000 chats', run: measure }];
