/*
 * Defines how an Android phone registers for push notifications and removes itself. It shares the
 * preferences of the other phones' registration, but has no environment and needs a token.
 */
import { adminRoute, empty, fields, identifier, type RouteCodecs } from '../route-codecs';
import { PUSH_PREFERENCES, pushNotificationText } from './push-notifications-v1';

export const ANDROID_PUSH_NOTIFICATIONS_CAPABILITY = 'push-notifications-android-v1';

export const ANDROID_PUSH_NOTIFICATIONS_ROUTES = {
  register: '/v1/push-notifications/android-registration',
  remove: '/v1/push-notifications/android-registration/remove',
} as const;

/**
 * A token of 31 characters is refused, as is one with a dot.
 */
export const ANDROID_PUSH_TOKEN_PATTERN = /^[A-Za-z0-9_:-]{32,4096}$/;

const registration = fields({
  serverId: identifier,
  token: pushNotificationText(4096, ANDROID_PUSH_TOKEN_PATTERN),
  ...PUSH_PREFERENCES,
});

export const ANDROID_PUSH_NOTIFICATIONS_CODECS: RouteCodecs = new Map([
  [ANDROID_PUSH_NOTIFICATIONS_ROUTES.register, adminRoute(registration, empty)],
  [ANDROID_PUSH_NOTIFICATIONS_ROUTES.remove, adminRoute(empty, empty)],
]);
