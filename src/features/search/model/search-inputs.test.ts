/*
 * Checks which filters remain for a server that lacks channels and file search, and when the hits
 * of one query key may stand in for another's.
 */
import { expect, test } from 'vitest';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { availableSearchFilters, keepsEarlierHits } from './search-inputs';

test('an older server has fewer kinds to look for', () => {
  expect(availableSearchFilters({ hasChannels: false, canSearchFiles: false })).toEqual([
    'all',
    'agents',
    'messages',
    'routines',
    'settings',
  ]);
});

const keyOf = (text: string, server = 's1', session = 1) =>
  queryKeys.messageSearch(['https://account.example', 'ada', session], server, text);

// Each earlier key is held against 'tea' on s1 in session 1. The last three rows have a text that
// would pass, 'te', so only the rest of the key turns them down.
test.each([
  ['a word that grows', keyOf('te'), true],
  ['a word that shrinks', keyOf('tea pot'), true],
  ['another word', keyOf('pot'), false],
  ['another server', keyOf('te', 's2'), false],
  ['another session', keyOf('te', 's1', 2), false],
  ['files', queryKeys.fileSearch(['https://account.example', 'ada', 1], 's1', 'te'), false],
])('hits stay on screen, or not, after %s', (_, earlier, stay) => {
  expect(keepsEarlierHits(earlier, keyOf('tea'))).toBe(stay);
});
