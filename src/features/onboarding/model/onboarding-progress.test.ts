/*
 * Checks that decoding keeps only the strings of a JSON array, and otherwise gives none.
 */
import { expect, test } from 'vitest';
import { decodeOnboardingProgress } from './onboarding-progress';

test.each([
  [null, []],
  ['{"0":"ada"}', []],
  ['["ada",1,"ben"]', ['ada', 'ben']],
])('of %s, the names are kept', (text, expected) => {
  expect(decodeOnboardingProgress(text)).toEqual(expected);
});
