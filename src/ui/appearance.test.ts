/*
 * Checks reading and saving the scheme choice against the module's own shared state, with spies
 * standing in for storage that fails or answers late. The state outlives a case, so it is reset
 * before each one, and the stored key is deleted after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { loadAppearance, loadAppearanceSync, saveAppearance, useAppearance } from './appearance';

beforeEach(() => useAppearance.setState({ value: 'system', ready: false, saving: false }));
afterEach(() => secureStore.deleteItem(STORAGE_KEYS.appearance));

// The match is exact: 'Dark' falls back to 'system' just as a missing value does.
test.each([
  [null, 'system'],
  ['dark', 'dark'],
  ['light', 'light'],
  ['Dark', 'system'],
])('a stored %s is read as %s', async (stored, value) => {
  if (stored !== null) secureStore.setItem(STORAGE_KEYS.appearance, stored);
  loadAppearanceSync();
  expect(useAppearance.getState()).toEqual({ value, ready: true, saving: false });
  await loadAppearance();
  expect(useAppearance.getState().value).toBe(value);
});

test('a store that cannot be read leaves the app ready in the scheme of the phone', async () => {
  vi.spyOn(secureStore, 'getItem').mockImplementation(() => {
    throw new Error('Locked.');
  });
  vi.spyOn(secureStore, 'getItemAsync').mockRejectedValue(new Error('Locked.'));
  loadAppearanceSync();
  expect(useAppearance.getState()).toEqual({ value: 'system', ready: true, saving: false });
  await expect(loadAppearance()).rejects.toThrow('Locked.');
});

test('a late read does not undo a newer choice', async () => {
  loadAppearanceSync();
  // The promise runs its executor at once, so this placeholder is replaced before the test calls
  // it.
  let answer = (_stored: string) => {};
  vi.spyOn(secureStore, 'getItemAsync').mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const loading = loadAppearance();
  // The save raises the count that the pending read noted at its start, so 'light' is discarded
  // when it arrives.
  await saveAppearance('dark');
  answer('light');
  await loading;
  expect(useAppearance.getState().value).toBe('dark');
});

test('a failed save keeps the old choice, and one during another save is dropped', async () => {
  await saveAppearance('dark');
  expect(useAppearance.getState().value, 'before the stored choice is known').toBe('system');
  loadAppearanceSync();
  vi.spyOn(secureStore, 'setItemAsync').mockRejectedValue(new Error('The store is full.'));
  // Not awaited: saving is already true when the next call looks, so that call returns without
  // reaching the rejecting store.
  const first = saveAppearance('dark');
  await saveAppearance('light');
  await expect(first).rejects.toThrow('The store is full.');
  expect(useAppearance.getState()).toEqual({ value: 'system', ready: true, saving: false });
});
