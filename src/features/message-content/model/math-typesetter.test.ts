/*
 * Typesets real formulas: ordinary ones must give a drawing, and those that are too large or too
 * slow must throw.
 */
import { expect, test } from 'vitest';
import { typesetMath } from './math-typesetter';

const line = (number: number) =>
  String.raw`x_{${number}} &= \frac{a_{${number}} + b}{\sqrt{c}} + \sum_{i=0}^{n} i^2`;
const lines = (count: number) =>
  `\\begin{aligned}${Array.from({ length: count }, (_, index) => line(index)).join('\\\\')}\\end{aligned}`;

// The rule of 1001em by 0.1em has a small area, so only the limit on a side stops it. Sixty rows
// of 50em by 1em stay within that limit, and exceed the one on the area instead.
test.each([
  ['twenty aligned lines', lines(20), true],
  ['a long line', 'a+'.repeat(200), true],
  ['a huge rule', String.raw`\rule{9999em}{9999em}`, false],
  ['a rule that is only wide', String.raw`\rule{1001em}{0.1em}`, false],
  ['a rule that only goes down', String.raw`\rule[-1001em]{0.1em}{1em}`, false],
  ['many pieces of some size', String.raw`\rule{50em}{1em}\\`.repeat(60), false],
  ['what takes seconds', lines(100), false],
])('a formula of %s', (_, tex, isDrawn) => {
  const draw = () => typesetMath(tex, true);
  if (!isDrawn) return expect(draw).toThrow();
  expect(draw().width).toBeGreaterThan(1);
  expect(draw().svg, 'React can draw all of it').not.toContain(' data-');
});
