/*
 * Fits the shared routine hook to one agent. The agent's list query and cache key go in together
 * with four requests that already carry its id and server, so the shared hook needs only routine
 * ids and settings. It turns to these requests for routines without a webhook and sends the others
 * through its own event requests.
 */
import { useAgentRoutines } from '#/features/agents/model/use-agent-records';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useRoutineRecords } from './use-routine-records';

/** The routines of an agent as its pages read and change them. */
export function useAgentRoutineRecords(
  agent: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  available: boolean,
) {
  const { id: agentId, serverId } = agent;
  const scope = useQueryScope();
  const { createAgentRoutine, updateAgentRoutine, testAgentRoutine, deleteAgentRoutine } =
    useMobileWorkspaceActions();
  return useRoutineRecords({
    owner: { kind: 'agent', id: agentId },
    serverId,
    list: useAgentRoutines(agent, available),
    queryKey: queryKeys.agentRecord(scope, serverId, agentId, 'routines'),
    plain: {
      create: (settings) => createAgentRoutine({ agentId, ...settings }, serverId),
      // Passes on just the fields in `changes`: pausing a routine sends `active` alone.
      update: (routineId, changes) =>
        updateAgentRoutine({ agentId, routineId, ...changes }, serverId),
      test: (routineId) => testAgentRoutine(agentId, routineId, serverId),
      remove: (routineId) => deleteAgentRoutine(agentId, routineId, serverId),
    },
  });
}
