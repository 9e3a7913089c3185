import { isBlank } from '#/contracts/values/value-guards';
import { deleteComposerFile } from '#/features/files/model/composer-files';
import { currentText } from '#/i18n/text-bundle';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { createJsonFile } from '#/shared/lib/json-file';
import { withEarlierThreadMessages } from './earlier-thread-messages';
import { createEarlyMessages } from './early-messages';
import type { OutboxFile, OutboxMessage } from './outbox-types';
import { decodePersistedOutbox, type SavedOutbox } from './persisted-outbox';

type PlainOutbox = { version: 1; messages: readonly OutboxMessage[] };

/** What an account's outbox keeps on the phone. All of it fails with the phone's own errors. */
export type OutboxStorage = {
  load(): Promise<SavedOutbox>;
  /** Has written it when it returns. In a browser, it settles once the disk has that, and all written before. */
  save(outbox: PlainOutbox): Promise<void>;
  /** The same for new messages before the others have been loaded. */
  saveEarly(outbox: PlainOutbox): Promise<void>;
  /** Puts a copy aside of what can't be read in full. */
  keepUnreadable(): Promise<void>;
  /** Adds the messages that earlier versions of the app have left elsewhere. */
  withEarlier(saved: readonly OutboxMessage[]): Promise<readonly OutboxMessage[]>;
  /** Takes a file over from its composer. However large it is, this takes no time. */
  takeFile(clientMessageId: string, file: OutboxFile, uri: string): void;
  fileUri(clientMessageId: string, file: OutboxFile): string;
  removeFiles(clientMessageId: string): Promise<void>;
};

/** Null where the phone gives the app no folder that stays. */
export function createOutboxFiles(accountKey: string): OutboxStorage | null {
  if (!files.documents) return null;
  const folder = folderAddress(files.documents, 'outbox', accountKey);
  const list = createJsonFile(folder, 'messages');
  const attachments = folderAddress(folder, 'files');
  const early = createEarlyMessages(folderAddress(folder, 'early'));
  /** Messages with files that were written since the start: they may not be saved yet. */
  const added = new Set<string>();

  function attachmentsOf(clientMessageId: string): string {
    if (!/^[a-zA-Z0-9_-]+$/.test(clientMessageId)) throw new Error('Invalid outbox message id.');
    return folderAddress(attachments, clientMessageId);
  }

  const fileUri = (clientMessageId: string, { fileName }: OutboxFile) =>
    fileAddress(attachmentsOf(clientMessageId), fileName);

  /** The app may have ended before a message was saved, or before its files could be removed. */
  function removeLostFiles(messages: readonly OutboxMessage[]): void {
    const known = new Set([...added, ...messages.map(({ clientMessageId }) => clientMessageId)]);
    try {
      for (const { name, address } of files.list(attachments)) {
        if (!known.has(name)) files.delete(address);
      }
    } catch {
      // No message has ever had files, or they go another time.
    }
  }

  /** A disk without room may have the words alone. Whether they go without the file is the user's choice. */
  function withFilesLeft(message: OutboxMessage): OutboxMessage {
    const { clientMessageId: id, state } = message;
    const left = message.files.filter((file) => files.exists(fileUri(id, file)));
    if (state === 'sent' || left.length === message.files.length) return message;
    const isNothing = left.length === 0 && isBlank(message.text);
    return {
      ...message,
      files: isNothing ? message.files : left,
      state: 'failed',
      stopped: true,
      error: currentText().t('mobile.chat.attachment.unavailable'),
    };
  }

  const storage: OutboxStorage = {
    async load() {
      const { messages: saved = [], dropped = false } =
        (await list.load(decodePersistedOutbox)) ?? {};
      const isNew = ({ clientMessageId: id }: OutboxMessage) =>
        !saved.some(({ clientMessageId }) => clientMessageId === id);
      const messages = [...saved, ...early.read().filter(isNew)];
      if (!dropped) removeLostFiles(messages);
      return { messages: messages.map(withFilesLeft), dropped };
    },

    async save(outbox) {
      await list.save(outbox);
      early.forget();
    },

    saveEarly: early.save,

    async keepUnreadable() {
      if (!files.exists(list.address)) return;
      files.copy(list.address, fileAddress(folder, `messages.unreadable-${Date.now()}.json`));
    },

    withEarlier: (saved) =>
      withEarlierThreadMessages(accountKey, saved, { ...storage, save: list.save }),

    takeFile(clientMessageId, file, uri) {
      added.add(clientMessageId);
      files.createFolder(attachmentsOf(clientMessageId));
      files.move(uri, fileUri(clientMessageId, file));
      deleteComposerFile(uri);
    },

    fileUri,

    async removeFiles(clientMessageId) {
      files.delete(attachmentsOf(clientMessageId));
    },
  };
  return storage;
}
