/*
 * Runs the scheduler on fake timers with requests that end when a test says so. `startScheduler`
 * gives a test its own scheduler, `ask` queues a request under a name, and `answer` and `fail`
 * settle the run of that name. The order of sending is then read from `sent`. Several tests close
 * the scheduler while they ask, so that requests pile up before it has to choose.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { RequestLane } from './link-types';
import { createRequestScheduler } from './request-scheduler';

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
});

afterEach(() => {
  vi.useRealTimers();
});

/**
 * Even with 0 ms this lets pending promises run, which `answer` and `fail` need: the scheduler
 * frees a place and starts the next request in code behind an `await`.
 */
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

function startScheduler(open = true) {
  const scheduler = createRequestScheduler<string>({
    requeue: (error) => error === 'again',
    abortError: () => 'aborted',
  });
  scheduler.setOpen(open);
  /** The names of the requests in the order in which they were sent. */
  const sent: string[] = [];
  // A second run under the same name replaces the first one's functions, so `answer` and `fail`
  // reach the latest run. For a name that was not sent they do nothing.
  const running = new Map<string, { resolve(answer: string): void; reject(error: string): void }>();

  /** A name such as "visible heavy 1" says what the request is. */
  function ask(name: string, options: { shareKey?: string; signal?: AbortSignal } = {}) {
    const [lane] = name.split(' ') as [RequestLane];
    return scheduler
      .schedule({
        lane,
        heavy: name.includes('heavy'),
        shareKey: options.shareKey ?? null,
        signal: options.signal,
        run() {
          // The scheduler calls this before its first `await`, so `sent` is up to date as soon as
          // `ask` or `setOpen` returns.
          sent.push(name);
          return new Promise<string>((resolve, reject) => running.set(name, { resolve, reject }));
        },
      })
      .catch((error) => `failed: ${error}`);
  }
  async function answer(name: string): Promise<void> {
    running.get(name)?.resolve(`answer to ${name}`);
    await pass();
  }
  async function fail(name: string, error: string): Promise<void> {
    running.get(name)?.reject(error);
    await pass();
  }
  return { scheduler, sent, ask, answer, fail };
}

test('what the user does goes before what is seen, and both before the background', () => {
  const { scheduler, sent, ask } = startScheduler(false);
  const names = ['background 1', 'background 2', 'visible 1', 'visible 2', 'interactive 1'];
  for (const name of names) ask(name);
  expect(sent).toEqual([]);
  scheduler.setOpen(true);
  expect(sent).toEqual(['interactive 1', 'visible 1', 'visible 2', 'background 2', 'background 1']);
});

test('two heavy requests run at a time, one of them from the background', async () => {
  const { scheduler, sent, ask, answer } = startScheduler();
  for (const name of ['background heavy 1', 'background heavy 2', 'visible heavy 1']) ask(name);
  expect(sent).toEqual(['background heavy 1', 'visible heavy 1']);
  ask('visible heavy 2');
  // Both heavy places are taken, so visible heavy 2 waits, while a light request isn't counted and
  // starts at once. When background heavy 1 ends, visible heavy 2 takes the place; background
  // heavy 2 follows after visible heavy 1.
  ask('visible light');
  expect(scheduler.stats()).toMatchObject({ waiting: 2, running: 3, heavyRunning: 2 });
  await answer('background heavy 1');
  await answer('visible heavy 1');
  expect(sent.slice(2)).toEqual(['visible light', 'visible heavy 2', 'background heavy 2']);
});

test('equal requests share one run, in the lane of the most urgent', async () => {
  const { scheduler, sent, ask, answer } = startScheduler(false);
  const first = ask('background 1', { shareKey: 'key' });
  ask('visible 1');
  // The entry that waits moves from the background to the interactive lane and so overtakes
  // visible 1. It keeps the `run` it was made with, which is why `sent` shows background 1.
  const second = ask('interactive 1', { shareKey: 'key' });
  scheduler.setOpen(true);
  const third = ask('visible 2', { shareKey: 'key' });
  expect(sent).toEqual(['background 1', 'visible 1']);
  await answer('background 1');
  expect(await Promise.all([first, second, third])).toEqual(
    Array(3).fill('answer to background 1'),
  );
  ask('visible 3', { shareKey: 'key' });
  expect(sent).toContain('visible 3');
});

test('after a change, requests share what still waits, but not what runs already', async () => {
  const { scheduler, sent, ask, fail } = startScheduler();
  ask('visible 1', { shareKey: 'key' });
  scheduler.separateRunning();
  scheduler.setOpen(false);
  ask('visible 2', { shareKey: 'key' });
  // This goes through running entries: visible 1 no longer owns the key, so the entry of visible 2
  // keeps it and visible 3 joins.
  scheduler.separateRunning();
  ask('visible 3', { shareKey: 'key' });
  scheduler.setOpen(true);
  expect(sent).toEqual(['visible 1', 'visible 2']);

  // Put back, it is sent after the change, and can be shared again.
  scheduler.separateRunning();
  scheduler.setOpen(false);
  await fail('visible 1', 'again');
  ask('visible 4', { shareKey: 'key' });
  scheduler.setOpen(true);
  expect(sent).toEqual(['visible 1', 'visible 2', 'visible 1']);
});

test('a caller can leave as long as its request waits, also when it is put back', async () => {
  const { scheduler, sent, ask, fail } = startScheduler(false);
  const [one, two, three] = [new AbortController(), new AbortController(), new AbortController()];
  const left = ask('visible 1', { shareKey: 'key', signal: one.signal });
  const stayed = ask('visible 1', { shareKey: 'key', signal: two.signal });
  one.abort();
  expect(await left).toBe('failed: aborted');
  scheduler.setOpen(true);
  expect(sent).toEqual(['visible 1']);

  // Too late to be withdrawn; but nobody waits for a second run.
  two.abort();
  // The abort came while the work ran and was ignored then. Putting the work back looks at the
  // signals once more, finds no caller left and drops it.
  await fail('visible 1', 'again');
  expect(await stayed).toBe('failed: aborted');
  expect(sent).toEqual(['visible 1']);
  expect(scheduler.stats()).toMatchObject({ waiting: 0, running: 0 });

  three.abort();
  expect(await ask('visible 2', { signal: three.signal })).toBe('failed: aborted');
});

test('work that is put back keeps its place and its callers', async () => {
  const { scheduler, sent, ask, answer, fail } = startScheduler();
  const result = ask('visible 1');
  await pass(10);
  scheduler.setOpen(false);
  ask('visible 2');
  // Put back, visible 1 still has its enqueue time of 0, and visible 2 has 10, so visible 1 goes
  // first.
  await fail('visible 1', 'again');
  scheduler.setOpen(true);
  expect(sent).toEqual(['visible 1', 'visible 1', 'visible 2']);
  await answer('visible 1');
  expect(await result).toBe('answer to visible 1');
});

test('background work that has waited long enough no longer gives way', async () => {
  const { sent, ask, answer } = startScheduler();
  for (const name of ['visible heavy 1', 'visible heavy 2', 'background heavy']) ask(name);
  await pass(4000);
  ask('visible heavy 3');
  await pass(1000);
  // At 5000 ms the background request has become visible and dates from 0, visible heavy 3 from
  // 4000, so the free place goes to the older one.
  await answer('visible heavy 1');
  expect(sent.at(-1)).toBe('background heavy');
});

test.each([
  ['500 ms after the opening when the user needs nothing', [], 500],
  ['as soon as what the user sees is there', [1200], 1200],
  ['after 5 s at the latest', [9000], 5000],
])('after a return, background work starts %s', async (_, visible, expected) => {
  const { scheduler, sent, ask, answer } = startScheduler(false);
  await pass(100);
  scheduler.holdBackgroundUntilVisibleSettles();
  // The hold begins 100 ms before the opening, yet the expected times count from the opening.
  await pass(100);
  scheduler.setOpen(true);
  ask('background 1');
  for (const ms of visible) {
    ask('visible 1');
    setTimeout(() => answer('visible 1'), ms);
  }
  await pass(expected - 1);
  expect(sent).not.toContain('background 1');
  await pass(1);
  expect(sent).toContain('background 1');
});

test('when the link gives up, what waits fails and what runs may end', async () => {
  const { scheduler, sent, ask, answer, fail } = startScheduler();
  const running = ask('interactive 1');
  const lost = ask('visible 1');
  scheduler.setOpen(false);
  const waiting = ask('background 1', { shareKey: 'key' });
  scheduler.holdBackgroundUntilVisibleSettles();
  scheduler.rejectWaiting('gone');
  scheduler.dispose();
  expect(await waiting).toBe('failed: gone');
  await answer('interactive 1');
  // After `dispose` nothing is put back, so the caller gets the error that would otherwise mean
  // another run.
  await fail('visible 1', 'again');
  expect(await Promise.all([running, lost])).toEqual(['answer to interactive 1', 'failed: again']);
  expect(sent).toHaveLength(2);
  expect(vi.getTimerCount()).toBe(0);
});
