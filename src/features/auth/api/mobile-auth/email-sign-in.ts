import { normalizeEmailAddress, normalizeOneTimeCode } from '#/contracts/values/account-text-rules';
import {
  type DynamicRecord,
  isDynamicRecord,
  isNumber,
  isString,
} from '#/contracts/values/value-guards';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { type AccountAnswer, callAccountService } from './account-call';
import { mobileAccountApiUrl } from './account-request';
import { MobileEmailSignInError } from './auth-errors';
import { deviceFields, requireSignedOut, signInAlone, storeNewSession } from './new-sign-in';
import { decodeMobileSession, type MobileSession } from './session-records';
import { retryMobileSessionRevocations } from './sign-out';

/** A code that is on its way to the user. */
export type MobileEmailChallenge = {
  challengeId: string;
  /** As the account service knows the address. */
  email: string;
  /** Until then, in milliseconds since 1970 by the phone's clock, no further code is sent. */
  resendAt: number;
  /** Only services for development tell the code. */
  developmentCode?: string;
};

const START_TIMEOUT_MS = 35_000;

const ERROR_KEYS = new Map<string, MobileKey>([
  ['invalid_email', 'mobile.auth.email.error.invalidEmail'],
  ['code_recently_sent', 'mobile.auth.email.error.wait'],
  ['rate_limited', 'mobile.auth.email.error.wait'],
  ['email_delivery_rate_limited', 'mobile.auth.email.error.wait'],
  ['email_delivery_pending', 'mobile.auth.email.error.deliveryUnconfirmed'],
  ['email_delivery_timeout', 'mobile.auth.email.error.deliveryUnconfirmed'],
  ['email_delivery_unknown', 'mobile.auth.email.error.deliveryUnconfirmed'],
  ['invalid_sign_in_code', 'mobile.auth.email.error.codeIncorrect'],
  ['sign_in_code_expired', 'mobile.auth.email.error.codeExpired'],
  ['too_many_code_attempts', 'mobile.auth.email.error.tooManyAttempts'],
]);

/**
 * Asks for a code by mail. The same key again makes the service repeat its answer, and not the mail:
 * for a request of which nobody knows whether the mail went out.
 */
export async function startMobileEmailSignIn(
  email: string,
  idempotencyKey: string,
): Promise<MobileEmailChallenge> {
  const address = normalizeEmailAddress(email);
  if (!address) throw emailError('mobile.auth.email.error.invalidEmail', 'invalid_email');
  const { response, body } = await mobileEmailRequest(
    '/v1/auth/email/start',
    { email: address },
    { 'Idempotency-Key': idempotencyKey },
    START_TIMEOUT_MS,
  );
  if (!response.ok) {
    throw mobileEmailError(response, body, 'mobile.auth.email.error.sendFailed');
  }
  const { challengeId, resendAt, developmentCode } = body ?? {};
  if (!isString(challengeId) || !isNumber(resendAt)) {
    throw emailError('mobile.auth.email.error.sendFailed', 'invalid_response');
  }
  return {
    challengeId,
    email: address,
    resendAt: resendAt + clockLead(response),
    ...(isString(developmentCode) && { developmentCode }),
  };
}

/** How far the phone's clock is ahead of the service's. An hour behind, it would allow no other code for an hour. */
function clockLead({ headers }: Response): number {
  const answeredAt = Date.parse(headers.get('Date') ?? '');
  return Number.isNaN(answeredAt) ? 0 : Date.now() - answeredAt;
}

/** Signs in with the code that the user has received; the session is stored. */
export function verifyMobileEmailCode(challengeId: string, code: string): Promise<MobileSession> {
  return signInAlone(async () => {
    const normalizedCode = normalizeOneTimeCode(code);
    if (!normalizedCode) {
      throw emailError('mobile.auth.email.error.codeIncorrect', 'invalid_sign_in_code');
    }
    void retryMobileSessionRevocations();
    await requireSignedOut();
    const { response, body } = await mobileEmailRequest('/v1/mobile-auth/email/verify', {
      challengeId,
      code: normalizedCode,
      ...(await deviceFields()),
    });
    if (!response.ok) {
      throw mobileEmailError(response, body, 'mobile.auth.email.error.verifyFailed');
    }
    return storeNewSession(mobileAccountApiUrl, body, () =>
      decodeMobileSession(body, mobileAccountApiUrl, true),
    );
  });
}

async function mobileEmailRequest(
  path: string,
  body: object,
  headers?: Record<string, string>,
  timeoutMs?: number,
): Promise<AccountAnswer> {
  try {
    return await callAccountService({
      apiUrl: mobileAccountApiUrl,
      path,
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...headers },
      body: JSON.stringify(body),
      timeoutMs,
    });
  } catch {
    throw emailError('mobile.auth.error.accountServiceUnreachable', 'auth_api_unavailable');
  }
}

/** What the account service's refusal means to the user. */
function mobileEmailError(
  response: Response,
  body: DynamicRecord | null,
  fallback: MobileKey,
): MobileEmailSignInError {
  const error = body?.error;
  const code = isDynamicRecord(error) && isString(error.code) ? error.code : '';
  const seconds = Number(response.headers.get('Retry-After'));
  const retryAfterSeconds = Number.isFinite(seconds) && seconds > 0 ? seconds : undefined;
  return emailError(ERROR_KEYS.get(code) ?? fallback, code, retryAfterSeconds);
}

function emailError(key: MobileKey, code: string, retryAfterSeconds?: number) {
  return new MobileEmailSignInError(currentText().t(key), code, retryAfterSeconds);
}
