import type { EventRoutine, EventRoutineRun } from '#/contracts/automation/event-routines';
import type { RoutineFields, RoutineRun } from '#/contracts/automation/routines';
import type { ChannelRoutineRun } from '#/contracts/channels/channels';
import { nextRunAt } from './routines';

// The older routes of agents and channels know only routines with a schedule.

export function scheduled({ owner, trigger, ...members }: EventRoutine): RoutineFields[] {
  if (trigger.kind !== 'schedule') return [];
  const { id: routineId, createdAt, updatedAt } = members;
  const { schedule } = trigger;
  return [
    {
      ...members,
      trigger: {
        id: `${routineId}-trigger`,
        routineId,
        schedule,
        nextRunAt: nextRunAt({ owner, trigger, ...members }, schedule),
        createdAt,
        updatedAt,
      },
    },
  ];
}

export const agentRun = (agentId: string, run: EventRoutineRun): RoutineRun => ({
  ...run,
  agentId,
  deliveryId: run.deliveryId ?? null,
});

export const channelRun = (channelId: string, run: EventRoutineRun): ChannelRoutineRun => ({
  ...run,
  channelId,
  requestMessageId: run.requestMessageId ?? null,
  status: run.status === 'interrupted' ? 'cancelled' : run.status,
});
