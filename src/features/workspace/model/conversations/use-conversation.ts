import { useCallback, useSyncExternalStore } from 'react';
import { useMobileWorkspaceActions } from '../use-mobile-workspace';
import type { ConversationWindow } from '../workspace-types';

/** What the phone holds of a conversation. While a screen shows it, it keeps all that was loaded. */
export const useConversation = (
  serverId: string,
  agentId: string,
): ConversationWindow | undefined =>
  useConversationPart(serverId, agentId, (conversation) => conversation);

/** The thread that the agent's chat continues; null as long as it is unknown. */
export const useChatThreadId = (serverId: string, agentId: string): string | null =>
  useConversationPart(serverId, agentId, (conversation) => conversation?.threadId ?? null);

function useConversationPart<Part>(
  serverId: string,
  agentId: string,
  select: (conversation: ConversationWindow | undefined) => Part,
): Part {
  const store = useMobileWorkspaceActions().conversationStore(serverId);
  // Subscribed anew, the conversation would be cut back to its latest page.
  const subscribe = useCallback(
    (listener: () => void) => store.subscribe(agentId, listener),
    [store, agentId],
  );
  const read = () => select(store.get(agentId));
  return useSyncExternalStore(subscribe, read, read);
}
