/*
 * Turns runs that are already grouped by day and in order into one flat list of lines. weekLines
 * cuts each day short and dayLines shows it whole; both leave it to entryLines to mark where a
 * group begins and ends. Keys start with the day or with 'upcoming', so one run can stand in both
 * groups of a list.
 */
import type { CalendarDay } from '#/base/calendar-days';
import type { CalendarRun } from './calendar-entries';

const WEEK_VIEW_ENTRIES = 4;

export type CalendarView = 'week' | 'day';

type Place = { key: string; first: boolean; last: boolean };

/** One line of the calendar's list. */
export type CalendarLine =
  | { kind: 'day'; key: string; day: CalendarDay }
  | { kind: 'upcoming'; key: string }
  | ({ kind: 'entry'; entry: CalendarRun; isUpcoming: boolean } & Place)
  | ({ kind: 'empty'; isUpcoming: boolean } & Place)
  /** Leads to all runs of the day. */
  | ({ kind: 'more'; day: CalendarDay; rest: number; count: number } & Place);

/**
 * `count` is the size of the whole group, which may exceed the entries given. With 6 runs cut to
 * 4, the last index is 3 and not 5, so no entry is marked last: the 'more' line closes the group.
 */
const entryLines = (
  entries: readonly CalendarRun[],
  group: string,
  count = entries.length,
): CalendarLine[] => {
  const isUpcoming = group === 'upcoming';
  if (entries.length === 0) {
    return [{ kind: 'empty', key: `${group} empty`, isUpcoming, first: true, last: true }];
  }
  return entries.map((entry, index) => ({
    kind: 'entry',
    key: `${group} ${entry.run.id}`,
    entry,
    isUpcoming,
    first: index === 0,
    last: index === count - 1,
  }));
};

/** The days of a week, each with its first runs. */
export const weekLines = (
  days: readonly (readonly [CalendarDay, readonly CalendarRun[]])[],
): CalendarLine[] =>
  days.flatMap(([day, entries]) => {
    const count = entries.length;
    const rest = count - WEEK_VIEW_ENTRIES;
    const lines: CalendarLine[] = [
      { kind: 'day', key: day, day },
      ...entryLines(entries.slice(0, WEEK_VIEW_ENTRIES), day, count),
    ];
    // Exactly 4 runs leave a rest of 0 and need no such line; 6 runs give a rest of 2.
    if (rest > 0) {
      lines.push({ kind: 'more', key: `${day} more`, day, rest, count, first: false, last: true });
    }
    return lines;
  });

/** All runs of a day. Today also tells what comes next. */
export const dayLines = (
  day: CalendarDay,
  entries: readonly CalendarRun[],
  upcoming: readonly CalendarRun[] | null,
): CalendarLine[] => [
  { kind: 'day', key: day, day },
  ...entryLines(entries, day),
  ...(upcoming
    ? [{ kind: 'upcoming', key: 'upcoming' } as const, ...entryLines(upcoming, 'upcoming')]
    : []),
];
