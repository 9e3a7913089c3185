/*
 * Shows the lock itself and the ways past it: the PIN, the device's own unlock, or signing out.
 * LockScreen picks between two faces, one for a lock whose data failed to load and one that asks
 * for proof. In the second, PIN and device results end up in one outcome text, which a running
 * wait replaces. The same face serves to confirm the owner from inside the app, where it offers a
 * cancel button in place of signing out.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { Button } from '#/ui/blocks/controls';
import { GLYPHS } from '#/ui/icons/glyphs';
import {
  cancelOwnerConfirmation,
  loadAppLock,
  type PinResult,
  unlockWithDevice,
  unlockWithPin,
  useAppLock,
} from '../model/app-lock';
import { MAX_PIN_FAILURES } from '../model/app-lock-rules';
import { deviceUnlockName } from '../model/device-unlock-name';
import { PIN_LENGTH } from '../model/pin-verifier';
import { useDevicePrompt } from '../model/use-device-prompt';
import { useDeviceUnlockKind } from '../model/use-device-unlock-kind';
import { useLockSignOut } from '../model/use-lock-sign-out';
import { usePinEntry } from '../model/use-pin-entry';
import { usePinWait } from '../model/use-pin-wait';
import { LockLayout } from './lock-layout';
import { PinDots, PinKey, PinPad } from './pin-pad';

/** Few enough to say how many are left. */
const LAST_ATTEMPTS = 5;

/** Asks for the owner, and leads out for whoever can't prove to be it. */
export function LockScreen() {
  const hasFailed = useAppLock(({ status }) => status === 'failed');
  // Called here rather than in a child, so that it holds for both faces.
  useHiddenKeyboard();
  return hasFailed ? <LoadFailure /> : <UnlockScreen />;
}

/** What opens beneath the lock may have a field that takes the keyboard. */
function useHiddenKeyboard(): void {
  // One dismissal closes a keyboard that is already up, and the listener closes any that shows
  // later, until the lock goes away.
  useEffect(() => {
    Keyboard.dismiss();
    const subscription = Keyboard.addListener('keyboardDidShow', () => Keyboard.dismiss());
    return () => subscription.remove();
  }, []);
}

/**
 * Without loaded data no PIN can be asked for, so the only ways on are another load or signing
 * out. A failure from signing out takes the place of the load message.
 */
function LoadFailure() {
  const { t } = useText();
  const { isBusy, run } = useOneAtATime();
  const [failure, setFailure] = useState<string | null>(null);
  const { askToSignOut } = useLockSignOut(run, setFailure);
  return (
    <LockLayout
      title={t('mobile.appLock.lock.title')}
      message={failure ?? t('mobile.appLock.lock.loadFailed')}
      isError
      footer={
        <Button label={t('mobile.appLock.lock.signOut')} disabled={isBusy} onPress={askToSignOut} />
      }
    >
      <Button
        variant="primary"
        label={t('mobile.appLock.lock.retry')}
        disabled={isBusy}
        onPress={loadAppLock}
      />
    </LockLayout>
  );
}

function UnlockScreen() {
  const { t } = useText();
  // With a PIN, the device unlock is a key on the pad; without one, a single button takes the
  // place of both dots and pad.
  const { pin: hasPin, deviceUnlock } = useAppLock((state) => state.config);
  const confirming = useAppLock((state) => state.confirming);
  const { isBusy, run } = useOneAtATime();
  const [outcome, setOutcome] = useState<string | null>(null);
  const { askToSignOut, signOutAfterFailures } = useLockSignOut(run, setOutcome);
  const { entry, clear, addDigit, removeDigit } = usePinEntry();
  // A text while PIN entry has to wait, else null. It disables the digits but not the device key,
  // and keeps the message silent for screen readers.
  const wait = usePinWait();
  const method = deviceUnlockName(useDeviceUnlockKind(deviceUnlock), t);

  // The entry is cleared only after the check, so the dots stay filled while it runs. Clearing
  // comes before the outcome is shown, so the next attempt starts empty.
  async function submit(pin: string): Promise<void> {
    const result = await unlockWithPin(pin);
    clear();
    haptics.notification(result === 'unlocked' ? 'success' : 'error');
    setOutcome(outcomeOf(result));
    if (result === 'tooManyAttempts') await signOutAfterFailures();
  }

  function outcomeOf(result: PinResult): string | null {
    if (result === 'unavailable') return t('mobile.appLock.lock.pinMissing');
    if (result === 'failed') return t('mobile.appLock.lock.checkFailed');
    if (result !== 'wrong') return null;
    // Read from the store directly, as values from the last render would not yet count the attempt
    // that has just failed. With 5 attempts left the text names the number; with 6 it only says
    // that the PIN is wrong.
    const count = MAX_PIN_FAILURES - useAppLock.getState().attempts.failures;
    return count <= LAST_ATTEMPTS
      ? t('mobile.appLock.lock.attemptsLeft', { count })
      : t('mobile.appLock.lock.wrongPin');
  }

  // Clears the old outcome before the prompt. Success and cancelling add no text of their own.
  const askDevice = useLatestCallback(async () => {
    setOutcome(null);
    const prompt = t('mobile.appLock.lock.unlockPrompt');
    const result = await unlockWithDevice(prompt, t('common.cancel'));
    if (result === 'unavailable') setOutcome(t('mobile.appLock.device.unavailable'));
    if (result === 'failed') setOutcome(t('mobile.appLock.device.failed', { method }));
  });
  useDevicePrompt(deviceUnlock, askDevice);

  const useDevice = t('mobile.appLock.lock.useDevice', { method });
  // A running wait hides the last outcome, which shows again once the wait is over.
  const error = wait ?? outcome;
  return (
    <LockLayout
      title={t(confirming ? 'mobile.appLock.lock.confirmTitle' : 'mobile.appLock.lock.title')}
      message={error ?? (hasPin ? t('mobile.appLock.lock.enterPin') : '')}
      isError={error !== null}
      isSilent={wait !== null}
      pad={
        hasPin && (
          <PinPad
            disabled={isBusy || wait !== null}
            canDelete={entry !== ''}
            leading={
              deviceUnlock && (
                <PinKey
                  label={useDevice}
                  glyph={GLYPHS.lockOpen}
                  disabled={isBusy}
                  onPress={askDevice}
                />
              )
            }
            onDigit={(digit) => {
              const pin = addDigit(digit);
              if (pin !== null) void run(() => submit(pin));
            }}
            onDelete={removeDigit}
          />
        )
      }
      footer={
        confirming ? (
          <Button label={t('common.cancel')} disabled={isBusy} onPress={cancelOwnerConfirmation} />
        ) : (
          <Button
            label={t(hasPin ? 'mobile.appLock.lock.forgotPin' : 'mobile.appLock.lock.signOut')}
            disabled={isBusy}
            onPress={askToSignOut}
          />
        )
      }
    >
      {hasPin ? (
        <PinDots
          count={entry.length}
          length={PIN_LENGTH}
          label={t('mobile.appLock.lock.progress', { count: entry.length })}
        />
      ) : (
        <Button
          variant="primary"
          glyph={GLYPHS.lock}
          label={t('mobile.appLock.lock.unlock')}
          accessibilityHint={useDevice}
          disabled={isBusy}
          onPress={askDevice}
        />
      )}
    </LockLayout>
  );
}
