import type {
  ChatMessageRow,
  ChatRowItem,
  QuestionPromptController,
} from '#/features/chat/model/chat-types';
import type { ApprovalDecision } from '#/features/chat/model/composer-types';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import type { AgentActivity, PendingApproval } from '#/features/workspace/model/live-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

// Types alone.

/** What one member agent of a channel does now. */
export type ChannelAgentActivity = Omit<AgentActivity, 'threadId'> & { agentId: string };

/** One row of a channel's conversation. Each key is there once. */
export type ChannelChatRow = { key: string } & (
  | { kind: 'older' }
  | { kind: 'chat'; message: ChatRowItem }
  | { kind: 'outbox'; outbox: OutboxMessage; message: ChatMessageRow }
  | { kind: 'approval'; approval: PendingApproval }
  | { kind: 'activity'; activity: ChannelAgentActivity }
);

/** What the rows are drawn with. Each takes of it only what it shows. */
export type ChannelRowContext = {
  agentsById: ReadonlyMap<string, WorkspaceAgent>;
  serverId: string;
  serverName: string;
  /** Approvals can be answered, and older messages be asked for. */
  online: boolean;
  /** Questions can be answered. */
  canSend: boolean;
  /** Of the question that can be answered now. */
  questionForm?: QuestionPromptController;
  /** Makes the questions of a row those that can be answered. */
  selectQuestion(rowId: string): void;
  respondToApproval(approval: PendingApproval, decision: ApprovalDecision): Promise<void>;
  openOutboxMenu(message: OutboxMessage): void;
  olderLoading: boolean;
  olderError: boolean;
  loadOlder(): void;
};
