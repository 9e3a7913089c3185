/*
 * Checks the way from Markdown to one line of plain sentences, and that long runs of a single sign
 * don't slow it down. The expected texts also fix where a full stop is added: after a line that
 * doesn't already end in a sign such as "!" or ":".
 */
import { expect, test } from 'vitest';
import { speechTextFromMarkdown } from './speech-text';

// A code block turns into a line break, so the words on its two sides become sentences of their
// own.
test.each([
  ['a heading and a list', '# Plan\n- first\n- second!', 'Plan. first. second!'],
  ['only the first marker of a line goes', '> 1. first', '1. first.'],
  ['a line that leads on', 'Two steps:\r\n\r\n1) first', 'Two steps: first.'],
  ['code alone', '```ts\nconst a = 1;\n```', ''],
  ['code that is still being written', 'Look:\n```ts\nconst a', 'Look:'],
  ['code between words', 'one ~~~x~~~ two', 'one. two.'],
  ['a divider and a table', 'one\n---\n| a | b |\n  |---|\n***\ntwo', 'one. two.'],
  ['tags', '<b>one</b> <br/> 1 > 0 and <', 'one 1 > 0 and <.'],
  [
    'a picture, a link and an address',
    '![x](a.png)[one](b_(c)) at https://d.e/f?g two',
    'one) at two.',
  ],
  ['a list of footnotes', '[1] and [[2](a)', '[1] and [2.'],
  ['names and addresses', '@mira (@jo) a@b.c @ home', 'mira (jo) a@b.c @ home.'],
  ['emphasis', '**one** __two__ ~~three~~ *four* _five_ ***six***', 'one two three four five six.'],
  ['emphasis around words with marks', '*use snake_case here*, _so_.', 'use snake_case here, so.'],
  ['signs that mean themselves', 'snake_case 2 * 3 * 4 2**3 _x', 'snake_case 2 * 3 * 4 2**3 _x.'],
  ['inline code', 'run `npm test`', 'run npm test.'],
  ['blanks', '  one \t two  ', 'one two.'],
  ['sentences of East Asia', '終わり。', '終わり。'],
])('%s', (_, markdown, spoken) => {
  expect(speechTextFromMarkdown(markdown)).toBe(spoken);
});

// Signs that open something and never close it would cost quadratic time if each one searched to
// the end of the text. Only the time for about 100,000 characters is checked, not the result.
test.each([' ', '\n', '<', '[', '*', '`', '"', '*a ', '**a ', '[a](', '](', '> '])(
  'a text full of %j is read once',
  (sign) => {
    const started = performance.now();
    speechTextFromMarkdown(sign.repeat(100_000 / sign.length));
    expect(performance.now() - started).toBeLessThan(500);
  },
);
