/*
 * Checks by id which update is chosen: fetched code wins over a newer store version, and an equal
 * or unknown installed version gives undefined, since a null result has no id.
 */
import { expect, test } from 'vitest';
import { availableUpdate } from './app-update';

const versions = { latestVersion: '2.4', installedVersion: '2.3.9' };

test.each([
  ['a newer version', { fetchedCode: null, ...versions }, 'store:2.4'],
  ['code that waits goes before it', { fetchedCode: 'a1', ...versions }, 'ota:a1'],
  [
    'the version that is installed',
    { ...versions, fetchedCode: null, latestVersion: '2.3.9' },
    undefined,
  ],
  [
    'no version to compare with',
    { ...versions, fetchedCode: null, installedVersion: null },
    undefined,
  ],
])('%s', (_, available, id) => {
  expect(availableUpdate(available)?.id).toBe(id);
});
