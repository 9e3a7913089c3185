/*
 * Checks the UUID guard on fresh random values and on near misses.
 */
import { expect, test } from 'vitest';
import { isUuidV4 } from './uuid';

// The list would turn into a matching text inside the pattern test; the string check refuses it
// first.
test.each([
  ['a random UUID', crypto.randomUUID(), true],
  ['capitals', crypto.randomUUID().toUpperCase(), true],
  ['a UUID of version 1', '6ba7b810-9dad-11d1-80b4-00c04fd430c8', false],
  ['a UUID with something behind it', `${crypto.randomUUID()}/..`, false],
  ['a list of one UUID', [crypto.randomUUID()], false],
])('%s', (_, value, accepted) => {
  expect(isUuidV4(value)).toBe(accepted);
});
