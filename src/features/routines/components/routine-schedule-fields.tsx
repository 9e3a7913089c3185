/*
 * Turns a schedule draft into form rows and each edit into a new draft for the parent, which holds
 * the only copy. The kind of the draft decides the rows: scheduleRows picks them and leaves the
 * hourly ones to hourlyRows. The controls for times and weekdays are passed in, so another page
 * can use the same rows with its own. A note under the list comes from useScheduleNote, which
 * looks at the same draft.
 */
import type { ComponentType, ReactNode } from 'react';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { TimeRow } from '#/ui/blocks/date-time-rows';
import { FieldInput, FieldLabel, LITERAL_TEXT } from '#/ui/blocks/field';
import { Footnote, List, SectionLabel } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToggleRow } from '#/ui/blocks/settings-rows';
import { WeekChips } from '#/ui/blocks/week-chips';
import { Box, HStack } from '#/ui/primitives/box';
import { useDisabled } from '#/ui/primitives/fieldset';
import { Text } from '#/ui/primitives/text';
import {
  type HourlyDraft,
  ROUTINE_EVERY_DAY,
  ROUTINE_EVERY_HOURS,
  routineHourlyMinute,
} from '../model/hourly-draft';
import {
  ROUTINE_DEFAULT_WINDOW,
  ROUTINE_WORKDAYS,
  type RoutineScheduleDraft,
  routineDraftProblemCode,
  routineYearlyDaysInMonth,
  sameRoutineDays,
  toggleRoutineDay,
} from '../model/routine-schedule-draft';

/**
 * Weekdays are numbered from 0 for Sunday to 6 for Saturday. This is just the order in which they
 * are shown; the values in a draft stay the same.
 */
const MONDAY_FIRST = [1, 2, 3, 4, 5, 6, 0] as const;
const WEEKEND = [0, 6] as const;
const MINUTES = Array.from({ length: 60 }, (_, minute) => minute);

/**
 * Counts from 1, as days and months do: upTo(3) gives 1, 2, 3.
 */
const upTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

type Props = {
  draft: RoutineScheduleDraft;
  /** The first row, such as the choice of what starts the routine. */
  header?: ReactNode;
  /** The last one. */
  footer?: ReactNode;
  /**
   * Gets a whole draft, not the changed part, so the parent can put it in place of the old one.
   */
  onChange: (draft: RoutineScheduleDraft) => void;
};

/** When a routine runs. */
export function RoutineScheduleFields({ draft, header, footer, onChange }: Props) {
  const { t } = useText();
  const note = useScheduleNote(draft);
  return (
    <>
      <SectionLabel title={t('mobile.agent.record.whenToRun')} />
      <List grouped={!note}>
        {header}
        {scheduleRows(draft, onChange, { Time: RoutineTimeRow, Days: RoutineDayChips })}
        {footer}
      </List>
      {note && <Footnote>{note}</Footnote>}
    </>
  );
}

/**
 * Has no entry for cronRequired, which useScheduleNote takes out before it looks here. Any other
 * problem code needs one.
 */
const PROBLEMS = {
  invalidDate: 'mobile.agent.record.problem.invalidDate',
  cronTooLong: 'mobile.agent.record.problem.cronTooLong',
} as const satisfies Record<string, MobileKey>;

/** What is wrong with the schedule, or good to know about it. */
export function useScheduleNote(draft: RoutineScheduleDraft): string | null {
  const { t } = useText();
  const problem = routineDraftProblemCode(draft);
  // An expression that is still missing is not shown as a mistake: it falls through to the hint
  // for custom schedules on the next line.
  if (problem && problem !== 'cronRequired') return t(PROBLEMS[problem]);
  if (draft.kind === 'custom') return t('mobile.agent.record.cronHint');
  // Every month has a 28th, so up to there nothing needs saying. Day 31 gets the note, since some
  // months end before it.
  if (draft.kind !== 'monthly' || draft.day <= 28) return null;
  return t('mobile.agent.record.lateMonthDay', { day: draft.day });
}

/** With what a page has its times and weekdays picked. */
export type ScheduleControls = {
  Time: ComponentType<TimeProps>;
  Days: ComponentType<DayChipsProps>;
};

/** One by one: the list draws a line between each two. */
export function scheduleRows(
  draft: RoutineScheduleDraft,
  onChange: (draft: RoutineScheduleDraft) => void,
  controls: ScheduleControls,
): ReactNode[] {
  // A routine that runs once has no rows from here; the header and footer of the list are still
  // drawn.
  if (draft.kind === 'once') return [];
  if (draft.kind === 'hourly') return hourlyRows(draft, onChange, controls);
  if (draft.kind === 'custom') {
    return [<CronField key="cron" value={draft.expression} onChange={onChange} />];
  }
  const { Time, Days } = controls;
  // Shared by the four kinds that are left, all of which have one time of day. Spreading the draft
  // keeps its kind and its other fields.
  const time = (
    <Time
      key="time"
      value={draft.time}
      onChange={(picked) => onChange({ ...draft, time: picked })}
    />
  );
  switch (draft.kind) {
    case 'daily':
      return [
        <Days key="days" days={draft.days} onChange={(days) => onChange({ ...draft, days })} />,
        time,
      ];
    case 'weekly':
      return [
        <WeekdayRow
          key="weekday"
          value={draft.weekday}
          onChange={(weekday) => onChange({ ...draft, weekday })}
        />,
        time,
      ];
    // No month is known here, so all 31 days are offered, and the note explains the late ones.
    case 'monthly':
      return [
        <MonthDayRow
          key="day"
          value={draft.day}
          last={31}
          onChange={(day) => onChange({ ...draft, day })}
        />,
        time,
      ];
    case 'yearly':
      return [
        <MonthRow
          key="month"
          value={draft.month}
          onChange={(month) => {
            // The day must exist in the new month. Going from day 31 to a month of 30 days gives
            // min(31, 30) = 30. Both fields change in one call, so no draft with an impossible
            // date goes out, and returning to a longer month doesn't bring the 31 back.
            const day = Math.min(draft.day, routineYearlyDaysInMonth(month));
            onChange({ ...draft, month, day });
          }}
        />,
        <MonthDayRow
          key="day"
          value={draft.day}
          last={routineYearlyDaysInMonth(draft.month)}
          onChange={(day) => onChange({ ...draft, day })}
        />,
        time,
      ];
  }
}

function hourlyRows(
  draft: HourlyDraft,
  onChange: (draft: HourlyDraft) => void,
  { Time, Days }: ScheduleControls,
): ReactNode[] {
  // A window of null means all day. The two time rows and the minute row exclude each other: the
  // first need a window, the other needs there to be none.
  const { kind, everyHours, days, window } = draft;
  // Makes the row for one edge and replaces that edge alone: picking a new start leaves the end as
  // it was.
  const end = (edge: 'start' | 'end') =>
    window && (
      <Time
        key={edge}
        label={edge === 'start' ? 'mobile.agent.record.from' : 'mobile.agent.record.to'}
        value={window[edge]}
        onChange={(time) => onChange({ ...draft, window: { ...window, [edge]: time } })}
      />
    );
  // Switching between all day and a window names the fields to keep in place of spreading the
  // draft, so a chosen minute is dropped. With minute 15 set, turning all day off and on again
  // leaves a draft without a minute, and routineHourlyMinute supplies the one to show. The default
  // window is copied, so that drafts don't share the constant object.
  return [
    <StepRow
      key="step"
      value={everyHours}
      onChange={(step) => onChange({ ...draft, everyHours: step })}
    />,
    <Days key="days" days={days} onChange={(chosen) => onChange({ ...draft, days: chosen })} />,
    <AllDayRow
      key="all-day"
      value={window === null}
      onChange={(isAllDay) =>
        onChange({
          kind,
          everyHours,
          days,
          window: isAllDay ? null : { ...ROUTINE_DEFAULT_WINDOW },
        })
      }
    />,
    ...(window
      ? [end('start'), end('end')]
      : [
          <MinuteRow
            key="minute"
            value={routineHourlyMinute(draft)}
            onChange={(minute) => onChange({ ...draft, minute })}
          />,
        ]),
  ];
}

/**
 * The pair that a row passes straight to its control. It is spread last, after the title and
 * options.
 */
type ValueProps<Value> = { value: Value; onChange: (value: Value) => void };

function StepRow(row: ValueProps<number>) {
  const { t } = useText();
  const options = ROUTINE_EVERY_HOURS.map((count) => ({
    value: count,
    label: t('mobile.agent.record.everyHours', { count }),
  }));
  return <PickerRow title={t('mobile.agent.record.every')} options={options} {...row} />;
}

function AllDayRow(row: ValueProps<boolean>) {
  const { t } = useText();
  return <ToggleRow title={t('mobile.agent.record.allDay')} {...row} />;
}

function MinuteRow(row: ValueProps<number>) {
  const { t } = useText();
  // Padded to two digits, so 5 reads as :05.
  const options = MINUTES.map((value) => ({ value, label: `:${String(value).padStart(2, '0')}` }));
  return <PickerRow title={t('mobile.agent.record.minute')} options={options} {...row} />;
}

function WeekdayRow(row: ValueProps<number>) {
  const { t } = useText();
  const nameOf = useWeekdayNames('long');
  const options = MONDAY_FIRST.map((value) => ({ value, label: nameOf(value) }));
  return <PickerRow<number> title={t('mobile.agent.record.day')} options={options} {...row} />;
}

/**
 * The last day is taken out of the props first, so it isn't passed on to the picker.
 */
function MonthDayRow({ last, ...row }: ValueProps<number> & { last: number }) {
  const { t } = useText();
  const options = upTo(last).map((value) => ({ value, label: String(value) }));
  return <PickerRow title={t('mobile.agent.record.dayOfMonth')} options={options} {...row} />;
}

function MonthRow(row: ValueProps<number>) {
  const { t, format } = useText();
  // The first day of each month at midnight UTC, formatted in UTC as well. In a zone behind UTC
  // the local date would still be in the month before, and January would read as December.
  // Date.UTC counts months from 0, so value 3 becomes 2, which is March. The year doesn't show in
  // the label.
  const options = upTo(12).map((value) => ({
    value,
    label: format.date(new Date(Date.UTC(2024, value - 1, 1)), { month: 'long', timeZone: 'UTC' }),
  }));
  return <PickerRow title={t('mobile.agent.record.month')} options={options} {...row} />;
}

export type TimeProps = ValueProps<string> & {
  /** "Time" without one. */
  label?: MobileKey;
};

/** On 24 hours, as others read it too. */
function RoutineTimeRow({ label = 'mobile.agent.record.time', ...row }: TimeProps) {
  const { t } = useText();
  return <TimeRow title={t(label)} is24Hour isDraft {...row} />;
}

/**
 * Each keystroke gives a complete custom draft, whether or not the expression is valid yet;
 * judging it is left to useScheduleNote. The placeholder shows the order of the fields: minute 0,
 * hour 9, any day of the month, any month, Monday to Friday.
 */
function CronField({
  value,
  onChange,
}: {
  value: string;
  onChange: (draft: RoutineScheduleDraft) => void;
}) {
  const { t } = useText();
  const label = t('mobile.agent.record.cronExpression');
  return (
    <Box px="l" py="ml" gap="xs">
      <FieldLabel>{label}</FieldLabel>
      <FieldInput
        accessibilityLabel={label}
        placeholder="0 9 * * 1-5"
        maxLength={INPUT_LIMITS.routineCron}
        mono
        {...LITERAL_TEXT}
        value={value}
        onChangeText={(expression) => onChange({ kind: 'custom', expression })}
      />
    </Box>
  );
}

/**
 * Gives back a plain function, so names can be looked up inside a map without calling a hook
 * there.
 */
function useWeekdayNames(length: 'long' | 'short' | 'narrow') {
  const { format } = useText();
  return (day: number) => format.weekday(day, length);
}

/**
 * The sets that have a name of their own. Saturday with Sunday reads as weekends, while Monday
 * with Wednesday matches none and gets no summary.
 */
const DAY_SETS = [
  [ROUTINE_EVERY_DAY, 'mobile.agent.record.days.everyDay'],
  [ROUTINE_WORKDAYS, 'mobile.agent.record.days.weekdays'],
  [WEEKEND, 'mobile.agent.record.days.weekends'],
] as const;

type DayChipsProps = {
  days: readonly number[];
  disabled?: boolean;
  /** With names of several letters, which large text puts on more than one line. */
  isWide?: boolean;
  onChange: (days: readonly number[]) => void;
};

/** Weekdays, of which at least one stays chosen. */
export function RoutineDayChips({ days, disabled, isWide = false, onChange }: DayChipsProps) {
  const { t } = useText();
  const isOff = useDisabled(disabled);
  // Narrow names can be the same for two days, so the long ones go along as nameOf.
  const shortName = useWeekdayNames(isWide ? 'short' : 'narrow');
  const longName = useWeekdayNames('long');
  // The empty array stands in when no set matches, which leaves the summary undefined instead of
  // failing on the destructuring.
  const [, summary] = DAY_SETS.find(([set]) => sameRoutineDays(days, set)) ?? [];
  return (
    <Box px="l" py="ml" gap="m">
      <HStack justify="space-between" gap="m">
        <Text variant="rowTitle">{t('mobile.agent.record.days')}</Text>
        {summary && (
          <Text variant="meta" tone="text3">
            {t(summary)}
          </Text>
        )}
      </HStack>
      <WeekChips
        days={MONDAY_FIRST}
        labelOf={shortName}
        nameOf={longName}
        isOn={(day) => days.includes(day)}
        wraps={isWide}
        disabled={isOff}
        onPress={(day) => {
          haptics.selection();
          // What toggleRoutineDay returns is passed on as it is, so the rule that one day stays
          // chosen has to be kept there.
          onChange(toggleRoutineDay(days, day));
        }}
      />
    </Box>
  );
}
