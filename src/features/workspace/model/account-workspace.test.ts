/*
 * Checks that pins and server order outlast a sign-out for the same user, and are gone once the
 * entries of somebody else are the ones kept.
 */
import { expect, test } from 'vitest';
import { deleteAccountEntries } from '#/platform/account-storage';
import { deleteEntriesOfOthers } from '#/platform/returning-entries';
import { openAccount } from '../testing/sample-workspace';
import { createServerOrder } from './servers/server-order';

const API = 'https://account.example';

test('whoever signs in again finds their pins and the order of their servers, and nobody else does', () => {
  const order = () => createServerOrder(API, 'ada', null);
  openAccount(API).preferences.update('studio', (chosen) => ({ ...chosen, pinned: ['mira'] }));
  order().reorderServers(['studio', 'library']);
  // Opens the account afresh on each call, so that the answer comes from storage.
  const found = () => {
    const { preferences, held } = openAccount(API);
    preferences.load('studio');
    const pinned = held.getState().preferencesByServer.get('studio')?.pinned;
    return { pinned, servers: order().get().serverOrder };
  };

  deleteAccountEntries();
  deleteEntriesOfOthers(API, 'ada');
  expect(found()).toEqual({ pinned: ['mira'], servers: ['studio', 'library'] });
  // With `ben` as the one to keep, the entries of `ada` count as those of others.
  deleteEntriesOfOthers(API, 'ben');
  expect(found()).toEqual({ pinned: [], servers: [] });
});
