/*
 * Times the opening of a day with many runs in the calendar of routines, on servers that
 * `comparedOnServers` fills and compares. Each turn goes to the next week, presses its Wednesday
 * and watches the page frame by frame, then goes back for the next turn.
 */
import type { Page } from '@playwright/test';
import type { HostSample } from '../dev/sample/hosts';
import type { Measure } from './measure';
import { comparedOnServers } from './two-servers';

const SETTLING_MS = 500;

/** From the press on a day of the next week until its runs are on the screen, in milliseconds. */
async function openingTime(page: Page, { hostId }: HostSample): Promise<number> {
  await page.evaluate((address) => {
    // Changes the screen inside the running app, without loading the page again.
    window.dispatchEvent(new CustomEvent('systemlink', { detail: address }));
  }, `/server-routines?serverId=${hostId}`);
  await page.getByRole('button', { name: 'Next week' }).click();
  await page
    .getByRole('button', { name: /^Show all/ })
    .first()
    .waitFor();
  await page.waitForTimeout(SETTLING_MS);
  const time = await page.evaluate(async () => {
    const day = document.querySelector<HTMLElement>('[aria-label^="Wednesday"]');
    const start = performance.now();
    day?.click();
    let isThere: boolean;
    do {
      await new Promise(requestAnimationFrame);
      // As long as a "Show all" is there, the week is still on the screen, and its rows must not
      // count as the day's.
      const isDay = document.querySelector('[aria-label^="Show all"]') === null;
      const rows = isDay ? [...document.querySelectorAll('[role="button"]')] : [];
      const row = rows.find(({ textContent }) => textContent.endsWith(' · Active'));
      // A row may be in the document while still transparent, so its opacity counts too.
      isThere = row?.checkVisibility({ opacityProperty: true }) ?? false;
    } while (!isThere);
    return performance.now() - start;
  });
  await page.goBack();
  await page.waitForTimeout(SETTLING_MS);
  return time;
}

const measure = () =>
  comparedOnServers(1000, (switches, filling) => switches.fillRoutines(filling), openingTime);

export const routineCalendarMeasures: Measure[] = [{ name: 'Day with 1,000 runs', run: measure }];
