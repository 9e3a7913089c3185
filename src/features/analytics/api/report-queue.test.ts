/*
 * Runs the queue on a disk and a transport held in memory, with a fake clock that starts at a
 * fixed time. Each setUp() has one disk, and open() puts another queue on it, which stands for a
 * later start or a second holder. Tests read the order of delivery attempts from sent and what is
 * still stored from kept(). Time moves when a test advances it, so retries and limits are checked
 * to the millisecond.
 */
import * as Effect from 'effect/Effect';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Report, ReportProperties } from '../model/failure-report';
import { REPORT_TTL, type ReportSnapshot, type ReportStorage } from './report-list';
import { ReportQueue } from './report-queue';

const NOW = Date.parse('2026-01-02T03:04:05Z');
const context = {
  surface: 'mobile',
  app_version: '1.0.0',
  platform: 'ios',
  event_schema_version: 4,
} as const;

beforeEach(() => {
  // Must come before setUp(), since open() hands over the Date.now that is in place at that
  // moment.
  vi.useFakeTimers({ now: NOW });
});
afterEach(() => {
  vi.useRealTimers();
});

function failure(model: string): ReportProperties {
  return { operation: 'turn', source: 'action', cause_code: 'network', severity: 'error', model };
}

/** A queue whose reports are told apart by their model. */
function setUp(deliver: (model: string) => boolean | Promise<boolean> = () => true) {
  const disk: { snapshot?: ReportSnapshot } = {};
  const sent: string[] = [];
  const storage: ReportStorage = {
    // Gives a copy, so a queue that changes its loaded reports doesn't change the disk; undefined
    // until the first write.
    read: async () => disk.snapshot && JSON.parse(JSON.stringify(disk.snapshot)),
    write: async (snapshot) => {
      disk.snapshot = snapshot;
    },
  };
  let ids = 0;
  // The random source is fixed at 1, so the retry factor is 0.75 + 0.25 * 1 = 1 and the delays are
  // exact. The ids count up across all queues of one setUp().
  const open = () =>
    new ReportQueue(
      storage,
      (report: Report) => {
        const model = report.properties.model ?? '';
        sent.push(model);
        return Effect.promise(async () => deliver(model));
      },
      context,
      Date.now,
      () => 1,
      () => String(ids++).padStart(36, '0'),
    );
  const kept = () => disk.snapshot?.reports.map((report) => report.properties.model);
  return { disk, storage, sent, kept, open, queue: open() };
}

const run = Effect.runPromise;

test('anonymous reports wait for the consent; those of a user start after it', async () => {
  const anonymous = setUp();
  await run(anonymous.queue.record('client_operation_failed', failure('gpt-1')));
  expect(anonymous.disk.snapshot).toBeUndefined();
  await run(anonymous.queue.configure(true, null));
  expect(anonymous.sent).toEqual(['gpt-1']);

  const signedIn = setUp();
  await run(signedIn.queue.record('client_operation_failed', failure('gpt-1')));
  await run(signedIn.queue.configure(true, 'ada'));
  await run(signedIn.queue.record('client_operation_failed', failure('gpt-2')));
  // The first report was made before a user was known, so configuring with a profile forgets it.
  expect(signedIn.sent).toEqual(['gpt-2']);
  expect(signedIn.kept()).toEqual([]);
});

test('a report that fails goes behind the others, and the retries take longer each time', async () => {
  const { queue, sent, kept } = setUp((model) => model !== 'gpt-1');
  await run(queue.configure(true, 'ada'));
  await run(queue.record('client_operation_failed', failure('gpt-1')));
  await run(queue.record('client_operation_failed', failure('gpt-2')));
  expect(sent, 'the second one waits for the retry').toEqual(['gpt-1']);
  await vi.advanceTimersByTimeAsync(999);
  expect(sent).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1);
  expect(sent).toEqual(['gpt-1', 'gpt-1']);
  // The second delay is 2000 ms. By then gpt-2 stands in front; after its success gpt-1 is tried
  // again and fails.
  await vi.advanceTimersByTimeAsync(2000);
  expect(sent).toEqual(['gpt-1', 'gpt-1', 'gpt-2', 'gpt-1']);
  expect(kept()).toEqual(['gpt-1']);
});

test('a delivery that never ends counts as failed after ten seconds', async () => {
  const { queue, sent } = setUp(() => new Promise(() => {}));
  await run(queue.configure(true, 'ada'));
  // Forked, because record() ends only after the delivery that it starts.
  Effect.runFork(queue.record('client_operation_failed', failure('gpt-1')));
  // The limit of 10,000 ms and the first retry delay of 1000 ms put the second try at 11,000 ms.
  await vi.advanceTimersByTimeAsync(10_999);
  expect(sent).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1);
  expect(sent).toHaveLength(2);
});

test('a later start sends what was kept, but not what is too old or from the future', async () => {
  const { queue, disk, sent, open } = setUp(() => false);
  await run(queue.configure(true, 'ada'));
  const keep = (model: string, at: number) =>
    run(queue.record('client_operation_failed', failure(model), at));
  // A report of exactly REPORT_TTL is already too old; one that is a millisecond younger still
  // goes out.
  await keep('gpt-1', NOW - REPORT_TTL);
  await keep('gpt-2', NOW - REPORT_TTL + 1);
  await keep('gpt-3', NOW + 1000);
  await run(queue.close());
  await keep('gpt-4', NOW);
  sent.length = 0;
  await run(open().configure(true, 'ada'));
  expect(sent).toEqual(['gpt-2']);

  await run(open().configure(true, 'ben'));
  expect(sent, 'another user').toHaveLength(1);
  expect(disk.snapshot).toEqual({ version: 1, profileId: 'ben', reports: [] });
});

test.each([
  ['a withdrawn consent', false, 'ada'],
  ['another user', true, 'ben'],
  ['a profile that is none', true, 'ada@example.com'],
])('%s ends the delivery and clears what was kept', async (_, enabled, profileId) => {
  let answer = (_isDelivered: boolean) => {};
  const { queue, sent, kept } = setUp(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  await run(queue.configure(true, 'ada'));
  const scope = queue.scope();
  Effect.runFork(queue.record('client_operation_failed', failure('gpt-1')));
  // Lets the delivery start, so that the change meets a report under way.
  await vi.advanceTimersByTimeAsync(0);
  Effect.runFork(queue.configure(enabled, profileId));
  // This transport ignores the abort signal, so the lock stays taken until the answer comes.
  answer(false);
  // Twice the longest retry delay of 300,000 ms, so a leftover retry would show up in sent.
  await vi.advanceTimersByTimeAsync(600_000);
  await run(scope.record('client_operation_failed', failure('gpt-2')));
  expect(sent).toEqual(['gpt-1']);
  expect(kept()).toEqual([]);
});

test('the oldest reports are given up when there are too many', async () => {
  const { queue, disk, kept, open } = setUp(() => false);
  await run(queue.record('client_operation_failed', failure('gpt-0'), NOW - 2000));
  await run(queue.configure(true, null));
  const [oldest] = disk.snapshot?.reports ?? [];
  const others = Array.from({ length: 1000 }, (_, index) => ({
    ...oldest,
    id: String(index).padStart(36, 'f'),
    timestamp: new Date(NOW - 1000 + index).toISOString(),
    properties: failure(`gpt-${index + 1}`),
  }));
  // Closing writes the list, so the disk is replaced after it.
  await run(queue.close());
  // Makes 1001 reports with the oldest at the end, so its timestamp has to decide and not its
  // place.
  disk.snapshot = { version: 1, profileId: null, reports: [...others, oldest] as Report[] };
  await run(open().configure(true, null));
  expect(kept()).toHaveLength(1000);
  expect(kept()).not.toContain('gpt-0');
});

test('two queues that share a storage keep the reports of both', async () => {
  const { storage, open, kept } = setUp(() => false);
  const release = vi.fn(async () => {});
  // The queue looks for acquire at each step, so it can be added after setUp().
  storage.acquire = async () => release;
  const [one, other] = [open(), open()];
  await run(one.configure(true, 'ada'));
  await run(other.configure(true, 'ada'));
  await run(one.record('client_operation_failed', failure('gpt-1')));
  await run(other.record('client_operation_failed', failure('gpt-2')));
  await run(one.record('client_operation_failed', failure('gpt-3')));
  // A failed report moves to the end, so the order is left out of the comparison.
  expect(kept()?.toSorted()).toEqual(['gpt-1', 'gpt-2', 'gpt-3']);
  expect(release).toHaveBeenCalled();
});
