/*
 * Checks lexChatMarkdown from the text that goes in to the tokens that come out, without looking
 * at the masking in between. Long runs of one piece test its time, its nesting and that no
 * character gets lost. The other tests give it short mixed texts and compare types, sources and
 * addresses, some of them in the JSON of the tokens, where a match counts however deep it lies.
 */
import { describe, expect, test } from 'vitest';
import { ownTime } from '../../../../dev/own-time';
import { lexChatMarkdown } from './chat-markdown-lexer';

/**
 * Each array within a token is a level, so a list adds two: its items, and the tokens of an item.
 */
function depth(tokens: readonly unknown[]): number {
  const inner = tokens.flatMap((token) => Object.values(token as object).filter(Array.isArray));
  return inner.length === 0 ? 0 : 1 + Math.max(...inner.map(depth));
}

describe('texts that mean harm', () => {
  // Each of them takes seconds, or ends in an error, where nothing is done about it.
  test.each([
    ['quotes inside each other', '>'.repeat(5000)],
    ['lists inside each other', '- '.repeat(5000)],
    [
      'lists that each go further in',
      Array.from({ length: 400 }, (_, line) => `${' '.repeat(1 + 2 * line)}- a\n`).join(''),
    ],
    ['a formula in many quotes', `${'>'.repeat(100)} $a$ b $c$ `],
    ['beginnings of references', '@['.repeat(50_000)],
    ['beginnings of formulas', '\\('.repeat(50_000)],
    ['lines that begin formulas', '$$\n'.repeat(30_000)],
    ['emphasis that never ends', '$ **a* '.repeat(15_000)],
    ['emphasis inside emphasis', `${'**'.repeat(5000)}a${'**'.repeat(5000)}`],
    ['a long line', 'a'.repeat(100_000)],
    ['a log', 'INFO worker_7 has done some_thing (in 12 ms)\n'.repeat(3000)],
    ['links beyond number', '[a](b) '.repeat(15_000)],
    ['addresses without a name', "&'http://".repeat(11_000)],
    ['code beyond number', '~~`<'.repeat(25_000)],
  ])('%s', (_, piece) => {
    const text = `${piece}x`;
    const start = ownTime();
    const tokens = lexChatMarkdown(text);
    expect(ownTime() - start).toBeLessThan(1000);
    // MOST_LEVELS lets 21 calls of blockTokens run inside each other, so nested lists come to a
    // little over 40 levels.
    expect(depth(tokens)).toBeLessThan(100);
    expect(tokens.map(({ raw }) => raw).join('')).toBe(text);
  });
});

test('masked signs come back wherever they stand', () => {
  const text =
    '| @[a](agent:1) | b |\n|---|---|\n| $c$ | d |\n\n- `$e$`\n\n> @[f](agent:2) https://x.org/$g$';
  const source = JSON.stringify(lexChatMarkdown(text));
  // JSON.stringify writes these code points as they are, so a mask left in any member would show.
  expect(source).not.toMatch(/[\ufdd0-\ufdef\ufffe\uffff]/);
  // Both references and $c$ count; $e$ stays code, and $g$ belongs to the address.
  expect(source.match(/"type":"(?:chatTag|inlineMath)"/g)).toHaveLength(3);
});

test('a long text in one piece keeps its addresses and links', () => {
  // WORD could take 1001 characters, which ends behind the "htt" of the first address. Its
  // lookahead makes it go back to 997, before the last 漢, so the address stays in one piece.
  const text = `${'漢'.repeat(998)}https://x.org ${'a b '.repeat(249)}me@x.org [c](https://y.org)  \nd`;
  const [paragraph] = lexChatMarkdown(text);
  expect(JSON.stringify(paragraph).match(/"href":"[^"]+"/g)).toEqual([
    '"href":"https://x.org"',
    '"href":"mailto:me@x.org"',
    '"href":"https://y.org"',
  ]);
  expect(paragraph).toMatchObject({ raw: text });
});

test('an address ends where Chinese and Japanese sentences do', () => {
  const text = '见https://x.org/a，（https://x.org/日本）“https://x.org/b”和https://x.org/c。';
  expect(JSON.stringify(lexChatMarkdown(text)).match(/"href":"[^"]+"/g)).toEqual([
    '"href":"https://x.org/a"',
    '"href":"https://x.org/日本"',
    '"href":"https://x.org/b"',
    '"href":"https://x.org/c"',
  ]);
});

// The first heading has two lines above its underline. The second begins like a formula that never
// closes, so blockChatMath must refuse it and leave the lines to lheading.
test.each(['One\ntwo\n---\t\n', '$$ and\n  ==='])('the line below makes a heading: %j', (text) => {
  expect(lexChatMarkdown(text)[0]).toMatchObject({ type: 'heading', raw: text });
});

test('emphasis runs over formulas and references, not into them', () => {
  // The stars in "b*c" and "d*e" are masked before the library pairs stars, so the one behind the
  // reference closes the emphasis.
  const [paragraph] = lexChatMarkdown('*a $b*c$ @[d*e](agent:1)* `$f$`');
  expect(paragraph).toMatchObject({
    tokens: [
      {
        type: 'em',
        raw: '*a $b*c$ @[d*e](agent:1)*',
        tokens: [
          { type: 'text', text: 'a ' },
          { type: 'inlineMath', text: 'b*c', display: false },
          { type: 'text', text: ' ' },
          { type: 'chatTag', raw: '@[d*e](agent:1)' },
        ],
      },
      { type: 'text', text: ' ' },
      { type: 'codespan', text: '$f$' },
    ],
  });
});
