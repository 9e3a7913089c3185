/*
 * Checks how the messages of a conversation become the rows of a chat: in which order, as what
 * kind of row, and which message counts as the last one read. The ordering cases run through both
 * the sorter and the projection, so the two have to agree. Some tests project overlapping lists
 * one after another, because results are remembered: a stale one must not show up, and an
 * unchanged message must keep its row.
 */
import { describe, expect, test } from 'vitest';
import type {
  ConversationExchange,
  ConversationMessage,
} from '#/contracts/conversation/conversation-messages';
import { SKIPPED_SETUP_START } from '#/features/workspace/model/agent-start-prompts';
import { latestReadableMessage, projectChatMessages } from './chat-messages';
import { sortConversationMessages } from './sort-conversation-messages';

/**
 * Seconds past 59 carry over into minutes, so the long chat below can count up to 400.
 */
const at = (seconds: number) => new Date(Date.UTC(2026, 2, 1, 9, 0, seconds)).toISOString();

/**
 * Shared by all tests of the file, so that default ids don't repeat.
 */
let count = 0;
/**
 * A completed answer unless the members say otherwise. Each call makes a new object, which matters
 * because rows are remembered by message.
 */
function message(members: Partial<ConversationMessage> = {}): ConversationMessage {
  count += 1;
  const base = { id: `m${count}`, text: 'text', createdAt: at(0), status: 'completed' } as const;
  return { ...base, author: 'assistant', ...members };
}

const file = {
  id: 'f1',
  name: 'a.pdf',
  size: 1,
  kind: 'file',
  mimeType: 'application/pdf',
  previewKind: 'pdf',
  previewUrl: null,
} as const;

const exchange = (direction: ConversationExchange['direction']): ConversationExchange => ({
  direction,
  messageId: 'e',
  senderAgentId: 'a1',
  recipientAgentIds: ['a2'],
  replyToMessageId: null,
  deliveries: [],
});

/** Each row in short: its kind, or for messages the author, and its id. */
const inShort = (messages: ConversationMessage[]) =>
  projectChatMessages(messages).map((row) => `${row.kind}:${row.id}`);

describe('messages are read', () => {
  // Everything made with this belongs to turn 't1' unless the members name another.
  const turn = (id: string, seconds: number, members: Partial<ConversationMessage> = {}) =>
    message({ id, turnId: 't1', createdAt: at(seconds), ...members });
  const ask = (id: string, seconds: number) => turn(id, seconds, { author: 'user' });
  const thought = (id: string, seconds: number) => turn(id, seconds, { itemType: 'commentary' });

  // The messages are told out of order, and the ids in the last string give the order to read them
  // in. In the first case the times run backwards, from the answer at 1 to the request at 4, so
  // the role decides. In the second, 'steer' at 13 splits the turn, and from there on time
  // decides: 15, then 20. In the third, 'a' at 5 precedes 'other' at 3 because its turn began at
  // 1. In the last, 'soon' is no date, and equal times keep the order told.
  test.each([
    [
      'in a turn: request, thoughts, what was sent to others, answer',
      [
        turn('answer', 1),
        turn('sent', 2, { exchange: exchange('outgoing') }),
        thought('thought', 3),
        ask('ask', 4),
      ],
      'ask thought sent answer',
    ],
    [
      'as they came from the message on that steers a turn',
      [turn('a2', 20), ask('ask', 10), turn('a1', 15), thought('thought', 12), ask('steer', 13)],
      'ask thought steer a1 a2',
    ],
    [
      'turn after turn, by when each began',
      [
        message({ id: 'late', createdAt: at(9) }),
        turn('a', 5),
        turn('other', 3, { turnId: 't2' }),
        ask('ask', 1),
      ],
      'ask a other late',
    ],
    [
      'last when nobody knows the time, and else as they were told',
      [
        message({ id: 'lost', createdAt: 'soon' }),
        message({ id: 'first', createdAt: at(1) }),
        message({ id: 'second', createdAt: at(1) }),
      ],
      'first second lost',
    ],
  ])('%s', (_, messages, expected) => {
    // The sorter gets a copy, so that the projection below starts from the order told even if
    // sorting works in place.
    expect(sortConversationMessages([...messages]).map(({ id }) => id)).toEqual(
      expected.split(' '),
    );
    // A thought becomes a thinking row and a sent message an exchange row, so both drop out here
    // and in the wanted ids.
    const shown = projectChatMessages(messages).filter(({ kind }) => kind === 'message');
    const wanted = expected.split(' ').filter((id) => id !== 'thought' && id !== 'sent');
    expect(shown.map(({ id }) => id)).toEqual(wanted);
  });

  test('in their new order when an older part has come, or a time has changed', () => {
    const later = [ask('ask', 5), turn('a', 6)];
    // Called only to have a result remembered that the longer lists below must not be misled by.
    projectChatMessages(later);
    const earlier = message({ id: 'earlier', createdAt: at(1) });
    // Told last but dated 1, before the turn that began at 5, so its row comes first.
    expect(inShort([...later, earlier])[0]).toBe('message:earlier');
    // The same id in a new object. At 9 it falls after the turn, so a row remembered for the old
    // time would stand in the wrong place.
    const moved = { ...earlier, createdAt: at(9) };
    expect(inShort([...later, moved]).at(-1)).toBe('message:earlier');
  });
});

test('a long chat stands in one order, however far apart its messages are told', () => {
  const marker = (id: string, status: string) =>
    message({
      id,
      author: 'system',
      source: 'system',
      itemType: `routine-run-event:${status}:r1:run1`,
      text: 'Digest',
      createdAt: at(0),
    });
  // Three messages to a turn, one second apart: 't0' to 't99'.
  const turns = Array.from({ length: 300 }, (_, index) =>
    message({ turnId: `t${Math.floor(index / 3)}`, createdAt: at(index) }),
  );
  // Its turn has its other messages at 120 to 122, yet this one is told after the whole list.
  const late = message({ turnId: 't40', createdAt: at(400) });
  // Has no turn and is told near the end, though its time falls among the first hundred or so
  // messages.
  const early = message({ id: 'early', createdAt: at(100) });
  const timeless = message({ id: 'timeless', createdAt: 'soon' });
  const beginning = [marker('a', 'running'), timeless];
  const told = [...beginning, ...turns, late, early, marker('b', 'succeeded')];
  const rows = (messages: ConversationMessage[]) =>
    projectChatMessages(messages).map(({ id }) => id);

  // Projects a middle piece first, so that something is already remembered when the whole chat
  // follows.
  rows(told.slice(100, 250));
  // Both markers tell of the same run, and only the later one shows: 'a' is gone, and the row of
  // 'b' has the id 'routine:b'.
  const expected = sortConversationMessages([...told]).filter(({ id }) => id !== 'a');
  expect(rows(told)).toEqual(expected.map(({ id }) => (id === 'b' ? 'routine:b' : id)));
});

describe('a message becomes', () => {
  const run = (id: string, status: string) =>
    message({
      id,
      author: 'system',
      source: 'system',
      itemType: `routine-run-event:${status}:r1:run1`,
      text: 'Digest',
    });
  const routine = { routineId: 'r1', runId: 'run1', name: 'Digest', scheduledFor: at(0) };

  // Expected rows read as kind, colon, id. In 'routine:routine:c' the id itself starts with
  // 'routine:'. In the case of the thoughts, 'c' joins the row of 'a', which keeps its place
  // before 'b'.
  test.each<[string, ConversationMessage[], string[]]>([
    [
      'nothing while it waits',
      [message({ delivery: { id: 'd', status: 'queued', position: 1 } })],
      [],
    ],
    ['nothing when it is empty', [message({ text: ' \n' })], []],
    [
      'a message when it has files only',
      [message({ id: 'a', text: '', attachments: [file] })],
      ['message:a'],
    ],
    [
      'one marker for all that a run told',
      [message({ id: 'a', author: 'user', routine }), run('b', 'running'), run('c', 'succeeded')],
      ['routine:routine:c'],
    ],
    [
      'a marker and its files when another agent sent some',
      [message({ id: 'a', exchange: exchange('incoming'), attachments: [file] })],
      ['exchange:exchange:a', 'message:a'],
    ],
    [
      'a marker alone when the agent sent it',
      [message({ id: 'a', exchange: exchange('outgoing'), attachments: [file] })],
      ['exchange:exchange:a'],
    ],
    [
      'one row with all other thoughts of its turn',
      ['a', 'b', 'c'].map((id) =>
        message({ id, turnId: 't', itemType: id === 'b' ? undefined : 'commentary' }),
      ),
      ['thinking:thinking:t', 'message:b'],
    ],
    [
      'nothing when it only set the agent up',
      [message({ author: 'user', text: SKIPPED_SETUP_START })],
      [],
    ],
  ])('%s', (_, messages, expected) => {
    expect(inShort(messages)).toEqual(expected);
  });

  test('a plan, as far as it can be read', () => {
    // Only the first row matters, as each of these messages gives just one.
    const plan = (members: Partial<ConversationMessage>) =>
      projectChatMessages([message({ itemType: 'plan', ...members })])[0];
    // The last item breaks off in the middle of its box, so it must not become a third step.
    const text = 'Ship it\n\n- [x] Build\n- [ ] Test\n- [';
    expect(plan({ text, status: 'streaming' })).toMatchObject({
      kind: 'plan',
      heading: 'Ship it',
      stopped: false,
      steps: [{ state: 'done' }, { state: 'pending' }],
    });
    // The same text in a completed message shows as an ordinary message.
    expect(plan({ text })?.kind).toBe('message');
    const step = { id: '1', text: 'Test', activeText: 'Testing', status: 'inProgress' } as const;
    // An explanation of 81 characters is shown as explanation and leaves the heading null.
    const record = { explanation: 'x'.repeat(81), steps: [step] };
    expect(plan({ plan: record, status: 'streaming' })).toMatchObject({
      heading: null,
      explanation: record.explanation,
      steps: [{ text: 'Testing', state: 'active' }],
    });
    // Once the plan is interrupted, the step under way goes back to pending and to its plain text
    // instead of 'Testing'.
    expect(plan({ plan: record, status: 'interrupted' })).toMatchObject({
      stopped: true,
      steps: [{ text: 'Test', state: 'pending' }],
    });
  });
});

test('an answer shows without the signs of its sources, also half of one', () => {
  const text = 'Rain\uE200cite\uE202turn0search1\uE201 until noon\uE200cite\uE202turn0';
  expect(projectChatMessages([message({ text })])).toMatchObject([{ body: 'Rain until noon' }]);
});

test('a row stays the same object while its message does', () => {
  const sender = { id: 'member-2', name: 'Bo' };
  const messages = [message({ author: 'user', senderMember: sender }), message()];
  const [asked, answer] = projectChatMessages(messages, 'member-1', 'u1');
  // The sender is named because 'member-2' is not the viewer, 'member-1'.
  expect(asked).toMatchObject({ author: 'user', sender });

  const longer = { ...message(), text: 'longer' };
  // The list is new and longer, yet the rows of the two old messages must be the very same
  // objects.
  const next = projectChatMessages([...messages, longer], 'member-1', 'u1');
  expect(next[0]).toBe(asked);
  expect(next[1]).toBe(answer);
  // The home tabs look at the same messages, and don't know who looks.
  const [own] = projectChatMessages(messages);
  // Without a viewer's id nobody counts as another member, so the row has no sender.
  expect(own).toMatchObject({ author: 'user', sender: undefined });
  // The view without a sender must not have pushed out the remembered row that has one.
  expect(projectChatMessages(messages, 'member-1', 'u1')[0]).toBe(asked);
  // Here the viewer wrote the message, which gives the same row as when the viewer is unknown.
  expect(projectChatMessages(messages, 'member-2')[0]).toBe(own);
});

test('a conversation is read up to what people read', () => {
  // Files without text are enough to count as readable.
  const answer = message({ attachments: [file], text: '' });
  // None of these counts, though they come later than the answer.
  const beside = [
    message({ itemType: 'plan' }),
    message({ itemType: 'subagents' }),
    message({ itemType: 'visual-reply:300' }),
    message({ author: 'system' }),
    message({ text: ' ' }),
  ];
  expect(latestReadableMessage([message(), answer, ...beside])).toBe(answer);
  const questionPrompt = { requestId: 'q', questions: [], resolution: null };
  // A question counts in spite of its system author and empty text.
  const question = message({ author: 'system', text: '', questionPrompt });
  expect(latestReadableMessage([answer, question])).toBe(question);
});
