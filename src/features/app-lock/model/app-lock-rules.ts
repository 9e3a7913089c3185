import type { AwayState } from './app-lock-native';
import { type AppLockConfig, appLockEnabled, type PinAttempts } from './app-lock-storage';

export type AppLockState = {
  /** Whether the user's settings have been read. */
  status: 'loading' | 'ready' | 'failed';
  config: AppLockConfig;
  /** The lock screen is called for. */
  locked: boolean;
  /** It only asks for the owner, and may be cancelled. */
  confirming: boolean;
  /** The app is out of the foreground, or has only just come back. */
  covered: boolean;
  /** Grows each time the lock screen comes up. */
  lockCount: number;
  attempts: PinAttempts;
};

/** After that many wrong PINs, only signing out leads on. */
export const MAX_PIN_FAILURES = 10;
/** That many cost no wait: everybody slips now and then. */
const FREE_PIN_FAILURES = 4;
/** The waits after the failures that follow. */
const PIN_BACKOFF_MS = [30_000, 60_000, 300_000, 900_000, 3_600_000] as const;

type LockNeed = Pick<AppLockState, 'config' | 'locked' | 'confirming'>;

/** Whether the lock keeps the user out. To ask for the owner leaves the app open. */
export const isLockUp = ({ config, locked, confirming }: LockNeed): boolean =>
  appLockEnabled(config) && locked && !confirming;

export const isAppOpen = (state: LockNeed & Pick<AppLockState, 'status'>): boolean =>
  state.status === 'ready' && !isLockUp(state);

/** The same, once that is certain: just after a return, the lock has yet to find out whether it comes up. */
export const isAppInUse = (state: AppLockState): boolean => isAppOpen(state) && !state.covered;

/** The end of the wait after too many wrong PINs, in milliseconds since 1970; null without one. */
export function pinBlockedUntil(
  { failures, lastFailureAt }: PinAttempts,
  now = Date.now(),
): number | null {
  if (failures <= FREE_PIN_FAILURES) return null;
  // The clock has been set back: nobody knows how long ago it was.
  if (now < lastFailureAt) return now + PIN_BACKOFF_MS[0];
  const step = Math.min(failures - FREE_PIN_FAILURES, PIN_BACKOFF_MS.length) - 1;
  const end = lastFailureAt + (PIN_BACKOFF_MS[step] ?? 0);
  return end > now ? end : null;
}

/** Two readings of one absence, which the phone's own question had cut in two. */
export function mergeAway(earlier: AwayState | null, later: AwayState): AwayState {
  if (!earlier) return later;
  return {
    awayMs: earlier.awayMs === null ? later.awayMs : Math.max(earlier.awayMs, later.awayMs ?? 0),
    phoneLocked: earlier.phoneLocked || later.phoneLocked,
  };
}

/** Whether such an absence locks the app. */
export function mustLock({ awayMs, phoneLocked }: AwayState, state: LockNeed): boolean {
  const { config } = state;
  if (!appLockEnabled(config) || isLockUp(state)) return false;
  if (phoneLocked && config.lockWithPhone) return true;
  return awayMs !== null && awayMs >= config.lockAfterMs;
}
