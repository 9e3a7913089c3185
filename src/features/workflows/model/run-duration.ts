/*
 * Turns the start and end of a run into a short text in seconds, minutes or hours.
 */
import type { MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';

/** Null as long as the run goes on, and where its times make no sense. */
export function formatRunDuration(
  startedAt: string,
  endedAt: string | null | undefined,
  t: Translate<MobileKey>,
): string | null {
  if (!endedAt) return null;
  // Rounded before it is split, so 59.5 seconds become "1m 0s", never "60s".
  const seconds = Math.round((Date.parse(endedAt) - Date.parse(startedAt)) / 1000);
  // Unreadable times give NaN. An end 0.5 seconds early rounds to zero and passes.
  if (!Number.isFinite(seconds) || seconds < 0) return null;
  if (seconds < 60) return t('mobile.workflow.duration.seconds', { seconds });
  const minutes = Math.floor(seconds / 60);
  if (minutes < 60) {
    return t('mobile.workflow.duration.minutes', { minutes, seconds: seconds % 60 });
  }
  return t('mobile.workflow.duration.hours', {
    hours: Math.floor(minutes / 60),
    minutes: minutes % 60,
  });
}
