import { appLockModule } from '#/native/app-lock';
import { appState } from '#/platform/app-state';
import { type Stopwatch, startStopwatch } from './deadline';

export type AwayState = {
  /** Null when the app has not been away since the last reading. */
  awayMs: number | null;
  /** Whether the phone itself was locked meanwhile. */
  phoneLocked: boolean;
};

/** Since when the app is away. Only without the module, which measures by itself. */
let away: Stopwatch | null = null;

if (!appLockModule) {
  appState.subscribe((state) => {
    if (state !== 'active') away ??= startStopwatch();
  });
}

export async function configureAppLockSignals(
  enabled: boolean,
  lockWithPhone: boolean,
): Promise<void> {
  await appLockModule?.configure(enabled, lockWithPhone);
}

/** Each absence is told once. */
export async function takeAwayState(): Promise<AwayState> {
  if (appLockModule) {
    const { awayMs, phoneLocked } = await appLockModule.takeAway();
    return { awayMs: awayMs ?? null, phoneLocked: phoneLocked === true };
  }
  const awayMs = away?.() ?? null;
  away = null;
  return { awayMs, phoneLocked: false };
}

/** Null where the phone has no such function. */
export const nativeDerivePin = appLockModule?.derivePin?.bind(appLockModule) ?? null;
