import type { StoreApi } from 'zustand';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { ChatAttachments } from '#/features/composer/model/composer-types';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import type { QuestionPromptController } from '#/features/requests/model/request-types';
import type { AgentActivity, PendingApproval } from '#/features/workspace/model/live-types';
import type { ChatHistoryState, TurnSummaries } from './chat-types';

// Types alone: the thread's model and the chat that shows it don't know each other.

export type TaskThreadState = 'ready' | 'loading' | 'loadFailed' | 'notFound' | 'offline';

/** One thread of work of an agent, or one that begins with the first message. */
export type TaskThreadModel = {
  /** Whether there is a thread to show. */
  state: TaskThreadState;
  /** The server is online, and knows no threads. */
  isUnsupported: boolean;
  retryList(): void;
  task?: AgentTask;
  isDraft: boolean;
  title: string;

  messages: readonly ChatRowItem[];
  ready: boolean;
  historyState: ChatHistoryState;
  retryHistory(): void;
  threadId: string | null;
  activeTurnId: string | null;
  turnSummaries?: TurnSummaries;
  openTurn?: (turnId: string) => void;
  activity?: AgentActivity;
  /** The server has a message, and no turn has shown yet. */
  awaitingTurn: boolean;
  /** A message is on its way to the server. */
  sending: boolean;

  questionForm: QuestionPromptController;
  /** What the user writes in the composer answers the question. */
  answersQuestion: boolean;
  /** Rises each time that this begins. */
  focusVersion: number;
  approvals: readonly PendingApproval[];
  browserRequests: readonly BrowserTakeoverRequest[];

  online: boolean;
  canSend: boolean;
  closed: boolean;
  /** Why nothing can be written here; it stands in place of the composer. */
  closedNote?: string;
  composerDisabled: boolean;
  placeholder: string;
  /** Outside the drawn state: a letter typed redraws the composer, and nothing else. */
  draft: StoreApi<{ text: string }>;
  setDraft(text: string): void;
  sendError?: string;
  /** Rises when the same text may be sent again. */
  sendRetryVersion: number;
  /** Absent where the server takes no files in threads. */
  attachments?: ChatAttachments;
  /** Resolves to true when the chat should show its end. */
  send(text: string): Promise<boolean>;
  /** The same for what was never written: the composer keeps its draft. */
  sendDictated(text: string): Promise<boolean>;
  stop?: () => void;
  stopping: boolean;

  actions: readonly ThreadMenuEntry[];
  runAction(key: string): void;
  /** Why the task waits. */
  hold: string | null;
};

export type ThreadActionKey = 'stop' | 'close' | 'reopen' | 'rename' | 'delete';

export type ThreadMenuEntry = {
  key: ThreadActionKey;
  label: string;
  disabled: boolean;
  destructive: boolean;
};
