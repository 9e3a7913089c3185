/*
 * Checks how known queues are merged with the work that a server reports, with the result boiled
 * down to one line of id, status and text per delivery.
 */
import { expect, test } from 'vitest';
import { sampleWork } from '../testing/sample-runtime';
import { queueSnapshotsFromRuntimeWork, reconcileQueuesWithRuntimeWork } from './runtime-queues';

const known = queueSnapshotsFromRuntimeWork([
  sampleWork({ id: 'failed', status: 'failed' }),
  sampleWork({ id: 'old', turnId: 't0' }),
  sampleWork({ id: 'taken', turnId: null, status: 'starting', text: 'The whole text' }),
]);

const reconciled = (
  ...[work, turns]: [Parameters<typeof sampleWork>[0][], Record<string, string>]
) =>
  [
    ...reconcileQueuesWithRuntimeWork(
      known,
      work.map((changes) => sampleWork(changes)),
      new Map(Object.entries(turns)),
    ),
  ].map(([agentId, { deliveries }]) => [
    agentId,
    deliveries.map(({ id, status, text }) => `${id} ${status} ${text}`),
  ]);

test('what the server works on comes first, and other work of that agent is over', () => {
  // `old` belongs to the active turn `t0` and is dropped even so, because the server reports other
  // work for `a`. `taken` gets the new status but keeps its whole text instead of `The…`.
  const work = [{ id: 'other', agentId: 'b' }, { id: 'new' }, { id: 'taken', text: 'The…' }];
  expect(reconciled(work, { a: 't0' })).toEqual([
    ['a', ['new running Tidy up', 'taken running The whole text', 'failed failed Tidy up']],
    ['b', ['other running Tidy up']],
  ]);
});

test('without work of an agent, that of its active turn goes on', () => {
  // `taken` has no turn that could match `t0`, so it goes, while `old` stays.
  expect(reconciled([], { a: 't0' })).toEqual([
    ['a', ['failed failed Tidy up', 'old running Tidy up']],
  ]);
  // Without an active turn nothing that was under way is kept.
  expect(reconciled([], {})).toEqual([['a', ['failed failed Tidy up']]]);
});
