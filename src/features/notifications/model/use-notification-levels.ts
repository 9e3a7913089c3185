import { useEffect } from 'react';
import {
  type AgentNotificationLevelsSnapshot,
  agentNotificationLevelMap,
  type ServerNotificationLevel,
} from '#/contracts/hosts/notification-levels';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import {
  loadSyncedNotificationLevels,
  setSyncedNotificationLevels,
  useSyncedNotificationLevels,
} from '#/features/workspace/model/synced-notification-levels';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { useSetting } from '#/shared/lib/use-setting';
import { serverNotificationSetting, usePushNotificationPreference } from './push-preference';

/** What the user has chosen on a server, by the agent's id: null for an agent that follows the server. */
export type NotificationLevels = Readonly<Record<string, ServerNotificationLevel | null>>;

/** Stands for the server itself among its agents. */
export const WHOLE_SERVER = '';

/** Where a page tells that a choice could not be saved. */
export const LEVEL_FAILURE = {
  alert: 'mobile.agent.notifications.failed',
  failed: 'mobile.agent.notifications.failedBody',
} as const;

/** The levels that the user has on a server, kept there for all of their phones. */
export function useNotificationLevels(serverId: string) {
  const isOnline = useServerOnline(serverId);
  const { canSetAgentNotificationLevel: isSupported } = useServerChecks(
    serverId,
    'canSetAgentNotificationLevel',
  );
  const { loadAgentNotificationLevels, setAgentNotificationLevel, setOwnServerNotificationLevel } =
    useMobileWorkspaceActions();
  const agents = useServerAgents(serverId);
  const synced = useSyncedNotificationLevels(({ servers }) => servers.get(serverId));
  const ofPhone = usePushNotificationPreference((preference) =>
    serverNotificationSetting(preference, serverId),
  );

  const read = useLatestCallback(() =>
    loadSyncedNotificationLevels(serverId, () => loadAgentNotificationLevels(serverId)),
  );
  const canRead = isSupported && isOnline;
  useEffect(() => {
    // Until the levels are known, none can be chosen.
    if (canRead) read().catch(() => {});
  }, [canRead]);

  const levelsIn = (snapshot: AgentNotificationLevelsSnapshot | undefined) =>
    snapshot &&
    ({
      ...Object.fromEntries(agents.map(({ id }) => [id, null])),
      ...Object.fromEntries(agentNotificationLevelMap(snapshot)),
      [WHOLE_SERVER]: snapshot.server,
    } as NotificationLevels);

  const { value, set, isBusy } = useSetting(
    levelsIn(synced),
    async (change) => {
      for (const [agentId, level = null] of Object.entries(change)) {
        const answer = await (agentId === WHOLE_SERVER
          ? setOwnServerNotificationLevel(level, serverId)
          : setAgentNotificationLevel({ agentId, level }, serverId));
        setSyncedNotificationLevels(serverId, answer);
      }
    },
    {
      ...LEVEL_FAILURE,
      // The choice itself was felt.
      isFelt: (end) => end === 'error',
      async read() {
        await read();
        return levelsIn(useSyncedNotificationLevels.getState().servers.get(serverId));
      },
    },
  );
  return {
    isSupported,
    /** Undefined until the server has told. */
    levels: value,
    /** What agents without a level of their own follow. */
    ofServer: value?.[WHOLE_SERVER] ?? ofPhone.level,
    canChoose: canRead && value !== undefined && !isBusy,
    /** For an agent, or for the whole server. */
    choose(agentId: string, level: ServerNotificationLevel | null) {
      haptics.selection();
      return set({ [agentId]: level });
    },
  };
}
