/*
 * Builds the page for one routine of a channel on the same form model that agents use, fed with
 * the channel's records. The draft lives in that form: the fields edit it and the screen frame
 * saves it. Unlike the agent's page it offers no choice of trigger, so a webhook is only shown and
 * a new routine gets a schedule. The switch, test run, deletion and policy for missed runs are
 * borrowed from the agent's editor.
 */
import { Redirect } from 'expo-router';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { ChannelPageScreen } from '#/features/channels/components/channel-page-screen';
import { channelPageHref, useChannelPage } from '#/features/channels/model/use-channel-page';
import { readState } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { Footnote, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { isWebhookRoutine } from '../model/routine-form';
import { useChannelRoutineRecords } from '../model/use-channel-routine-records';
import { type RoutineForm, useRoutineForm } from '../model/use-routine-form';
import { MissedPolicy, RoutineActions } from './agent-routine-editor';
import { ChannelRoutineSchedule } from './channel-routine-schedule';

/** One routine of a channel, or a new one. */
export function ChannelRoutineScreen() {
  const { recordId } = useChannelPage();
  // What was typed for one routine never reaches another.
  return <ChannelRoutineEditor key={recordId} />;
}

/** The address that the calendar of a server opens. */
export function ChannelRoutineRedirect() {
  // The record id is null when the address names no routine. It is turned into undefined, so the
  // link opens the page for a new one.
  const channel = useChannelPage();
  return <Redirect href={channelPageHref(channel, 'routine', channel.recordId ?? undefined)} />;
}

function ChannelRoutineEditor() {
  const { t } = useText();
  const channel = useChannelPage();
  const { recordId, available } = channel;
  const records = useChannelRoutineRecords(channel);
  // From here on the form needs no knowledge of channels. The records are the only part that
  // differs from the agent's editor.
  const page = useRoutineForm(records, recordId, available);
  const { form, routine, isMade } = page;
  // A new routine has nothing to wait for in the list. While the form is busy the page also stays
  // ready, so a list that reloads during a save can't replace the fields with a loading or missing
  // state.
  const isSettled = recordId === null || form.isBusy;
  // The fields wait until the form knows its routine. After a new one has been made, routine is
  // set but isMade holds the actions back.
  return (
    <ChannelPageScreen
      title={t('mobile.channel.route.routine')}
      channel={channel}
      data={isSettled ? 'ready' : readState(records.list, () => page.isListed)}
      onRetry={records.list.refetch}
      form={{ ...form, error: page.error, save: page.save }}
    >
      {form.isKnown && (
        <>
          <RoutineFields page={page} />
          {routine && !isMade && <RoutineActions page={page} available={available} />}
        </>
      )}
    </ChannelPageScreen>
  );
}

function RoutineFields({ page }: { page: RoutineForm }) {
  const { t } = useText();
  const { form, routine, recoversRuns } = page;
  const { draft, edit } = form;
  // Taken from the stored routine, so it is null for a new one. It settles which section is drawn
  // below, and no edit of the draft can change it.
  const webhook = routine && isWebhookRoutine(routine) ? routine.trigger : null;
  // The time zone is a field only until the routine exists, and a plain row from then on. The
  // policy for missed runs is left out for webhooks, which have no planned time to miss, and for a
  // schedule that runs once. A schedule with nothing saved yet still shows it.
  return (
    <>
      <Field
        label={t('mobile.agent.record.routineName')}
        placeholder={t('mobile.agent.record.routineNamePlaceholder')}
        maxLength={INPUT_LIMITS.channelRoutineName}
        value={draft.name}
        onChangeText={(name) => edit({ name })}
      />
      <Field
        label={t('mobile.agent.record.routineInstructions')}
        placeholder={t('mobile.agent.record.channelInstructionsPlaceholder')}
        maxLength={INPUT_LIMITS.routineInstruction}
        multiline
        value={draft.instruction}
        onChangeText={(instruction) => edit({ instruction })}
      />
      {webhook ? (
        <ToolsSection
          title={t('mobile.agent.record.whenToRun')}
          footer={t('mobile.more.channel.webhookKept')}
        >
          <Row
            title={t('mobile.agent.record.trigger.webhook')}
            subtitle={webhook.eventType ?? undefined}
            wrap
          />
        </ToolsSection>
      ) : (
        <ChannelRoutineSchedule
          schedule={draft.schedule}
          onChange={(schedule) => edit({ schedule })}
        />
      )}
      {/* Only one that nobody has touched is still of this kind. */}
      {!webhook && draft.schedule.saved?.kind === 'interval' && (
        <Footnote>{t('mobile.agent.record.scheduleKept')}</Footnote>
      )}
      {routine ? (
        <ToolsSection title={t('mobile.agent.record.timeZone')}>
          <Row title={routine.timezone} />
        </ToolsSection>
      ) : (
        <Field
          label={t('mobile.agent.record.timeZone')}
          {...LITERAL_TEXT}
          value={draft.timezone}
          onChangeText={(timezone) => edit({ timezone })}
        />
      )}
      {recoversRuns && !webhook && draft.schedule.saved?.kind !== 'once' && (
        <MissedPolicy
          value={draft.missedPolicy}
          onChange={(missedPolicy) => edit({ missedPolicy })}
        />
      )}
    </>
  );
}
