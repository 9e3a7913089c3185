import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type { ChatMessageRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import { outboxRowId } from '#/features/outbox/model/outbox-messages';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { queueReceiptMessages } from '#/features/queue/model/queue-order';
import { withEntry, withoutEntries } from '#/shared/lib/read-only-maps';
import { presentChatMessages } from './chat-row-lists';
import type { ChatOutboxEntry, MessageAliases } from './chat-types';
import { type EarlierRowsByMessage, idsOf, rememberEarlierRows, rowsAfter } from './earlier-rows';

// Optimistic messages: one that the user sends is in the outbox, then also in its server's conversation or queue, and
// then only there. The chat shows it once, all the time, and under the same id.

type Ids = ReadonlySet<string>;

/** What a chat remembers of the messages that it has sent. */
export type SentMessages = {
  aliases: MessageAliases;
  /** By unconfirmed message; null for one that has not left the phone. */
  earlierRows: EarlierRowsByMessage;
  /** By row, whether the agent was at work when the message left: then it goes into the queue. */
  toBusyAgent: ReadonlyMap<string, boolean>;
};

export const NO_SENT_MESSAGES: SentMessages = {
  aliases: new Map(),
  earlierRows: new Map(),
  toBusyAgent: new Map(),
};

export type SentMessagesInput = {
  /** What the server has. */
  rows: readonly ChatRowItem[];
  /** The rows are known, and reach to the latest one. */
  hasLatest: boolean;
  /** Those of the outbox for this chat, without those in the composer. */
  messages: readonly OutboxMessage[];
  storing: Ids;
  /** The server has taken long to answer for the message that it stores. */
  isAnswerLate: boolean;
  deliveries: readonly QueueDelivery[];
  /** Those that have been in the queue for a while. */
  resting: Ids;
  isBusy: boolean;
  /** What waits is about to go again. */
  isOnline: boolean;
  rowOf(message: OutboxMessage): ChatMessageRow;
};

export type ShownMessages = {
  remembered: SentMessages;
  rows: readonly ChatRowItem[];
  /** Unconfirmed ones of which the server seems to have a copy. */
  withCopy: ReadonlySet<OutboxMessage>;
  /** On its way into the queue of an agent at work. */
  enqueuing: OutboxMessage | null;
  /** What the queue shows, by the server's ids. */
  inQueue: Ids;
  /** The server's own copies of these show: the outbox may forget them. */
  confirmed: readonly OutboxMessage[];
};

const isCopyOf = ({ text, files }: OutboxMessage, row: ChatRowItem): boolean =>
  row.kind === 'message' &&
  row.author === 'user' &&
  row.sender === undefined &&
  row.body === text &&
  (row.attachments?.length ?? 0) === files.length;

/** Its own turn keeps the agent at work too: only what was so at the start counts. */
function rememberBusyAgent(
  known: SentMessages['toBusyAgent'],
  { messages, isBusy }: SentMessagesInput,
): SentMessages['toBusyAgent'] {
  return messages.reduce((next, message) => {
    const { state, firstAttemptAt } = message;
    const id = outboxRowId(message);
    const hasLeft = state === 'sending' || state === 'sent' || firstAttemptAt !== null;
    return hasLeft ? withEntry(next, id, next.get(id) ?? isBusy) : withoutEntries(next, [id]);
  }, known);
}

/** By unconfirmed message, the new row that seems to be the server's copy of it. */
function findCopies(
  { rows, hasLatest, messages }: SentMessagesInput,
  { aliases, earlierRows }: SentMessages,
): ReadonlyMap<OutboxMessage, string> {
  const taken = new Set(aliases.keys());
  const copies = new Map<OutboxMessage, string>();
  for (const message of messages) {
    const { clientMessageId: id, messageId } = message;
    const earlier = hasLatest && messageId === null && earlierRows.get(id);
    if (!earlier) continue;
    const copy = rowsAfter(rows, earlier.ids).find(
      (row) => !taken.has(row.id) && isCopyOf(message, row),
    );
    if (!copy) continue;
    taken.add(copy.id);
    copies.set(message, copy.id);
  }
  return copies;
}

function remember(before: SentMessages, input: SentMessagesInput): SentMessages {
  const aliases = input.messages.reduce(
    (known, message) =>
      message.messageId ? withEntry(known, message.messageId, outboxRowId(message)) : known,
    before.aliases,
  );
  const earlierRows = rememberEarlierRows(before.earlierRows, input);
  const toBusyAgent = rememberBusyAgent(before.toBusyAgent, input);
  const isSame =
    aliases === before.aliases &&
    earlierRows === before.earlierRows &&
    toBusyAgent === before.toBusyAgent;
  return isSame ? before : { aliases, earlierRows, toBusyAgent };
}

/** The server may tell of its queue before it tells of a message in it. */
function withQueue({ rows, deliveries }: SentMessagesInput): readonly ChatRowItem[] {
  const ids = idsOf(rows);
  return [...rows, ...queueReceiptMessages(deliveries).filter(({ id }) => !ids.has(id))];
}

/** Joins what the server has with what the user has sent. */
export function showSentMessages(before: SentMessages, input: SentMessagesInput): ShownMessages {
  const { rows, messages, isBusy, isOnline } = input;
  const known = messages.length > 0 ? { ...input, rows: withQueue(input) } : input;
  const remembered = remember(before, known);
  const { aliases, toBusyAgent } = remembered;
  const copies = findCopies(known, remembered);

  const own = new Map(aliases);
  for (const [message, copyId] of copies) own.set(copyId, outboxRowId(message));
  // What an idle agent is about to take up stands in the chat. Somebody else may have been faster to give it work.
  const isStarting = (id: string) =>
    !input.resting.has(id) && toBusyAgent.get(own.get(id) ?? '') === false;
  const waiting = input.deliveries.filter(
    ({ id, status }) => status === 'cancelled' || (status === 'queued' && !isStarting(id)),
  );
  const inQueue = idsOf(waiting);
  // What a routine has sent stands there too, also while it waits.
  const hidden = idsOf(waiting.filter(({ sender }) => sender.kind !== 'routine'));

  let enqueuing: OutboxMessage | null = null;
  const confirmed: OutboxMessage[] = [];
  const entries: ChatOutboxEntry[] = [];
  for (const message of messages) {
    const { messageId } = message;
    const serverId = messageId ?? copies.get(message) ?? null;
    const isInQueue = serverId !== null && inQueue.has(serverId);
    const isInChat = serverId !== null && rows.some((row) => row.id === serverId);
    if (messageId !== null && (isInQueue || isInChat)) confirmed.push(message);
    // A failed one holds up all that were written after it until the user decides, so it shows in any case.
    const hasFailed = message.state === 'failed';
    if (isInQueue && !hasFailed) continue;
    const isOnItsWay = !hasFailed && (message.state !== 'waiting' || isOnline);
    const goesIntoQueue = isBusy && toBusyAgent.get(outboxRowId(message)) && !isInChat;
    // The queue shows one such message. Those behind it stay in the chat until it has that one.
    if (isOnItsWay && goesIntoQueue && !enqueuing) enqueuing = message;
    else {
      const baseline = serverId === null ? rowsToShow(message, input, remembered) : null;
      entries.push({ message: input.rowOf(message), baseline, serverId });
    }
  }

  const shown = hidden.size > 0 ? rows.filter(({ id }) => !hidden.has(id)) : rows;
  return {
    remembered,
    rows: presentChatMessages(shown, entries, aliases),
    withCopy: new Set(copies.keys()),
    enqueuing,
    inQueue,
    confirmed,
  };
}

/** The server's copy may look different. Its answer will tell in a moment which of the new rows it is. */
function rowsToShow(
  { clientMessageId: id }: OutboxMessage,
  { rows, hasLatest, storing, isAnswerLate }: SentMessagesInput,
  { earlierRows }: SentMessages,
): Ids | null {
  const earlier = earlierRows.get(id);
  if (!earlier?.isFirstTry || !hasLatest || !storing.has(id) || isAnswerLate) return null;
  const hidden = new Set(rowsAfter(rows, earlier.ids));
  return idsOf(rows.filter((row) => !hidden.has(row)));
}
