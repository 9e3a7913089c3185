/*
 * Lays the user's pending choices over the skill list that the query holds, so a switch moves
 * before the server answers. Both changes go through one shared runner with the skill id as their
 * mark, which lets different skills change side by side. After a successful call the cached list
 * is edited in place, and the checks passed to the runner read the list anew.
 */
import { useState } from 'react';
import { type InstalledSkill, isSkillEnabled } from '#/contracts/marketplace/skills';
import type { useAgentSkills } from '#/features/agents/model/use-agent-records';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { putAnswer } from '#/shared/lib/query-client';
import { useChange } from '#/shared/lib/use-change';

type Skills = InstalledSkill[] | null;

/** Turns skills of an agent on and off and removes them, several side by side. */
export function useSkillChanges(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  { skills, queryKey }: ReturnType<typeof useAgentSkills>,
) {
  const { t } = useText();
  const { setAgentSkillEnabled, uninstallAgentSkill } = useMobileWorkspaceActions();
  const { run, isBusyWith, error } = useChange();
  // What the user has chosen shows at once, and until the server has answered.
  const [chosen, setChosen] = useState<ReadonlyMap<string, boolean>>(new Map());
  // A failed read throws instead of handing back older data; a null list counts as empty.
  const readAll = async () => (await skills.refetch({ throwOnError: true })).data ?? [];
  return {
    error,
    isBusyWith,
    // A pending choice wins even when it is false, since only a missing entry falls through to the
    // list.
    isOn: (skill: InstalledSkill) => chosen.get(skill.skillId) ?? isSkillEnabled(skill),
    // Both kinds of change mark the skill busy, but only switching puts it in the chosen map. Busy
    // without a choice therefore means removal.
    isRemoving: ({ skillId }: InstalledSkill) => isBusyWith(skillId) && !chosen.has(skillId),

    async setEnabled({ skillId, name }: InstalledSkill, enabled: boolean): Promise<void> {
      // A second tap on the same skill is dropped before it can vibrate or alter the pending
      // choice.
      if (isBusyWith(skillId)) return;
      haptics.selection();
      // Copies the map, because React needs a new object to notice the change, and starts from the
      // latest one so that choices for other skills survive.
      setChosen((others) => new Map(others).set(skillId, enabled));
      const change = async () => {
        const saved = await setAgentSkillEnabled({ agentId, skillId, enabled }, serverId);
        await putAnswer<Skills>(queryKey, (held) =>
          // The answer may leave out that a skill is on.
          held?.map((one) => (one.skillId === skillId ? { ...one, enabled, ...saved } : one)),
        );
      };
      await run(change, {
        failed: enabled ? 'mobile.agent.skill.enableFailed' : 'mobile.agent.skill.disableFailed',
        failedParams: { name },
        about: skillId,
        hasHappened: async () =>
          (await readAll()).some(
            (one) => one.skillId === skillId && isSkillEnabled(one) === enabled,
          ),
        reread: skills.refetch,
      });
      // Comes after the run, when a successful change is already in the cached list; dropped
      // earlier, the switch would jump back for a moment. After a failure the switch falls back to
      // what the list says.
      setChosen((others) => new Map([...others].filter(([other]) => other !== skillId)));
    },

    async uninstall({ skillId, name, state }: InstalledSkill): Promise<void> {
      // Decides both the wording of the question and whether the request carries removeModified.
      const isModified = state === 'modified';
      const isSure = await askFirst({
        title: t('mobile.agent.skill.uninstallTitle', { name }),
        body: t(
          isModified
            ? 'mobile.agent.skill.uninstallModifiedBody'
            : 'mobile.agent.skill.uninstallBody',
        ),
        yes: t('mobile.agent.skill.uninstall'),
      });
      if (!isSure) return;
      const remove = async () => {
        const skill = { agentId, skillId };
        await uninstallAgentSkill(
          isModified ? { ...skill, removeModified: true } : skill,
          serverId,
        );
        await putAnswer<Skills>(queryKey, (held) => held?.filter((one) => one.skillId !== skillId));
      };
      await run(remove, {
        failed: 'mobile.agent.skill.uninstallFailed',
        failedParams: { name },
        about: skillId,
        isGone: async () => !(await readAll()).some((one) => one.skillId === skillId),
      });
    },
  };
}
