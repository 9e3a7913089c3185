/*
 * Trades the ticket in a pairing link for a stored session. The link is checked first, then that
 * nobody is signed in; only then is the ticket sent with the device's fields. All of it runs under
 * the lock that e-mail sign-in shares.
 */
import {
  isMobileConnectDevelopmentHost,
  parseMobileConnectUrl,
  validateMobileConnectHostBinding,
} from '#/contracts/links/mobile-connect';
import { type AccountAnswer, apiErrorMessage, callAccountService } from './account-call';
import { authError } from './auth-errors';
import { deviceFields, requireSignedOut, signInAlone, storeNewSession } from './new-sign-in';
import { decodeMobileSession, type MobileSession } from './session-records';
import { retryMobileSessionRevocations } from './sign-out';

/** Signs in with the pairing link that a computer shows; the session is stored. */
export function redeemMobileConnectUrl(url: string): Promise<MobileSession> {
  return signInAlone(() => redeemMobileConnectSession(url));
}

async function redeemMobileConnectSession(url: string): Promise<MobileSession> {
  void retryMobileSessionRevocations();
  const link = parseMobileConnectUrl(url);
  if (link === null) throw authError('mobile.auth.error.invalidCode');
  const { apiUrl, ticket, host } = link;
  if (host === undefined) throw authError('mobile.auth.error.codeOutdated');
  // Comes before the request, so that a signed-in phone sends no ticket.
  await requireSignedOut();
  const { response, body } = await redeem(apiUrl, { ticket, ...(await deviceFields()) });
  if (!response.ok) {
    const message = apiErrorMessage(body);
    throw message === null ? authError('mobile.auth.error.codeExpired') : new Error(message);
  }
  // The host is compared inside the decoder, so that a mismatch makes `storeNewSession` end the
  // session just begun instead of storing it.
  return storeNewSession(apiUrl, body, () => {
    const session = decodeMobileSession(body, apiUrl, false);
    validateMobileConnectHostBinding(host, session.host);
    return session;
  });
}

async function redeem(apiUrl: string, fields: object): Promise<AccountAnswer> {
  try {
    return await callAccountService({
      apiUrl,
      path: '/v1/mobile-auth/redeem',
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(fields),
    });
  } catch {
    // The cause of the failure is dropped and the link's address picks the words: plain http to a
    // development host blames the computer, anything else the account service.
    const { protocol, hostname } = new URL(apiUrl);
    const isOnThisNetwork = protocol === 'http:' && isMobileConnectDevelopmentHost(hostname);
    throw authError(
      isOnThisNetwork
        ? 'mobile.auth.error.desktopUnreachable'
        : 'mobile.auth.error.accountServiceUnreachable',
    );
  }
}
