import { useQueryClient } from '@tanstack/react-query';
import type { EventRoutine, EventRoutineOwner } from '#/contracts/automation/event-routines';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { RoutineFields, RoutineRunFields } from '#/contracts/automation/routines';
import { parseDateTime } from '#/contracts/values/date-time-text';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { useRoutineList } from '#/features/agents/model/use-agent-records';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { putAnswer } from '#/shared/lib/query-client';
import {
  teamAgentRoutinesApi,
  teamChannelsApi,
} from '#/team-client/requests/channel-and-routine-apis';
import type { TeamApiFunction } from '#/team-client/requests/request-types';
import {
  findRoutine,
  isWebhookRoutine,
  type SavedRoutine,
  switchedEventRoutine,
} from './routine-form';

/** So far, the clocks of a phone and of its server may differ. */
export const CLOCKS_APART_MS = 60_000;

type Settings = {
  name: string;
  instruction: string;
  active: boolean;
  schedule: RoutineSchedule;
  timezone: string;
};

/** The older requests, which agents and channels have of their own. They know schedules alone. */
type PlainRequests = {
  create(settings: Settings): Promise<SavedRoutine>;
  update(routineId: string, changes: Partial<Settings>): Promise<SavedRoutine>;
  test(routineId: string): Promise<unknown>;
  remove(routineId: string): Promise<unknown>;
};

type Options = {
  owner: EventRoutineOwner;
  serverId: string;
  list: ReturnType<typeof useRoutineList<RoutineFields>>;
  /** Of the list of those with a schedule. */
  queryKey: readonly unknown[];
  plain: PlainRequests;
};

/**
 * The routines of an agent or a channel as its pages read and change them. The server tells them in two lists:
 * one of those with a schedule, and one of all, which only owners and admins get.
 */
export function useRoutineRecords({ owner, serverId, list, queryKey, plain }: Options) {
  const queryClient = useQueryClient();
  const { saveEventRoutine, testEventRoutine, deleteEventRoutine, sendRequest } =
    useMobileWorkspaceActions();
  const { routines, eventRoutines, eventsEnabled } = list;
  const eventsKey = [...queryKey, 'events'];

  const isIt =
    (routineId: string) =>
    ({ id }: SavedRoutine): boolean =>
      id === routineId;

  /** Both lists are read again; until then, they say what the server has just answered. */
  const refresh = () => queryClient.invalidateQueries({ queryKey });

  /** The list of all can be read: one routine that runs once makes it unreadable. */
  const knowsAll = !eventRoutines.isError;

  return {
    owner,
    serverId,
    list,
    knowsAll,
    find: (routineId: string): SavedRoutine | undefined =>
      findRoutine(routineId, routines.data, eventRoutines.data, knowsAll),

    async create(settings: Settings): Promise<SavedRoutine> {
      const saved = await plain.create(settings);
      void refresh();
      return saved;
    },

    async update(routineId: string, changes: Partial<Settings>): Promise<SavedRoutine> {
      const saved = await plain.update(routineId, changes);
      void refresh();
      return saved;
    },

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
      if (isWebhookRoutine(saved)) {
        await putAnswer<RoutineFields[]>(queryKey, (held) =>
          held?.filter(({ id }) => id !== saved.id),
        );
      }
      void refresh();
    },

    async forget(routineId: string): Promise<void> {
      const without = <Item extends SavedRoutine>(held: Item[] | undefined) =>
        held?.filter((routine) => routine.id !== routineId);
      await putAnswer<EventRoutine[]>(eventsKey, without);
      await putAnswer<RoutineFields[]>(queryKey, without);
      void refresh();
    },

    /** Pauses a routine, or lets it run again. All else stays as the server has it. */
    async setActive(routine: SavedRoutine, active: boolean): Promise<void> {
      if (isWebhookRoutine(routine)) {
        // It is saved as a whole, with what others may have changed since the list was read.
        const { data: latest } = await eventRoutines.refetch({ throwOnError: true });
        const { routine: saved } = await saveEventRoutine(
          switchedEventRoutine(latest?.find(isIt(routine.id)) ?? routine, active),
          serverId,
        );
        await putAnswer<EventRoutine[]>(eventsKey, (held) =>
          held?.map((other) => (other.id === saved.id ? saved : other)),
        );
      } else {
        await plain.update(routine.id, { active });
        await putAnswer<EventRoutine[]>(eventsKey, (held) =>
          held?.map((other) => (other.id === routine.id ? { ...other, active } : other)),
        );
      }
      void refresh();
    },

    test: (routine: SavedRoutine): Promise<unknown> =>
      isWebhookRoutine(routine)
        ? testEventRoutine({ id: routine.id, owner }, serverId)
        : plain.test(routine.id),

    /** Also false for one with a webhook, of which the server keeps no list of runs. */
    async hasTestSince(routine: SavedRoutine, time: number): Promise<boolean> {
      if (isWebhookRoutine(routine)) return false;
      const request: TeamApiFunction = (method, route, decode, body) =>
        sendRequest(serverId, method, route, decode, body);
      const which = { routineId: routine.id, limit: INPUT_LIMITS.routineRunsPage };
      const runs: RoutineRunFields[] =
        owner.kind === 'agent'
          ? await teamAgentRoutinesApi(request).listRoutineRuns({ ...which, agentId: owner.id })
          : await teamChannelsApi(request).listChannelRoutineRuns({
              ...which,
              channelId: owner.id,
            });
      return runs.some(
        // Older servers don't say where a run comes from that is not of the schedule.
        ({ kind, source = 'test', createdAt }) =>
          kind === 'manual' && source === 'test' && (parseDateTime(createdAt) ?? 0) >= time,
      );
    },

    remove: (routine: SavedRoutine): Promise<unknown> =>
      isWebhookRoutine(routine)
        ? deleteEventRoutine({ id: routine.id, owner }, serverId)
        : plain.remove(routine.id),
  };
}

export type RoutineRecords = ReturnType<typeof useRoutineRecords>;
