import type { LocalAttachment } from '#/features/files/model/local-attachment';
import { OutboxDisk } from './outbox-disk';
import type { OutboxStorage } from './outbox-files';
import {
  createOutboxMessage,
  outboxMessageAfterRestart,
  outboxRetrySafe,
  outboxRules,
} from './outbox-messages';
import { type DeliveryOptions, OutboxQueue } from './outbox-queue';
import { OutboxState } from './outbox-state';
import type { OutboxDraft, OutboxFile, OutboxMessage, OutboxTarget } from './outbox-types';

export type OutboxOptions = DeliveryOptions & {
  /** Null when nothing is to be kept on the phone. */
  storage: OutboxStorage | null;
  randomId(): string;
  /** In milliseconds since 1970. */
  now?(): number;
};

/** Holds what the user has sent until its server has it, across lost connections and ends of the app. */
export class OutboxStore {
  readonly #state = new OutboxState();
  readonly #disk: OutboxDisk;
  readonly #queue: OutboxQueue;
  readonly #now: () => number;
  readonly #randomId: () => string;
  #loading: Promise<void> | null = null;

  constructor({ storage, randomId, now = Date.now, deliver, ...options }: OutboxOptions) {
    this.#now = now;
    this.#randomId = randomId;
    this.#disk = new OutboxDisk(storage, this.#state);
    this.#queue = new OutboxQueue(
      this.#state,
      this.#disk,
      {
        ...options,
        deliver: async (message, delivery) => {
          const delivered = await deliver(message, delivery);
          this.#dropReplaced(message.clientMessageId);
          return delivered;
        },
      },
      now,
    );
  }

  readonly subscribe = this.#state.subscribe;
  readonly snapshot = this.#state.snapshot;

  readFiles(message: OutboxMessage): readonly LocalAttachment[] {
    return this.#disk.readFiles(message);
  }

  previewUri(message: OutboxMessage, file: OutboxFile): string {
    return this.#disk.previewUri(message, file);
  }

  /** Reads what earlier runs of the app have left, once. */
  load(): Promise<void> {
    this.#loading ??= this.#readSaved();
    return this.#loading;
  }

  /** Takes the ids of the servers that can be reached now. */
  setOnline(online: ReadonlySet<string>): void {
    const { online: before, messages } = this.#state.snapshot();
    const now = this.#now();
    const goesAgain = (message: OutboxMessage) => {
      const { serverId } = message.target;
      const isBack = online.has(serverId) && !before.has(serverId);
      const isHeld = message.returned || message.stopped || outboxRules(message).comesBack;
      return isBack && message.state === 'failed' && !isHeld && outboxRetrySafe(message, now);
    };
    this.#state.publish({
      online,
      messages: messages.map((message) =>
        goesAgain(message) ? { ...message, state: 'waiting', error: null } : message,
      ),
    });
    this.#queue.pump();
  }

  /**
   * The message is on the disk when this returns, with its files: only then may its composer forget it. `replaces`
   * names earlier versions of it, which go as soon as this one is safe.
   */
  add(target: OutboxTarget, draft: OutboxDraft, replaces: readonly string[] = []): OutboxMessage {
    const id = this.#randomId();
    const createdAt = new Date(this.#now()).toISOString();
    const message = createOutboxMessage(id, target, draft, createdAt);
    this.#disk.add(message, draft.files, replaces);
    this.#state.publish({ messages: [...this.#state.snapshot().messages, message] });
    this.#disk.persist().then(() => {
      if (this.#disk.hasWhole(id)) this.#dropReplaced(id);
    });
    this.#queue.pump();
    return message;
  }

  /** Sends a message again. False when that is not safe: its server would not recognise it. */
  retry(id: string, target?: OutboxTarget): boolean {
    const message = this.#state.find(id);
    if (message?.state !== 'failed') return false;
    const isSafe = outboxRetrySafe(message, this.#now());
    if (isSafe) {
      this.#state.stopEditing([id]);
      this.#state.update(id, {
        ...(target && { target }),
        ...{ state: 'waiting', error: null, returned: false, stopped: false },
      });
    } else this.#state.update(id, { repeatSafe: false });
    void this.#disk.persist();
    this.#queue.pump();
    return isSafe;
  }

  /** Removes a message, unless it is on its way or has arrived. */
  async cancel(id: string): Promise<void> {
    if (!this.#isAtRest(id)) return;
    this.#state.remove([id]);
    this.#queue.pump();
    this.#dropReplaced(id);
    await this.#disk.forget([id]);
  }

  /** Gives a message back to the composer; null when it is on its way, has arrived or is there already. */
  async edit(id: string): Promise<OutboxDraft | null> {
    const message = this.#state.find(id);
    if (!message || !this.#isAtRest(id) || this.#state.snapshot().editing.has(id)) return null;
    const draft = this.takeUp(message);
    this.#state.update(id, { state: 'failed', error: null, returned: false, stopped: true });
    await this.#disk.persist();
    this.#queue.pump();
    return draft;
  }

  /** For a message that lies still anyway: it stands in a composer from now on. */
  takeUp(message: OutboxMessage): OutboxDraft {
    const { clientMessageId: id, text, replyToMessageId } = message;
    const files = this.#disk.readFiles(message);
    this.#state.startEditing(id);
    return { text, replyToMessageId, files };
  }

  /**
   * Puts a message that lies still into other words. False when they can't take the place of the old ones: its
   * server may have those already.
   */
  reword(id: string, text: string): boolean {
    const message = this.#state.find(id);
    if (!message || !this.#isAtRest(id)) return false;
    if (message.text.trim() === text.trim()) return true;
    if (message.firstAttemptAt !== null) return false;
    this.#state.update(id, { text });
    void this.#disk.persist();
    return true;
  }

  /** What the composer has not sent anew is a held message again. */
  stopEditing(ids: Iterable<string>): void {
    this.#state.stopEditing(ids);
  }

  /** Stops a message whose files are on their way; it then comes back as `returned`. */
  cancelUpload(id: string): void {
    this.#queue.cancelUpload(id);
  }

  /** For messages whose server's own copy is in the chat. */
  settle(ids: Iterable<string>): void {
    this.#discard([...ids].filter((id) => this.#state.find(id)?.state === 'sent'));
  }

  /** For a message that has failed, and that its server has all the same. */
  confirm(id: string): void {
    this.#state.noteArrival(id);
    this.#discard([id]);
  }

  /** Gives the message once it is with its server, or lies still; nothing when it is gone. */
  whenDone(id: string): Promise<OutboxMessage | undefined> {
    return new Promise((resolve) => {
      const look = () => {
        const message = this.#state.find(id);
        if (message?.state === 'waiting' || message?.state === 'sending') return;
        unsubscribe();
        resolve(message);
      };
      const unsubscribe = this.subscribe(look);
      look();
    });
  }

  /** For places that are gone, such as all of a server that the user has left. */
  async forgetTargets(isGone: (target: OutboxTarget) => boolean): Promise<void> {
    await this.load();
    const lost = this.#state.snapshot().messages.filter(({ target }) => isGone(target));
    this.#discard(lost.map(({ clientMessageId }) => clientMessageId));
  }

  async #readSaved(): Promise<void> {
    const { messages: saved, dropped } = await this.#disk.load();
    const restored = saved.flatMap(
      (message) => outboxMessageAfterRestart(message, this.#now()) ?? [],
    );
    const added = this.#state.snapshot().messages;
    this.#state.isComplete = true;
    this.#state.publish({ messages: [...restored, ...added] });
    const ids = saved.map(({ clientMessageId }) => clientMessageId);
    const gone = ids.filter((id) => !this.#state.find(id));
    if (dropped || added.length > 0 || gone.length > 0) void this.#disk.forget(gone);
    this.#queue.pump();
  }

  #isAtRest(id: string): boolean {
    const state = this.#state.find(id)?.state;
    return state === 'waiting' || state === 'failed';
  }

  #discard(ids: readonly string[]): void {
    if (ids.length === 0) return;
    this.#state.remove(ids);
    void this.#disk.forget(ids);
  }

  #dropReplaced(id: string): void {
    for (const replaced of this.#disk.replacedBy(id)) void this.cancel(replaced);
  }
}
