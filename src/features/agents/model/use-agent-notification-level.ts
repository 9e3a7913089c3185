import { agentNotificationLevelMap } from '#/contracts/hosts/notification-levels';
import {
  effectiveServerLevel,
  serverNotificationSetting,
  usePushNotificationPreference,
} from '#/features/notifications/model/push-preference';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import {
  loadSyncedNotificationLevels,
  useSyncedNotificationLevels,
} from '#/features/workspace/model/synced-notification-levels';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';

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

/** Asks a server anew what the user has chosen there. */
export function useReadNotificationLevels(serverId: string): () => Promise<void> {
  const { loadAgentNotificationLevels } = useMobileWorkspaceActions();
  return useLatestCallback(() =>
    loadSyncedNotificationLevels(serverId, () => loadAgentNotificationLevels(serverId)),
  );
}
