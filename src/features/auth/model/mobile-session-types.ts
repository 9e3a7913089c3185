import type { ProfileChange } from '../api/mobile-auth/account-profile';
import type { MobileSession } from '../api/mobile-auth/session-records';

/** What the whole app knows of the signed-in account, and can do with it. */
export type MobileSessionValue = {
  /** True until the stored session has been read. */
  loading: boolean;
  /** Null when signed out. */
  session: MobileSession | null;
  /** Rises whenever another session, or none, takes the place of the current one. */
  sessionScope: number;
  /** Takes a session that a sign-in has given, or null for none, at once. */
  connect(session: MobileSession | null): void;
  /** Fails, and leaves everything as it is, when the phone can't note the sign-out. */
  signOut(): Promise<void>;
  /**
   * For every failure of a call to the account service, with the session that the call used: signs
   * out when the service has ended that session.
   */
  handleSessionError(error: unknown, session: MobileSession): void;
  /** Asks the account service for the user now. Never fails. */
  refreshProfile(): Promise<void>;
  updateProfile(change: ProfileChange): Promise<MobileSession>;
  /** Sends the choice made on this phone, if the account does not know it yet. */
  sendAnalyticsChoice(): Promise<void>;
};
