/*
 * Checks that entries under the store's default options move to the app's own options, and that
 * operations on one key don't overtake each other.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { deleteItemAsync, getItem, getItemAsync, setItem, setItemAsync } from './keychain-storage';
import { secureStore } from './secure-store';
import { AFTER_FIRST_UNLOCK_KEYCHAIN } from './storage-keys';

const KEY = 'key';
const earlier = () => secureStore.getItem(KEY);
const own = () => secureStore.getItem(KEY, AFTER_FIRST_UNLOCK_KEYCHAIN);

beforeEach(async () => {
  // Clears the key under both options, so no test finds what another left.
  await deleteItemAsync(KEY);
});

test.each([
  ['read', async () => getItemAsync(KEY)],
  ['read at once', async () => getItem(KEY)],
])('an entry of an earlier version moves when it is %s', async (_, read) => {
  secureStore.setItem(KEY, 'old');
  expect(await read()).toBe('old');
  // `getItem` deletes the old entry without waiting for it, so the check repeats until that is
  // done.
  await vi.waitFor(() => expect([own(), earlier()]).toEqual(['old', null]));
});

test.each([
  ['written', () => setItemAsync(KEY, 'new'), 'new'],
  ['written at once', async () => setItem(KEY, 'new'), 'new'],
  ['deleted', () => deleteItemAsync(KEY), null],
])('nothing of an earlier version comes back once the key is %s', async (_, change, expected) => {
  secureStore.setItem(KEY, 'old');
  await change();
  expect(await getItemAsync(KEY)).toBe(expected);
  await vi.waitFor(() => expect(earlier()).toBeNull());
});

test('operations on one key keep their order, also after one that fails', async () => {
  secureStore.setItem(KEY, 'old');
  // Only the first write fails, which is the one of the move. The old entry is then still there,
  // and the three queued writes run in order: "c" comes last and stays, and the old entry is
  // deleted.
  vi.spyOn(secureStore, 'setItemAsync').mockRejectedValueOnce(new Error('The phone is locked.'));
  const move = getItemAsync(KEY);
  const writes = ['a', 'b', 'c'].map((text) => setItemAsync(KEY, text));
  await expect(move).rejects.toThrow('locked');
  await Promise.all(writes);
  expect([own(), earlier()]).toEqual(['c', null]);
});
