import type { UseQueryResult } from '@tanstack/react-query';

export type QueryStates = {
  /** In the order of the queries: its data has come, or it has failed. */
  settled: boolean[];
  /** The last try has failed. */
  failed: boolean[];
  /** Any of them is being fetched. */
  fetching: boolean;
};

/** How a row of queries stands. */
export const queryStates = (results: readonly UseQueryResult<unknown>[]): QueryStates => ({
  settled: results.map(({ data, isError }) => isError || data !== undefined),
  failed: results.map(({ isError }) => isError),
  fetching: results.some(({ isFetching }) => isFetching),
});
