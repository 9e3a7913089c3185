/*
 * Makes up a chat history of any length that comes out the same on each call. Turns are numbered
 * from the newest backwards, and the number alone decides a turn's texts, kind, ids and times.
 * `sampleMessages` collects turns newest first, cuts out the wanted window and turns it round to
 * oldest first. `samplePage` wraps such a window as a server's page, with its oldest message as
 * the cursor.
 */
import type {
  ConversationMessage,
  ConversationPage,
} from '#/contracts/conversation/conversation-messages';
import { LONG_ANSWER } from './message-samples';
import { GERMAN, JAPANESE } from './samples';

export const SAMPLE_AGENT_ID = 'mira';
const THREAD_ID = 'thread';
/**
 * The time of turn 0, the newest one. It is fixed, so that ids and times do not depend on when the
 * code runs.
 */
const START = Date.parse('2026-01-05T08:00:00Z');

/**
 * There are as many questions as answers, so a question meets the same answer each time. Adding to
 * one list alone shifts the pairs.
 */
const QUESTIONS = [
  'Can you check last month’s invoices?',
  'And the ones of the year before?',
  'هل يمكنك التحقق من فواتير الشهر الماضي؟',
  JAPANESE.body,
  'Thanks!',
];

const ANSWERS = [
  'I went through all 48. Two were paid twice, and I have drafted a note to each supplier.',
  'Nothing stands out. The totals match the bank’s, month by month:\n\n- January: **12,400**\n- February: **9,800**\n- March: **11,250**',
  'בדקתי את כל החשבוניות. שתיים שולמו פעמיים.',
  GERMAN.body,
  LONG_ANSWER.slice(0, 420),
];

type Line = Partial<ConversationMessage> & Pick<ConversationMessage, 'author' | 'text'>;

/**
 * Positions wrap round: 7 in a list of five gives the entry at 2. An empty list gives an empty
 * text.
 */
const pick = (texts: readonly string[], position: number) => texts[position % texts.length] ?? '';

const event = (itemType: string, text: string): Line => ({
  author: 'system',
  source: 'system',
  itemType,
  text,
});

/** What happens in one turn; some turns have more than question and answer. */
function linesOf(turn: number): Line[] {
  const question: Line = { author: 'user', text: pick(QUESTIONS, turn) };
  const answer: Line = { author: 'assistant', text: pick(ANSWERS, turn) };
  const thought: Line = { author: 'assistant', itemType: 'commentary', text: 'Reading the files' };
  const plan: Line = {
    author: 'assistant',
    itemType: 'plan',
    text: 'Check the invoices\n\n- [x] Collect them\n- [x] Compare the totals\n- [ ] Write to the suppliers',
  };
  // Turn 10 leaves a remainder of 2 and so has two equal thoughts in a row, which only their ids
  // tell apart. A remainder of 6 gives a turn without a question, begun by a system event.
  switch (turn % 8) {
    case 2:
      return [question, thought, thought, answer];
    case 4:
      return [question, plan, answer];
    case 6:
      return [event(`routine-run-event:succeeded:digest:run-${turn}`, 'Weekly digest'), answer];
    default:
      return [question, answer];
  }
}

/** The latest messages of a chat that never ends: the same ones each time. */
export function sampleMessages(count: number, before = 0): ConversationMessage[] {
  // Whole turns are added, so there may be more than needed. With a count of 3 and 2 to skip,
  // turns 0 to 2 give eight messages; the cut keeps `m1-1`, `m1-0` and `m2-3`, returned in the
  // opposite order.
  const messages: ConversationMessage[] = [];
  // Turns are counted from the end, so that a longer history only has more in front.
  for (let turn = 0; messages.length < count + before; turn += 1) {
    const lines = linesOf(turn).map((line, position): ConversationMessage => {
      // A turn lies ten minutes before the next newer one and its lines are seven seconds apart:
      // position 3 of turn 2 is at 07:40:21. A turn must stay shorter than ten minutes for the
      // times to follow the order.
      const time = START - turn * 600_000 + position * 7000;
      return {
        id: `m${turn}-${position}`,
        turnId: `turn-${turn}`,
        createdAt: new Date(time).toISOString(),
        status: 'completed',
        ...line,
      };
    });
    // Ids and times are given before the lines are reversed, so position 0 remains the oldest line
    // of its turn.
    messages.push(...lines.reverse());
  }
  return messages.slice(before, before + count).reverse();
}

/**
 * There are older messages on each page, as the chat has no beginning. Without messages the cursor
 * is null.
 */
export function samplePage(messages: ConversationMessage[], revision: number): ConversationPage {
  return {
    agentId: SAMPLE_AGENT_ID,
    threadId: THREAD_ID,
    activeTurnId: null,
    revision,
    messages,
    references: {},
    pageInfo: { hasOlder: true, olderCursor: messages[0]?.id ?? null },
  };
}
