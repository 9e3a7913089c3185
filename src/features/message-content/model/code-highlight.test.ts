import { describe, expect, test } from 'vitest';
import { cachedHighlight, highlightCode } from './code-highlight';
import { CODE_LANGUAGES, codeLanguage } from './code-languages';

describe('the language behind a fence', () => {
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
    const code = `${'let a = "b";\n'.repeat(900)}\n`.repeat(3);
    const tokens = await highlightCode(code, 'js');
    expect(tokens.map(({ text }) => text).join('')).toBe(code);
    expect(tokens.filter(({ type }) => type === 'kwd')).toHaveLength(2700);
    const last = tokens.at(-2);
    expect(code.startsWith(last?.text ?? '?', last?.offset)).toBe(true);
  });

  test('keywords and texts have theirs', async () => {
    expect(await highlightCode("let a = 'b';", 'js')).toEqual(
      expect.arrayContaining([
        { text: 'let', type: 'kwd', offset: 0 },
        { text: "'b'", type: 'str', offset: 8 },
      ]),
    );
  });

  test.each([
    ['one long line', 'a '.repeat(25_000)],
    ['very many lines', 'let a;\n'.repeat(10_000)],
  ])('%s stays plain', async (_, code) => {
    expect(await highlightCode(code, 'js')).toEqual([{ text: code, offset: 0 }]);
  });

  test('are remembered for the latest texts, when asked to', async () => {
    await highlightCode('ls', 'sh');
    expect(cachedHighlight('ls', 'bash')).toBeUndefined();
    for (let index = 0; index < 100; index++) await highlightCode(`ls ${index}`, 'sh', true);
    expect(cachedHighlight('ls 0', 'bash')).toBeDefined();
    await highlightCode('one more', 'sh', true);
    expect(cachedHighlight('ls 0', 'bash')).toBeDefined();
    expect(cachedHighlight('ls 1', 'bash')).toBeUndefined();
  });
});
