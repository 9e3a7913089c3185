import { requireOptionalNativeModule } from 'expo';

/** What the phone knows of the app's absences, and does for its lock. */
export type AppLockModule = {
  /** Tells it what to watch: whether the lock is on, and whether it goes with the phone's own. */
  configure(enabled: boolean, lockWithPhone: boolean): Promise<void>;
  /** Gives the time since the app was last in front, once: the next call starts anew. */
  takeAway(): Promise<{ awayMs?: number | null; phoneLocked?: unknown }>;
  /**
   * PBKDF2 with HMAC-SHA256 and a key of 32 bytes, off the main thread. Salt and key are lower-case
   * hexadecimal text.
   */
  derivePin?(pin: string, salt: string, iterations: number): Promise<string>;
};

/** Null in a build of the app without it. */
export const appLockModule: AppLockModule | null =
  requireOptionalNativeModule<AppLockModule>('VoselBotAppLock');
