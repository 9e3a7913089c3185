import { useEffect } from 'react';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type {
  ConversationWindow,
  WorkspaceAgent,
} from '#/features/workspace/model/workspace-types';
import { latestReadableMessage } from './chat-messages';

/** Marks the conversation as read while its latest message is in front of the user. */
export function useReadMarking(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  conversation: ConversationWindow | undefined,
  isInView: boolean,
): void {
  const { markAgentRead } = useMobileWorkspaceActions();
  const latest = conversation && latestReadableMessage(conversation.messages);
  const messageId = isInView && !conversation?.detached ? latest?.id : undefined;
  const status = latest?.status;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a reply that is complete is news again.
  useEffect(() => {
    if (messageId !== undefined) markAgentRead(agentId, messageId, serverId);
  }, [markAgentRead, agentId, messageId, status, serverId]);
}
