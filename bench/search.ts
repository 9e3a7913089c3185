import type { Page } from '@playwright/test';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { button, chats, chooseServer } from '../tests/elements';
import { typingWork } from './composer';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

const ROUNDS = 10;
const FEW = { host: HOSTS.boathouse, count: 20 };
const MANY = { host: HOSTS.studio, count: 1000 };

/** The work for one letter in the search of a server. */
async function searchWork(page: Page, { name }: HostSample): Promise<number> {
  if (!(await chats(page, name).isVisible())) await chooseServer(page, name);
  await button(page, 'Search').click();
  const work = await typingWork(page, page.getByRole('searchbox'));
  await button(page, 'Close search').click();
  return work;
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
        () => searchWork(page, FEW.host),
        () => searchWork(page, MANY.host),
      ),
  );
  return `${ratio.toFixed(2)} × the same with 20 (${time.toFixed(1)} ms, ${reference.toFixed(1)} ms)`;
}

export const searchMeasures: Measure[] = [
  { name: 'A letter in the search of 1,000 chats', run: measure },
];
