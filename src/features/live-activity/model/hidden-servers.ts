import type { AgentNotificationLevelsSnapshot } from '#/contracts/hosts/notification-levels';
import {
  effectiveServerNotificationSetting,
  mutedUntil,
  type PushNotificationPreference,
  showsInLiveActivity,
} from '#/features/notifications/model/push-preference';

/** The servers of which the user wants to hear nothing now, and when the first mute of them ends by itself. */
export function hiddenServers(
  serverIds: readonly string[],
  preference: Pick<PushNotificationPreference, 'servers'>,
  syncedLevels: ReadonlyMap<string, AgentNotificationLevelsSnapshot>,
  now: number,
): { hidden: ReadonlySet<string>; changesAt: number } {
  const settings = serverIds.map((serverId) => ({
    serverId,
    setting: effectiveServerNotificationSetting(preference, syncedLevels.get(serverId), serverId),
  }));
  return {
    hidden: new Set(
      settings.flatMap(({ serverId, setting }) =>
        showsInLiveActivity(setting, now) ? [] : [serverId],
      ),
    ),
    changesAt: Math.min(
      ...settings.map(({ setting }) => mutedUntil(setting, now) ?? Number.POSITIVE_INFINITY),
    ),
  };
}
