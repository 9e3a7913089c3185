import { getLinkingURL } from 'expo-linking';
import { useEffect } from 'react';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';

// On a phone the router follows links by itself. It drops those that come before there is any screen: the
// latest of them waits here.

let hasScreens = false;
let earlyLink: string | null = null;

/** The app has started anew with newer code, and any link that had started it before is done. */
export const isLaunchLinkDone = (): boolean => getLinkingURL() === null;

/** Tells whether the link came too early for the router, and is followed later. */
export function keepEarlyLink(link: string): boolean {
  if (!hasScreens) earlyLink = link;
  return !hasScreens;
}

/** Tells the links that open the app, but for those that the router follows. Belongs to the app's screens. */
export function useSystemLinks(follow: (link: string) => void): void {
  const followLink = useLatestCallback(follow);
  useEffect(() => {
    hasScreens = true;
    if (earlyLink !== null) followLink(earlyLink);
    earlyLink = null;
    return () => {
      hasScreens = false;
    };
  }, []);
}
