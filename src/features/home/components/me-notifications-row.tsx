/*
 * Sums up the notification setting of the active server in the subtitle of one link. The level
 * comes from the phone's preference combined with the synced levels.
 */
import { SHORT_LEVEL_KEYS } from '#/features/notifications/model/notification-level-keys';
import {
  effectiveServerNotificationSetting,
  usePushNotificationPreference,
} from '#/features/notifications/model/push-preference';
import { useSyncedNotificationLevels } from '#/features/workspace/model/synced-notification-levels';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { GLYPHS } from '#/ui/icons/glyphs';

/** Tells what the user hears of the active server. */
export function NotificationsRow() {
  const { t } = useText();
  const serverId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // Undefined when nothing is synced for this server; it is passed on as it is.
  const synced = useSyncedNotificationLevels(({ servers }) => servers.get(serverId));
  const preference = usePushNotificationPreference();
  const { level } = effectiveServerNotificationSetting(preference, synced, serverId);
  // Either one is enough to show the off text, whatever the level: a preference that is enabled
  // still counts as off once permission is denied.
  const isOff = !preference.enabled || preference.permission === 'denied';
  return (
    <LinkRow
      glyph={GLYPHS.bell1}
      title={t('mobile.settings.notifications.title')}
      subtitle={t(isOff ? 'mobile.start.me.notificationsOff' : SHORT_LEVEL_KEYS[level])}
      href="/settings/notifications"
    />
  );
}
