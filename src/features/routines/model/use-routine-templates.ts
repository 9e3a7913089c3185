/*
 * Adds a ready-made routine to an agent and tells how that went. `add` notes which template is on
 * its way, sends it through `run`, keeps the outcome if the routine is there, and then marks the
 * cached lists as outdated. A call while one is busy does nothing.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { PersonalRoutineId } from '#/contracts/personal-assistant';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useChange } from '#/shared/lib/use-change';
import {
  addRoutineTemplate,
  hasRoutineTemplate,
  type TemplateOutcome,
} from '../api/add-routine-template';

/** Gives an agent ready-made routines, one at a time. `isWanted` is asked just before one is made. */
export function useRoutineTemplates(
  agent: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  isWanted?: () => boolean,
) {
  const { id, serverId } = agent;
  const actions = useMobileWorkspaceActions();
  const scope = useQueryScope();
  const queryClient = useQueryClient();
  const { run, isBusy, error } = useChange();
  const [adding, setAdding] = useState<PersonalRoutineId | null>(null);
  const [outcome, setOutcome] = useState<TemplateOutcome | null>(null);
  return {
    /** The one that is on its way. */
    adding: isBusy ? adding : null,
    outcome,
    error,
    async add(templateId: PersonalRoutineId): Promise<void> {
      if (isBusy) return;
      setAdding(templateId);
      setOutcome(null);
      // Stands if `send` throws before it has a result but `hasHappened` finds the routine: the
      // outcome is then 'added'. Otherwise the answer replaces it, and a null one makes `isFelt`
      // false and leaves no outcome to show.
      let result: TemplateOutcome | null = 'added';
      const send = async () => {
        result = await addRoutineTemplate(templateId, agent, actions, isWanted);
      };
      const isThere = await run(send, {
        failed: 'mobile.personal.routines.failed',
        hasHappened: () => hasRoutineTemplate(templateId, agent, actions),
        isFelt: () => result !== null,
      });
      if (isThere) setOutcome(result);
      // Done whether or not `isThere` holds. The second key names no range, so it matches the
      // server's calendars of all ranges.
      const outdated = [
        queryKeys.agentRecord(scope, serverId, id, 'routines'),
        queryKeys.serverRoutines(scope, serverId),
      ];
      for (const queryKey of outdated) void queryClient.invalidateQueries({ queryKey });
    },
  };
}

export type RoutineTemplateAdder = ReturnType<typeof useRoutineTemplates>;
