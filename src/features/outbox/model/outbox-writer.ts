import type { OutboxStorage } from './outbox-files';
import type { OutboxMessage } from './outbox-types';

/** Keeps the saved outbox in step with the messages, one write after another. */
export class OutboxWriter {
  /** Why the last write did not go through; null when it did. */
  failure: unknown = null;
  #isDirty = false;
  #isWriting = false;
  #writing = Promise.resolve();

  constructor(
    private readonly storage: OutboxStorage,
    /** What the disk has. */
    public saved: readonly OutboxMessage[],
    /** Gives what is to be saved now, and then what is to be saved at least. */
    private readonly versions: () => readonly (readonly OutboxMessage[])[],
    private readonly onFailure: () => void,
  ) {}

  /** Settles once the messages as they are now have been written, or could not be; never fails. */
  persist(): Promise<void> {
    this.#isDirty = true;
    if (!this.#isWriting) {
      this.#isWriting = true;
      this.#writing = this.#writeLoop();
    }
    return this.#writing;
  }

  async #writeLoop(): Promise<void> {
    while (this.#isDirty) {
      this.#isDirty = false;
      for (const messages of this.versions()) {
        if (await this.#save(messages)) break;
      }
    }
    this.#isWriting = false;
  }

  /** Whether it worked. */
  async #save(messages: readonly OutboxMessage[]): Promise<boolean> {
    try {
      await this.storage.save({ version: 1, messages });
    } catch (error) {
      this.failure = error;
      this.onFailure();
      return false;
    }
    this.saved = messages;
    this.failure = null;
    return true;
  }
}
