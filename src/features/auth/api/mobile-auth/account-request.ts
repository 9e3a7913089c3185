import { fetch } from '#/base/logged-fetch';
import { VOSEL_BOT_CONTROL_PLANE_ORIGIN } from '#/contracts/links/invite-links';
import type { DynamicRecord } from '#/contracts/values/value-guards';
import {
  apiErrorMessage,
  bearer,
  readResponseBody,
  withMobileAuthRequestTimeout,
} from './account-call';
import { MobileSessionExpiredError } from './auth-errors';
import type { MobileCredential } from './session-records';
import { deleteMobileSessionIfCurrent } from './stored-session';

/** The account service that people sign in to by e-mail. */
export const mobileAccountApiUrl = VOSEL_BOT_CONTROL_PLANE_ORIGIN;

export type MobileAccountRequest = {
  /** GET when absent. */
  method?: string;
  /** JSON, unless the headers say otherwise. */
  body?: string;
  headers?: Record<string, string>;
};

/** Fails for a session that the account service has ended, and forgets it where it is stored. */
export async function checkMobileAuthorization(
  response: Response,
  session: MobileCredential,
): Promise<void> {
  if (response.status !== 401) return;
  await deleteMobileSessionIfCurrent(session.sessionToken);
  throw new MobileSessionExpiredError();
}

/**
 * Asks the account service something in the name of the signed-in user. `failureText` is what people
 * read when there is no answer, or none that says more. `decode` gives null for an answer that is no
 * use, and gets null where no JSON object was answered.
 */
export async function requestMobileAccount<Result>(
  session: MobileCredential,
  path: string,
  { method, body, headers }: MobileAccountRequest,
  decode: (body: DynamicRecord | null) => Result | null,
  failureText: string,
  timeoutMs?: number,
): Promise<Result> {
  const request = {
    method: method ?? 'GET',
    headers: {
      ...bearer(session),
      ...(body !== undefined && { 'Content-Type': 'application/json' }),
      ...headers,
    },
    body,
  };
  const answer = await withMobileAuthRequestTimeout(
    async (signal) => {
      const response = await fetch(new URL(path, session.apiUrl), { ...request, signal });
      return { response, body: await readResponseBody(response, signal).catch(() => null) };
    },
    undefined,
    timeoutMs,
  ).catch(() => {
    throw new Error(failureText);
  });
  await checkMobileAuthorization(answer.response, session);
  if (!answer.response.ok) throw new Error(apiErrorMessage(answer.body) ?? failureText);
  const result = decode(answer.body);
  if (result === null) throw new Error(failureText);
  return result;
}
