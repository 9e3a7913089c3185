import { parseJson } from '#/contracts/values/parse-json';
import { listOf, recordGuard } from '#/contracts/values/record-guard';
import { isString } from '#/contracts/values/value-guards';
import { copyIntoComposer } from '#/features/files/model/composer-files';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files as phoneFiles } from '#/platform/files';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { createJsonFile } from '#/shared/lib/json-file';
import type { OutboxStorage } from './outbox-files';
import { createOutboxMessage } from './outbox-messages';
import type { OutboxMessage, OutboxTarget } from './outbox-types';
import { isDimensions, isSize } from './persisted-outbox';

// Before messages to threads went through the outbox, those that were unsent had a file of their own, for all
// accounts of the phone.

type EarlierFile = Omit<LocalAttachment, 'uri'>;
type EarlierMessage = {
  clientMessageId: string;
  text: string;
  files: EarlierFile[];
  timesSaid: number;
};
/** `thread` is the JSON text of the account's API address, its user, the server, the agent and the task. */
type EarlierThread = { thread: string; messages: EarlierMessage[] };

const isFile = recordGuard<EarlierFile>(
  { id: isString, name: isString, mimeType: isString, size: isSize, sha256: isString },
  { dimensions: isDimensions },
);
const isMessage = recordGuard<EarlierMessage>({
  clientMessageId: isString,
  text: isString,
  files: listOf(isFile),
  timesSaid: isSize,
});
const isSaved = listOf(
  recordGuard<EarlierThread>({ thread: isString, messages: listOf(isMessage) }),
);

const folder = folderAddress(phoneFiles.documents, 'threads');
const list = createJsonFile(folder, 'unsent');

/**
 * Gives what an account's outbox has, with the messages that it finds there. They leave their old place only once
 * they are saved in the new one: the app may end at any moment.
 */
export async function withEarlierThreadMessages(
  accountKey: string,
  saved: readonly OutboxMessage[],
  storage: Pick<OutboxStorage, 'save' | 'takeFile'>,
): Promise<readonly OutboxMessage[]> {
  const found = await list.load((value) =>
    isSaved(value) ? { threads: value, dropped: false } : { threads: [], dropped: true },
  );
  const threads = found?.threads ?? [];
  const own = threads.flatMap((thread) => messagesOf(thread, accountKey));
  if (own.length === 0) return saved;

  const messages = [...saved];
  for (const { message, target } of own) {
    const isKnown = saved.some(({ clientMessageId: id }) => id === message.clientMessageId);
    if (!isKnown) messages.push(await bringOver(message, target, storage));
  }
  await storage.save({ version: 1, messages });

  for (const { message } of own) deleteQuietly(folderAddress(folder, message.clientMessageId));
  const others = threads.filter((thread) => messagesOf(thread, accountKey).length === 0);
  try {
    if (others.length > 0) await list.save(others);
    else phoneFiles.delete(folder);
    await phoneFiles.saved();
  } catch {
    // The outbox has them: what is found here again is known.
  }
  return messages;
}

/** None for a thread of another account. */
function messagesOf({ thread, messages }: EarlierThread, accountKey: string) {
  const place = parseJson(thread);
  if (!listOf(isString)(place)) return [];
  const [apiUrl, userId, serverId = '', agentId = '', taskId = ''] = place;
  if (`${apiUrl}:${userId}` !== accountKey) return [];
  return messages.map((message) => {
    const { timesSaid } = message;
    const thread = { serverId, agentId, taskId: taskId === 'new' ? null : taskId };
    return { message, target: { kind: 'thread', ...thread, timesSaid } as const };
  });
}

/** Its server may have it, and would recognise it. */
async function bringOver(
  { clientMessageId, text, files }: EarlierMessage,
  target: OutboxTarget,
  storage: Pick<OutboxStorage, 'takeFile'>,
): Promise<OutboxMessage> {
  const copies: LocalAttachment[] = [];
  for (const file of files) {
    const uri = fileAddress(folder, clientMessageId, file.sha256 || file.id);
    // The app may have ended while it copied them.
    if (phoneFiles.size(uri) !== file.size) continue;
    copies.push({ ...file, uri: await copyIntoComposer(uri, file.name) });
  }
  const now = new Date().toISOString();
  const draft = { text, replyToMessageId: null, files: copies };
  const message = createOutboxMessage(clientMessageId, target, draft, now);
  for (const [index, file] of message.files.entries()) {
    storage.takeFile(clientMessageId, file, copies[index]?.uri ?? '');
  }
  return { ...message, firstAttemptAt: now, repeatSafe: true, state: 'failed' };
}
