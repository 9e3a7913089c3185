import { create } from 'zustand';
import { type HapticImpact, type HapticNotification, hapticFeedback } from '../../platform/haptics';
import { secureStore } from '../../platform/secure-store';
import { STORAGE_KEYS } from '../../platform/storage-keys';

type HapticsPreference = { enabled: boolean; ready: boolean; saving: boolean };

export const useHapticsPreference = create<HapticsPreference>()(() => ({
  enabled: false,
  ready: false,
  saving: false,
}));

/** Feedback is on until the user switches it off. */
export async function loadHapticsPreference(): Promise<void> {
  if (useHapticsPreference.getState().ready) return;
  try {
    const stored = await secureStore.getItemAsync(STORAGE_KEYS.haptics);
    if (!useHapticsPreference.getState().ready) {
      useHapticsPreference.setState({ enabled: stored === null || stored === 'true' });
    }
  } finally {
    useHapticsPreference.setState({ ready: true });
  }
}

/** The choice counts at once, even when the phone then can't store it. */
export async function saveHapticsPreference(enabled: boolean): Promise<void> {
  const { ready, saving } = useHapticsPreference.getState();
  if (!ready || saving) return;
  useHapticsPreference.setState({ enabled, saving: true });
  try {
    await secureStore.setItemAsync(STORAGE_KEYS.haptics, String(enabled));
  } finally {
    useHapticsPreference.setState({ saving: false });
  }
}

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
