/*
 * Checks which kind of owner check is reported for different phones. One shared object answers for
 * the platform flags, the device info and the owner authentication, so a case overwrites just the
 * fields it is about and then asks `deviceUnlockKind`.
 */
import { beforeEach, expect, test, vi } from 'vitest';

const phone = vi.hoisted(() => ({
  isIOS: true,
  inPreviewApp: false,
  isEnrolled: true,
  biometrics: async () => ({ face: false, finger: false }),
}));
vi.mock('#/platform/platform-flags', () => phone);
vi.mock('#/platform/device-info', () => ({ deviceInfo: phone }));
vi.mock('#/platform/owner-authentication', () => ({
  ownerAuthentication: {
    // Both functions look at `phone` when they are called, so what a case assigns after the import
    // still counts.
    isEnrolled: async () => phone.isEnrolled,
    biometrics: () => phone.biometrics(),
  },
}));

const { deviceUnlockKind } = await import('./device-unlock');
const knows = (face: boolean, finger: boolean) => ({ biometrics: async () => ({ face, finger }) });
const original = { ...phone };

beforeEach(() => {
  // Cases set a few fields each; without this, one phone's missing lock would carry over into the
  // next case.
  Object.assign(phone, original);
});

test.each([
  ['an iPhone that knows a face', knows(true, false), 'faceId'],
  ['an iPhone that knows a finger', knows(false, true), 'touchId'],
  ['an iPhone with a code alone', {}, 'phone'],
  ['an iPhone with the preview app', { ...knows(true, false), inPreviewApp: true }, 'phone'],
  ['an Android phone that knows a finger', { ...knows(false, true), isIOS: false }, 'phone'],
  ['a phone without any lock', { isEnrolled: false }, null],
  ['a phone that does not tell', { biometrics: () => Promise.reject(new Error()) }, null],
])('%s', async (_, found, kind) => {
  Object.assign(phone, found);
  expect(await deviceUnlockKind()).toBe(kind);
});
