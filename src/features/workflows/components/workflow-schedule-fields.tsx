/*
 * Edits the schedule of a workflow as a controlled draft: every change goes out through onChange,
 * and nothing is stored here. A picker switches the kind of schedule; the custom kind gets a text
 * field for a cron expression, while the others get the rows shared with routines, fitted with the
 * controls defined here. Times of day are offered in quarter hours.
 */
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import {
  RoutineDayChips,
  type ScheduleControls,
  scheduleRows,
  type TimeProps,
  useScheduleNote,
} from '#/features/routines/components/routine-schedule-fields';
import {
  ROUTINE_SAVED_DRAFT_KIND_VALUES,
  type RoutineDraftKind,
  type RoutineScheduleDraft,
  routineDraftProblemCode,
  switchDraftKind,
} from '#/features/routines/model/routine-schedule-draft';
import { useText } from '#/i18n/text-bundle';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { SCHEDULE_REPEAT_LABEL } from '../model/workflow-labels';

type Props = {
  draft: RoutineScheduleDraft;
  /** Why a cron expression never runs. */
  fault: Error | null;
  onChange: (draft: RoutineScheduleDraft) => void;
};

/**
 * The least number of parts before a fault is shown, as in "0 9 * * 1-5".
 */
const CRON_FIELDS = 5;

/**
 * Kept outside the component, so both controls stay the same functions from one render to the
 * next. QuarterHourRow can be named before its declaration because function declarations are
 * hoisted.
 */
const CONTROLS: ScheduleControls = {
  Time: QuarterHourRow,
  Days: (chips) => <RoutineDayChips isWide {...chips} />,
};

/** When a workflow runs. One that runs once is only shown. */
export function WorkflowScheduleFields({ draft, fault, onChange }: Props) {
  const { t, errorMessage } = useText();
  // Called for a custom draft too, as a hook must run on every render; the footer then leaves the
  // note out.
  const note = useScheduleNote(draft);
  const isCustom = draft.kind === 'custom';
  // Whoever is still typing reads the hint.
  const isWhole = isCustom && draft.expression.trim().split(/\s+/).length >= CRON_FIELDS;
  // The length is checked first and reported however many parts there are. A fault waits for the
  // fifth part: "0 9 * *" has four and shows just the hint, "0 9 * * 1-5" has five and shows the
  // error. An empty field counts as one part, since splitting an empty text yields one empty
  // piece.
  const cronError = () => {
    if (routineDraftProblemCode(draft) === 'cronTooLong') {
      return t('mobile.agent.record.problem.cronTooLong');
    }
    return fault && isWhole
      ? errorMessage(fault, t('mobile.workflow.problem.schedule'))
      : undefined;
  };
  return (
    <>
      <ToolsSection
        title={t('mobile.agent.record.whenToRun')}
        footer={(!isCustom && note) || undefined}
      >
        <PickerRow<RoutineDraftKind>
          title={t('mobile.agent.record.schedule')}
          value={draft.kind}
          options={ROUTINE_SAVED_DRAFT_KIND_VALUES.map((kind) => ({
            value: kind,
            label: t(SCHEDULE_REPEAT_LABEL[kind]),
          }))}
          onChange={(kind) => onChange(switchDraftKind(draft, kind, new Date()))}
        />
        {!isCustom && scheduleRows(draft, onChange, CONTROLS)}
      </ToolsSection>
      {isCustom && (
        <Field
          label={t('mobile.agent.record.cronExpression')}
          placeholder="0 9 * * 1-5"
          maxLength={INPUT_LIMITS.routineCron}
          mono
          {...LITERAL_TEXT}
          value={draft.expression}
          hint={t('mobile.agent.record.cronHint')}
          error={cronError()}
          onChangeText={(expression) => onChange({ kind: 'custom', expression })}
        />
      )}
    </>
  );
}

/**
 * The 96 quarter hours of a day as "HH:MM". Quarter 37 gives hour 9 (37 / 4, rounded down) and
 * minute 15 (remainder 1 times 15), so "09:15".
 */
const QUARTER_HOUR_TIMES = Array.from({ length: 24 * 4 }, (_, quarter) => {
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return `${twoDigits(Math.floor(quarter / 4))}:${twoDigits((quarter % 4) * 15)}`;
});

/** A time of day by the user's own clock. One that was chosen to the minute elsewhere stays in the list. */
function QuarterHourRow({ label = 'mobile.agent.record.time', value, onChange }: TimeProps) {
  const { t, format } = useText();
  // The value must be among the options for the picker to show it. With two digits throughout, the
  // order of the text is the order of time: "09:10" lands between "09:00" and "09:15". The copy
  // matters, as sort would otherwise change the shared list.
  const times = QUARTER_HOUR_TIMES.includes(value)
    ? QUARTER_HOUR_TIMES
    : [...QUARTER_HOUR_TIMES, value].sort();
  const options = times.map((time) => {
    const [hour, minute] = time.split(':').map(Number);
    // The date merely carries the time. It is built and formatted in UTC, so neither the device's
    // time zone nor a clock change can shift the label; the value passed on stays "HH:MM".
    const moment = new Date(Date.UTC(2020, 0, 1, hour, minute));
    const clock = { hour: 'numeric', minute: '2-digit', timeZone: 'UTC' } as const;
    return { value: time, label: format.date(moment, clock) };
  });
  return <PickerRow title={t(label)} value={value} options={options} onChange={onChange} />;
}
