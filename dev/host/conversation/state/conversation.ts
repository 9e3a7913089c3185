import { randomUUID } from 'node:crypto';
import {
  type ConversationMessage,
  type ConversationPage,
  type ConversationReadState,
  isAgentAnswer,
} from '#/contracts/conversation/conversation-messages';
import { now } from '../../now';

/** A message without what the conversation itself can add. */
export type NewLine = Omit<ConversationMessage, 'id' | 'createdAt'> &
  Partial<Pick<ConversationMessage, 'id' | 'createdAt'>>;

export type PageRequest = { limit: number; before?: string | null; around?: string | null };

const IN_MIND = 500;

const isNews = (message: ConversationMessage) =>
  isAgentAnswer(message) || message.questionPrompt !== undefined;

/** One agent's conversation, the oldest message first. */
export class Conversation {
  revision: number;
  activeTurnId: string | null = null;
  /** The last message that was read; null while none was. */
  #readThrough: string | null;
  readonly #messages: ConversationMessage[];
  #makeEarlier: (() => ConversationMessage[]) | null;

  constructor(
    readonly agentId: string,
    readonly threadId: string,
    messages: ConversationMessage[],
    unread: number,
    /** For what came before: it may be long, and is made when somebody looks at it. */
    makeEarlier: (() => ConversationMessage[]) | null = null,
  ) {
    this.#messages = messages;
    this.#makeEarlier = makeEarlier;
    this.revision = messages.length;
    this.#readThrough = messages.at(-1 - unread)?.id ?? null;
  }

  get messages(): ConversationMessage[] {
    const makeEarlier = this.#makeEarlier;
    this.#makeEarlier = null;
    if (makeEarlier) this.#messages.unshift(...makeEarlier());
    return this.#messages;
  }

  get last(): ConversationMessage | undefined {
    return this.#messages.at(-1);
  }

  /** What an agent still has in mind. */
  get latest(): readonly ConversationMessage[] {
    return this.#messages.slice(-IN_MIND);
  }

  add(line: NewLine): ConversationMessage {
    const message = { id: randomUUID(), createdAt: now(), ...line };
    this.#messages.push(message);
    return message;
  }

  find(messageId: string): ConversationMessage | undefined {
    return this.messages.find(({ id }) => id === messageId);
  }

  /** The cursor to what is older is the id of the first message: later messages don't move it. */
  page({ limit, before, around }: PageRequest): ConversationPage {
    const indexOf = (messageId: string) => this.messages.findIndex(({ id }) => id === messageId);
    let end = before ? Math.max(0, indexOf(before)) : this.messages.length;
    if (around && indexOf(around) >= 0) {
      end = Math.min(this.messages.length, indexOf(around) + Math.ceil(limit / 2));
    }
    const start = Math.max(0, end - limit);
    const messages = this.messages.slice(start, end);
    const olderCount = start;
    return {
      agentId: this.agentId,
      threadId: this.threadId,
      activeTurnId: this.activeTurnId,
      revision: this.revision,
      messages,
      references: this.#referencesOf(messages),
      pageInfo: {
        hasOlder: olderCount > 0,
        olderCursor: olderCount > 0 ? (messages[0]?.id ?? null) : null,
        ...(olderCount > 0 && { olderCount, oldestAt: this.messages[0]?.createdAt }),
      },
      readState: this.readState,
    };
  }

  get readState(): ConversationReadState {
    const throughMessageId = this.#readThrough;
    const readCount = this.messages.findIndex(({ id }) => id === throughMessageId) + 1;
    const unread = this.messages.slice(readCount).filter(isNews);
    return {
      unreadCount: unread.length,
      firstUnreadMessageId: unread[0]?.id ?? null,
      throughMessageId,
    };
  }

  /** Never back: an earlier mark may arrive late. */
  markRead(throughMessageId: string | null): void {
    const indexOf = (messageId: string | null) =>
      this.messages.findIndex(({ id }) => id === messageId);
    if (indexOf(throughMessageId) > indexOf(this.#readThrough)) {
      this.#readThrough = throughMessageId;
    }
  }

  /** The latest answer, and what follows it, counts as new again. */
  markUnread(): void {
    const latest = this.messages.findLastIndex(isNews);
    this.#readThrough = this.messages[latest - 1]?.id ?? null;
  }

  #referencesOf(messages: readonly ConversationMessage[]): Record<string, ConversationMessage> {
    const listed = new Set(messages.map(({ id }) => id));
    const replies = messages.flatMap(({ replyToMessageId }) => replyToMessageId ?? []);
    const referred = replies.filter((id) => !listed.has(id)).flatMap((id) => this.find(id) ?? []);
    return Object.fromEntries(referred.map((message) => [message.id, message]));
  }
}
