import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type {
  ChatExchangeRow,
  ChatMessageRow,
  ChatRowItem,
} from '#/features/message-content/model/chat-rows';
import { changedPlaces } from '#/shared/lib/changed-places';
import { madeOnce } from '#/shared/lib/made-once';
import type { ChatOutboxEntry, MessageAliases } from './chat-types';

// What a chat does with its rows before it shows them. Rows are copied where they change, and each copy is
// made once, so that a row that stayed the same also stays the same object.

type ExchangeGroup = Extract<ChatRowItem, { kind: 'exchange-group' }>;

const failedCopies = madeOnce<ChatMessageRow>();
const aliasCopies = madeOnce<ChatRowItem>();
const groups = madeOnce<ExchangeGroup>();

/** Tells under the user's failed messages why the agent didn't get them. */
export function withFailureReasons(
  rows: readonly ChatRowItem[],
  deliveries: readonly QueueDelivery[],
): readonly ChatRowItem[] {
  const reasons = new Map<string, string>();
  for (const { id, status, error } of deliveries) {
    if (status === 'failed' && error) reasons.set(id, error);
  }
  if (reasons.size === 0) return rows;
  return rows.map((row) => {
    if (row.kind !== 'message' || row.author !== 'user' || row.status !== 'failed') return row;
    const failureReason = reasons.get(row.id);
    if (failureReason === undefined) return row;
    return failedCopies(row, () => ({ ...row, failureReason }), [failureReason]);
  });
}

const isOfUser = (row: ChatRowItem) => row.kind === 'message' && row.author === 'user';

/** For incremental updates: while an agent streams its answer, that row alone is copied anew. */
const shownRows = new WeakMap<MessageAliases, Record<'rows' | 'shown', readonly ChatRowItem[]>>();

function withAliases(
  rows: readonly ChatRowItem[],
  aliases: MessageAliases,
): readonly ChatRowItem[] {
  if (aliases.size === 0) return rows;
  const withAlias = (row: ChatRowItem) => {
    const alias = isOfUser(row) ? aliases.get(row.id) : undefined;
    return alias === undefined ? row : aliasCopies(row, () => ({ ...row, id: alias }), [alias]);
  };
  const before = shownRows.get(aliases);
  const changed = before && changedPlaces(before.rows, rows);
  let shown = changed ? before.shown : rows.map(withAlias);
  for (const place of changed ?? []) {
    const row = rows[place];
    if (row) shown = shown.with(place, withAlias(row));
  }
  shownRows.set(aliases, { rows, shown });
  return shown;
}

/**
 * Joins the messages of the outbox to those of the server. One that the user sent here keeps its row for good:
 * at the end while it waits, then in the place of the server's copy.
 */
export function presentChatMessages(
  rows: readonly ChatRowItem[],
  entries: readonly ChatOutboxEntry[],
  aliases: MessageAliases,
): readonly ChatRowItem[] {
  // Until the server has told the message's id, any new row could be its copy.
  const baseline = entries.find(
    ({ serverId, baseline }) => serverId === null && baseline,
  )?.baseline;
  const kept = baseline ? rows.filter(({ id }) => baseline.has(id)) : rows;
  let shown = withAliases(kept, aliases);
  const waiting: ChatMessageRow[] = [];
  for (const { serverId, message } of entries) {
    const place = kept.findLastIndex((row) => row.id === serverId && isOfUser(row));
    if (place < 0) waiting.push(message);
    else shown = shown.with(place, message);
  }
  return waiting.length > 0 ? [...shown, ...waiting] : shown;
}

function groupOf(exchanges: readonly ChatExchangeRow[]): ChatRowItem[] {
  const [first] = exchanges;
  if (!first || exchanges.length === 1) return [...exchanges];
  return [groups(first, () => ({ kind: 'exchange-group', id: first.id, exchanges }), exchanges)];
}

/** Folds exchanges that follow each other into one row. */
export function groupExchangeMarkers(rows: readonly ChatRowItem[]): ChatRowItem[] {
  const grouped: ChatRowItem[] = [];
  let run: ChatExchangeRow[] = [];
  for (const row of rows) {
    if (row.kind === 'exchange' && !row.standalone) {
      run.push(row);
      continue;
    }
    if (run.length > 0) grouped.push(...groupOf(run));
    run = [];
    grouped.push(row);
  }
  return run.length > 0 ? [...grouped, ...groupOf(run)] : grouped;
}

/** Where a message stands, whatever kind of row it has become; -1 when nowhere. */
export function chatRowIndex(rows: readonly ChatRowItem[], messageId: string): number {
  if (messageId === '') return -1;
  const ids = ['', 'exchange:', 'routine:', 'context-reset:'].map((prefix) => prefix + messageId);
  return rows.findIndex(
    (row) =>
      ids.includes(row.id) ||
      (row.kind === 'exchange-group' && row.exchanges.some(({ id }) => ids.includes(id))),
  );
}
