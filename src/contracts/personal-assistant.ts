/*
 * Holds ready-made routines and turns a chosen one into the input for a new routine. The caller
 * gives the template's id with the agent, name and time zone; the template adds the schedule and
 * the instruction. Nothing is stored or started here.
 */
import type { RoutineSchedule } from './automation/routine-schedule';
import type { Routine } from './automation/routines';

/**
 * An id added here compiles without a template, since the list below is a plain array; creating
 * that routine would then throw.
 */
export type PersonalRoutineId =
  'morning-plan' | 'evening-review' | 'weekly-review' | 'research' | 'follow-up';

export type PersonalRoutineTemplate = {
  id: PersonalRoutineId;
  /**
   * Carries no time zone; "08:00" gets its zone from the one that the caller passes for the
   * routine.
   */
  schedule: RoutineSchedule;
  /** In English; users get it in their own language. */
  instruction: string;
};

/** Routines that an agent can be given with one press. */
export const PERSONAL_ROUTINE_TEMPLATES: readonly PersonalRoutineTemplate[] = [
  {
    id: 'morning-plan',
    schedule: { kind: 'weekdays', time: '08:00' },
    instruction:
      'Plan my day. Look at my calendar, my open tasks and what we left unfinished. Name the three things that matter most today, in the order in which I should do them, and whatever I have to prepare.',
  },
  {
    id: 'evening-review',
    schedule: { kind: 'weekdays', time: '18:00' },
    instruction:
      'Look back at my day. Tell me in a few lines what was done, what is still open, and what I promised to somebody. Ask me about anything that you can’t tell.',
  },
  {
    id: 'weekly-review',
    schedule: { kind: 'weekly', weekday: 5, time: '16:00' },
    instruction:
      'Review my week. Sum up what was finished, what has moved and what is stuck, and suggest what next week should be about.',
  },
  {
    id: 'research',
    schedule: { kind: 'weekly', weekday: 1, time: '09:00' },
    instruction:
      'Find out what is new about the subjects that I work on. Tell me only what I should know, with the source of each point, and why it matters to me.',
  },
  {
    id: 'follow-up',
    schedule: { kind: 'weekdays', time: '14:00' },
    instruction:
      'Look for people who wait for my answer, and for answers that I wait for. List them by urgency, and draft a short message for each. Send nothing without asking me.',
  },
];

type NewPersonalRoutine = Pick<Routine, 'agentId' | 'name' | 'timezone'> & {
  templateId: PersonalRoutineId;
};

/**
 * templateId is taken out of the rest, so it does not end up in the result, which keeps no link to
 * its template.
 */
export function createPersonalRoutineInput({ templateId, ...routine }: NewPersonalRoutine) {
  // find gives undefined for an id without a template, for instance one that reached this call
  // from untyped data.
  const template = PERSONAL_ROUTINE_TEMPLATES.find(({ id }) => id === templateId);
  if (!template) throw new Error('There is no such routine.');
  const { schedule, instruction } = template;
  // The schedule is the template's own object, not a copy: changing it in place would change the
  // template for later routines. The template's members come after the spread, so they win over
  // members of the same name.
  return { ...routine, instruction, active: true, schedule };
}
