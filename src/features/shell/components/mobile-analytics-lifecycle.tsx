/*
 * Draws nothing and reports an opening whenever the app comes to the front, once the analytics
 * choice and the session are known.
 */
import { useEffect, useRef } from 'react';
import { useAnalyticsPreference } from '#/features/analytics/model/analytics-preference';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useAppForeground } from '#/shared/lib/app-foreground';

/** Records each time that the user comes to the app. */
export function MobileAnalyticsLifecycle() {
  const isChoiceKnown = useAnalyticsPreference(({ ready }) => ready);
  const { loading, session } = useMobileSession();
  const isForeground = useAppForeground();
  const last = useRef({ hasOpened: false, wasForeground: false });

  useEffect(() => {
    if (!isChoiceKnown || loading) return;
    const { hasOpened, wasForeground } = last.current;
    // Noted before the return below, so that a move to the background counts too. Start, leave,
    // return gives cold_start, nothing, foreground; a sign-in while in front finds `wasForeground`
    // true and reports nothing.
    last.current.wasForeground = isForeground;
    if (!isForeground || wasForeground) return;
    last.current.hasOpened = true;
    mobileAnalytics.retryReports();
    mobileAnalytics.track('mobile_app_opened', {
      kind: hasOpened ? 'foreground' : 'cold_start',
      signed_in: session !== null,
    });
  }, [isChoiceKnown, loading, session, isForeground]);
  return null;
}
