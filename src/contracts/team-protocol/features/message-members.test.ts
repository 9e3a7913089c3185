/*
 * Tests the helpers that put members from a wire value back into a plain value that lacks them: UI
 * blocks, subagents, automatic answers and multi-select flags. Most cases build a plain value and
 * a wire value, merge them and compare the whole result strictly. They pin how counterparts are
 * matched, what is refused, and how size and depth are bounded.
 */
import { expect, test } from 'vitest';
import { sampleMessage } from '../../conversation/testing/sample-events';
import { withConversationSubagents } from './agents/subagents-v1';
import {
  withConversationPromptMultiSelect,
  withEventPromptMultiSelect,
} from './conversation/prompt-multi-select-v1';
import {
  addUiBlockAutoAnswers,
  withUiBlockAutoAnswers,
} from './conversation/ui-block-auto-answers';
import { withConversationUiBlocks } from './conversation/ui-blocks';

const { subagents, uiBlock: form } = sampleMessage;

/**
 * Without an argument the state is pending with no answer, which is also what a block looks like
 * once its automatic answer is taken off.
 */
const confirm = (state: object = { status: 'pending' }) => ({
  version: 1,
  blockId: 'block-1',
  spec: { type: 'confirm', title: 'Deploy?', actions: [{ id: 'go', label: 'Go' }] },
  state,
});
const menu = {
  ...confirm(),
  spec: { type: 'menu', groups: [{ options: [{ id: 'a', label: 'A' }] }] },
};
const autoAnswer = { actionId: 'go', at: '2026-03-01T08:00:00.000Z' };

type Messages = { id?: string; uiBlock?: unknown; subagents?: unknown }[];
/**
 * Keeps the order of the messages and counts a member as present unless it is undefined, so an
 * empty list or null would count too.
 */
const idsWith = (member: 'uiBlock' | 'subagents', { messages }: { messages: Messages }) =>
  messages.filter((message) => message[member] !== undefined).map(({ id }) => id);

test('blocks and subagents return to the messages of the same id, in references too', () => {
  // The order differs from the wire on purpose, and the reference is under `r` here but under `x`
  // there. Only matching by message id, not by position or reference key, gives the expected
  // result.
  const plain = { messages: [{ id: 'b' }, { id: 'a' }], references: { r: { id: 'r' }, s: null } };
  const wire = {
    messages: [
      { id: 'a', uiBlock: form, subagents },
      { id: 'b', subagents: [] },
    ],
    references: { x: { id: 'r', uiBlock: form } },
  };
  const withBlocks = withConversationUiBlocks(plain, wire, 'v2');
  // The two helpers chain: the second works on the result of the first, and both read the same
  // wire value. The null reference stays null.
  expect(withConversationSubagents(withBlocks, wire)).toStrictEqual({
    messages: [
      { id: 'b', subagents: [] },
      { id: 'a', uiBlock: form, subagents },
    ],
    references: { r: { id: 'r', uiBlock: form }, s: null },
  });
  // With nothing to copy, the very same object comes back, not an equal copy.
  expect(withConversationUiBlocks(plain, { messages: [{ id: 'a' }] })).toBe(plain);
});

test('a first version peer gets only the blocks that it knows', () => {
  const wire = {
    messages: [
      { id: 'a', uiBlock: menu },
      { id: 'b', uiBlock: confirm() },
    ],
  };
  const plain = { messages: [{ id: 'a' }, { id: 'b' }] };
  // The menu block of `a` is left out for v1, while the confirm block of `b` passes.
  expect(idsWith('uiBlock', withConversationUiBlocks(plain, wire, 'v1'))).toEqual(['b']);
  expect(idsWith('uiBlock', withConversationUiBlocks(plain, wire, 'v2'))).toEqual(['a', 'b']);
});

test('a malformed member is refused, also in a message that nothing is copied from', () => {
  // No message here could receive anything, yet the wire value is still checked. A null block is
  // an error, not an absent one, and subagents must be a list.
  const plain = { messages: [] };
  expect(() => withConversationUiBlocks(plain, { messages: [{ uiBlock: null }] })).toThrow(
    'Invalid conversation UI block.',
  );
  expect(() => withConversationSubagents(plain, { messages: [{ subagents: {} }] })).toThrow(
    'Invalid conversation subagents.',
  );
});

test('the newest messages come first where not all fit, and smaller ones fill the rest', () => {
  // Forty steps of about 100 characters make some 4,000 characters for a subagent, so 24 subagents
  // come to more than 96,000 for one message.
  const steps = Array.from({ length: 40 }, (_, step) => ({
    id: `step-${step}`,
    kind: 'text',
    text: 'x'.repeat(60),
  }));
  const [subagent] = subagents;
  const many = Array.from({ length: 24 }, (_, id) => ({ ...subagent, id: `${id}`, steps }));
  const size = JSON.stringify(many).length;
  // How many of the large messages go into a budget of 1,000,000 characters. At more than 96,000
  // each, that is ten at most.
  const fitting = Math.floor(1_000_000 / size);
  // Two more large messages than fit, after a small one that is the oldest of all.
  const wire = {
    messages: [
      { id: 'small', subagents },
      ...Array.from({ length: fitting + 2 }, (_, id) => ({ id: `${id}`, subagents: many })),
    ],
  };
  const plain = { messages: wire.messages.map(({ id }) => ({ id })) };
  // `slice(3)` skips `small` and the large messages `0` and `1`, which leaves exactly `fitting`
  // large ones, the newest. The small message is older than those dropped but still fits in what
  // remains, and the result keeps the order of the conversation.
  expect(idsWith('subagents', withConversationSubagents(plain, wire))).toEqual([
    'small',
    ...plain.messages.slice(3).map(({ id }) => id),
  ]);
});

test('an automatic answer travels apart from its block', () => {
  const wire = { messages: [{ id: 'a', uiBlock: confirm({ status: 'pending', autoAnswer }) }] };
  const plain = { messages: [{ id: 'a' }] };
  const decoded = withConversationUiBlocks(plain, wire);
  // Decoding a block drops `autoAnswer` from its state, so the answer has to be added in a second
  // step.
  expect(decoded).toStrictEqual({ messages: [{ id: 'a', uiBlock: confirm() }] });

  const json = JSON.stringify(decoded);
  // One helper works on JSON text and the other changes the object in place. The text cases run
  // first, because `decoded` must still be without the answer when it serves as the source that
  // has nothing to add.
  expect(JSON.parse(withUiBlockAutoAnswers(json, wire))).toStrictEqual(wire);
  expect(withUiBlockAutoAnswers(json, decoded)).toBe(json);
  addUiBlockAutoAnswers(decoded, wire);
  expect(decoded).toStrictEqual(wire);
});

test('an automatic answer is found twelve levels deep and no deeper', () => {
  const message = (state: object) => ({ id: 'a', uiBlock: confirm(state) });
  const wire = message({ status: 'pending', autoAnswer });
  // Wraps the message in `depth` arrays and also returns the message itself, so that a change made
  // in place can be seen without unwrapping.
  const nested = (depth: number): { leaf: object; root: unknown } => {
    const leaf = message({ status: 'pending' });
    let root: unknown = leaf;
    for (let level = 0; level < depth; level++) root = [root];
    return { leaf, root };
  };
  // Twelve arrays around the message are still searched; with thirteen the message is left as it
  // was.
  const [reached, missed] = [nested(12), nested(13)];
  addUiBlockAutoAnswers(reached.root, wire);
  addUiBlockAutoAnswers(missed.root, wire);
  expect(reached.leaf).toStrictEqual(wire);
  expect(missed.leaf).toStrictEqual(message({ status: 'pending' }));
});

const asked = (...questions: object[]) => ({ questions });

test('only a true flag returns, to the question at the same place', () => {
  // The wire questions have no ids, so only the position can match them. The first gets its flag,
  // the second gets no member at all for false, and the third has no counterpart.
  const plain = asked({ id: 'q' }, { id: 'r' }, { id: 's' });
  const wire = asked({ multiSelect: true }, { multiSelect: false });
  const flagged = asked({ id: 'q', multiSelect: true }, { id: 'r' }, { id: 's' });
  const conversation = (questionPrompt: object) => ({ messages: [{ id: 'a', questionPrompt }] });
  expect(withConversationPromptMultiSelect(conversation(plain), conversation(wire))).toStrictEqual(
    conversation(flagged),
  );

  // The same questions in the three places where an event can hold prompts, and in a `status`
  // event, which must stay unchanged although its questions look alike.
  const events = (questions: { questions: object[] }) => [
    { type: 'prompt', ...questions },
    { type: 'runtime-snapshot', snapshot: { pendingPrompts: [questions] } },
    { type: 'conversation-page', page: conversation(questions) },
    { type: 'status', ...questions },
  ];
  const wireEvents = events(wire);
  expect(
    events(plain).map((event, index) => withEventPromptMultiSelect(event, wireEvents[index])),
  ).toStrictEqual([...events(flagged).slice(0, 3), { type: 'status', ...plain }]);
  // A flag that is not a boolean throws instead of being dropped.
  expect(() =>
    withEventPromptMultiSelect({ type: 'prompt', ...plain }, asked({ multiSelect: 'yes' })),
  ).toThrow('Invalid prompt multi-select flag.');
});
