import { keepPreviousData, type QueryKey, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';

type ReportRead<Report> = {
  queryKey: QueryKey;
  /** Ended by its signal once the user has chosen another period: servers send one report at a time. */
  queryFn: (context: { signal: AbortSignal }) => Promise<Report | null>;
  /** The server can be asked now. */
  enabled: boolean;
};

/** Reads a report anew at each visit. The one of the last period stays until that of the next is there. */
export const useUsageReport = <Report>(read: ReportRead<Report>) =>
  useQuery({
    ...read,
    retry: false,
    staleTime: 0,
    gcTime: 0,
    placeholderData: keepPreviousData,
  });

export function useUsageViewed(scope: 'agent' | 'server'): void {
  useEffect(() => mobileAnalytics.scope().track('usage_viewed', { scope }), [scope]);
}
