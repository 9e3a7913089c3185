/*
 * Holds the live activities preference in a store that starts as on and not ready, with one
 * function to read it from storage and one to write it.
 */
import { create } from 'zustand';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { loadPreference, savePreference } from '#/platform/stored-preference';

/** Whether the user wants live activities on the lock screen. */
export type LiveActivitiesPreference = { enabled: boolean; ready: boolean; saving: boolean };

export const useLiveActivitiesPreference = create<LiveActivitiesPreference>()(() => ({
  enabled: true,
  ready: false,
  saving: false,
}));

/**
 * Only the exact text 'false', as `String(enabled)` writes it, turns them off; '0' or 'False'
 * reads as on.
 */
export const loadLiveActivitiesPreference = (): Promise<void> =>
  loadPreference(useLiveActivitiesPreference, STORAGE_KEYS.liveActivities, (stored) => ({
    enabled: stored !== 'false',
  }));

export const saveLiveActivitiesPreference = (enabled: boolean): Promise<void> =>
  savePreference(
    useLiveActivitiesPreference,
    STORAGE_KEYS.liveActivities,
    { enabled },
    String(enabled),
  );
