/*
 * Times how long the marketplace takes to show its popular agents on one host filled with 200,
 * beside another filled with 5. Both are filled before the measure gets its page, and
 * `comparedInTurns` then alternates between them in that page, so each turn starts with a reload
 * and has to choose its server again if need be.
 */
import type { Page } from '@playwright/test';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { chats, chooseServer, tab } from '../tests/elements';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

const ROUNDS = 8;
const FEW = { host: HOSTS.boathouse, count: 5 };
const MANY = { host: HOSTS.studio, count: 200 };
const SETTLING_MS = 1000;

/** From the press until the popular agents are there, while the skills of all agents are still read. */
async function openingTime(page: Page, url: string, { name }: HostSample): Promise<number> {
  // Nothing is known from the last time.
  await page.goto(url);
  await chats(page).waitFor();
  if (!(await chats(page, name).isVisible())) await chooseServer(page, name);
  await tab(page, 'Me').click();
  const link = page.getByRole('button', { name: 'Marketplace', exact: true });
  await link.waitFor();
  // Work left over from changing the tab would otherwise count as opening time.
  await page.waitForTimeout(SETTLING_MS);
  return link.evaluate(async (button: HTMLElement) => {
    const start = performance.now();
    button.click();
    // Looks once in each frame, inside the page, so the trip between test and browser is not
    // timed.
    while (!document.body.textContent?.includes('Popular agents')) {
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - start;
  });
}

async function measure(): Promise<string> {
  const { time, reference, ratio } = await inSignedInApp(
    ({ switches }) => {
      for (const { host, count } of [FEW, MANY]) {
        switches.fillChats({ hostId: host.hostId, count });
      }
    },
    (page, url) =>
      comparedInTurns(
        ROUNDS,
        () => openingTime(page, url, FEW.host),
        () => openingTime(page, url, MANY.host),
      ),
  );
  return `${ratio.toFixed(2)} × the same with 5 (${time.toFixed(0)} ms, ${reference.toFixed(0)} ms)`;
}

export const marketplaceMeasures: Measure[] = [
  { name: 'Marketplace for a server with 200 agents', run: measure },
];
