/*
 * Edits the schedule of a channel's routine, with chips for what is picked and text fields for
 * times and days. The parent owns the schedule, while this component keeps the raw texts, because
 * a half-typed time fits no draft. Each edit passes draft and texts together through
 * typedSchedule, and the result goes to the parent. Edits either keep the texts or start them
 * anew, which is the main thing to get right when adding a field.
 */
import { useState } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Chip, Chips } from '#/ui/blocks/controls';
import { Field, FieldLabel, LITERAL_TEXT } from '#/ui/blocks/field';
import { List, SectionLabel } from '#/ui/blocks/list';
import { ToggleRow } from '#/ui/blocks/settings-rows';
import { WeekChips, type WeekChipsProps } from '#/ui/blocks/week-chips';
import { Box } from '#/ui/primitives/box';
import { useDisabled } from '#/ui/primitives/fieldset';
import { ROUTINE_EVERY_HOURS } from '../model/hourly-draft';
import type { ScheduleChoice } from '../model/routine-form';
import {
  ROUTINE_DEFAULT_WINDOW,
  ROUTINE_SAVED_DRAFT_KIND_VALUES,
  type RoutineDraftProblem,
  type RoutineScheduleDraft,
  routineDraftProblemCode,
  switchDraftKind,
  toggleRoutineDay,
} from '../model/routine-schedule-draft';
import {
  isMistyped,
  type ScheduleField,
  type ScheduleTexts,
  shownTexts,
  typedSchedule,
} from '../model/typed-schedule';

/**
 * The order is that of the chips, Monday first. Sunday is 0, as in JavaScript dates, and not 7.
 */
const WEEKDAYS = [1, 2, 3, 4, 5, 6, 0] as const;
const MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

/**
 * There is a text for each kind that has a chip. The kind 'once' has no chip, so it can be met
 * here but not chosen.
 */
const KINDS = {
  hourly: 'mobile.agent.record.repeat.hourly',
  daily: 'mobile.agent.record.repeat.daily',
  weekly: 'mobile.agent.record.repeat.weekly',
  monthly: 'mobile.agent.record.repeat.monthly',
  yearly: 'mobile.agent.record.repeat.yearly',
  custom: 'mobile.agent.record.schedule.custom',
} as const satisfies Record<(typeof ROUTINE_SAVED_DRAFT_KIND_VALUES)[number], MobileKey>;

/**
 * Leaves out 'invalidDate', which the day field reports itself. The lookup below compiles only as
 * long as each other problem code has a text here.
 */
const PROBLEMS = {
  cronRequired: 'mobile.agent.record.problem.cronRequired',
  cronTooLong: 'mobile.agent.record.problem.cronTooLong',
} as const satisfies Partial<Record<RoutineDraftProblem, MobileKey>>;

type Props = { schedule: ScheduleChoice; onChange: (schedule: ScheduleChoice) => void };

/** When a channel's routine runs: everything in sight, with times and days that are typed. */
export function ChannelRoutineSchedule({ schedule: { shown: draft }, onChange }: Props) {
  const { t } = useText();
  // Texts exactly as typed, by field. Something like "7:" must stay in its field although no time
  // can be read from it yet.
  const [typed, setTyped] = useState<ScheduleTexts>({});
  const texts = shownTexts(draft, typed);
  // Without a second argument the present texts stay, so pressing a day chip doesn't wipe a
  // half-typed time. The texts are stored here and the parent gets the schedule made from both;
  // doing only one of these would let field and schedule drift apart.
  const change = (next: RoutineScheduleDraft, nextTexts: ScheduleTexts = texts) => {
    setTyped(nextTexts);
    onChange(typedSchedule(next, nextTexts));
  };
  /** With fields that begin anew. */
  const restart = (next: RoutineScheduleDraft) => change(next, {});
  // Typing leaves the draft itself alone and replaces one text. With "18:3" in the time field, the
  // draft goes on unchanged beside that text, and typedSchedule works out what the two amount to.
  const type = (field: ScheduleField) => (text: string) =>
    change(draft, { ...texts, [field]: text });

  const problem = routineDraftProblemCode(draft);
  return (
    <>
      <SectionLabel title={t('mobile.agent.record.whenToRun')} />
      <ChipGroup
        options={ROUTINE_SAVED_DRAFT_KIND_VALUES}
        labelOf={(kind) => t(KINDS[kind])}
        isOn={(kind) => kind === draft.kind}
        onPress={(kind) => {
          // Without this, a press on the kind already shown would restart it, losing what was
          // typed and replacing a saved schedule that nobody meant to touch.
          if (kind === draft.kind) return;
          haptics.selection();
          // The texts belong to the old kind, so they are cleared and the fields fill from the
          // converted draft.
          restart(switchDraftKind(draft, kind, new Date()));
        }}
      />
      <ScheduleFields
        draft={draft}
        texts={texts}
        onType={type}
        onChange={change}
        onRestart={restart}
      />
      {/* A wrong day is told where it stands. */}
      {problem && problem !== 'invalidDate' && (
        <Box px="gutter" py="s">
          <FieldLabel tone="bad" accessibilityLiveRegion="polite">
            {t(PROBLEMS[problem])}
          </FieldLabel>
        </Box>
      )}
    </>
  );
}

type FieldsProps = {
  draft: RoutineScheduleDraft;
  texts: ScheduleTexts;
  onType: (field: ScheduleField) => (text: string) => void;
  /**
   * Keeps the typed texts. It is for edits that leave the meaning of the text fields alone, such
   * as days, weekday, month or hours.
   */
  onChange: (draft: RoutineScheduleDraft) => void;
  /**
   * Clears the typed texts. It is for edits that give the text fields new values.
   */
  onRestart: (draft: RoutineScheduleDraft) => void;
};

function ScheduleFields({ draft, texts, onType, onChange, onRestart }: FieldsProps) {
  const { t } = useText();
  const nameOf = useShortNames();
  // Serves the single time as well as both ends of the window. The field name picks the text, the
  // check and the handler together, so they can't get mixed up.
  const time = (field: 'time' | 'start' | 'end', label: MobileKey) => (
    <TimeField
      label={t(label)}
      text={texts[field] ?? ''}
      isWrong={isMistyped(draft, field, texts[field])}
      onChange={onType(field)}
    />
  );
  const day = (label: MobileKey, hint?: string) => (
    <DayField
      label={t(label)}
      text={texts.day ?? ''}
      hint={hint}
      isWrong={isMistyped(draft, 'day', texts.day)}
      onChange={onType('day')}
    />
  );
  switch (draft.kind) {
    // There are no fields for this kind. The chips above still allow a switch to another.
    case 'once':
      return null;
    // A null window means all day, and then the two time fields are absent. Turning all day off
    // puts in a copy of the default window, so the shared constant isn't handed out, and restarts
    // the texts so that both fields show that window.
    case 'hourly':
      return (
        <>
          <ChipGroup
            label={t('mobile.agent.record.every')}
            options={ROUTINE_EVERY_HOURS}
            labelOf={(count) => t('mobile.agent.record.everyHours', { count })}
            isOn={(count) => count === draft.everyHours}
            onPress={(everyHours) => onChange({ ...draft, everyHours })}
          />
          <DayChips days={draft.days} onChange={(days) => onChange({ ...draft, days })} />
          <List>
            <ToggleRow
              title={t('mobile.agent.record.allDay')}
              value={draft.window === null}
              onChange={(isAllDay) =>
                onRestart({ ...draft, window: isAllDay ? null : { ...ROUTINE_DEFAULT_WINDOW } })
              }
            />
          </List>
          {draft.window && time('start', 'mobile.agent.record.from')}
          {draft.window && time('end', 'mobile.agent.record.to')}
        </>
      );
    case 'daily':
      return (
        <>
          <DayChips days={draft.days} onChange={(days) => onChange({ ...draft, days })} />
          {time('time', 'mobile.agent.record.time')}
        </>
      );
    case 'weekly':
      return (
        <>
          <WeekdayGroup
            label={t('mobile.more.channel.weekday')}
            isOn={(weekday) => weekday === draft.weekday}
            onPress={(weekday) => onChange({ ...draft, weekday })}
          />
          {time('time', 'mobile.agent.record.time')}
        </>
      );
    // Days 1 to 28 exist in every month. From 29 on some month may lack the day, so a draft with
    // day 31 gets the extra hint and one with 28 doesn't.
    case 'monthly':
      return (
        <>
          {day(
            'mobile.agent.record.dayOfMonth',
            draft.day > 28 ? t('mobile.agent.record.lateMonthDay', { day: draft.day }) : undefined,
          )}
          {time('time', 'mobile.agent.record.time')}
        </>
      );
    case 'yearly':
      return (
        <>
          <ChipGroup
            label={t('mobile.agent.record.month')}
            options={MONTHS}
            labelOf={nameOf.month}
            isOn={(month) => month === draft.month}
            onPress={(month) => onChange({ ...draft, month })}
          />
          {day('mobile.agent.record.dayOfMonth')}
          {time('time', 'mobile.agent.record.time')}
        </>
      );
    // The expression is kept in the draft as it is typed, with no separate text. Problems with it
    // appear below the fields, not in this field.
    case 'custom':
      return (
        <Field
          label={t('mobile.agent.record.cronExpression')}
          hint={t('mobile.agent.record.cronHint')}
          mono
          {...LITERAL_TEXT}
          value={draft.expression}
          onChangeText={(expression) => onChange({ ...draft, expression })}
        />
      );
  }
}

function useShortNames() {
  const { format } = useText();
  return {
    weekday: (day: number) => format.weekday(day),
    // Months count from 1 here but from 0 in Date.UTC, so 3 becomes 2, the first of March.
    // Formatting must stay in UTC as well: midnight UTC on 1 March is still 28 February further
    // west, which would name the wrong month.
    month: (month: number) =>
      format.date(new Date(Date.UTC(2023, month - 1, 1)), { month: 'short', timeZone: 'UTC' }),
  };
}

type DayChipsProps = { days: readonly number[]; onChange: (days: readonly number[]) => void };

/**
 * Any number of days can be on together, and a press flips one of them. The weekly kind uses the
 * same chips but holds a single weekday.
 */
function DayChips({ days, onChange }: DayChipsProps) {
  const { t } = useText();
  return (
    <WeekdayGroup
      label={t('mobile.agent.record.days')}
      isOn={(day) => days.includes(day)}
      onPress={(day) => onChange(toggleRoutineDay(days, day))}
    />
  );
}

/**
 * Takes only these two props from the chips. The order, names and disabled state are set by the
 * group, so callers can't override them.
 */
type WeekdayGroupProps = Pick<WeekChipsProps, 'isOn' | 'onPress'> & { label: string };

function WeekdayGroup({ label, ...chips }: WeekdayGroupProps) {
  const nameOf = useShortNames();
  const isOff = useDisabled();
  return (
    <>
      <GroupLabel text={label} />
      <Box mx="gutter" mb="ml">
        <WeekChips days={WEEKDAYS} labelOf={nameOf.weekday} disabled={isOff} {...chips} />
      </Box>
    </>
  );
}

function GroupLabel({ text }: { text: string }) {
  return (
    <Box px="gutter" pb="s">
      <FieldLabel>{text}</FieldLabel>
    </Box>
  );
}

type ChipGroupProps<Option> = {
  /**
   * Left out by the chips for the kind of schedule, which already stand under a section title.
   */
  label?: string;
  options: readonly Option[];
  labelOf: (option: Option) => string;
  isOn: (option: Option) => boolean;
  onPress: (option: Option) => void;
};

/**
 * Options are strings or numbers because each one is also the key of its chip, so they mustn't
 * repeat within a group.
 */
function ChipGroup<Option extends string | number>({
  label,
  options,
  labelOf,
  isOn,
  onPress,
}: ChipGroupProps<Option>) {
  const isOff = useDisabled();
  return (
    <>
      {label && <GroupLabel text={label} />}
      <Chips>
        {options.map((option) => (
          <Chip
            key={option}
            label={labelOf(option)}
            tone={isOn(option) ? 'on' : 'default'}
            disabled={isOff}
            onPress={() => onPress(option)}
          />
        ))}
      </Chips>
    </>
  );
}

type TextProps = {
  label: string;
  text: string;
  isWrong: boolean;
  onChange: (text: string) => void;
};

/**
 * An empty field shows just the hint, even if the check calls it wrong, so nobody is blamed before
 * typing. Five characters are enough for a time such as "18:30".
 */
function TimeField({ label, text, isWrong, onChange }: TextProps) {
  const { t } = useText();
  const hint = t('mobile.more.channel.timeHint');
  return (
    <Field
      label={label}
      hint={hint}
      error={isWrong && text ? hint : undefined}
      keyboardType="numbers-and-punctuation"
      maxLength={5}
      value={text}
      onChangeText={onChange}
    />
  );
}

/**
 * Reports a wrong day right at the field, which is why the list of problems below skips that code.
 * As with times, an empty field shows no error. Two characters cover the longest day number, such
 * as 31.
 */
function DayField({ label, text, hint, isWrong, onChange }: TextProps & { hint?: string }) {
  const { t } = useText();
  return (
    <Field
      label={label}
      hint={hint}
      error={isWrong && text ? t('mobile.agent.record.problem.invalidDate') : undefined}
      keyboardType="number-pad"
      maxLength={2}
      value={text}
      onChangeText={onChange}
    />
  );
}
