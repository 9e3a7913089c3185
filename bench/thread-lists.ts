import type { Page } from '@playwright/test';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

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
  const { time, reference, ratio } = await inSignedInApp(
    ({ switches }) => {
      switches.fillChats({ hostId: FEW.host.hostId, count: 10 });
      for (const { host, count } of [FEW, MANY]) {
        switches.fillThreads({ hostId: host.hostId, count });
      }
    },
    (page) =>
      comparedInTurns(
        ROUNDS,
        () => openingTime(page, FEW.host),
        () => openingTime(page, MANY.host),
      ),
  );
  return `${ratio.toFixed(2)} × the same with 20 (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
}

export const threadListMeasures: Measure[] = [{ name: 'List of 500 threads', run: measure }];
