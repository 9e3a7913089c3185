import type { LegendListRef } from '@legendapp/list/react-native';
import type { ReactNode, RefObject } from 'react';
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { ChatMessageRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import type { QuestionPromptController } from '#/features/requests/model/request-types';
import type { AgentActivity } from '#/features/workspace/model/live-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { AvatarMood } from '#/ui/avatars/mood-table';

// Types alone.

/** A message of the outbox, to be merged with what the server has. */
export type ChatOutboxEntry = {
  message: ChatMessageRow;
  /** The rows that stood there before its server stored it. */
  baseline: ReadonlySet<string> | null;
  /** The server's id of it, once accepted. */
  serverId: string | null;
};

/** Server message id to the row of the outbox that stands for it. */
export type MessageAliases = ReadonlyMap<string, string>;

export type OutboxRowStatus = {
  message: OutboxMessage;
  /** The message's server is online. */
  online: boolean;
  /** False for a waiting message with another one behind it. */
  showStatus: boolean;
  retry(): void;
  /** Takes it back into the composer, where there is one. */
  edit?: () => void;
  cancel(): void;
};

export type ChatUploadProgress = {
  /** Of the row whose files are on their way. */
  messageId: string;
  /** So many files are at the server. */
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
    /** Without an emoji the user's reaction goes. Rejects when the server does not take it. */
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
  /** A message of this chat is on its way to the server. */
  sending: boolean;
  /** The server has a message, and no turn has shown yet. */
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
  /** Without an emoji the user's reaction goes. Rejects when the server does not take it. */
  onReact?: (message: ChatMessageRow, emoji?: string) => Promise<void>;
  /** A message to place in the middle once the history is ready. */
  focusMessageId?: string | null;
  onFocusPlaced?: () => void;
  /** `seesLatest` is true as long as some of the last row is in view, also above its end. */
  onAtLatestChange?: (isAtLatest: boolean, seesLatest: boolean) => void;
  /** While the latest messages are out of sight: a button over the others leads there. */
  onScrollToLatest?: () => void;
  /** Later messages are yet to be loaded: that button stays, also at the end of these. */
  isOlderPart?: boolean;
};

/** What one row of a list is drawn with. */
export type MessageRowProps = {
  message: ChatRowItem;
  /** The row that it answers, when that is loaded. */
  source?: ChatRowItem;
  /** On the row that holds the open question. */
  questionForm?: QuestionPromptController;
  /** The turn in which the row's questions were asked has ended: nobody waits for an answer. */
  isPastQuestion?: boolean;
  /** While the row's files are on their way. */
  upload?: ChatUploadProgress;
  /** On a waiting or failed row of the outbox. */
  outbox?: OutboxRowStatus;
  /** The user selects the message's text. */
  selecting?: boolean;
  shared: ChatRowShared;
};
