import type { ChatAttachments } from '#/features/composer/model/composer-types';
import { copyIntoComposer, deleteComposerFile } from '#/features/files/model/composer-files';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import type { OutboxStore } from '#/features/outbox/model/outbox-store';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

type Files = readonly LocalAttachment[];

const deleteFiles = (files: Files): void => {
  for (const { uri } of files) deleteComposerFile(uri);
};

/** Nothing stays behind where one of them can't be copied. */
async function copyFiles(files: Files): Promise<Files> {
  const copies: LocalAttachment[] = [];
  try {
    for (const file of files) {
      copies.push({ ...file, uri: await copyIntoComposer(file.uri, file.name) });
    }
    return copies;
  } catch (error) {
    deleteFiles(copies);
    throw error;
  }
}

/**
 * Puts a note into the outbox, once for each recipient. Whoever gets it first has its files deleted: so each one has
 * its own, and all of them are there before anything goes out.
 */
export async function sendCapture(
  outbox: Pick<OutboxStore, 'add'>,
  recipients: readonly Pick<WorkspaceAgent, 'id' | 'serverId'>[],
  text: string,
  { items, clear }: Pick<ChatAttachments, 'items' | 'clear'>,
): Promise<void> {
  const others = await Promise.allSettled(recipients.slice(1).map(() => copyFiles(items)));
  const copies = others.flatMap((copy) => (copy.status === 'fulfilled' ? [copy.value] : []));
  const failure = others.find((copy) => copy.status === 'rejected');
  if (failure) {
    copies.forEach(deleteFiles);
    throw failure.reason;
  }
  const sets = [items, ...copies];
  for (const [place, { id: agentId, serverId }] of recipients.entries()) {
    const files = sets[place] ?? [];
    outbox.add({ kind: 'agent', serverId, agentId }, { text, replyToMessageId: null, files });
  }
  // They are the outbox's now.
  clear();
}
