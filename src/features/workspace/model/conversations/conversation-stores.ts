import type { ConversationStore } from '../workspace-types';

/** One store for each server, since two servers may have an agent with the same id. */
export function createConversationStores(create: (serverId: string) => ConversationStore) {
  const stores = new Map<string, ConversationStore>();
  return {
    /** The same store each time, also once the server has gone: a screen may still hold on to it. */
    of(serverId: string): ConversationStore {
      const store = stores.get(serverId) ?? create(serverId);
      stores.set(serverId, store);
      return store;
    },
    cancelRequests(): void {
      for (const store of stores.values()) store.cancelRequests();
    },
    flush(): void {
      for (const store of stores.values()) store.flush();
    },
    dispose(): void {
      for (const store of stores.values()) store.dispose();
    },
  };
}
