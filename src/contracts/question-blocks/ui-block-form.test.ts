/*
 * Tests form blocks through the general block functions, then the value checks and the file
 * helpers directly. Small builders make a minimal form, and the rows of the first table each
 * change it just enough to touch one rule. Expected results are written out in full, so a changed
 * limit or rule shows up here as a failing row.
 */
import { expect, test } from 'vitest';
import { uiFormFileByteLimit, uiFormFilePickerExtensions } from './ui-block-form';
import { isUiDate, isUiEmail, isUiNumber, isUiPhone, isUiUrl } from './ui-block-form-values';
import { isUiBlockSpec, normalizeUiBlockSpec } from './ui-block-spec';

/**
 * The parameters are plain objects, so that forms which break the types can be built too.
 */
const form = (fields: object[], more: object = {}) => ({
  type: 'form',
  title: 'Form',
  fields,
  ...more,
});
/**
 * `more` is spread last and may replace `kind`: with { kind: 'number', min: 5, max: 1 } this
 * becomes a number field.
 */
const text = (id: string, more: object = {}) => ({ id, kind: 'text', label: id, ...more });
const select = (id: string, more: object = {}) => ({
  id,
  kind: 'select',
  options: ['Yes', 'No'],
  ...more,
});
/**
 * Gives an object to spread into a field, so it serves as the `more` argument of `text` and
 * `select`.
 */
const showWhen = (field: string, ...equals: string[]) => ({ showWhen: { field, equals } });
const step = (...fields: string[]) => ({ title: 'Step', fields });

test('every kind of field keeps its members and loses those of others', () => {
  const common = {
    required: true,
    description: 'Why',
    showWhen: { field: 'one', equals: ['Yes'] },
  };
  // Several members sit on an edge. ' 2.0 ' is a whole number within 0.5 to 9 and keeps its
  // blanks, 'x' and 'X' are both allowed as suggestions, and 'a\n\nb' holds exactly the two tags
  // that `max` permits. The 500,000,000 bytes pass only because `accept` includes video.
  const fields = [
    { id: 'one', kind: 'select', options: ['Yes', 'No'], value: 'No' },
    {
      id: 'number',
      kind: 'number',
      label: 'a',
      placeholder: 'b',
      min: 0.5,
      max: 9,
      integer: true,
      value: ' 2.0 ',
    },
    { id: 'email', kind: 'email', label: 'a', placeholder: 'b', value: ' kim@example.com ' },
    {
      id: 'tags',
      kind: 'tags',
      label: 'a',
      placeholder: 'b',
      suggestions: ['x', 'X'],
      max: 2,
      value: 'a\n\nb',
    },
    {
      id: 'file',
      kind: 'file',
      label: 'a',
      accept: ['image', 'video'],
      max: 5,
      maxBytes: 500_000_000,
    },
    { id: 'date', kind: 'date', label: 'a', value: '2024-02-29' },
    {
      id: 'area',
      kind: 'textarea',
      label: 'a',
      placeholder: 'b',
      value: '',
      secret: false,
      maxLength: 1,
    },
    { id: 'secret', kind: 'text', label: 'a', secret: true, ...common },
  ];
  // The two steps together must name all eight fields once, or the form would be refused before
  // any member is compared.
  const steps = [step('one', 'number', 'email', 'tags'), step('file', 'date', 'area', 'secret')];
  const spec = form(fields, { body: 'Please', submit: 'Send', steps });
  // `color` and `rows` are unknown members at two depths. The strict comparison also fails on
  // members that are present but undefined.
  const sent = { ...spec, color: 'red', fields: fields.map((field) => ({ ...field, rows: 4 })) };
  expect(normalizeUiBlockSpec(sent)).toStrictEqual(spec);
});

// Each row gives a name, a form and whether it is accepted. The valid condition is there to show
// that its refused neighbours fail for their own reason and not for having a condition.
test.each([
  ['one step', form([text('a')], { steps: [step('a')] }), false],
  [
    'a field in no step',
    form([text('a'), text('b'), text('c')], { steps: [step('a'), step('b')] }),
    false,
  ],
  [
    'a field in two steps',
    form([text('a'), text('b')], { steps: [step('a', 'b'), step('b')] }),
    false,
  ],
  [
    'a step with an unknown field',
    form([text('a'), text('b')], { steps: [step('a'), step('c')] }),
    false,
  ],
  ['two fields with one id', form([text('a'), text('a')]), false],
  ['a condition', form([select('a'), text('b', showWhen('a', 'Yes'))]), true],
  ['a condition on a text', form([text('a'), text('b', showWhen('a', 'Yes'))]), false],
  ['a condition on itself', form([select('a', showWhen('a', 'Yes'))]), false],
  [
    'a chain of conditions',
    form([select('a'), select('b', showWhen('a', 'Yes')), text('c', showWhen('b', 'Yes'))]),
    false,
  ],
  ['a condition that is never met', form([select('a'), text('b', showWhen('a', 'yes'))]), false],
  ['a range turned round', form([text('a', { kind: 'number', min: 5, max: 1 })]), false],
  ['a value above the range', form([text('a', { kind: 'number', max: 1, value: '2' })]), false],
  ['a secret with a value', form([text('a', { secret: true, value: '' })]), false],
  ['a secret of several lines', form([text('a', { kind: 'textarea', secret: true })]), false],
  ['a value longer than allowed', form([text('a', { maxLength: 1, value: 'ab' })]), false],
  ['a kind of file twice', form([text('a', { kind: 'file', accept: ['image', 'image'] })]), false],
  [
    'an image of 26 MB',
    form([text('a', { kind: 'file', accept: ['image'], maxBytes: 26_000_000 })]),
    false,
  ],
  ['tags that differ in case', form([text('a', { kind: 'tags', value: 'a\n A ' })]), false],
  [
    '101 tags',
    form([text('a', { kind: 'tags', value: [...Array(101).keys()].join('\n') })]),
    false,
  ],
  ['seven segments', form([select('a', { kind: 'segmented', options: [...'abcdefg'] })]), false],
])('a form with %s', (_, spec, accepted) => {
  expect(isUiBlockSpec(spec)).toBe(accepted);
});

// Each row gives a check, texts it must accept and texts it must refuse, often on both sides of a
// limit. The addresses with 250 and 251 letters are 254 and 255 units long, and phone numbers pass
// with 15 digits but fail with 6 or 16. '(044) 1234567' fails because the first character must be
// a digit or a plus.
test.each([
  [
    isUiDate,
    ['2024-02-29', '0000-01-01'],
    ['2023-02-29', '2023-13-01', '2023-1-01', ' 2024-02-29'],
  ],
  [isUiEmail, [`${'a'.repeat(250)}@b.c`], [`${'a'.repeat(251)}@b.c`, 'a@b', 'a@b@c.d', 'a b@c.d']],
  [isUiPhone, ['+41 (0)44 123-45-67', '1'.repeat(15)], ['123456', '(044) 1234567', '1'.repeat(16)]],
  [
    isUiUrl,
    ['https://example.com', 'HTTP://a.b:80/?q', 'example.com/a', '127.0.0.1:8080'],
    [
      'https://localhost',
      'ftp://a.b',
      'example.com:80',
      'localhost',
      'a.b/c d',
      'javascript:alert(1)',
    ],
  ],
  [
    (number: string) => isUiNumber({ min: -1, integer: true }, number),
    [' 2.0 ', '-1', '007'],
    ['2.5', '-2', '1e3', '+1', '.5', '5.', '', '9'.repeat(400)],
  ],
])('%o', (accepts, good, bad) => {
  // Comparing the filtered list with an empty one makes a failure show the offending texts.
  expect(good.filter((value) => !accepts(value))).toEqual([]);
  expect(bad.filter(accepts)).toEqual([]);
});

test('a file field offers the files that it accepts', () => {
  // The order follows `accept`: first the video extensions, then those of audio.
  expect(uiFormFilePickerExtensions(['video', 'audio'])).toEqual([
    'mp4',
    'mov',
    'webm',
    'mkv',
    'mp3',
    'wav',
    'm4a',
    'aac',
    'ogg',
    'flac',
  ]);
  // A single 'document' lifts the filter for the whole field, although images have extensions of
  // their own.
  expect(uiFormFilePickerExtensions(['image', 'document'])).toBeUndefined();
  expect(uiFormFileByteLimit(['image'], undefined)).toBeUndefined();
  // A media field without its own limit gets the general attachment limit, here 10 MiB, while an
  // image field gets none.
  expect(uiFormFileByteLimit(['audio'], undefined)).toBe(10_485_760);
  expect(uiFormFileByteLimit(['audio'], 5)).toBe(5);
});
