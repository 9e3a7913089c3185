/*
 * Offers copying the id, duplicating, hiding and deleting for one agent. Each row has its own
 * condition, built from whether the agent's server is active, whether the agent is view-only and
 * whether it is built in. `useHiding` works out which step, if any, `HidingRow` offers.
 */
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useChange } from '#/shared/lib/use-change';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { isBuiltInAgentId } from '../model/built-in-agents';
import { copyId, useAgentActions } from '../model/use-agent-actions';
import { useLeaveAgent } from '../model/use-leave-agent';

type Props = { agent: WorkspaceAgent; available: boolean };

/** What is done with an agent as a whole. Only agents of the active server can be changed here. */
export function AgentActions({ agent, available }: Props) {
  const { t } = useText();
  const { id, serverId } = agent;
  const isOnActive = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id === serverId);
  // The hook stands first on purpose: behind `isOnActive &&` it would be skipped for other
  // servers, and React needs the same hooks on each render.
  const mayChange = !useAgentViewOnly(serverId, id) && isOnActive;
  const { duplicate, remove } = useAgentActions(useChange().run);
  const leave = useLeaveAgent();
  const hiding = useHiding(agent);
  // Copying the id needs no rights. Hiding needs the active server but not `mayChange`, so a
  // view-only agent can be hidden too. `available` turns off duplicating and deleting without
  // taking their rows away.
  return (
    <>
      <SectionLabel title={t('mobile.agent.menu.more')} />
      <List>
        <Row
          title={t('mobile.agent.menu.copyId')}
          subtitle={id}
          leading={<IconTile glyph={GLYPHS.clipboard} />}
          onPress={() => copyId(id)}
        />
        {mayChange && (
          <Row
            title={t('mobile.agent.menu.duplicate')}
            leading={<IconTile glyph={GLYPHS.filePlus} />}
            disabled={!available}
            onPress={() => duplicate(agent)}
          />
        )}
        {isOnActive && hiding && <HidingRow agent={agent} step={hiding} />}
        {mayChange && !isBuiltInAgentId(id) && (
          <DestructiveRow
            title={t('common.delete')}
            disabled={!available}
            onPress={async () => {
              // Leaves only once the removal has reported success; otherwise the user stays with
              // the agent.
              if (await remove(agent)) leave(agent);
            }}
          />
        )}
      </List>
    </>
  );
}

type HidingStep = 'hide' | 'show';

/** What can be done about its place in the user's chats. */
function useHiding({ id, serverId }: WorkspaceAgent): HidingStep | null {
  // Id and server must both match, so a hidden agent with the same id on another server doesn't
  // count.
  const isHidden = useMobileWorkspaceSelector(({ hiddenAgents }) =>
    hiddenAgents.some((hidden) => hidden.id === id && hidden.serverId === serverId),
  );
  const canShow = useMobileWorkspaceSelector(({ canUnhideAgent }) => canUnhideAgent(id, serverId));
  // A hidden agent that can't be shown again gets null, and so no row at all.
  if (isHidden) return canShow ? 'show' : null;
  // Built-in agents can't be hidden from here, though one that is already hidden may still be
  // shown by the line above.
  return isBuiltInAgentId(id) ? null : 'hide';
}

type HidingRowProps = { agent: WorkspaceAgent; step: HidingStep };

/** Takes the agent out of the user's chats, or brings it back. */
function HidingRow({ agent: { id, serverId }, step }: HidingRowProps) {
  const { t } = useText();
  const { hideAgent, unhideAgent } = useMobileWorkspaceActions();
  const isHidden = step === 'show';
  return (
    <Row
      title={t(isHidden ? 'mobile.agent.hidden.show' : 'mobile.agent.menu.hide')}
      leading={<IconTile glyph={isHidden ? GLYPHS.eye : GLYPHS.noEntry} />}
      onPress={() => {
        // Both calls take the server along with the id, the same pair that `useHiding` compares.
        if (isHidden) unhideAgent(id, serverId);
        else hideAgent(id, serverId);
        haptics.impact();
      }}
    />
  );
}
