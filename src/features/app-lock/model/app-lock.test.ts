/*
 * Runs the whole lock against an in-memory phone: starting, leaving and returning, PINs, device
 * questions, owner confirmation and changes of account. The hoisted `phone` holds what survives a
 * restart, while start() loads app-lock anew, so its module state begins empty and reads those
 * entries again. Time is faked throughout; leave() and comeBack() move both the app state and the
 * clock, and a test can make writes fail or decide how the device question ends.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pinBlockedUntil } from './app-lock-rules';
import type { AppLockConfig } from './app-lock-storage';

/** What outlives the app, and whether it can be written. */
const phone = vi.hoisted(() => ({
  entries: new Map<string, string>(),
  failing: null as RegExp | null,
  answer: async () => 'success',
}));
vi.mock('react-native', () => ({ Keyboard: { dismiss: () => {} } }));
vi.mock('#/platform/secure-store', () => {
  type Options = { service?: string };
  // The service is part of the name, so one key stored under two keychain services makes two
  // entries.
  const nameOf = (key: string, { service = '' }: Options = {}) => `${service}:${key}`;
  const nameToChange = (key: string, options?: Options) => {
    // Tested against the bare key, without the service. Only writes and deletions fail; reads
    // still work.
    if (phone.failing?.test(key)) throw new Error('The phone is full.');
    return nameOf(key, options);
  };
  const getItem = (key: string, options?: Options) =>
    phone.entries.get(nameOf(key, options)) ?? null;
  const setItem = (key: string, text: string, options?: Options) =>
    void phone.entries.set(nameToChange(key, options), text);
  const deleteItem = (key: string, options?: Options) =>
    void phone.entries.delete(nameToChange(key, options));
  const secureStore = {
    getItem,
    setItem,
    deleteItem,
    getItemAsync: async (...entry: Parameters<typeof getItem>) => getItem(...entry),
    setItemAsync: async (...entry: Parameters<typeof setItem>) => setItem(...entry),
    deleteItemAsync: async (...entry: Parameters<typeof deleteItem>) => deleteItem(...entry),
  };
  return { secureStore };
});
vi.mock('#/platform/owner-authentication', () => ({
  ownerAuthentication: { ask: () => phone.answer() },
}));

const ADA = { apiUrl: 'https://account.example', userId: 'ada' };
const BEA = { ...ADA, userId: 'bea' };
const MINUTE_MS = 60_000;

/** Where Ada's settings are. */
const configKey = async () =>
  (await import('./app-lock-storage')).appLockKeys(ADA.apiUrl, ADA.userId).config;

/** The app as it starts anew on this phone, where Ada is signed in. */
async function start({ hasSignedIn = false } = {}) {
  // Gives app-lock new module state, as a restart would: no confirmation, no held navigation, no
  // subscription. Only `phone` is kept.
  vi.resetModules();
  const lock = await import('./app-lock');
  const { setAppState } = await import('#/platform/app-state.web');
  setAppState('active');
  lock.installAppLock();
  lock.followLockOwner(ADA, hasSignedIn);
  await vi.advanceTimersByTimeAsync(0);
  const state = lock.useAppLock.getState;
  return {
    ...lock,
    state,
    async leave(ms: number) {
      setAppState('background');
      // The time passes after the change to the background, so it counts as absence.
      await vi.advanceTimersByTimeAsync(ms);
    },
    async comeBack() {
      setAppState('active');
      // Moves no time, but lets checkAway get its reading and decide before the test looks at the
      // state.
      await vi.advanceTimersByTimeAsync(0);
    },
    // A question to the owner also sets `locked`, but does not keep the user out.
    isLocked: () => state().locked && !state().confirming,
  };
}

/** Switched on with the PIN 4711, and opened by its owner. */
async function startLocked(config: Partial<AppLockConfig> = {}) {
  const first = await start();
  await first.saveAppLockPin('4711');
  // Needs no unlock: saving the first PIN has just opened the five minutes in which changes are
  // allowed. The second start then finds the settings and locks.
  await first.updateAppLockConfig(config);
  return await start();
}

async function startOpen(config?: Partial<AppLockConfig>) {
  const app = await startLocked(config);
  expect(await app.unlockWithPin('4711')).toBe('unlocked');
  return app;
}

async function fail(app: Awaited<ReturnType<typeof start>>, times: number) {
  const results: string[] = [];
  for (let index = 0; index < times; index += 1) {
    const wait = pinBlockedUntil(app.state().attempts);
    // Jumps to the end of the wait, where pinBlockedUntil gives null again, so that each PIN is
    // checked and counted instead of being turned away.
    if (wait !== null) vi.setSystemTime(wait);
    results.push(await app.unlockWithPin('0000'));
  }
  return results;
}

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2027-01-01T12:00:00Z') });
  phone.entries.clear();
  phone.failing = null;
  phone.answer = async () => 'success';
});
afterEach(() => vi.useRealTimers());

test('the app starts locked, and only the latest thing from outside waits for the unlock', async () => {
  const opened: string[] = [];
  const app = await startLocked();
  expect(app.state()).toMatchObject({ status: 'ready', locked: true, lockCount: 1 });
  app.whenUnlocked(() => opened.push('first'));
  app.whenUnlocked(() => opened.push('second'));
  expect(await app.unlockWithPin('0000')).toBe('wrong');
  expect(opened).toEqual([]);
  expect(await app.unlockWithPin('4711')).toBe('unlocked');
  expect(opened).toEqual(['second']);
});

test.each([
  [1000, false],
  [MINUTE_MS, true],
])('what brings the user back after %i ms waits until the lock has decided', async (ms, locks) => {
  const opened = vi.fn();
  const app = await startOpen();
  await app.leave(ms);
  // Called while the app is covered, so it is held. After 1 s the return lifts the cover and runs
  // it; after 60 s, which equals lockAfterMs, the lock comes up and keeps it.
  app.whenUnlocked(opened);
  expect(opened).not.toHaveBeenCalled();
  await app.comeBack();
  expect(opened).toHaveBeenCalledTimes(locks ? 0 : 1);
  // Where no lock came up, this shows that the held call was cleared and does not run twice.
  await app.unlockWithPin('4711');
  expect(opened).toHaveBeenCalledOnce();
});

test('settings that can not be read keep the app closed until they can, or until the user signs out', async () => {
  const opened: string[] = [];
  const damaged = `:${await configKey()}`;
  phone.entries.set(damaged, '{');
  const app = await start();
  expect(app.state().status).toBe('failed');
  app.whenUnlocked(() => opened.push('held'));
  // Unread settings leave the default config in the state, which looks like a lock that is off;
  // requireOwner refuses because the status is not 'ready'.
  await expect(app.updateAppLockConfig({ pin: false })).rejects.toThrow('did not confirm');
  phone.entries.clear();
  // A return to the foreground is what makes a failed lock read its settings again.
  await app.leave(1);
  await app.comeBack();
  expect(app.state().status).toBe('ready');
  expect(opened).toEqual(['held']);

  phone.entries.set(damaged, '{');
  const next = await start();
  next.whenUnlocked(() => opened.push('dropped'));
  // Signing out clears the owner before the entries are deleted, so forgetAppLockAndSignOut has to
  // remember the keys beforehand. Losing the owner also drops the held navigation.
  await next.forgetAppLockAndSignOut(async () => next.followLockOwner(null));
  expect(next.state()).toMatchObject({ status: 'ready', locked: false });
  expect(phone.entries.size).toBe(0);
  expect(opened).toEqual(['held']);
});

test.each<[string, Partial<AppLockConfig>, number, boolean]>([
  ['59 seconds', {}, 59_000, false],
  ['60 seconds', {}, 60_000, true],
  ['a moment, to be locked at once', { lockAfterMs: 0 }, 1, true],
  ['50 minutes, to be locked after an hour', { lockAfterMs: 3_600_000 }, 3_000_000, false],
])('away for %s', async (_, config, ms, locks) => {
  const app = await startOpen(config);
  await app.leave(ms);
  expect(app.state().covered).toBe(true);
  await app.comeBack();
  expect(app.state().covered).toBe(false);
  expect(app.isLocked()).toBe(locks);
});

test('the cover stays when the user has left again before the app knew whether to lock', async () => {
  const app = await startOpen();
  await app.leave(1000);
  const back = app.comeBack();
  // Not awaited in between: the app is in the background again before checkAway has its reading,
  // so checkAway stops short of lifting the cover.
  const gone = app.leave(1000);
  await Promise.all([back, gone]);
  expect(app.state().covered).toBe(true);
});

test('wrong PINs cost more and more time, and ten of them the PIN, whatever is restarted', async () => {
  let app = await startLocked();
  const waits: (number | null)[] = [];
  for (let failures = 1; failures < 10; failures += 1) {
    expect(await fail(app, 1)).toEqual(['wrong']);
    const end = pinBlockedUntil(app.state().attempts);
    waits.push(end && (end - Date.now()) / MINUTE_MS);
    // A restart after each failure shows that count and wait come from storage.
    app = await start();
    if (end) {
      expect(await app.unlockWithPin('4711')).toBe('blocked');
      // A PIN turned away during a wait is not counted, not even the right one.
      expect(app.state().attempts.failures).toBe(failures);
    }
  }
  // Four failures are free; the fifth costs 30 s, the ninth an hour.
  expect(waits).toEqual([null, null, null, null, 0.5, 1, 5, 15, 60]);
  expect(await fail(app, 1)).toEqual(['tooManyAttempts']);
  app = await start();
  // A hundred hours later the tenth failure still holds: no wait leads out of it.
  vi.setSystemTime(Date.now() + 100 * 60 * MINUTE_MS);
  expect(await app.unlockWithPin('4711')).toBe('tooManyAttempts');
});

test('a clock that has been set back starts the wait anew, and the wait then ends', async () => {
  const app = await startLocked();
  await fail(app, 6);
  vi.setSystemTime(Date.now() - 24 * 60 * MINUTE_MS);
  const now = Date.now();
  // The last failure now lies ahead, so the first step of 30 s counts from now. Once
  // restartPinWait has moved that failure to now, the sixth failure's own minute applies.
  expect(pinBlockedUntil(app.state().attempts)).toBe(now + MINUTE_MS / 2);
  await app.restartPinWait();
  expect(pinBlockedUntil(app.state().attempts)).toBe(now + MINUTE_MS);
  vi.setSystemTime(now + MINUTE_MS);
  expect(await app.unlockWithPin('4711')).toBe('unlocked');
  expect([...phone.entries.keys()].join()).not.toContain('attempts');
});

test('several PINs at once are all counted', async () => {
  const app = await startLocked();
  const results = await Promise.all(Array.from({ length: 7 }, () => app.unlockWithPin('0000')));
  // The fifth PIN is still checked, as four failures cost no wait. The sixth and seventh find five
  // failures and a wait of 30 s.
  expect(results).toEqual([...Array(5).fill('wrong'), 'blocked', 'blocked']);
});

test('a PIN is not checked when it can not be counted', async () => {
  const app = await startLocked();
  phone.failing = /attempts/;
  // Even the right PIN fails here, since the attempt must be stored before the check. Otherwise a
  // store that can't be written would allow endless guessing.
  expect(await app.unlockWithPin('4711')).toBe('failed');
  expect(app.isLocked()).toBe(true);
});

test("an absence that the phone's own question causes counts once, when it has ended", async () => {
  const app = await startOpen({ deviceUnlock: true });
  const ask = (answer: string, then: () => Promise<void>) => {
    phone.answer = async () => {
      // Two minutes are more than the lock allows, so this absence would lock the app if the
      // question had not caused it.
      await app.leave(2 * MINUTE_MS);
      await then();
      return answer;
    };
    return app.checkDeviceUnlock('Open', 'Cancel');
  };
  // On some phones the app is back before the answer, on others after it.
  for (const then of [app.comeBack, async () => {}]) {
    await ask('success', then);
    await app.comeBack();
    expect(app.isLocked()).toBe(false);
  }
  // Without a success the same two minutes count as any other absence.
  await ask('cancel', app.comeBack);
  expect(app.isLocked()).toBe(true);
  phone.answer = async () => 'success';
  expect(await app.unlockWithDevice('Open', 'Cancel')).toBe('success');
  expect(app.isLocked()).toBe(false);
});

test('a change asks for the owner once in five minutes, and not whoever set the clock back', async () => {
  const app = await startOpen();
  const ask = () => {
    const answer = app.confirmOwner();
    // confirmOwner sets the state before it returns its promise, so the question already shows
    // here.
    return { answer, isAsked: app.state().confirming };
  };
  expect(await app.confirmOwner()).toBe(true);
  // The consent given by the unlock in startOpen must not last longer because the clock was set
  // back.
  vi.setSystemTime(Date.now() - 10 * MINUTE_MS);
  const cancelled = ask();
  expect(cancelled.isAsked).toBe(true);
  // A second request during an open question gets false at once and leaves the first one pending.
  expect(await app.confirmOwner()).toBe(false);
  app.cancelOwnerConfirmation();
  expect(await cancelled.answer).toBe(false);
  expect(app.state().locked).toBe(false);
  await expect(app.turnOffAppLockPin()).rejects.toThrow('did not confirm');

  const confirmed = ask();
  await app.unlockWithPin('4711');
  expect(await confirmed.answer).toBe(true);
  expect(await app.confirmOwner()).toBe(true);

  vi.setSystemTime(Date.now() + 5 * MINUTE_MS);
  const overtaken = ask();
  // An open question does not count as a lock that is up, so a minute away still locks. That
  // answers the question with false and replaces it.
  await app.leave(MINUTE_MS);
  await app.comeBack();
  expect(await overtaken.answer).toBe(false);
  expect(app.isLocked()).toBe(true);
});

test('a PIN that could not be saved changes nothing', async () => {
  const app = await startOpen();
  // Anchored so that only the settings fail. The new PIN is written before them, and the earlier
  // record can still be put back.
  phone.failing = new RegExp(`^${await configKey()}$`);
  await expect(app.saveAppLockPin('1234')).rejects.toThrow('full');
  phone.failing = null;
  const next = await start();
  expect(await next.unlockWithPin('1234')).toBe('wrong');
  expect(await next.unlockWithPin('4711')).toBe('unlocked');
});

test('a failed sign-out leaves the lock as it is', async () => {
  const app = await startLocked();
  const signOut = () => Promise.reject(new Error('offline'));
  // The settings are deleted only after signing out has succeeded.
  await expect(app.forgetAppLockAndSignOut(signOut)).rejects.toThrow('offline');
  expect(app.isLocked()).toBe(true);
  expect((await start()).isLocked()).toBe(true);
});

test('each account has its own lock, and finds it again', async () => {
  const app = await startOpen();
  app.followLockOwner(null);
  app.followLockOwner(BEA, true);
  await app.leave(10 * MINUTE_MS);
  await app.comeBack();
  // Bea has no lock yet, so even ten minutes away bring none up, whatever Ada has set.
  expect(app.isLocked()).toBe(false);
  await app.saveAppLockPin('1234');
  app.followLockOwner(null);
  app.followLockOwner(ADA, true);
  // Whoever has just signed in has shown enough.
  expect(app.isLocked()).toBe(false);
  expect(await app.confirmOwner()).toBe(true);
  await app.leave(MINUTE_MS);
  await app.comeBack();
  // This is Bea's PIN, which must not open Ada's lock.
  expect(await app.unlockWithPin('1234')).toBe('wrong');
  expect(await app.unlockWithPin('4711')).toBe('unlocked');
});

test('who has signed in is let in at that moment, and not when the lock can be read later on', async () => {
  await startLocked();
  const key = `vosel-bot.after-first-unlock:${await configKey()}`;
  const stored = phone.entries.get(key) ?? '';
  phone.entries.set(key, '{');
  const app = await start({ hasSignedIn: true });
  expect(app.state().status).toBe('failed');
  phone.entries.set(key, stored);
  // Reads again without the sign-in, which counted only for the first attempt; the app therefore
  // locks as at any start.
  app.loadAppLock();
  expect(app.isLocked()).toBe(true);
});

test.each([
  ['belongs to whoever is signed in', false, true],
  ['keeps out nobody who signs in later', true, false],
])('a lock from before accounts had their own %s', async (_, hasSignedIn, isKept) => {
  await startLocked();
  const stored = [...phone.entries];
  phone.entries.clear();
  for (const [key, text] of stored) {
    // Takes the account's part off each stored name, which leaves one lock for the whole phone.
    phone.entries.set(
      key.replace(/:vosel-bot\.(app-lock.*\.v1)\.[\w-]+$/, ':vosel-bot.mobile.$1'),
      text,
    );
  }
  const app = await start({ hasSignedIn });
  expect(app.isLocked()).toBe(isKept);
  // The earlier entries go in both cases: moved to Ada's own keys, or just deleted after a new
  // sign-in. The next start shows that this lasts.
  expect([...phone.entries.keys()].join()).not.toContain('mobile');
  const next = await start();
  expect(next.isLocked()).toBe(isKept);
  if (isKept) expect(await next.unlockWithPin('4711')).toBe('unlocked');
});
