import { isIOS } from '#/platform/platform-flags';
import { pushNotificationsNative } from '#/platform/push-notifications';
import { useLiveActivitiesPreference } from './live-activities-preference';
import { usePushNotificationPreference } from './push-preference';

/** Whether servers reach this phone at all, so that it matters which ones may, and how they sound. */
export function useHearsServers(): boolean {
  const isSet = usePushNotificationPreference(({ ready, saving }) => ready && !saving);
  const notifies = usePushNotificationPreference(({ enabled }) => enabled);
  const hasLiveActivities = useLiveActivitiesPreference(({ enabled }) => enabled) && isIOS;
  return pushNotificationsNative !== null && isSet && (notifies || hasLiveActivities);
}
