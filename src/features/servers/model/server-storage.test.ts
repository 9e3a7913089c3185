/*
 * Checks how bytes become percentages, how categories are summed into groups, and which entries
 * are offered for clearing. The groups take their percentages from percentOf, so its rounding
 * shows in them too.
 */
import { expect, test } from 'vitest';
import type { StorageCategory } from '#/contracts/hosts/storage-usage';
import { clearableUsage, percentOf, storageGroups } from './server-storage';

const usage = (category: StorageCategory, bytes: number, removable = true) => ({
  category,
  bytes,
  removable,
});

// A share below one percent keeps one decimal and is at least 0.1: 4 of 10,000 is 0.04, which
// would round to 0.
test.each([
  ['nothing of nothing', 0, 0, 0],
  ['nothing of something', 0, 1000, 0],
  ['next to nothing', 4, 10_000, 0.1],
  ['nearly one in a hundred', 96, 10_000, 1],
  ['less than that', 44, 10_000, 0.4],
  ['half of a percent goes up', 455, 1000, 46],
  ['all', 7, 7, 100],
])('the share of %s', (_, bytes, total, percent) => {
  expect(percentOf(bytes, total)).toBe(percent);
});

test('types that belong together are one, and keep their colour without the others', () => {
  const groups = storageGroups([
    usage('logs', 500),
    usage('generated', 700),
    usage('chats', 0),
    usage('attachments', 300),
    usage('caches', 500),
  ]);
  expect(
    groups.map(({ label, bytes, percent }) => [label.split('.').at(-1), bytes, percent]),
  ).toEqual([
    ['files', 1000, 50],
    ['app', 1000, 50],
  ]);
  // The colour goes by the position in the full list of groups, taken before empty ones are
  // dropped.
  const [app] = storageGroups([usage('caches', 1)]);
  expect(app).toMatchObject({ color: groups[1]?.color, percent: 100 });
});

test('only what can be made again is offered for clearing', () => {
  // Runtimes are removable here but not a clearable category; two of the caches fail on size and
  // on the removable flag.
  const cleared = clearableUsage([
    usage('runtimes', 9),
    usage('logs', 3),
    usage('caches', 0),
    usage('caches', 5, false),
    usage('caches', 2),
  ]);
  expect(cleared.map(({ category, bytes }) => [category, bytes])).toEqual([
    ['logs', 3],
    ['caches', 2],
  ]);
});
