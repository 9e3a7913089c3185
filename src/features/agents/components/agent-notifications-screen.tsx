import { useEffect } from 'react';
import { SERVER_NOTIFICATION_LEVELS } from '#/contracts/hosts/notification-levels';
import { NOTIFICATION_LEVEL_KEYS } from '#/features/notifications/model/notification-level-keys';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import {
  setSyncedNotificationLevels,
  useSyncedNotificationLevels,
} from '#/features/workspace/model/synced-notification-levels';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useChange } from '#/shared/lib/use-change';
import { useSetting } from '#/shared/lib/use-setting';
import { Note, Row, SectionLabel } from '#/ui';
import { LinkRow } from '#/ui/blocks/link-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import {
  useAgentNotificationLevel,
  useReadNotificationLevels,
} from '../model/use-agent-notification-level';
import { useAgentPage } from '../model/use-agent-page';
import { AgentPageScreen } from './agent-page-screen';

const FAILURE = {
  alert: 'mobile.agent.notifications.failed',
  failed: 'mobile.agent.notifications.failedBody',
} as const;

/** Which notifications the user gets from one agent. */
export function AgentNotificationsScreen() {
  const { t } = useText();
  const { serverId, agent: shown } = useAgentPage();
  const isOnline = useServerOnline(serverId);
  const { canSetAgentNotificationLevel: isSupported } = useServerChecks(
    serverId,
    'canSetAgentNotificationLevel',
  );
  const read = useReadNotificationLevels(serverId);
  const canRead = isSupported && isOnline;
  useEffect(() => {
    // Until the levels are known, none can be chosen.
    if (canRead) read().catch(() => {});
  }, [canRead, read]);
  return (
    <AgentPageScreen
      title={t('mobile.settings.notifications.title')}
      // Then the page itself says so.
      hideOfflineNote={!isSupported && shown?.notifications !== false}
    >
      {({ agent }) => (
        <>
          {agent.notifications === false ? (
            <OffForEveryone agent={agent} />
          ) : (
            <AgentLevels agent={agent} isSupported={isSupported} />
          )}
          <ToolsSection title={t('mobile.settings.notifications.title')}>
            <LinkRow
              title={t('mobile.agentPage.settings.allNotifications')}
              href={{
                pathname: '/settings/notifications',
                params: { serverId: agent.serverId, agentId: agent.id },
              }}
            />
          </ToolsSection>
        </>
      )}
    </AgentPageScreen>
  );
}

function OffForEveryone({ agent }: { agent: WorkspaceAgent }) {
  const { t } = useText();
  const { id: agentId, serverId, name } = agent;
  const isOnline = useServerOnline(serverId);
  const { updateAgent } = useMobileWorkspaceActions();
  const ask = useAskServer();
  const { run, isBusy } = useChange();
  const turnOn = () =>
    run(() => updateAgent({ agentId, notifications: true }, serverId), {
      ...FAILURE,
      hasHappened: async () =>
        (await ask.agents(serverId)).some(
          ({ id, notifications }) => id === agentId && notifications !== false,
        ),
    });
  return (
    <>
      <SectionLabel title={t('mobile.agent.notificationLevel.title')} />
      <Note tone="warn">{t('mobile.settings.notifications.offForEveryone')}</Note>
      <ToolsSection>
        <Row
          title={t('mobile.settings.notifications.turnOn')}
          accessibilityLabel={t('mobile.settings.notifications.turnOnFor', { name })}
          disabled={!isOnline || isBusy}
          onPress={turnOn}
        />
      </ToolsSection>
    </>
  );
}

type LevelsProps = { agent: WorkspaceAgent; isSupported: boolean };

function AgentLevels({ agent, isSupported }: LevelsProps) {
  const { t } = useText();
  const { id: agentId, serverId } = agent;
  const isOnline = useServerOnline(serverId);
  const { setAgentNotificationLevel } = useMobileWorkspaceActions();
  const { isKnown, own, ofServer } = useAgentNotificationLevel(agentId, serverId);
  const read = useReadNotificationLevels(serverId);
  const { value, set, isBusy } = useSetting(
    { level: own },
    async ({ level = null }) => {
      const levels = await setAgentNotificationLevel({ agentId, level }, serverId);
      setSyncedNotificationLevels(serverId, levels);
    },
    {
      ...FAILURE,
      async read() {
        await read();
        const levels = useSyncedNotificationLevels.getState().servers.get(serverId);
        const entry = levels?.agents.find((known) => known.agentId === agentId);
        return { level: entry?.level ?? null };
      },
    },
  );
  if (!isSupported) {
    const reason = isOnline ? 'agentsUnsupported' : 'agentsOffline';
    return (
      <ToolsSection
        title={t('mobile.agent.notificationLevel.title')}
        footer={t(`mobile.settings.notifications.${reason}`)}
      />
    );
  }
  const canChoose = isOnline && isKnown && !isBusy && ofServer !== 'nothing';
  return (
    <ToolsSection
      title={t('mobile.agent.notificationLevel.title')}
      footer={t('mobile.agent.notificationLevel.footer')}
    >
      {([null, ...SERVER_NOTIFICATION_LEVELS] as const).map((level) => (
        <Row
          key={level}
          title={
            level
              ? t(NOTIFICATION_LEVEL_KEYS[level])
              : t('mobile.agent.notificationLevel.serverValue', {
                  level: t(NOTIFICATION_LEVEL_KEYS[ofServer]),
                })
          }
          wrap
          selected={level === value.level}
          disabled={!canChoose}
          onPress={() => {
            if (level !== value.level) set({ level });
          }}
        />
      ))}
    </ToolsSection>
  );
}
