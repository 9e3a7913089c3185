/*
 * Tests the three registrations, for phones, Android phones and Live Activities, against the
 * codecs that hosts and apps share. One table proves that valid registrations pass unchanged, the
 * other that a single wrong value is refused with the right words. Both find the codec by the kind
 * in the row's first column.
 */
import { expect, test } from 'vitest';
import { LIVE_ACTIVITY_PUSH_CODECS, LIVE_ACTIVITY_PUSH_ROUTES } from './live-activity-push-v1';
import {
  ANDROID_PUSH_NOTIFICATIONS_CODECS,
  ANDROID_PUSH_NOTIFICATIONS_ROUTES,
} from './push-notifications-android-v1';
import { PUSH_NOTIFICATIONS_CODECS, PUSH_NOTIFICATIONS_ROUTES } from './push-notifications-v1';

/**
 * 64 lowercase hex digits.
 */
const token = '0a'.repeat(32);
/**
 * Ten times four characters plus three gives the 43 that a host key must have, with both the
 * hyphen and the underscore among them.
 */
const secret = `${'A-_9'.repeat(10)}abc`;
const preferences = {
  secret,
  locale: 'fr-FR',
  away: true,
  level: 'needs-me',
  mutedUntil: null,
  preview: false,
  sound: 'tandrel',
};
const phone = {
  serverId: 'host-1',
  token,
  environment: 'production',
  ...preferences,
  liveActivityStartedAt: 1_900_000_000,
};
/**
 * The prefix and 32 characters make 34, just above the minimum of 32, and the colon is tested
 * along with them.
 */
const android = { serverId: 'host-1', token: `c:${'A-_9'.repeat(8)}`, ...preferences };
const activity = {
  serverId: 'host-1',
  token,
  environment: 'development',
  secret,
  locale: 'fr-FR',
  away: false,
  photos: [{ agentId: 'agent-1', file: 'avatar-a_1-B.webp' }],
};

/**
 * A route missing from its map gives undefined here. The optional calls below then return
 * undefined, which fails the expectations instead of skipping them.
 */
const register = {
  phone: PUSH_NOTIFICATIONS_CODECS.get(PUSH_NOTIFICATIONS_ROUTES.register),
  android: ANDROID_PUSH_NOTIFICATIONS_CODECS.get(ANDROID_PUSH_NOTIFICATIONS_ROUTES.register),
  activity: LIVE_ACTIVITY_PUSH_CODECS.get(LIVE_ACTIVITY_PUSH_ROUTES.register),
};

test.each([
  ['phone', phone],
  ['phone', { ...phone, token: null }],
  ['phone', { ...phone, token: '0a'.repeat(8) }],
  ['android', android],
  ['activity', activity],
] as const)('a registration crosses whole: %s', (kind, registration) => {
  // The unknown member must be dropped, not refused, so that strict equality with the original
  // holds.
  expect(register[kind]?.request({ ...registration, extra: 1 })).toStrictEqual(registration);
  expect(register[kind]?.response(200, {})).toStrictEqual({});
});

const photo = (file: string) => ({ ...activity, photos: [{ agentId: 'agent-1', file }] });

// Each row breaks one rule and keeps the others: the plain base64 key still has 43 characters, so
// only its plus sign is wrong. A null activity token fails as "text" because the string check runs
// before the pattern.
test.each([
  ['phone', 'a short token', { ...phone, token: '0a'.repeat(7) }, 'push notification value'],
  ['phone', 'half a byte', { ...phone, token: `${token}0` }, 'push notification value'],
  ['phone', 'capitals', { ...phone, token: token.toUpperCase() }, 'push notification value'],
  ['phone', 'a short key', { ...phone, secret: secret.slice(1) }, 'push notification value'],
  ['phone', 'plain base64', { ...phone, secret: `+${secret.slice(1)}` }, 'push notification value'],
  ['phone', 'a host that may not notify', { ...phone, level: 'nothing' }, 'choice'],
  ['phone', 'another sound', { ...phone, sound: 'gong' }, 'choice'],
  ['android', 'a short token', { ...android, token: 'a'.repeat(31) }, 'push notification value'],
  ['android', 'a dot', { ...android, token: `.${android.token}` }, 'push notification value'],
  ['activity', 'no token', { ...activity, token: null }, 'text'],
  ['activity', 'another kind of file', photo('avatar-a.gif'), 'Live Activity value'],
  ['activity', 'no name', photo('avatar-.png'), 'Live Activity value'],
  ['activity', 'a folder', photo('../avatar-a.png'), 'Live Activity value'],
] as const)('refused (%s): %s', (kind, _, registration, what) => {
  // Given an Error, `toThrow` compares the whole message, not a part of it.
  expect(() => register[kind]?.request(registration)).toThrow(new Error(`Invalid ${what}.`));
});
