/*
 * Draws an agent's installed skills, with a switch and a menu for those that the user may change.
 * Rows report to the list, and the list passes the wish on to the changes object of its caller,
 * which also tells what is on, busy or being removed. One menu serves all rows: opening it sets a
 * target, and its title, labels and actions follow from that. A new skill is not made here but
 * asked for in the agent's chat.
 */
import { memo } from 'react';
import {
  type InstalledSkill,
  isFolderSkill,
  SKILL_CREATION_REQUEST,
} from '#/contracts/marketplace/skills';
import { useChatHandover } from '#/features/chat/model/use-chat-handover';
import { foreignLabel } from '#/features/message-content/model/hidden-signs';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { joinFacts } from '#/shared/lib/join-facts';
import { useRowMenu } from '#/shared/lib/use-row-menu';
import { Chip, Toggle } from '#/ui/blocks/controls';
import { List, Row } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { ActionSheet } from '#/ui/blocks/sheet';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { useSkillChanges } from '../model/use-skill-changes';

/** Asks the agent itself to help with a new skill, in its chat. */
export function CreateSkillAction({ agent }: { agent: Pick<WorkspaceAgent, 'id' | 'serverId'> }) {
  const { t } = useText();
  const handOver = useChatHandover();
  const create = () => {
    haptics.impact('light');
    // Names the server along with the agent, as an id alone may exist on two servers.
    handOver({ serverId: agent.serverId, agentId: agent.id, text: SKILL_CREATION_REQUEST });
  };
  return <IconButton glyph={GLYPHS.plus} label={t('mobile.agent.skill.create')} onPress={create} />;
}

type Props = {
  skills: readonly InstalledSkill[];
  changes: ReturnType<typeof useSkillChanges>;
  /** The user may change the skills of this agent. */
  manage: boolean;
  /** The server can be asked now. */
  available: boolean;
};

export function AgentSkills({ skills, changes, manage, available }: Props) {
  const { t } = useText();
  // The menu finds its skill by skillId, the same id that keys the rows.
  const menu = useRowMenu(skills, ({ skillId }) => skillId);
  const { target } = menu;
  // Worked out once for both the menu's label and its action, so that the entry does what it says:
  // a target that is on reads as turn off, and choosing it passes false.
  const isTargetOn = target !== null && changes.isOn(target);
  // Keeps the handler steady for the memoised rows, which would otherwise all render again
  // whenever one of them changes.
  const setEnabled = useLatestCallback(changes.setEnabled);
  const name = target?.name ?? '';
  return (
    <>
      <List grouped>
        {skills.length === 0 && <Row title={t('mobile.agent.info.noSkills')} />}
        {skills.map((skill) => (
          <SkillRow
            key={skill.skillId}
            skill={skill}
            isOn={changes.isOn(skill)}
            isRemoving={changes.isRemoving(skill)}
            isManaged={manage && !isFolderSkill(skill)}
            disabled={!available || changes.isBusyWith(skill.skillId)}
            onOpen={menu.open}
            onEnabledChange={setEnabled}
          />
        ))}
      </List>
      <ActionSheet
        visible={menu.isOpen}
        onClose={menu.close}
        title={name}
        actions={[
          {
            key: 'toggle',
            label: t(
              isTargetOn ? 'mobile.agentPage.skills.turnOff' : 'mobile.agentPage.skills.turnOn',
              { name },
            ),
          },
          {
            key: 'uninstall',
            label: t('mobile.agent.skill.uninstallNamed', { name }),
            glyph: GLYPHS.trash3,
            destructive: true,
          },
        ]}
        onSelect={(key) => {
          // The sheet is drawn even while no row has been chosen, so the target can be null here.
          if (!target) return;
          // Every key but 'toggle' ends in uninstall. A further action in the sheet needs a branch
          // of its own here, or it would remove the skill.
          void (key === 'toggle'
            ? changes.setEnabled(target, !isTargetOn)
            : changes.uninstall(target));
        }}
      />
    </>
  );
}

type RowProps = {
  skill: InstalledSkill;
  /** As the user has chosen, which the server may not know yet. */
  isOn: boolean;
  /**
   * Replaces the switch with a label that says so, even where the user may change the skill.
   */
  isRemoving: boolean;
  /** The user may change this skill. */
  isManaged: boolean;
  /**
   * Covers a server that can't be asked as well as a change to this very skill that is still under
   * way; other rows stay usable during the latter.
   */
  disabled: boolean;
  /**
   * Reached just for managed skills. A folder skill never is one, so its row has no press action
   * and shows its state as a chip.
   */
  onOpen: (skill: InstalledSkill) => void;
  onEnabledChange: (skill: InstalledSkill, enabled: boolean) => void;
};

const SkillRow = memo(function SkillRow({
  skill,
  isOn,
  isRemoving,
  isManaged,
  disabled,
  onOpen,
  onEnabledChange,
}: RowProps) {
  const { t } = useText();
  // Used by the chip alone, where no switch shows the state. While a skill is being removed, the
  // chip says that instead and loses its 'ok' tone.
  const state = t(isOn ? 'mobile.agentPage.skills.on' : 'mobile.agentPage.skills.off');
  return (
    <ControlRow
      title={skill.name}
      subtitle={skillLine(t, skill)}
      leading={<IconTile glyph={GLYPHS.layers} />}
      trailing={
        isManaged && !isRemoving ? (
          <Toggle
            label={skill.name}
            value={isOn}
            disabled={disabled}
            onChange={(enabled) => onEnabledChange(skill, enabled)}
          />
        ) : (
          <Chip
            label={isRemoving ? t('mobile.agent.skill.uninstalling') : state}
            tone={isOn && !isRemoving ? 'ok' : 'default'}
          />
        )
      }
      disabled={disabled}
      onPress={isManaged ? () => onOpen(skill) : undefined}
    />
  );
});

/** Skills are described to agents, at any length: the next ones have to stay in sight. */
const LONGEST_DESCRIPTION = 160;

/** What a skill does, where it is from, and what is the matter with it. */
function skillLine(t: TextBundle['t'], skill: InstalledSkill): string {
  const { description = '', location, installedVersion, availableVersion, state } = skill;
  // The description is foreign text, so it passes through foreignLabel with the limit above before
  // it gets into the row.
  const purpose = foreignLabel(description, LONGEST_DESCRIPTION);
  // A folder skill is told by its place, or by a general text if it has none. Others show their
  // version: an installedVersion of 1.2.0 becomes v1.2.0.
  const source = isFolderSkill(skill)
    ? location || t('mobile.agent.skill.workspaceFolder')
    : `v${installedVersion}`;
  // All texts are built first and the state then picks one. The state 'installed' picks undefined,
  // as nothing is the matter. A new state needs an entry here, or it would go unmentioned too.
  const matter = {
    installed: undefined,
    'update-available': t('mobile.agent.skill.updateAvailable', { version: availableVersion }),
    'needs-repair': t('mobile.agent.skill.needsRepair'),
    modified: t('mobile.agent.skill.modified'),
  }[state];
  return joinFacts(purpose, source, matter);
}
