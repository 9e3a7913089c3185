import type { LocalAttachment } from '#/features/files/model/local-attachment';
import type { ImageDimensions } from '#/shared/pictures/image-dimensions';

export type OutboxTarget =
  | { kind: 'agent'; serverId: string; agentId: string }
  | {
      kind: 'channel';
      serverId: string;
      channelId: string;
      /** The member that the message begins with. */
      recipientAgentId: string | null;
    }
  | {
      /** One of an agent's threads beside its chat. */
      kind: 'thread';
      serverId: string;
      agentId: string;
      /** Null for a message that begins a thread. */
      taskId: string | null;
      /** How often the user had said that there before: the thread may show that the message has arrived after all. */
      timesSaid: number;
    };

/** What the outbox keeps of an attachment. */
export type OutboxFile = {
  id: string;
  name: string;
  mimeType: string;
  size: number;
  sha256?: string;
  /** The stored copy in the message's folder; empty until it exists. */
  fileName: string;
  dimensions?: ImageDimensions;
};

/** A message until its server has it. Times are ISO 8601 in UTC. */
export type OutboxMessage = {
  clientMessageId: string;
  target: OutboxTarget;
  text: string;
  replyToMessageId: string | null;
  files: readonly OutboxFile[];
  createdAt: string;
  /** When the server may first have stored it. */
  firstAttemptAt: string | null;
  /** The server recognises a repeat. */
  repeatSafe: boolean;
  state: 'waiting' | 'sending' | 'failed' | 'sent';
  /** The server's id of the message, once it is sent. */
  messageId: string | null;
  /** In the user's language; null for a failure that is none to the user. */
  error: string | null;
  /** The user cancelled the last attempt: the text goes back into the composer. */
  returned: boolean;
  /** The user took it back: it does not go out by itself any more. */
  stopped: boolean;
};

export type OutboxDraft = {
  text: string;
  replyToMessageId: string | null;
  files: readonly LocalAttachment[];
};

export type OutboxUpload = {
  /** So many files are at the server. */
  completed: number;
  /** The fraction of the next one. */
  current: number;
  cancelling: boolean;
};

/** What screens read of the outbox: a new object with each change. */
export type OutboxSnapshot = {
  messages: readonly OutboxMessage[];
  uploads: ReadonlyMap<string, OutboxUpload>;
  /** Those whose server is about to store them. */
  storing: ReadonlySet<string>;
  /** Ids of servers. */
  online: ReadonlySet<string>;
  /** Those in a composer. */
  editing: ReadonlySet<string>;
  /** Messages are not saved: they would be lost with the app. */
  storageFailed: boolean;
};
