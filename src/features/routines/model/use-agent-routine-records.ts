import { useQueryClient } from '@tanstack/react-query';
import type { EventRoutine } from '#/contracts/automation/event-routines';
import type { Routine } from '#/contracts/automation/routines';
import { useAgentRoutines } from '#/features/agents/model/use-agent-records';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { putAnswer } from '#/shared/lib/query-client';
import { isWebhookRoutine, type SavedRoutine, switchedEventRoutine } from './routine-form';

/**
 * The routines of an agent as its pages read and change them. The server tells them in two lists: one of those
 * with a schedule, and one of all, which only owners and admins get.
 */
export function useAgentRoutineRecords(
  agent: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  available: boolean,
) {
  const { id: agentId, serverId } = agent;
  const scope = useQueryScope();
  const queryClient = useQueryClient();
  const { saveEventRoutine, updateAgentRoutine } = useMobileWorkspaceActions();
  const list = useAgentRoutines(agent, available);
  const { routines, eventRoutines, eventsEnabled } = list;
  const routinesKey = queryKeys.agentRecord(scope, serverId, agentId, 'routines');
  const eventsKey = queryKeys.agentEventRoutines(scope, serverId, agentId);

  const isIt =
    (routineId: string) =>
    ({ id }: SavedRoutine): boolean =>
      id === routineId;
  const find = (
    routineId: string,
    scheduled: readonly Routine[] | undefined,
    all: readonly EventRoutine[] | undefined,
  ): SavedRoutine | undefined => all?.find(isIt(routineId)) ?? scheduled?.find(isIt(routineId));

  /** Both lists are read again; until then, they say what the server has just answered. */
  const refresh = () => queryClient.invalidateQueries({ queryKey: routinesKey });

  return {
    list,
    find: (routineId: string) => find(routineId, routines.data, eventRoutines.data),

    /** The list of all can be read: one routine that runs once makes it unreadable. */
    knowsAll: eventsEnabled && !eventRoutines.isError,

    /** Throws when the server can't tell; where only a list of all would do, also when that is missing. */
    async readAll(needsAll = false): Promise<SavedRoutine[]> {
      const [scheduled, all] = await Promise.all([
        routines.refetch({ throwOnError: true }),
        eventsEnabled ? eventRoutines.refetch({ throwOnError: needsAll }) : null,
      ]);
      const known = all?.isSuccess ? all.data : [];
      return [
        ...known,
        ...(scheduled.data ?? []).filter(({ id }) => !known.some((other) => other.id === id)),
      ];
    },

    async keep(saved: EventRoutine): Promise<void> {
      await putAnswer<EventRoutine[]>(eventsKey, (held) => {
        if (!held?.some(isIt(saved.id))) return held && [...held, saved];
        return held.map((routine) => (routine.id === saved.id ? saved : routine));
      });
      void refresh();
    },

    async forget(routineId: string): Promise<void> {
      const without = <Item extends SavedRoutine>(held: Item[] | undefined) =>
        held?.filter((routine) => routine.id !== routineId);
      await putAnswer<EventRoutine[]>(eventsKey, without);
      await putAnswer<Routine[]>(routinesKey, without);
      void refresh();
    },

    /** Pauses a routine, or lets it run again. All else stays as the server has it. */
    async setActive(routine: SavedRoutine, active: boolean): Promise<void> {
      if (isWebhookRoutine(routine)) {
        const { routine: saved } = await saveEventRoutine(
          switchedEventRoutine(routine, active),
          serverId,
        );
        await putAnswer<EventRoutine[]>(eventsKey, (held) =>
          held?.map((other) => (other.id === saved.id ? saved : other)),
        );
      } else {
        await updateAgentRoutine({ agentId, routineId: routine.id, active }, serverId);
        await putAnswer<EventRoutine[]>(eventsKey, (held) =>
          held?.map((other) => (other.id === routine.id ? { ...other, active } : other)),
        );
      }
      void refresh();
    },
  };
}

export type AgentRoutineRecords = ReturnType<typeof useAgentRoutineRecords>;
