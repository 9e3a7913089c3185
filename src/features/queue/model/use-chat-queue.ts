import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import { useEffect, useLayoutEffect, useState } from 'react';
import { useStore } from 'zustand';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { isQueuedAgentReply, type QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { uploadAgentFile } from '#/features/files/api/upload-chat-file';
import { useAgentWaits } from '#/features/workspace/model/live/use-live-workspace';
import { queryKeys } from '#/features/workspace/model/query-keys';
import {
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import { useText } from '#/i18n/text-bundle';
import { awaitingReplies, exchangeMessages } from './awaiting-replies';
import { restoredQueueAttachments } from './queue-edit-files';
import { createQueueSteps, hasLeftQueue, type QueueServer } from './queue-edit-steps';
import { queueEditKey } from './queue-edit-storage';
import { orderedQueue } from './queue-order';
import type { ChatQueue } from './queue-types';
import { useHiddenReplies } from './queued-chats';

const NO_MESSAGES: readonly ConversationMessage[] = [];
const NO_DELIVERIES: readonly QueueDelivery[] = [];

/** What waits for an agent, and for whom the agent waits itself. Stands once for each open chat. */
export function useChatQueue(
  agentId: string,
  serverId: string,
  online: boolean,
  activeTurnId: string | null,
  messages = NO_MESSAGES,
): ChatQueue {
  const { t, errorMessage } = useText();
  const { session } = useMobileSession();
  const workspace = useMobileWorkspaceReader();
  const canEdit = useMobileWorkspaceSelector(({ canEditQueue }) => canEditQueue(serverId));
  const queryClient = useQueryClient();
  const queryKey = queryKeys.chatQueue(serverId, agentId);
  const reload = () => void queryClient.invalidateQueries({ queryKey });
  const queue = useQuery({
    queryKey,
    queryFn: () => workspace().loadQueue(agentId, serverId),
    enabled: online,
    retry: false,
    refetchOnMount: 'always',
  });
  const loadFailure = queue.error && errorMessage(queue.error, t('mobile.chat.queue.loadFailed'));

  const [steps] = useState(() =>
    createQueueSteps(
      queueEditKey(session?.user.id, serverId, agentId),
      queueServer(workspace, agentId, serverId),
      reload,
    ),
  );
  const view = { isOnline: online, activeTurnId, deliveries: queue.data?.deliveries, messages };
  useLayoutEffect(() => steps.see(view));
  useEffect(() => steps.close, [steps]);
  // The pages that edit a message lie above the chat.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && online) void steps.releaseUnchanged();
  }, [steps, isFocused, online]);
  const { edit, confirmed, busy, progress, error = loadFailure } = useStore(steps.store);

  const { deliveries = NO_DELIVERIES } = view;
  const inOrder = orderedQueue(deliveries);
  const replies = inOrder.filter(isQueuedAgentReply);
  const { waiting, hideWaiting } = useWaiting(serverId, online, messages, replies);

  return {
    chatId: `${serverId}:${agentId}`,
    agentId,
    serverId,
    online,
    activeTurnId: activeTurnId ?? undefined,
    deliveries,
    queued: inOrder.filter((delivery) => !isQueuedAgentReply(delivery)),
    replies,
    waiting,
    loading: online && queue.isPending,
    hasFailed: queue.isError,
    error: error ?? undefined,
    canEdit,
    edit,
    confirmed,
    busy,
    progress,
    editUnavailable:
      edit !== undefined && !edit.pendingSave && !busy && hasLeftQueue(edit.delivery, view),
    attachments: edit ? restoredQueueAttachments(edit.editId, edit.addedAttachments) : [],
    attachmentSupport: () => workspace().attachmentSupport(serverId),
    refresh() {
      steps.clearError();
      reload();
    },
    remove: steps.remove,
    steer: steps.steer,
    moveFirst: steps.moveFirst,
    begin: steps.begin,
    changeText: steps.changeText,
    removeAttachment: steps.removeAttachment,
    changeAttachments: steps.changeAttachments,
    save: steps.save,
    cancelUpload: steps.cancelUpload,
    cancelEdit: steps.cancelEdit,
    discardFinishedEdit: steps.discardFinishedEdit,
    hideWaiting,
  };
}

function useWaiting(
  serverId: string,
  online: boolean,
  messages: readonly ConversationMessage[],
  replies: readonly QueueDelivery[],
): Pick<ChatQueue, 'waiting' | 'hideWaiting'> {
  const [exchanges, setExchanges] = useState(NO_MESSAGES);
  const latest = exchangeMessages(messages, exchanges);
  if (latest !== exchanges) setExchanges(latest);
  const waits = useAgentWaits(serverId, online);
  const { hiddenReplyIds, hideReplies } = useHiddenReplies();
  const waiting = awaitingReplies(latest, replies, waits).filter(
    ({ id, state }) => !hiddenReplyIds.has(id) || state === 'asked' || state === 'working',
  );
  return { waiting, hideWaiting: () => hideReplies(waiting.map(({ id }) => id)) };
}

function queueServer(
  workspace: () => WorkspaceValue,
  agentId: string,
  serverId: string,
): QueueServer {
  return {
    load: () => workspace().loadQueue(agentId, serverId),
    edit: (request) => workspace().editQueue(agentId, serverId, request),
    cancel: (change) => workspace().changeQueue(agentId, serverId, 'cancel', change),
    steer: (change) => workspace().changeQueue(agentId, serverId, 'steer', change),
    reorder: (change) => workspace().changeQueue(agentId, serverId, 'reorder', change),
    upload: (file, signal) => uploadAgentFile(workspace, { agentId, serverId }, file, { signal }),
    discard: (draftId) => workspace().discardAttachment(agentId, draftId, serverId),
  };
}
