import type { AgentNotificationLevelsSnapshot } from '#/contracts/hosts/notification-levels';
import { ANDROID_PUSH_NOTIFICATIONS_ROUTES } from '#/contracts/team-protocol/features/hosts/push-notifications-android-v1';
import { PUSH_NOTIFICATIONS_ROUTES } from '#/contracts/team-protocol/features/hosts/push-notifications-v1';
import { isAndroid } from '#/platform/platform-flags';
import { encodeLiveActivityBytes } from '#/team-client/live-activity-seal';
import type { LiveActivityHost } from './live-activity-host';
import { liveActivityHostKeys } from './live-activity-secret';
import {
  effectiveServerNotificationSetting,
  mutedUntil,
  type PushNotificationPreference,
  registeredSound,
} from './push-preference';

/** Which of Apple's push services gives the tokens: builds for the store and for testers have the same. */
export const PUSH_ENVIRONMENT = 'production';

/** All that decides what this phone wants to hear, of one server or another. */
export type PushWishes = {
  preference: PushNotificationPreference;
  /** What the servers themselves keep of the user's levels. */
  syncedLevels: ReadonlyMap<string, AgentNotificationLevelsSnapshot>;
  /** The user wants live activities. */
  liveActivities: boolean;
  liveActivity: LiveActivityHost;
  /** Where the phone can be reached. */
  token: string | null;
  /** The phone's own, from which that of each server follows. */
  secret: Uint8Array;
  locale: string;
  /** The user is not in the app. */
  away: boolean;
  now: number;
};

export type PushRequest = { route: string; body: object; isRemoval: boolean };

const ROUTES = isAndroid ? ANDROID_PUSH_NOTIFICATIONS_ROUTES : PUSH_NOTIFICATIONS_ROUTES;

/** The server is to send nothing. */
export const PUSH_REMOVAL: PushRequest = { route: ROUTES.remove, body: {}, isRemoval: true };

const wantsAlerts = ({ preference }: PushWishes): boolean =>
  preference.enabled && preference.permission === 'granted';

/** The phone has yet to say whether it may notify, or where it can be reached. */
export const awaitsPhone = (wishes: PushWishes): boolean =>
  (wishes.preference.enabled && wishes.preference.permission === null) ||
  (wantsAlerts(wishes) && wishes.token === null);

/** What the server has to be told now. */
export function pushRequest(wishes: PushWishes, serverId: string): PushRequest {
  const { preference, liveActivity, token, now } = wishes;
  const synced = wishes.syncedLevels.get(serverId);
  const setting = effectiveServerNotificationSetting(preference, synced, serverId);
  const muteEnd = mutedUntil(setting, now);
  const hasAlerts = wantsAlerts(wishes);
  /** A live activity rings also where notifications are not permitted. */
  const hasLiveSound = !isAndroid && wishes.liveActivities && preference.playSound;
  const isSilent = setting.level === 'nothing' || muteEnd === Number.POSITIVE_INFINITY;
  if (isSilent || !(hasAlerts || hasLiveSound)) return PUSH_REMOVAL;

  const { startedAt } = liveActivity;
  const isLive = liveActivity.serverId === serverId && startedAt !== null;
  const body = {
    serverId,
    secret: encodeLiveActivityBytes(liveActivityHostKeys(wishes.secret, serverId).secret),
    locale: wishes.locale,
    away: wishes.away,
    level: setting.level,
    mutedUntil: muteEnd === null ? null : Math.ceil(muteEnd / 1000),
    preview: preference.preview,
    sound: registeredSound(preference),
    token: hasAlerts ? token : null,
    ...(!isAndroid && {
      environment: PUSH_ENVIRONMENT,
      liveActivityStartedAt: isLive ? Math.floor(startedAt / 1000) : null,
    }),
  };
  return { route: ROUTES.register, body, isRemoval: false };
}
