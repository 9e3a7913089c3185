import type { AttachmentSupport } from '#/contracts/conversation/attachment-file-types';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueDelivery, QueueSnapshot } from '#/contracts/conversation/queue-deliveries';
import type { QueueEditRequest } from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import type { ComposerAttachment } from '#/features/composer/model/composer-types';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import type { AgentWaitReason } from '#/features/workspace/model/live-types';

/** A new file of a queued message's edit, kept on the phone. */
export type StoredQueueAttachment = {
  id: string;
  name: string;
  mimeType: string;
  size: number;
  sha256?: string;
  fileName: string;
};

/** Why a message can't be edited any more. */
export type QueueDeparture = 'received' | 'deleted';

export type QueueSaveRequest = {
  action: 'save';
  deliveryId: string;
  editId: string;
  text: string;
  keepAttachmentIds: string[];
  attachmentDraftIds: string[];
};

/** The edit of a queued message, which outlives the app. */
export type QueueEditDraft = {
  editId: string;
  /** The server has supplied the message. */
  initialized: boolean;
  delivery: QueueDelivery;
  text: string;
  keepAttachmentIds: readonly string[];
  addedAttachments: readonly StoredQueueAttachment[];
  /** What was asked of the server and may have been done. */
  pendingSave?: QueueSaveRequest;
};

/** The agent's queue at its server. */
export type QueueServer = {
  /** What the phone knows at the moment. */
  now(): {
    isOnline: boolean;
    activeTurnId: string | null;
    /** Undefined until they have been loaded. */
    deliveries: readonly QueueDelivery[] | undefined;
  };
  load(): Promise<QueueSnapshot>;
  /** The latest ones of the chat. */
  loadMessages(): Promise<readonly ConversationMessage[]>;
  edit(request: QueueEditRequest): Promise<QueueSnapshot | null>;
  cancel(change: { deliveryId: string }): Promise<void>;
  steer(change: { deliveryId: string; expectedTurnId: string }): Promise<void>;
  reorder(change: { deliveryIds: readonly string[] }): Promise<void>;
  upload(file: ComposerAttachment, signal: AbortSignal): Promise<{ id: string }>;
  discard(draftId: string): Promise<unknown>;
};

/** An answer that the agent has asked another agent for. */
export type AwaitingReply = {
  id: string;
  /** Whom it asked, or who replied. */
  agentId: string;
  state: 'asked' | 'working' | 'failed' | 'replied';
  preview?: string;
  deliveryId?: string;
  /** What the other agent itself waits for. */
  wait?: { reason: AgentWaitReason; detail?: string };
};

/** A message that goes into the queue while its files are still on their way. */
export type PendingQueueItem = {
  message: ChatMessageRow;
  progress: number;
  total: number;
  cancel(): void;
};

/** What waits for a busy agent, and how it is changed. */
export type ChatQueue = {
  /** "<server>:<agent>" */
  chatId: string;
  agentId: string;
  serverId: string;
  online: boolean;
  activeTurnId?: string;
  deliveries: readonly QueueDelivery[];
  /** The user's own, in the order in which the agent will take them. */
  queued: readonly QueueDelivery[];
  /** Replies of other agents that wait. */
  replies: readonly QueueDelivery[];
  waiting: readonly AwaitingReply[];
  loading: boolean;
  /** The server did not tell what waits. */
  hasFailed: boolean;
  /** For the user: also about what they have tried to change. */
  error?: string;
  canEdit: boolean;
  edit?: QueueEditDraft;
  /** The message of the edit, as long as it waits. */
  held?: QueueDelivery;
  /** The server holds the message for the edit. */
  confirmed: boolean;
  busy: boolean;
  /** So many new files are at the server while an edit is saved. */
  progress?: number;
  /** Why the message has left the queue meanwhile. */
  editUnavailable?: QueueDeparture;
  attachments: readonly ComposerAttachment[];
  attachmentSupport(): AttachmentSupport;
  refresh(): void;
  /** These three resolve to false when the server refused or could not be reached. */
  remove(delivery: QueueDelivery): Promise<boolean>;
  steer(delivery: QueueDelivery): Promise<boolean>;
  moveFirst(delivery: QueueDelivery): Promise<boolean>;
  begin(delivery: QueueDelivery): Promise<void>;
  changeText(text: string): void;
  removeAttachment(attachmentId: string): void;
  changeAttachments(items: readonly ComposerAttachment[]): Promise<void>;
  save(text: string, items: readonly ComposerAttachment[]): Promise<boolean>;
  cancelUpload(): void;
  cancelEdit(): Promise<boolean>;
  discardFinishedEdit(): void;
  hideWaiting(): void;
};

/** The chip that leads to what waits for the agent. */
export type ChatQueueChip = {
  /** "<server>:<agent>" */
  chatId: string;
  count: number;
  /** The queue could not be read. */
  error: boolean;
  /** The agent waits for replies of others. */
  waiting: boolean;
};
