import type { LegendListRef } from '@legendapp/list/react-native';
import { type RefObject, useEffect, useState } from 'react';
import { useConversation } from '#/features/workspace/model/conversations/use-conversation';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type {
  ConversationWindow,
  WorkspaceAgent,
} from '#/features/workspace/model/workspace-types';
import { useAppForeground } from '#/shared/lib/app-foreground';

export const holds = (conversation: ConversationWindow | undefined, messageId: string) =>
  conversation?.messages.some(({ id }) => id === messageId) ?? false;

/** The message in the middle, unless the latest ones are in view. */
function messageInView(
  list: LegendListRef | null,
  conversation: ConversationWindow | undefined,
): string | null {
  const state = list?.getState();
  if (!state || state.isNearEnd) return null;
  const items: string[] = state.data.slice(state.start, state.end + 1);
  const messages = items.filter((item) => holds(conversation, item));
  return messages[messages.length >> 1] ?? null;
}

/**
 * The message to show: the one that the chat was opened for. Or that which the user was reading when the app went
 * away, if so much was written meanwhile that the latest messages no longer reach to it.
 */
export function useWantedMessage(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  listRef: RefObject<LegendListRef | null>,
  openedFor: string | null,
): string | null {
  const store = useMobileWorkspaceActions().conversationStore(serverId);
  const conversation = useConversation(serverId, agentId);
  const isForeground = useAppForeground();
  const [read, setRead] = useState<string | null>(null);
  const [wanted, setWanted] = useState({ messageId: openedFor, openedFor });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the moment counts in which the app goes away.
  useEffect(() => {
    if (!isForeground) setRead(messageInView(listRef.current, conversation));
  }, [isForeground]);

  if (read !== null && isForeground) {
    const isLost = conversation !== undefined && !holds(conversation, read);
    if (isLost) setWanted({ messageId: read, openedFor });
    if (isLost || store.isUpToDate(agentId)) setRead(null);
  }
  // A link has led elsewhere since.
  return wanted.openedFor === openedFor ? wanted.messageId : openedFor;
}
