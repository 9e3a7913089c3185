/*
 * Shows the unlock methods and the lock delay, and changes them only after the owner has
 * confirmed. Every control goes through change, which runs one piece of work at a time, clears the
 * old error, asks confirmOwner and then does the work. The controls show what the config in the
 * store holds, so a refused or failed change leaves them as they were.
 */
import { useState } from 'react';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { Row } from '#/ui/blocks/list';
import { ControlRow, ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import {
  checkDeviceUnlock,
  confirmOwner,
  turnOffAppLockPin,
  updateAppLockConfig,
  useAppLock,
} from '../model/app-lock';
import { appLockEnabled, LOCK_AFTER_OPTIONS_MS } from '../model/app-lock-storage';
import { deviceUnlockName } from '../model/device-unlock-name';
import { useDeviceUnlockKind } from '../model/use-device-unlock-kind';

/**
 * Divisors for the option titles, and HOUR_MS is also the point from which hours are counted.
 */
const MINUTE_MS = 60_000;
const HOUR_MS = 3_600_000;

/**
 * Turning the PIN on only opens the setup page; the config changes when a PIN is saved there, not
 * here.
 */
const openPinSetup = () => openPage('/settings/app-lock-pin');

/** How the app is unlocked, and when it locks. */
export function AppLockSettingsScreen() {
  const { t } = useText();
  const isReady = useAppLock(({ status }) => status === 'ready');
  const config = useAppLock((state) => state.config);
  // Null leaves out the device row, unless device unlock is still on in the config: then the row
  // stays so that it can be turned off.
  const kind = useDeviceUnlockKind();
  const method = deviceUnlockName(kind, t);
  const { isBusy, run } = useOneAtATime();
  const [error, setError] = useState<string>();
  // Until the store is ready, or while a change runs, no control reacts.
  const isOff = !isReady || isBusy;

  function fail(reason: string): void {
    setError(reason);
    haptics.notification('error');
  }

  /** The work may give a reason why nothing has changed. */
  const change = (work: () => unknown) =>
    void run(async () => {
      setError(undefined);
      // A refusal ends here without a message, as the user has made that choice.
      if (!(await confirmOwner())) return;
      try {
        const reason = await work();
        // A string is the reason for a failure, and any other result counts as done. Work that
        // throws gets the general message about saving instead.
        if (typeof reason === 'string') fail(reason);
      } catch {
        fail(t('mobile.settings.saveFailed'));
      }
    });

  // Device unlock is tried once before it is stored, so the config never turns on a method that
  // has just failed its check. If storing it throws, the catch in change reports that.
  async function turnOnDeviceUnlock(): Promise<string | undefined> {
    const prompt = t('mobile.appLock.device.turnOnPrompt', { method });
    switch (await checkDeviceUnlock(prompt, t('common.cancel'))) {
      case 'success':
        await updateAppLockConfig({ deviceUnlock: true });
        return undefined;
      case 'unavailable':
        return t('mobile.appLock.device.unavailable');
      case 'failed':
        return t('mobile.appLock.device.failed', { method });
      case 'cancel':
        // Cancelling the prompt is no error, so the toggle stays off and no text appears.
        return undefined;
    }
  }

  return (
    <SettingsPage title={t('mobile.appLock.title')}>
      <ToolsSection
        title={t('mobile.appLock.methods.title')}
        error={error}
        footer={
          kind === null
            ? t('mobile.appLock.methods.footerPinOnly')
            : t('mobile.appLock.methods.footer', { method })
        }
      >
        <ToggleRow
          title={t('mobile.appLock.method.pin')}
          value={config.pin}
          disabled={isOff}
          onChange={(isOn) => change(isOn ? openPinSetup : turnOffAppLockPin)}
        />
        {(kind !== null || config.deviceUnlock) && (
          <ToggleRow
            title={method}
            value={config.deviceUnlock}
            disabled={isOff}
            onChange={(isOn) =>
              change(isOn ? turnOnDeviceUnlock : () => updateAppLockConfig({ deviceUnlock: false }))
            }
          />
        )}
        {config.pin && (
          <Row
            title={t('mobile.appLock.changePin')}
            wrap
            chevron
            disabled={isOff}
            onPress={() => change(openPinSetup)}
          />
        )}
      </ToolsSection>
      {appLockEnabled(config) && (
        <ToolsSection
          title={t('mobile.appLock.lockAfter.title')}
          footer={t('mobile.appLock.lockAfter.footer')}
        >
          {LOCK_AFTER_OPTIONS_MS.map((lockAfterMs) => (
            <ControlRow
              key={lockAfterMs}
              title={lockAfterTitle(lockAfterMs)}
              selected={lockAfterMs === config.lockAfterMs}
              disabled={isOff}
              onPress={() => {
                // Leaving early keeps a tap on the chosen option from asking the owner to confirm
                // for nothing.
                if (lockAfterMs === config.lockAfterMs) return;
                haptics.selection();
                change(() => updateAppLockConfig({ lockAfterMs }));
              }}
            />
          ))}
          <ToggleRow
            title={t('mobile.appLock.lockWithPhone')}
            value={config.lockWithPhone}
            disabled={isOff}
            onChange={(lockWithPhone) => change(() => updateAppLockConfig({ lockWithPhone }))}
          />
        </ToolsSection>
      )}
    </SettingsPage>
  );

  // Zero means at once; below an hour the title counts minutes, from an hour on it counts hours.
  // So 300000 gives 5 minutes and 7200000 gives 2 hours. An option of 5400000 would give a count
  // of 1.5, so options from an hour up should be whole hours.
  function lockAfterTitle(ms: number): string {
    if (ms === 0) return t('mobile.appLock.lockAfter.immediately');
    return ms >= HOUR_MS
      ? t('mobile.appLock.lockAfter.hours', { count: ms / HOUR_MS })
      : t('mobile.appLock.lockAfter.minutes', { count: ms / MINUTE_MS });
  }
}
