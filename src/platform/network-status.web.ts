/*
 * Tells the app's network state from the browser's online flag, once on request or at each
 * `online` and `offline` event.
 */
import type { NetworkReading, NetworkSource } from '#/team-client/links/network-monitor';

/** A browser knows that it is offline; being online says nothing about the internet. */
function networkReading(): NetworkReading {
  // Only a plain `false` counts as offline; where the flag is undefined, the browser is taken for
  // connected.
  return navigator.onLine === false
    ? { isConnected: false, isInternetReachable: false, type: 'none' }
    : { isConnected: true, isInternetReachable: null, type: null };
}

export const networkStatus: NetworkSource = {
  current: async () => networkReading(),
  subscribe(listener) {
    // Without a window, as when pages are rendered on a server, there is nothing to listen to.
    if (typeof window === 'undefined') return () => {};
    const tell = () => listener(networkReading());
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
