/*
 * Checks how the motion preferences are decoded, loaded and saved, above all when the store fails.
 * The preferences and the secure store outlive a single test, so the last test sets both anew
 * before it begins.
 */
import { expect, test, vi } from 'vitest';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import {
  decodeMotionPreferences,
  loadMotionPreferences,
  saveMotionPreference,
  useMotionPreferences,
} from './motion-preferences';

// The navigator needs a phone or a page; only the screens' own hook asks for it.
vi.mock('expo-router', () => ({ useNavigation: vi.fn() }));

const ALL_ON = {
  allAnimations: true,
  chatZoom: true,
  agentFaces: true,
  composerResize: true,
  textReveal: true,
  searchTransitions: true,
};

// A bad value falls back to its default, and a stored `ready` must not come through: `toEqual`
// would fail on the additional key.
test.each([
  ['nothing stored', null, ALL_ON],
  ['one switch off', '{"agentFaces":false}', { ...ALL_ON, agentFaces: false }],
  ['a switch of another type', '{"chatZoom":"no","ready":false}', ALL_ON],
  ['a list', '[false]', ALL_ON],
  ['no object', 'null', ALL_ON],
  ['no JSON', '{', ALL_ON],
])('%s', (_, stored, expected) => {
  expect(decodeMotionPreferences(stored)).toEqual(expected);
});

test('writes follow one another and the last one holds the latest values', async () => {
  await saveMotionPreference('textReveal', false);
  expect(useMotionPreferences.getState().textReveal, 'before the load').toBe(true);
  await loadMotionPreferences();

  const write = vi.spyOn(secureStore, 'setItemAsync');
  write.mockRejectedValueOnce(new Error('The store is full.'));
  // Both saves begin before either is awaited. The failure reaches only its own caller, and the
  // second write still goes out, carrying `chatZoom` as false too.
  const failed = saveMotionPreference('chatZoom', false);
  const stored = saveMotionPreference('agentFaces', false);
  await expect(failed).rejects.toThrow('The store is full.');
  await stored;
  expect(secureStore.getItem(STORAGE_KEYS.motion)).toBe(
    '{"allAnimations":true,"chatZoom":false,"agentFaces":false,"composerResize":true,"textReveal":true,"searchTransitions":true}',
  );
});

test('choices that could not be read at first are not written over', async () => {
  secureStore.setItem(STORAGE_KEYS.motion, '{"agentFaces":false,"textReveal":false}');
  useMotionPreferences.setState({ ...ALL_ON, ready: false });
  const read = vi.spyOn(secureStore, 'getItemAsync');
  const locked = new Error('The phone is locked.');
  // One rejection is for the load, the other for the save, which has to read again before it may
  // write. The third read gets through.
  read.mockRejectedValueOnce(locked).mockRejectedValueOnce(locked);
  await expect(loadMotionPreferences()).rejects.toBe(locked);
  await expect(saveMotionPreference('textReveal', true)).rejects.toBe(locked);
  expect(secureStore.getItem(STORAGE_KEYS.motion)).toContain('"textReveal":false');

  await saveMotionPreference('chatZoom', false);
  // `textReveal` is true here although false was stored: the choice whose save was rejected is
  // kept and goes out with the next one. `agentFaces` comes from the store.
  const expected = { ...ALL_ON, agentFaces: false, chatZoom: false };
  expect(useMotionPreferences.getState()).toEqual({ ...expected, ready: true });
  expect(decodeMotionPreferences(secureStore.getItem(STORAGE_KEYS.motion))).toEqual(expected);
});
