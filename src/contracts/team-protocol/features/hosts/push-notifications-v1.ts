import {
  NOTIFICATION_SOUNDS,
  NOTIFICATION_TOKEN_PATTERN,
} from '../../../hosts/notification-sounds';
import {
  adminRoute,
  boolean,
  count,
  empty,
  fields,
  identifier,
  nullable,
  oneOf,
  type RouteCodecs,
  refined,
  string,
} from '../route-codecs';

export const PUSH_NOTIFICATIONS_CAPABILITY = 'push-notifications-v1';

export const PUSH_NOTIFICATIONS_ROUTES = {
  register: '/v1/push-notifications/registration',
  remove: '/v1/push-notifications/registration/remove',
} as const;

export const PUSH_NOTIFICATION_SOUNDS = [...NOTIFICATION_SOUNDS, 'none'] as const;

/** 32 bytes in base64url. */
const HOST_KEY = /^[A-Za-z0-9_-]{43}$/;

/** The texts of a registration whose form is fixed. They all fail with the same words. */
export function registrationCodecs(what: string) {
  const text = (max: number, pattern: RegExp) =>
    refined(string(max), (value) => pattern.test(value), what);
  return { text, deviceToken: text(512, NOTIFICATION_TOKEN_PATTERN), hostKey: text(43, HOST_KEY) };
}

const { text, deviceToken, hostKey } = registrationCodecs('push notification value');

/** For tokens of another form. */
export const pushNotificationText = text;

/** Which of the device's two push services gave the token. */
export const pushEnvironment = oneOf('production', 'development');

/** What every phone registers beside its token. Times are in seconds since 1970. */
export const PUSH_PREFERENCES = {
  /** The key that the phone keeps for this host. */
  secret: hostKey,
  locale: string(35),
  away: boolean,
  /** A host that may notify about nothing gets no registration. */
  level: oneOf('all', 'needs-me'),
  mutedUntil: nullable(count),
  /** Notifications may show what a message says. */
  preview: boolean,
  sound: oneOf(...PUSH_NOTIFICATION_SOUNDS),
};

const registration = fields({
  serverId: identifier,
  /** Null while notifications are not permitted: the live activity can still play sounds. */
  token: nullable(deviceToken),
  environment: pushEnvironment,
  ...PUSH_PREFERENCES,
  liveActivityStartedAt: nullable(count),
});

export const PUSH_NOTIFICATIONS_CODECS: RouteCodecs = new Map([
  [PUSH_NOTIFICATIONS_ROUTES.register, adminRoute(registration, empty)],
  [PUSH_NOTIFICATIONS_ROUTES.remove, adminRoute(empty, empty)],
]);
