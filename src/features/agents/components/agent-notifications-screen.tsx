/*
 * Lets the user choose which notifications come from one agent, or turn them back on where they
 * are off for everyone. The agent's `notifications` flag picks between the two bodies, and only an
 * explicit false counts as off. The level list reads and writes through `useNotificationLevels`,
 * where an agent's own level stands beside the server's. A link to the notification settings
 * follows in both cases and carries the server and agent ids.
 */
import { SERVER_NOTIFICATION_LEVELS } from '#/contracts/hosts/notification-levels';
import { NOTIFICATION_LEVEL_KEYS } from '#/features/notifications/model/notification-level-keys';
import { useNotificationLevels } from '#/features/notifications/model/use-notification-levels';
import { useTurnOnNotifications } from '#/features/notifications/model/use-turn-on-notifications';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row, SectionLabel } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { useAgentPage } from '../model/use-agent-page';
import { AgentPageScreen } from './agent-page-screen';

/** Which notifications the user gets from one agent. */
export function AgentNotificationsScreen() {
  const { t } = useText();
  // The agent can still be undefined here, and is then treated as not switched off when the
  // offline note is decided; the children below get it only once it is known.
  const { serverId, agent: shown } = useAgentPage();
  const { canSetAgentNotificationLevel: isSupported } = useServerChecks(
    serverId,
    'canSetAgentNotificationLevel',
  );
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
            <AgentLevels agent={agent} />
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
  // The row stays visible when `canTurnOn` is false and is merely disabled, so the user still sees
  // what would bring notifications back.
  const { canTurnOn, turnOn } = useTurnOnNotifications(agent.serverId);
  return (
    <>
      <SectionLabel title={t('mobile.agent.notificationLevel.title')} />
      <Note tone="warn">{t('mobile.settings.notifications.offForEveryone')}</Note>
      <ToolsSection>
        <Row
          title={t('mobile.settings.notifications.turnOn')}
          accessibilityLabel={t('mobile.settings.notifications.turnOnFor', {
            name: agent.name,
          })}
          disabled={!canTurnOn}
          onPress={() => turnOn(agent.id)}
        />
      </ToolsSection>
    </>
  );
}

/**
 * Offers the server's level and each fixed level as rows of which one is selected.
 */
function AgentLevels({ agent }: { agent: WorkspaceAgent }) {
  const { t } = useText();
  const awayText = useAwayText();
  const isOnline = useServerOnline(agent.serverId);
  const { isSupported, levels, ofServer, canChoose, choose } = useNotificationLevels(
    agent.serverId,
  );
  // An agent without an entry, or levels that are not there, give null. That is also the value of
  // the first row below, so "as the server" is then the selected one.
  const own = levels?.[agent.id] ?? null;
  // Without support the section has a title and a footer but no rows. The footer tells the two
  // reasons apart: the server is online and lacks the feature, or it is away.
  if (!isSupported) {
    return (
      <ToolsSection
        title={t('mobile.agent.notificationLevel.title')}
        footer={
          isOnline
            ? t('mobile.settings.notifications.agentsUnsupported')
            : awayText('mobile.settings.notifications.agentsOffline')
        }
      />
    );
  }
  // Null comes first in the list and stands for following the server; its title includes the
  // server's present level. A server level of `nothing` disables all rows, even those of a louder
  // own level.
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
          selected={level === own}
          disabled={!canChoose || ofServer === 'nothing'}
          onPress={() => {
            // Pressing the selected row sends nothing. Pressing the first row passes null on,
            // which asks for no own level instead of a copy of the server's.
            if (level !== own) choose(agent.id, level);
          }}
        />
      ))}
    </ToolsSection>
  );
}
