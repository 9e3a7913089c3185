/*
 * Checks which dollars and brackets count as a formula and which are money, variables, notes or
 * escaped signs. The inline cases compare the TeX inside, the block cases the source that is taken
 * up, and the last test the place where a search may begin.
 */
import { describe, expect, test } from 'vitest';
import { blockChatMath, chatMathStart, inlineChatMath } from './chat-math';

describe('a formula at the beginning of a text', () => {
  // With undefined, no formula may be found. "$5-$6" fails as a digit follows the second dollar,
  // "$5 or 10$" as a word stands between blanks, and "$HOME/$USER" as a slash stands before that
  // dollar and a letter behind it.
  test.each([
    ['dollars', '$a_1$ is', 'a_1'],
    ['dollars around an escaped one', '$a\\$b$', 'a\\$b'],
    ['money', '$5 and $6', undefined],
    ['money without blanks', '$5-$6', undefined],
    ['money with the sign on either side', '$5 or 10$', undefined],
    ['variables of a shell', '$HOME, and not $', undefined],
    ['variables without blanks', '$HOME/$USER', undefined],
    ['variables in small letters', '$user:$group', undefined],
    ['a number in a word', '$n$th', 'n'],
    ['a letter in an abbreviation', '$k$NN', 'k'],
    ['a few factors', '$2 ab$', '2 ab'],
    ['a dollar before a blank', '$ a$', undefined],
    ['two lines', '$a\nb$', undefined],
    ['parentheses', '\\(a + b\\) is', 'a + b'],
    ['a function in parentheses', '\\(gcd(a, b)\\)', 'gcd(a, b)'],
    ['parentheses that open twice', '\\(a \\(b\\)', undefined],
    ['words in escaped brackets', '\\[Image: logo\\]', undefined],
    ['the number of a source in escaped brackets', '\\[1\\]', undefined],
    ['the display style', '$$ x $$ is', 'x'],
    ['a star at the end', '$$ x^* $$', 'x^*'],
    ['words on lines of their own', '$$\ngcd(a, b)\n$$', 'gcd(a, b)'],
    ['words apart from their brackets', '\\[ gcd(a, b) \\]', 'gcd(a, b)'],
    ['nothing inside', '$$ $$', undefined],
    ['how dear two places are', '$$) or Ann’s ($$).', undefined],
    ['from how dear to how dear', '$$-$$$', undefined],
    ['how dear the first of two places is', '$$ and Ann’s $$', undefined],
  ])('%s', (_, source, tex) => {
    expect(inlineChatMath(source)?.tex).toBe(tex);
  });

  test.each([
    ['on its own lines', '$$\nx\n$$  \nis', '$$\nx\n$$'],
    ['indented', '  \\[ x \\]', '  \\[ x \\]'],
    ['before other words', '$$x$$ is', undefined],
    ['over a blank line', '$$\nx\n\ny$$', undefined],
  ])('%s', (_, source, raw) => {
    // The indent belongs to raw, but the blanks behind the closing sign don't.
    expect(blockChatMath(source)?.raw).toBe(raw);
  });
});

test('an escaped dollar begins no formula', () => {
  // The dollar at 3 has a backslash before it, so the one at 7 is the first that counts.
  expect(chatMathStart('a \\$ b $c$')).toBe(7);
  expect(chatMathStart('a \\$ b')).toBeUndefined();
});
