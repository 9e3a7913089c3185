import { expect, test } from '@playwright/test';
import { runUser } from '../dev/fault-run/user-run';
import { BUNDLE } from './app';

const SEED = 22;
const STEPS = 10;
/** What is lost is missed only once everything had the time to arrive. */
const MOST_MS = 300_000;

// A trace would take longer than the walk. `npm run faults -- user 22 1 10` logs each step; without
// numbers, it tries more.
test.use({ trace: 'off' });

test('whatever fails around a user who writes here and there, nothing is lost or comes twice', async ({
  browser,
}) => {
  test.setTimeout(MOST_MS);
  const { problems } = await runUser(browser, BUNDLE, SEED, STEPS);
  expect(problems).toEqual([]);
});
