import { deleteComposerFile } from '#/features/files/model/composer-files';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import type { OutboxStorage } from './outbox-files';
import type { OutboxState } from './outbox-state';
import type { OutboxFile, OutboxMessage } from './outbox-types';
import { OutboxWriter } from './outbox-writer';
import type { SavedOutbox } from './persisted-outbox';

/** What is known of a message that was written since the app has started. */
type AddedMessage = {
  /** Earlier versions of it, which the user had taken back. */
  replaces: readonly string[];
  /** By the ids of files that the disk did not take, where the composer has them. */
  filesLeft: ReadonlyMap<string, string>;
  /** The disk may have it without its files. */
  isPartial: boolean;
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
      const { messages: read, dropped } = await this.storage.load();
      if (dropped) await this.storage.keepUnreadable();
      // What can't be brought over waits where it is.
      const messages = await this.storage.withEarlier(read).catch(() => read);
      this.#writer = new OutboxWriter(this.storage, messages, this.#versions, this.#failed);
      return { messages, dropped };
    } catch {
      this.#failed();
      // Nobody could tell the next run which of them have left.
      void this.#saveEarly([]);
      return nothing;
    }
  }

  /** Writes the messages as they are now. Settles once they are saved, or could not be. */
  async persist(): Promise<void> {
    if (this.state.isComplete) await this.#writer?.persist();
    else await this.#saveEarly(this.state.snapshot().messages);
  }

  async #saveEarly(messages: readonly OutboxMessage[]): Promise<void> {
    // A disk that takes nothing is told of once all messages are to be saved.
    await this.storage?.saveEarly({ version: 1, messages }).catch(() => {});
  }

  /** For a new message, before anybody sees it: its files are the outbox's own from now on. */
  add(
    { clientMessageId: id, files }: OutboxMessage,
    attachments: readonly LocalAttachment[],
    replaces: readonly string[],
  ): void {
    const filesLeft = new Map<string, string>();
    for (const [index, file] of files.entries()) {
      const uri = attachments[index]?.uri ?? '';
      if (!this.#takeFile(id, file, uri)) filesLeft.set(file.id, uri);
    }
    this.#added.set(id, { replaces, filesLeft, isPartial: filesLeft.size > 0 });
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

  /** Whether earlier versions of the message are of no use any more. */
  hasWhole(id: string): boolean {
    return this.saved(id) !== undefined && !this.#added.get(id)?.isPartial;
  }

  previewUri({ clientMessageId: id }: OutboxMessage, file: OutboxFile): string {
    const left = this.#added.get(id)?.filesLeft.get(file.id);
    return left ?? this.storage?.fileUri(id, file) ?? '';
  }

  readFiles(message: OutboxMessage): readonly LocalAttachment[] {
    return message.files.map((file) => {
      const { fileName: _, sha256 = '', ...described } = file;
      return { ...described, sha256, uri: this.previewUri(message, file) };
    });
  }

  /** Deletes what is left of messages that are no longer in the outbox. */
  async forget(ids: readonly string[]): Promise<void> {
    for (const id of ids) {
      for (const uri of this.#added.get(id)?.filesLeft.values() ?? []) deleteComposerFile(uri);
      this.#added.delete(id);
    }
    await this.persist();
    // What stays behind goes when the app starts again.
    for (const id of ids) await this.storage?.removeFiles(id).catch(() => {});
  }

  #takeFile(id: string, file: OutboxFile, uri: string): boolean {
    try {
      this.storage?.takeFile(id, file, uri);
      return this.storage !== null;
    } catch {
      this.#failed();
      return false;
    }
  }

  /**
   * What to save: each message in place of its earlier versions. Where there is no room for new ones, those that the
   * disk has must at least not go out again.
   */
  readonly #versions = [
    () => this.#newest(),
    // A browser may have had no room for their files, which are no part of this try.
    () => this.#newest(),
    () =>
      this.state.snapshot().messages.filter(({ clientMessageId }) => this.saved(clientMessageId)),
  ];

  #newest(): readonly OutboxMessage[] {
    const replaced = new Set(
      [...this.#added.values()].flatMap(({ isPartial, replaces }) => (isPartial ? [] : replaces)),
    );
    return this.state
      .snapshot()
      .messages.filter(({ clientMessageId }) => !replaced.has(clientMessageId));
  }

  readonly #failed = (): void => {
    for (const { clientMessageId: id, files } of this.state.snapshot().messages) {
      const added = this.#added.get(id);
      if (added && files.length > 0 && !this.saved(id)) added.isPartial = true;
    }
    this.state.publish({ storageFailed: true });
  };
}
