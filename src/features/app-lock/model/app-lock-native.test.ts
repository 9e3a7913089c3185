/*
 * Checks how long an absence takeAwayState reports, both when it measures by itself and when a
 * native module answers. Which way is taken is settled while app-lock-native loads: it then
 * subscribes to the app state or not, and binds derivePin. Each test therefore sets up the fake
 * module first and only then imports a fresh copy. Changes of the app state and the faked clock
 * play the absence.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setAppState } from '#/platform/app-state.web';

const phone = vi.hoisted(() => ({ module: null as object | null }));
vi.mock('#/native/app-lock', () => ({
  get appLockModule() {
    return phone.module;
  },
}));

const START = Date.parse('2027-01-01T12:00:00Z');
const HOUR_MS = 3_600_000;

beforeEach(() => {
  vi.useFakeTimers({ now: START });
  // Tests import setAppState again after this, so that it acts on the same fresh app state that
  // app-lock-native subscribes to.
  vi.resetModules();
  phone.module = null;
});
afterEach(() => {
  setAppState('active');
  vi.useRealTimers();
});

test('without the module, an absence begins with the first sign of leaving and is told once', async () => {
  const { takeAwayState } = await import('./app-lock-native');
  const { setAppState: change } = await import('#/platform/app-state.web');
  expect(await takeAwayState()).toEqual({ awayMs: null, phoneLocked: false });
  change('inactive');
  vi.advanceTimersByTime(30_000);
  change('background');
  vi.advanceTimersByTime(60_000);
  change('active');
  // 30 s inactive and 60 s in the background make 90 s: `??=` keeps the stopwatch started at the
  // first change.
  expect(await takeAwayState()).toEqual({ awayMs: 90_000, phoneLocked: false });
  expect(await takeAwayState()).toEqual({ awayMs: null, phoneLocked: false });
});

test.each([
  ['set back before the start of the absence', -HOUR_MS, Number.POSITIVE_INFINITY],
  ['set back by less than the absence', -80_000, 90_000],
  ['set forward', HOUR_MS, HOUR_MS + 90_000],
])('a clock that is %s shortens nothing', async (_, change, awayMs) => {
  const { takeAwayState } = await import('./app-lock-native');
  const { setAppState: changeState } = await import('#/platform/app-state.web');
  changeState('background');
  vi.advanceTimersByTime(90_000);
  // Set back by 80 s, the clock reads only 10 s after the start, yet the full 90 s must come out.
  vi.setSystemTime(Date.now() + change);
  expect(await takeAwayState()).toEqual({ awayMs, phoneLocked: false });
});

test.each([
  [
    { awayMs: 5000, phoneLocked: true },
    { awayMs: 5000, phoneLocked: true },
  ],
  [{ phoneLocked: 'yes' }, { awayMs: null, phoneLocked: false }],
])('of what the module says, %o, only a plain true is a locked phone', async (told, expected) => {
  phone.module = { takeAway: async () => told };
  const { takeAwayState, nativeDerivePin } = await import('./app-lock-native');
  expect(await takeAwayState()).toEqual(expected);
  expect(nativeDerivePin).toBeNull();
});
