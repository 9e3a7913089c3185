import { MobileSessionExpiredError } from '../api/mobile-auth/auth-errors';
import type { MobileSession } from '../api/mobile-auth/session-records';
import { useMobileSession } from './mobile-session';

/**
 * Calls the account service in the name of the signed-in user. A session that the service has ended ends in
 * the app, too.
 */
export function useAccountCall() {
  const { session, handleSessionError } = useMobileSession();
  return async <Result>(call: (session: MobileSession) => Promise<Result>): Promise<Result> => {
    if (!session) throw new MobileSessionExpiredError();
    try {
      return await call(session);
    } catch (error) {
      handleSessionError(error, session);
      throw error;
    }
  };
}
