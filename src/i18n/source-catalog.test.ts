/*
 * Guards the English errors and statuses, which other code recognises by their wording. Each form
 * of each message is filled with sample values and must then pass through `userErrorMessage`
 * unchanged and lead back to its own key.
 */
import { expect, test } from 'vitest';
import { messageForms } from '#/source-texts/catalog';
import { type SourceKey, source } from '#/source-texts/en';
import { matchingSourceKeys } from '#/source-texts/source-text';
import { userErrorMessage } from './user-error-message';

/**
 * The line break in `detail` checks that a filling of several lines is still matched. Names not
 * listed get a filler: `{seconds}` becomes "some seconds".
 */
const VALUES: Record<string, string> = { count: '7', status: '404', detail: 'One line.\nAnother.' };

const filledTexts = Object.entries(source).flatMap(([key, message]) =>
  messageForms(message).map((form) => ({
    key,
    form,
    text: form.replace(/\{(\w+)\}/g, (_, name: string) => VALUES[name] ?? `some ${name}`),
  })),
);

test('every error and status is shown as it is written', () => {
  const changed = filledTexts.filter(({ text }) => userErrorMessage(text, 'fallback') !== text);
  expect(changed).toEqual([]);
});

test('every error and status is recognised as itself', () => {
  // Only the first match counts, so a broader text placed earlier in the catalog would show up
  // here.
  const mistaken = filledTexts.filter(({ key, text }) => matchingSourceKeys(text)[0] !== key);
  expect(mistaken).toEqual([]);
});

test('every error and status can be found by its first four characters', () => {
  expect(filledTexts.filter(({ form }) => /^.{0,3}\{/.test(form))).toEqual([]);
});

test.each<[SourceKey, string]>([
  ['error.remote.signalRateLimited', '{seconds}'],
  ['error.remote.hostRefused', '{status}'],
  ['error.remote.requestFailedStatus', '{status}'],
])('the connection layer can cut %s at its one number', (key, placeholder) => {
  // Two pieces mean that the placeholder occurs exactly once.
  expect(String(source[key]).split(placeholder)).toHaveLength(2);
});
