import type { OutboxStorage } from './outbox-files';
import type { OutboxMessage } from './outbox-types';

/** Keeps the saved outbox in step with the messages, one write after another. */
export class OutboxWriter {
  /** Why it does not say what it should; null after a write that went well. */
  failure: unknown = null;
  #isDirty = false;
  #isWriting = false;
  #writing = Promise.resolve();

  constructor(
    private readonly storage: OutboxStorage,
    /** What the disk has. */
    public saved: readonly OutboxMessage[],
    /** Gives what is to be saved now. */
    private readonly messages: () => readonly OutboxMessage[],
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
    try {
      while (this.#isDirty) {
        this.#isDirty = false;
        const messages = this.messages();
        await this.storage.save({ version: 1, messages });
        this.saved = messages;
        this.failure = null;
      }
    } catch (error) {
      this.failure = error;
      this.onFailure();
    } finally {
      this.#isWriting = false;
    }
  }
}
