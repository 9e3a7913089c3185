import type { ChannelMessage } from '#/contracts/channels/channels';
import type { ChatMessageRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import type {
  ApprovalDecision,
  QuestionPromptController,
} from '#/features/requests/model/request-types';
import type { AgentActivity, PendingApproval } from '#/features/workspace/model/live-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

// Types alone.

/** What one member agent of a channel does now. */
export type ChannelAgentActivity = Omit<AgentActivity, 'threadId'> & { agentId: string };

/** One row of a channel's conversation. Each key is there once. */
export type ChannelChatRow = { key: string } & (
  | { kind: 'older' }
  | { kind: 'chat'; message: ChatRowItem; source?: ChannelMessage }
  | { kind: 'outbox'; outbox: OutboxMessage; message: ChatMessageRow }
  | { kind: 'approval'; approval: PendingApproval }
  | { kind: 'activity'; activity: ChannelAgentActivity }
);

/** What all rows of a list have in common: it stays the same while the user writes. */
export type ChannelRowContext = {
  agents: readonly WorkspaceAgent[];
  agentsById: ReadonlyMap<string, WorkspaceAgent>;
  serverId: string;
  serverName: string;
  /** The server is online: approvals can be answered. */
  online: boolean;
  /** Questions can be answered. */
  canSend: boolean;
  /** Makes the questions of a row those that can be answered. */
  selectQuestion(rowId: string): void;
  respondToApproval(approval: PendingApproval, decision: ApprovalDecision): Promise<void>;
  openOutboxMenu(message: OutboxMessage): void;
};

export type ChannelRowProps = {
  row: ChannelChatRow;
  context: ChannelRowContext;
  /** On the row that holds the questions that can be answered now. */
  questionForm?: QuestionPromptController;
};
