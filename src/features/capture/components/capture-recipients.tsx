/*
 * Shows the agents of one server as toggle rows, with a last row that leaves the choice to the
 * app. It keeps no choice of its own: `useCaptureRecipients` holds it, and a toggled row goes back
 * to that hook. Without agents, a skeleton or a note takes the place of the list.
 */
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Avatar } from '#/ui/avatars/avatar';
import { Note } from '#/ui/blocks/cards';
import { List, SectionLabel } from '#/ui/blocks/list';
import { ToggleRow } from '#/ui/blocks/settings-rows';
import { Skeleton } from '#/ui/blocks/skeleton';
import type { useCaptureRecipients } from '../model/use-capture-recipients';

type Props = {
  server: WorkspaceServer;
  recipients: ReturnType<typeof useCaptureRecipients>;
  disabled: boolean;
};

/** Whom the note goes to. */
export function CaptureRecipients({ server, recipients, disabled }: Props) {
  const { t } = useText();
  // A view-only agent keeps its row, locked and marked as read-only, so the user can see why it
  // cannot be chosen.
  const { agents, isAny, isChosen, isViewOnly, toggle, toggleAny } = recipients;
  // Tells two empty lists apart: with the server in this set the note says that there are no
  // agents, without it that they are still awaited.
  const isListed = useServersWithAgents().has(server.id);
  // Skeleton rows promise that agents are coming, so they need a server that shows online or whose
  // first connection is pending.
  const isOnItsWay = !isListed && (showsOnline(server) || server.initialConnectionPending);
  return (
    <>
      <SectionLabel title={t('mobile.home.capture.sendTo')} />
      {agents.length === 0 && isOnItsWay && <Skeleton rows={3} />}
      {agents.length === 0 && !isOnItsWay && (
        <Note>{t(isListed ? 'mobile.personal.noAgents' : 'mobile.agent.home.waiting')}</Note>
      )}
      {agents.length > 0 && (
        <List>
          {agents.map((agent) => (
            <ToggleRow
              key={agent.id}
              leading={<AgentFace agent={agent} />}
              title={agent.name}
              subtitle={isViewOnly(agent.id) ? t('mobile.chat.readOnly') : agent.title.trim()}
              value={isChosen(agent)}
              disabled={disabled || isViewOnly(agent.id)}
              onChange={() => toggle(agent)}
            />
          ))}
          <ToggleRow
            leading={<Avatar id="any-agent" label={t('mobile.home.capture.anyAgent')} symbol="*" />}
            title={t('mobile.home.capture.anyAgent')}
            subtitle={t('mobile.home.capture.anyAgentDetail')}
            value={isAny}
            disabled={disabled}
            onChange={toggleAny}
          />
        </List>
      )}
    </>
  );
}
