/*
 * Pins down how typed amounts and percentages become settings and how settings become texts again.
 * The tables cover the limits of each parser, and the later tests run whole drafts through both
 * directions.
 */
import { expect, test } from 'vitest';
import { createFormat } from '#/i18n/formats';
import { centsOf, percentOf, spendCapDraft, spendCapSettings } from './spend-cap-form';

const format = createFormat('en');

// "1.15" guards the rounding, since 1.15 * 100 falls just below 115 in floating point.
// "1000000.01" has a permitted form and fails only for lying above the highest cap.
test.each([
  ['12,5', 1250],
  [' 12.50 ', 1250],
  ['1.15', 115],
  ['1000000', 100_000_000],
  ['1000000.01', null],
  ['12.505', null],
  ['1,000.00', null],
  ['1e3', null],
  ['-5', null],
  ['0.00', null],
  ['', null],
])('"%s" dollars are %s cents', (amount, cents) => {
  expect(centsOf(amount)).toBe(cents);
});

test.each([
  ['05', 5],
  ['99', 99],
  ['0', null],
  ['100', null],
  ['5%', null],
])('a warning at "%s" is one at %s percent', (warn, percent) => {
  expect(percentOf(warn)).toBe(percent);
});

test('without a cap, the rest is kept; with one, it needs an amount', () => {
  const draft = spendCapDraft({ capCents: 1250, warnAtPercent: 70, hardStop: true }, format);
  expect(draft.cap.amount).toBe('12.50');
  const without = { capCents: null, warnAtPercent: 70, hardStop: true };
  expect(spendCapSettings({ ...draft, cap: { ...draft.cap, isOn: false } })).toEqual(without);
  expect(
    spendCapSettings({ ...spendCapDraft(without, format), cap: { isOn: true, amount: '' } }),
  ).toBe(null);
});

// The decimal sign follows the locale, so the German text with its comma must parse back to the
// same cents.
test.each([
  ['en', '1234.50'],
  ['de', '1234,50'],
])('in %s, a cap stands in its field as %s', (locale, amount) => {
  const settings = { capCents: 123_450, warnAtPercent: 70, hardStop: true };
  const draft = spendCapDraft(settings, createFormat(locale));
  expect(draft.cap.amount).toBe(amount);
  expect(spendCapSettings(draft)).toEqual(settings);
});

// The held settings are passed as second argument; without them "100" would give null.
test('a warning that was set elsewhere to 100 percent does not hold up other changes', () => {
  const held = { capCents: 1250, warnAtPercent: 100, hardStop: false };
  const draft = { ...spendCapDraft(held, format), hardStop: true };
  expect(spendCapSettings(draft, held)).toEqual({ ...held, hardStop: true });
});
