import { create } from 'zustand';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { loadPreference, savePreference } from '#/platform/stored-preference';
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
export const loadAppLanguage = (): Promise<void> =>
  loadPreference(useAppLanguage, STORAGE_KEYS.appLanguage, (stored) =>
    isAppLanguage(stored) ? { value: stored } : {},
  );

/** Every screen changes its language at once. */
export const saveAppLanguage = (value: AppLanguage): Promise<void> =>
  savePreference(useAppLanguage, STORAGE_KEYS.appLanguage, { value }, value);
