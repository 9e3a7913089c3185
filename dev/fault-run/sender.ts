/*
 * Plays a user who writes, edits and withdraws messages, and keeps its own record of what each
 * host should end up with. While writing is on, a loop either adds a message to the app's outbox
 * or changes its mind about one that is there. After a pause, the runner calls finish until the
 * outbox is empty, and then check compares the record with the state of the hosts. The record
 * outlives the app, so messages can be followed across a restart.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { describeFile, writeComposerText } from '#/features/files/model/composer-files';
import { outboxRetrySafe, outboxTargetKey } from '#/features/outbox/model/outbox-messages';
import type { OutboxMessage, OutboxTarget } from '#/features/outbox/model/outbox-types';
import { AgentTasks } from '../host/agents/state/agent-tasks';
import { Channels } from '../host/channels/state/channels';
import type { DevelopmentPlatform } from '../platform';
import type { Phone } from './phone';
import { type PhoneApp, startApp } from './phone-app';
import type { Random } from './random';
import { messagesAt } from './user-texts';

const PAUSE_MS = 150;
const FILE_SIZES = [0, 1000, 100_000];

/**
 * The record of one message. A fate of "either" accepts both outcomes, for a message withdrawn
 * after an attempt to send it.
 */
type Written = {
  target: OutboxTarget;
  files: number;
  /** What its host may show of it. */
  fate: 'sent' | 'taken back' | 'either';
};

/** Sends messages as a user does who changes their mind, with an app that may end at any moment. */
export class Sender {
  readonly problems: string[] = [];
  readonly counts = { written: 0, unconfirmed: 0, apps: 0 };
  /** By the text, in the order of writing. */
  readonly #written = new Map<string, Written>();
  readonly #targets: OutboxTarget[];
  /**
   * Null before the first start and while a restart is under way; whoever uses it has to cope with
   * that.
   */
  #app: PhoneApp | null = null;
  #isWriting = false;

  constructor(
    private readonly platform: DevelopmentPlatform,
    private readonly phone: Phone,
    private readonly random: Random,
  ) {
    // Others write to the first agent.
    this.#targets = phone.hosts.flatMap(({ hostId: serverId }): OutboxTarget[] => {
      const { chats, content } = this.#state(serverId);
      const agentId = chats[1]?.agent.id ?? '';
      // A host without an open channel, or without a thread, simply gets fewer targets: the
      // missing ones are filtered out at the end.
      const channelId = content.channels?.find(({ isArchived }) => !isArchived)?.id;
      const [thread] = this.#state(serverId)
        .of(AgentTasks)
        .of(chats[0]?.agent.id ?? '');
      const targets: (OutboxTarget | undefined)[] = [
        { kind: 'agent', serverId, agentId },
        channelId ? { kind: 'channel', serverId, channelId, recipientAgentId: null } : undefined,
        thread && {
          kind: 'thread',
          serverId,
          agentId: thread.facts.agentId,
          taskId: thread.facts.id,
          timesSaid: 0,
        },
      ];
      return targets.filter((target) => target !== undefined);
    });
  }

  async start(): Promise<void> {
    this.#isWriting = true;
    // Only the first start opens an app. Later ones, after a calm, go on with the app that is
    // there.
    if (this.counts.apps === 0) await this.#startApp();
    while (this.#isWriting) {
      const messages = this.#app?.outbox.snapshot().messages ?? [];
      // With messages in the outbox, about one step in four changes one of them, and the others
      // write something new.
      if (messages.length > 0 && this.random.integer(1, 4) === 1) {
        await this.#changeMind(this.random.pick(messages));
      } else await this.#write(this.random.pick(this.#targets));
      // Between 0 and 300 ms, so 150 ms on average.
      await wait(this.random.integer(0, 2 * PAUSE_MS));
    }
  }

  /**
   * Only stops the loop from taking another step; one already under way still runs to its end.
   */
  pause(): void {
    this.#isWriting = false;
  }

  /** The phone ends the app, and the user opens it again. */
  async restartApp(): Promise<void> {
    const app = this.#app;
    if (!app) return;
    // Cleared before the new app is awaited, so that nothing more is handed to the ended one and a
    // second restart in the meantime does nothing.
    this.#app = null;
    app.end();
    await this.#startApp();
  }

  /** Whether nothing is left to do. What has failed, the user sends again or gives up. */
  finish(): boolean {
    const outbox = this.#app?.outbox;
    if (!outbox) return false;
    for (const message of outbox.snapshot().messages) {
      if (message.state !== 'failed') continue;
      // Sending again is right only while it cannot produce a second copy; otherwise the message
      // is given up below.
      if (!message.stopped && outboxRetrySafe(message, Date.now())) {
        outbox.retry(message.clientMessageId);
        continue;
      }
      if (!message.stopped) this.counts.unconfirmed += 1;
      this.#takeBack(message);
      // Not awaited, so the message may still be in the snapshot below and a later call then gives
      // the answer.
      void outbox.cancel(message.clientMessageId);
    }
    return outbox.snapshot().messages.length === 0;
  }

  get waiting(): string[] {
    const messages = this.#app?.outbox.snapshot().messages ?? [];
    return messages.map(({ text, state, error }) => `${text} is ${state} (${error})`);
  }

  /** To be called once it is done. */
  check(): void {
    for (const target of this.#targets) {
      const key = outboxTargetKey(target);
      const arrived = this.#arrivedAt(target);
      const texts = arrived.map(({ text }) => text);
      const written = [...this.#written].filter(([, one]) => outboxTargetKey(one.target) === key);
      const expected = written.flatMap(([text, { fate }]) => {
        const isThere = texts.includes(text);
        if (fate === 'sent' || (fate === 'either' && isThere)) return text;
        return [];
      });
      if (texts.join() !== expected.join()) {
        this.problems.push(`${key} has ${texts.join()} in place of ${expected.join()}`);
      }
      for (const { text, attachments } of arrived) {
        const { files = 0 } = this.#written.get(text) ?? {};
        const count = attachments?.length ?? 0;
        if (count !== files) this.problems.push(`${text} has ${count} of its ${files} files`);
      }
    }
    // The next round starts with an empty record. Older messages that the hosts still hold are
    // then ignored, because only recorded texts are compared.
    this.#written.clear();
  }

  async #startApp(): Promise<void> {
    this.counts.apps += 1;
    this.#app = await startApp(this.phone);
  }

  async #write(target: OutboxTarget, replaces: readonly string[] = []): Promise<void> {
    // Three in five messages carry no file; the rest have one or two, which may be empty.
    const sizes = Array.from({ length: this.random.pick([0, 0, 0, 1, 2]) }, () =>
      this.random.pick(FILE_SIZES),
    );
    const files = await Promise.all(
      sizes.map(async (size, index) => {
        const uri = await writeComposerText('note.txt', 'x'.repeat(size));
        return describeFile(uri, { id: `${index}`, name: 'note.txt', mimeType: 'text/plain' });
      }),
    );
    // The app may have ended meanwhile.
    if (!this.#app) return;
    // Nothing is awaited from here to the adding, so the record has the same order as the outbox.
    // The count is not reset between rounds, which keeps every text unique and lets it serve as
    // the key.
    this.counts.written += 1;
    const text = `Line ${this.counts.written}`;
    this.#written.set(text, { target, files: files.length, fate: 'sent' });
    this.#app.outbox.add(target, { text, replyToMessageId: null, files }, replaces);
  }

  async #changeMind(message: OutboxMessage): Promise<void> {
    const outbox = this.#app?.outbox;
    const { clientMessageId: id, state, target } = message;
    if (state === 'sending') {
      outbox?.cancelUpload(id);
      // Asking for the upload to be cancelled may come too late. Only when the outbox shows it as
      // cancelling does the record change; otherwise the message still has to arrive.
      if (outbox?.snapshot().uploads.get(id)?.cancelling) this.#takeBack(message);
    } else if (state !== 'sent' && this.random.integer(0, 1) === 0) {
      this.#takeBack(message);
      await outbox?.cancel(id);
    } else if (await outbox?.edit(id)) {
      // The outbox agreed to the edit, so the old text is withdrawn and a new message with a text
      // of its own replaces it. If it refuses, the old message stays expected.
      this.#takeBack(message);
      await this.#write(target, [id]);
    }
  }

  /** In time, unless its host may have it already. */
  #takeBack(message: OutboxMessage): void {
    // Without a first attempt the host cannot have the message, and finding it there is a problem.
    // After an attempt, even a failed one, it may have arrived.
    this.#setFate(message, message.firstAttemptAt === null ? 'taken back' : 'either');
  }

  #setFate({ text }: OutboxMessage, fate: Written['fate']): void {
    const written = this.#written.get(text);
    // A message that is no longer in the record, because a check has cleared it, is passed over.
    if (written) written.fate = fate;
  }

  /** What the host has of all that was written, in its order. */
  #arrivedAt(target: OutboxTarget): { text: string; attachments?: readonly unknown[] }[] {
    const state = this.#state(target.serverId);
    const isWritten = ({ text }: { text: string }) => this.#written.has(text);
    if (target.kind === 'channel') {
      const { messages } = state.of(Channels).room(target.channelId);
      return messages.map(({ message }) => message).filter(isWritten);
    }
    if (target.kind === 'agent') return messagesAt(state.chat(target.agentId)).filter(isWritten);
    const { agentId, taskId } = target;
    // There, no message waits for another.
    const messages = messagesAt(state.of(AgentTasks).find({ agentId, taskId: taskId ?? '' }));
    const order = [...this.#written.keys()];
    return messages
      .filter(isWritten)
      .sort((one, other) => order.indexOf(one.text) - order.indexOf(other.text));
  }

  #state(hostId: string) {
    const host = this.platform.hosts.get(hostId);
    if (!host) throw new Error(`No host "${hostId}" is running.`);
    return host.state;
  }
}
