/*
 * Compares how long a folder with many entries takes to open with how long a small one takes. A
 * single signed-in page goes to the folder browser and opens the archive, and from there the two
 * folders take turns. Each opening ends back in the archive, since that is where the next one has
 * to start.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { button } from '../tests/elements';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

const ROUNDS = 8;
const FEW = { folder: 'Tide tables', first: '1999' };
const MANY = { folder: 'Log books', first: '0001' };
const SETTLING_MS = 500;

/** From the press on a folder until the first one inside is on the screen, in milliseconds. */
async function openingTime(page: Page, { folder, first }: typeof FEW): Promise<number> {
  const time = await button(page, folder).evaluate(async (row: HTMLElement, name) => {
    const start = performance.now();
    row.click();
    let inside: Element | undefined;
    // Looks once a frame, so a time is only as fine as a frame. A row that is there but still at
    // zero opacity does not end the wait.
    do {
      await new Promise(requestAnimationFrame);
      const rows = [...document.querySelectorAll('[role="button"]')];
      inside = rows.find(({ textContent }) => textContent === name);
    } while (!inside?.checkVisibility({ opacityProperty: true }));
    return performance.now() - start;
  }, first);
  // The pauses and the way back lie outside the time, which was already taken inside the page.
  await page.waitForTimeout(SETTLING_MS);
  await button(page, 'Back to archive').click();
  await button(page, folder).waitFor();
  await page.waitForTimeout(SETTLING_MS);
  return time;
}

async function measure(): Promise<string> {
  const { time, reference, ratio } = await inSignedInApp(
    () => {},
    async (page, url) => {
      const address = `/agent-info/mira/folder-browser?serverId=${HOSTS.studio.hostId}`;
      await page.goto(url + address);
      await button(page, 'Archive').click();
      await button(page, FEW.folder).waitFor();
      return comparedInTurns(
        ROUNDS,
        () => openingTime(page, FEW),
        () => openingTime(page, MANY),
      );
    },
  );
  return `${ratio.toFixed(2)} × the same with 20 (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
}

export const folderMeasures: Measure[] = [{ name: 'Folder with 1,000 inside', run: measure }];
