import { create } from 'zustand';
import { type HapticImpact, type HapticNotification, hapticFeedback } from '#/platform/haptics';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { loadPreference, savePreference } from '#/platform/stored-preference';

type HapticsPreference = { enabled: boolean; ready: boolean; saving: boolean };

export const useHapticsPreference = create<HapticsPreference>()(() => ({
  enabled: false,
  ready: false,
  saving: false,
}));

/** Feedback is on until the user switches it off. */
export const loadHapticsPreference = (): Promise<void> =>
  loadPreference(useHapticsPreference, STORAGE_KEYS.haptics, (stored) => ({
    enabled: stored === null || stored === 'true',
  }));

export const saveHapticsPreference = (enabled: boolean): Promise<void> =>
  savePreference(useHapticsPreference, STORAGE_KEYS.haptics, { enabled }, String(enabled));

async function play(feedback: () => Promise<void>): Promise<void> {
  const { enabled, ready } = useHapticsPreference.getState();
  if (!ready || !enabled) return;
  try {
    await feedback();
  } catch {
    // A phone that can't vibrate is no failure of what the user did.
  }
}

/** The one way to play haptic feedback; silent while the user has it off. */
export const haptics = {
  selection: () => play(() => hapticFeedback.selection()),
  impact: (style: HapticImpact = 'light') => play(() => hapticFeedback.impact(style)),
  longPress: () => play(() => hapticFeedback.longPress()),
  notification: (kind: HapticNotification = 'success') =>
    play(() => hapticFeedback.notification(kind)),
};
