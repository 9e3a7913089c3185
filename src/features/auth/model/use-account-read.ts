import { onlineManager, type QueryKey, useQuery } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { MobileSessionExpiredError } from '../api/mobile-auth/auth-errors';
import type { MobileSession } from '../api/mobile-auth/session-records';
import { useMobileSession } from './mobile-session';
import { useAccountCall } from './use-account-call';

type ReadOptions = {
  /** False as long as nobody needs the answer. */
  enabled?: boolean;
  /** How often a read that has failed is tried again by itself. */
  retries?: number;
  /** How long the answer is kept once no screen shows it. */
  gcTime?: number;
  /** For what changes while somebody looks at the page. */
  everyMs?: number | false;
};

/**
 * What a page shows of the account: kept for the session, and read anew each time the page is looked at, also after a
 * visit to another app.
 */
export function useAccountRead<Answer>(
  queryKey: QueryKey,
  read: (session: MobileSession, signal: AbortSignal) => Promise<Answer>,
  { enabled = true, retries = 2, everyMs = false, ...options }: ReadOptions = {},
) {
  const { session } = useMobileSession();
  const withSession = useAccountCall();
  const isSeen = [useIsFocused(), useAppForeground()].every(Boolean);
  const query = useQuery({
    queryKey,
    enabled: session !== null && enabled,
    queryFn: ({ signal }) => withSession((current) => read(current, signal)),
    // Without a network, the page says so at once.
    retry: (failures, error) =>
      onlineManager.isOnline() &&
      !(error instanceof MobileSessionExpiredError) &&
      failures < retries,
    // After a failure, the page offers to try again.
    refetchInterval: ({ state }) => isSeen && state.data !== undefined && everyMs,
    // What a page says of a lost network must not outlast it.
    refetchOnReconnect: true,
    ...options,
  });
  const { refetch } = query;
  useEffect(() => {
    // One that is under way will do.
    if (session && enabled && isSeen) void refetch({ cancelRefetch: false });
  }, [session, enabled, isSeen, refetch]);
  return query;
}
