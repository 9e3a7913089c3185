import { deleteComposerFile } from '#/features/files/model/composer-files';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import type { OutboxStorage } from './outbox-files';
import type { OutboxState } from './outbox-state';
import type { OutboxFile, OutboxMessage } from './outbox-types';
import { OutboxWriter } from './outbox-writer';
import type { SavedOutbox } from './persisted-outbox';

/** What is known of a message that was written since the app has started. */
type AddedMessage = {
  /** The composer's own files. */
  files: readonly LocalAttachment[];
  /** Earlier versions of it, which the user had taken back. */
  replaces: readonly string[];
  /** Settles once the message is saved with its files, or could not be. */
  saving: Promise<void>;
};

/** The messages and their files on the phone's disk. Whatever fails there is told, and stops nothing. */
export class OutboxDisk {
  readonly #added = new Map<string, AddedMessage>();
  /** Null while the saved outbox has not been read: what can't be read must not be overwritten. */
  #writer: OutboxWriter | null = null;

  constructor(
    private readonly storage: OutboxStorage | null,
    private readonly state: OutboxState,
  ) {}

  async load(): Promise<SavedOutbox> {
    const nothing: SavedOutbox = { messages: [], dropped: false };
    if (!this.storage) return nothing;
    try {
      const { messages: read, dropped } = (await this.storage.load()) ?? nothing;
      if (dropped) await this.storage.keepUnreadable();
      // What can't be brought over waits where it is.
      const messages = await this.storage.withEarlier(read).catch(() => read);
      this.#writer = new OutboxWriter(this.storage, messages, this.#versions, this.#failed);
      return { messages, dropped };
    } catch {
      this.#failed();
      return nothing;
    }
  }

  /** Settles once the messages as they are now are saved, or could not be. */
  async persist(): Promise<void> {
    if (this.state.isComplete) await this.#writer?.persist();
  }

  /** For a new message, before anybody sees it. */
  keepInMemory(id: string, files: readonly LocalAttachment[], replaces: readonly string[]): void {
    this.#added.set(id, { files, replaces, saving: Promise.resolve() });
  }

  /** Saves a new message together with its files. */
  async save(id: string): Promise<void> {
    const added = this.#added.get(id);
    if (!added) return;
    added.saving = this.#save(id, added.files);
    await added.saving;
  }

  whenSaved(id: string): Promise<void> | undefined {
    return this.#added.get(id)?.saving;
  }

  /** The message as the disk has it, which after a failure is not as it should be. */
  saved(id: string): OutboxMessage | undefined {
    return this.#writer?.saved.find(({ clientMessageId }) => clientMessageId === id);
  }

  get failure(): unknown {
    return this.#writer?.failure;
  }

  replacedBy(id: string): readonly string[] {
    return this.#added.get(id)?.replaces ?? [];
  }

  filesInMemory(id: string): readonly LocalAttachment[] {
    return this.#added.get(id)?.files ?? [];
  }

  previewUri({ clientMessageId }: OutboxMessage, file: OutboxFile): string | null {
    const inMemory = this.filesInMemory(clientMessageId).find(({ id }) => id === file.id);
    if (inMemory) return inMemory.uri;
    return file.fileName && this.storage ? this.storage.fileUri(clientMessageId, file) : null;
  }

  readFiles({ clientMessageId, files }: OutboxMessage): readonly LocalAttachment[] {
    const { storage } = this;
    // The phone may delete the composer's own at any time, but not those that were saved.
    const isSaved = files.every(({ fileName }) => fileName !== '');
    if (!storage || !isSaved) return this.filesInMemory(clientMessageId);
    return files.map(({ fileName, ...file }) => ({
      ...file,
      uri: storage.fileUri(clientMessageId, { ...file, fileName }),
      sha256: file.sha256 ?? '',
    }));
  }

  /** Deletes what is left of a message that is no longer in the outbox. */
  async forget(id: string): Promise<void> {
    for (const { uri } of this.filesInMemory(id)) deleteComposerFile(uri);
    this.#added.delete(id);
    await this.persist();
    await this.#removeFiles(id);
  }

  async #save(id: string, files: readonly LocalAttachment[]): Promise<void> {
    if (!this.storage) return;
    try {
      if (files.length > 0) {
        const stored = await this.storage.writeFiles(id, files);
        if (this.state.find(id)) this.state.update(id, { files: stored });
      }
      await this.persist();
    } catch {
      if (this.state.find(id)) this.#failed();
    }
    // The user may have removed it while its files were being copied.
    if (!this.state.find(id)) await this.#removeFiles(id);
  }

  /**
   * What to save: each message once its files are copied, in place of its earlier versions. Where there
   * is no room for new ones, those that the disk has must at least not go out again.
   */
  readonly #versions = () => {
    const complete = this.state
      .snapshot()
      .messages.filter(({ files }) => files.every(({ fileName }) => fileName !== ''));
    const replaced = complete.flatMap(({ clientMessageId }) => this.replacedBy(clientMessageId));
    return [
      complete.filter(({ clientMessageId }) => !replaced.includes(clientMessageId)),
      complete.filter(({ clientMessageId }) => this.saved(clientMessageId)),
    ];
  };

  async #removeFiles(id: string): Promise<void> {
    // What stays behind goes when the app starts again.
    await this.storage?.removeFiles(id).catch(() => {});
  }

  readonly #failed = (): void => this.state.publish({ storageFailed: true });
}
