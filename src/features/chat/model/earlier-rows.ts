import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { withEntry, withoutEntries } from '#/shared/lib/read-only-maps';

// What a chat showed before a message left: only what comes later can be the server's copy of it.

/** The clocks of phone and server may differ by this much. */
const CLOCK_TOLERANCE_MS = 60_000;

type Ids = ReadonlySet<string>;

type EarlierRows = {
  ids: Ids;
  /** The chat has been open since, and the server is still being asked for the first time. */
  isFirstTry: boolean;
};

/** Null for a message that has not left the phone. */
export type EarlierRowsByMessage = ReadonlyMap<string, EarlierRows | null>;

type Look = {
  rows: readonly ChatRowItem[];
  /** The rows are known, and reach to the latest one. */
  hasLatest: boolean;
  messages: readonly OutboxMessage[];
};

export const idsOf = (rows: readonly Pick<ChatRowItem, 'id'>[]): Ids =>
  new Set(rows.map(({ id }) => id));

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
  { rows, hasLatest }: Look,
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

export function rememberEarlierRows(known: EarlierRowsByMessage, look: Look): EarlierRowsByMessage {
  let next = known;
  const gone = new Set(known.keys());
  for (const message of look.messages) {
    const { clientMessageId: id, messageId } = message;
    const earlier = messageId === null ? earlierRowsOf(message, known.get(id), look) : undefined;
    if (earlier === undefined) continue;
    gone.delete(id);
    next = withEntry(next, id, earlier);
  }
  return withoutEntries(next, gone);
}

/** Older pages are put in front: they are no news. */
export function rowsAfter(rows: readonly ChatRowItem[], earlier: Ids): readonly ChatRowItem[] {
  const first = rows.findIndex(({ id }) => earlier.has(id));
  return rows.slice(first + 1).filter(({ id }) => !earlier.has(id));
}
