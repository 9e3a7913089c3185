import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { outboxRowId } from '#/features/outbox/model/outbox-messages';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { withEntry, withoutEntries } from '#/shared/lib/read-only-maps';
import { presentChatMessages } from './chat-row-lists';
import type { ChatMessageRow, ChatOutboxEntry, ChatRowItem, MessageAliases } from './chat-types';

// A message that the user sends is in the outbox, then also in its host's conversation or queue, and then
// only there. The chat shows it once, all the time, and under the same id.

/** The clocks of phone and host may differ by this much. */
const CLOCK_TOLERANCE_MS = 60_000;

type Ids = ReadonlySet<string>;

/** The rows from before a host could have a message: what comes later may be its copy. */
type EarlierRows = {
  ids: Ids;
  /** The chat has been open since, and the host is still being asked for the first time. */
  isFirstTry: boolean;
};

/** What a chat remembers of the messages that it has sent. */
export type SentMessages = {
  aliases: MessageAliases;
  /** By unconfirmed message; null for one that has not left the phone. */
  earlierRows: ReadonlyMap<string, EarlierRows | null>;
  /** By message on its way, whether the agent was at work when it left: then it goes into the queue. */
  toBusyAgent: ReadonlyMap<string, boolean>;
};

export const NO_SENT_MESSAGES: SentMessages = {
  aliases: new Map(),
  earlierRows: new Map(),
  toBusyAgent: new Map(),
};

export type SentMessagesInput = {
  /** What the host has. */
  rows: readonly ChatRowItem[];
  /** The rows are known, and reach to the latest one. */
  hasLatest: boolean;
  /** Those of the outbox for this chat, without those in the composer. */
  messages: readonly OutboxMessage[];
  storing: Ids;
  /** The host has taken long to answer for the message that it stores. */
  isAnswerLate: boolean;
  deliveries: readonly QueueDelivery[];
  isBusy: boolean;
  rowOf(message: OutboxMessage): ChatMessageRow;
};

export type ShownMessages = {
  remembered: SentMessages;
  rows: readonly ChatRowItem[];
  /** Unconfirmed ones of which the host seems to have a copy. */
  withCopy: Ids;
  /** On its way into the queue of an agent at work. */
  enqueuing: OutboxMessage | null;
};

const idsOf = (rows: readonly ChatRowItem[]): Ids => new Set(rows.map(({ id }) => id));

/** For a message that may have left before the chat was opened: only the time tells. */
function rowsBefore(rows: readonly ChatRowItem[], time: string): readonly ChatRowItem[] {
  const start = Date.parse(time) - CLOCK_TOLERANCE_MS;
  const later = rows.findIndex(
    (row) => row.kind === 'message' && Date.parse(row.createdAt ?? '') >= start,
  );
  return later < 0 ? rows : rows.slice(0, later);
}

function earlierRowsOf(
  { firstAttemptAt, state }: OutboxMessage,
  known: EarlierRows | null | undefined,
  { rows, hasLatest }: SentMessagesInput,
): EarlierRows | null | undefined {
  if (firstAttemptAt === null) return null;
  if (known) {
    const hasFailed = known.isFirstTry && state !== 'sending';
    return hasFailed ? { ...known, isFirstTry: false } : known;
  }
  if (!hasLatest) return undefined;
  return known === null
    ? { ids: idsOf(rows), isFirstTry: true }
    : { ids: idsOf(rowsBefore(rows, firstAttemptAt)), isFirstTry: false };
}

function rememberEarlierRows(
  known: SentMessages['earlierRows'],
  input: SentMessagesInput,
): SentMessages['earlierRows'] {
  let next = known;
  const gone = new Set(known.keys());
  for (const message of input.messages) {
    const { clientMessageId: id, messageId } = message;
    const earlier = messageId === null ? earlierRowsOf(message, known.get(id), input) : undefined;
    if (earlier === undefined) continue;
    gone.delete(id);
    next = withEntry(next, id, earlier);
  }
  return withoutEntries(next, gone);
}

/** Older pages are put in front: they are no news. */
function rowsAfter(rows: readonly ChatRowItem[], earlier: Ids): readonly ChatRowItem[] {
  const first = rows.findIndex(({ id }) => earlier.has(id));
  return rows.slice(first + 1).filter(({ id }) => !earlier.has(id));
}

const isCopyOf = ({ text, files }: OutboxMessage, row: ChatRowItem): boolean =>
  row.kind === 'message' &&
  row.author === 'user' &&
  row.sender === undefined &&
  row.body === text &&
  (row.attachments?.length ?? 0) === files.length;

/** The queue shows these. What a routine has sent stands in the chat. */
const isInQueue = ({ status, sender }: QueueDelivery) =>
  (status === 'queued' || status === 'cancelled') && sender.kind !== 'routine';

/** Its own turn keeps the agent at work too: only what was so at the start counts. */
function rememberBusyAgent(
  known: SentMessages['toBusyAgent'],
  { messages, isBusy }: SentMessagesInput,
): SentMessages['toBusyAgent'] {
  let next = known;
  const gone = new Set(known.keys());
  for (const { clientMessageId: id, state, firstAttemptAt } of messages) {
    const hasLeft = state === 'sending' || state === 'sent' || firstAttemptAt !== null;
    if (!hasLeft) continue;
    gone.delete(id);
    next = withEntry(next, id, known.get(id) ?? isBusy);
  }
  return withoutEntries(next, gone);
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

/** Joins what the host has with what the user has sent. */
export function showSentMessages(before: SentMessages, input: SentMessagesInput): ShownMessages {
  const { rows, hasLatest, messages, storing, isAnswerLate, isBusy } = input;
  const remembered = remember(before, input);
  const { aliases, earlierRows, toBusyAgent } = remembered;
  const inQueue = new Set(input.deliveries.filter(isInQueue).map(({ id }) => id));
  const taken = new Set(aliases.keys());
  const withCopy = new Set<string>();
  let enqueuing: OutboxMessage | null = null;

  const entries: ChatOutboxEntry[] = [];
  for (const message of messages) {
    const { clientMessageId: id, messageId } = message;
    const earlier = (messageId === null && hasLatest && earlierRows.get(id)) || null;
    const news = earlier ? rowsAfter(rows, earlier.ids) : [];
    const copy = news.find((row) => !taken.has(row.id) && isCopyOf(message, row));
    if (copy) {
      taken.add(copy.id);
      withCopy.add(id);
    }
    const serverId = messageId ?? copy?.id ?? null;
    if (serverId !== null && inQueue.has(serverId)) continue;
    const isInChat = serverId !== null && rows.some((row) => row.id === serverId);
    if (isBusy && toBusyAgent.get(id) && !isInChat) {
      enqueuing ??= message;
      continue;
    }
    // The host's copy may look different. The answer will tell in a moment which row it is.
    const isToldSoon = earlier?.isFirstTry && storing.has(id) && !isAnswerLate && !copy;
    const hidden = new Set(isToldSoon ? news : []);
    const baseline = isToldSoon ? idsOf(rows.filter((row) => !hidden.has(row))) : null;
    entries.push({ message: input.rowOf(message), baseline, serverId });
  }

  const shown = inQueue.size > 0 ? rows.filter(({ id }) => !inQueue.has(id)) : rows;
  return { remembered, rows: presentChatMessages(shown, entries, aliases), withCopy, enqueuing };
}
