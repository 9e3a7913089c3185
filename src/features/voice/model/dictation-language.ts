import { create } from 'zustand';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { loadPreference, savePreference } from '#/platform/stored-preference';

/** Follows the phone. */
export const AUTOMATIC_DICTATION_LANGUAGE = 'automatic';

/** In what language the phone's own recogniser listens: a tag as the recogniser lists it. */
type DictationLanguage = { value: string; ready: boolean; saving: boolean };

export const useDictationLanguage = create<DictationLanguage>()(() => ({
  value: AUTOMATIC_DICTATION_LANGUAGE,
  ready: false,
  saving: false,
}));

export const loadDictationLanguage = (): Promise<void> =>
  loadPreference(useDictationLanguage, STORAGE_KEYS.dictationLanguage, (stored) =>
    stored ? { value: stored } : {},
  );

export const saveDictationLanguage = (value: string): Promise<void> =>
  savePreference(useDictationLanguage, STORAGE_KEYS.dictationLanguage, { value }, value);
