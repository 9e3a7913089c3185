import type * as phone from './platform-flags';

export const isIOS: boolean = false;
export const isAndroid: boolean = false;

/** The development build plays a phone, which only the account service takes it for. */
export const phoneSystem: typeof phone.phoneSystem = process.env.EXPO_PUBLIC_ACCOUNT_ORIGIN
  ? 'android'
  : null;
