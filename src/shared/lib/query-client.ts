import { QueryClient } from '@tanstack/react-query';

/** The app's one cache of what it has fetched. */
export const queryClient = new QueryClient({
  defaultOptions: {
    // A request without a network fails at once and says so; waiting would look like loading for ever.
    queries: { networkMode: 'always' },
    mutations: { networkMode: 'always' },
  },
});
