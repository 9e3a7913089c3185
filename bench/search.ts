/*
 * Measures the work that one letter in the search causes on a server with 1,000 chats, beside one
 * with few. `comparedWithFewChats` calls `searchWork` for the servers, and `typingWork` does the
 * typing.
 */
import type { Page } from '@playwright/test';
import type { HostSample } from '../dev/sample/hosts';
import { button, chats, chooseServer } from '../tests/elements';
import { typingWork } from './composer';
import { comparedWithFewChats } from './many-chats';
import type { Measure } from './measure';

const ROUNDS = 10;

/** The work for one letter in the search of a server. */
async function searchWork(page: Page, { name }: HostSample): Promise<number> {
  if (!(await chats(page, name).isVisible())) await chooseServer(page, name);
  await button(page, 'Search').click();
  const work = await typingWork(page, page.getByRole('searchbox'));
  // Leaves the search closed, since the next call begins by opening it.
  await button(page, 'Close search').click();
  return work;
}

export const searchMeasures: Measure[] = [
  {
    name: 'A letter in the search of 1,000 chats',
    run: () => comparedWithFewChats(ROUNDS, searchWork),
  },
];
