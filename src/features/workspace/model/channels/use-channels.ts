import { useEffect, useMemo, useSyncExternalStore } from 'react';
import type { ChannelStore, ChannelStoreState } from '../channel-store-types';
import { useMobileWorkspaceActions } from '../use-mobile-workspace';

/** The channels of a server. The messages of the named one are kept loaded while the caller is shown. */
export function useChannels(
  serverId: string,
  channelId?: string,
): ChannelStoreState & { store: ChannelStore } {
  const { channelStore: store } = useMobileWorkspaceActions();
  const { subscribe, read } = useMemo(
    () => ({
      subscribe: (listener: () => void) => store.subscribe(serverId, listener),
      read: () => store.get(serverId),
    }),
    [store, serverId],
  );
  const state = useSyncExternalStore(subscribe, read, read);
  useEffect(
    () => (channelId === undefined ? undefined : store.observe(serverId, channelId)),
    [store, serverId, channelId],
  );
  return useMemo(() => ({ ...state, store }), [state, store]);
}
