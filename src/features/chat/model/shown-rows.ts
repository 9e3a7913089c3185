import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { viewableImages } from '#/features/message-content/model/viewable-images';
import { changedPlaces } from '#/shared/lib/changed-places';
import { groupExchangeMarkers } from './chat-row-lists';
import type { MessageAliases, TurnSummaries } from './chat-types';

/** The rows that a list shows, so that each is found without a search. */
export type ShownRows = {
  rows: readonly ChatRowItem[];
  /** These three stay the same objects while texts grow. */
  places: ReadonlyMap<string, number>;
  /** What the list scrolls through: the ids of the rows, and before some answers that of their turn's steps. */
  items: readonly string[];
  images: readonly AttachmentSummary[];
  /** What all this was made of. */
  messages: readonly ChatRowItem[];
  summaries: TurnSummaries | undefined;
};

const STEPS = 'steps:';

/** The id of the answer that an item stands before, when it holds the steps of a turn. */
export const answerBelow = (item: string): string | undefined =>
  item.startsWith(STEPS) ? item.slice(STEPS.length) : undefined;

function isSameButForText(before: ChatRowItem, after: ChatRowItem): boolean {
  if (before.kind === 'message' && after.kind === 'message') {
    return before.id === after.id && before.attachments === after.attachments;
  }
  return before.kind === 'plan' && after.kind === 'plan' && before.id === after.id;
}

/** Null when more has changed than the texts of a few rows. */
function withNewTexts(shown: ShownRows, messages: readonly ChatRowItem[]): ShownRows | null {
  const changed = changedPlaces(shown.messages, messages);
  if (!changed) return null;
  let { rows } = shown;
  for (const place of changed) {
    const before = shown.messages[place];
    const after = messages[place];
    if (!before || !after) return null;
    if (before.kind === 'thinking' && after.kind === 'thinking') continue;
    const shownPlace = shown.places.get(after.id);
    if (shownPlace === undefined || !isSameButForText(before, after)) return null;
    rows = rows.with(shownPlace, after);
  }
  return { ...shown, rows, messages };
}

function hasSameItems<Item>(before: readonly Item[], after: readonly Item[]): boolean {
  return changedPlaces(before, after)?.length === 0;
}

/** The activity row tells what the agent thinks; all else is shown. */
export function showRows(
  messages: readonly ChatRowItem[],
  summaries?: TurnSummaries,
  before?: ShownRows,
): ShownRows {
  const updated = before && before.summaries === summaries && withNewTexts(before, messages);
  if (updated) return updated;
  const rows = groupExchangeMarkers(messages.filter(({ kind }) => kind !== 'thinking'));
  const items: string[] = [];
  const places = new Map<string, number>();
  rows.forEach(({ id }, place) => {
    // The steps are an item of their own: as part of the answer they would push down what is read of it.
    if (summaries?.has(id)) items.push(STEPS + id);
    items.push(id);
    places.set(id, place);
  });
  const images = viewableImages(rows);
  return {
    rows,
    messages,
    summaries,
    places,
    items: before && hasSameItems(before.items, items) ? before.items : items,
    images: before && hasSameItems(before.images, images) ? before.images : images,
  };
}

export type MessagesById = (messageId: string) => ChatRowItem | undefined;

/** Finds rows by the ids that replies name: a row that is shown before one that is only referred to. */
export function indexChatMessages(
  shown: ShownRows,
  aliases: MessageAliases,
  references: ShownRows,
): MessagesById {
  const rowIn = ({ rows, places }: ShownRows, id: string | undefined) =>
    id === undefined ? undefined : rows[places.get(id) ?? -1];
  return (id) => rowIn(shown, aliases.get(id)) ?? rowIn(shown, id) ?? rowIn(references, id);
}
