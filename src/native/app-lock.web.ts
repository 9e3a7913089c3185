import type * as phone from './app-lock';

/** A page tells no more than when it is left, which needs no module. */
export const appLockModule: typeof phone.appLockModule = null;
