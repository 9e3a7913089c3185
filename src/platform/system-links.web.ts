import { useEffect, useEffectEvent } from 'react';
import type * as phone from './system-links';

/**
 * Nobody hands links to a page besides its own address. To play one of another app, send this event to
 * the window, with the link as its detail.
 */
const LINK_EVENT = 'systemlink';

export const useSystemLinks: typeof phone.useSystemLinks = (follow) => {
  const followLink = useEffectEvent(follow);
  useEffect(() => {
    const { pathname, search, hash } = window.location;
    followLink(pathname + search + hash);
    const linkOpened = (event: Event) => followLink((event as CustomEvent<string>).detail);
    window.addEventListener(LINK_EVENT, linkOpened);
    return () => window.removeEventListener(LINK_EVENT, linkOpened);
  }, []);
};
