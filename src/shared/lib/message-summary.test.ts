/*
 * Checks where a summary of 20 characters is cut, and that long runs of signs don't slow it down.
 */
import { expect, test } from 'vitest';
import { messageSummary } from './message-summary';

// In the second row the 21st character lies in "passed", so the cut goes back to the blank at 18.
// Without blanks it would have to go back 21, more than the 20 allowed, so it falls at 20.
test.each([
  ['a short text stays', 'Done.', 'Done.'],
  ['a cut ends with a whole word', 'All the tests have passed by now', 'All the tests have…'],
  ['a text without blanks is cut anywhere', '長'.repeat(30), `${'長'.repeat(20)}…`],
  [
    'the target of a link does not count',
    'See [it](https://a.example/b/c) now',
    'See [it](https://a.example/b/c) now',
  ],
  ['code is left out as a whole', 'You can run `npm run build` now', 'You can run…'],
  [
    'code that comes first is kept as a whole',
    '`npm run build -- --all` now',
    '`npm run build -- --all`…',
  ],
  ['a table keeps no half of a line', '| Name | Price |\n|---|---|\n| a | b |', '| Name | Price…'],
  ['a formula is kept as a whole', 'Or $$\na + b + c + d\n$$ or else', 'Or…'],
  ['a secret is shown as dots', 'It is [redacted].', 'It is •••.'],
])('%s', (_, text, summary) => {
  expect(messageSummary(text, 20)).toBe(summary);
});

// Signs that could open a piece but never close one, and blanks: searching the whole rest from
// each would take time that grows with the square of the length.
test.each([' ', '[', '`', '$', '**a', '![a]('])('100,000 times "%s" take no time', (sign) => {
  const start = performance.now();
  messageSummary(`a${sign.repeat(100_000)}b`, 100);
  expect(performance.now() - start).toBeLessThan(1000);
});
