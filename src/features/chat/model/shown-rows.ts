import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { changedPlaces } from './changed-places';
import { groupExchangeMarkers } from './chat-row-lists';
import type { ChatRowItem, MessageAliases } from './chat-types';
import { viewableImages } from './viewable-image';

/** The rows that a list shows, so that each is found without a search. */
export type ShownRows = {
  rows: readonly ChatRowItem[];
  /** These three stay the same objects while texts grow: only what comes, goes or moves changes them. */
  ids: readonly string[];
  places: ReadonlyMap<string, number>;
  images: readonly AttachmentSummary[];
  /** What the rows were made of. */
  messages: readonly ChatRowItem[];
};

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
export function showRows(messages: readonly ChatRowItem[], before?: ShownRows): ShownRows {
  const updated = before && withNewTexts(before, messages);
  if (updated) return updated;
  const rows = groupExchangeMarkers(messages.filter(({ kind }) => kind !== 'thinking'));
  const ids = rows.map(({ id }) => id);
  const images = viewableImages(rows);
  const isSame = before && hasSameItems(before.ids, ids);
  return {
    rows,
    messages,
    ids: isSame ? before.ids : ids,
    places: isSame ? before.places : new Map(ids.map((id, place) => [id, place])),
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
