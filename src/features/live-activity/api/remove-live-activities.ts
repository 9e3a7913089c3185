import { agentLiveActivity } from '#/native/live-activity';
import { endQuietly } from '../model/live-activity-sync';
import { removeAvatars } from './live-activity-pictures';

/** Takes back what an account has left on the lock screen: the app may have ended before it could. */
export function removeLiveActivities(): void {
  const left = agentLiveActivity()?.starter.getInstances() ?? [];
  for (const activity of left) void endQuietly(activity);
  removeAvatars(new Set());
}
