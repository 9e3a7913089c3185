import { useEffect } from 'react';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useLatestCallback } from '#/platform/use-latest-callback';
import type { ChatHistory } from './use-chat-history';
import type { ChatOutbox } from './use-chat-outbox';
import { useLastingIds } from './use-lasting-ids';

/** By then, the server has told of a message that it has. */
const NEWS_MS = 5000;

/**
 * Lets the outbox forget sent messages that have gone before this phone has heard of them: somebody has deleted them,
 * or so many have come since that they are on older pages.
 */
export function useLostMessages(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  { conversation, isOnline }: Pick<ChatHistory, 'conversation' | 'isOnline'>,
  { store, messages }: Pick<ChatOutbox, 'store' | 'messages'>,
  deliveries: readonly QueueDelivery[],
): void {
  const { loadConversation, loadQueue } = useMobileWorkspaceActions();
  const known = new Set([...(conversation?.messages ?? []), ...deliveries].map(({ id }) => id));
  const missing = messages.flatMap(({ messageId }) =>
    messageId !== null && !known.has(messageId) ? [messageId] : [],
  );
  const lasting = useLastingIds(missing, NEWS_MS);
  const isLost = isOnline && missing.some((id) => lasting.has(id));

  /** The events of the server may have got lost as well, so it is asked. */
  const forgetLost = useLatestCallback(async () => {
    const queue = await loadQueue(agentId, serverId);
    const page = await loadConversation(agentId, serverId, true);
    const there = new Set([...queue.deliveries, ...page.messages].map(({ id }) => id));
    const isGone = (id: string | null) => id !== null && lasting.has(id) && !there.has(id);
    const gone = messages.filter(({ messageId }) => isGone(messageId));
    store.settle(gone.map(({ clientMessageId }) => clientMessageId));
  });
  useEffect(() => {
    // Tried again with the next connection.
    if (isLost) forgetLost().catch(() => {});
  }, [isLost]);
}
