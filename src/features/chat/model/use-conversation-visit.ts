import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { MobileConversationAnalytics } from './conversation-analytics';

/** Tells how long a conversation took to open, each time that the user comes to it. */
export function useConversationVisit(isLoaded: boolean, hasFailed: boolean): void {
  const [analytics] = useState(() => new MobileConversationAnalytics(mobileAnalytics));
  const isFocused = useIsFocused();
  const isActive = useAppForeground() && isFocused;
  useEffect(() => {
    analytics.update(isActive, isLoaded, hasFailed);
  }, [analytics, isActive, isLoaded, hasFailed]);
}
