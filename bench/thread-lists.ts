import type { AddressInfo } from 'node:net';
import { chromium, type Page } from '@playwright/test';
import { startPlatform } from '../dev/platform';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { bundle, FLOW_ACCOUNT_ORIGIN } from '../scripts/bundle.mjs';
import { findChromium } from '../scripts/chromium.mjs';
import { serveBundle } from '../tests/app';
import { signInByLink } from '../tests/sign-in';
import { comparedInTurns, type Measure } from './measure';

const APP = 'dist/bench-app';
const ROUNDS = 12;
const FEW = { host: HOSTS.boathouse, count: 20 };
const MANY = { host: HOSTS.studio, count: 500 };
const SETTLING_MS = 500;

/** From the link to a server's threads until they are on the screen, in milliseconds. */
async function openingTime(page: Page, { hostId }: HostSample): Promise<number> {
  const time = await page.evaluate(async (address) => {
    const start = performance.now();
    window.dispatchEvent(new CustomEvent('systemlink', { detail: address }));
    const states = ['Working', 'Waiting', 'New', 'Answered', 'Failed', 'Interrupted'];
    const selector = states.map((state) => `[aria-label$=", ${state}"]`).join();
    let row: Element | null;
    do {
      await new Promise(requestAnimationFrame);
      row = document.querySelector(selector);
    } while (!row?.checkVisibility({ opacityProperty: true }));
    return performance.now() - start;
  }, `/server-tasks?serverId=${hostId}`);
  await page.waitForTimeout(SETTLING_MS);
  await page.goBack();
  await page.waitForTimeout(SETTLING_MS);
  return time;
}

async function measure(): Promise<string> {
  await bundle('web', APP, { EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN }, { quiet: true });
  const platform = await startPlatform({ accountPort: 0 });
  platform.switches.fillChats({ hostId: FEW.host.hostId, count: 10 });
  for (const { host, count } of [FEW, MANY]) {
    platform.switches.fillThreads({ hostId: host.hostId, count });
  }
  const server = await serveBundle(APP, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await signInByLink(page, { url, platform, look: async () => {} });
  const { time, reference, ratio } = await comparedInTurns(
    ROUNDS,
    () => openingTime(page, FEW.host),
    () => openingTime(page, MANY.host),
  );
  await browser.close();
  server.close();
  await platform.close();
  return `${ratio.toFixed(2)} × the same with 20 (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
}

export const threadListMeasures: Measure[] = [{ name: 'List of 500 threads', run: measure }];
