import { getCalendars, getLocales } from 'expo-localization';
import { appState } from './app-state';

export type PhoneLocale = {
  /** BCP 47 tags, the preferred one first. */
  languages(): string[];
  /** The IANA name of the time zone. */
  timeZone(): string;
  /** Tells that the languages or the time zone have changed. */
  subscribe(listener: () => void): () => void;
};

const languages = () => getLocales().map((locale) => locale.languageTag);
const timeZone = () =>
  getCalendars()[0].timeZone ?? Intl.DateTimeFormat().resolvedOptions().timeZone;
const fingerprint = () => [...languages(), timeZone()].join();

export const phoneLocale: PhoneLocale = {
  languages,
  timeZone,
  subscribe(listener) {
    let known = fingerprint();
    // Both are changed in the phone's settings, so the app learns of it when the user is back.
    return appState.subscribe((state) => {
      if (state !== 'active') return;
      const current = fingerprint();
      if (current === known) return;
      known = current;
      listener();
    });
  },
};
