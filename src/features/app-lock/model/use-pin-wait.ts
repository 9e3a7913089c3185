import { useEffect } from 'react';
import { useText } from '#/i18n/text-bundle';
import { announcements } from '#/platform/announcements';
import { useAppActive } from '#/shared/lib/use-app-active';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { useSecondsUntil } from '#/shared/time/use-seconds-until';
import { restartPinWait, useAppLock } from './app-lock';
import { pinBlockedUntil } from './app-lock-rules';

/** Up to here, a wait is told in seconds. */
const LONGEST_SECONDS = 90;

/** How long no PIN is taken, as a sentence that counts down; null when one is. */
export function usePinWait(): string | null {
  const { t } = useText();
  const attempts = useAppLock((state) => state.attempts);
  const isActive = useAppActive();
  const count = useSecondsUntil(pinBlockedUntil(attempts) ?? 0);
  // The clock can only have been set back while the app was away.
  useEffect(() => {
    if (isActive && attempts.failures > 0) void restartPinWait();
  }, [attempts, isActive]);

  const text =
    count > LONGEST_SECONDS
      ? t('mobile.appLock.lock.waitMinutes', { count: Math.ceil(count / 60) })
      : t('mobile.appLock.lock.waitSeconds', { count });
  const isWaiting = count > 0;
  const say = useLatestCallback(() => announcements.say(text));
  useEffect(() => {
    if (isWaiting) say();
  }, [isWaiting]);
  return isWaiting ? text : null;
}
