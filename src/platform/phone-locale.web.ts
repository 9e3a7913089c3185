import type { PhoneLocale } from './phone-locale';

export const phoneLocale: PhoneLocale = {
  languages: () => [...navigator.languages],
  timeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
  subscribe(listener) {
    if (typeof window === 'undefined') return () => {};
    window.addEventListener('languagechange', listener);
    return () => window.removeEventListener('languagechange', listener);
  },
};
