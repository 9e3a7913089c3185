import type { UseQueryResult } from '@tanstack/react-query';

/** For a query whose answer is of no use to a later visit: it is asked once, and anew each time. */
export const READ_ANEW = { retry: false, staleTime: 0, gcTime: 0 } as const;

export type QueryStates = {
  /** In the order of the queries: its data has come, this time or before. */
  answered: boolean[];
  /** The last try has failed. */
  failed: boolean[];
  /** Any of them is being fetched. */
  fetching: boolean;
};

/** How a row of queries stands. */
export const queryStates = (results: readonly UseQueryResult<unknown>[]): QueryStates => ({
  answered: results.map(({ data }) => data !== undefined),
  failed: results.map(({ isError }) => isError),
  fetching: results.some(({ isFetching }) => isFetching),
});
