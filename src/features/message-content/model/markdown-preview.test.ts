/*
 * Runs the same markdown through both functions: each row gives the source, the text on one line,
 * and the plain text that keeps lines, bullets and tabs. A last test bounds the time for a text
 * that is slow to scan.
 */
import { describe, expect, test } from 'vitest';
import { ownTime } from '../../../../dev/own-time';
import { markdownPlainText, markdownPreviewText } from './markdown-preview';

/**
 * The name holds "$&", which String.replace would expand in a replacement string. The rows below
 * cut this block: 9 characters from the end is within the name, 4 leaves off just the closing
 * fence, and the first 24 end before any item.
 */
const CARDS = '```vosel-cards\n{"kind":"file","items":[{"name":"a $& b"}]}\n```';

describe('a text on one line and as plain text', () => {
  test.each([
    ['emphasis', '**a** and __b__', 'a and b', 'a and b'],
    ['asterisks that multiply', '2*3*4 but *b*', '2*3*4 but b', '2*3*4 but b'],
    ['lines of a paragraph', 'a\nb', 'a b', 'a\nb'],
    ['blocks', '# A\n\n---\nb\n\n[x]: http://x', 'A b', 'A\n\nb'],
    ['bullets, one inside', '- a\n  - b\n- c\n\n  d', 'a b c d', '• a\n  • b\n• c d'],
    ['numbers from 0', '0. a\n1. b', 'a b', '0. a\n1. b'],
    ['ticked tasks', '- [x] a\n- [ ] b', 'a b', '• a\n• b'],
    ['a table', '|a|b|\n|-|-|\n|c|d|', 'a b c d', 'a\tb\nc\td'],
    [
      'HTML and its characters',
      '<b>a</b> &amp; &#8364; &nope; `&amp;`',
      'a & € &nope; &amp;',
      'a  & € &nope; &amp;',
    ],
    ['code', '```js\na *b*\n```', 'a *b*', 'a *b*'],
    [
      'math and money',
      '$a*b$ for $5 and $6\n$$\nx^2\n$$',
      'a*b for $5 and $6 x^2',
      'a*b for $5 and $6\n\nx^2',
    ],
    [
      'mentions',
      'Ask @[Ann *B*](agent:1): @[so](quote:2) `@[c](agent:3)`',
      'Ask @Ann *B*: “so” @[c](agent:3)',
      'Ask @Ann *B*: “so” @[c](agent:3)',
    ],
    ['sources', 'a\uE200cite\uE202turn0search1\uE201.', 'a.', 'a.'],
    ['names of files', 'See @[__init__.py](attachment:1)', 'See __init__.py', 'See __init__.py'],
    ['cards', `Found:\n${CARDS}`, 'Found: a $& b', 'Found:\n\n• a $& b'],
    ['cards cut within a text', `Found:\n${CARDS.slice(0, -9)}`, 'Found: a $&', 'Found:\n\n• a $&'],
    ['cards without their fence', CARDS.slice(0, -4), 'a $& b', '• a $& b'],
    ['cards cut before the first', `Found:\n${CARDS.slice(0, 24)}`, 'Found: …', 'Found:\n…'],
    ['a quote', '> a\n> - b', 'a b', 'a\n• b'],
    ['nothing', ' \n\n ', '', ''],
  ])('%s', (_, markdown, line, plain) => {
    expect(markdownPreviewText(markdown)).toBe(line);
    expect(markdownPlainText(markdown)).toBe(plain);
  });
});

// Each "<?" may open an instruction whose end is looked for up to the end of the text. Doing so
// 50,000 times would take time that grows with the square of the length.
test('a text full of unclosed tags holds nothing up', () => {
  const text = '<?'.repeat(50_000);
  const start = ownTime();
  markdownPreviewText(text);
  markdownPlainText(text);
  expect(ownTime() - start).toBeLessThan(1000);
});
