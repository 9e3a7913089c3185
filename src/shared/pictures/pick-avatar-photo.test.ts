/*
 * Runs the whole way from picking a photo to the written file, with the phone's library, editor
 * and router replaced. The tests play the user: they wait for the pending crop request and answer
 * it themselves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AVATAR_IMAGE_LIMITS } from '#/contracts/values/input-limits';
import { currentAvatarCropRequest, finishAvatarCrop } from './avatar-crop-request';
import { pickAvatarPhoto } from './pick-avatar-photo';

/**
 * Mock factories run before the imports, so the state they share has to be hoisted with them.
 */
const phone = vi.hoisted(() => ({
  written: [] as number[][],
  /** How many bytes a picture takes for each pixel of its side. */
  weight: 1,
}));

vi.mock('expo-router', () => ({ router: { push: () => {} } }));
vi.mock('#/platform/photo-library', () => ({
  photoLibrary: { pick: async () => [{ uri: 'file:///photo.heic' }] },
}));
vi.mock('#/platform/picture-editor', () => ({
  pictureEditor: {
    open: async () => ({
      width: 4000,
      height: 3000,
      // The file's size grows with the side, so `weight` decides which attempt is small enough.
      async writeSquare(_: unknown, side: number, quality: number) {
        phone.written.push([side, quality]);
        return { uri: `file:///cache/${side}.jpg`, bytes: new Uint8Array(side * phone.weight) };
      },
      close() {},
    }),
  },
}));

const whole = { originX: 500, originY: 0, width: 3000, height: 3000 };
/**
 * The request appears only after the photo has been picked and opened, both asynchronous.
 */
const waiting = () => vi.waitUntil(currentAvatarCropRequest);

beforeEach(() => {
  phone.written = [];
  phone.weight = 1;
});
// The pending request belongs to the module, so one left open by a failed test would reach the
// next.
afterEach(() => {
  const left = currentAvatarCropRequest();
  if (left) finishAvatarCrop(left, null);
});

test('a photo is written ever smaller, until the server takes it', async () => {
  // Sides of 512 and 448 come out above the limit; 384 takes 384/400 of it and fits.
  phone.weight = AVATAR_IMAGE_LIMITS.storedBytes / 400;
  const picking = pickAvatarPhoto('/crop');
  finishAvatarCrop(await waiting(), whole);
  await expect(picking).resolves.toMatchObject({ name: '384.jpg', mimeType: 'image/jpeg' });
  expect(phone.written).toEqual([
    [512, 0.88],
    [448, 0.82],
    [384, 0.76],
  ]);
});

test('a small part is never enlarged', async () => {
  const picking = pickAvatarPhoto('/crop');
  finishAvatarCrop(await waiting(), { ...whole, width: 90, height: 90 });
  await expect(picking).resolves.toMatchObject({ name: '90.jpg' });
});

test('a photo that stays too large says so', async () => {
  // Even the smallest side, 320, is now 320 times the limit, so all four encodings are tried.
  phone.weight = AVATAR_IMAGE_LIMITS.storedBytes;
  const picking = pickAvatarPhoto('/crop');
  finishAvatarCrop(await waiting(), whole);
  await expect(picking).rejects.toThrow('Choose a simpler photo.');
  expect(phone.written).toHaveLength(4);
});

test('a second pick takes the place of the first, whose late answer changes nothing', async () => {
  const first = pickAvatarPhoto('/crop');
  // Taken before the second pick starts, which answers this request with null and replaces it.
  const old = await waiting();
  const second = pickAvatarPhoto('/crop');
  await expect(first).resolves.toBeNull();
  // No longer the pending request, so this answer is ignored and the second one stays open.
  finishAvatarCrop(old, whole);
  finishAvatarCrop(await waiting(), whole);
  await expect(second).resolves.toMatchObject({ name: '512.jpg' });
});
