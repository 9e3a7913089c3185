import { useState } from 'react';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type {
  ConversationWindow,
  WorkspaceAgent,
} from '#/features/workspace/model/workspace-types';
import { projectChatMessages } from './chat-messages';
import { withFailureReasons } from './chat-row-lists';
import { NO_SENT_MESSAGES, type ShownMessages, showSentMessages } from './sent-messages';
import type { ChatOutbox } from './use-chat-outbox';
import { useLastingIds } from './use-lasting-ids';

/** An idle agent has taken a message up by then. */
const STARTING_MS = 2000;

const NO_MESSAGES: ConversationWindow['messages'] = [];

export type ChatRows = ShownMessages & {
  /** What the server has, without what the user has sent since. */
  serverRows: readonly ChatRowItem[];
  /** Messages outside the loaded part that replies point to. */
  referenceRows: readonly ChatRowItem[];
};

/** What the chat with an agent shows: what its server has, and what the user has sent since. */
export function useChatRows(
  { serverId }: Pick<WorkspaceAgent, 'serverId'>,
  conversation: ConversationWindow | undefined,
  outbox: ChatOutbox,
  queue: { deliveries: readonly QueueDelivery[]; isBusy: boolean; isOnline: boolean },
): ChatRows {
  const userId = useMobileSession().session?.user.id;
  const membershipId = useMobileWorkspaceSelector(
    ({ servers }) => servers.find(({ id }) => id === serverId)?.membershipId,
  );
  const { deliveries } = queue;
  const serverRows = withFailureReasons(
    projectChatMessages(conversation?.messages ?? NO_MESSAGES, membershipId, userId),
    deliveries,
  );
  const referenceRows = projectChatMessages(Object.values(conversation?.references ?? {}));

  const waiting = deliveries.filter(({ status }) => status === 'queued').map(({ id }) => id);
  const resting = useLastingIds(waiting, STARTING_MS);

  const [remembered, setRemembered] = useState(NO_SENT_MESSAGES);
  const { messages, storing, isAnswerLate, rowOf } = outbox;
  const shown = showSentMessages(remembered, {
    rows: serverRows,
    hasLatest: conversation?.detached === false,
    messages,
    storing,
    isAnswerLate,
    resting,
    ...queue,
    rowOf,
  });
  if (shown.remembered !== remembered) setRemembered(shown.remembered);
  return { ...shown, serverRows, referenceRows };
}
