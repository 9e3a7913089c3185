import { agentNotificationLevelMap } from '#/contracts/hosts/notification-levels';
import {
  effectiveServerLevel,
  serverNotificationSetting,
  usePushNotificationPreference,
} from '#/features/notifications/model/push-preference';
import { useSyncedNotificationLevels } from '#/features/workspace/model/synced-notification-levels';

/** Which notifications the user gets from an agent. */
export function useAgentNotificationLevel(agentId: string, serverId: string) {
  const levels = useSyncedNotificationLevels(({ servers }) => servers.get(serverId));
  const setting = usePushNotificationPreference((preference) =>
    serverNotificationSetting(preference, serverId),
  );
  return {
    /** The server has told what the user has chosen there. */
    isKnown: levels !== undefined,
    /** Null while the agent follows the server. */
    own: (levels && agentNotificationLevelMap(levels).get(agentId)) ?? null,
    ofServer: effectiveServerLevel(levels, setting),
  };
}
