/*
 * Checks that vaultSaving finds a form's own new item when the server stored it but the answer
 * failed. The fake vault's read and save share one array, and the order matters: find, a failing
 * save, then find again.
 */
import { expect, test, vi } from 'vitest';
import type { HostVaultItem, VaultSaveInput } from '#/contracts/hosts/host-vault';
import { vaultSaving } from './vault-saving';

const input = {
  id: null,
  kind: 'login',
  website: 'trains.example',
  username: 'ada',
  notes: '',
  password: 'gulls',
} satisfies VaultSaveInput;
const item = (id: string, change: object = {}): HostVaultItem => {
  const { password: _, ...login } = input;
  return { ...login, id, hasPassword: true, ...change };
};

test('a new item whose answer got lost is found among what others have added', async () => {
  const items = [item('twin')];
  const vault = {
    read: async () => ({ status: 'ready' as const, items: [...items] }),
    save: vi.fn(async () => {
      // "of-ben" is new but has another username, and "twin" matches but was there before, so only
      // "own" passes both tests.
      items.push(item('of-ben', { username: 'ben' }), item('own'));
      throw new Error('The answer got lost.');
    }),
  };
  const saving = vaultSaving();
  // Nothing has been sent yet, so even the matching "twin" must not be taken for this form's item.
  expect(await saving.find(vault, input, null)).toBeNull();
  await expect(saving.save(vault, input, null)).rejects.toThrow();
  expect(await saving.find(vault, input, null)).toMatchObject({ id: 'own' });
  expect(await saving.find(vault, input, item('twin'))).toMatchObject({ id: 'twin' });
});
