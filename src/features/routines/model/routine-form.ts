import type {
  EventRoutine,
  EventRoutineOwner,
  EventRoutineTriggerInput,
} from '#/contracts/automation/event-routines';
import { isRoutineSchedule, type RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { RoutineFields, RoutineMissedPolicy } from '#/contracts/automation/routines';
import { isSame } from '#/shared/lib/form-rules';
import type { SaveEventRoutineInput } from '#/team-client/team-admin/event-routine-requests';
import {
  type EventFilterDraft,
  eventFilterDraftsValid,
  eventFiltersFromDrafts,
  filterDrafts,
} from './event-filter-drafts';
import {
  type RoutineScheduleDraft,
  routineDraftProblemCode,
  routineScheduleFromDraft,
  routineScheduleToDraft,
} from './routine-schedule-draft';

// What the forms of all routines have in common, those of agents and those of channels.

/** The same routine may come from the list of scheduled ones or from that of all, which also knows webhooks. */
export type SavedRoutine = RoutineFields | EventRoutine;

export type WebhookRoutine = EventRoutine & {
  trigger: Extract<EventRoutine['trigger'], { kind: 'webhook' }>;
};

/** What a form shows of a schedule, and what it saves: one that nobody touches stays as it was. */
export type ScheduleChoice = {
  shown: RoutineScheduleDraft;
  /** Null while what is shown can't be saved. */
  saved: RoutineSchedule | null;
};

export type RoutineDraft = {
  name: string;
  instruction: string;
  trigger: 'schedule' | 'webhook';
  schedule: ScheduleChoice;
  eventType: string;
  filters: EventFilterDraft[];
  timezone: string;
  missedPolicy: RoutineMissedPolicy;
};

/** What a form saves of a routine. */
export type RoutineInput = Pick<EventRoutine, 'name' | 'instruction' | 'timezone'> & {
  trigger: EventRoutineTriggerInput;
  missedPolicy: RoutineMissedPolicy;
};

const NEW_SCHEDULE: RoutineSchedule = { kind: 'daily', time: '09:00' };

export const isWebhookRoutine = (routine: SavedRoutine): routine is WebhookRoutine =>
  'owner' in routine && routine.trigger.kind === 'webhook';

/** Null for one that a webhook starts. */
export const scheduleOf = ({ trigger }: SavedRoutine): RoutineSchedule | null =>
  'schedule' in trigger ? trigger.schedule : null;

/**
 * A routine with a schedule stands in both lists of its server. The list of all knows more of it, unless it can't be
 * read any more: then it is as old as the last time that it could.
 */
export function findRoutine(
  routineId: string,
  scheduled: readonly SavedRoutine[] = [],
  all: readonly SavedRoutine[] = [],
  isAllCurrent = true,
): SavedRoutine | undefined {
  const inOrder = isAllCurrent ? [...all, ...scheduled] : [...scheduled, ...all];
  return inOrder.find(({ id }) => id === routineId);
}

export function chosenSchedule(shown: RoutineScheduleDraft): ScheduleChoice {
  if (routineDraftProblemCode(shown)) return { shown, saved: null };
  const saved = routineScheduleFromDraft(shown);
  return { shown, saved: isRoutineSchedule(saved) ? saved : null };
}

/** `timezone` is that of a new routine. */
export function routineDraft(routine: SavedRoutine | null, timezone: string): RoutineDraft {
  const webhook = routine && isWebhookRoutine(routine) ? routine.trigger : null;
  const schedule = (routine && scheduleOf(routine)) ?? NEW_SCHEDULE;
  return {
    name: routine?.name ?? '',
    instruction: routine?.instruction ?? '',
    trigger: webhook ? 'webhook' : 'schedule',
    schedule: { shown: routineScheduleToDraft(schedule), saved: schedule },
    eventType: webhook?.eventType ?? '',
    filters: filterDrafts(webhook?.filters ?? []),
    timezone: routine?.timezone ?? timezone,
    missedPolicy: routine?.missedPolicy ?? 'skip',
  };
}

/** What counts as changed: only what the chosen trigger uses, as it would be saved. */
export function comparedRoutineDraft({
  schedule,
  eventType,
  filters,
  missedPolicy,
  ...draft
}: RoutineDraft): unknown {
  if (draft.trigger === 'schedule') {
    // One that can't be saved is changed, even where what is shown says the same.
    return { ...draft, schedule: schedule.saved ?? [schedule.shown], missedPolicy };
  }
  // As one text, in which blanks at the ends of a value count.
  return { ...draft, eventType, filters: JSON.stringify(eventFiltersFromDrafts(filters)) };
}

function triggerInput(draft: RoutineDraft): EventRoutineTriggerInput | null {
  const { trigger: kind, schedule, eventType, filters } = draft;
  if (kind === 'schedule') return schedule.saved && { kind, schedule: schedule.saved };
  if (!eventFilterDraftsValid(filters)) return null;
  return { kind, eventType: eventType.trim() || null, filters: eventFiltersFromDrafts(filters) };
}

/** Null while something is missing or wrong. */
export function routineInput(draft: RoutineDraft): RoutineInput | null {
  const { timezone, missedPolicy } = draft;
  const name = draft.name.trim();
  const instruction = draft.instruction.trim();
  const trigger = triggerInput(draft);
  if (!name || !instruction || !timezone.trim() || !trigger) return null;
  return { name, instruction, timezone, trigger, missedPolicy };
}

/**
 * Whether a routine is saved over the routes that know webhooks and missed runs. They know no schedule that
 * runs once. `recoversRuns`: the server has them, and could tell the routines that are there.
 */
export const isSavedAsEvent = (
  { trigger }: Pick<RoutineInput, 'trigger'>,
  routine: SavedRoutine | null,
  recoversRuns: boolean,
): boolean => {
  if (trigger.kind === 'webhook' || (routine && isWebhookRoutine(routine))) return true;
  return recoversRuns && trigger.schedule.kind !== 'once';
};

/** `active` is what the switch shows: the record may not know it yet. */
export function eventRoutineInput(
  { missedPolicy, ...input }: RoutineInput,
  routine: SavedRoutine | null,
  { owner, active, recoversRuns }: EventRoutineContext,
): SaveEventRoutineInput {
  const isNewPolicy = !routine || missedPolicy !== (routine.missedPolicy ?? 'skip');
  const sendsPolicy = recoversRuns && input.trigger.kind === 'schedule' && isNewPolicy;
  return {
    ...(routine && { id: routine.id }),
    owner,
    ...input,
    active,
    ...(routine?.limitPolicy && { limitPolicy: routine.limitPolicy }),
    ...(sendsPolicy && { missedPolicy }),
  };
}

export type EventRoutineContext = {
  owner: EventRoutineOwner;
  active: boolean;
  recoversRuns: boolean;
};

/** A routine with a webhook is switched on and off by saving it as it is. */
export function switchedEventRoutine(
  routine: EventRoutine,
  active: boolean,
): SaveEventRoutineInput {
  const { id, owner, name, instruction, timezone, trigger, limitPolicy } = routine;
  return {
    id,
    owner,
    name,
    instruction,
    active,
    timezone,
    trigger: withoutAddress(trigger),
    ...(limitPolicy && { limitPolicy }),
  };
}

function withoutAddress(trigger: EventRoutine['trigger']): EventRoutineTriggerInput {
  if (trigger.kind === 'schedule') return trigger;
  const { kind, eventType, filters } = trigger;
  return { kind, eventType, filters };
}

/** What the older routes are told of a change: they leave as it is what they don't get. */
export function routineChanges(
  { name, instruction, trigger }: RoutineInput,
  routine: SavedRoutine,
) {
  const schedule = trigger.kind === 'schedule' ? trigger.schedule : null;
  return {
    ...(name !== routine.name && { name }),
    ...(instruction !== routine.instruction && { instruction }),
    ...(schedule && !isSame(schedule, scheduleOf(routine)) && { schedule }),
  };
}

/** Whether a routine holds what was sent: for when the answer got lost. */
export function holdsRoutineInput(routine: SavedRoutine, input: RoutineInput): boolean {
  const { name, instruction, timezone, trigger } = input;
  const held = isWebhookRoutine(routine)
    ? withoutAddress(routine.trigger)
    : { kind: 'schedule', schedule: scheduleOf(routine) };
  return (
    routine.name === name &&
    routine.instruction === instruction &&
    isSame(routine.timezone, timezone) &&
    isSame(held, trigger)
  );
}
