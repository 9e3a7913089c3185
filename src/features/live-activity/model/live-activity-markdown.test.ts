/*
 * Tests how a message becomes one line of reduced markdown. The first table covers the conversion,
 * the second the cutting to a budget, and the third the running time on texts that open something
 * again and again without closing it.
 */
import { expect, test } from 'vitest';
import { ownTime } from '../../../../dev/own-time';
import { liveActivityMarkdown } from './live-activity-markdown';

// The budget of 100 is wider than each of these lines, so nothing is cut and only the conversion
// shows.
test.each([
  ['a heading', '# The **whole** plan ##', '**The whole plan**'],
  ['lists', '- [x] done\r\n- [ ] open\n+ more\n1. one', '☑ done ☐ open • more 1. one'],
  ['a quote', '> quoted', 'quoted'],
  ['a table', '| a | b |\n| :--- | -: |\n| 1 |  | 2 |', 'a · b 1 · 2'],
  ['a divider', 'one\n\n* * *\ntwo', 'one two'],
  ['code', '```ts\nconst a;\n\n  a = 1;\n```', '`const a; a = 1;`'],
  ['code with a backtick', '~~~\na`b\n~~~', '`` a`b ``'],
  ['code that is still being written', 'see\n```\n**a', 'see `**a`'],
  ['a formula as a block', '```math\nx^2 \\in [0,1]\n```', 'x² ∈ \\[0,1\\]'],
  ['formulas and money', '$x_i$ for $5 and $6, $$\ny\n$$', 'xᵢ for $5 and $6, y'],
  ['links and pictures', '[a](b) ![c](d) ![](e) <https://f.g>', 'a c https://f.g'],
  ['an address with parentheses', '[a](b_(c)) ![d](e_(f)_g) (h)', 'a d (h)'],
  ['the number of a source', 'so [\\[1\\]](b) ![\\[sic\\]](c)', 'so \\[1\\] \\[sic\\]'],
  ['escaped brackets', 'See \\[Image: logo\\]', 'See \\[Image: logo\\]'],
  ['a link to a file', 'in [`a_b.ts`](/x/a_b.ts)', 'in `a_b.ts`'],
  ['tags', '<b>one</b><br/>two, 1 < 2', 'one two, 1 < 2'],
  ['underscores', '__bold__ snake__case __ x', '**bold** snake__case __ x'],
  ['code keeps its signs', '`<b> [a](b) $x$` ~~old~~', '`<b> [a](b) $x$` ~~old~~'],
  ['backticks that close nothing', 'a ``` b', 'a \\`\\`\\` b'],
  ['backticks that a shorter run closes', '```a``', '\\```a``'],
  ['blanks', ' \n\t ', ''],
])('%s', (_, text, line) => {
  expect(liveActivityMarkdown(text, 100)).toBe(line);
});

// Marks cost nothing and the ellipsis costs one character. With a budget of 4, `**abcdef**` keeps
// 3 letters, then the ellipsis, then the closing mark. With 5, the code case has room for 4: `a`,
// a blank and `co`, and the ellipsis stands behind the closing backtick.
test.each([
  ['what fits stays whole', '**abcd**', 4, '**abcd**'],
  ['open marks are closed', '**abcdef**', 4, '**abc…**'],
  ['in their order', '**a *b ~~cdef~~***', 6, '**a *b ~~c…~~***'],
  ['no blank before the ellipsis', 'abc def', 5, 'abc…'],
  ['within code', '**a `codecode`** b', 5, '**a `co`…**'],
  ['a sign is one character', '😀😀😀', 2, '😀…'],
  ['escaped signs are seen', '\\*\\*\\*', 2, '\\*…'],
])('too long: %s', (_, text, budget, line) => {
  expect(liveActivityMarkdown(text, budget)).toBe(line);
});

test.each([
  ' ',
  '<',
  '[',
  '*',
  '`',
  '"',
  '$',
  '_',
  '![',
  '[a](',
  '<br',
  '<a',
  '> ',
  '`a',
  '|-',
  '\\(',
  '\\]',
])('a text full of %j is read once', (sign) => {
  const started = ownTime();
  // `repeat` drops the fraction, so `<br` comes 33,333 times. The final `>` matters: tags are
  // searched only up to the last one, and without it most of these texts would skip that search.
  liveActivityMarkdown(`x ${sign.repeat(100_000 / sign.length)}>`, 180);
  expect(ownTime() - started).toBeLessThan(2000);
});
