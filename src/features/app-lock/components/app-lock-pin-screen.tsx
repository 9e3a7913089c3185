/*
 * Takes a new PIN in two entries and stores it once they match. firstPin marks the step: null
 * during the first entry, the typed PIN during the second. The pad feeds digits to usePinEntry, a
 * full entry goes to complete, and complete moves on, starts again or runs save. While save runs,
 * the pad is disabled.
 */
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { VStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { confirmOwner, saveAppLockPin } from '../model/app-lock';
import { PIN_LENGTH } from '../model/pin-verifier';
import { usePinEntry } from '../model/use-pin-entry';
import { PinDots, PinPad } from './pin-pad';

/** The owner types a new PIN twice. */
export function AppLockPinScreen() {
  const { t } = useText();
  const screen = useNavigation();
  const { isBusy, run } = useOneAtATime();
  const { entry, clear, addDigit, removeDigit } = usePinEntry();
  const [firstPin, setFirstPin] = useState<string | null>(null);
  const [error, setError] = useState('');
  useSpokenRegion(error);

  // Goes back to the first step but leaves the error text alone. After a save on a screen that has
  // lost focus, it keeps the new PIN from staying in the state.
  function empty(): void {
    setFirstPin(null);
    clear();
  }

  function startAgain(reason: string): void {
    empty();
    setError(reason);
    haptics.notification('error');
  }

  async function save(pin: string): Promise<void> {
    // Without the owner's confirmation nothing is stored.
    if (!(await confirmOwner())) return;
    try {
      await saveAppLockPin(pin);
    } catch {
      // A failed save drops both entries, so the PIN has to be typed twice again.
      startAgain(t('mobile.appLock.pinSetup.saveFailed'));
      return;
    }
    haptics.notification();
    // The user may have left meanwhile, or a link may have opened another page.
    if (screen.isFocused()) goBack();
    else empty();
  }

  // The first full entry is kept and the dots are emptied for the second. The same digits again
  // lead to save; with two of them swapped, both entries are dropped and the mismatch is shown.
  function complete(pin: string): void {
    setError('');
    if (firstPin === null) {
      setFirstPin(pin);
      clear();
    } else if (pin === firstPin) void run(() => save(pin));
    else startAgain(t('mobile.appLock.pinSetup.mismatch'));
  }

  return (
    <Screen header={<Header title={t('mobile.appLock.pinSetup.title')} back />}>
      <VStack align="center" gap="l" pt="m" px="gutter">
        <Text variant="title" align="center" accessibilityRole="header">
          {t(
            firstPin === null ? 'mobile.appLock.pinSetup.enter' : 'mobile.appLock.pinSetup.confirm',
          )}
        </Text>
        <Text
          variant="small"
          tone="bad"
          align="center"
          accessibilityLiveRegion="polite"
          style={{ minHeight: 40 }}
        >
          {error}
        </Text>
        <PinDots
          count={entry.length}
          length={PIN_LENGTH}
          label={t('mobile.appLock.lock.progress', { count: entry.length })}
        />
        <PinPad
          disabled={isBusy}
          canDelete={entry !== ''}
          onDigit={(digit) => {
            // addDigit gives null until the entry is full.
            const pin = addDigit(digit);
            if (pin !== null) complete(pin);
          }}
          onDelete={removeDigit}
        />
      </VStack>
    </Screen>
  );
}
