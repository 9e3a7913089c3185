/*
 * Checks how the stored text becomes the preference, and that a failed read leaves it on and still
 * changeable.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import {
  loadLiveActivitiesPreference,
  saveLiveActivitiesPreference,
  useLiveActivitiesPreference,
} from './live-activities-preference';

const KEY = STORAGE_KEYS.liveActivities;
/**
 * Taken before any test runs; the `true` below replaces the whole state, so no field survives from
 * the test before.
 */
const fresh = useLiveActivitiesPreference.getState();

beforeEach(() => useLiveActivitiesPreference.setState(fresh, true));
afterEach(() => {
  vi.restoreAllMocks();
  secureStore.deleteItem(KEY);
});

// Only the exact lower-case text turns the preference off.
test.each([
  ['False', true],
  ['0', true],
  ['false', false],
])('"%s" is read as %s', async (stored, enabled) => {
  secureStore.setItem(KEY, stored);
  await loadLiveActivitiesPreference();
  expect(useLiveActivitiesPreference.getState()).toEqual({ enabled, ready: true, saving: false });
});

test('stays on and can be changed after a read that failed', async () => {
  // Rejects a single read, so the save that follows meets a working store.
  vi.spyOn(secureStore, 'getItemAsync').mockRejectedValueOnce(new Error('locked'));
  await expect(loadLiveActivitiesPreference()).rejects.toThrow('locked');
  expect(useLiveActivitiesPreference.getState().enabled).toBe(true);
  await saveLiveActivitiesPreference(false);
  expect(secureStore.getItem(KEY)).toBe('false');
});
