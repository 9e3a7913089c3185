import { onlineManager, QueryClient } from '@tanstack/react-query';
import { networkStatus } from '#/platform/network-status';

// By itself, the cache hears of the network only in a browser.
onlineManager.setEventListener((setOnline) =>
  networkStatus.subscribe(({ isConnected }) => setOnline(isConnected !== false)),
);

/** The app's one cache of what it has fetched. */
export const queryClient = new QueryClient({
  defaultOptions: {
    // A request without a network fails at once and says so; waiting would look like loading for ever.
    queries: { networkMode: 'always' },
    mutations: { networkMode: 'always' },
  },
});
