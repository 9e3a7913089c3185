import { useCallback, useSyncExternalStore } from 'react';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import type { ConversationWindow } from '#/features/workspace/model/workspace-types';

/** What the phone holds of a conversation. While a screen shows it, it keeps all that was loaded. */
export function useConversation(serverId: string, agentId: string): ConversationWindow | undefined {
  const store = useMobileWorkspaceActions().conversationStore(serverId);
  // Subscribed anew, the conversation would be cut back to its latest page.
  const subscribe = useCallback(
    (listener: () => void) => store.subscribe(agentId, listener),
    [store, agentId],
  );
  const read = () => store.get(agentId);
  return useSyncExternalStore(subscribe, read, read);
}
