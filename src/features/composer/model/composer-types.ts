import type { ReactNode } from 'react';
import type { StoreApi } from 'zustand';
import type {
  BrowserSecretResponse,
  BrowserTakeoverRequest,
} from '#/contracts/agents/browser-takeover';
import type { AttachmentSupport } from '#/contracts/conversation/attachment-file-types';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type { ChatMessageRow } from '#/features/chat/model/chat-types';
import type { LocalAttachment } from '#/features/outbox/model/outbox-types';
import type { AgentWaitReason, PendingApproval } from '#/features/workspace/model/live-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { PickedFile } from '#/platform/picked-file';

// Types alone: what composer, footer, files and queue hand each other. None of them knows the agent's chat.

/** A file in a composer. Its id begins with "mobile-draft-attachment-". */
export type ComposerAttachment = LocalAttachment;

/** The files of one composer. Its operations stay the same and act on the latest list. */
export type ChatAttachments = {
  items: readonly ComposerAttachment[];
  preparing: boolean;
  choosePhotos(): Promise<void>;
  chooseFiles(): Promise<void>;
  /** False once the user has been told that the camera may not be used. */
  requestCamera(): Promise<boolean>;
  addPhoto(uri: string): Promise<void>;
  replace(id: string): Promise<void>;
  remove(id: string): void;
  /** Takes back the files of an unsent message. */
  restore(files: readonly LocalAttachment[]): void;
  /** A long text becomes a file, a short one goes to `insert`. */
  pasteText(text: string, insert: (text: string) => void): Promise<void> | undefined;
  addShared(
    text: string,
    files: readonly PickedFile[],
    insert: (text: string) => void,
  ): Promise<void>;
  clear(): void;
  /**
   * Keeps the files of a message while it is on its way, also when the screen closes. Call what it gives at
   * the end: files that were sent leave the composer, with their copies.
   */
  hold(files: readonly ComposerAttachment[]): (isSent: boolean) => void;
  /** Brings back the files of an unsent message that were held when an earlier composer closed. */
  takeOver(files: readonly LocalAttachment[]): void;
};

/** A skill of the agent, or an app of the host, that a message can mention. */
export type AgentMentionSkill = {
  kind: 'skill' | 'mcp';
  id: string;
  name: string;
  description: string;
};

/** What is being written. A store: a letter that is typed has to draw next to nothing. */
export type ComposerDraft = StoreApi<{ text: string }>;

/**
 * Where a message is written. Its text travels as a draft in the wire form, in which mentions and quotes are
 * references; the composer shows it as people read it. Whoever shows the composer owns that text and clears it.
 */
export type ChatComposerProps = {
  /** For the labels. */
  agentName: string;
  placeholder?: string;
  mentionAgents: readonly WorkspaceAgent[];
  mentionSkills?: readonly AgentMentionSkill[];
  /** What the phone takes of the screen below the composer. */
  bottomInset: number;
  /** Nothing can be written or sent now. */
  disabled: boolean;
  draft: ComposerDraft;
  /** Puts the text into the draft. */
  onChangeDraft(text: string): void;
  /** Gets the draft as it is, with the last letter typed. */
  onSend(draft: string): void;
  /** Only while there is a turn that can be stopped. */
  onStop?: () => void;
  stopping?: boolean;
  /** Without it, the composer takes text alone. */
  attachments?: ChatAttachments;
  /** Raise it when the same text may be sent again, after each send that was refused or has failed. */
  sendRetryVersion: number;
  replyTarget?: Pick<ChatMessageRow, 'body'> | null;
  onCancelReply(): void;
  /** Each of these three calls for the keyboard when it is raised: with a new reply, by the chat, by another screen. */
  replyFocusVersion: number;
  focusVersion?: number;
  handoffFocusVersion?: number;
};

/** What the composer needs of dictation or of a live voice conversation. */
export type ComposerVoice = {
  available: boolean;
  open: boolean;
  start(): void;
  startLabel: string;
};

/** A new file of a queued message's edit, kept on the phone. */
export type StoredQueueAttachment = {
  id: string;
  name: string;
  mimeType: string;
  size: number;
  sha256?: string;
  fileName: string;
};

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
  /** The host has supplied the message. */
  initialized: boolean;
  delivery: QueueDelivery;
  text: string;
  keepAttachmentIds: readonly string[];
  addedAttachments: readonly StoredQueueAttachment[];
  /** What was asked of the host and may have been done. */
  pendingSave?: QueueSaveRequest;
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
  /** "<host>:<agent>" */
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
  /** For the user. */
  error?: string;
  canEdit: boolean;
  edit?: QueueEditDraft;
  /** The host holds the message for the edit. */
  confirmed: boolean;
  busy: boolean;
  /** So many new files are at the host while an edit is saved. */
  progress?: number;
  /** The message has left the queue meanwhile. */
  editUnavailable: boolean;
  attachments: readonly ComposerAttachment[];
  attachmentSupport(): AttachmentSupport;
  refresh(): void;
  /** These three resolve to false when the host refused or could not be reached. */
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
  discardFinishedEdit(): Promise<boolean>;
  hideWaiting(): void;
};

/** Resolves once the host has taken the answer; rejects when it has not. */
type Answer<Request, Decision> = (request: Request, decision: Decision) => Promise<void>;

export type ApprovalDecision = 'accept' | 'decline';

/** What an agent wants to be allowed; the first is shown, the others are counted. */
export type ChatApprovals = {
  approvals: readonly PendingApproval[];
  agentName: string;
  serverName: string;
  /** The host is online, and the user may answer. */
  canAnswer: boolean;
  onRespond: Answer<PendingApproval, ApprovalDecision>;
};

/** The chip that leads to what waits for the agent. */
export type ChatQueueChip = {
  /** "<host>:<agent>" */
  chatId: string;
  count: number;
  /** The queue could not be read. */
  error: boolean;
  /** The agent waits for replies of others. */
  waiting: boolean;
};

/** What can be done with the text of a selected message. */
export type ChatSelection = {
  canSend: boolean;
  onAction(instruction: string): void;
  onEnd(): void;
};

/** What stands below the messages of a chat. An empty text is as good as none. */
export type ChatFooterProps = {
  offlineNote?: string;
  approvals?: ChatApprovals;
  /** Those that ask for a secret are not shown here, but answered as `secretRequest`. */
  browserRequests?: readonly BrowserTakeoverRequest[];
  respondToTakeover: Answer<BrowserTakeoverRequest, 'complete' | 'cancel'>;
  /** Absent where the live browser can't be shown. */
  openBrowser?: (request: BrowserTakeoverRequest) => void;
  /** The password or code that is asked for now, in place of a message. */
  secretRequest?: BrowserTakeoverRequest;
  respondToSecret(response: BrowserSecretResponse): Promise<void>;
  /** What went wrong last. */
  error?: string;
  queue?: ChatQueueChip;
  selection?: ChatSelection;
  /** Stands in place of the composer. */
  notice?: string;
  /** What the phone takes of the screen below the footer. */
  bottomInset: number;
  composer: ReactNode;
};
