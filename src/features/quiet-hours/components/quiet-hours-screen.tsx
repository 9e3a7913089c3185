/*
 * Shows the quiet hours of the active server and lets them be changed. The editor loads the
 * server's snapshot, turns it into a draft and gives the form to both the page and the fields. The
 * fields write each change into the draft, and what is to be saved is derived from it only while
 * it has no problem.
 */
import { clockDate } from '#/base/clock-date';
import {
  QUIET_HOURS_CAPABILITY,
  type QuietHoursSettings,
  type QuietHoursSnapshot,
} from '#/contracts/team-protocol/features/hosts/quiet-hours-v1';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { type AdminSettings, useAdminSettings } from '#/features/pages/model/use-admin-settings';
import { readQuietHours, updateQuietHours } from '#/features/workspace/api/host-plan-settings';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { type Editor, useEditor } from '#/shared/lib/use-editor';
import { Note } from '#/ui/blocks/cards';
import { TimeRow } from '#/ui/blocks/date-time-rows';
import { Footnote, SectionLabel } from '#/ui/blocks/list';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { WeekChips } from '#/ui/blocks/week-chips';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import {
  endsNextDay,
  quietHoursDraft,
  quietHoursProblem,
  toggleDay,
} from '../model/quiet-hours-draft';
import { quietHoursQueryKey } from '../model/use-quiet-hours';

/** When the agents of the active server keep quiet. */
export function QuietHoursScreen() {
  const serverId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // The key remounts the editor when the active server changes, so a draft begun for one server
  // cannot end up on another.
  return <QuietHoursEditor key={serverId} serverId={serverId} />;
}

/**
 * Everything that useAdminSettings needs to know about this setting. It is kept outside the
 * component, so each render passes the same object.
 */
const QUIET_HOURS: AdminSettings<QuietHoursSettings, QuietHoursSnapshot> = {
  capability: QUIET_HOURS_CAPABILITY,
  queryKey: quietHoursQueryKey,
  read: readQuietHours,
  update: updateQuietHours,
};

/**
 * Joins the two halves: useAdminSettings brings the record and what stands in the way of a change,
 * and useEditor holds the draft. The obstacle goes to the page and, through canChange, also
 * decides whether the form is available.
 */
function QuietHoursEditor({ serverId }: { serverId: string }) {
  const { t } = useText();
  const { server, isAdmin, query, obstacle, saving } = useAdminSettings(serverId, QUIET_HOURS);
  const form = useEditor({
    record: query.data,
    draftOf: quietHoursDraft,
    // Null means that there is nothing valid to save. Otherwise the draft goes through the same
    // function that made it from the record, so both have the same shape.
    inputOf: (draft) => (quietHoursProblem(draft) ? null : quietHoursDraft(draft)),
    sets: ['days'],
    available: canChange(obstacle),
    ...saving,
    failed: 'mobile.appPage.quietHours.saveFailed',
  });
  // The fields are rendered only once the form has a record, so they can rely on a snapshot. A
  // refusal reads differently by role: an admin gets the text for a server without support, anyone
  // else the one for members.
  return (
    <SettingsPage
      title={t('mobile.appPage.quietHours.title')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.appPage.offline',
        refused: isAdmin
          ? 'mobile.appPage.quietHours.unsupported'
          : 'mobile.appPage.quietHours.memberOnly',
        failed: 'mobile.appPage.quietHours.loadFailed',
      }}
      cause={query.error}
      onRefresh={query.refetch}
      form={form}
    >
      {form.record && <QuietHoursFields form={form} snapshot={form.record} />}
    </SettingsPage>
  );
}

/**
 * The same day numbers that draft.days holds; format.weekday turns them into labels.
 */
const WEEK = [0, 1, 2, 3, 4, 5, 6];

type FieldsProps = {
  form: Editor<QuietHoursSnapshot, QuietHoursSettings>;
  snapshot: QuietHoursSnapshot;
};

/**
 * Reads from two sources: the snapshot tells what the server has in force, the draft what the user
 * is setting. Moving the end in the picker therefore leaves the note about the current quiet hours
 * as it is until the record changes.
 */
function QuietHoursFields({ form, snapshot }: FieldsProps) {
  const { t, format } = useText();
  const { draft, edit, isBusy } = form;
  // The same check that holds back the input in the editor, so the error shows exactly while the
  // draft cannot be saved.
  const problem = quietHoursProblem(draft);
  const zone = t('mobile.appPage.quietHours.timezone', { timezone: snapshot.timezone });
  // The end from the snapshot, not from the draft, because the note speaks of the quiet hours that
  // are running now.
  const end = format.date(clockDate(snapshot.end), { hour: 'numeric', minute: '2-digit' });
  // The note needs both flags, since enabled alone does not mean that the quiet hours are running.
  // The time zone is in the footer in either case; the sentence about the next day joins it only
  // while the draft's times call for it.
  return (
    <>
      {snapshot.enabled && snapshot.active && (
        <Note tone="ok" glyph={GLYPHS.moon}>
          {t('mobile.appPage.quietHours.activeNow', { end })}
        </Note>
      )}
      <ToolsSection
        error={problem ? t(problem) : undefined}
        footer={
          endsNextDay(draft) ? format.sentences(zone, t('mobile.appPage.quietHours.nextDay')) : zone
        }
      >
        <ToggleRow
          title={t('mobile.appPage.quietHours.enabled')}
          subtitle={t('mobile.appPage.quietHours.enabledHint')}
          value={draft.enabled}
          onChange={(enabled) => edit({ enabled })}
        />
        <TimeRow
          title={t('mobile.appPage.quietHours.start')}
          value={draft.start}
          isDraft
          onChange={(start) => edit({ start })}
        />
        <TimeRow
          title={t('mobile.appPage.quietHours.end')}
          value={draft.end}
          isDraft
          onChange={(end) => edit({ end })}
        />
      </ToolsSection>
      <SectionLabel title={t('mobile.appPage.quietHours.days')} />
      <Box mx="gutter" mb="ml">
        <WeekChips
          days={WEEK}
          labelOf={(day) => format.weekday(day)}
          isOn={(day) => draft.days.includes(day)}
          disabled={isBusy}
          onPress={(day) => {
            haptics.selection();
            // Works from the days that edit passes in and not from those of this render, and
            // returns only the field that changes.
            edit(({ days }) => ({ days: toggleDay(days, day) }));
          }}
        />
      </Box>
      <Footnote>{t('mobile.appPage.quietHours.daysHint')}</Footnote>
      <Footnote>{t('mobile.appPage.quietHours.footer')}</Footnote>
    </>
  );
}
