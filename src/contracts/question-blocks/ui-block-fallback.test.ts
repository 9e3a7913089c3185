/*
 * Checks the plain questions that stand in for a UI block and the way back from their answers to a
 * response. The blocks below are shared: first their question texts are compared, then valid
 * responses are sent through both translations, and last come loose or wrong answers that must be
 * matched, turned into typed text or dropped.
 */
import { expect, test } from 'vitest';
import { uiBlockAnswersFromResponse, uiBlockResponseFromAnswers } from './ui-block-answers';
import { uiBlockFallbackQuestions } from './ui-block-fallback';
import type { UiBlockResponse } from './ui-block-response';
import type { UiBlockSpec } from './ui-block-spec';

/**
 * The id is the label in lower case, so 'Go' is answered by the action 'go' and 'F' by 'f'.
 */
const options = (...labels: string[]) =>
  labels.map((label) => ({ id: label.toLowerCase(), label }));

/**
 * Only the select field becomes a question of its own; the fixed commit value appears just in the
 * text of the first question.
 */
const confirm: UiBlockSpec = {
  type: 'confirm',
  title: 'Deploy?',
  body: 'Now',
  actions: options('Go', 'Stop'),
  fields: [
    { label: 'Where', select: 'where', options: ['Test', 'Live'] },
    { label: 'Commit', value: 'abc' },
  ],
  preview: '`deploy`',
};
const replies: UiBlockSpec = {
  type: 'quick_replies',
  options: options('A', 'B', 'C', 'D', 'E', 'F'),
};
const choice: UiBlockSpec = {
  type: 'choice',
  title: 'Which?',
  options: [
    { id: 'a', label: 'Apple', meta: 'red' },
    { id: 'b', label: 'Banana' },
  ],
};
const several: UiBlockSpec = { ...choice, multiple: true };
/**
 * Built by spreading, so the three choices differ only in `multiple` and `allowText`, and a
 * different result comes from those flags alone.
 */
const open: UiBlockSpec = { ...several, allowText: true };
/**
 * The secret stands last, at index 4, which the check on isSecret counts on. The two file fields
 * differ in what they accept, because the hint names the file formats only for video alone.
 */
const form: UiBlockSpec = {
  type: 'form',
  title: 'Form',
  body: 'Please',
  fields: [
    { id: 'kind', kind: 'select', label: 'Kind', options: ['Yes', 'No'] },
    {
      id: 'day',
      kind: 'date',
      label: 'Day',
      description: 'Soon',
      showWhen: { field: 'kind', equals: ['Yes', 'No'] },
    },
    { id: 'clip', kind: 'file', label: 'Clip', accept: ['video'] },
    { id: 'files', kind: 'file', label: 'Files', accept: ['video', 'audio'] },
    { id: 'pin', kind: 'text', label: 'PIN', secret: true },
  ],
};
/**
 * The limit of 4 makes '12345' invalid, and a secret leaves no summary to send instead.
 */
const secretOnly: UiBlockSpec = {
  type: 'form',
  title: 'PIN',
  fields: [{ id: 'pin', kind: 'text', label: 'PIN', secret: true, maxLength: 4 }],
};

test.each([
  ['confirm', confirm, ['Deploy?\n\nNow\n\nWhere: Test\nCommit: abc\n\n`deploy`', 'Where']],
  ['replies that do not fit', replies, ['A / B / C / D / E / F\n\n- A\n- B\n- C\n- D\n- E\n- F']],
  ['choice', choice, ['Which?']],
  ['choice of several', several, ['Which?\n\n- Apple (red)\n- Banana']],
  [
    'form',
    form,
    [
      'Please\n\nKind',
      'Day\n\nSoon (only when Kind is Yes or No) (YYYY-MM-DD)',
      'Clip (attach the video, as an MP4 or MOV file, with the paperclip of the message box)',
      'Files (attach the files with the paperclip of the message box)',
      'PIN',
    ],
  ],
])('the plain questions of a %s', (_, spec, texts) => {
  const questions = uiBlockFallbackQuestions(spec);
  expect(questions.map(({ question }) => question)).toEqual(texts);
  // Finds the first secret question; -1 means that the block has none.
  expect(questions.map(({ isSecret }) => isSecret).indexOf(true)).toBe(spec === form ? 4 : -1);
});

test('the options of a choice carry their notes', () => {
  expect(uiBlockFallbackQuestions(choice)[0]?.options).toEqual([
    { label: 'Apple', description: 'red' },
    { label: 'Banana', description: '' },
  ]);
  // With several answers allowed, the options are listed in the question's text instead, as the
  // table above shows.
  expect(uiBlockFallbackQuestions(several)[0]?.options).toBeNull();
});

test.each<[UiBlockSpec, UiBlockResponse]>([
  [confirm, { actionId: 'go', values: { where: 'Live' } }],
  [replies, { actionId: 'f' }],
  [choice, { actionId: 'submit', values: { selected: ['b'] } }],
  [open, { actionId: 'submit', values: { selected: ['b', 'a'], other: 'Cherry' } }],
  [form, { actionId: 'submit', values: { kind: 'No', day: '2026-03-01', pin: '1234' } }],
])('%o survives the way through plain answers', (spec, response) => {
  // The strict comparison also fails on a key that is present but undefined, so an action without
  // values must come back without that key. The open choice must keep the order b, a and its own
  // text 'Cherry'.
  expect(
    uiBlockResponseFromAnswers(spec, uiBlockAnswersFromResponse(spec, response)),
  ).toStrictEqual(response);
});

/**
 * isUiBlockId refuses a leading underscore, so no id that it accepts can be mistaken for this
 * action.
 */
const typed = (text: string) => ({ actionId: '_text', text });
const selected = (...ids: string[]) => ({ actionId: 'submit', values: { selected: ids } });

// An answer that fits no option turns the whole reply into text, including the parts that did
// match: 'Go' with 'Mars' is sent as two lines with headers. 'Cherry' alone stays typed even where
// own text is allowed, because no option goes with it. Blanks, and answers under an id that the
// block does not ask for, count as no answer at all.
test.each<[string, UiBlockSpec, Record<string, string[]>, UiBlockResponse | undefined]>([
  ['a label in another case', confirm, { action: [' ', ' GO '] }, { actionId: 'go' }],
  [
    'an answer that the field lacks',
    confirm,
    { action: ['Go'], where: ['Mars'] },
    typed('Deploy?: Go\nWhere: Mars'),
  ],
  ['two options for one', choice, { choice: ['Apple', 'Banana'] }, typed('Apple\nBanana')],
  ['several on one line', several, { choice: ['banana, Apple;'] }, selected('b', 'a')],
  ['an unknown option', several, { choice: ['Apple\nCherry'] }, typed('Apple\nCherry')],
  ['an unknown option alone', open, { choice: ['Cherry'] }, typed('Cherry')],
  ['only blanks', choice, { choice: [' ', '\n'] }, undefined],
  ['answers to something else', choice, { constructor: ['a'] }, undefined],
  ['a secret that does not fit', secretOnly, { pin: ['12345'] }, undefined],
])('%s', (_, spec, answers, response) => {
  expect(uiBlockResponseFromAnswers(spec, answers)).toStrictEqual(response);
});
