/*
 * Tests how `LiveActivitySync` brings the phone's activity in line with the props it is given. The
 * phone is a fake: activities and the start function write what they are asked to do into `told`,
 * so a test compares one ordered list. Activities passed to `syncWith` count as left over from an
 * earlier run, while new ones are named by their number.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { LiveActivityProps, NativeLiveActivity } from '#/native/live-activity';
import { english } from '../testing/sample-runtime';
import { liveActivityPlaceholder } from './live-activity-placeholder';
import { LiveActivitySync } from './live-activity-sync';

const HOUR_MS = 60 * 60 * 1000;
const NOW = 100 * HOUR_MS;

/** What the phone was told, in order. */
let told: string[];
let starts: number;
/** How many starts the phone still refuses. */
let refusals: number;
beforeEach(() => {
  refusals = 0;
  told = [];
  starts = 0;
});

/**
 * `changes` replaces single methods, for an activity that rejects updates or is no longer active.
 */
function activity(name: string, changes: Partial<NativeLiveActivity> = {}): NativeLiveActivity {
  return {
    startedAt: NOW,
    update: async ({ title }) => void told.push(`${name} shows ${title}`),
    end: async () => void told.push(`${name} ends`),
    isActive: () => true,
    // Reports its token as soon as somebody watches, so no test has to wait for it.
    watchPushToken(listener) {
      listener(`token of ${name}`);
      return () => {};
    },
    ...changes,
  };
}

const props = (title: string): LiveActivityProps => ({
  ...liveActivityPlaceholder(english),
  title,
});

const syncWith = (...left: NativeLiveActivity[]) => {
  const tokens = vi.fn();
  const sync = new LiveActivitySync(
    {
      getInstances: () => left,
      start({ title }) {
        // Counts down on each start: with 1 refusal the first call reaches 0 and throws, the
        // second reaches -1 and succeeds.
        refusals -= 1;
        if (refusals >= 0) throw new Error('Not now.');
        starts += 1;
        told.push(`${starts} starts with ${title}`);
        return activity(String(starts));
      },
    },
    tokens,
  );
  return { sync, tokens };
};

test('goes on with one activity of an earlier run, and tells the phone only what is new', async () => {
  const { sync, tokens } = syncWith(activity('old'), activity('older'));
  // The token of the kept activity is known before anything is shown.
  expect(tokens.mock.lastCall).toEqual(['token of old', NOW]);
  // Not awaited, so the calls overlap; the order in `told` shows that they still take effect one
  // after another.
  void sync.show(props('a'));
  void sync.show(props('a'));
  await sync.show(null);
  await sync.show(null);
  expect(told).toEqual(['older ends', 'old shows a', 'old ends']);
  expect(tokens.mock.lastCall).toEqual([null, null]);
});

test('shows nothing where there is nothing to end', async () => {
  await syncWith().sync.show(null);
  expect(told).toEqual([]);
});

// The failed update leads to a new start within the same `show`.
test('starts anew where the phone has let go of the activity', async () => {
  const { sync } = syncWith(activity('old', { update: () => Promise.reject(new Error('Gone.')) }));
  await sync.show(props('a'));
  expect(told).toEqual(['1 starts with a']);
});

test('tries again what the phone has refused', async () => {
  const { sync } = syncWith();
  refusals = 1;
  await sync.show(props('a'));
  expect(told).toEqual([]);
  // The same props again: a refused start must not count as shown, or this call would do nothing.
  await sync.show(props('a'));
  expect(told).toEqual(['1 starts with a']);
});

// The third column is the hours since the start. `forget` makes equal props be sent again. At 6
// hours the activity goes on, at 7 it is ended and replaced, and one that is no longer active is
// replaced without being ended.
test.each([
  ['is young', {}, 6, ['old shows a', 'old shows a']],
  ['is almost too old', {}, 7, ['old shows a', 'old ends', '1 starts with a']],
  ['was put away', { isActive: () => false }, 1, ['old shows a', '1 starts with a']],
])('at a return, an activity that %s', async (_, changes, hours, expected) => {
  const { sync } = syncWith(activity('old', changes));
  await sync.show(props('a'));
  sync.forget(NOW + hours * HOUR_MS);
  await sync.show(props('a'));
  expect(told).toEqual(expected);
});
