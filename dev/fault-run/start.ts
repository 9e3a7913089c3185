import { mkdirSync, writeFileSync } from 'node:fs';
import '../browser-halves';
import { FastTime } from './fast-time';

const { runFaults } = await import('./fault-run');

// Tries many seeds: "100 24" takes 24 of them, from 100 on, and "100 24 10" gives each only 10
// faults. Without a number, any seed comes first.

const LOGS = 'test-results/fault-run';
/** More at a time get in each other's way. */
const AT_ONCE = 6;

const [first = Math.floor(Math.random() * 1_000_000), count = 30, faults = 60] = process.argv
  .slice(2)
  .map(Number);
if (![first, count, faults].every(Number.isSafeInteger) || count < 1 || faults < 1) {
  throw new Error('Give the first seed, how many seeds, and how many faults for each.');
}
const seeds = Array.from({ length: count }, (_, index) => first + index);
const failed: number[] = [];
const time = new FastTime();
console.log(`A phone works with two hosts through ${faults} faults, ${count} times.`);
// Hosts complain of what is done to them here. Of a single run, that may be worth knowing.
if (count > 1) console.warn = () => {};

async function trySeeds(): Promise<void> {
  for (let seed = seeds.shift(); seed !== undefined; seed = seeds.shift()) {
    const log: string[] = [];
    const startedAt = performance.now();
    const { problems, counts } = await runFaults(time, seed, faults, (line) =>
      log.push(`${Math.round(performance.now() - startedAt)} ${line}`),
    );
    const path = `${LOGS}/${seed}.log`;
    // Each time: a run of the flows clears the folder.
    mkdirSync(LOGS, { recursive: true });
    writeFileSync(path, log.join('\n'));
    const { reads, answered, failed: lost, events, files, written, unconfirmed, apps } = counts;
    const work = `${reads} reads, ${answered} requests to store a message and ${lost} that failed, ${events} events, ${files} files, ${written} messages through the outbox in ${apps} runs of the app, ${unconfirmed} of them unconfirmed`;
    if (problems.length === 0) {
      console.log(`Seed ${seed} went well: ${work}.`);
      continue;
    }
    failed.push(seed);
    const again = `npm run faults -- links ${seed} 1 ${faults}`;
    console.log(
      [`Seed ${seed} FAILED: ${work}.`, ...problems, `Log: ${path}`, `Again: ${again}`].join(
        '\n  ',
      ),
    );
  }
}

await Promise.all(Array.from({ length: AT_ONCE }, trySeeds));
const left = await time.timersLeft();
if (left.length > 0) console.log(`Timers left over:\n${left.join('\n')}`);
if (failed.length > 0)
  console.log(`Failed: ${failed.length} of ${count} seeds (${failed.join(', ')}).`);
const isWell = failed.length + left.length === 0;
if (isWell) console.log(`All ${count} seeds went well.`);
process.exit(isWell ? 0 : 1);
