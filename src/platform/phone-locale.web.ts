/*
 * Reads languages and time zone from the browser, afresh at each call.
 */
import type { PhoneLocale } from './phone-locale';

export const phoneLocale: PhoneLocale = {
  languages: () => [...navigator.languages],
  timeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
};
