import { create } from 'zustand';
import { parseJson } from '#/contracts/values/parse-json';
import { isString } from '#/contracts/values/value-guards';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { loadPreference } from '#/platform/stored-preference';

/** So many accounts are remembered on one phone. */
const MOST_USERS = 20;

type OnboardingProgress = {
  ready: boolean;
  /** The users who have been through the first steps on this phone, the latest last. */
  finished: readonly string[];
};

export const useOnboardingProgress = create<OnboardingProgress>()(() => ({
  ready: false,
  finished: [],
}));

export function decodeOnboardingProgress(text: string | null): string[] {
  const stored = parseJson(text ?? '');
  return Array.isArray(stored) ? stored.filter(isString) : [];
}

export const loadOnboardingProgress = (): Promise<void> =>
  loadPreference(useOnboardingProgress, STORAGE_KEYS.onboarding, (stored) => ({
    finished: decodeOnboardingProgress(stored),
  }));

let written: Promise<void> = Promise.resolve();

/** Counts at once; settles when it is stored. */
export function finishOnboarding(userId: string): Promise<void> {
  const { finished } = useOnboardingProgress.getState();
  if (finished.includes(userId)) return written;
  const latest = [...finished, userId].slice(-MOST_USERS);
  useOnboardingProgress.setState({ finished: latest });
  written = written
    .then(() => secureStore.setItemAsync(STORAGE_KEYS.onboarding, JSON.stringify(latest)))
    // It then holds until the app ends.
    .catch(() => {});
  return written;
}
