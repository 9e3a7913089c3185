import { expect, test } from 'vitest';
import { centsOf, percentOf, spendCapDraft, spendCapSettings } from './spend-cap-form';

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
  const draft = spendCapDraft({ capCents: 1250, warnAtPercent: 70, hardStop: true });
  expect(draft.cap.amount).toBe('12.50');
  const without = { capCents: null, warnAtPercent: 70, hardStop: true };
  expect(spendCapSettings({ ...draft, cap: { ...draft.cap, isOn: false } })).toEqual(without);
  expect(spendCapSettings({ ...spendCapDraft(without), cap: { isOn: true, amount: '' } })).toBe(
    null,
  );
});

test('a warning that was set elsewhere to 100 percent does not hold up other changes', () => {
  const held = { capCents: 1250, warnAtPercent: 100, hardStop: false };
  const draft = { ...spendCapDraft(held), hardStop: true };
  expect(spendCapSettings(draft, held)).toEqual({ ...held, hardStop: true });
});
