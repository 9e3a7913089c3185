import type { Page } from '@playwright/test';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { chats } from '../tests/elements';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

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
  const { time, reference, ratio } = await inSignedInApp(
    ({ switches }) => {
      for (const { host, count } of [FEW, MANY]) {
        switches.fillChats({ hostId: host.hostId, count });
      }
    },
    (page) =>
      comparedInTurns(
        ROUNDS,
        () => drawingTime(page, FEW.host),
        () => drawingTime(page, MANY.host),
      ),
  );
  return `${ratio.toFixed(2)} × the same with 20 (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
}

export const homeChatMeasures: Measure[] = [{ name: 'List of 1,000 chats', run: measure }];
