import { useEffect } from 'react';
import type * as phone from './system-links';
import { useLatestCallback } from './use-latest-callback';

/**
 * A page is handed no links while it is open. To play one, send this event to the window, with the
 * link as its detail.
 */
const LINK_EVENT = 'systemlink';

export const useSystemLinks: typeof phone.useSystemLinks = (follow) => {
  const followLink = useLatestCallback(follow);
  useEffect(() => {
    const linkOpened = (event: Event) => followLink((event as CustomEvent<string>).detail);
    window.addEventListener(LINK_EVENT, linkOpened);
    return () => window.removeEventListener(LINK_EVENT, linkOpened);
  }, []);
};

export const takeLaunchLink: typeof phone.takeLaunchLink = async () => null;

export const keepEarlyLink: typeof phone.keepEarlyLink = () => false;
