/*
 * Checks the list of time zones, the search in it and the shown names, with a replaced `Intl`
 * where the phone's own list matters.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { knownTimeZones, matchTimeZones, timeZoneLabel } from './time-zones';

afterEach(() => vi.unstubAllGlobals());

// The 65 are the 64 built-in zones and UTC, which is put in front.
test.each([
  ['a phone that lists its own', () => ['Asia/Tokyo', 'UTC'], ['UTC', 'Asia/Tokyo'], 2],
  ['one that has none to list', () => [], ['UTC', 'Africa/Cairo'], 65],
  ['one that can’t list them', undefined, ['UTC', 'Africa/Cairo'], 65],
])('%s', (_, supportedValuesOf, first, count) => {
  vi.stubGlobal('Intl', { ...Intl, supportedValuesOf });
  const zones = knownTimeZones();
  expect(zones.slice(0, 2)).toEqual(first);
  expect(new Set(zones).size).toBe(count);
});

const ZONES = ['UTC', 'America/New_York', 'America/Sao_Paulo', 'Asia/Tokyo'];

// "o" is in Tokyo too, but the limit of 2 cuts it off. " _ " turns into blanks only, so no word is
// left and nothing is found.
test.each([
  ['york new', ['America/New_York']],
  ['AMERICA/new_', ['America/New_York']],
  ['o', ['America/New_York', 'America/Sao_Paulo']],
  ['berlin', []],
  [' _ ', []],
])('a search for "%s"', (search, found) => {
  expect(matchTimeZones(ZONES, search, 2)).toEqual(found);
});

test('a name is shown without its underscores', () => {
  expect(timeZoneLabel('America/Argentina/Buenos_Aires')).toBe('America/Argentina/Buenos Aires');
});
