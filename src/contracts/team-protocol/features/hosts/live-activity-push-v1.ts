/*
 * Defines how a phone registers a running Live Activity with a host and removes it again. The
 * registration borrows its locale and away codecs from the push preferences, but unlike a phone's
 * registration it cannot have a null token.
 */
import { adminRoute, empty, fields, identifier, list, type RouteCodecs } from '../route-codecs';
import { PUSH_PREFERENCES, pushEnvironment, registrationCodecs } from './push-notifications-v1';

export const LIVE_ACTIVITY_PUSH_CAPABILITY = 'live-activity-push-v1';

export const LIVE_ACTIVITY_PUSH_ROUTES = {
  register: '/v1/live-activity/registration',
  remove: '/v1/live-activity/registration/remove',
} as const;

/**
 * The anchors and the missing slash keep out folders: `avatar-a_1-B.webp` passes,
 * `../avatar-a.png` and `avatar-.png` do not.
 */
const AVATAR_FILE = /^avatar-[A-Za-z0-9_-]+\.(?:png|jpg|webp)$/;

const { text, deviceToken, hostKey } = registrationCodecs('Live Activity value');

const registration = fields({
  serverId: identifier,
  /** The token of the running activity, not of the phone. */
  token: deviceToken,
  environment: pushEnvironment,
  secret: hostKey,
  locale: PUSH_PREFERENCES.locale,
  away: PUSH_PREFERENCES.away,
  /** The images that the activity shows for the host's agents. */
  photos: list(fields({ agentId: identifier, file: text(512, AVATAR_FILE) }), 500),
});

export const LIVE_ACTIVITY_PUSH_CODECS: RouteCodecs = new Map([
  [LIVE_ACTIVITY_PUSH_ROUTES.register, adminRoute(registration, empty)],
  [LIVE_ACTIVITY_PUSH_ROUTES.remove, adminRoute(empty, empty)],
]);
