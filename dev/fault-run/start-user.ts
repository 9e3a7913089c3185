import { appendFileSync, mkdirSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { bundle, FLOW_ACCOUNT_ORIGIN } from '../../scripts/bundle.mjs';
import { findChromium, requireChromium } from '../../scripts/chromium.mjs';
import { runUser } from './user-run';

// Users in the running app, each with a seed: "100 8" takes 8 of them, from 100 on, and "100 8 50"
// gives each only 50 steps. Without a number, any seed comes first.

const LOGS = 'test-results/fault-run';
const BUNDLE = process.env.FLOW_BUNDLE ?? 'dist/fault-run';
/** More at a time get in each other's way. */
const AT_ONCE = 4;

const [first = Math.floor(Math.random() * 1_000_000), count = 8, steps = 250] = process.argv
  .slice(2)
  .map(Number);
if (![first, count, steps].every(Number.isSafeInteger) || count < 1 || steps < 1) {
  throw new Error('Give the first seed, how many seeds, and how many steps for each.');
}
await requireChromium();
if (!process.env.FLOW_BUNDLE) {
  await bundle('web', BUNDLE, { EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN }, { quiet: true });
}
const browser = await chromium.launch({ executablePath: findChromium() });
const seeds = Array.from({ length: count }, (_, index) => first + index);
const failed: number[] = [];
console.log(`A user takes ${steps} steps in the running app, ${count} times.`);
// Hosts complain of what is done to them here. Of a single run, that may be worth knowing.
if (count > 1) console.warn = () => {};

async function trySeeds(): Promise<void> {
  for (let seed = seeds.shift(); seed !== undefined; seed = seeds.shift()) {
    const path = `${LOGS}/user-${seed}.log`;
    mkdirSync(LOGS, { recursive: true });
    writeFileSync(path, '');
    const startedAt = performance.now();
    const { problems, done } = await runUser(browser, BUNDLE, seed, steps, (line) =>
      appendFileSync(path, `${Math.round(performance.now() - startedAt)} ${line}\n`),
    );
    const work = [...done].map(([name, times]) => `${name} ${times}`).join(', ');
    if (problems.length === 0) {
      console.log(`Seed ${seed} went well: ${work}.`);
      continue;
    }
    failed.push(seed);
    const again = `npm run faults -- user ${seed} 1 ${steps}`;
    console.log(
      [`Seed ${seed} FAILED: ${work}.`, ...problems, `Log: ${path}`, `Again: ${again}`].join(
        '\n  ',
      ),
    );
  }
}

await Promise.all(Array.from({ length: AT_ONCE }, trySeeds));
await browser.close();
console.log(
  failed.length > 0
    ? `Failed: ${failed.length} of ${count} seeds (${failed.join(', ')}).`
    : `All ${count} seeds went well.`,
);
process.exit(failed.length === 0 ? 0 : 1);
