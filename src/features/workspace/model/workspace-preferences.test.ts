/*
 * Checks how the choices for each server are read from and written to a store of texts. Here the
 * store is a map that outlives a single preferences object, so a second one made over it shows
 * what a restart would find. The tests also cover entries that cannot be read and a store that
 * refuses a write.
 */
import { expect, test } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { createWorkspacePreferences, WorkspacePreferencesError } from './workspace-preferences';

const API = 'https://account.example/v2';
const UNREADABLE = sourceText('error.remote.preferencesUnreadable');

function startStore(entry: string | null = null) {
  const entries = new Map<string, string>();
  const store = {
    // Until a key has been written, it answers with `entry`, whichever key it is.
    get: (key: string) => entries.get(key) ?? entry,
    set: (key: string, text: string) => void entries.set(key, text),
  };
  return { entries, store, preferences: createWorkspacePreferences(API, 'kim', store) };
}

test('a server starts without choices, and keeps what is written', () => {
  const { entries, store, preferences } = startStore();
  const first = preferences.read('s1');
  expect(first).toEqual({ hidden: [], pinned: [] });
  // The same object, not just an equal one, and reading alone has written nothing.
  expect(preferences.read('s1')).toBe(first);
  expect(entries.size).toBe(0);

  const chosen = { hidden: ['a1'], pinned: [], pinnedChannels: [] };
  preferences.write('s1', chosen);
  expect(preferences.read('s1')).toBe(chosen);
  expect([...entries.values()]).toEqual([
    '{"version":1,"hidden":["a1"],"pinned":[],"pinnedChannels":[]}',
  ]);
  // Also after a restart, and only for this account and server.
  expect(createWorkspacePreferences(API, 'kim', store).read('s1')).toStrictEqual(chosen);
  // Another user, another address and another server each miss the entry and get the empty
  // choices.
  for (const other of [
    createWorkspacePreferences(API, 'lee', store).read('s1'),
    createWorkspacePreferences('https://account.example:8443', 'kim', store).read('s1'),
    preferences.read('s2'),
  ]) {
    expect(other).toEqual(first);
  }
});

test.each([
  ['{"version":2,"hidden":[],"pinned":[]}', UNREADABLE],
  ['{"version":1,"hidden":[7],"pinned":[]}', UNREADABLE],
  ['{"version":1,"hidden":[],"pinned":[],"hiddenChannels":null}', UNREADABLE],
  ['{', expect.stringContaining('JSON')],
])('%s cannot be read until it is replaced', (entry, message) => {
  const { preferences } = startStore(entry);
  // Reads twice, since a failed read must not leave empty choices behind for the next one to
  // return.
  for (const _ of [1, 2]) {
    expect(() => preferences.read('s1')).toThrow(expect.objectContaining({ message }));
  }
  preferences.write('s1', { hidden: [], pinned: ['a1'] });
  expect(preferences.read('s1').pinned).toEqual(['a1']);
});

test('a store that fails changes nothing', () => {
  const fail = () => {
    // A bare string instead of an `Error`: its text must still become the message.
    throw 'locked';
  };
  const preferences = createWorkspacePreferences(API, 'kim', { get: () => null, set: fail });
  const before = preferences.read('s1');
  expect(() => preferences.write('s1', { hidden: ['a1'], pinned: [] })).toThrow(
    new WorkspacePreferencesError({ message: 'locked' }),
  );
  // The new choices must not be held before the store has taken them, or this read would return
  // them.
  expect(preferences.read('s1')).toBe(before);
});
