/*
 * Puts a chat through 1498 random changes and checks after each that results carried over from the
 * step before equal those made from nothing. Rows, turn summaries and shown rows are built in that
 * order, because each needs the one before it.
 */
import { expect, test } from 'vitest';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { searchFor } from '#/shared/lib/long-list-search';
import { seededRandom } from '#/shared/lib/seeded-random';
import { projectChatMessages } from './chat-messages';
import { presentChatMessages } from './chat-row-lists';
import { showRows } from './shown-rows';
import { finishedTurnSummaries, isStreamingReply } from './turn-steps';

/**
 * The fixed seed makes a failure repeatable. One more or one fewer draw anywhere shifts all the
 * changes that follow.
 */
const random = seededRandom('stream');
const below = (limit: number) => Math.floor(random() * limit);
const pick = <Item>(items: readonly Item[]) => items[below(items.length)] as Item;

const ITEM_TYPES = [undefined, undefined, 'commentary', 'plan', 'routine-run-event:running:r:run'];
/**
 * Breaks off inside a list item, as a text does that is still being written.
 */
const PLAN = 'Do it\n\n- [x] One\n- [ ] Two\n- [';

function message(id: number): ConversationMessage {
  const itemType = pick(ITEM_TYPES);
  const author = itemType?.startsWith('routine') ? 'system' : pick(['user', 'assistant'] as const);
  // Times are drawn apart from ids, within ten minutes, so messages can share a time or stand out
  // of order.
  return {
    id: `m${id}`,
    text: pick(['', 'text', PLAN]),
    createdAt: new Date(Date.UTC(2026, 2, 1, 9, 0, below(600))).toISOString(),
    author,
    source: author,
    status: pick(['streaming', 'completed']),
    turnId: pick([undefined, 't1', 't2', 't3']),
    itemType,
  };
}

/** Mostly a longer text, as while an agent writes; sometimes anything. */
function changed(messages: ConversationMessage[], id: number): ConversationMessage[] {
  const place = below(messages.length);
  const old = messages[place] as ConversationMessage;
  // Four of the eight draws reach the default, so half of the changes only lengthen a text.
  switch (below(8)) {
    case 0:
      return [...messages, message(id)];
    case 1:
      return [message(id), ...messages];
    case 2:
      // The id stays while author, turn and type may change, so an equal id must not be taken for
      // an equal row.
      return messages.with(place, { ...message(id), id: old.id });
    case 3:
      return messages.with(place, { ...old, status: 'completed' });
    default:
      return messages.with(place, { ...old, text: `${old.text} more` });
  }
}

const findReplies = searchFor(isStreamingReply);

test('what is kept of a chat while it changes is what one would see who opens it then', () => {
  const lines = new Map([['t1', [{ id: 't1:0', text: 'Reading', after: null }]]]);
  // Gives an alias to every third id, from m0 to m1497, so that rows with and without one mix.
  const aliases = new Map(Array.from({ length: 500 }, (_, id) => [`m${id * 3}`, `outbox:${id}`]));
  let messages = [message(0), message(1)];
  let summaries = finishedTurnSummaries(messages, 't3', lines);
  let shown = showRows([]);
  for (let id = 2; id < 1500; id += 1) {
    // Dropping all but the last 30 also lets messages vanish from the front.
    messages = changed(messages.slice(-30), id);
    const rows = presentChatMessages(projectChatMessages(messages), [], aliases);
    summaries = finishedTurnSummaries(messages, 't3', lines, summaries);
    shown = showRows(rows, summaries, shown);

    // New objects and a new alias map keep results remembered by identity from standing in for the
    // fresh ones.
    const copies = messages.map((each) => ({ ...each }));
    const newRows = presentChatMessages(projectChatMessages(copies), [], new Map(aliases));
    expect(rows).toEqual(newRows);
    expect(findReplies(rows)).toEqual(newRows.filter(isStreamingReply));
    expect(summaries).toEqual(finishedTurnSummaries(copies, 't3', lines));
    expect(shown).toEqual(showRows(newRows, summaries));
  }
});
