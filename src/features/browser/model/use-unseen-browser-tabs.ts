import { useEffect, useState } from 'react';
import type { MobileBrowserTab } from '#/features/workspace/model/live-types';
import { lookAtTabs, type TabsSeen } from './unseen-browser-tabs';

const NOTHING_SEEN: TabsSeen = { known: null, unseen: new Set() };

/** The tabs that the agent has opened since this screen is there, and that the user has not looked at. */
export function useUnseenBrowserTabs(
  tabs: readonly MobileBrowserTab[],
  shownId: string | null,
  isLoaded: boolean,
  isOpening: boolean,
): ReadonlySet<string> {
  const [{ unseen }, setSeen] = useState(NOTHING_SEEN);
  useEffect(() => {
    if (!isLoaded) return;
    const tabIds = tabs.map(({ id }) => id);
    setSeen((seen) => lookAtTabs(seen, { tabIds, shownId, isOpening }));
  }, [tabs, shownId, isLoaded, isOpening]);
  return unseen;
}
