/*
 * Covers the draft of a custom provider: the id suggested from a name, the messages for wrong
 * fields, when a draft is ready, and the input made from it. The drafts start from a preset, so a
 * test states only what differs. The last test closes the circle, turning an input into a draft
 * and back.
 */
import { expect, test } from 'vitest';
import {
  type CustomProviderDraft,
  customProviderErrors,
  customProviderInput,
  customProviderReady,
  presetCustomProviderDraft,
  sentProviderDraft,
  suggestedCustomProviderId,
} from './custom-provider-draft';

const said = (key: string, params: object = {}) =>
  [key.replace('mobile.server.customProviders.', ''), ...Object.values(params)].join(' ');

/**
 * The preset lacks a model, so one is added here; without it a draft wouldn't be ready even when
 * nothing else is wrong.
 */
const draft = (change: Partial<CustomProviderDraft> = {}): CustomProviderDraft => ({
  ...presetCustomProviderDraft('ollama'),
  models: [{ key: 'llama', value: '' }],
  ...change,
});
const errorsOf = (change: Partial<CustomProviderDraft>) =>
  customProviderErrors(draft(change), ['cellar'], said);

// Blanks turn into dashes one by one and a typed dash stays, so "a - b" gives three in a row. The
// last name has 129 characters, and its id keeps the 127 letters without a dash at the end.
test.each([
  ['Café Llama 3', 'cafe-llama-3'],
  ['__My Server!!', 'my-server'],
  ['a - b', 'a---b'],
  ['模型', ''],
  [`${'a'.repeat(127)} b`, 'a'.repeat(127)],
])('%s suggests an id', (name, id) => expect(suggestedCustomProviderId(name)).toBe(id));

// Ids and model ids are compared without outer blanks, so " x" repeats x. Header names are also
// compared regardless of case, and the message names the later spelling. With 60 characters for
// the provider and 100 for the model, the two ids come to 160, and the error falls on the model.
test.each<[string, Partial<CustomProviderDraft>, string]>([
  ['an id begins with a letter', { id: '-x' }, 'idPattern'],
  ['an id is not one of ours', { id: ' codex ' }, 'idBuiltIn codex'],
  ['an id is not taken', { id: 'cellar' }, 'idTaken cellar'],
  ['a word is no address', { baseUrl: 'cellar' }, 'baseUrlInvalid http://127.0.0.1:11434/v1'],
  ['an address is of the web', { baseUrl: 'ftp://cellar/v1' }, 'baseUrlProtocol'],
  ['an address holds no secret', { baseUrl: 'https://ada:x@cellar/' }, 'baseUrlCredential'],
  ['a model has an id', { models: [{ key: ' ', value: 'Coder' }] }, 'modelIdRequired'],
  [
    'a model is there once',
    {
      models: [
        { key: 'x', value: '' },
        { key: ' x', value: 'X' },
      ],
    },
    'modelIdDuplicate x',
  ],
  ['a model’s id has no blanks', { models: [{ key: 'a b', value: '' }] }, 'modelIdInvalid'],
  [
    'a model’s id has room beside that of its provider',
    { id: 'p'.repeat(60), models: [{ key: 'm'.repeat(100), value: '' }] },
    'modelIdInvalid',
  ],
  ['a header has a name', { headers: [{ key: '', value: 'x' }] }, 'headerNameRequired'],
  ['a header’s name is one', { headers: [{ key: 'X:', value: 'x' }] }, 'headerNameInvalid'],
  [
    'a header is there once, in whichever case',
    {
      headers: [
        { key: 'X-Team', value: '1' },
        { key: 'x-team', value: '2' },
      ],
    },
    'headerDuplicate x-team',
  ],
  ['a header has a value', { headers: [{ key: 'X-Team', value: ' ' }] }, 'headerValueRequired'],
])('%s', (_, change, message) => {
  const errors = errorsOf(change);
  // The whole list is compared, so a change that also upsets a second field fails the test.
  expect(Object.values(errors).filter(Boolean)).toEqual([message]);
  expect(customProviderReady(draft(change), errors)).toBe(false);
});

test('a preset only wants a model', () => {
  const preset = presetCustomProviderDraft('lmstudio');
  expect(customProviderReady(preset, customProviderErrors(preset, [], said))).toBe(false);
  expect(customProviderReady(draft(), errorsOf({}))).toBe(true);
});

test('blanks and empty rows are not sent, and what was sent makes the same request again', () => {
  // The model row with nothing but a blank goes, a model without a name takes its id as one, and a
  // blank API key becomes null. The header value loses its outer blanks.
  const input = customProviderInput(
    draft({
      name: ' Cellar ',
      apiKey: '  ',
      models: [
        { key: ' m ', value: '' },
        { key: '', value: ' ' },
      ],
      headers: [{ key: 'X-Team', value: ' 7 ' }],
    }),
  );
  expect(input).toEqual({
    id: 'ollama',
    name: 'Cellar',
    baseUrl: 'http://127.0.0.1:11434/v1',
    apiKey: null,
    models: [{ id: 'm', name: 'm' }],
    headers: [{ name: 'X-Team', value: '7' }],
  });
  // Inputs are compared, not drafts: a rebuilt draft may hold the name m where the first one held
  // none, as long as the request is equal.
  expect(customProviderInput(sentProviderDraft(input))).toEqual(input);
});
