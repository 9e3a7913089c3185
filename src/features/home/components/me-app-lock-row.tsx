/*
 * Shows whether the app lock is on, and by which method, in a row that leads to the app lock's
 * page.
 */
import { useAppLock } from '#/features/app-lock/model/app-lock';
import { appLockEnabled } from '#/features/app-lock/model/app-lock-storage';
import { deviceUnlockName } from '#/features/app-lock/model/device-unlock-name';
import { useDeviceUnlockKind } from '#/features/app-lock/model/use-device-unlock-kind';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { Toggle } from '#/ui/blocks/controls';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/** Its switch only tells: the lock is switched where its owner chooses how to unlock. */
export function AppLockRow() {
  const { t } = useText();
  const config = useAppLock((state) => state.config);
  const kind = useDeviceUnlockKind();
  // Both the row and its switch call this. The switch's new value is ignored, so it keeps showing
  // isOn until the config itself changes.
  const open = () => openPage('/settings/app-lock');
  const title = t('mobile.appLock.title');
  const isOn = appLockEnabled(config);
  // Worked out even while the lock is off, but shown only when isOn; without device unlock the
  // text is that of the PIN.
  const method = config.deviceUnlock ? deviceUnlockName(kind, t) : t('mobile.appLock.method.pin');
  return (
    <ControlRow
      leading={<IconTile glyph={GLYPHS.lock} />}
      title={title}
      subtitle={isOn ? method : t('mobile.start.me.off')}
      trailing={<Toggle label={title} value={isOn} onChange={open} />}
      onPress={open}
    />
  );
}
