/*
 * Follows the push preference from storage to use: decoding, saving, forgetting servers, and the
 * rules for mutes and levels. The tests share one store and one stored item, so both are reset
 * around each test. Loading returns early once `ready` is set, so a restart is imitated by putting
 * the `fresh` state back before loading again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import {
  effectiveServerNotificationSetting,
  forgetServerNotificationSettings,
  loadPushNotificationPreference,
  mutedUntil,
  registeredSound,
  type ServerNotificationSetting,
  savePushNotificationPreference,
  saveServerNotificationSetting,
  serverNotificationSetting,
  showsInLiveActivity,
  usePushNotificationPreference,
} from './push-preference';

const KEY = STORAGE_KEYS.pushNotifications;
const current = usePushNotificationPreference.getState;
const fresh = current();

// `true` replaces the whole state instead of merging into it, which also brings `ready` back to
// false.
beforeEach(() => usePushNotificationPreference.setState(fresh, true));
afterEach(() => {
  vi.restoreAllMocks();
  secureStore.deleteItem(KEY);
});

const settings = (servers: object) => JSON.stringify({ servers });
const all = (mute: unknown) => ({ level: 'all', mute });

// The last column holds what differs from the defaults. The end `'noon'` is no number, so that
// mute stays but has no end, while `mute: true` is no record and so counts as no mute.
test.each([
  ['nothing', null, {}],
  ['no JSON', '{', {}],
  ['silence, as it was stored once', '{"sound":"none"}', { playSound: false }],
  ['all off', '{"enabled":false,"preview":false}', { enabled: false, preview: false }],
  ['a level that is none', settings({ a: { level: 'loud' }, b: 3 }), {}],
  [
    'mutes with and without an end',
    settings({ a: all({ until: 'noon' }), b: all({ until: 5 }), c: all(true) }),
    {
      servers: new Map([
        ['a', all({ until: null })],
        ['b', all({ until: 5 })],
        ['c', all(null)],
      ]),
    },
  ],
])('stored: %s', async (_, stored, expected) => {
  if (stored !== null) secureStore.setItem(KEY, stored);
  await loadPushNotificationPreference();
  expect(current()).toEqual({ ...fresh, ready: true, ...expected });
});

test('what is saved is there after a restart', async () => {
  await loadPushNotificationPreference();
  await savePushNotificationPreference({ sound: 'mech', preview: false });
  // Assigned as a plain property, `__proto__` would set the prototype and be lost;
  // `Object.fromEntries` makes it an entry of its own, which reaches the JSON. The change names no
  // level, so the default `all` is stored with it.
  await saveServerNotificationSetting('__proto__', { mute: { until: null } });
  const saved = current();
  usePushNotificationPreference.setState(fresh, true);
  await loadPushNotificationPreference();
  expect(current()).toEqual(saved);
  expect(serverNotificationSetting(current(), '__proto__')).toEqual(all({ until: null }));
});

test('the next user hears of all servers, in the sound of the phone', async () => {
  secureStore.setItem(KEY, '{"sound":"mech","servers":{"a":{"level":"nothing","mute":null}}}');
  // It loads the stored choice itself before it empties the servers, so `mech` is written back
  // with the rest.
  await forgetServerNotificationSettings();
  usePushNotificationPreference.setState(fresh, true);
  await loadPushNotificationPreference();
  expect(current()).toEqual({ ...fresh, ready: true, sound: 'mech' });
});

test('nothing replaces a stored choice that could not be read', async () => {
  secureStore.setItem(KEY, '{"enabled":false}');
  vi.spyOn(secureStore, 'getItemAsync').mockRejectedValueOnce(new Error('Locked.'));
  await expect(loadPushNotificationPreference()).rejects.toThrow('Locked.');
  // The failed read has left `ready` false, so `mech` must not reach the storage. The next load
  // finds `enabled: false` there and no sound, which decodes to `tandrel`.
  await savePushNotificationPreference({ sound: 'mech' });
  await loadPushNotificationPreference();
  expect([current().enabled, current().sound]).toEqual([false, 'tandrel']);
});

// The time is 100 in each row, and a mute holds only if its end is later: 100 is over, 101 is not.
// The level `nothing` hides the live activity without any mute.
test.each([
  ['not muted', { level: 'needs-me', mute: null }, null, true],
  ['until now', { level: 'all', mute: { until: 100 } }, null, true],
  ['a moment more', { level: 'all', mute: { until: 101 } }, 101, false],
  ['without an end', { level: 'all', mute: { until: null } }, Number.POSITIVE_INFINITY, false],
  ['to hear nothing', { level: 'nothing', mute: null }, null, false],
] as const)('muted: %s', (_, setting, until, shows) => {
  expect([mutedUntil(setting, 100), showsInLiveActivity(setting, 100)]).toEqual([until, shows]);
});

test("the server's own level counts more, while the mute is the phone's", () => {
  const mute = { until: null };
  const setting: ServerNotificationSetting = { level: 'all', mute };
  const preference = { servers: new Map([['a', setting]]) };
  // A null level on the server leaves the phone's `all` in force.
  const levelWith = (server: 'nothing' | null) =>
    effectiveServerNotificationSetting(preference, { server, agents: [] }, 'a');
  expect(levelWith(null)).toEqual({ level: 'all', mute });
  expect(levelWith('nothing')).toEqual({ level: 'nothing', mute });
  expect(registeredSound({ playSound: false, sound: 'warm' })).toBe('none');
});
