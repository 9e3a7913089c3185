import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';

/** The account service no longer accepts the session. Whoever meets it signs the user out. */
export class MobileSessionExpiredError extends Error {
  override readonly name = 'MobileSessionExpiredError';

  constructor() {
    super(currentText().t('mobile.auth.error.sessionEnded'));
  }
}

export class MobileEmailSignInError extends Error {
  override readonly name = 'MobileEmailSignInError';

  constructor(
    message: string,
    /** The account service's name for the reason, or the app's own; may be empty. */
    readonly code: string,
    readonly retryAfterSeconds?: number,
  ) {
    super(message);
  }
}

/** A failure that a person can read as it is. */
export function authError(key: MobileKey): Error {
  return new Error(currentText().t(key));
}
