/*
 * Checks when a server is loaded, loaded again or given up, with loads that end only when a test
 * says so. `start` keeps each load with its context and its two ways to end, and notes in `ends`
 * what `finished` was told. The tests then play the link and the app state against fake time.
 * `permanentWorkspaceFailure`, which decides whether a retry makes sense, is checked by itself at
 * the end.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import type { ServerLoadContext } from '../workspace-types';
import { createWorkspaceReload, permanentWorkspaceFailure } from './workspace-reload';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
/**
 * Split at the slash, this gives 'http' and '403', which counts as permanent.
 */
const refused = Object.assign(new Error('No.'), { reference: 'http/403' });

/** Each load waits until the test ends it. */
function start() {
  const loads: {
    context: ServerLoadContext;
    succeed(): void;
    fail(error: unknown): void;
  }[] = [];
  const ends: string[] = [];
  const reconnect = vi.fn();
  const reload = createWorkspaceReload({
    active: true,
    reconnect,
    // The promise's own resolve and reject become `succeed` and `fail`, so a test can also end a
    // load after it was dropped.
    load: (context) => new Promise((succeed, fail) => loads.push({ context, succeed, fail })),
    finished: (error, stage, willRetry) =>
      ends.push(error === null ? 'done' : `${stage} failed${willRetry ? ', again' : ''}`),
  });
  const latest = () => {
    const load = loads.at(-1);
    if (!load) throw new Error('Nothing was loaded.');
    return load;
  };
  return { reload, loads, latest, ends, reconnect };
}

test('a failed load is tried again after 1, 2 and 4 seconds, and then no more', async () => {
  const { reload, loads, latest, ends } = start();
  reload.setOnline(true);
  for (const [index, wait] of [1, 2, 4].entries()) {
    // `run` starts the load in a later microtask, so there is none to take hold of before this.
    await pass(0);
    latest().context.stage = 'agents';
    latest().fail(new Error('Busy.'));
    // One millisecond short of the wait, which doubles from 1000 ms with each failure in a row.
    await pass(wait - 0.001);
    expect(loads).toHaveLength(index + 1);
    await pass(0.001);
    expect(loads).toHaveLength(index + 2);
  }
  // The fourth failure reaches the limit, so no retry follows. Its stage is 'connection' because
  // each load has a new context and this one was not moved on.
  latest().fail(new Error('Busy.'));
  await pass(60);
  expect(loads).toHaveLength(4);
  expect(ends).toEqual([...Array(3).fill('agents failed, again'), 'connection failed']);
});

test('a load that is cut off counts for nothing, and a new connection begins anew', async () => {
  const { reload, latest, ends } = start();
  const connectAnew = async () => {
    reload.setOnline(false);
    reload.setOnline(true);
    await pass(0);
  };
  // Going offline drops the load without raising the count. If it did, the failures below would
  // reach the limit of four sooner.
  for (let cutOff = 0; cutOff < 4; cutOff += 1) await connectAnew();
  for (const wait of [1, 2, 4, 0]) {
    latest().fail(new Error('Busy.'));
    await pass(wait);
  }
  expect(ends).toEqual([...Array(3).fill('connection failed, again'), 'connection failed']);
  // The count stands at four, and a new connection sets it back to 0. The next failure is the
  // first again and may be retried.
  await connectAnew();
  latest().fail(new Error('Busy.'));
  await pass(0);
  expect(ends.at(-1)).toBe('connection failed, again');
});

test('a load that hangs is given up, its late end counts for nothing, and the link is renewed', async () => {
  const { reload, latest, ends, reconnect } = start();
  reload.setOnline(true);
  await pass(0);
  const { context, succeed } = latest();
  // At 20 seconds the limit aborts the load and clears `latest`. One second later the retry calls
  // `reconnect` instead of `run`, as the link itself may be dead.
  await pass(20);
  expect([context.signal.aborted, context.isCurrent()]).toEqual([true, false]);
  succeed();
  await pass(1);
  expect(ends).toEqual(['connection failed, again']);
  expect(reconnect).toHaveBeenCalledOnce();
});

test('a server that refuses is asked once more on each new connection, not in between', async () => {
  const { reload, loads, latest, ends } = start();
  reload.setOnline(true);
  await pass(0);
  latest().fail(refused);
  await pass(60);
  // Coming back to the foreground clears the count of failures but not the refusal; a new
  // connection does clear it.
  reload.setActive(false);
  reload.setActive(true);
  await pass(0);
  expect(loads).toHaveLength(1);
  for (const count of [2, 3]) {
    reload.setOnline(false);
    reload.setOnline(true);
    await pass(0);
    expect(loads).toHaveLength(count);
    latest().fail(refused);
    await pass(60);
  }
  expect(ends).toEqual(Array(3).fill('connection failed'));
});

test('news during a load lead to one more, after which what the first still reads is old', async () => {
  const { reload, loads, latest } = start();
  reload.setOnline(true);
  await pass(0);
  // Both calls set the same flag, so one load follows, not two. Its start replaces `latest`, which
  // makes the first context old.
  reload.reload();
  reload.reload();
  const first = latest();
  first.succeed();
  await pass(0);
  expect(loads).toHaveLength(2);
  expect(first.context.isCurrent()).toBe(false);
  latest().succeed();
  await pass(60);
  expect(loads).toHaveLength(2);
  // A finished load may still fill in the chats that it has found.
  expect(latest().context.isCurrent()).toBe(true);
});

test.each([
  [
    'goes to the background',
    (reload: ReturnType<typeof start>['reload']) => reload.setActive(false),
  ],
  ['loses the server', (reload: ReturnType<typeof start>['reload']) => reload.setOnline(false)],
  ['is signed out', (reload: ReturnType<typeof start>['reload']) => reload.dispose()],
])('nothing goes on when the app %s', async (_, leave) => {
  const { reload, loads, latest, ends } = start();
  reload.setOnline(true);
  await pass(0);
  const { context, fail } = latest();
  leave(reload);
  expect([context.signal.aborted, context.isCurrent()]).toEqual([true, false]);
  // The load is no longer the running one, so its failure is neither reported nor retried.
  fail(new Error('Too late.'));
  await pass(60);
  expect([loads.length, ends]).toEqual([1, []]);
});

// Parts between slashes have to match as a whole: '4010' is not '401'. The two http codes count
// right after 'http', the named reasons at any place.
test.each([
  [{ reference: 'http/401/expired' }, true],
  [{ reference: 'http/4010' }, false],
  [{ reference: 'host/session_revoked/close' }, true],
  [{ reference: 'webrtc/session_revokedX' }, false],
  [{ message: sourceText('error.remote.mobileUpdateRequired') }, true],
  [{}, false],
])('a failure with %o: permanent is %s', (details, expected) => {
  expect(permanentWorkspaceFailure(Object.assign(new Error('Failed.'), details))).toBe(expected);
});
