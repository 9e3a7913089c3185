/*
 * Tests blocks as a conversation holds them, where a specification comes with a state. The first
 * tests cover copying and whether state and specification agree. The later ones take a bare
 * specification and ask whether the first wire version can carry it and which of its actions are
 * privileged. The same confirm block runs through all of them, with single members changed.
 */
import { expect, test } from 'vitest';
import {
  isConversationUiBlock,
  normalizeConversationUiBlock,
  uiBlockActionIsPrivileged,
  uiBlockFitsWireV1,
} from './ui-block-record';
import type { UiBlockSpec } from './ui-block-spec';

/**
 * The three actions differ in what the last test needs: a primary one, a secondary one and one
 * with its own `confirm`.
 */
const confirm = {
  type: 'confirm',
  title: 'Deploy?',
  actions: [
    { id: 'go', label: 'Go', style: 'primary' },
    { id: 'later', label: 'Later', style: 'secondary' },
    { id: 'ask', label: 'Ask', confirm: true },
  ],
} satisfies UiBlockSpec;
const menu = {
  type: 'menu',
  groups: [{ options: [{ id: 'a', label: 'A' }] }],
} satisfies UiBlockSpec;
/**
 * Names an action of `confirm`, so it is valid until a row replaces one member.
 */
const autoAnswer = { actionId: 'later', at: '2026-03-01T08:00:00Z' };
const block = (state: object, spec: object = confirm) => ({
  version: 1,
  blockId: 'b1',
  spec,
  state,
});

test('the copy of a full block keeps known members only', () => {
  // 'yesterday' is accepted for `respondedAt`, whereas `autoAnswer.at` has to be a real time, as
  // the row with 'soon' shows.
  const state = {
    status: 'closed',
    response: { actionId: 'go' },
    respondedBy: { id: 'm1', name: 'Kim' },
    respondedAt: 'yesterday',
    outcome: 'Go',
    autoAnswer: { ...autoAnswer, done: true },
  };
  // Adds unknown members at the top and inside `respondedBy`; both must be gone from the copy.
  const sent = block({ ...state, respondedBy: { ...state.respondedBy, email: 'kim@example.com' } });
  expect(normalizeConversationUiBlock({ ...sent, color: 'red' })).toStrictEqual(block(state));
});

// An answered block needs a response and an expired one does not. A response must name an action
// of the block, even once it is closed.
test.each([
  ['answered without an answer', block({ status: 'answered' }), false],
  ['expired without one', block({ status: 'expired' }), true],
  [
    'an answer that does not fit',
    block({ status: 'closed', response: { actionId: 'stop' } }),
    false,
  ],
  ['an automatic answer', block({ status: 'pending', autoAnswer }), true],
  [
    'one to a menu',
    block({ status: 'pending', autoAnswer: { ...autoAnswer, actionId: 'a' } }, menu),
    false,
  ],
  [
    'one that the block lacks',
    block({ status: 'pending', autoAnswer: { ...autoAnswer, actionId: 'x' } }),
    false,
  ],
  [
    'one at no time',
    block({ status: 'pending', autoAnswer: { ...autoAnswer, at: 'soon' } }),
    false,
  ],
  ['another version', { ...block({ status: 'pending' }), version: 2 }, false],
  ['an invalid specification', block({ status: 'expired' }, { ...confirm, title: '' }), false],
])('%s', (_, value, accepted) => {
  expect(isConversationUiBlock(value)).toBe(accepted);
});

/**
 * The index gives each field its own id, f0, f1 and so on, as forms refuse duplicates.
 */
const fields = (count: number, more: object = {}) =>
  Array.from({ length: count }, (_, index) => ({
    id: `f${index}`,
    kind: 'text' as const,
    label: 'a',
    ...more,
  }));

// The limit lies between 20 and 21 fields, as in `formFieldsV1`.
test.each<[string, UiBlockSpec, boolean]>([
  ['a confirm', { ...confirm, danger: true }, true],
  ['a body', { ...confirm, body: 'Now' }, false],
  ['a menu', menu, false],
  ['20 fields', { type: 'form', title: 'a', fields: fields(20) }, true],
  ['21 fields', { type: 'form', title: 'a', fields: fields(21) }, false],
  ['a longest text', { type: 'form', title: 'a', fields: fields(1, { maxLength: 5 }) }, false],
  [
    'a number',
    { type: 'form', title: 'a', fields: [{ id: 'a', kind: 'number', label: 'a' }] },
    false,
  ],
])('the first wire version takes %s: %s', (_, spec, fits) => {
  expect(uiBlockFitsWireV1(spec)).toBe(fits);
});

test('in a dangerous block the primary action is privileged too', () => {
  // 'gone' is no action of the block and must not count as privileged.
  const privileged = (spec: UiBlockSpec) =>
    ['go', 'later', 'ask', 'gone'].filter((id) => uiBlockActionIsPrivileged(spec, id));
  expect(privileged(confirm)).toEqual(['ask']);
  expect(privileged({ ...confirm, danger: true })).toEqual(['go', 'ask']);
});
