import { expect, test } from '@playwright/test';
import { runUser } from '../dev/fault-run/user-run';
import { BUNDLE } from './app';

const SEED = 28;
const STEPS = 30;

// What goes wrong here, `npm run faults -- user 28 1 30` shows step by step; without numbers, it tries more.
test('whatever fails around a user who writes here and there, nothing is lost or comes twice', async ({
  browser,
}) => {
  const { problems } = await runUser(browser, BUNDLE, SEED, STEPS);
  expect(problems).toEqual([]);
});
