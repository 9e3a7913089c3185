/*
 * Draws the list rows through which the user gives single agents a notification level of their
 * own. One row shows an agent with a level control or, if its notifications are off, a chip that
 * turns them on; the other opens a sheet from which a further agent is picked. Neither row keeps a
 * level itself: a choice goes up through a callback, and the result comes back down as a prop.
 */
import { useState } from 'react';
import type { ServerNotificationLevel } from '#/contracts/hosts/notification-levels';
import { AgentFace } from '#/features/workspace/components/agent-face';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { ActionSheet } from '#/ui/blocks/sheet';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';
import type { TurnOnNotifications } from '../model/use-turn-on-notifications';
import { LevelSegments } from './level-segments';

export type AgentLevelRowProps = {
  agent: WorkspaceAgent;
  /** Null while the agent follows the server. */
  level: ServerNotificationLevel | null;
  /**
   * Goes to the segments as the inherited value, next to a `level` that is null for an agent
   * without one of its own.
   */
  ofServer: ServerNotificationLevel;
  /**
   * Concerns the level segments; the chip goes by `switching.canTurnOn` instead.
   */
  disabled: boolean;
  onSelect: (level: ServerNotificationLevel) => void;
  /** For an agent whose notifications are off for everyone. */
  switching: TurnOnNotifications;
};

/**
 * An explicit `false` in `agent.notifications` brings the chip. An agent where the field is
 * undefined gets the segments.
 */
export function AgentLevelRow({
  agent,
  level,
  ofServer,
  disabled,
  onSelect,
  switching,
}: AgentLevelRowProps) {
  const { t } = useText();
  return (
    <ControlRow
      leading={<AgentFace agent={agent} size={SIZES.avatarSmall} />}
      title={agent.name}
      subtitle={agent.title}
      wraps
      trailing={
        agent.notifications === false ? (
          <Chip
            label={t('mobile.settings.notifications.turnOn')}
            accessibilityLabel={t('mobile.settings.notifications.turnOnFor', { name: agent.name })}
            tone="pri"
            disabled={!switching.canTurnOn}
            onPress={() => switching.turnOn(agent.id)}
          />
        ) : (
          <LevelSegments
            label={agent.name}
            value={level}
            inherited={ofServer}
            inheritedHint={t('mobile.agent.notificationLevel.server')}
            disabled={disabled}
            onSelect={onSelect}
          />
        )
      }
    />
  );
}

export type AddAgentRowProps = {
  /** To choose from. */
  agents: readonly WorkspaceAgent[];
  /** No agent has a row yet. */
  isFirst: boolean;
  disabled: boolean;
  onAdd: (agentId: string) => void;
};

/**
 * `disabled` is handed to the sheet's actions as well as to the row, because it can turn true
 * while the sheet is already open.
 */
export function AddAgentRow({ agents, isFirst, disabled, onAdd }: AddAgentRowProps) {
  const { t } = useText();
  const [isOpen, setOpen] = useState(false);
  const title = t(
    `mobile.settings.notifications.${isFirst ? 'chooseAgent' : 'chooseAnotherAgent'}`,
  );
  return (
    <>
      <Row
        leading={<IconTile glyph={GLYPHS.plus} tone="run" />}
        title={title}
        wrap
        disabled={disabled}
        onPress={() => setOpen(true)}
      />
      <ActionSheet
        visible={isOpen}
        title={title}
        actions={agents.map(({ id, name }) => ({ key: id, label: name, disabled }))}
        onClose={() => setOpen(false)}
        onSelect={onAdd}
      />
    </>
  );
}
