/*
 * Gives both functions the possible outcomes of adding or excluding a folder and compares the
 * beginnings of the English sentences. Success has to give null.
 */
import { expect, test } from 'vitest';
import { exclusionRefusal, folderRefusal } from './folder-refusals';

const list = { workspace: '/w', shared: '/s', folders: [], excluded: [] };
/**
 * Sentences show only the last part of a path, here Notes, and mira for its parent.
 */
const path = '/home/mira/Notes';
const covered = (reason: 'already-added' | 'in-workspace' | 'in-shared' | 'in-folder') => ({
  outcome: 'covered',
  coverage: { reason, folder: '/home/mira' },
});

test.each([
  ['added', { outcome: 'added' }, null],
  ['added before', covered('already-added'), 'Notes is already one of the added folders.'],
  ['in the workspace', covered('in-workspace'), 'Notes is in the workspace, so Ada'],
  ['in the shared folder', covered('in-shared'), 'Notes is in the shared folder, so Ada'],
  ['in another one', covered('in-folder'), 'Notes is in mira, so Ada'],
  ['one too many', { outcome: 'refused', refusal: 'limit' }, 'An agent can have up to 100 added'],
  ['protected', { outcome: 'refused', refusal: 'protected' }, 'The server keeps agents out of No'],
  ['gone', { outcome: 'refused', refusal: 'missing' }, 'Notes no longer exists.'],
])('a folder to add: %s', (_, change, expected) => {
  const text = folderRefusal({ list, path, ...change }, 'Ada');
  // The expected text sets how much is compared, so a row may stop in mid-sentence. Where null is
  // expected the whole text is kept, and an unwanted sentence fails.
  expect(text?.slice(0, expected?.length) ?? null).toBe(expected);
});

// Being covered by the same path means excluded before; by another path, lying inside that folder.
// The last row has no refusal and gets the fallback sentence.
test.each([
  ['excluded', { outcome: 'excluded' }, null],
  ['excluded before', { outcome: 'covered', folder: path }, 'Notes is already excluded.'],
  ['in another one', { outcome: 'covered', folder: '/home/mira' }, 'Notes is in mira, which'],
  ['one too many', { outcome: 'refused', refusal: 'limit' }, 'You can exclude up to 100 folders.'],
  ['out of reach', { outcome: 'refused', refusal: 'outside' }, 'Ada can’t use Notes anyway'],
  ['a whole place', { outcome: 'refused', refusal: 'root' }, 'You can’t exclude all of Notes.'],
  ['gone', { outcome: 'refused' }, 'Notes no longer exists.'],
])('a folder to exclude: %s', (_, change, expected) => {
  const text = exclusionRefusal({ list, path, ...change }, 'Ada');
  expect(text?.slice(0, expected?.length) ?? null).toBe(expected);
});
