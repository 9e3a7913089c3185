/*
 * Checks what a server is told about this phone: a registration, a removal, or nothing as long as
 * the phone's own answers are missing. `wishes` describes a phone that may notify and has a token,
 * and each row overrides just the fields it is about.
 */
import { expect, test } from 'vitest';
import { PUSH_NOTIFICATIONS_CODECS } from '#/contracts/team-protocol/features/hosts/push-notifications-v1';
import { type PushNotificationPreference, usePushNotificationPreference } from './push-preference';
import { awaitsPhone, PUSH_REMOVAL, type PushWishes, pushRequest } from './push-registration';

/**
 * A whole number of seconds, so that the rounding in the rows comes from what they add to it.
 */
const NOW = 1_800_000_000_000;
const studio = (setting: object): Partial<PushNotificationPreference> => ({
  servers: new Map([['studio', { level: 'all', mute: null, ...setting }]]),
});

function wishes(
  preference: Partial<PushNotificationPreference> = {},
  more: Partial<PushWishes> = {},
): PushWishes {
  // The initial state, not the current one, so changes to the store can't leak into the rows.
  const granted = { ...usePushNotificationPreference.getInitialState(), ready: true };
  return {
    preference: { ...granted, permission: 'granted', ...preference },
    syncedLevels: new Map(),
    liveActivities: false,
    liveActivity: { serverId: null, startedAt: null },
    token: 'a1'.repeat(32),
    secret: new Uint8Array(32),
    locale: 'de',
    away: true,
    now: NOW,
    ...more,
  };
}

// An end at `NOW + 500` is rounded up to 1800000001 seconds, so the mute never stops early, while
// a start at `NOW + 999` is rounded down to 1800000000. With the permission denied, the live
// activity alone keeps the registration, and the token is left out although the phone has one.
test.each<[string, PushWishes, object]>([
  [
    'the end of a mute counts whole seconds, and none too few',
    wishes(studio({ mute: { until: NOW + 500 } })),
    { mutedUntil: NOW / 1000 + 1 },
  ],
  ['a mute that is over', wishes(studio({ mute: { until: NOW } })), { mutedUntil: null }],
  ['silence is a sound', wishes({ playSound: false }), { sound: 'none' }],
  [
    "the server's own level counts more than the phone's",
    wishes(studio({ level: 'nothing' }), {
      syncedLevels: new Map([['studio', { server: 'needs-me', agents: [] }]]),
    }),
    { level: 'needs-me' },
  ],
  [
    'a live activity rings without notifications',
    wishes({ permission: 'denied' }, { liveActivities: true }),
    { token: null, away: true },
  ],
  [
    'the server of the live activity learns since when it is shown',
    wishes({}, { liveActivity: { serverId: 'studio', startedAt: NOW + 999 } }),
    { liveActivityStartedAt: NOW / 1000 },
  ],
  [
    'another server does not',
    wishes({}, { liveActivity: { serverId: 'library', startedAt: NOW } }),
    { liveActivityStartedAt: null },
  ],
])('registered: %s', (_, given, expected) => {
  const { route, body } = pushRequest(given, 'studio');
  expect(body).toMatchObject(expected);
  // `toMatchObject` ignores fields that a row doesn't name. Comparing the codec's result with the
  // whole body also catches a field that the codec drops or adds.
  const sent = PUSH_NOTIFICATIONS_CODECS.get(route)?.request(body);
  expect(sent, 'nothing is missing, and nothing too much').toEqual(body);
});

// Live activities are off here; with them, the first two rows would still register for their
// sound.
test.each([
  ['notifications are off', wishes({ enabled: false })],
  ['the phone does not permit them', wishes({ permission: 'denied' })],
  ['the server is to tell nothing', wishes(studio({ level: 'nothing' }))],
  ['the server is muted without an end', wishes(studio({ mute: { until: null } }))],
])('removed: %s', (_, given) => {
  expect(awaitsPhone(given)).toBe(false);
  expect(pushRequest(given, 'studio')).toBe(PUSH_REMOVAL);
});

test.each([
  ['that has not said whether it may notify', wishes({ permission: null })],
  ['that has given no address', wishes({}, { token: null })],
])('servers hear nothing of a phone %s', (_, given) => {
  expect(awaitsPhone(given)).toBe(true);
});
