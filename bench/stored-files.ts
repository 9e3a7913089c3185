/*
 * Times how long the app takes to open a list of 2,000 stored files, set against the same with 20.
 * `measure` signs in to an app whose two hosts `addFiles` has filled, opens one page for each list
 * in the same browser context and lets the two take turns. A `Start` says where a page begins and
 * which row it presses. The exported measures differ in their starts and in whether the whole wait
 * or only the main thread's work counts.
 */
import type { Page } from '@playwright/test';
import { Storage } from '../dev/host/hosts/state/storage';
import type { DevelopmentPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { button } from '../tests/elements';
import { mainThreadWork } from './gallery-pages';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

const ROUNDS = 5;
const SETTLING_MS = 700;
const { studio, workshop } = HOSTS;
const [MANY, FEW] = [2000, 20];

type Start = { address: string; row: RegExp };

function addFiles({ hosts }: DevelopmentPlatform): void {
  const storageOf = ({ hostId }: { hostId: string }) => hosts.get(hostId)?.state.of(Storage);
  storageOf(studio)?.fill(MANY, 'mira');
  storageOf(workshop)?.fill(FEW, 'papers');
}

/** From the press on the row that leads to the files until the first one is on the screen, in milliseconds. */
const openingTime = (page: Page, row: RegExp): Promise<number> =>
  page.getByRole('button', { name: row }).evaluate(async (link: HTMLElement) => {
    // The clock runs inside the page, so the way between the test process and the browser is not
    // counted.
    const start = performance.now();
    link.click();
    let first: Element | null;
    // Looks once a frame. A row that is in the document but still has an opacity of 0 does not
    // count yet.
    do {
      await new Promise(requestAnimationFrame);
      first = document.querySelector('[aria-label^="Delete "]');
    } while (!first?.checkVisibility({ opacityProperty: true }));
    return performance.now() - start;
  });

/** The same without the time in which the phone only waits, such as for what comes over the connection. */
async function openingWork(page: Page, row: RegExp): Promise<number> {
  const { busy } = await mainThreadWork(page, () => openingTime(page, row));
  // `busy` is taken as seconds: 0.12 becomes 120, which fits the "ms" in the result.
  return busy * 1000;
}

const measure = (many: Start, few: Start, opening = openingTime): Promise<string> =>
  inSignedInApp(addFiles, async (first, url) => {
    const context = first.context();
    // The context outlives its first page and keeps the sign-in for the two opened below.
    await first.close();
    const open = async ({ address, row }: Start) => {
      const page = await context.newPage();
      await page.goto(url + address);
      await page.getByRole('button', { name: row }).waitFor();
      return page;
    };
    const fewPage = await open(few);
    const manyPage = await open(many);
    const openAndLeave = async (page: Page, row: RegExp) => {
      // The other page was in front before, and a page in the background may get no animation
      // frames, for which `openingTime` waits.
      await page.bringToFront();
      await page.waitForTimeout(SETTLING_MS);
      const time = await opening(page, row);
      await page.waitForTimeout(SETTLING_MS);
      // Leads back to the row, which the next round presses again.
      await button(page, 'Back').last().click();
      return time;
    };
    const { time, reference, ratio } = await comparedInTurns(
      ROUNDS,
      () => openAndLeave(fewPage, few.row),
      () => openAndLeave(manyPage, many.row),
    );
    return `${ratio.toFixed(2)} × with 20 (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
  });

const serverFiles = ({ hostId }: { hostId: string }): Start => ({
  address: `/server-settings/storage?serverId=${hostId}`,
  row: /^All files/,
});
const agentFiles = (agentId: string, { hostId }: { hostId: string }): Start => ({
  address: `/agent-info/${agentId}?serverId=${hostId}`,
  row: /^Files/,
});

export const storedFileMeasures: Measure[] = [
  {
    name: 'Opening the 2,000 files of a server',
    run: () => measure(serverFiles(studio), serverFiles(workshop)),
  },
  {
    name: 'Opening the 2,000 files of an agent',
    run: () => measure(agentFiles('mira', studio), agentFiles('papers', workshop)),
  },
  {
    name: 'The phone’s own work for it',
    run: () => measure(agentFiles('mira', studio), agentFiles('papers', workshop), openingWork),
  },
];
