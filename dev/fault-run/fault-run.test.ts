import { expect, test } from 'vitest';
import { FastTime } from './fast-time';
import { runFaults } from './fault-run';

test('links outlive 200 faults, and lose, repeat and leave nothing', async () => {
  const time = new FastTime();
  const reports = await Promise.all(
    Array.from({ length: 20 }, (_, index) => runFaults(time, index + 1, 10)),
  );
  expect(reports.flatMap(({ problems }) => problems)).toEqual([]);
  expect(await time.timersLeft()).toEqual([]);
}, 120_000);
