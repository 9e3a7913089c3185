/*
 * Ties each notification sound to the translation key of its label, and builds from those labels
 * the names of Android's notification channels, with one more for silence.
 */
import type { NotificationSound } from '#/contracts/hosts/notification-sounds';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';
import type { ChannelNames } from '#/platform/android-notification-channels';
import { isAndroid } from '#/platform/platform-flags';

/**
 * `satisfies` makes a sound without a key a type error, while `as const` keeps the keys as
 * literals. The label of `default` is chosen once, when the module loads.
 */
export const NOTIFICATION_SOUND_KEYS = {
  tandrel: 'mobile.settings.notifications.sound.vosel-bot',
  warm: 'mobile.settings.notifications.sound.warm',
  mech: 'mobile.settings.notifications.sound.mech',
  bubble: 'mobile.settings.notifications.sound.bubble',
  press: 'mobile.settings.notifications.sound.press',
  default: isAndroid
    ? 'mobile.settings.notifications.sound.defaultAndroid'
    : 'mobile.settings.notifications.sound.default',
} as const satisfies Record<NotificationSound, MobileKey>;

export function notificationChannelNames(t: TextBundle['t']): ChannelNames {
  const named = (sound: NotificationSound) =>
    t('mobile.settings.notifications.channel', { sound: t(NOTIFICATION_SOUND_KEYS[sound]) });
  // `none` is no sound with a label of its own, so it bypasses `named`.
  return {
    tandrel: named('tandrel'),
    warm: named('warm'),
    mech: named('mech'),
    bubble: named('bubble'),
    press: named('press'),
    default: named('default'),
    none: t('mobile.settings.notifications.channelSilent'),
  };
}
