/*
 * Checks the path from a fence's text to coloured tokens: the choice of language, the tokens
 * themselves, the limits beyond which code stays plain, and the cache. The rule behind most cases
 * is that the tokens joined together give the code again, whatever the language or the length.
 */
import { describe, expect, test } from 'vitest';
import { ownTime } from '../../../../dev/own-time';
import { cachedHighlight, highlightCode } from './code-highlight';
import { CODE_LANGUAGES, codeLanguage } from './code-languages';

describe('the language behind a fence', () => {
  // "constructor" stands for names that every object inherits, which mustn't pass for an alias.
  // "perl" is shown as "pl" because that language has no label of its own.
  test.each([
    ['TypeScript title="a"', 'ts', 'TypeScript'],
    ['kotlin', 'plain', 'kotlin'],
    ['constructor', 'plain', 'constructor'],
    ['  ', 'plain', 'Code'],
    ['text', 'plain', 'text'],
    ['perl', 'pl', 'pl'],
  ])('%s', (info, language, label) => {
    expect(codeLanguage(info)).toEqual({ language, label });
  });
});

describe('the colours of code', () => {
  test.each(CODE_LANGUAGES)('%s gives back the whole text', async (language) => {
    const code = '# a\n<b c="d">{1: "\\n"}</b> // e\n-\n+ `f` [g](h) *i*\n```js\nlet j;\n```\n';
    const tokens = await highlightCode(code, language);
    expect(tokens.map(({ text }) => text).join('')).toBe(code);
    for (const { text, offset } of tokens) expect(code.startsWith(text, offset)).toBe(true);
  });

  test('a long text is coloured in parts, without a word lost', async () => {
    // Three blocks of 11,701 characters make 35,103: below the limit for plain text, but far above
    // one part. A cut within a "let" would spoil the count of 3 × 900 keywords.
    const code = `${'let a = "b";\n'.repeat(900)}\n`.repeat(3);
    const tokens = await highlightCode(code, 'js');
    expect(tokens.map(({ text }) => text).join('')).toBe(code);
    expect(tokens.filter(({ type }) => type === 'kwd')).toHaveLength(2700);
    // A token near the end shows that offsets run on from part to part and don't begin again at 0.
    const last = tokens.at(-2);
    expect(code.startsWith(last?.text ?? '?', last?.offset)).toBe(true);
  });

  // Each of them took seconds, if not for ever.
  test.each([
    ['a tag without its end', 'html', `<input\n${'    disabled\n'.repeat(30)}`],
    ['tags without their ends', 'html', '<a b="c '.repeat(1200)],
    ['a wide gap', 'js', `let a =${'\n'.repeat(9000)}1;`],
    ['brackets without their ends', 'regex', '@[)'.repeat(600)],
  ])('%s holds nobody up', async (_, language, code) => {
    // Not all rows reach the slow patterns: the tags are one line of 9600 characters, which comes
    // back plain at once, and the wide gap makes its part plain. The other two are really
    // tokenized.
    const start = ownTime();
    const tokens = await highlightCode(code, language);
    expect(ownTime() - start).toBeLessThan(2000);
    expect(tokens.map(({ text }) => text).join('')).toBe(code);
  });

  test('a tag keeps its colours, whatever blanks and quotes it has', async () => {
    const code = `<input disabled value = "a b" size=3 name='' on />`;
    const tokens = await highlightCode(code, 'html');
    const coloured = (type: string) =>
      tokens.filter((token) => token.type === type).map(({ text }) => text);
    expect(coloured('class')).toEqual(['disabled', 'value', 'size', 'name', 'on']);
    expect(coloured('str')).toEqual([' "a b"', '3', `''`]);
  });

  test('keywords and texts have theirs', async () => {
    expect(await highlightCode("let a = 'b';", 'js')).toEqual(
      expect.arrayContaining([
        { text: 'let', type: 'kwd', offset: 0 },
        { text: "'b'", type: 'str', offset: 8 },
      ]),
    );
  });

  // The first text has exactly 50,000 characters, which is still allowed, so its line of more than
  // 2000 decides. The second has short lines but 70,000 characters.
  test.each([
    ['one long line', 'a '.repeat(25_000)],
    ['very many lines', 'let a;\n'.repeat(10_000)],
  ])('%s stays plain', async (_, code) => {
    expect(await highlightCode(code, 'js')).toEqual([{ text: code, offset: 0 }]);
  });

  test('are remembered for the latest texts, when asked to', async () => {
    await highlightCode('ls', 'sh');
    // Without the third argument nothing is stored. Asking with "bash" for what was coloured as
    // "sh" works further down because both lead to the same key.
    expect(cachedHighlight('ls', 'bash')).toBeUndefined();
    for (let index = 0; index < 100; index++) await highlightCode(`ls ${index}`, 'sh', true);
    // The cache is now full with its 100 entries. This look-up also renews "ls 0", so the next new
    // text pushes out "ls 1" instead.
    expect(cachedHighlight('ls 0', 'bash')).toBeDefined();
    await highlightCode('one more', 'sh', true);
    expect(cachedHighlight('ls 0', 'bash')).toBeDefined();
    expect(cachedHighlight('ls 1', 'bash')).toBeUndefined();
  });
});
