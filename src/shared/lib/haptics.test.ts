/*
 * Checks that feedback plays only once the stored choice is loaded and allows it, and that a
 * failing motor stays quiet while a failing store does not. The tests share the preference, the
 * list of played haptics and the secure store, so these are reset around each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hapticFeedback } from '#/platform/haptics';
import { playedHaptics } from '#/platform/haptics.web';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import {
  haptics,
  loadHapticsPreference,
  saveHapticsPreference,
  useHapticsPreference,
} from './haptics';

beforeEach(() => {
  // Not ready yet, so `play` returns at once until a test loads the choice.
  useHapticsPreference.setState({ enabled: false, ready: false, saving: false });
  playedHaptics.length = 0;
});
afterEach(() => secureStore.deleteItem(STORAGE_KEYS.haptics));

test.each([
  ['nothing stored means on', null, ['selection']],
  ['on', 'true', ['selection']],
  ['off', 'false', []],
  ['any other text means off', 'yes', []],
])('%s', async (_, stored, played) => {
  if (stored !== null) secureStore.setItem(STORAGE_KEYS.haptics, stored);
  await haptics.selection();
  expect(playedHaptics, 'before the choice is known').toEqual([]);
  await loadHapticsPreference();
  await haptics.selection();
  expect(playedHaptics).toEqual(played);
});

test('a phone that cannot vibrate fails nobody', async () => {
  await loadHapticsPreference();
  vi.spyOn(hapticFeedback, 'notification').mockRejectedValue(new Error('No motor.'));
  await expect(haptics.notification('success')).resolves.toBeUndefined();
});

test('a second choice during a save is dropped, and a failed save reaches its caller', async () => {
  await loadHapticsPreference();
  vi.spyOn(secureStore, 'setItemAsync').mockRejectedValue(new Error('The store is full.'));
  const first = saveHapticsPreference(false);
  // Resolves although every write is set to fail, which shows that this choice never reached the
  // store.
  await saveHapticsPreference(true);
  await expect(first).rejects.toThrow('The store is full.');
  // Loading had set `enabled` to true, as nothing was stored. False is thus the first choice, kept
  // although its save failed, and `saving` is down again.
  expect(useHapticsPreference.getState()).toEqual({ enabled: false, ready: true, saving: false });
});
