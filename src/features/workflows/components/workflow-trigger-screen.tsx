/*
 * Edits the trigger node of the draft: its type, and the schedule or webhook that goes with it.
 * The schedule lives twice: local state holds what the fields show, even if it can't be saved, and
 * the store holds the last sound one. Each edit updates the local copy, tells the store whether
 * there is a problem, and passes the schedule on only if it is sound. The problem flag in the
 * store is what keeps the draft from being saved meanwhile.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { WorkflowNode, WorkflowTriggerType } from '#/contracts/automation/workflow-graph';
import { SettingsPage } from '#/features/pages/components/settings-page';
import {
  type RoutineScheduleDraft,
  routineDraftProblemCode,
  routineScheduleFromDraft,
  routineScheduleToDraft,
} from '#/features/routines/model/routine-schedule-draft';
import { faultOfSchedule } from '#/features/schedules/model/refused-schedule';
import { useText } from '#/i18n/text-bundle';
import { phoneLocale } from '#/platform/phone-locale';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { Footnote, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { Fieldset, useDisabled } from '#/ui/primitives/fieldset';
import type { WorkflowDraft } from '../model/workflow-draft';
import { useWorkflowDraft } from '../model/workflow-draft-store';
import {
  TRIGGER_TYPE_HINT,
  TRIGGER_TYPE_LABEL,
  textField,
  triggerType,
} from '../model/workflow-labels';
import { WorkflowKindTile } from './workflow-kind-tile';
import { WorkflowScheduleFields } from './workflow-schedule-fields';
import { WorkflowWebhook } from './workflow-webhook';

/**
 * Used when the node has no schedule yet, and when a schedule is chosen while the one in the
 * fields isn't sound.
 */
const DEFAULT_TRIGGER_SCHEDULE: RoutineSchedule = { kind: 'daily', time: '09:00' };
/**
 * The types a user can pick; "message" is left out and handled in TriggerTypes.
 */
const WORKFLOW_TRIGGER_CHOICES = [
  'manual',
  'schedule',
  'webhook',
] as const satisfies readonly WorkflowTriggerType[];

/**
 * Taken once, outside of React, so using them subscribes to nothing. It relies on the store
 * keeping the same functions.
 */
const { setFields, setSchedule, setTriggerProblem } = useWorkflowDraft.getState();

/** What starts the workflow that is being edited. */
export function WorkflowTriggerScreen() {
  const { t } = useText();
  const nodeId = firstOf(useLocalSearchParams<{ nodeId?: string }>().nodeId);
  const draft = useWorkflowDraft((state) => state.draft);
  const node = draft?.graph.nodes.find(({ id }) => id === nodeId);
  return (
    <SettingsPage
      title={t('mobile.workflow.detail.trigger')}
      obstacle={node ? null : 'gone'}
      texts={{ gone: 'mobile.workflow.step.gone' }}
      hasFields
    >
      {/* Only now: its schedule is read once. */}
      {draft && node && <TriggerFields draft={draft} node={node} />}
    </SettingsPage>
  );
}

function TriggerFields({ draft, node }: { draft: WorkflowDraft; node: WorkflowNode }) {
  const { t } = useText();
  const type = triggerType(node);
  const zone = textField(node, 'timezone');
  // The initial value is read on mount only. Later changes to node.schedule don't reach the
  // fields, which is why typing isn't overwritten by the store.
  const [schedule, setShown] = useState(() =>
    routineScheduleToDraft(node.schedule ?? DEFAULT_TRIGGER_SCHEDULE),
  );
  // What is shown now is what was saved, and in order.
  useEffect(() => {
    // A flag left over from an earlier visit would otherwise go on blocking a draft whose schedule
    // is fine.
    setTriggerProblem(false);
  }, []);

  /** A cron expression may say nothing: its workflow would be saved, and never start. */
  const faultOf = (shown: RoutineScheduleDraft) =>
    shown.kind === 'custom' ? faultOfSchedule(routineScheduleFromDraft(shown), 'UTC') : null;
  // The draft's own check comes first, and only a draft that passes it is converted to look for a
  // fault.
  const isSound = (shown: RoutineScheduleDraft) =>
    routineDraftProblemCode(shown) === null && faultOf(shown) === null;
  const changeSchedule = (next: RoutineScheduleDraft) => {
    setShown(next);
    // Say a daily schedule is replaced by an unfinished cron expression: the field shows the
    // expression, the flag is set, and the node keeps the daily schedule.
    setTriggerProblem(!isSound(next));
    // Until it can be saved, the last one that could stays.
    if (isSound(next)) setSchedule(node.id, routineScheduleFromDraft(next));
  };
  const choose = (next: WorkflowTriggerType) => {
    haptics.selection();
    const isScheduled = next === 'schedule';
    // The phone's time zone only fills an empty field; a zone that the node already has is kept.
    // Spreading false adds nothing.
    setFields(node.id, {
      trigger: next,
      ...(isScheduled && zone === '' && { timezone: phoneLocale.timeZone() }),
    });
    // The local schedule outlives a change of type, so going from schedule to manual and back
    // brings the same one again if it was sound.
    if (isScheduled) {
      changeSchedule(
        isSound(schedule) ? schedule : routineScheduleToDraft(DEFAULT_TRIGGER_SCHEDULE),
      );
    } else {
      // The flag has to go as well, or a faulty schedule that is no longer in sight would still
      // count as a problem.
      setSchedule(node.id);
      setTriggerProblem(false);
    }
  };
  return (
    <>
      <Fieldset disabled={draft.mode === 'read-only'}>
        <TriggerTypes current={type} onChoose={choose} />
        {type === 'schedule' && (
          <>
            <WorkflowScheduleFields
              draft={schedule}
              fault={faultOf(schedule)}
              onChange={changeSchedule}
            />
            <Footnote>
              {zone
                ? t('mobile.workflow.trigger.timezone', { zone })
                : t('mobile.workflow.trigger.serverZone')}
            </Footnote>
          </>
        )}
      </Fieldset>
      {type === 'webhook' && <WorkflowWebhook draft={draft} nodeId={node.id} />}
    </>
  );
}

type TypesProps = {
  current: WorkflowTriggerType;
  /** Only for another one than the current. */
  onChoose: (type: WorkflowTriggerType) => void;
};

/**
 * Lists the trigger types with the current one selected. "message" gets a row only while it is the
 * current type, and that row is disabled, so once another type is chosen it is no longer offered.
 */
function TriggerTypes({ current, onChoose }: TypesProps) {
  const { t } = useText();
  const isOff = useDisabled();
  // It can't be chosen here, only given up.
  const choices =
    current === 'message'
      ? ([...WORKFLOW_TRIGGER_CHOICES, current] as const)
      : WORKFLOW_TRIGGER_CHOICES;
  return (
    <ToolsSection title={t('mobile.workflow.trigger.startsWhen')}>
      {choices.map((type) => (
        <Row
          key={type}
          leading={<WorkflowKindTile kind="trigger" trigger={type} />}
          title={t(TRIGGER_TYPE_LABEL[type])}
          subtitle={t(TRIGGER_TYPE_HINT[type])}
          wrap
          selected={type === current}
          disabled={isOff || type === 'message'}
          onPress={() => {
            // Pressing the current type does nothing; otherwise it would give haptic feedback and
            // write the same type to the draft again.
            if (type !== current) onChoose(type);
          }}
        />
      ))}
    </ToolsSection>
  );
}
