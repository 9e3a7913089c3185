/*
 * Measures how long the list of chats takes to appear after a server is chosen, for a server with
 * many chats beside one with few. Before each measured choice the page goes to a third server, so
 * that either list has to be drawn anew.
 */
import type { Page } from '@playwright/test';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { chats } from '../tests/elements';
import { comparedWithFewChats } from './many-chats';
import type { Measure } from './measure';

const ROUNDS = 8;
const SETTLING_MS = 500;

/** From the choice of a server until its chats are on the screen, in milliseconds. */
async function choose(page: Page, { name }: HostSample): Promise<number> {
  await chats(page).click();
  // The name has to stand at the start and be followed by a full stop, so a longer name that
  // merely begins with it does not match.
  const server = page.getByRole('dialog').getByRole('button', { name: new RegExp(`^${name}\\.`) });
  const time = await server.evaluate(async (button: HTMLElement, title) => {
    const start = performance.now();
    button.click();
    let row: Element | null;
    do {
      await new Promise(requestAnimationFrame);
      // Rows of the server before may still be there, so none counts until the title names the new
      // one.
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

export const homeChatMeasures: Measure[] = [
  { name: 'List of 1,000 chats', run: () => comparedWithFewChats(ROUNDS, drawingTime) },
];
