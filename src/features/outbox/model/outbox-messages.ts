import { storedExtension } from '#/features/files/model/file-names';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import { random } from '#/platform/random';
import type { OutboxDraft, OutboxFile, OutboxMessage, OutboxTarget } from './outbox-types';

/** So long every server drops a duplicate of a message that it has had before. */
const HOST_MEMORY_MS = 12 * 60 * 60 * 1000;

type TargetRules = {
  /** Messages arrive in the order in which they were written. Elsewhere, none waits for another. */
  inOrder: boolean;
  /** What fails goes back to its composer, and out again only when the user sends it. */
  comesBack: boolean;
  /** So long a repeat is recognised. */
  memoryMs: number;
};

/** All that differs between the places that a message can go to, besides the requests that bring it there. */
const TARGET_RULES: Readonly<Record<OutboxTarget['kind'], TargetRules>> = {
  agent: { inOrder: true, comesBack: false, memoryMs: HOST_MEMORY_MS },
  channel: { inOrder: true, comesBack: false, memoryMs: Number.POSITIVE_INFINITY },
  thread: { inOrder: false, comesBack: true, memoryMs: HOST_MEMORY_MS },
};

export const outboxRules = ({ target }: Pick<OutboxMessage, 'target'>): TargetRules =>
  TARGET_RULES[target.kind];

/** Whether the message can be sent without the risk that its server gets it twice. */
export function outboxRetrySafe(message: OutboxMessage, now: number): boolean {
  const { firstAttemptAt, repeatSafe } = message;
  if (firstAttemptAt === null) return true;
  if (!repeatSafe) return false;
  // The clock may have been set back since: an attempt still to come is as old as it is far away.
  return Math.abs(now - Date.parse(firstAttemptAt)) < outboxRules(message).memoryMs;
}

/** The same for all messages of one conversation, and for its chat. */
export function outboxTargetKey(target: OutboxTarget): string {
  const { kind, serverId } = target;
  return outboxChatKey({ kind, serverId, id: idWithin(target) });
}

function idWithin(target: OutboxTarget): string {
  if (target.kind === 'agent') return target.agentId;
  if (target.kind === 'channel') return target.channelId;
  return JSON.stringify([target.agentId, target.taskId]);
}

export function outboxChatKey(chat: {
  kind: OutboxTarget['kind'];
  serverId: string;
  id: string;
}): string {
  return `${chat.kind}:${chat.serverId}:${chat.id}`;
}

export function createOutboxMessage(
  clientMessageId: string,
  target: OutboxTarget,
  { text, replyToMessageId, files }: OutboxDraft,
  createdAt: string,
): OutboxMessage {
  return {
    clientMessageId,
    target,
    text,
    replyToMessageId,
    files: files.map((file, index) => outboxFile(file, `${clientMessageId}-${index}`)),
    createdAt,
    firstAttemptAt: null,
    repeatSafe: false,
    state: 'waiting',
    messageId: null,
    error: null,
    returned: false,
    stopped: false,
  };
}

function outboxFile(file: LocalAttachment, id: string): OutboxFile {
  const { name, mimeType, size, sha256, dimensions } = file;
  return {
    id: `mobile-draft-attachment-${id}`,
    name,
    mimeType,
    size,
    ...(sha256 && { sha256 }),
    fileName: `${random.uuid()}.${storedExtension(name)}`,
    ...(dimensions && { dimensions }),
  };
}

/** What a saved message is when the app starts again; null when its server has it. */
export function outboxMessageAfterRestart(
  message: OutboxMessage,
  now: number,
): OutboxMessage | null {
  if (message.state === 'sent') return null;
  const held = { ...message, returned: false };
  // One that was taken back while its files were on their way is still being sent on the disk.
  if (message.state === 'failed' || message.stopped || outboxRules(message).comesBack) {
    return { ...held, state: 'failed' };
  }
  return outboxRetrySafe(message, now)
    ? { ...held, state: 'waiting' }
    : { ...held, state: 'failed', repeatSafe: false };
}

/**
 * For a message that is with its server. A thread does not tell which message is which: what says the same there
 * must not be taken for it.
 */
export function afterArrival(other: OutboxMessage, arrived: OutboxMessage): OutboxMessage {
  const { target, text, files } = other;
  const looksTheSame =
    target.kind === 'thread' &&
    outboxTargetKey(target) === outboxTargetKey(arrived.target) &&
    text.trim() === arrived.text.trim() &&
    files.length === arrived.files.length;
  return looksTheSame
    ? { ...other, target: { ...target, timesSaid: target.timesSaid + 1 } }
    : other;
}

export function outboxRowId({ clientMessageId }: OutboxMessage): string {
  return `outbox:${clientMessageId}`;
}
