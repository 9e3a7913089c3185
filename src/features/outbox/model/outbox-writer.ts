import type { OutboxStorage } from './outbox-files';
import type { OutboxMessage } from './outbox-types';

/** Keeps the saved outbox in step with the messages. */
export class OutboxWriter {
  /** Why the last write did not go through; null when it did. */
  failure: unknown = null;
  /** The last write, which says all that those before it say. */
  #writing = Promise.resolve();
  #count = 0;

  constructor(
    private readonly storage: OutboxStorage,
    /** What the disk has. */
    public saved: readonly OutboxMessage[],
    /** Each gives what is to be saved, the first one all of it. The next is asked where the disk does not take that. */
    private readonly versions: readonly (() => readonly OutboxMessage[])[],
    private readonly onFailure: () => void,
  ) {}

  /**
   * Writes before it returns: once a message has left its composer, nothing else has it. Settles when the disk has
   * the messages as they are now, or could not take them; never fails.
   */
  persist(): Promise<void> {
    this.#count += 1;
    this.#writing = this.#write(this.#count);
    return this.#writing;
  }

  async #write(count: number): Promise<void> {
    for (const version of this.versions) {
      if (await this.#save(version())) return;
      if (count !== this.#count) return this.#writing;
    }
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
