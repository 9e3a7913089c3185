import { type QueryKey, useQuery } from '@tanstack/react-query';
import type { StorageUsage } from '#/contracts/hosts/storage-usage';
import { readAgain } from '#/shared/lib/query-client';

/** Null where the server is too old to tell. */
type Report = StorageUsage | null;

/** Has the server measure anew, and gives what it says then. */
export type MeasureStorage = () => Promise<Report>;

type Options = {
  enabled: boolean;
  /** How long the report is kept once no page shows it. */
  gcTime?: number;
};

/** What lies on a server's disk: at first as the server has measured it last. */
export function useStorageReport<Usage extends Report>(
  queryKey: QueryKey,
  load: (isAnew: boolean) => Promise<Usage>,
  { enabled, gcTime }: Options,
) {
  const query = { queryKey, retry: false, staleTime: 0, gcTime };
  return {
    query: useQuery({ ...query, queryFn: () => load(false), enabled }),
    measure: () => readAgain({ ...query, queryFn: () => load(true) }),
  };
}
