import { currentText } from '#/i18n/text-bundle';
import { agentLiveActivity } from '#/native/live-activity';
import { liveActivityPlaceholder } from '../model/live-activity-placeholder';
import { endQuietly } from '../model/live-activity-sync';
import { removeAvatars } from './live-activity-pictures';

/** Takes back what an account has left on the lock screen: the app may have ended before it could. */
export function removeLiveActivities(): void {
  const phone = agentLiveActivity();
  phone?.setSealKeys(null, liveActivityPlaceholder(currentText().t));
  const left = phone?.starter.getInstances() ?? [];
  for (const activity of left) void endQuietly(activity);
  removeAvatars(new Set());
}
