/*
 * Draws a link row that names the notification level in force for one agent and opens the page
 * where it is chosen.
 */
import type { ReactNode } from 'react';
import { NOTIFICATION_LEVEL_KEYS } from '#/features/notifications/model/notification-level-keys';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { useAgentNotificationLevel } from '../model/use-agent-notification-level';
import { agentPageHref } from '../model/use-agent-page';

type Props = { agent: WorkspaceAgent; leading?: ReactNode };

/** Tells which notifications the user gets from an agent, and leads to where that is chosen. */
export function AgentNotificationLevelRow({ agent, leading }: Props) {
  const { t } = useText();
  const { isKnown, own, ofServer } = useAgentNotificationLevel(agent.id, agent.serverId);
  // The order of the cases sets what wins: nothing is said before the levels are known, then a
  // switch-off for everyone beats the user's own level, and that beats the server's. With `own`
  // empty, the server's level is named inside a text that marks it as such.
  const subtitle = () => {
    if (!isKnown) return undefined;
    if (agent.notifications === false) return t('mobile.settings.notifications.offForEveryone');
    if (own) return t(NOTIFICATION_LEVEL_KEYS[own]);
    const level = t(NOTIFICATION_LEVEL_KEYS[ofServer]);
    return t('mobile.agent.notificationLevel.serverValue', { level });
  };
  return (
    <LinkRow
      title={t('mobile.agent.notificationLevel.title')}
      subtitle={subtitle()}
      leading={leading}
      href={agentPageHref(agent, 'notifications')}
    />
  );
}
