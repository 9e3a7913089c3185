import type { ServerNotificationLevel } from '#/contracts/hosts/notification-levels';
import type { MobileKey } from '#/i18n/mobile-translate';

export const NOTIFICATION_LEVEL_KEYS = {
  all: 'mobile.settings.notifications.level.all',
  'needs-me': 'mobile.settings.notifications.level.needsMe',
  nothing: 'mobile.settings.notifications.level.nothing',
} as const satisfies Record<ServerNotificationLevel, MobileKey>;
