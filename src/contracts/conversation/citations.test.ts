/*
 * Checks that citation marks vanish from a finished text and from one still arriving, and that
 * unfinished marks don't make cleaning slow.
 */
import { expect, test } from 'vitest';
import { cleanAgentMessageText, extendCleanedText } from './citations';

const CITATION = '\uE200cite\uE202turn0search1\uE201';

test.each([
  ['whole citations', `a${CITATION} b\uE200cite\uE201`, 'a b'],
  ['the beginning of one', 'a\uE200ci', 'a'],
  ['one without its end', 'a\uE200cite\uE202turn0', 'a'],
  ['nothing that only looks like one', 'a\uE200city', 'a\uE200city'],
])('takes away %s', (_, text, cleaned) => {
  expect(cleanAgentMessageText(text)).toBe(cleaned);
});

test('a text that arrives in pieces is cleaned as a whole', () => {
  const text = `One${CITATION} two${CITATION}${CITATION}, three`;
  let raw = '';
  let cleaned = '';
  // Pieces of one character take every citation through all its half-written states, and each
  // state must match a cleaning from scratch.
  for (const piece of text) {
    cleaned = extendCleanedText(cleaned, raw, piece);
    raw += piece;
    expect(cleaned).toBe(cleanAgentMessageText(raw));
  }
  expect(cleaned).toBe('One two, three');
});

test('many citations that never end cost no more than one', () => {
  const text = '\uE200cite\uE202'.repeat(50_000);
  const start = performance.now();
  cleanAgentMessageText(text);
  // The end sign before or after the text decides which of the two patterns has to face the 50,000
  // beginnings.
  cleanAgentMessageText(`\uE201${text}`);
  cleanAgentMessageText(`${text}\uE201`);
  expect(performance.now() - start).toBeLessThan(1000);
});
