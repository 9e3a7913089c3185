/*
 * Maps each notification level to the key of its text, once in full and once in a short form.
 */
import type { ServerNotificationLevel } from '#/contracts/hosts/notification-levels';
import type { MobileKey } from '#/i18n/mobile-translate';

/**
 * With `satisfies`, a level that lacks a key fails to compile, while `as const` keeps the exact
 * keys as types.
 */
type LevelKeys = Record<ServerNotificationLevel, MobileKey>;

export const NOTIFICATION_LEVEL_KEYS = {
  all: 'mobile.settings.notifications.level.all',
  'needs-me': 'mobile.settings.notifications.level.needsMe',
  nothing: 'mobile.settings.notifications.level.nothing',
} as const satisfies LevelKeys;

/** Where several levels stand side by side. */
export const SHORT_LEVEL_KEYS = {
  all: 'mobile.settings.notifications.levelShort.all',
  'needs-me': 'mobile.settings.notifications.levelShort.needsMe',
  nothing: 'mobile.settings.notifications.levelShort.nothing',
} as const satisfies LevelKeys;
