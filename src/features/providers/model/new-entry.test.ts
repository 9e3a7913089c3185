/*
 * Checks that adding to a shared list never replaces what others have added, and leaves one entry
 * of one's own even when answers get lost. The fake server can be told how its next answers go,
 * and the tests look at what it holds afterwards.
 */
import { expect, test } from 'vitest';
import { TransportError } from '#/team-client/links/transport-error';
import { type EntryList, newEntry } from './new-entry';

type Item = { id: string; from: string };

/** A server whose list takes whatever comes, and whose answers can get lost. */
function server(...others: Item[]) {
  const held = new Map(others.map((item) => [item.id, item]));
  const next = { answer: 'comes' as 'comes' | 'is lost' | 'refuses', canRead: true };
  const list: EntryList<Item, Item> = {
    async read() {
      if (!next.canRead) throw new TransportError('timeout', 'Nothing came.');
      return [...held.values()];
    },
    async save(item) {
      // Refused before anything is stored. A lost answer, below, comes after storing: the caller
      // sees a failure though the entry is there.
      if (next.answer === 'refuses') throw new TransportError('http', 'No.', { status: 400 });
      held.set(item.id, item);
      if (next.answer === 'is lost') throw new TransportError('timeout', 'Nothing came.');
      return [...held.values()];
    },
    async remove(id) {
      held.delete(id);
      return [...held.values()];
    },
    texts: {
      loadFailed: 'mobile.server.customAgents.loadFailed',
      idTaken: 'mobile.server.customAgents.idTaken',
    },
  };
  return { list, next, held };
}
/**
 * Both have the id 'a', so only 'from' shows whose entry is held.
 */
const theirs = { id: 'a', from: 'others' };
const mine = { id: 'a', from: 'me' };

test('nothing takes the place of what others have added, also while the list can’t be read', async () => {
  const { list, next, held } = server(theirs);
  const entry = newEntry<Item, Item>();
  await expect(entry.add(list, mine)).rejects.toThrow('“a” is already in use.');
  next.canRead = false;
  // 'b' is free, but without a list nobody can know that, so nothing is sent.
  await expect(entry.add(list, { ...mine, id: 'b' })).rejects.toThrow('Could not load');
  expect([...held.values()]).toEqual([theirs]);
});

test('after a lost answer, it is there once, under the id that was chosen last', async () => {
  const { list, next, held } = server();
  const entry = newEntry<Item, Item>();
  next.answer = 'is lost';
  await expect(entry.add(list, mine)).rejects.toThrow();
  expect(await entry.isAdded(list, mine)).toBe(true);
  next.answer = 'comes';
  // 'a' is now in the list, yet passes as this entry's own, since it was sent before. The next
  // call saves 'b' and then removes 'a'.
  await entry.add(list, mine);
  await entry.add(list, { ...mine, id: 'b' });
  expect([...held.keys()]).toEqual(['b']);
  expect(await entry.isAdded(list, mine)).toBe(false);
});

test('an id that was refused belongs to whoever takes it next', async () => {
  const { list, next, held } = server();
  const entry = newEntry<Item, Item>();
  next.answer = 'refuses';
  // Status 400 settles that nothing was saved, so 'a' is forgotten as an own id. Otherwise the
  // second add would overwrite theirs.
  await expect(entry.add(list, mine)).rejects.toThrow('No.');
  held.set(theirs.id, theirs);
  next.answer = 'comes';
  await expect(entry.add(list, mine)).rejects.toThrow('already in use');
});
