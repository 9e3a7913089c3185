/*
 * Shows and changes the levels of one server and its agents, with the server's mute below. Where
 * the server supports levels, choices go through `choose`, under `WHOLE_SERVER` or an agent's id;
 * where it doesn't, the level of the whole server is saved on this phone and no agent rows appear.
 * The levels and the agent the user came for decide which agents are listed and which are offered
 * for adding. The two sections keep separate errors, so a failure shows under the control that
 * caused it.
 */
import { useState } from 'react';
import type { ServerNotificationLevel } from '#/contracts/hosts/notification-levels';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { Note } from '#/ui/blocks/cards';
import { ControlRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { notificationMatrixAgents } from '../model/notification-matrix-agents';
import { saveServerNotificationSetting } from '../model/push-preference';
import { useHearsServers } from '../model/use-hears-servers';
import { useNotificationLevels, WHOLE_SERVER } from '../model/use-notification-levels';
import { useTurnOnNotifications } from '../model/use-turn-on-notifications';
import { LevelSegments } from './level-segments';
import { AddAgentRow, AgentLevelRow } from './notification-agent-rows';
import { ServerMuteRow } from './server-mute-row';

export type ServerLevelsProps = {
  serverId: string;
  /** The agent that the user has come for. */
  highlightAgentId: string | null;
};

/** What the user hears of one server and of its agents. */
export function ServerLevels({ serverId, highlightAgentId }: ServerLevelsProps) {
  const { t } = useText();
  const awayText = useAwayText();
  const isOnline = useServerOnline(serverId);
  const agents = useServerAgents(serverId);
  const { isSupported, levels, ofServer, canChoose, choose } = useNotificationLevels(serverId);
  const switching = useTurnOnNotifications(serverId);
  // Takes the prop on mount only. `NotificationMatrix` sets the server's id as key, so switching
  // servers mounts this anew with the right agent.
  const [asked, setAsked] = useState(highlightAgentId);
  const { listed, others } = notificationMatrixAgents(agents, levels, asked);
  // While the server's level is 'nothing', the segments of agents are disabled and no agent can be
  // added; rows that exist stay visible.
  const isSilent = ofServer === 'nothing';
  const hearsServers = useHearsServers();
  const { error, store } = useStoredChoice();

  // `choose` covers servers with support. The other branch gives its own haptic feedback and
  // stores the level on the phone, where a failure ends up in `error`.
  function chooseForServer(level: ServerNotificationLevel): void {
    if (isSupported) choose(WHOLE_SERVER, level);
    else {
      haptics.selection();
      store(() => saveServerNotificationSetting(serverId, { level }));
    }
  }

  // Choosing the level an agent already has takes it back. With levels `{ ben: 'all' }`, 'all' for
  // ben sends null and he follows the server again, while 'nothing' sends 'nothing'. Before the
  // levels are known nothing can match, so the choice is sent as it is.
  function chooseForAgent(agentId: string, level: ServerNotificationLevel): void {
    const isTakenBack = levels?.[agentId] === level;
    // Its row goes with its level.
    if (isTakenBack && agentId === asked) setAsked(null);
    choose(agentId, isTakenBack ? null : level);
  }

  // Support comes first: a supported server keeps 'levelsFooter' even when it is away, and the
  // note above tells of that. Without support, the footer depends on whether the server is online,
  // and 'agentsOffline' is the one text that goes through `awayText`.
  const footer = isSupported ? 'levelsFooter' : isOnline ? 'agentsUnsupported' : 'agentsOffline';
  return (
    <>
      {isSupported && !isOnline && (
        <Note tone="warn">{awayText('mobile.settings.notifications.serverAway')}</Note>
      )}
      <ToolsSection
        title={t('mobile.settings.notifications.whatYouHear')}
        error={error}
        footer={(footer === 'agentsOffline' ? awayText : t)(
          `mobile.settings.notifications.${footer}`,
        )}
      >
        <ControlRow
          title={t('mobile.settings.notifications.wholeServer')}
          subtitle={isSupported ? undefined : t('mobile.settings.notifications.thisPhoneOnly')}
          wraps
          trailing={
            <LevelSegments
              label={t('mobile.settings.notifications.wholeServer')}
              value={ofServer}
              disabled={isSupported ? !canChoose : !hearsServers}
              onSelect={chooseForServer}
            />
          }
        />
        {isSupported &&
          listed.map((agent) => (
            <AgentLevelRow
              key={agent.id}
              agent={agent}
              level={levels?.[agent.id] ?? null}
              ofServer={ofServer}
              disabled={!canChoose || isSilent}
              onSelect={(level) => chooseForAgent(agent.id, level)}
              switching={switching}
            />
          ))}
        {isSupported && isOnline && levels && !isSilent && others.length > 0 && (
          <AddAgentRow
            agents={others}
            isFirst={listed.length === 0}
            disabled={!canChoose}
            // Its own level begins with another one than the server's.
            onAdd={(agentId) => choose(agentId, ofServer === 'all' ? 'needs-me' : 'all')}
          />
        )}
      </ToolsSection>
      <MuteSection serverId={serverId} />
    </>
  );
}

/**
 * Muting is stored on this phone, so it needs no support from the server; the checks here choose
 * the footer and don't disable the row.
 */
function MuteSection({ serverId }: { serverId: string }) {
  const { t } = useText();
  const { canSetAgentNotificationLevel, canSendNotifications, isServerOnline } = useServerChecks(
    serverId,
    'canSetAgentNotificationLevel',
    'canSendNotifications',
    'isServerOnline',
  );
  const hearsServers = useHearsServers();
  const { error, store } = useStoredChoice();
  const scope = canSetAgentNotificationLevel ? 'scopeFooter' : 'serverFooter';
  // That the server can't send notifications is said only while it is online. When it is offline,
  // or can send them, the footer explains the scope instead.
  const footer = isServerOnline && !canSendNotifications ? 'serverUnsupported' : scope;
  return (
    <ToolsSection error={error} footer={t(`mobile.settings.notifications.${footer}`)}>
      <ServerMuteRow serverId={serverId} enabled={hearsServers} store={store} />
    </ToolsSection>
  );
}
