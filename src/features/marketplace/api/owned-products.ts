/*
 * Reads from the account's store with the session's bearer token, and offers the owned products as
 * a query. `readStore` does one request: it checks the authorization, then the status, then
 * decodes. The hook adds the scope to the key and reports errors to the session before the query
 * sees them.
 */
import { useQuery } from '@tanstack/react-query';
import { decodeOwnedProducts, type OwnedStoreProduct } from '#/contracts/marketplace-commerce';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import { bearer, callAccountService } from '#/features/auth/api/mobile-auth/account-call';
import { checkMobileAuthorization } from '#/features/auth/api/mobile-auth/account-request';
import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { currentText } from '#/i18n/text-bundle';

/** Asks the store of the account service, which answers also while no server does. */
export async function readStore<Value>(
  session: Pick<MobileSession, 'apiUrl' | 'sessionToken'>,
  path: string,
  decode: Decoder<Value>,
  signal?: AbortSignal,
): Promise<Value> {
  const { response, body } = await callAccountService({
    path,
    apiUrl: session.apiUrl,
    headers: { ...bearer(session), accept: 'application/json' },
    signal,
  });
  // Comes before the `ok` check, so that whatever it throws reaches the caller in place of the
  // general text below.
  await checkMobileAuthorization(response, session);
  if (!response.ok) throw new Error(currentText().t('mobile.personal.owned.failed'));
  return decode(body);
}

/** What the account has bought, read anew for each page that shows it. */
export function useOwnedProducts() {
  const { session, handleSessionError } = useMobileSession();
  const scope = useQueryScope();
  return useQuery({
    queryKey: ['personal-store', ...scope, 'owned'],
    queryFn: async ({ signal }): Promise<OwnedStoreProduct[]> => {
      if (!session) return [];
      try {
        return await readStore(session, '/v1/store/owned', decodeOwnedProducts, signal);
      } catch (error) {
        // The session hears of the error first; throwing it again is what makes the query end as
        // failed instead of as an empty list.
        handleSessionError(error, session);
        throw error;
      }
    },
    enabled: session !== null,
    retry: false,
    staleTime: 0,
  });
}
