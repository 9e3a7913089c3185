/*
 * Puts together the settings page for notifications: the levels per server, the switches of this
 * phone, live activities on iOS, and the sound. The sections share no props; each reads its
 * preference from a store hook, so a change saved in one shows up in the others. Each also has its
 * own `useStoredChoice`, whose `store` runs the save and whose `error` is shown in that same
 * section. Where there is no native push module, a note says so and the phone's switches are
 * disabled.
 */
import { useLocalSearchParams } from 'expo-router';
import { NOTIFICATION_SOUNDS } from '#/contracts/hosts/notification-sounds';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { isIOS } from '#/platform/platform-flags';
import { pushNotificationsNative } from '#/platform/push-notifications';
import { systemSettings } from '#/platform/system-settings';
import { firstOf } from '#/shared/lib/route-parameter';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import {
  saveLiveActivitiesPreference,
  useLiveActivitiesPreference,
} from '../model/live-activities-preference';
import { NOTIFICATION_SOUND_KEYS } from '../model/notification-sound-keys';
import {
  savePushNotificationPreference,
  usePushNotificationPreference,
} from '../model/push-preference';
import { useHearsServers } from '../model/use-hears-servers';
import { NotificationMatrix } from './notification-matrix';

/** What this phone is told, by whom, and how it sounds. */
export function NotificationsSettingsScreen() {
  const { t } = useText();
  const { serverId } = useSettingsServer();
  // The route may carry no agent at all, and a parameter can also arrive as a list; `firstOf`
  // reduces it to what the matrix takes, one id or null.
  const { agentId } = useLocalSearchParams<{ agentId?: string }>();
  return (
    <SettingsPage title={t('mobile.settings.notifications.title')}>
      {!pushNotificationsNative && <Note>{t('mobile.settings.notifications.inBrowser')}</Note>}
      <NotificationMatrix initialServerId={serverId} highlightAgentId={firstOf(agentId)} />
      <PhoneSection />
      {isIOS && <LiveActivitiesSection />}
      <SoundSection />
    </SettingsPage>
  );
}

/**
 * Reports changes of the three toggles for notifications, preview and live activities; the sound
 * section doesn't call it.
 */
const track = (action: string, enabled: boolean) =>
  mobileAnalytics.track('notification_settings_action', { action, enabled });

/** Some texts are different on an iPhone. */
const OF_PHONE = isIOS ? '' : 'Android';

/**
 * The preview toggle depends on the main one: it is disabled while notifications are off, but
 * keeps showing its stored value.
 */
function PhoneSection() {
  const { t } = useText();
  const { enabled, preview, permission, ready, saving } = usePushNotificationPreference();
  const { error, store } = useStoredChoice();
  // Blocks both toggles without a native module, before the stored preference has been read, and
  // while a save is under way, so that a tap can't start from a value that isn't settled.
  const isOff = !pushNotificationsNative || !ready || saving;
  // A refused permission matters only while the user wants notifications. With the toggle off,
  // neither the warning nor the link to the system settings appears.
  const isDenied = enabled && permission === 'denied';
  // The text about the refusal replaces the whole footer; otherwise the general text and the one
  // about previews follow each other with a blank line between.
  const footer = () => {
    if (isDenied) return t(`mobile.settings.notifications.denied${OF_PHONE}`);
    const what = t(`mobile.settings.notifications.footer${OF_PHONE}`);
    return `${what}\n\n${t(`mobile.settings.notifications.previewFooter${OF_PHONE}`)}`;
  };
  return (
    <ToolsSection
      title={t('mobile.settings.notifications.thisPhone')}
      error={error}
      footer={footer()}
    >
      <ToggleRow
        title={t('mobile.settings.notifications.toggle')}
        value={enabled}
        disabled={isOff}
        onChange={(isOn) => {
          // Tracked before the save and without waiting for it, so the event counts the tap even
          // when storing fails.
          track(isOn ? 'enabled' : 'disabled', isOn);
          store(() => savePushNotificationPreference({ enabled: isOn }));
        }}
      />
      {isDenied && (
        <LinkRow
          title={t(`mobile.settings.notifications.openSettings${OF_PHONE}`)}
          onPress={() => void systemSettings.openApp()}
        />
      )}
      <ToggleRow
        title={t('mobile.settings.notifications.preview')}
        value={preview}
        disabled={isOff || !enabled}
        onChange={(isOn) => {
          track('preview_toggled', isOn);
          store(() => savePushNotificationPreference({ preview: isOn }));
        }}
      />
    </ToolsSection>
  );
}

/**
 * A failed save adds a row for trying again, which stays disabled while a save is running.
 */
function LiveActivitiesSection() {
  const { t } = useText();
  const { enabled, ready, saving } = useLiveActivitiesPreference();
  const { error, store } = useStoredChoice();
  // Shared by the toggle, which passes the new value, and by the retry row, which passes the value
  // the preference holds at that moment.
  const save = (isOn: boolean) => store(() => saveLiveActivitiesPreference(isOn));
  return (
    <ToolsSection
      title={t('mobile.settings.liveActivities.title')}
      error={error}
      footer={t('mobile.settings.liveActivities.footer')}
    >
      <ToggleRow
        title={t('mobile.settings.liveActivities.toggle')}
        value={enabled}
        disabled={!ready || saving}
        onChange={(isOn) => {
          track('live_activities_toggled', isOn);
          save(isOn);
        }}
      />
      {error && (
        <Row
          title={t('mobile.settings.liveActivities.retry')}
          wrap
          disabled={saving}
          onPress={() => save(enabled)}
        />
      )}
    </ToolsSection>
  );
}

/**
 * Both controls depend on `hearsServers` rather than on the phone's own toggle, and the picker
 * also needs `playSound`, since a sound can't be chosen while none is played.
 */
function SoundSection() {
  const { t } = useText();
  const { playSound, sound } = usePushNotificationPreference();
  const { error, store } = useStoredChoice();
  const hearsServers = useHearsServers();
  return (
    <ToolsSection
      title={t('mobile.settings.notifications.sound')}
      error={error}
      footer={t(`mobile.settings.notifications.soundFooter${OF_PHONE}`)}
    >
      <ToggleRow
        title={t('mobile.settings.notifications.playSound')}
        value={playSound}
        disabled={!hearsServers}
        onChange={(isOn) => store(() => savePushNotificationPreference({ playSound: isOn }))}
      />
      <PickerRow
        title={t('mobile.settings.notifications.sound')}
        value={sound}
        options={NOTIFICATION_SOUNDS.map((value) => ({
          value,
          label: t(NOTIFICATION_SOUND_KEYS[value]),
        }))}
        disabled={!hearsServers || !playSound}
        onChange={(chosen) => {
          // The preview doesn't wait for the save. Without the native module the optional call
          // skips the rest of the chain, `.catch` included.
          store(() => savePushNotificationPreference({ sound: chosen }));
          // A phone that can't play it now still has the choice.
          pushNotificationsNative?.previewSound(chosen).catch(() => {});
        }}
      />
    </ToolsSection>
  );
}
