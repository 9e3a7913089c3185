import { createContext, use, useMemo, useSyncExternalStore } from 'react';
import type { OutboxStore } from './outbox-store';
import type { OutboxSnapshot } from './outbox-types';

export const OutboxContext = createContext<OutboxStore | null>(null);

/** Redraws the caller with each change of the outbox, also while files are on their way. */
export function useOutbox(): { store: OutboxStore; snapshot: OutboxSnapshot } {
  const store = use(OutboxContext);
  if (store === null) throw new Error('OutboxProvider is missing.');
  const snapshot = useSyncExternalStore(store.subscribe, store.snapshot, store.snapshot);
  return useMemo(() => ({ store, snapshot }), [store, snapshot]);
}
