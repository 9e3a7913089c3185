import { createStepQueue } from '#/base/step-queue';
import { apiErrorMessage, bearer, callAccountService } from './account-call';
import { authError } from './auth-errors';
import { decodeUser, type MobileSession, type MobileUser, sameUser } from './session-records';
import { retryMobileSessionRevocations } from './sign-out';
import { deleteMobileSessionIfCurrent, saveMobileSessionIfCurrent } from './stored-session';

const profileSteps = createStepQueue();

/**
 * Validation and changes of the profile run one after another. `onResult` gets each result before the
 * next one begins, so that an older user never replaces a newer one.
 */
export function runProfileStep<Result>(
  step: () => Promise<Result>,
  onResult?: (result: Result) => void,
): Promise<Result> {
  return profileSteps(async () => {
    const value = await step();
    onResult?.(value);
    return value;
  });
}

/** The session with what the account service knows of the user now; null when the session is over. */
export function validateMobileSession(
  session: MobileSession,
  onResult?: (result: MobileSession | null) => void,
): Promise<MobileSession | null> {
  void retryMobileSessionRevocations();
  return runProfileStep(() => refreshMobileProfile(session), onResult);
}

async function refreshMobileProfile(session: MobileSession): Promise<MobileSession | null> {
  const { response, body } = await callAccountService({
    apiUrl: session.apiUrl,
    path: '/v1/mobile-auth/session',
    headers: bearer(session),
  });
  if (response.status === 401) {
    await deleteMobileSessionIfCurrent(session.sessionToken);
    return null;
  }
  if (!response.ok) {
    const message = apiErrorMessage(body);
    throw message === null ? authError('mobile.auth.error.verifyFailed') : new Error(message);
  }
  const user = decodeUserOf(session, body);
  // The same object where nothing has changed, so that nothing is drawn again.
  const refreshed = sameUser(session.user, user) ? session : { ...session, user };
  await saveMobileSessionIfCurrent(refreshed);
  return refreshed;
}

/** The user in an answer, who must be the one that the session belongs to. */
export function decodeUserOf(session: MobileSession, body: unknown): MobileUser {
  const user = decodeUser(body);
  if (user.id !== session.user.id) {
    throw new Error('The account service returned an invalid user.');
  }
  return user;
}
