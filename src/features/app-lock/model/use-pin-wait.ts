import { useEffect } from 'react';
import { useText } from '#/i18n/text-bundle';
import { announcements } from '#/platform/announcements';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useAppActive } from '#/shared/lib/use-app-active';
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
  const end = pinBlockedUntil(attempts) ?? 0;
  const count = useSecondsUntil(end);
  // The clock can only have been set back while the app was away.
  useEffect(() => {
    if (isActive && attempts.failures > 0) void restartPinWait();
  }, [attempts, isActive]);

  const textFor = (seconds: number) =>
    seconds > LONGEST_SECONDS
      ? t('mobile.appLock.lock.waitMinutes', { count: Math.ceil(seconds / 60) })
      : t('mobile.appLock.lock.waitSeconds', { count: seconds });
  const isWaiting = count > 0;
  const say = useLatestCallback(() => {
    // The first count is still that of the moment when the screen came up.
    const seconds = Math.ceil((end - Date.now()) / 1000);
    announcements.say(textFor(seconds), { isOfLock: true });
  });
  useEffect(() => {
    if (isWaiting) say();
  }, [isWaiting]);
  return isWaiting ? textFor(count) : null;
}
