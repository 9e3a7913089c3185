import { Keyboard } from 'react-native';
import { create } from 'zustand';
import { createStepQueue } from '#/base/step-queue';
import { supportLog, supportLogValue } from '#/base/support-log';
import { appState } from '#/platform/app-state';
import { SCOPED_KEY_PREFIXES } from '#/platform/storage-keys';
import { onStoredElsewhere, startTabAnew } from '#/platform/stored-elsewhere';
import { type AwayState, configureAppLockSignals, takeAwayState } from './app-lock-native';
import {
  type AppLockState,
  isAppInUse,
  MAX_PIN_FAILURES,
  mergeAway,
  mustLock,
  pinBlockedUntil,
} from './app-lock-rules';
import {
  type AppLockConfig,
  type AppLockKeys,
  appLockEnabled,
  appLockKeys,
  DEFAULT_APP_LOCK_CONFIG,
  NO_PIN_ATTEMPTS,
  type PinAttempts,
  readAppLockConfig,
  readPinAttempts,
  readPinRecord,
  takeEarlierLock,
  writeAppLockConfig,
  writePinAttempts,
  writePinRecord,
} from './app-lock-storage';
import { type Deadline, deadlineIn, PAST } from './deadline';
import { authenticateWithDevice, type DeviceUnlockResult } from './device-unlock';
import { checkPin, writePin } from './pin-verifier';

/** How long an unlock counts as the owner's consent to changes. */
const OWNER_CONFIRMATION_MS = 300_000;

export class OwnerNotConfirmedError extends Error {
  override name = 'OwnerNotConfirmedError';

  constructor() {
    super('The owner did not confirm the app lock change.');
  }
}

const NO_LOCK = {
  config: DEFAULT_APP_LOCK_CONFIG,
  locked: false,
  confirming: false,
  covered: false,
  attempts: NO_PIN_ATTEMPTS,
};

/** The lock over the whole app, for as long as it runs. */
export const useAppLock = create<AppLockState>()(() => ({
  ...NO_LOCK,
  status: 'loading',
  lockCount: 0,
}));

const { getState, setState } = useAppLock;

/** Where the lock of whoever is signed in is kept; null while nobody is. */
let owner: AppLockKeys | null = null;
let confirmedUntil: Deadline = PAST;
let pendingConfirmation: ((isConfirmed: boolean) => void) | null = null;
let heldNavigation: (() => void) | null = null;
/** How many questions of the phone's own are open. Each takes the app out of the foreground. */
let deviceChecks = 0;
/** The absence that such a question has caused, or may have. */
let deferredAway: AwayState | null = null;
let isInstalled = false;

const warn = (text: string, error: unknown) =>
  supportLog.add('warn', 'app', `${text}: ${supportLogValue(error)}`);

/** Without the phone's own signals, the lock measures by itself. */
const configureSignals = (config: AppLockConfig): Promise<void> =>
  configureAppLockSignals(appLockEnabled(config), config.lockWithPhone).catch(() => {});

function answerConfirmation(isConfirmed: boolean): void {
  const answer = pendingConfirmation;
  pendingConfirmation = null;
  answer?.(isConfirmed);
}

function releaseHeldNavigation(): void {
  if (!isAppInUse(getState())) return;
  const navigate = heldNavigation;
  heldNavigation = null;
  navigate?.();
}

/** Runs what comes from outside the app as soon as it is open; of what has to wait only the latest. */
export function whenUnlocked(navigate: () => void): void {
  if (isAppInUse(getState())) navigate();
  else heldNavigation = navigate;
}

function lock(): void {
  confirmedUntil = PAST;
  answerConfirmation(false);
  setState(({ lockCount }) => ({ locked: true, confirming: false, lockCount: lockCount + 1 }));
  Keyboard.dismiss();
}

function unlock(): void {
  setState({ locked: false, confirming: false, covered: false });
  confirmedUntil = deadlineIn(OWNER_CONFIRMATION_MS);
  answerConfirmation(true);
  releaseHeldNavigation();
}

function load(keys: AppLockKeys, hasSignedIn: boolean): void {
  let config: AppLockConfig;
  try {
    takeEarlierLock(hasSignedIn ? null : keys);
    config = readAppLockConfig(keys);
  } catch (error) {
    warn('App lock settings not read', error);
    if (getState().status !== 'ready') setState({ status: 'failed' });
    return;
  }
  const isStart = getState().status !== 'ready';
  setState((state) => ({
    status: 'ready',
    config,
    attempts: knownAttempts(keys) ?? state.attempts,
    ...(isStart && appLockEnabled(config) && { locked: true, lockCount: state.lockCount + 1 }),
  }));
  // Whoever has just signed in has shown enough.
  if (isStart && hasSignedIn) unlock();
  else releaseHeldNavigation();
  void configureSignals(config);
}

/** Reads the lock of whoever is signed in. */
export function loadAppLock(): void {
  if (owner) load(owner, false);
}

/** Null when they can't be read now: each PIN reads them anew. */
function knownAttempts(keys: AppLockKeys): PinAttempts | null {
  try {
    return readPinAttempts(keys);
  } catch {
    return null;
  }
}

/** Each account has its own lock. `hasSignedIn` says that its user has done so just now. */
export function followLockOwner(
  account: { apiUrl: string; userId: string } | null,
  hasSignedIn = false,
): void {
  answerConfirmation(false);
  confirmedUntil = PAST;
  owner = account && appLockKeys(account.apiUrl, account.userId);
  setState({ ...NO_LOCK, status: owner ? 'loading' : 'ready' });
  if (owner) {
    load(owner, hasSignedIn);
    return;
  }
  heldNavigation = null;
  void configureSignals({ ...DEFAULT_APP_LOCK_CONFIG, lockWithPhone: false });
}

/** The cover stays until it is clear whether the lock takes its place. */
async function checkAway(): Promise<void> {
  const away = await takeAwayState().catch((error): AwayState => {
    warn('App lock could not read the time away', error);
    return { awayMs: Number.POSITIVE_INFINITY, phoneLocked: true };
  });
  const state = getState();
  if (deviceChecks > 0) deferredAway = mergeAway(deferredAway, away);
  else if (state.status === 'ready' && mustLock(away, state)) lock();
  // The user may have left again meanwhile.
  if (appState.current() !== 'active') return;
  setState({ covered: false });
  releaseHeldNavigation();
}

/** While the app is loaded, before there is any screen. */
export function installAppLock(): void {
  if (isInstalled) return;
  isInstalled = true;
  appState.subscribe((current) => {
    const { status, config } = getState();
    if (current !== 'active') {
      if (status === 'ready' && appLockEnabled(config)) setState({ covered: true });
      return;
    }
    if (status === 'failed') loadAppLock();
    void checkAway();
  });
  onStoredElsewhere(SCOPED_KEY_PREFIXES.appLockConfig, followOtherTab);
}

/** A lock that another tab of the browser switches on holds here, too. */
function followOtherTab(): void {
  if (!appLockEnabled(getState().config)) {
    loadAppLock();
    return;
  }
  try {
    // Its PIN is gone, but simply to open would not do: the other tab may have signed out.
    if (owner && !appLockEnabled(readAppLockConfig(owner))) startTabAnew();
  } catch {
    // Settings that can't be read change nothing here.
  }
}

async function resetAttempts(keys: AppLockKeys): Promise<void> {
  setState({ attempts: NO_PIN_ATTEMPTS });
  // What stays stored only makes the next wait longer.
  await writePinAttempts(keys, NO_PIN_ATTEMPTS).catch(() => {});
}

/**
 * A wait whose start lies ahead, because the phone's clock has been set back, starts anew: by that clock it might
 * not end for years.
 */
export async function restartPinWait(): Promise<void> {
  const now = Date.now();
  const { attempts } = getState();
  if (now >= attempts.lastFailureAt || pinBlockedUntil(attempts, now) === null) return;
  const restarted = { ...attempts, lastFailureAt: now };
  setState({ attempts: restarted });
  // The next PIN tries again.
  if (owner) await writePinAttempts(owner, restarted).catch(() => {});
}

export type PinResult =
  'unavailable' | 'failed' | 'tooManyAttempts' | 'blocked' | 'wrong' | 'unlocked';

async function tryPin(pin: string): Promise<PinResult> {
  const keys = owner;
  if (!keys || !getState().config.pin) return 'unavailable';
  try {
    const attempts = readPinAttempts(keys);
    setState({ attempts });
    const now = Date.now();
    if (attempts.failures >= MAX_PIN_FAILURES) return 'tooManyAttempts';
    if (pinBlockedUntil(attempts, now) !== null) {
      await restartPinWait();
      return 'blocked';
    }
    // Counted before it is checked: who ends the app in between has used up the attempt.
    const failures = attempts.failures + 1;
    const counted = { failures, lastFailureAt: now };
    await writePinAttempts(keys, counted);
    setState({ attempts: counted });
    const isRight = await checkPin(keys, pin);
    if (isRight === null) return 'unavailable';
    if (!isRight) return failures >= MAX_PIN_FAILURES ? 'tooManyAttempts' : 'wrong';
  } catch {
    return 'failed';
  }
  await resetAttempts(keys);
  unlock();
  return 'unlocked';
}

const pinQueue = createStepQueue();

/** One PIN at a time, so that each is counted. */
export const unlockWithPin = (pin: string): Promise<PinResult> => pinQueue(() => tryPin(pin));

/** Has the phone ask for its owner, and leaves the lock as it is. */
export async function checkDeviceUnlock(
  prompt: string,
  cancelLabel: string,
): Promise<DeviceUnlockResult> {
  deviceChecks += 1;
  const result = await authenticateWithDevice(prompt, cancelLabel);
  const latest = await takeAwayState().catch(() => ({ awayMs: null, phoneLocked: false }));
  const away = mergeAway(deferredAway, latest);
  deferredAway = null;
  deviceChecks -= 1;
  // The question itself keeps the app away, for as long as its owner takes.
  if (result !== 'success' && mustLock(away, getState())) lock();
  return result;
}

export async function unlockWithDevice(
  prompt: string,
  cancelLabel: string,
): Promise<DeviceUnlockResult> {
  const keys = owner;
  if (!keys || !getState().config.deviceUnlock) return 'unavailable';
  const result = await checkDeviceUnlock(prompt, cancelLabel);
  if (result === 'success') {
    await resetAttempts(keys);
    unlock();
  }
  return result;
}

/**
 * For every change that weakens what protects the user: true when the lock is off, or its owner has opened it in the
 * last minutes or does so now.
 */
export function confirmOwner(): Promise<boolean> {
  const { config, locked } = getState();
  if (!appLockEnabled(config) || confirmedUntil.isAhead()) return Promise.resolve(true);
  if (locked) return Promise.resolve(false);
  answerConfirmation(false);
  return new Promise((resolve) => {
    pendingConfirmation = resolve;
    setState(({ lockCount }) => ({ locked: true, confirming: true, lockCount: lockCount + 1 }));
  });
}

export function cancelOwnerConfirmation(): void {
  if (!getState().confirming) return;
  setState({ locked: false, confirming: false });
  answerConfirmation(false);
}

/** Gives where their lock is kept. */
function requireOwner(): AppLockKeys {
  const { status, config } = getState();
  const isConfirmed = !appLockEnabled(config) || confirmedUntil.isAhead();
  if (!owner || status !== 'ready' || !isConfirmed) throw new OwnerNotConfirmedError();
  return owner;
}

async function saveConfig(config: AppLockConfig): Promise<void> {
  await writeAppLockConfig(requireOwner(), config);
  const isOn = appLockEnabled(config);
  // Nobody wants to prove at once what they have just set up.
  if (isOn && !appLockEnabled(getState().config))
    confirmedUntil = deadlineIn(OWNER_CONFIRMATION_MS);
  setState({ config, ...(!isOn && { attempts: NO_PIN_ATTEMPTS }) });
  await configureSignals(config);
}

export const updateAppLockConfig = (change: Partial<AppLockConfig>): Promise<void> =>
  saveConfig({ ...getState().config, ...change });

export const turnOffAppLockPin = (): Promise<void> => updateAppLockConfig({ pin: false });

/** Fails as a whole: the earlier PIN then still holds. */
export async function saveAppLockPin(pin: string): Promise<void> {
  const keys = requireOwner();
  const { config } = getState();
  const earlier = await readPinRecord(keys);
  try {
    await writePin(keys, pin);
    await resetAttempts(keys);
    await saveConfig({ ...config, pin: true });
  } catch (error) {
    await writePinRecord(keys, earlier).catch((failure) =>
      warn('Earlier PIN not put back', failure),
    );
    throw error;
  }
}

/** The way out for an owner who can't unlock. When signing out fails, the lock stays as it is. */
export async function forgetAppLockAndSignOut(signOut: () => Promise<void>): Promise<void> {
  const left = owner;
  await signOut();
  if (!left) return;
  await writeAppLockConfig(left, DEFAULT_APP_LOCK_CONFIG).catch((error) =>
    warn('App lock settings not deleted', error),
  );
}
