/*
 * Creates the session store for the app and shares its current value through a React context. The
 * provider starts the store in an effect and renders again when the store's state changes; the two
 * hooks read that value below it, one whole, the other cut down to the parts that tell one
 * session's cached queries from another's.
 */
import { useQueryClient } from '@tanstack/react-query';
import { createContext, type PropsWithChildren, use, useEffect, useMemo, useState } from 'react';
import { useStore } from 'zustand';
import { createMobileSessionStore, type MobileSessionValue } from './mobile-session-store';
import type { QueryScope } from './query-scope';

const MobileSessionContext = createContext<MobileSessionValue | null>(null);

/** Stands once, near the root of the app, inside the provider of the query cache. */
export function MobileSessionProvider({ children }: PropsWithChildren) {
  const queryClient = useQueryClient();
  // The initializer's result is kept as state, so later renders reuse this store instead of
  // creating one that knows nothing of the session.
  const [{ store, start }] = useState(() => createMobileSessionStore(queryClient));
  useEffect(start, [start]);
  return <MobileSessionContext value={useStore(store)}>{children}</MobileSessionContext>;
}

export function useMobileSession(): MobileSessionValue {
  const value = use(MobileSessionContext);
  if (value === null) {
    throw new Error('useMobileSession must be used within MobileSessionProvider.');
  }
  return value;
}

/** The same list until another session begins or ends. */
export function useQueryScope(): QueryScope {
  const { session, sessionScope } = useMobileSession();
  const apiUrl = session?.apiUrl;
  const userId = session?.user.id;
  return useMemo(() => [apiUrl, userId, sessionScope], [apiUrl, userId, sessionScope]);
}
