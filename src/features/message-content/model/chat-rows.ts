import type { ChannelAuthor } from '#/contracts/channels/channels';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type {
  RoutineEvent,
  RoutineRunEvent,
} from '#/contracts/conversation/conversation-event-markers';
import type {
  ConversationExchange,
  ConversationMessage,
  ConversationMessageSender,
  ImageGenerationInfo,
} from '#/contracts/conversation/conversation-messages';
import type { ConversationReaction } from '#/contracts/conversation/message-reactions';
import type { AgentQuestionPrompt } from '#/contracts/conversation/question-prompts';
import type { ConversationUiBlock } from '#/contracts/question-blocks/ui-block-record';
import type { MobileKey } from '#/i18n/catalogs/en';

// Types alone: what a conversation's messages become on screen. A row is never changed once it was handed out, so
// that an equal row is the same object.

export type ChatMessageRow = {
  kind: 'message';
  /** The server's id, or for a message of the outbox "outbox:" and its client message id. */
  id: string;
  author: 'agent' | 'user';
  /** The member of the server who wrote it, when it wasn't this user. */
  sender?: ConversationMessageSender;
  /** In channels only. */
  speaker?: ChannelAuthor & { name: string };
  superseded?: boolean;
  /** The text as it travels between phone and server. */
  body: string;
  streaming: boolean;
  status?: ConversationMessage['status'];
  attachments?: readonly AttachmentSummary[];
  imageGeneration?: ImageGenerationInfo;
  /** The server's id of the message that this one answers. */
  replyToMessageId?: string | null;
  createdAt?: string;
  reactions?: readonly ConversationReaction[];
  failureReason?: string;
};

export type ChatRoutineRow = {
  kind: 'routine';
  id: string;
  event: RoutineEvent['action'] | RoutineRunEvent['status'] | 'queued';
  label: MobileKey;
  routineName: string;
};

export type ChatExchangeRow = {
  kind: 'exchange';
  id: string;
  exchange: ConversationExchange;
  /** An incoming one with files: it joins no group. */
  standalone: boolean;
};

/** Two or more, in the order of the list. */
export type ChatExchangeGroupRow = {
  kind: 'exchange-group';
  id: string;
  exchanges: readonly ChatExchangeRow[];
};

export type ChatQuestionRow = {
  kind: 'question';
  id: string;
  turnId?: string;
  prompt: AgentQuestionPrompt;
  uiBlock?: ConversationUiBlock;
};

export type ChatThinkingStep = { id: string; text: string };

export type ChatThinkingRow = {
  kind: 'thinking';
  id: string;
  turnId?: string;
  steps: readonly ChatThinkingStep[];
  /** In channels only: the agent still thinks it. */
  streaming?: boolean;
};

export type ChatPlanStep = { id: string; text: string; state: 'done' | 'active' | 'pending' };

export type ChatPlanRow = {
  kind: 'plan';
  id: string;
  /** A short explanation; at most one of the two is set. */
  heading: string | null;
  explanation: string | null;
  stopped: boolean;
  steps: readonly ChatPlanStep[];
};

/** Who a channel's work went to. */
export type ChatRoutingRow = {
  kind: 'channel-routing';
  id: string;
  event: { action: 'assigned' | 'continued'; agentId: string | null; agentName?: string };
};

export type ChatRowItem =
  | ChatMessageRow
  | ChatRoutineRow
  | { kind: 'context-reset'; id: string }
  | ChatExchangeRow
  | ChatExchangeGroupRow
  | ChatRoutingRow
  | ChatQuestionRow
  | ChatThinkingRow
  | ChatPlanRow;
