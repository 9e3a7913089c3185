/*
 * Checks the basic guards at their edges: the last value that passes beside the first that fails,
 * and values of a kind that could be mistaken for the right one. The guards run while the table is
 * built, so each test only compares a finished answer with the expected one.
 */
import { expect, test } from 'vitest';
import { INPUT_LIMITS } from './input-limits';
import {
  GITHUB_REPOSITORY_NAME_PATTERN,
  integerInRange,
  isBoundedString,
  isDynamicRecord,
  isFiniteNumber,
  isHttpsUrl,
  isIdentifier,
  isNullableBoundedString,
  isOneOf,
  isRequestId,
} from './value-guards';

/**
 * Built from the limit itself, so the rows for the longest id and for one character more follow
 * when the limit changes.
 */
const longestId = 'a'.repeat(INPUT_LIMITS.identifier);

// Lengths count UTF-16 code units, which is why one emoji exceeds a bound of 1. 2 ** 53 is one
// above the largest safe integer, so a request id of that value could stand for two different
// numbers. "..." passes as an id because only "." and ".." have a meaning in a path. The list
// holding an address would read as that address once turned into text, so the string check has to
// come before the parsing.
test.each<[string, boolean, boolean]>([
  ['a list is no record', isDynamicRecord([]), false],
  ['null is no record', isDynamicRecord(null), false],
  ['a record without prototype is a record', isDynamicRecord(Object.create(null)), true],

  ['the longest id', isIdentifier(longestId), true],
  ['an id one character longer', isIdentifier(`${longestId}a`), false],
  ['an empty id', isIdentifier(''), false],
  ['an id that stays on its path', isIdentifier('.'), false],
  ['an id that leaves its path', isIdentifier('..'), false],
  ['an id of more dots is an ordinary segment', isIdentifier('...'), true],

  ['an emoji is two characters', isBoundedString('🙂', 1), false],
  ['an empty text is within any bound', isBoundedString('', 0), true],
  ['a nullable text may be null', isNullableBoundedString(null, 5), true],
  ['a nullable text may not be absent', isNullableBoundedString(undefined, 5), false],

  ['the upper bound is inclusive', integerInRange(59, 0, 59), true],
  ['a fraction is no integer', integerInRange(0.5, 0, 59), false],
  ['a number written as text is no number', integerInRange('5', 0, 59), false],
  ['infinity is not finite', isFiniteNumber(Number.POSITIVE_INFINITY), false],

  ['a request id may be a negative number', isRequestId(-1), true],
  ['a request id is exact', isRequestId(2 ** 53), false],
  ['a request id of 160 characters', isRequestId('r'.repeat(160)), true],
  ['a request id of 161 characters', isRequestId('r'.repeat(161)), false],
  ['an empty request id', isRequestId(''), false],

  ['a list of texts is compared exactly', isOneOf(['queue', 'steer'], 'Queue'), false],
  ['a list of numbers holds no text', isOneOf([0, 30], '30'), false],

  ['an https address', isHttpsUrl('https://example.com/device?code=1'), true],
  ['an http address', isHttpsUrl('http://example.com'), false],
  ['a relative address', isHttpsUrl('/device'), false],
  ['a list that reads as an address', isHttpsUrl(['https://example.com']), false],

  ['a repository name', GITHUB_REPOSITORY_NAME_PATTERN.test('octo-org/hello.world_2'), true],
  ['a dotted repository', GITHUB_REPOSITORY_NAME_PATTERN.test('octo-org/.github'), true],
  ['a repository that leaves its path', GITHUB_REPOSITORY_NAME_PATTERN.test('octo/..'), false],
  ['a repository with a further path', GITHUB_REPOSITORY_NAME_PATTERN.test('a/b/c'), false],
])('%s', (_, answer, expected) => {
  expect(answer).toBe(expected);
});
