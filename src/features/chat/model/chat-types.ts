import type { LegendListRef } from '@legendapp/list/react-native';
import type { ReactNode, RefObject } from 'react';
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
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
import type {
  AgentPromptQuestion,
  AgentQuestionPrompt,
  PromptAnswers,
  PromptResolution,
} from '#/contracts/conversation/question-prompts';
import type { ConversationUiBlock } from '#/contracts/question-blocks/ui-block-record';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import type { AgentActivity } from '#/features/workspace/model/live-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/catalogs/en';
import type { AvatarMood } from '#/ui/avatars/mood-table';

// Types alone. A row is never changed once it was handed out, so that an equal row is the same object.

export type ChatMessageRow = {
  kind: 'message';
  /** The host's id, or for a message of the outbox "outbox:" and its client message id. */
  id: string;
  author: 'agent' | 'user';
  /** The member of the host who wrote it, when it wasn't this user. */
  sender?: ConversationMessageSender;
  /** In channels only. */
  speaker?: ChannelAuthor & { name: string };
  superseded?: boolean;
  /** The text as it travels between phone and host. */
  body: string;
  streaming: boolean;
  status?: ConversationMessage['status'];
  attachments?: readonly AttachmentSummary[];
  imageGeneration?: ImageGenerationInfo;
  /** The host's id of the message that this one answers. */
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

/** A message of the outbox, to be merged with what the host has. */
export type ChatOutboxEntry = {
  message: ChatMessageRow;
  /** The rows that stood there before its host stored it. */
  baseline: ReadonlySet<string> | null;
  /** The host's id of it, once accepted. */
  serverId: string | null;
};

/** Host message id to the row of the outbox that stands for it. */
export type MessageAliases = ReadonlyMap<string, string>;

export type OutboxRowStatus = {
  message: OutboxMessage;
  /** The message's host is online. */
  online: boolean;
  /** False for a waiting message with another one behind it. */
  showStatus: boolean;
  retry(): void;
  edit(): void;
  cancel(): void;
};

export type ChatUploadProgress = {
  /** Of the row whose files are on their way. */
  messageId: string;
  /** So many files are at the host. */
  completed: number;
  /** The share of the next one, 0 to 1. */
  current: number;
  cancelling: boolean;
  cancel(): void;
};

export type ChatHistoryState = 'ready' | 'error' | 'connecting' | 'waiting' | 'loading';

/** What all rows of a list have in common. */
export type ChatRowShared = {
  agents: readonly WorkspaceAgent[];
  agentsById: ReadonlyMap<string, WorkspaceAgent>;
  serverId: string;
  canSend: boolean;
  /** The colour of the user's bubbles, where the user wants the agent's. */
  bubbleTint?: string;
  hasActions: boolean;
  canReact: boolean;
  /** The same record for good; it always calls what the list was given last. */
  actions: {
    openActions(message: ChatMessageRow): void;
    /** Without an emoji the user's reaction goes. Rejects when the host does not take it. */
    react(message: ChatMessageRow, emoji?: string): Promise<void>;
  };
};

/** The line that says what an agent does now. */
export type ChatActivitySpec = {
  key: string;
  label: string;
  accessibilityLabel: string;
  agent: Pick<WorkspaceAgent, 'id' | 'serverId' | 'avatarSeed' | 'avatarHue'>;
  mood: AvatarMood;
  online: boolean;
  animateAvatar: boolean;
  onPress?: () => void;
};

/** What a finished turn took. */
export type TurnSummary = {
  turnId: string;
  steps: number;
  /** Null when no message of the turn has a readable time. */
  seconds: number | null;
};

/** By the id of the turn's first answer. */
export type TurnSummaries = ReadonlyMap<string, TurnSummary>;

/** The message whose actions are open. */
export type MessageActionTarget = {
  serverId: string;
  message: ChatMessageRow;
  /** For the clipboard and for reading aloud. */
  copyText: string;
  onReact?: (emoji?: string) => Promise<void>;
  onReply?: () => void;
  onSelectText?: () => void;
  selecting?: boolean;
  readAloud?: boolean;
};

/**
 * The host has it, or the questions keep it: for the time when all have an answer, or for another try. Nobody
 * gets an answer to questions that had been closed.
 */
export type AnswerFate = 'sent' | 'kept' | 'refused';

/** One open prompt of a conversation, as its card and the composer answer it. */
export type QuestionPromptController = {
  scopeId: string;
  /** Of the row that holds the questions. */
  messageId?: string;
  index: number;
  /** Absent once everything is answered. */
  question?: AgentPromptQuestion;
  resolution?: PromptResolution;
  disabled: boolean;
  pending: boolean;
  /** Asks now, not when the screen was last drawn. */
  isSubmitting(): boolean;
  /** What the last failed send carried, without secret answers. */
  failedAnswers: PromptAnswers | null;
  /** The last failed send carried a secret answer too, which has to be typed again. */
  lostPrivateAnswer: boolean;
  draft: string;
  setDraft(text: string): void;
  /** The composer answers the question. */
  replyInChat: boolean;
  setReplyInChat(inChat: boolean): void;
  setIndex(index: number): void;
  answer(answers: string[]): Promise<AnswerFate>;
  /** No answers at all cancel the prompt. */
  submit(answers: PromptAnswers): Promise<AnswerFate>;
};

/** Everything that a list of messages shows. Task chats and channels hand in their own. */
export type ChatMessageListProps = {
  target: WorkspaceAgent;
  /** The caller scrolls to the end through it. */
  listRef: RefObject<LegendListRef | null>;
  agents: readonly WorkspaceAgent[];
  /**
   * In the order in which they are shown. Pass the same object for a row that stayed the same: only rows
   * that changed are drawn again.
   */
  messages: readonly ChatRowItem[];
  messageAliases?: MessageAliases;
  /** Messages outside the loaded part that replies point to. */
  referenceMessages?: readonly ChatRowItem[];
  historyState: ChatHistoryState;
  onRetryHistory(): void;
  hasOlder?: boolean;
  olderLoading?: boolean;
  olderError?: boolean;
  onLoadOlder?: () => void;
  online: boolean;
  canSend: boolean;
  appActive: boolean;
  activity?: AgentActivity;
  activeTurnId?: string | null;
  /** A message of this chat is on its way to the host. */
  sending: boolean;
  /** The host has a message, and no turn has shown yet. */
  awaitingTurn: boolean;
  turnSummaries?: TurnSummaries;
  onOpenTurn?: (turnId: string) => void;
  /** Stands below the activity row. */
  activityAccessory?: ReactNode;
  approvals?: readonly AgentApproval[];
  browserRequests?: readonly BrowserTakeoverRequest[];
  questionForm?: QuestionPromptController;
  showStarter?: boolean;
  onDismissStarter?: () => void;
  onSelectStarter?: (text: string) => void;
  upload?: ChatUploadProgress;
  /** By row. */
  outboxStatuses?: ReadonlyMap<string, OutboxRowStatus>;
  selectingMessageId?: string | null;
  onOpenActions?: (message: ChatMessageRow) => void;
  /** Without an emoji the user's reaction goes. Rejects when the host does not take it. */
  onReact?: (message: ChatMessageRow, emoji?: string) => Promise<void>;
  /** A message to place in the middle once the history is ready. */
  focusMessageId?: string | null;
  onFocusPlaced?: () => void;
  onAtLatestChange?: (isAtLatest: boolean) => void;
  /** While the latest messages are out of sight: a button over the others leads there. */
  onScrollToLatest?: () => void;
};

/** What one row of a list is drawn with. */
export type MessageRowProps = {
  message: ChatRowItem;
  /** The row that it answers, when that is loaded. */
  source?: ChatRowItem;
  /** On the row that holds the open question. */
  questionForm?: QuestionPromptController;
  /** While the row's files are on their way. */
  upload?: ChatUploadProgress;
  /** On a waiting or failed row of the outbox. */
  outbox?: OutboxRowStatus;
  /** The user selects the message's text. */
  selecting?: boolean;
  shared: ChatRowShared;
};
