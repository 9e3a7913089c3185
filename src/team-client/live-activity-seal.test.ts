/*
 * Checks the chain that grows from one device secret: a secret for each host, keys by purpose from
 * that secret, and link signatures made with one of those keys. The device secret is a fixed fill,
 * so every derivation is repeatable and real HMAC results are compared.
 */
import { expect, test } from 'vitest';
import {
  encodeLiveActivityBytes,
  LIVE_ACTIVITY_SECRET_BYTES,
  liveActivityHostSecret,
  liveActivityKeys,
  pushNotificationKeys,
  signLiveActivityLink,
  verifyLiveActivityLink,
} from './live-activity-seal';

const device = new Uint8Array(LIVE_ACTIVITY_SECRET_BYTES).fill(7);
const studio = liveActivityHostSecret(device, 'studio');

test('each host and each purpose has a key of its own, always the same one', () => {
  const keysOf = (hostId: string) => {
    const secret = liveActivityHostSecret(device, hostId);
    const push = pushNotificationKeys(secret);
    const { action, seal, tag } = liveActivityKeys(secret);
    return [secret, action, seal, tag, push.seal, push.tag].map(encodeLiveActivityBytes);
  };
  const keys = [...keysOf('studio'), ...keysOf('home')];
  // Two hosts with six values each: twelve distinct strings mean that no host and no purpose
  // shares a key.
  expect(new Set(keys).size).toBe(12);
  expect(keysOf('studio')).toEqual(keys.slice(0, 6));
  // The form that hosts ask for.
  for (const key of keys) expect(key).toMatch(/^[\w-]{43}$/);
});

test('only the signature of the very text and key is right', () => {
  const key = liveActivityKeys(studio).action;
  const signature = signLiveActivityLink('{"a":"é"}', key);
  const other = liveActivityKeys(liveActivityHostSecret(device, 'home')).action;
  expect(encodeURIComponent(signature)).toBe(signature);
  expect(verifyLiveActivityLink('{"a":"é"}', signature, key)).toBe(true);
  expect(verifyLiveActivityLink('{"a":"e"}', signature, key)).toBe(false);
  expect(verifyLiveActivityLink('{"a":"é"}', signature, other)).toBe(false);
  // The signature is compared as text and not decoded first, so even harmless-looking padding
  // makes it a different one.
  expect(verifyLiveActivityLink('{"a":"é"}', `${signature}=`, key)).toBe(false);
  expect(verifyLiveActivityLink('{"a":"é"}', '', key)).toBe(false);
});
