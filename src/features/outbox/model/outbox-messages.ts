import type { LocalAttachment } from '#/features/files/model/local-attachment';
import type { OutboxDraft, OutboxFile, OutboxMessage, OutboxTarget } from './outbox-types';

/** So long every server recognises a message that it has had before. Channels never forget one. */
const HOST_MEMORY_MS = 12 * 60 * 60 * 1000;

/** Whether the message can be sent without the risk that its server gets it twice. */
export function outboxRetrySafe(
  { firstAttemptAt, repeatSafe, target }: OutboxMessage,
  now: number,
): boolean {
  if (firstAttemptAt === null) return true;
  if (!repeatSafe) return false;
  // The clock may have been set back since: an attempt still to come is as old as it is far away.
  const age = Math.abs(now - Date.parse(firstAttemptAt));
  return target.kind === 'channel' || age < HOST_MEMORY_MS;
}

/** The same for all messages of one conversation, and for its chat. */
export function outboxTargetKey(target: OutboxTarget): string {
  const { kind, serverId } = target;
  return outboxChatKey({
    kind,
    serverId,
    id: kind === 'agent' ? target.agentId : target.channelId,
  });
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
    files: files.map((file) => outboxFile(file, '')),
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

export function outboxFile(file: LocalAttachment, fileName: string): OutboxFile {
  const { id, name, mimeType, size, sha256, dimensions } = file;
  return {
    id,
    name,
    mimeType,
    size,
    ...(sha256 && { sha256 }),
    fileName,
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
  if (message.state === 'failed' || message.stopped) return { ...held, state: 'failed' };
  return outboxRetrySafe(message, now)
    ? { ...held, state: 'waiting' }
    : { ...held, state: 'failed', repeatSafe: false };
}

export function outboxRowId({ clientMessageId }: OutboxMessage): string {
  return `outbox:${clientMessageId}`;
}
