import { randomUUID } from 'node:crypto';
import type {
  EventRoutine,
  EventRoutineOwner,
  EventRoutineRun,
  EventRoutineTrigger,
  EventRoutineTriggerInput,
  SaveEventRoutineResult,
} from '#/contracts/automation/event-routines';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { RoutineInputError } from '#/features/schedules/model/routine-input-error';
import {
  nextRoutineOccurrence,
  validateRoutineSchedule,
} from '#/features/schedules/model/routine-schedule';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';
import { ROUTINES } from '../../sample/routines';
import { day, timeText } from '../../sample/script';
import { leaveTraces } from './routine-traces';

export type RoutineDraft = Pick<EventRoutine, 'name' | 'instruction' | 'active' | 'timezone'> &
  Partial<Pick<EventRoutine, 'limitPolicy' | 'missedPolicy'>> & {
    trigger: EventRoutineTriggerInput;
  };

const TIMEZONE = 'Europe/Berlin';
const SAMPLE_TIMES = {
  createdAt: timeText(day(40, '10:00')),
  updatedAt: timeText(day(40, '10:00')),
};

const isOwnedBy =
  (owner: EventRoutineOwner) =>
  ({ owner: { kind, id } }: EventRoutine) =>
    kind === owner.kind && id === owner.id;

/** What agents and channels do again and again, and what came of it. */
export class Routines {
  readonly #routines: EventRoutine[] = [];
  /** The latest first, by the routine. */
  readonly #runs = new Map<string, EventRoutineRun[]>();

  constructor(private readonly host: HostState) {
    for (const { runs = [], ...members } of ROUTINES[host.content.name] ?? []) {
      const routine = {
        active: true,
        timezone: TIMEZONE,
        ...SAMPLE_TIMES,
        ...structuredClone(members),
      };
      this.#routines.push(routine);
      this.#runs.set(
        routine.id,
        runs.map((run) => ({ ...newRun(routine, run.scheduledFor), kind: 'scheduled', ...run })),
      );
    }
  }

  of(owner: EventRoutineOwner): EventRoutine[] {
    return this.#routines.filter(isOwnedBy(owner));
  }

  find(owner: EventRoutineOwner, routineId: string): EventRoutine {
    const routine = this.of(owner).find(({ id }) => id === routineId);
    return existing(routine, 'The routine is no longer there.');
  }

  add(owner: EventRoutineOwner, draft: RoutineDraft): SaveEventRoutineResult {
    if (this.of(owner).length >= INPUT_LIMITS.agentRoutines) {
      throw new Refusal(409, 'There is no room for another routine. Delete one first.');
    }
    check(draft);
    const { trigger, ...members } = draft;
    const id = randomUUID();
    const times = { createdAt: now(), updatedAt: now() };
    const routine = { id, owner, ...members, trigger: triggerOf(id, trigger), ...times };
    this.#routines.push(routine);
    this.#tellChange(owner);
    return { routine, secret: trigger.kind === 'webhook' ? newSecret() : null };
  }

  change(
    owner: EventRoutineOwner,
    routineId: string,
    { trigger, ...changes }: Partial<RoutineDraft>,
  ): SaveEventRoutineResult {
    const routine = this.find(owner, routineId);
    const isNewWebhook = trigger?.kind === 'webhook' && routine.trigger.kind !== 'webhook';
    const changed = {
      ...routine,
      ...changes,
      ...(trigger && { trigger: triggerOf(routineId, trigger, routine.trigger) }),
    };
    check(changed);
    Object.assign(routine, changed, { updatedAt: now() });
    this.#tellChange(owner);
    return { routine, secret: isNewWebhook ? newSecret() : null };
  }

  remove(owner: EventRoutineOwner, routineId: string): void {
    this.#routines.splice(this.#routines.indexOf(this.find(owner, routineId)), 1);
    this.#runs.delete(routineId);
    this.#tellChange(owner);
  }

  runs(owner: EventRoutineOwner, routineId: string, limit: number): EventRoutineRun[] {
    this.find(owner, routineId);
    return (this.#runs.get(routineId) ?? []).slice(0, limit);
  }

  /** Runs it now, to its end unless told otherwise. */
  run(
    owner: EventRoutineOwner,
    routineId: string,
    members: Partial<Pick<EventRoutineRun, 'source' | 'status' | 'kind'>> = { source: 'test' },
  ): EventRoutineRun {
    const routine = this.find(owner, routineId);
    const run: EventRoutineRun = { ...newRun(routine), ...members };
    Object.assign(run, leaveTraces(this.host, owner, run));
    this.#runs.set(routineId, [run, ...(this.#runs.get(routineId) ?? [])]);
    this.#tellChange(owner);
    return run;
  }

  #tellChange({ kind, id }: EventRoutineOwner): void {
    if (kind === 'agent') this.host.tell({ type: 'routines-changed', agentId: id });
    else this.host.tell({ type: 'channel-routines-changed', channelId: id });
  }
}

export const nextRunAt = ({ timezone }: EventRoutine, schedule: unknown): string =>
  new Date(nextRoutineOccurrence(schedule, timezone, Date.now())).toISOString();

export const newSecret = (): string => `whsec_${randomUUID().replaceAll('-', '')}`;

function check({ name, instruction, trigger, timezone }: RoutineDraft): void {
  if (!name.trim()) throw new Refusal(400, 'Give the routine a name.');
  if (!instruction.trim()) throw new Refusal(400, 'Write down what is to be done.');
  if (trigger.kind !== 'schedule') return;
  try {
    validateRoutineSchedule(trigger.schedule, timezone);
  } catch (error) {
    throw error instanceof RoutineInputError ? new Refusal(400, error.message) : error;
  }
}

/** The address of a webhook stays, whatever else is changed. */
function triggerOf(
  routineId: string,
  trigger: EventRoutineTriggerInput,
  earlier?: EventRoutineTrigger,
): EventRoutineTrigger {
  if (trigger.kind !== 'webhook') return trigger;
  const address = earlier?.kind === 'webhook' && earlier.url;
  return { ...trigger, url: address || `https://hooks.example/${routineId}` };
}

function newRun(
  { id: routineId, name, instruction }: EventRoutine,
  scheduledFor = now(),
): EventRoutineRun {
  return {
    id: randomUUID(),
    routineId,
    triggerId: `${routineId}-trigger`,
    kind: 'manual',
    scheduledFor,
    routineName: name,
    instruction,
    status: 'succeeded',
    error: null,
    deliveryId: null,
    requestMessageId: null,
    createdAt: scheduledFor,
    updatedAt: scheduledFor,
  };
}
