// The account session as the rest of the app uses it.
export {
  listMobileAccountSessions,
  type MobileAccountSession,
  revokeMobileAccountSession,
} from './account-devices';
export type { ProfileChange, ProfilePhoto } from './account-profile';
export { requestMobileAccount } from './account-request';
export { MobileEmailSignInError, MobileSessionExpiredError } from './auth-errors';
export {
  type MobileEmailChallenge,
  startMobileEmailSignIn,
  verifyMobileEmailCode,
} from './email-sign-in';
export { redeemMobileConnectUrl } from './pairing-redemption';
export type { MobileCredential, MobileSession, MobileUser } from './session-records';
