import { isClockTime } from '#/contracts/values/date-time-text';
import { chosenSchedule, type ScheduleChoice } from './routine-form';
import { type RoutineScheduleDraft, routineYearlyDaysInMonth } from './routine-schedule-draft';

// Times and days that are typed as text. What a field shows may be no time or no day yet: until it is, the
// schedule can't be saved.

const FIELDS = ['time', 'start', 'end', 'day'] as const;
export type ScheduleField = (typeof FIELDS)[number];
export type ScheduleTexts = Readonly<Partial<Record<ScheduleField, string>>>;

const lastDayOf = (draft: RoutineScheduleDraft): number =>
  draft.kind === 'yearly' ? routineYearlyDaysInMonth(draft.month) : 31;

/** What the draft says of it; null where it has no such field. */
function heldText(draft: RoutineScheduleDraft, field: ScheduleField): string | null {
  if (field === 'day') return 'day' in draft ? String(draft.day) : null;
  if (field === 'time') return 'time' in draft ? draft.time : null;
  return draft.kind === 'hourly' && draft.window ? draft.window[field] : null;
}

/** As a draft would say it; null while it is no time, or no day of the month. */
function readText(draft: RoutineScheduleDraft, field: ScheduleField, text: string): string | null {
  if (field !== 'day') return isClockTime(text) ? text : null;
  const day = /^\d+$/.test(text) ? Number(text) : 0;
  return day >= 1 && day <= lastDayOf(draft) ? String(day) : null;
}

function withText(
  draft: RoutineScheduleDraft,
  field: ScheduleField,
  text: string,
): RoutineScheduleDraft {
  if (field === 'day') return 'day' in draft ? { ...draft, day: Number(text) } : draft;
  if (field === 'time') return 'time' in draft ? { ...draft, time: text } : draft;
  if (draft.kind !== 'hourly' || !draft.window) return draft;
  return { ...draft, window: { ...draft.window, [field]: text } };
}

/** What each field shows: what was typed, unless the schedule has come to say something else since. */
export function shownTexts(draft: RoutineScheduleDraft, typed: ScheduleTexts): ScheduleTexts {
  const shown: Partial<Record<ScheduleField, string>> = {};
  for (const field of FIELDS) {
    const held = heldText(draft, field);
    if (held === null) continue;
    const text = typed[field] ?? held;
    const read = readText(draft, field, text);
    shown[field] = read === null || read === held ? text : held;
  }
  return shown;
}

/** Whether a field shows something that can't be saved. */
export const isMistyped = (
  draft: RoutineScheduleDraft,
  field: ScheduleField,
  text: string | undefined,
): boolean => text !== undefined && readText(draft, field, text) === null;

/** The schedule with all that its fields show. */
export function typedSchedule(draft: RoutineScheduleDraft, texts: ScheduleTexts): ScheduleChoice {
  let shown = draft;
  let isReadable = true;
  for (const field of FIELDS) {
    const text = texts[field];
    if (text === undefined || heldText(draft, field) === null) continue;
    const read = readText(draft, field, text);
    if (read === null) isReadable = false;
    else shown = withText(shown, field, read);
  }
  return isReadable ? chosenSchedule(shown) : { shown, saved: null };
}
