import { loopbackCallback } from '#/contracts/providers/sign-in-relay';
import { parseWebAddress } from '#/contracts/values/web-address';
import type { MobileKey } from '#/i18n/mobile-translate';

/** The sign-in page of a provider, and what the user brings back from there. */
export type SignInPage = {
  url: string;
  /** What the address on which the browser ends has to carry. */
  state: string | null;
  /** The user pastes that address. */
  paste: boolean;
};

/** The page on which a server's sign-in goes on, if the phone can open and finish it. */
export function relayPage(authorizeUrl: string): SignInPage | { error: MobileKey } {
  const url = parseWebAddress(authorizeUrl);
  if (url?.protocol !== 'https:') return { error: 'mobile.server.providers.relayNotWebPage' };
  const state = url.searchParams.get('state');
  const returnsToHost = loopbackCallback(authorizeUrl) !== null;
  // Without a state nobody could tell whether the address brought back belongs to this sign-in.
  if (returnsToHost && !state) return { error: 'mobile.server.providers.relayNoState' };
  return { url: url.href, state, paste: returnsToHost || state !== null };
}
