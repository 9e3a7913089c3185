/*
 * Pins down the limits of the duration text: where rounding moves it to the next unit, and which
 * times give none.
 */
import { expect, test } from 'vitest';
import { mobileTranslateFor } from '#/i18n/mobile-translate';
import { formatRunDuration } from './run-duration';

const START = '2027-01-01T08:00:00.000Z';
/**
 * Takes fractions and negative numbers: after(-0.5) is half a second before START.
 */
const after = (seconds: number) => new Date(Date.parse(START) + seconds * 1000).toISOString();

test.each([
  ['still running', null, null],
  ['an end that is no time', 'soon', null],
  ['an end just before the start', after(-0.5), '0s'],
  ['an end before the start', after(-0.6), null],
  ['seconds', after(59.4), '59s'],
  ['rounded up to a minute', after(59.5), '1m 0s'],
  ['minutes', after(59 * 60 + 59.4), '59m 59s'],
  ['rounded up to an hour', after(59 * 60 + 59.5), '1h 0m'],
  ['more than a day', after(25 * 3600), '25h 0m'],
])('%s', (_, end, text) => {
  expect(formatRunDuration(START, end, mobileTranslateFor('en'))).toBe(text);
});
