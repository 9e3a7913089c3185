/*
 * Builds the page on which one routine of an agent is made or changed. The records of the agent go
 * into useRoutineForm, and the page object that comes back is handed whole to the sections below,
 * so they share one draft and write to it through form.edit. Saving, errors and busy state travel
 * the other way, through the form that the screen frame gets. A routine just made locks its
 * fields, and the switch, test run and deletion are offered only for one that was there before.
 * MissedPolicy and RoutineActions also serve the editor for channels.
 */
import { ROUTINE_MISSED_POLICIES, type RoutineMissedPolicy } from '#/contracts/automation/routines';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { AgentPageScreen } from '#/features/agents/components/agent-page-screen';
import { useAgentPage } from '#/features/agents/model/use-agent-page';
import { canChange, type Obstacle, readState } from '#/features/pages/model/page-state';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { useSpokenChanges } from '#/shared/lib/spoken-changes';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { Footnote, Row } from '#/ui/blocks/list';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Fieldset, useDisabled } from '#/ui/primitives/fieldset';
import { chosenSchedule, isWebhookRoutine, scheduleOf } from '../model/routine-form';
import { switchDraftKind } from '../model/routine-schedule-draft';
import { useAgentRoutineRecords } from '../model/use-agent-routine-records';
import { type RoutineForm, useRoutineForm } from '../model/use-routine-form';
import { RoutineResultDestinationSection } from './routine-result-destination';
import { RoutineScheduleFields } from './routine-schedule-fields';
import { type RoutineTriggerKind, RoutineTriggerPicker } from './routine-trigger-picker';
import { RoutineWebhookActivity } from './routine-webhook-activity';
import { RoutineWebhookTrigger } from './routine-webhook-trigger';

type Props = {
  agentId: string;
  serverId: string;
  /** Null for a new one. */
  routineId: string | null;
  /** Why the agent can't be changed now. */
  obstacle: Obstacle | null;
};

/** What an agent does by itself, and when. */
export function RoutineEditor({ agentId, serverId, routineId, obstacle }: Props) {
  const { t } = useText();
  const name = useAgentPage().agent?.name;
  const agent = { id: agentId, serverId };
  // The obstacle is tested in two ways. The records ask for no obstacle at all, while the form and
  // the sections go by canChange, which judges what kind of obstacle it is.
  const records = useAgentRoutineRecords(agent, obstacle === null);
  const isOpen = canChange(obstacle);
  const page = useRoutineForm(records, routineId, isOpen);
  const { form, routine, secret, isMade } = page;
  // Two separate abilities of the server: the first opens webhooks and their activity, the second
  // the choice of where results go. A server may have one without the other, so neither check can
  // stand for both.
  const { canManageEvents, canManageRoutineResults } = useServerChecks(
    serverId,
    'canManageEvents',
    'canManageRoutineResults',
  );

  const { data, isError, isFetching, refetch } = records.list;
  // This state reaches the screen only when isKept is false. Otherwise the page counts as ready,
  // whatever the list says.
  const state = readState({ data, isError, isFetching }, () => page.isListed);
  // A secret is told once: nothing takes it away from the user.
  const isKept = routineId === null || form.isBusy || secret !== null;
  // This choice lives in the draft, so it is for a routine that has no id yet. With one that is
  // stored, the section in places works on its id instead, and the two exclude each other through
  // routine. For example, a new scheduled routine on a server that doesn't recover runs offers no
  // choice here, but picking the webhook trigger brings it up.
  const choosesPlace =
    canManageRoutineResults &&
    routine === null &&
    (page.recoversRuns || form.draft.trigger === 'webhook');
  // What belongs to a deleted one can't be read, however often the page is opened.
  const places = routine && canManageRoutineResults && !form.isGone && (
    <RoutineResultDestinationSection
      agentId={agentId}
      serverId={serverId}
      routineId={routine.id}
      available={isOpen}
    />
  );
  // The section in places has two possible spots. Right after the making it stands inside the
  // locked fieldset, where the choice of the draft stood before. For a routine opened by its id it
  // comes after the actions, outside the fieldset. The time zone can be typed only when the page
  // was opened without an id; for a stored one it is a plain row under the schedule.
  return (
    <AgentPageScreen
      title={t('mobile.agent.record.routine')}
      // The quick note leads here too, and there the user has chosen no agent.
      subtitle={name}
      data={isKept ? 'ready' : state}
      changesAgent
      texts={{
        stale: 'mobile.agent.info.reconnectToSave',
        failed: 'mobile.agent.info.routine.failed',
        gone: 'mobile.agent.info.routineGone',
      }}
      onRetry={refetch}
      form={{ ...form, error: page.error, save: page.save }}
    >
      {form.isKnown && (
        <>
          <Fieldset disabled={isMade}>
            <RoutineFields page={page} canManageEvents={canManageEvents} available={isOpen} />
            {choosesPlace && (
              <RoutineResultDestinationSection
                agentId={agentId}
                serverId={serverId}
                draft={{
                  value: form.draft.destination,
                  // Edit takes just the fields that change, here and in the sections below, so a
                  // caller needn't know the rest of the draft.
                  onChange: (destination) => form.edit({ destination }),
                }}
                available={isOpen}
              />
            )}
            {isMade && places}
            {routineId === null && (
              <Field
                label={t('mobile.agent.record.timeZone')}
                {...LITERAL_TEXT}
                value={form.draft.timezone}
                onChangeText={(timezone) => form.edit({ timezone })}
              />
            )}
          </Fieldset>
          {routine && !isMade && <RoutineActions page={page} available={isOpen} />}
          {!isMade && places}
          {routine && !isMade && canManageEvents && !form.isGone && (
            <RoutineWebhookActivity
              owner={page.owner}
              serverId={serverId}
              routineId={routine.id}
              available={isOpen}
            />
          )}
        </>
      )}
    </AgentPageScreen>
  );
}

/**
 * Available is the verdict of canChange on the obstacle, passed down so that no section has to
 * judge the obstacle again.
 */
type SectionProps = { page: RoutineForm; available: boolean };

/** What the routine does, and what starts it. */
function RoutineFields({
  page,
  available,
  canManageEvents,
}: SectionProps & { canManageEvents: boolean }) {
  const { t } = useText();
  const { form, routine } = page;
  const { draft, edit } = form;
  // Only the webhook section is given this. The schedule fields get no such prop.
  const isOff = useDisabled(!available);
  // Read from the stored routine and not from the draft. It stays null for a new routine and for a
  // scheduled one that is being turned into a webhook, so there is no address to show and nothing
  // to rotate until that is saved.
  const webhook = routine && isWebhookRoutine(routine) ? routine.trigger : null;
  // Shown is the draft that the fields draw. Saved may be missing, and it may be of the kind
  // 'interval', for which there are no fields, so the two kinds can differ.
  const { shown, saved } = draft.schedule;

  // Choosing the webhook leaves the schedule in the draft. Coming back to the kind that is still
  // shown then changes the trigger alone: weekly, webhook, weekly again keeps the weekday and
  // time. It also keeps a stored interval, which a pass through chosenSchedule would replace. Only
  // a truly different kind is converted.
  const choose = (kind: RoutineTriggerKind) => {
    if (kind === 'webhook') edit({ trigger: kind });
    else if (kind === shown.kind) edit({ trigger: 'schedule' });
    else {
      const next = switchDraftKind(shown, kind, new Date());
      edit({ trigger: 'schedule', schedule: chosenSchedule(next) });
    }
  };
  // One picker serves as the header of either section, so it stays in place when the trigger
  // changes. A routine that already has a webhook keeps that option even on a server where events
  // can't be managed; without it the picker would have no entry for its present value.
  const picker = (
    <RoutineTriggerPicker
      value={draft.trigger === 'webhook' ? 'webhook' : shown.kind}
      webhook={canManageEvents || webhook !== null}
      onSelect={choose}
    />
  );
  const stored = routine && scheduleOf(routine);
  // Both sides must be intervals. With a stored interval that nobody has touched the footnote
  // shows; once the user picks daily, saved is no longer an interval and the note goes, since the
  // old schedule won't be kept.
  const isKept = stored?.kind === 'interval' && saved?.kind === 'interval';
  // The policy for missed runs is hidden for a schedule that runs once. A missing saved schedule
  // passes that test, so the policy doesn't vanish while the schedule is incomplete.
  return (
    <>
      <Field
        label={t('mobile.agent.record.routineName')}
        placeholder={t('mobile.agent.record.routineNamePlaceholder')}
        maxLength={INPUT_LIMITS.routineName}
        value={draft.name}
        onChangeText={(name) => edit({ name })}
      />
      <Field
        label={t('mobile.agent.record.routineInstructions')}
        placeholder={t('mobile.agent.record.agentInstructionsPlaceholder')}
        maxLength={INPUT_LIMITS.routineInstruction}
        multiline
        value={draft.instruction}
        onChangeText={(instruction) => edit({ instruction })}
      />
      {draft.trigger === 'schedule' ? (
        <RoutineScheduleFields
          draft={shown}
          header={picker}
          footer={
            routine && <Row title={t('mobile.agent.record.timeZone')} meta={routine.timezone} />
          }
          onChange={(next) => edit({ schedule: chosenSchedule(next) })}
        />
      ) : (
        <RoutineWebhookTrigger
          header={picker}
          url={webhook?.url}
          secret={page.secret}
          eventType={draft.eventType}
          filters={draft.filters}
          disabled={isOff}
          // Also for a new one, whose secret may have got lost with the answer.
          canRotate={available && !form.isBusy && !page.isRotating}
          onEventTypeChange={(eventType) => edit({ eventType })}
          onFiltersChange={(filters) => edit({ filters })}
          onSecretDismiss={page.forgetSecret}
          onRotate={webhook && canManageEvents ? page.rotate : undefined}
        />
      )}
      {draft.trigger === 'schedule' && isKept && (
        <Footnote>{t('mobile.agent.record.scheduleKept')}</Footnote>
      )}
      {page.recoversRuns && draft.trigger === 'schedule' && saved?.kind !== 'once' && (
        <MissedPolicy
          value={draft.missedPolicy}
          onChange={(missedPolicy) => edit({ missedPolicy })}
        />
      )}
    </>
  );
}

/**
 * The type demands a text for each policy of the contract, so a policy added there stops the build
 * here until it has one.
 */
const MISSED_POLICIES = {
  skip: 'mobile.agent.record.missedPolicy.skip',
  'run-once': 'mobile.agent.record.missedPolicy.runOnce',
} as const satisfies Record<RoutineMissedPolicy, MobileKey>;

type MissedPolicyProps = {
  value: RoutineMissedPolicy;
  onChange: (policy: RoutineMissedPolicy) => void;
};

/** What becomes of a run for which the server was off. */
export function MissedPolicy({ value, onChange }: MissedPolicyProps) {
  const { t } = useText();
  const isOff = useDisabled();
  return (
    <ToolsSection title={t('mobile.agent.record.missedPolicy')}>
      {ROUTINE_MISSED_POLICIES.map((policy) => (
        <Row
          key={policy}
          title={t(MISSED_POLICIES[policy])}
          wrap
          selected={policy === value}
          disabled={isOff}
          onPress={() => {
            // A press on the policy already chosen ends here, without a haptic and without an edit
            // to the draft.
            if (policy === value) return;
            haptics.selection();
            onChange(policy);
          }}
        />
      ))}
    </ToolsSection>
  );
}

/** What can be done with a routine that is there. */
export function RoutineActions({ page, available }: SectionProps) {
  const { t } = useText();
  const { form, toggle, isTesting } = page;
  // A routine that is gone from the server can be neither switched, tested nor deleted, even while
  // the agent itself can be changed.
  const isOff = useDisabled(!available || form.isGone);
  // An empty string means that no test has started. One text serves both the spoken message and
  // the subtitle of the row, where the empty string becomes undefined so that no blank subtitle is
  // drawn.
  const started = page.hasStarted ? t('mobile.agent.record.testStarted') : '';
  useSpokenChanges(started);
  const remove = async () => {
    const question = {
      title: t('mobile.agent.record.deleteRoutineTitle'),
      body: t('mobile.agent.record.deleteRoutineBody'),
      yes: t('common.delete'),
    };
    // Nothing is removed until the question is answered with yes; any other answer leaves the
    // routine and the page as they are.
    if (await askFirst(question)) await page.remove();
  };
  // The switch shows off while its value isn't known. The test run is also barred while the draft
  // holds unsaved changes, which doesn't hold back the switch or the deletion.
  return (
    <ToolsSection title={t('mobile.agent.record.routine')}>
      <ToggleRow
        title={t('mobile.agent.record.enabled')}
        leading={<IconTile glyph={GLYPHS.power} />}
        value={toggle.value?.active ?? false}
        disabled={isOff || toggle.isBusy}
        onChange={(active) => toggle.set({ active })}
      />
      <Row
        title={t(`mobile.agent.record.${isTesting ? 'testStarting' : 'testRun'}`)}
        // In the row itself: what stands below the list may be out of sight, and people press again.
        subtitle={started || undefined}
        wrap
        leading={<IconTile glyph={GLYPHS.play} tone={isTesting ? 'run' : 'default'} />}
        disabled={isOff || isTesting || form.isChanged}
        onPress={page.test}
      />
      <DestructiveRow
        title={t('mobile.agent.record.deleteRoutine')}
        disabled={isOff}
        onPress={remove}
      />
    </ToolsSection>
  );
}
