/*
 * Builds the grouped list of app settings, which are mostly links to pages of their own. What the
 * active server offers decides whether two of the links appear. The live activities switch is the
 * one setting saved right here: its change goes through store, and the error from that same hook
 * is shown under the list.
 */
import {
  saveLiveActivitiesPreference,
  useLiveActivitiesPreference,
} from '#/features/notifications/model/live-activities-preference';
import { useServerPlanRows } from '#/features/servers/model/use-server-plan';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { isIOS } from '#/platform/platform-flags';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { useAppearance } from '#/ui/appearance';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { List } from '#/ui/blocks/list';
import { ToggleRow } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { AppLockRow } from './me-app-lock-row';
import { NotificationsRow } from './me-notifications-row';

/** The settings of the app on this phone, and the active server's that go with them. */
export function AppRows() {
  const { t } = useText();
  // The value also completes the translation key of the subtitle, so a new appearance needs its
  // own text under mobile.settings.appearance.
  const appearance = useAppearance(({ value }) => value);
  // The one that stands in while there is none lets nobody administer it.
  const activeServer = useMobileWorkspaceSelector((workspace) => workspace.activeServer);
  // Decides only whether the quiet hours and spend cap links are drawn. Neither link carries a
  // server id.
  const offers = useServerPlanRows(activeServer);
  // Called on every platform, because a hook may not depend on a condition; only the row is kept
  // to iOS. The switch is disabled until ready is set and again while saving, so one change cannot
  // overlap another.
  const liveActivities = useLiveActivitiesPreference();
  // The switch hands store a function instead of a save already started, so store is what runs it
  // and can report through error.
  const { error, store } = useStoredChoice();
  return (
    <>
      <List grouped>
        <NotificationsRow />
        <AppLockRow />
        <LinkRow
          glyph={GLYPHS.sun}
          title={t('mobile.settings.appearance.title')}
          subtitle={t(`mobile.settings.appearance.${appearance}`)}
          href="/settings/appearance"
        />
        {offers.quietHours && (
          <LinkRow
            glyph={GLYPHS.moon}
            title={t('mobile.appPage.quietHours.title')}
            href="/settings/quiet-hours"
          />
        )}
        {offers.spendCap && (
          <LinkRow
            glyph={GLYPHS.chartDollar}
            title={t('mobile.appPage.spendCap.title')}
            href="/settings/spend-cap"
          />
        )}
        <LinkRow
          glyph={GLYPHS.globe}
          title={t('mobile.settings.language.title')}
          href="/settings/language"
        />
        <LinkRow
          glyph={GLYPHS.microphone}
          title={t('mobile.settings.voice.title')}
          href="/settings/voice"
        />
        <LinkRow
          glyph={GLYPHS.phone}
          title={t('mobile.settings.feedback.haptics')}
          href="/settings/haptics"
        />
        <LinkRow
          glyph={GLYPHS.play}
          title={t('mobile.settings.animations.title')}
          href="/settings/animations"
        />
        {isIOS && (
          <ToggleRow
            leading={<IconTile glyph={GLYPHS.island} />}
            title={t('mobile.settings.liveActivities.title')}
            value={liveActivities.enabled}
            disabled={!liveActivities.ready || liveActivities.saving}
            onChange={(isOn) => store(() => saveLiveActivitiesPreference(isOn))}
          />
        )}
        <LinkRow
          glyph={GLYPHS.envelope}
          title={t('mobile.mailbox.title')}
          href="/settings/mailbox"
        />
        <LinkRow
          glyph={GLYPHS.shield2}
          title={t('mobile.settings.privacy.title')}
          href="/settings/privacy"
        />
      </List>
      {error && <Note tone="bad">{error}</Note>}
    </>
  );
}
