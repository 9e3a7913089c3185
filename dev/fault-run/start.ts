import { mkdirSync, writeFileSync } from 'node:fs';
import { FastTime } from './fast-time';
import { runFaults } from './fault-run';

// Tries many seeds: "100 24" takes 24 of them, from 100 on. Without a number, any seed comes first.

const FAULTS = 60;
/** More at a time get in each other's way. */
const AT_ONCE = 6;
const LOGS = 'test-results/fault-run';

const [first = Math.floor(Math.random() * 1_000_000), count = 30] = process.argv
  .slice(2)
  .map(Number);
const seeds = Array.from({ length: count }, (_, index) => first + index);
const time = new FastTime();
mkdirSync(LOGS, { recursive: true });

async function trySeeds(): Promise<void> {
  for (let seed = seeds.shift(); seed !== undefined; seed = seeds.shift()) {
    const log: string[] = [];
    const startedAt = performance.now();
    const { problems, counts } = await runFaults(time, seed, FAULTS, (line) =>
      log.push(`${Math.round(performance.now() - startedAt)} ${line}`),
    );
    console.log(`Seed ${seed}: ${problems.length} problems, ${JSON.stringify(counts)}`);
    if (problems.length === 0) continue;
    process.exitCode = 1;
    const path = `${LOGS}/${seed}.log`;
    writeFileSync(path, log.join('\n'));
    console.log(`${problems.join('\n')}\nSee ${path}`);
  }
}

await Promise.all(Array.from({ length: AT_ONCE }, trySeeds));
const left = await time.timersLeft();
if (left.length > 0) {
  process.exitCode = 1;
  console.log(`Timers left over:\n${left.join('\n')}`);
}
// At once: the WebRTC stack does not survive an orderly end.
process.exit();
