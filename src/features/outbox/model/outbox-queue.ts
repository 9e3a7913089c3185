import { ChatUploadCancelledError } from '#/features/files/model/chat-upload-cancelled-error';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import { hasLostConnection } from '#/features/workspace/api/send-team-request';
import { requestFate } from '#/shared/lib/request-fate';
import type { OutboxDisk } from './outbox-disk';
import { outboxRetrySafe, outboxRules, outboxTargetKey } from './outbox-messages';
import type { OutboxState } from './outbox-state';
import type { OutboxMessage } from './outbox-types';

/** What a delivery gets beside the message, and what it tells while it runs. */
export type OutboxDelivery = {
  files: readonly LocalAttachment[];
  /** The user takes the message back. */
  signal: AbortSignal;
  /** So many files are at the server. */
  progress(count: number): void;
  /** The share of the next one. */
  fileProgress(fraction: number): void;
  /** Whether the server can be reached now. */
  isOnline(): boolean;
  /**
   * To be awaited right before the request that makes the server store the message; fails when that
   * request must not be sent. `repeatSafe`: the server will recognise the message if it comes again.
   */
  beforeStore(repeatSafe: boolean): Promise<void>;
};

export type DeliveryOptions = {
  /** Gives the server's id of the message, or null when no chat waits for it under that id. */
  deliver(message: OutboxMessage, delivery: OutboxDelivery): Promise<{ messageId: string | null }>;
  /** In the user's language. */
  describeError(error: unknown, message: OutboxMessage): string;
  /** Hears of each failure that the user sees. */
  reportFailure?(error: unknown, message: OutboxMessage): void;
};

/** What fails sooner has not waited for its server: sent at once each time, it would keep the phone busy. */
const WAIT_MS = 5000;

/** How the delivery went that has failed. */
type Attempt = {
  isCancelled: boolean;
  /** The connection has ended under the message before. */
  isRepeat: boolean;
  /** The message has not left the phone in all that time. */
  hasWaited: boolean;
};

/** The server may have the message, and would not recognise it if it came again. */
export class OutboxRepeatUnsafeError extends Error {
  override readonly name = 'OutboxRepeatUnsafeError';

  constructor() {
    super('The host may have stored this message, and a repeat could store it again.');
  }
}

/**
 * Sends what waits. Where the order counts, the first message of each conversation goes alone, and whatever
 * keeps it back keeps back those behind it.
 */
export class OutboxQueue {
  /** Ends the delivery of each message that is on its way. */
  readonly #deliveries = new Map<string, AbortController>();
  /** Those whose connection ended while their server seemed online: they go once more. */
  readonly #repeats = new Set<string>();

  constructor(
    private readonly state: OutboxState,
    private readonly disk: OutboxDisk,
    private readonly options: DeliveryOptions,
    private readonly now: () => number,
  ) {}

  /** To be called after every change that may let a message go. */
  pump(): void {
    if (!this.state.isComplete) return;
    const { messages, editing, online } = this.state.snapshot();
    const conversations = new Set<string>();
    for (const message of messages) {
      const { clientMessageId: id, target, state } = message;
      const { inOrder, comesBack } = outboxRules(message);
      const conversation = outboxTargetKey(target);
      if (conversations.has(conversation) || state === 'sent' || editing.has(id)) continue;
      if (inOrder) conversations.add(conversation);
      // What comes back is not kept for a server that is away: the request has its own patience.
      const canGo = comesBack || online.has(target.serverId);
      if (state === 'waiting' && canGo) void this.#start(message);
    }
  }

  /** Too late once the server may have the message. */
  cancelUpload(id: string): void {
    const { uploads, storing } = this.state.snapshot();
    if (!uploads.has(id) || storing.has(id)) return;
    this.state.patchUpload(id, { cancelling: true });
    // Saved at once: the message must not go out either when the app ends now.
    this.state.update(id, { stopped: true });
    void this.disk.persist();
    this.#deliveries.get(id)?.abort();
  }

  async #start(message: OutboxMessage): Promise<void> {
    const { clientMessageId: id, firstAttemptAt, repeatSafe } = message;
    // Whoever was just told of another start may have asked for this one too.
    if (this.state.find(id) !== message) return;
    if (!outboxRetrySafe(message, this.now())) {
      this.state.update(id, { state: 'failed', repeatSafe: false, error: null });
      await this.disk.persist();
      return;
    }
    const isRepeat = this.#repeats.delete(id);
    const startedAt = this.now();
    const cancellation = new AbortController();
    this.#deliveries.set(id, cancellation);
    this.state.update(id, { state: 'sending', error: null });
    if (message.files.length > 0) {
      this.state.setUpload(id, { completed: 0, current: 0, cancelling: false });
    }
    try {
      const { messageId } = await this.#deliver(message, cancellation.signal);
      this.state.finishUpload(id);
      this.#delivered(id, messageId);
    } catch (error) {
      const fate = requestFate(error);
      const mayHaveArrived = this.state.snapshot().storing.has(id) && fate === 'unknown';
      const hasWaited = fate === 'unsent' && this.now() - startedAt >= WAIT_MS;
      this.state.finishUpload(id);
      // What never left the phone, or what the server refused, is nowhere but here.
      if (!mayHaveArrived) this.state.update(id, { firstAttemptAt, repeatSafe });
      this.#fail(id, error, { isCancelled: cancellation.signal.aborted, isRepeat, hasWaited });
    }
    await this.disk.persist();
    this.pump();
  }

  #deliver(message: OutboxMessage, signal: AbortSignal) {
    const { clientMessageId: id } = message;
    const delivery = this.options.deliver(message, {
      files: this.disk.readFiles(message),
      signal,
      progress: (completed) => this.state.patchUpload(id, { completed, current: 0 }),
      fileProgress: (current) => this.state.patchUpload(id, { current }),
      isOnline: () => this.#isOnline(message),
      beforeStore: (isRepeatSafe) => this.#beforeStore(id, isRepeatSafe, signal),
    });
    return delivery.finally(() => this.#deliveries.delete(id));
  }

  async #beforeStore(id: string, repeatSafe: boolean, signal: AbortSignal): Promise<void> {
    const message = this.state.find(id);
    if (message?.firstAttemptAt === null) {
      const firstAttemptAt = new Date(this.now()).toISOString();
      this.state.update(id, { firstAttemptAt, repeatSafe });
      await this.disk.persist();
      // The disk would have the message sent again. One that is not on the disk at all may go.
      if (!repeatSafe && this.disk.saved(id)?.firstAttemptAt === null) throw this.disk.failure;
    } else if (message && !(repeatSafe && outboxRetrySafe(message, this.now()))) {
      throw new OutboxRepeatUnsafeError();
    }
    if (!this.state.find(id) || signal.aborted) throw new ChatUploadCancelledError();
    this.state.startStoring(id);
  }

  #isOnline({ target }: OutboxMessage): boolean {
    return this.state.snapshot().online.has(target.serverId);
  }

  #delivered(id: string, messageId: string | null): void {
    this.state.noteArrival(id);
    if (messageId !== null) {
      this.state.update(id, { state: 'sent', messageId });
      return;
    }
    this.state.remove([id]);
    void this.disk.forget([id]);
  }

  #fail(id: string, error: unknown, { isCancelled, isRepeat, hasWaited }: Attempt): void {
    const message = this.state.find(id);
    if (!message) return;
    const isOnline = this.#isOnline(message);
    const { comesBack } = outboxRules(message);
    const isUnsafe =
      error instanceof OutboxRepeatUnsafeError || !outboxRetrySafe(message, this.now());
    if (isCancelled) {
      this.state.update(id, { state: 'failed', error: null, returned: true, stopped: true });
    } else if (isUnsafe && !comesBack) {
      this.state.update(id, { state: 'failed', repeatSafe: false, error: null });
    } else if (comesBack || (isOnline && !hasWaited && (isRepeat || !hasLostConnection(error)))) {
      this.options.reportFailure?.(error, message);
      this.state.update(id, {
        state: 'failed',
        repeatSafe: message.repeatSafe && !isUnsafe,
        error: this.options.describeError(error, message),
      });
    } else {
      // A server that can soon be reached again counts as online all the while: nothing tells of its return.
      if (isOnline && (isRepeat || !hasWaited)) this.#repeats.add(id);
      this.state.update(id, { state: 'waiting', error: null });
    }
  }
}
