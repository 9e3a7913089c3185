import { type QueryKey, useQuery } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { MobileSessionExpiredError } from '../api/mobile-auth/auth-errors';
import type { MobileSession } from '../api/mobile-auth/session-records';
import { useMobileSession } from './mobile-session';
import { useAccountCall } from './use-account-call';

type ReadOptions = {
  /** How often a read that has failed is tried again by itself. */
  retries?: number;
  /** How long the answer is kept once no screen shows it. */
  gcTime?: number;
};

/** What a page shows of the account: kept for the session, and read anew each time the page is looked at. */
export function useAccountRead<Answer>(
  queryKey: QueryKey,
  read: (session: MobileSession, signal: AbortSignal) => Promise<Answer>,
  { retries = 2, ...options }: ReadOptions = {},
) {
  const { session } = useMobileSession();
  const withSession = useAccountCall();
  const query = useQuery({
    queryKey,
    enabled: session !== null,
    queryFn: ({ signal }) => withSession((current) => read(current, signal)),
    retry: (failures, error) => !(error instanceof MobileSessionExpiredError) && failures < retries,
    ...options,
  });
  const { refetch } = query;
  useFocusEffect(() => {
    // One that is under way will do.
    if (session) void refetch({ cancelRefetch: false });
  });
  return query;
}
