/*
 * Follows the analytics choice of a phone through its stored entries, the state of the store and
 * the exchange with the account. Each start() loads the modules afresh, as a new process would,
 * and fills the storage first. The later tests let saving and sending overlap, with slowed storage
 * or slowed senders, because a newer choice must win over an older one still on its way. Most
 * tests end by comparing the three stored entries.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import type { SecureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';

const { analytics, analyticsKeepOff, analyticsAccountPending } = STORAGE_KEYS;

/** A start of the app on a phone that holds these entries and no others. */
async function start(entries: Record<string, string> = {}) {
  // The modules keep the loaded choice and the sending flag to themselves, so without this reset
  // one start would see the state of another. The imports have to come after it.
  vi.resetModules();
  const { secureStore } = await import('#/platform/secure-store');
  for (const [key, value] of Object.entries(entries)) secureStore.setItem(key, value);
  return {
    ...(await import('./analytics-preference')),
    ...(await import('./mobile-analytics')),
    secureStore,
    // The order is the choice, the keep-off mark and the choice that the account has not taken
    // yet.
    stored: () =>
      [analytics, analyticsKeepOff, analyticsAccountPending].map((key) => secureStore.getItem(key)),
  };
}

/** As on a phone: each call takes a while, and they run one after another. */
function takeTime(store: SecureStore) {
  let last: Promise<unknown> = Promise.resolve();
  const inTurn =
    <Args extends unknown[], Result>(call: (...args: Args) => Result) =>
    (...args: Args): Promise<Result> => {
      // Each call waits for the one before it and then 1 ms more, so three calls made together end
      // after 1, 2 and 3 ms.
      const turn = last
        .then(() => new Promise((resolve) => setTimeout(resolve, 1)))
        .then(() => call(...args));
      last = turn;
      return turn;
    };
  vi.spyOn(store, 'getItemAsync').mockImplementation(inTurn(store.getItem));
  vi.spyOn(store, 'setItemAsync').mockImplementation(inTurn(store.setItem));
  vi.spyOn(store, 'deleteItemAsync').mockImplementation(inTurn(store.deleteItem));
}

test.each([
  ['nothing stored means on', {}, true],
  ['off', { [analytics]: 'false' }, false],
  ['any other text means off', { [analytics]: 'yes' }, false],
])('%s', async (_, entries, enabled) => {
  // An unknown text such as "yes" counts as off, since nothing but a missing entry or "true" turns
  // analytics on.
  const app = await start(entries);
  await app.loadAnalyticsPreference();
  expect(app.useAnalyticsPreference.getState()).toEqual({ enabled, ready: true, saving: false });
  expect(app.mobileAnalytics.isEnabled()).toBe(enabled);
});

test('a choice that cannot be read counts as off', async () => {
  const app = await start();
  vi.spyOn(app.secureStore, 'getItemAsync').mockRejectedValue(new Error('Locked.'));
  await app.loadAnalyticsPreference();
  expect(app.useAnalyticsPreference.getState()).toMatchObject({ enabled: false, ready: true });
});

test('switching off tells it once, then ends analytics and leaves a choice for the account', async () => {
  const app = await start();
  // Saving does nothing before the choice has been loaded, so all three entries stay empty.
  await app.saveAnalyticsPreference(false);
  expect(app.stored(), 'not ready yet').toEqual([null, null, null]);

  await app.loadAnalyticsPreference();
  const wasEnabled: boolean[] = [];
  const sendLast = vi.spyOn(app.mobileAnalytics, 'sendLast').mockImplementation(async () => {
    // Notes the state at the moment of the last event, which has to go out before analytics is
    // switched off.
    wasEnabled.push(app.mobileAnalytics.isEnabled());
  });
  await app.saveAnalyticsPreference(false);
  expect(sendLast.mock.calls).toEqual([['analytics_preference_changed', { enabled: false }, 2000]]);
  expect(wasEnabled).toEqual([true]);
  expect(app.mobileAnalytics.isEnabled()).toBe(false);
  // The middle entry is "false" because the phone had no stored "false" before this choice; a
  // later "on" from the account may therefore be taken over.
  expect(app.stored()).toEqual(['false', 'false', expect.stringContaining('"enabled":false')]);

  await app.saveAnalyticsPreference(true);
  // Switching on sends no such event, so the count stays at one.
  expect(sendLast).toHaveBeenCalledOnce();
  expect(app.mobileAnalytics.isEnabled()).toBe(true);
});

test('a choice that cannot be stored fails, leaves analytics off and tells the account nothing', async () => {
  const app = await start({ [analytics]: 'false' });
  await app.loadAnalyticsPreference();
  vi.spyOn(app.secureStore, 'setItemAsync').mockRejectedValue(new Error('Full.'));
  await expect(app.saveAnalyticsPreference(true)).rejects.toThrow('Full.');
  expect(app.useAnalyticsPreference.getState()).toEqual({
    enabled: false,
    ready: true,
    saving: false,
  });
  // The first write fails, so the old choice stays and no unsent choice is left for the account.
  expect(app.stored()).toEqual(['false', null, null]);
});

test.each([
  [
    'on is not taken over by a phone that keeps off',
    { [analytics]: 'false' },
    true,
    ['false', null],
  ],
  [
    'on is taken over otherwise',
    { [analytics]: 'false', [analyticsKeepOff]: 'false' },
    true,
    ['true', 'false'],
  ],
  ['off is taken over', {}, false, ['false', 'false']],
  ['no choice changes nothing', {}, null, [null, null]],
])("the account's %s", async (_, entries, choice, expected) => {
  const app = await start(entries);
  const send = vi.fn();
  // No case has an unsent choice, so the account's answer is followed directly. A stored "false"
  // without the keep-off entry refuses "on"; with that entry at "false" it gives way.
  await app.followAccountAnalytics(choice, send);
  expect(send).not.toHaveBeenCalled();
  expect(app.stored().slice(0, 2)).toEqual(expected);
});

test('an unsent choice goes to the account first, and a newer one made meanwhile after it', async () => {
  const app = await start({
    [analytics]: 'false',
    [analyticsKeepOff]: 'false',
    [analyticsAccountPending]: JSON.stringify({ enabled: false, at: Date.now() - 5000 }),
  });
  const sent: [boolean, number][] = [];
  await app.followAccountAnalytics(false, async (enabled, age) => {
    sent.push([enabled, age]);
    if (sent.length > 1) return null;
    // Returns at once because a sending is under way, so this sender is never called and its
    // rejection never happens.
    await app.sendAnalyticsChoice(() => Promise.reject(new Error('Two at a time.')));
    await app.saveAnalyticsPreference(true);
    // By now a newer choice is stored, so this answer must neither delete it nor switch analytics
    // off.
    return false;
  });
  // A precision of -3 allows a difference of less than 500 ms, enough for the time that the test
  // itself takes.
  expect(sent).toEqual([
    [false, expect.closeTo(5000, -3)],
    [true, expect.closeTo(0, -3)],
  ]);
  expect(app.stored()).toEqual(['true', 'false', null]);
});

test('the last choice reaches the account, whenever it is made while an older one is sent', async () => {
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers();
  });
  // Storage calls take 1 ms and the sender 5 ms, so steps of 1 ms place the new choice before,
  // during and after the parts of the older sending.
  for (let moment = 0; moment < 20; moment++) {
    const app = await start({
      [analytics]: 'false',
      [analyticsKeepOff]: 'false',
      [analyticsAccountPending]: '{"enabled":false,"at":1}',
    });
    await app.loadAnalyticsPreference();
    // Comes after the load, which would otherwise wait for a fake clock that nobody advances.
    takeTime(app.secureStore);
    let account: boolean | undefined;
    const send = async (enabled: boolean) => {
      await new Promise((resolve) => setTimeout(resolve, 5));
      account = enabled;
      return enabled;
    };
    void app.sendAnalyticsChoice(send);
    await vi.advanceTimersByTimeAsync(moment);
    // If the first sending is still running, this second one returns at once and the running loop
    // has to pick up the new choice.
    void app.saveAnalyticsPreference(true).then(() => app.sendAnalyticsChoice(send));
    await vi.advanceTimersByTimeAsync(100);
    expect([account, ...app.stored()], `made after ${moment} ms`).toEqual([
      true,
      'true',
      'false',
      null,
    ]);
  }
});

test('an older choice is not sent over and over while a newer one is being stored', async () => {
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers();
  });
  const app = await start({ [analyticsAccountPending]: '{"enabled":true,"at":1}' });
  await app.loadAnalyticsPreference();
  // The last event takes its whole limit of 2000 ms, so the new choice is stored long after the
  // first answer, which comes after 100 ms.
  vi.spyOn(app.mobileAnalytics, 'sendLast').mockImplementation(
    (_name, _properties, limitMs) => new Promise((resolve) => setTimeout(resolve, limitMs)),
  );
  const sent: boolean[] = [];
  void app.saveAnalyticsPreference(false);
  void app.sendAnalyticsChoice(async (enabled) => {
    sent.push(enabled);
    await new Promise((resolve) => setTimeout(resolve, 100));
    return enabled;
  });
  await vi.advanceTimersByTimeAsync(3000);
  // Without the wait for the saving to end, the older choice would go out again every 100 ms until
  // then.
  expect(sent).toEqual([true, false]);
  expect(app.stored()).toEqual(['false', 'false', null]);
});

test('a choice that the account could not take stays for the next time', async () => {
  const app = await start({ [analyticsAccountPending]: '{"enabled":true,"at":1}' });
  const offline = new Error('Offline.');
  // The error reaches the caller unchanged, and the unsent choice stays in the storage.
  await expect(app.sendAnalyticsChoice(() => Promise.reject(offline))).rejects.toBe(offline);
  const send = vi.fn(async () => null);
  await app.sendAnalyticsChoice(send);
  // The call before was answered, which deleted the entry, so this one finds nothing to send.
  await app.sendAnalyticsChoice(send);
  expect(send).toHaveBeenCalledOnce();
});
