/*
 * Checks how a reply is cut into parts for a voice: where sentences end, how short ones are
 * collected, where long ones are cut, and that finished parts stay the same while the text grows.
 */
import { expect, test } from 'vitest';
import { liveSpeechParts } from './speech-parts';

/**
 * The full stop is included in the length.
 */
const sentence = (length: number) => `${'a'.repeat(length - 1)}.`;
const lengths = (markdown: string) => liveSpeechParts(markdown, 1000).map(({ length }) => length);

test.each<[string, string, string[]]>([
  ['nothing to say', '```\ncode\n```', []],
  ['signs alone', '… ?!', []],
  ['the first sentence stands alone', 'One. Two! Three?', ['One.', 'Two! Three?']],
  [
    'a number and an address go on',
    'It costs 3.5 euros at a.b. Yes.',
    ['It costs 3.5 euros at a.b.', 'Yes.'],
  ],
  ['Japanese needs no blanks', 'はい。そうです！？次です。', ['はい。', 'そうです！？ 次です。']],
])('%s', (_, markdown, parts) => {
  expect(liveSpeechParts(markdown, 1000)).toStrictEqual(parts);
});

test('short sentences are collected', () => {
  // The first stands alone. 79 + 1 + 80 reaches the least length of 160, and 50 + 1 + 50 = 101 is
  // what remains.
  const text = [10, 79, 80, 50, 50].map(sentence).join(' ');
  expect(lengths(text)).toStrictEqual([10, 160, 101]);
});

// A blank counts only beyond half the maximum: 600 does, 400 doesn't. The emoji takes two units,
// 999 and 1000, so the cut moves back to 999.
test.each([
  ['anywhere without blanks', sentence(2500), [1000, 1000, 500]],
  ['at the last blank of a long piece', `${'a'.repeat(600)} ${sentence(700)}`, [600, 700]],
  ['not at an early blank', `${'a'.repeat(400)} ${sentence(700)}`, [1000, 101]],
  ['not within a character', `${'a'.repeat(999)}😀${sentence(10)}`, [999, 12]],
])('what is too long is cut %s', (_, text, expected) => {
  expect(lengths(text)).toStrictEqual(expected);
});

test('while a reply grows, only its last part changes', () => {
  const reply =
    'First, **a short** one. Then 3.5 more:\n\n- a `list`\n- of [things](https://a.b)\n'.repeat(9);
  let known: string[] = [];
  for (let length = 1; length <= reply.length; length += 1) {
    const parts = liveSpeechParts(reply.slice(0, length), 1000);
    // All parts but the last of the shorter text must open the longer one unchanged, even when it
    // stops in the middle of a marker or a link.
    expect(parts.slice(0, known.length)).toStrictEqual(known);
    known = parts.slice(0, -1);
  }
});
