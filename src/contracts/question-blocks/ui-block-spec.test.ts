/*
 * Tests which specifications are accepted, what their normalized copy keeps, how large they may be
 * and which ids are valid. Small builders supply a valid block of several types, and each table
 * row changes one of them just enough to touch a single rule. Limits are mostly tested on the
 * value that still passes and the one right after it.
 */
import { expect, test } from 'vitest';
import { isUiBlockId } from './ui-block-codecs';
import { isUiBlockSpec, normalizeUiBlockSpec } from './ui-block-spec';

const action = { id: 'go', label: 'Go' };
const option = (id: string, label = id) => ({ id, label });
/**
 * The prefix keeps ids apart between lists: options(2, 'a') gives a0 and a1, which cannot clash
 * with b0 and b1.
 */
const options = (count: number, prefix = 'o') =>
  Array.from({ length: count }, (_, index) => option(`${prefix}${index}`));

const confirm = { type: 'confirm', title: 'Deploy?', actions: [action] };
const choice = { type: 'choice', title: 'Which?', options: options(20) };
/**
 * Two groups of 12 make 24 options, the largest number accepted, so one more in a third group tips
 * it over.
 */
const menu = {
  type: 'menu',
  groups: [{ options: options(12, 'a') }, { options: options(12, 'b') }],
};

test('a clean copy holds what the format names, and texts as they were sent', () => {
  const spec = {
    type: 'confirm',
    title: ' Deploy? ',
    actions: [{ id: 'go', label: 'Go', style: 'danger', confirm: false }],
    danger: true,
    confirmHold: 400,
    fields: [
      { label: 'Where', select: 'target', options: ['Test', 'Live'] },
      { label: 'Commit', value: '' },
    ],
    preview: '`npm run deploy`',
    body: 'Now',
  };
  // Unknown members are added at the top and inside an action. The first field also gets a value
  // beside its select, which is dropped because the select decides how the field is read.
  const sent = {
    ...spec,
    color: 'red',
    actions: [{ ...spec.actions[0], color: 'red' }],
    fields: [{ ...spec.fields[0], value: 'Live' }, spec.fields[1]],
  };
  expect(normalizeUiBlockSpec(sent)).toStrictEqual(spec);
  expect(normalizeUiBlockSpec({ ...menu, columns: 2 })).toStrictEqual({ ...menu, columns: 2 });
});

// Labels are compared without regard to case or outer spaces, so " go " clashes with "Go", while
// the ids "go" and "GO" remain two. In the menu with one id in two groups, each group is fine by
// itself and only the check across groups refuses it. The type "constructor" must not find the
// function that a plain object inherits.
test.each([
  ['no fields at all', { ...confirm, fields: [] }, true],
  ['nine fields', { ...confirm, fields: Array(9).fill({ label: 'a', value: '' }) }, false],
  [
    'labels that differ in case only',
    { ...confirm, actions: [action, option('b', ' go ')] },
    false,
  ],
  ['ids that differ in case only', { ...confirm, actions: [action, option('GO', 'b')] }, true],
  ['a hold of 3001 ms', { ...confirm, confirmHold: 3001 }, false],
  ['a hold of half a millisecond more', { ...confirm, confirmHold: 1000.5 }, false],
  [
    'a field named like the action',
    { ...confirm, fields: [{ label: 'a', select: 'action', options: ['b'] }] },
    false,
  ],
  [
    'a field asked twice',
    { ...confirm, fields: Array(2).fill({ label: 'a', select: 's', options: ['b'] }) },
    false,
  ],
  ['an unknown style', { ...confirm, actions: [{ ...action, style: 'loud' }] }, false],
  ['a body of null', { ...confirm, body: null }, false],
  [
    'two options chosen at first',
    { ...choice, options: options(2).map((o) => ({ ...o, selected: true })) },
    false,
  ],
  [
    'the same where several may be chosen',
    { ...choice, multiple: true, options: options(2).map((o) => ({ ...o, selected: true })) },
    true,
  ],
  ['21 options', { ...choice, options: options(21) }, false],
  ['24 menu options', menu, true],
  ['25 menu options', { ...menu, groups: [...menu.groups, { options: options(1, 'c') }] }, false],
  ['one id in two groups', { ...menu, groups: Array(2).fill({ options: options(1) }) }, false],
  ['columns as a text', { ...menu, columns: '2' }, false],
  ['a kind of a newer host', { type: 'slider' }, false],
  ['a kind that every object answers to', { type: 'constructor' }, false],
])('%s', (_, spec, accepted) => {
  expect(isUiBlockSpec(spec)).toBe(accepted);
});

test('a specification has 64000 characters of JSON at most, members without meaning included', () => {
  const padded = (length: number) => {
    // The length with an empty note is subtracted from the wanted one. As "x" needs no escape in
    // JSON, each one adds exactly one character, so the padded block hits the wanted length
    // precisely.
    const empty = JSON.stringify({ ...confirm, note: '' }).length;
    return { ...confirm, note: 'x'.repeat(length - empty) };
  };
  expect(isUiBlockSpec(padded(64_000))).toBe(true);
  expect(isUiBlockSpec(padded(64_001))).toBe(false);
});

// Case matters, as the second and third rows show. Refusing "_text" keeps a block from giving one
// of its options the id that marks a typed answer.
test.each([
  ['a.b:c-d_1', true],
  ['BotId', true],
  ['botId', false],
  ['_text', false],
  ['x'.repeat(65), false],
  ['a\n', false],
])('the id %j: %s', (id, accepted) => {
  expect(isUiBlockId(id)).toBe(accepted);
});
