/*
 * Checks the sorting and moving of server ids as plain functions, then the order as it is stored
 * for an account. Each test that uses storage takes user ids of its own, and so keys of its own.
 */
import { expect, test, vi } from 'vitest';
import * as keychainStorage from '#/platform/keychain-storage';
import { secureStore } from '#/platform/secure-store';
import { systemAlert } from '#/platform/system-alert';
import {
  createServerOrder,
  defaultServerKey,
  moveServerId,
  serverOrderKey,
  sortServers,
} from './server-order';

const API = 'https://account.example/v2';
const SERVERS = ['h1', 'h2', 'h3'].map((id) => ({ id }));

// An id's place is its index in the order, and a later duplicate overwrites the earlier one: in h2
// h1 h2, h2 gets 2 and h1 gets 1, while the unlisted h3 gets the order's length, 3.
test.each([
  ['the paired server goes first', [], 'h2', 'h2 h1 h3'],
  ['servers that the user has not arranged follow', ['h3', 'gone', 'h1'], null, 'h3 h1 h2'],
  ['a server stored twice has its later place', ['h2', 'h1', 'h2'], null, 'h1 h2 h3'],
])('%s', (_, order, first, expected) => {
  const sorted = sortServers(SERVERS, order, first);
  expect(sorted.map(({ id }) => id).join(' ')).toBe(expected);
});

// Places count in the list without the moved id. 9 lands at the end, -1 is raised to 0, and an
// unknown id is not inserted.
test.each([
  ['h1', 1, 'h2 h1 h3'],
  ['h1', 9, 'h2 h3 h1'],
  ['h3', -1, 'h3 h1 h2'],
  ['gone', 0, 'h1 h2 h3'],
])('%s moves to place %i', (id, index, expected) => {
  expect(moveServerId(['h1', 'h2', 'h3'], id, index).join(' ')).toBe(expected);
});

test('once the user has arranged the servers, the paired one no longer goes first', () => {
  // Each call builds the order from storage again, so the second read() shows that the change was
  // stored and not only held in memory.
  const read = () => createServerOrder(API, 'kim', 'h2');
  const order = read();
  expect(order.get()).toEqual({ serverOrder: [], defaultServerId: 'h2' });
  expect(order.reorderServers(['h3', 'h1'])).toBe(true);
  const arranged = { serverOrder: ['h3', 'h1'], defaultServerId: null };
  expect([order.get(), read().get()]).toEqual([arranged, arranged]);
  expect(createServerOrder(API, 'lee', 'h2').get().serverOrder).toEqual([]);
});

test('an order that cannot be saved is told, and changes nothing', () => {
  const order = createServerOrder(API, 'max', 'h2');
  const before = order.get();
  const alert = vi.spyOn(systemAlert, 'show').mockImplementation(() => {});
  vi.spyOn(secureStore, 'setItem').mockImplementation(() => {
    throw new Error('The phone is locked.');
  });
  expect(order.reorderServers(['h1'])).toBe(false);
  expect(order.get()).toBe(before);
  expect(alert).toHaveBeenCalledOnce();
});

test('damaged entries count as none', () => {
  keychainStorage.setItem(serverOrderKey(API, 'eve'), '["h1",7]');
  // A text that does not parse falls back to the paired h2; a stored null would leave no server
  // first.
  keychainStorage.setItem(defaultServerKey(API, 'eve'), '{');
  expect(createServerOrder(API, 'eve', 'h2').get()).toEqual({
    serverOrder: ['h1'],
    defaultServerId: 'h2',
  });
});
