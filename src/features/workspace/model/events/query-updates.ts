import { hashKey, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { madeOnce } from '#/shared/lib/made-once';

type Update<Data> = (held: Data | undefined) => Data | undefined;

/** Reads that are under way, each with what the server has told since it began. */
type OpenRead = { queryHash: string; updates: Update<unknown>[] };

const openReads = madeOnce<Set<OpenRead>>();
const openReadsOf = (queryClient: QueryClient) => openReads(queryClient, () => new Set());

/** Writes what a server tells into the cache, and into what is being read for the cache. */
export function updateQuery<Data>(
  queryClient: QueryClient,
  queryKey: QueryKey,
  update: Update<Data>,
): void {
  queryClient.setQueryData<Data>(queryKey, update);
  const queryHash = hashKey(queryKey);
  for (const read of openReadsOf(queryClient)) {
    if (read.queryHash === queryHash) read.updates.push(update as Update<unknown>);
  }
}

/** What the server answers, with what it has told meanwhile: the answer may be older. */
export async function readWithUpdates<Data>(
  queryClient: QueryClient,
  queryKey: QueryKey,
  load: () => Promise<Data>,
): Promise<Data> {
  const read: OpenRead = { queryHash: hashKey(queryKey), updates: [] };
  const reads = openReadsOf(queryClient).add(read);
  try {
    const answer = await load();
    return read.updates.reduce<Data>((data, update) => (update(data) as Data) ?? data, answer);
  } finally {
    reads.delete(read);
  }
}
