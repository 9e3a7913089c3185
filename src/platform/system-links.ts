import { clearInitialURL, getLinkingURL } from 'expo-linking';
import { useEffect } from 'react';
import { Linking } from 'react-native';
import { isAndroid } from './platform-flags';
import { useLatestCallback } from './use-latest-callback';

// On a phone the router follows links by itself. It drops those that come before there is any screen: the
// latest of them waits here.

let hasScreens = false;
let earlyLink: string | null = null;

/**
 * The link that has started the app on Android, once. The system ends the app and keeps its window, and React Native
 * goes on naming the link that has opened the window.
 */
export async function takeLaunchLink(): Promise<string | null> {
  // Before there is a window, nobody knows.
  await Linking.getInitialURL().catch(() => null);
  const link = getLinkingURL();
  clearInitialURL();
  return link;
}

/** Tells whether the link came too early for the router, and is followed later. */
export function keepEarlyLink(link: string): boolean {
  // Else Android would also name it when the app opens its next window.
  if (isAndroid) clearInitialURL();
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
