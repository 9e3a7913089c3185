/*
 * Times how long a list of 500 threads takes to appear, beside a short one on another server.
 * `comparedOnServers` fills the servers and takes the turns; this code tells it how to fill them
 * and how to time one opening.
 */
import type { Page } from '@playwright/test';
import type { HostSample } from '../dev/sample/hosts';
import type { Measure } from './measure';
import { comparedOnServers } from './two-servers';

const SETTLING_MS = 500;

/** From the link to a server's threads until they are on the screen, in milliseconds. */
async function openingTime(page: Page, { hostId }: HostSample): Promise<number> {
  const time = await page.evaluate(async (address) => {
    const start = performance.now();
    window.dispatchEvent(new CustomEvent('systemlink', { detail: address }));
    // A row is known by how its label ends: "Fix the door, Working" matches.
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
  // The next turn starts from the page before; the pauses around this step are not timed.
  await page.goBack();
  await page.waitForTimeout(SETTLING_MS);
  return time;
}

const measure = () =>
  comparedOnServers(500, (switches, filling) => switches.fillThreads(filling), openingTime);

export const threadListMeasures: Measure[] = [{ name: 'List of 500 threads', run: measure }];
