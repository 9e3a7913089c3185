/*
 * Holds one channel's messages, tasks and read marks, and turns them into the pages and summaries
 * that phones get. Lines are appended by `write`, which tells nobody; `change` raises the revision
 * and tells, so a caller that wants a line to be noticed calls it afterwards. Messages and tasks
 * are handed out as live objects that other classes alter in place, while the channel itself is
 * replaced at each change.
 */
import { randomUUID } from 'node:crypto';
import {
  CHANNEL_PREVIEW_LIMIT,
  type Channel,
  type ChannelAuthor,
  type ChannelMessage,
  type ChannelPage,
  type ChannelSummary,
  type ChannelTask,
  type ChannelThread,
} from '#/contracts/channels/channels';
import type { NewLine } from '../../conversation/state/conversation';
import { now } from '../../now';
import { existing } from '../../refusal';

const PAGE_SIZE = 50;
const AT_WORK: readonly string[] = ['queued', 'running', 'waiting'];
const DONE: readonly string[] = ['completed', 'cancelled'];

/**
 * Also names the thread of a ChannelWork's turn, so that the summary's threads and the turn events
 * agree.
 */
export const threadOf = (channelId: string, agentId: string): string => `${channelId}-${agentId}`;

/** A channel with what was written in it and the work that came of it. */
export class ChannelRoom {
  readonly messages: ChannelMessage[] = [];
  readonly tasks: ChannelTask[] = [];
  /** By the membership. */
  readonly #readThrough = new Map<string, number>();

  constructor(
    public channel: Channel,
    private readonly tellChange: (channel: Channel) => void,
  ) {}

  get throughSequence(): number {
    return this.messages.at(-1)?.sequence ?? 0;
  }

  /** Sequences have no gaps. */
  write(author: ChannelMessage['author'], line: NewLine, taskId: string | null): ChannelMessage {
    const id = line.id ?? randomUUID();
    // The line's own createdAt wins over now, which keeps the sample's times; the id comes last so
    // that the entry and its message share one.
    const message = {
      id,
      channelId: this.channel.id,
      sequence: this.throughSequence + 1,
      author,
      taskId,
      superseded: false,
      message: { createdAt: now(), ...line, id },
    };
    this.messages.push(message);
    return message;
  }

  change(changes: Partial<Channel> = {}): Channel {
    // A new object, so a Channel returned earlier stays as it was. The revision comes last and
    // goes up by one whatever the changes hold.
    this.channel = { ...this.channel, ...changes, revision: this.channel.revision + 1 };
    this.tellChange(this.channel);
    return this.channel;
  }

  task(taskId: string): ChannelTask {
    const task = this.tasks.find(({ id }) => id === taskId);
    return existing(task, 'The channel has no such task.');
  }

  markRead(memberId: string, throughSequence: number): void {
    const before = this.#readThrough.get(memberId) ?? 0;
    // Never goes back nor past the last line: with 10 lines and 4 read, 2 leaves 4 and 99 gives
    // 10.
    const through = Math.min(this.throughSequence, Math.max(before, throughSequence));
    this.#readThrough.set(memberId, through);
    // The member's other phones want to know; the channel itself is the same.
    if (through !== before) this.tellChange(this.channel);
  }

  page(beforeSequence = Number.POSITIVE_INFINITY): ChannelPage {
    // With 120 lines the first page is 71 to 120 with cursor 71 and olderCount 70; asking before
    // 71 gives 21 to 70, and asking before 21 gives 1 to 20 with a null cursor.
    const before = this.messages.filter(({ sequence }) => sequence < beforeSequence);
    const messages = before.slice(-PAGE_SIZE);
    const olderCount = before.length - messages.length;
    const [first] = messages;
    return {
      channel: this.channel,
      messages,
      tasks: this.tasks,
      olderCursor: first && olderCount > 0 ? first.sequence : null,
      throughSequence: this.throughSequence,
      ...(olderCount > 0 && { olderCount, oldestAt: this.messages[0]?.message.createdAt }),
    };
  }

  summary(memberId: string): ChannelSummary {
    const through = this.#readThrough.get(memberId) ?? 0;
    const isOwn = ({ kind, id }: ChannelAuthor) => kind === 'member' && id === memberId;
    const count = (states: readonly string[]) =>
      this.tasks.filter(({ state }) => states.includes(state)).length;
    // Open counts whatever is not done, so paused and failed tasks are open without being active.
    return {
      ...this.channel,
      unreadCount: this.messages.filter(
        ({ sequence, author }) => sequence > through && !isOwn(author),
      ).length,
      activeTasks: count(AT_WORK),
      openTasks: this.tasks.length - count(DONE),
      lastMessage: this.#lastMessage,
      threads: this.#threads,
    };
  }

  get #lastMessage(): ChannelSummary['lastMessage'] {
    const last = this.messages.findLast(
      ({ author, message }) => author.kind !== 'coordinator' && message.text.trim() !== '',
    );
    if (!last) return null;
    const { author, message } = last;
    return {
      authorName: author.name,
      author: { kind: author.kind, id: author.id },
      status: message.status,
      text: message.text.slice(0, CHANNEL_PREVIEW_LIMIT),
      at: message.createdAt,
    };
  }

  get #threads(): ChannelThread[] {
    const { id, members } = this.channel;
    return members.map(({ agentId }) => ({ agentId, threadId: threadOf(id, agentId) }));
  }
}
