/*
 * Checks the two ways to parse a message: again and again while it grows, and once when it is
 * whole. Most tests turn the blocks into a short string with seen and inline and compare that;
 * others compare the objects themselves, since blocks that did not change must keep their
 * identity. Drafts and finished results live in the parser's module and are not cleared between
 * tests, so a text that begins with an earlier one may go on from its draft.
 */
import { describe, expect, test } from 'vitest';
import { ownTime } from '../../../../dev/own-time';
import { parseFinishedChatMarkdown, parseStreamingChatMarkdown } from './chat-markdown-parser';
import type { MarkdownBlock, MarkdownInline } from './content-types';

/**
 * Only bold words, code and links get marks of their own. Other tokens show their text, or their
 * type in angle brackets if they have none, so emphasis and struck words look like plain text
 * here.
 */
const inline = (tokens: readonly MarkdownInline[] = []): string =>
  tokens
    .map((token) => {
      if (token.type === 'strong') return `<b>${inline(token.tokens)}</b>`;
      if (token.type === 'codespan') return `<code>${token.text}</code>`;
      if (token.type === 'link') return `<a ${token.href}>${inline(token.tokens)}</a>`;
      return 'text' in token ? token.text : `<${token.type}>`;
    })
    .join('');

/** What a reader would see, in short. */
function seen(blocks: readonly MarkdownBlock[]): string {
  return blocks
    .map((block) => {
      if (block.type === 'list') {
        return `<ul>${block.items.map((item) => seen(item.tokens)).join('|')}</ul>`;
      }
      if (block.type === 'table') {
        return [block.header, ...block.rows]
          .map((row) => row.map((cell) => inline(cell.tokens)).join(','))
          .join('/');
      }
      if (block.type === 'code') return `<pre ${block.lang}>${block.text}</pre>`;
      if (block.type === 'blockMath') return `<math>${block.text}</math>`;
      if ('tokens' in block && block.tokens) return inline(block.tokens as MarkdownInline[]);
      // A block without text gives an empty string, which the filter drops, so blank lines between
      // blocks don't matter to a comparison.
      return 'text' in block ? block.text.trimEnd() : '';
    })
    .filter(Boolean)
    .join(' ');
}

describe('a text that ends in the middle of', () => {
  // Markup that has begun is shown as if it were closed, and half a closing sign is hidden: "a
  // **b*" reads as a bold b. A formula without its end shows as "…", while dollars that mean a
  // price stay as they are.
  test.each([
    ['bold words', 'a **b c', 'a <b>b c</b>'],
    ['the end of bold words', 'a **b*', 'a <b>b</b>'],
    ['code', 'a `b*', 'a <code>b*</code>'],
    ['a link', 'a [b](https://x', 'a b'],
    ['a mention', 'a @[Ann](ag', 'a @Ann'],
    ['a formula', 'a \\(b +', 'a …'],
    ['a formula on its own lines', 'a\n\n$$\nb\n+ c', 'a …'],
    ['nothing, behind a formula', 'a\n\n$$\nb\n+ c\n$$', 'a <math>b\n+ c</math>'],
    ['a price', 'for $5', 'for $5'],
    ['how dear places are', '- Joe ($$) in Rome\n- Ann', '<ul>Joe ($$) in Rome|Ann</ul>'],
    ['what follows code with a "\\["', '```sh\ngrep "\\[a"\n```\nb', '<pre sh>grep "\\[a"</pre> b'],
    ['words behind code that looks like a formula', 'a `\\[` b', 'a <code>\\[</code> b'],
    ['a name with underscores', 'a_b_', 'a_b_'],
    ['a list', '- a\n- ', '<ul>a</ul>'],
    ['what could become a heading above', 'a\n-', 'a'],
    ["a table's first row", '| a | b', 'a,b'],
    ["a table's second row", '| a | b |\n|--', 'a,b'],
    ['a fence', 'a\n```js\nb\n``', 'a <pre js>b</pre>'],
    ['the first card', 'a\n```vosel-cards\n{"kind":"task","items":[{"title":"b', 'a'],
  ])('%s', (_, text, expected) => {
    // The finished formula begins with the text of the case before it, so it goes on from that
    // draft, and its "…" has to give way to the formula.
    expect(seen(parseStreamingChatMarkdown(text))).toBe(expected);
  });

  test.each([
    ['the second card', ',{"title":"b'],
    ['the end of the cards', ']}\n``'],
  ])('%s has the first one already', (_, end) => {
    const text = `\`\`\`vosel-cards\n{"kind":"task","items":[{"title":"a"}${end}`;
    // The unfinished second card is left out and the brackets are closed, so the text is valid
    // JSON at either point.
    expect(parseStreamingChatMarkdown(text)).toMatchObject([
      { text: '{"kind":"task","items":[{"title":"a"}]}' },
    ]);
  });
});

test('a text reads the same however it arrives, and its blocks stay the same objects', () => {
  const text =
    '# A\n\nb @[Ann](agent:1)\n\n- c\n- **d**\n\n  e\n\n1. f\n\n|g|h|\n|-|-|\n|i|j|\n\n```\nk\n\nl\n```\n> m\n\n$$\nn\n$$\no';
  let previous: MarkdownBlock[] = [];
  for (let length = 1; length <= text.length; length++) {
    const blocks = parseStreamingChatMarkdown(text.slice(0, length));
    // The last block that isn't blank may still change with the next character; those before it
    // are settled. With no blocks yet this is -1, and the loop below does nothing.
    const lastBlock = previous.findLastIndex(({ type }) => type !== 'space');
    for (let index = 0; index < lastBlock; index++) expect(blocks[index]).toBe(previous[index]);
    previous = blocks;
  }
  const finished = parseFinishedChatMarkdown(text);
  // Here the last block counts too: parsing the whole text must hand back each object of the last
  // draft.
  expect(finished.map((block, index) => block === previous[index])).not.toContain(false);
  // The line break in front keeps this text from matching a cached result or a draft, so it is
  // parsed from nothing and shows what the growing text should have come to.
  expect(seen(finished)).toBe(seen(parseFinishedChatMarkdown(`\n${text}`)));
});

test('words become links once their address has come', () => {
  const text = 'a [b][1]\n\nc\n\n[1]: https://x.org';
  // These 11 characters end with "c", so the paragraph with "[b][1]" is settled before its address
  // is known. The finished text has a "def" block and therefore takes nothing from the draft.
  parseStreamingChatMarkdown(text.slice(0, 11));
  parseStreamingChatMarkdown(text);
  expect(seen(parseFinishedChatMarkdown(text))).toBe('a <a https://x.org>b</a> c');
});

test('what a list holds already stays the same object, too', () => {
  const itemsOf = ([list]: MarkdownBlock[]) => (list?.type === 'list' ? list.items : []);
  const before = itemsOf(parseStreamingChatMarkdown('- a\n- b\n- c'));
  const after = itemsOf(parseStreamingChatMarkdown('- a\n- b\n- c d'));
  // The second text goes on from the draft of the first. Only the item that grew from "c" to "c d"
  // may be a new object.
  expect(after.map((item, index) => item === before[index])).toEqual([true, true, false]);
});

test.each(['>', '[', '`a', '$a ', '**a ', '| a ', '\\['])(
  'thousands of "%s" hold nothing up while they arrive',
  (piece) => {
    const text = piece.repeat(20_000);
    const start = ownTime();
    parseStreamingChatMarkdown(text);
    // One more letter goes on from the draft just made, so the limit covers both the first parse
    // and the next step.
    parseStreamingChatMarkdown(`${text}a`);
    expect(ownTime() - start).toBeLessThan(1000);
  },
);

test.each([
  ['endless lists', '- a\n'.repeat(10_000)],
  ['endless formulas', '$a$ '.repeat(10_000)],
])('%s show their source', (_, text) => {
  const [first, ...others] = parseFinishedChatMarkdown(`a\n\n${text}`);
  // Blocks are joined with a blank, but the lists have line breaks between them, so their source
  // must come back as a single block. The paragraph before it is not affected.
  expect(seen(others)).toBe(text.trimEnd());
  expect(first?.raw).toBe('a');
});

// By the rules of CommonMark, stars between a punctuation mark and a letter don't close: in
// "**要点：**内容" the second pair would stay text.
test.each([
  ['a colon', '**要点：**内容', '<b>要点：</b>内容'],
  ['brackets', 'これは**「重要」**です', 'これは<b>「重要」</b>です'],
  ['a picture', '**완료 🚀**는', '<b>완료 🚀</b>는'],
  ['a formula', '**$a$（b）**は`**「c」**d`', '<b>a（b）</b>は<code>**「c」**d</code>'],
  ['what is multiplied', '长*(宽+高)*2', '长*(宽+高)*2'],
])('words without blanks are bold also beside %s', (_, text, expected) => {
  expect(seen(parseFinishedChatMarkdown(text))).toBe(expected);
  // The streaming parser adds up the lengths of raw to know where the settled text ends, so raw
  // must be the source to the letter.
  expect(parseFinishedChatMarkdown(text)[0]?.raw).toBe(text);
});

// A row with one string must come out unchanged. "\.ssh" keeps its backslash, though markdown
// would read an escaped dot, and "\\server" keeps both; in "C:\\me\\a" each pair becomes one.
test.each([
  ['9~12 Uhr, 13~18 Uhr'],
  ['~/a:~/b'],
  ['12*3*4=144'],
  ['2**3 or 2**4'],
  ['a/*.ts, b/**/*.ts or c/**/d'],
  ['src/__tests__/a.ts, __init__.py and a.__str__()'],
  ['C:\\me\\.ssh and \\\\server\\files\\_a'],
  ['C:\\\\me\\\\a', 'C:\\me\\a'],
  ['**a/** and b/*, c/*', '<b>a/</b> and b/*, c/*'],
])('no sign of "%s" is taken for markup', (text, expected = text) => {
  expect(seen(parseStreamingChatMarkdown(text))).toBe(expected);
  expect(seen(parseFinishedChatMarkdown(text))).toBe(expected);
});

test('a word between two tildes is struck', () => {
  const [paragraph] = parseFinishedChatMarkdown('for ~ten~ 5~9 or ~~two~~ weeks');
  // An empty object matches any token, but the number of tokens must be five, so "5~9" may not
  // split the text around it.
  expect(paragraph).toMatchObject({
    tokens: [{}, { type: 'del', raw: '~ten~' }, { text: ' 5~9 or ' }, { type: 'del' }, {}],
  });
});

test('texts and addresses are free of markup', () => {
  const text = 'a &amp; \\* `&amp;` [b](https://x.org/?a&amp;b) https://x.org/?a&amp;b';
  // "&amp;" is decoded in words and in the address of a written link, but stays as typed in code
  // and in a bare address.
  expect(seen(parseFinishedChatMarkdown(text))).toBe(
    'a & * <code>&amp;</code> <a https://x.org/?a&b>b</a> <a https://x.org/?a&amp;b>https://x.org/?a&amp;b</a>',
  );
});
