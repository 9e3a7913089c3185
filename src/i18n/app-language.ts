import { create } from 'zustand';
import { secureStore } from '../platform/secure-store';
import { STORAGE_KEYS } from '../platform/storage-keys';
import { type AppLanguage, DEFAULT_APP_LANGUAGE, isAppLanguage } from './languages';

export type AppLanguageState = {
  value: AppLanguage;
  /** The stored choice was read, or could not be. */
  ready: boolean;
  saving: boolean;
};

export const useAppLanguage = create<AppLanguageState>()(() => ({
  value: DEFAULT_APP_LANGUAGE,
  ready: false,
  saving: false,
}));

/** Fails when the phone's store cannot be read; the app then follows the phone's language. */
export async function loadAppLanguage(): Promise<void> {
  if (useAppLanguage.getState().ready) return;
  try {
    const stored = await secureStore.getItemAsync(STORAGE_KEYS.appLanguage);
    // Another load may have ended first, and the user may have chosen since.
    if (isAppLanguage(stored) && !useAppLanguage.getState().ready) {
      useAppLanguage.setState({ value: stored });
    }
  } finally {
    useAppLanguage.setState({ ready: true });
  }
}

/**
 * Every screen changes its language at once. Fails when the choice could not be stored; it then
 * holds until the app ends. While another choice is being stored, this one is dropped.
 */
export async function saveAppLanguage(value: AppLanguage): Promise<void> {
  const { ready, saving } = useAppLanguage.getState();
  if (!ready || saving) return;
  useAppLanguage.setState({ value, saving: true });
  try {
    await secureStore.setItemAsync(STORAGE_KEYS.appLanguage, value);
  } finally {
    useAppLanguage.setState({ saving: false });
  }
}
