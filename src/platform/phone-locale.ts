import { getCalendars, getLocales } from 'expo-localization';

export type PhoneLocale = {
  /** BCP 47 tags, the preferred one first. */
  languages(): string[];
  /** The IANA name of the time zone. */
  timeZone(): string;
};

export const phoneLocale: PhoneLocale = {
  languages: () => getLocales().map((locale) => locale.languageTag),
  timeZone: () => getCalendars()[0].timeZone ?? Intl.DateTimeFormat().resolvedOptions().timeZone,
};
