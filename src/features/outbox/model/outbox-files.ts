import { storedExtension } from '#/features/files/model/file-names';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { random } from '#/platform/random';
import { createJsonFile } from '#/shared/lib/json-file';
import { withEarlierThreadMessages } from './earlier-thread-messages';
import { outboxFile } from './outbox-messages';
import type { OutboxFile, OutboxMessage } from './outbox-types';
import { decodePersistedOutbox, type SavedOutbox } from './persisted-outbox';

/** What an account's outbox keeps on the phone. All of it fails with the phone's own errors. */
export type OutboxStorage = {
  /** Null when nothing was ever saved. */
  load(): Promise<SavedOutbox | null>;
  save(outbox: { version: 1; messages: readonly OutboxMessage[] }): Promise<void>;
  /** Puts a copy aside of what can't be read in full. */
  keepUnreadable(): Promise<void>;
  /** Adds the messages that earlier versions of the app have left elsewhere. */
  withEarlier(saved: readonly OutboxMessage[]): Promise<readonly OutboxMessage[]>;
  /** Copies a message's files, so that they outlast the composer's. */
  writeFiles(
    clientMessageId: string,
    attachments: readonly LocalAttachment[],
  ): Promise<OutboxFile[]>;
  fileUri(clientMessageId: string, file: OutboxFile): string;
  removeFiles(clientMessageId: string): Promise<void>;
};

/** Null where the phone gives the app no folder that stays. */
export function createOutboxFiles(accountKey: string): OutboxStorage | null {
  if (!files.documents) return null;
  const folder = folderAddress(files.documents, 'outbox', accountKey);
  const list = createJsonFile(folder, 'messages');
  const attachments = folderAddress(folder, 'files');
  /** Messages whose files have been copied since the start: they may not be saved yet. */
  const copied = new Set<string>();

  function attachmentsOf(clientMessageId: string): string {
    if (!/^[a-zA-Z0-9_-]+$/.test(clientMessageId)) throw new Error('Invalid outbox message id.');
    return folderAddress(attachments, clientMessageId);
  }

  /** The app may have ended while it copied files, or before it could remove them. */
  function removeLostFiles(messages: readonly OutboxMessage[]): void {
    const known = new Set([...copied, ...messages.map(({ clientMessageId }) => clientMessageId)]);
    try {
      for (const { name, address } of files.list(attachments)) {
        if (!known.has(name)) files.delete(address);
      }
    } catch {
      // No message has ever had files, or they go another time.
    }
  }

  const storage: OutboxStorage = {
    async load() {
      const saved = await list.load(decodePersistedOutbox);
      if (!saved?.dropped) removeLostFiles(saved?.messages ?? []);
      return saved;
    },

    save: list.save,

    async keepUnreadable() {
      if (!files.exists(list.address)) return;
      files.copy(list.address, fileAddress(folder, `messages.unreadable-${Date.now()}.json`));
    },

    withEarlier: (saved) => withEarlierThreadMessages(accountKey, saved, storage),

    async writeFiles(clientMessageId, added) {
      const target = attachmentsOf(clientMessageId);
      copied.add(clientMessageId);
      files.createFolder(target);
      const stored: OutboxFile[] = [];
      for (const file of added) {
        const name = `${random.uuid()}.${storedExtension(file.name)}`;
        await files.copyAsync(file.uri, fileAddress(target, name));
        stored.push(outboxFile(file, name));
      }
      await files.saved();
      return stored;
    },

    fileUri: (clientMessageId, { fileName }) =>
      fileAddress(attachmentsOf(clientMessageId), fileName),

    async removeFiles(clientMessageId) {
      files.delete(attachmentsOf(clientMessageId));
    },
  };
  return storage;
}
