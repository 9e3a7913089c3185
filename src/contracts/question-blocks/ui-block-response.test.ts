/*
 * Pins down which responses a block accepts, what the clean copy of a response holds and which
 * sentence stands for an answer. The block constants at the top are shared by the tables, and two
 * small helpers build the submitted and the typed responses. Several ids are names that plain
 * objects inherit, so that a careless lookup would show up as a wrong result.
 */
import { expect, test } from 'vitest';
import { readResponse, uiBlockOutcomeText, validateUiBlockResponse } from './ui-block-response';
import type { UiBlockSpec } from './ui-block-spec';

/**
 * The select id "constructor" exists on any plain object through its prototype, so a lookup
 * without a Map would find something even where no value was sent.
 */
const confirm: UiBlockSpec = {
  type: 'confirm',
  title: 'Deploy?',
  actions: [{ id: 'go', label: 'Go' }],
  fields: [{ label: 'Where', select: 'constructor', options: ['Test', 'Live'] }],
};
const replies: UiBlockSpec = { type: 'quick_replies', options: [{ id: 'yes', label: 'Yes' }] };
const choice: UiBlockSpec = {
  type: 'choice',
  title: 'Which?',
  options: [
    { id: 'a', label: 'A' },
    { id: 'b', label: 'B' },
  ],
};
const open: UiBlockSpec = { ...choice, multiple: true, allowText: true };
/**
 * The field "why" is required but shows only while "kind" is "No", so its rule must not apply in
 * the other cases. The id "toString" is an inherited name again.
 */
const form: UiBlockSpec = {
  type: 'form',
  title: 'Form',
  fields: [
    { id: 'kind', kind: 'select', options: ['Yes', 'No'] },
    {
      id: 'why',
      kind: 'text',
      label: 'Why',
      required: true,
      showWhen: { field: 'kind', equals: ['No'] },
    },
    { id: 'amount', kind: 'number', label: 'Amount' },
    { id: 'toString', kind: 'textarea', label: 'Note' },
  ],
};
/**
 * The PIN is both required and secret, which tests that a stored copy may lack it while a fresh
 * answer may not.
 */
const secret: UiBlockSpec = {
  type: 'form',
  title: 'Sign in',
  fields: [
    { id: 'user', kind: 'text', label: 'User' },
    { id: 'pin', kind: 'text', label: 'PIN', secret: true, required: true },
  ],
};

/**
 * Without an argument the key is present but undefined, which the reader treats like a missing
 * one.
 */
const submit = (values?: object) => ({ actionId: 'submit', values });
const typed = (text: string) => ({ actionId: '_text', text });

// Each row gives a block, a response and whether it is accepted. In the row with the key "more"
// the number of keys is fine, since a typed option is allowed; it fails because "other" is then
// missing.
test.each([
  ['an action', confirm, { actionId: 'go' }, true],
  ['an action with a field', confirm, { actionId: 'go', values: { constructor: 'Live' } }, true],
  [
    'an option in another case',
    confirm,
    { actionId: 'go', values: { constructor: 'live' } },
    false,
  ],
  ['no field of the block', confirm, { actionId: 'go', values: { where: 'Live' } }, false],
  ['a typed answer to any kind', replies, typed('Maybe'), true],
  ['a blank one', replies, typed(' '), false],
  ['one that is too long', replies, typed('x'.repeat(8001)), false],
  ['a text beside an action', replies, { actionId: 'yes', text: 'Yes' }, false],
  ['values for a reply', replies, { actionId: 'yes', values: {} }, false],
  ['one option', choice, submit({ selected: ['a'] }), true],
  ['two options', choice, submit({ selected: ['a', 'b'] }), false],
  ['two options of several', open, submit({ selected: ['a', 'b'], other: 'C' }), true],
  ['one option twice', open, submit({ selected: ['a', 'a'] }), false],
  ['a typed option alone', open, submit({ selected: [], other: 'C' }), false],
  ['a typed option that is blank', open, submit({ selected: ['a'], other: ' ' }), false],
  ['a typed option where none may be', choice, submit({ selected: ['a'], other: 'C' }), false],
  ['a key that a choice does not have', open, submit({ selected: ['a'], more: 'C' }), false],
  ['no selection', choice, submit(), false],
  ['an empty form', form, submit(), true],
  ['null for the values of a form', form, submit(null as never), false],
  ['null for a value', form, submit({ amount: null }), false],
  ['a required field that shows', form, submit({ kind: 'No' }), false],
  ['the same left empty', form, submit({ kind: 'No', why: '' }), false],
  ['no field of the form', form, submit({ valueOf: 'a' }), false],
  ['a secret that is missing', secret, submit({ user: 'kim' }), false],
])('%s', (_, spec, response, accepted) => {
  expect(validateUiBlockResponse(spec, response) !== undefined).toBe(accepted);
});

test('a copy leaves out hidden fields, and a stored one secrets', () => {
  // With "kind" at "Yes" the field "why" is hidden, so its number is dropped before the check for
  // text could refuse it. The empty note stays because it was sent, and the amount keeps its
  // spaces.
  const sent = { toString: '', amount: ' 2 ', why: 5, kind: 'Yes' };
  expect(validateUiBlockResponse(form, submit(sent))?.values).toStrictEqual({
    kind: 'Yes',
    amount: ' 2 ',
    toString: '',
  });
  const signIn = submit({ user: 'kim', pin: '1234' });
  expect(validateUiBlockResponse(secret, signIn)).toStrictEqual(signIn);
  expect(readResponse(secret, signIn, true).values).toStrictEqual({ user: 'kim' });
  // No PIN was sent, yet the stored form is read without failing, and the missing user is not
  // filled in as an empty text.
  expect(readResponse(secret, submit({}), true).values).toStrictEqual({});
});

// An action id that the block does not know stands for itself, and empty values add no separator.
// Chosen options keep the order in which they were sent. The last row is one character over the
// limit: 299 characters and the ellipsis make 300.
test.each([
  [confirm, { actionId: 'go', values: { constructor: 'Live' } }, 'Go · Live'],
  [confirm, { actionId: 'gone', values: {} }, 'gone'],
  [open, { actionId: 'submit', values: { selected: ['b', 'a'], other: 'C' } }, 'B, A, C'],
  [secret, { actionId: 'submit', values: { user: 'kim\n\nlee', pin: '1234' } }, 'User: kim, lee'],
  [form, { actionId: 'submit', values: { kind: 'Yes' } }, 'kind: Yes'],
  [replies, typed('x'.repeat(301)), `${'x'.repeat(299)}…`],
])('the outcome of %o', (spec, response, text) => {
  expect(uiBlockOutcomeText(spec, response)).toBe(text);
});
