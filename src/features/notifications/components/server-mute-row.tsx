/*
 * Offers a picker that mutes one server on this phone for a while or until it is turned on again.
 * The stored mute is either null or an `until`, which is a time in milliseconds or null for no
 * end. The component turns that into one of the picker's values, `muteOptions` builds the matching
 * list, and `muteFor` turns a choice back into what is stored.
 */
import { SERVER_MUTE_DURATIONS_MS } from '#/contracts/hosts/notification-levels';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { useSecondsUntil } from '#/shared/time/use-seconds-until';
import { type PickerOption, PickerRow } from '#/ui/blocks/picker-row';
import {
  type ServerNotificationSetting,
  saveServerNotificationSetting,
  serverNotificationSetting,
  usePushNotificationPreference,
} from '../model/push-preference';

/** In the order of the durations. */
const DURATION_KEYS = [
  'mobile.settings.notifications.mute.for15Minutes',
  'mobile.settings.notifications.mute.for1Hour',
  'mobile.settings.notifications.mute.for3Hours',
  'mobile.settings.notifications.mute.for8Hours',
  'mobile.settings.notifications.mute.for24Hours',
] as const;

/** So many milliseconds from now on, or one of these; "current" is a mute that will end by itself. */
type MuteChoice = number | 'off' | 'forever' | 'current';

export type ServerMuteRowProps = {
  serverId: string;
  enabled: boolean;
  /** Stores the choice, and tells when that fails. */
  store: (save: () => Promise<void>) => unknown;
};

/** Mutes a server on this phone. */
export function ServerMuteRow({ serverId, enabled, store }: ServerMuteRowProps) {
  const text = useText();
  const { mute } = usePushNotificationPreference((preference) =>
    serverNotificationSetting(preference, serverId),
  );
  // Null both without a mute and for a mute without end; the check of `mute` at the picker's
  // `value` tells them apart.
  const end = mute?.until ?? null;
  // Counts only when there is an end: `muted` tests for null first. Once the time is up, the
  // picker shows 'off' although the old mute is still stored.
  const isOver = useSecondsUntil(end ?? 0) === 0;
  const muted = end === null ? 'forever' : isOver ? 'off' : 'current';
  return (
    <PickerRow
      title={text.t('mobile.settings.notifications.mute')}
      value={mute ? muted : 'off'}
      options={muteOptions(isOver ? null : end, text)}
      disabled={!enabled}
      onChange={(choice) => {
        // Choosing the running mute again changes nothing, and its end must not be computed anew.
        if (choice === 'current') return;
        store(() => saveServerNotificationSetting(serverId, { mute: muteFor(choice) }));
      }}
    />
  );
}

function muteFor(choice: Exclude<MuteChoice, 'current'>): ServerNotificationSetting['mute'] {
  if (choice === 'off') return null;
  // The end is fixed at the moment of choosing: 3,600,000 gives a time one hour from now.
  return { until: choice === 'forever' ? null : Date.now() + choice };
}

/** `end` is that of the mute that holds now. */
function muteOptions(end: number | null, { t, format }: TextBundle): PickerOption<MuteChoice>[] {
  const options: PickerOption<MuteChoice>[] = [
    { value: 'off', label: t('mobile.settings.notifications.mute.off') },
  ];
  // A running mute goes to the top of the list, since its remaining time matches none of the fixed
  // durations.
  if (end !== null) {
    const time = endText(end, format);
    const label = t('mobile.settings.notifications.mute.until', { time });
    options.unshift({ value: 'current', label });
  }
  for (const [position, key] of DURATION_KEYS.entries()) {
    // Keys and durations are paired by position, so both lists must keep the same order. A key
    // without a duration is left out.
    const duration = SERVER_MUTE_DURATIONS_MS[position];
    if (duration !== undefined) options.push({ value: duration, label: t(key) });
  }
  options.push({
    value: 'forever',
    label: t('mobile.settings.notifications.mute.untilTurnedOn'),
  });
  return options;
}

/** With the weekday, unless it is today. */
function endText(end: number, format: TextBundle['format']): string {
  // Compares calendar days in local time. Three hours chosen at 23:00 end at 02:00 tomorrow, so
  // the weekday is shown.
  const isToday = new Date(end).toDateString() === new Date().toDateString();
  return format.date(end, {
    hour: 'numeric',
    minute: '2-digit',
    weekday: isToday ? undefined : 'short',
  });
}
