import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { MarketplaceSkillDetail } from '#/contracts/marketplace/marketplace-skills';
import { agentSkillsQuery } from '#/features/agents/model/agent-skills-query';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { haptics } from '#/shared/lib/haptics';
import { readAgain } from '#/shared/lib/query-client';
import { useChange } from '#/shared/lib/use-change';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';

type Options = {
  serverId: string;
  /** Undefined until it is known. */
  skill: MarketplaceSkillDetail | undefined;
  /** This very version, and not the latest. */
  pinned: boolean;
};

/** Gives a skill to the agents that the user chooses, one after another, until one can't have it. */
export function useSkillAdding({ serverId, skill, pinned }: Options) {
  const { installAgentSkill, installPinnedAgentSkill, loadAgentSkills } =
    useMobileWorkspaceActions();
  const scope = useQueryScope();
  const queryClient = useQueryClient();
  const { run, error } = useChange();
  /** In the order of choosing. */
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const { isBusy: isAdding, run: once } = useOneAtATime();

  const addTo = (agentId: string, { id: skillId, versionId, version }: MarketplaceSkillDetail) =>
    run(
      () => {
        const install = pinned ? installPinnedAgentSkill : installAgentSkill;
        return install({ agentId, skillId, versionId }, serverId);
      },
      {
        failed: 'mobile.marketplace.installFailed',
        about: agentId,
        answerMs: LONG_WORK_MS,
        async hasHappened() {
          const query = agentSkillsQuery(scope, serverId, agentId, true, loadAgentSkills);
          return !!(await readAgain(query))?.some(
            (one) =>
              one.skillId === skillId &&
              (pinned ? one.installedVersion === version : one.installedVersion >= version),
          );
        },
        // The user feels how it ends, not each agent.
        isFelt: (end) => end === 'error',
      },
    );

  return {
    chosen,
    isAdding,
    error,
    toggle(agentId: string): void {
      haptics.selection();
      setChosen((ids) =>
        ids.includes(agentId) ? ids.filter((id) => id !== agentId) : [...ids, agentId],
      );
    },
    /**
     * Takes those of the chosen who don't have it yet. True once all of them do; whoever can't have it stays
     * chosen.
     */
    async add(agentIds: readonly string[]): Promise<boolean> {
      if (!skill) return false;
      const addToAll = async () => {
        for (const agentId of agentIds) {
          if (!(await addTo(agentId, skill))) throw new Error('An agent did not get the skill.');
          setChosen((ids) => ids.filter((id) => id !== agentId));
          void queryClient.invalidateQueries({
            queryKey: queryKeys.agentInfo(scope, serverId, agentId),
          });
        }
      };
      let haveAll = false;
      await once(async () => {
        try {
          const properties = { entity: 'skill', action: 'install' };
          await mobileAnalytics.operation('marketplace_action', properties, addToAll);
          haptics.notification();
          haveAll = true;
        } catch {
          // `error` tells why.
        }
      });
      return haveAll;
    },
  };
}
