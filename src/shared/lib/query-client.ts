import {
  type FetchQueryOptions,
  onlineManager,
  QueryClient,
  type QueryKey,
} from '@tanstack/react-query';
import { networkStatus } from '#/platform/network-status';

// By itself, the cache hears of the network only in a browser.
onlineManager.setEventListener((setOnline) =>
  networkStatus.subscribe(({ isConnected }) => setOnline(isConnected !== false)),
);

/** The app's one cache of what it has fetched. */
export const queryClient = new QueryClient({
  defaultOptions: {
    // A request without a network fails at once and says so; waiting would look like loading for ever. What pages
    // say of a lost network must not outlast it.
    queries: {
      networkMode: 'always',
      refetchOnReconnect: ({ state }) => state.status === 'error',
    },
    mutations: { networkMode: 'always' },
  },
});

/**
 * Puts what a server has answered into the cache, where pages read it, and gives it back. Given before it has come,
 * it can be told from what others have changed meanwhile. A function gets what was held, and gives nothing to leave
 * it so:
 *
 * ```ts
 * const saved = await putAnswer(key, renameServer(serverId, name));
 * await putAnswer<Note[]>(listKey, (notes) => notes?.filter(({ id }) => id !== deletedId));
 * ```
 */
export async function putAnswer<Answer>(
  queryKey: QueryKey,
  answer: (held: Answer | undefined) => Answer | undefined,
  client?: QueryClient,
): Promise<Answer | undefined>;
export async function putAnswer<Answer>(
  queryKey: QueryKey,
  answer: Answer | Promise<Answer>,
  client?: QueryClient,
): Promise<Answer>;
export async function putAnswer(
  queryKey: QueryKey,
  answer: unknown,
  client = queryClient,
): Promise<unknown> {
  const timesRead = () => client.getQueryState(queryKey)?.dataUpdateCount;
  const before = timesRead();
  const given = answer instanceof Promise ? await answer : answer;
  // What has been read since may be newer than the answer.
  const isOvertaken = timesRead() !== before;
  const isAwaited = client.isFetching({ queryKey, exact: true }) > 0;
  // What the server said before the change must not arrive after it.
  await client.cancelQueries({ queryKey, exact: true });
  const held = client.setQueryData(queryKey, given);
  // Whoever was waiting for that answer still needs one.
  if (isAwaited || isOvertaken) void client.invalidateQueries({ queryKey, exact: true });
  return held;
}

/** Asks again for what is cached, and tells whoever shows it: an answer that is on its way may be too old. */
export async function readAgain<Answer, Key extends QueryKey>(
  query: FetchQueryOptions<Answer, Error, Answer, Key>,
): Promise<Answer> {
  await queryClient.cancelQueries({ queryKey: query.queryKey, exact: true });
  return queryClient.fetchQuery({ ...query, staleTime: 0 });
}

/** What the server says now, by the `refetch` of a query. Fails when it does not tell. */
export async function freshAnswer<Answer>(
  refetch: (options: { throwOnError: true }) => Promise<{ data: Answer | undefined }>,
): Promise<Answer> {
  const { data } = await refetch({ throwOnError: true });
  if (data === undefined) throw new Error('The server did not tell.');
  return data;
}
