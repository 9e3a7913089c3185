/*
 * Works out which secret a browser takeover request wants and how its input should be titled.
 * Whatever is not a password is treated as a code.
 */
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { MobileKey } from '#/i18n/catalogs/en';

const DIGITS = 6;

/** What is asked for. A password has no number of digits. */
export type WantedSecret = { title: MobileKey; digits: number | null };

export function wantedSecret({ secret }: BrowserTakeoverRequest): WantedSecret {
  // A request without a secret ends as a one-time code of 6 digits.
  const { method, digits = DIGITS } = secret ?? {};
  if (method === 'password') return { title: 'mobile.chat.browserSecret.password', digits: null };
  const title =
    method === 'authenticator'
      ? 'mobile.chat.browserSecret.authenticatorCode'
      : 'mobile.chat.browserSecret.oneTimeCode';
  return { title, digits };
}
