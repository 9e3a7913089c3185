/*
 * Runs the key store over a Map in place of the phone's secure store and checks who can read an
 * entry back. Two stores built for the same origin and user share their entries, while another
 * user or another origin finds null.
 */
import { expect, test } from 'vitest';
import { remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import { trustedHostKeys } from './trusted-host-keys';

test('every account keeps the keys of its hosts to itself', async () => {
  const entries = new Map<string, string>();
  const storage = {
    getItemAsync: async (key: string) => entries.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void entries.set(key, text),
  };
  const keysOf = (apiUrl: string, userId: string) =>
    trustedHostKeys(apiUrl, userId, storage, 'keys.v1');

  // Only the URL's origin goes into the account's fingerprint, so the path and query here drop out
  // and `again` below finds the same entries.
  const keys = keysOf('https://account.test/v1?x', 'ada');
  await keys.set('host', 'key');
  await keys.setPairing('host', 'pairing');
  const account = remoteHostFingerprint('["https://account.test","ada"]');
  expect(entries.get(`keys.v1.${account}.${remoteHostFingerprint('host')}`)).toBe('key');

  const again = keysOf('https://account.test', 'ada');
  expect([await again.get('host'), await again.getPairing('host')]).toEqual(['key', 'pairing']);
  expect(await again.get('other')).toBeNull();
  expect(await keysOf('https://account.test', 'ben').get('host')).toBeNull();
  expect(await keysOf('https://team.test', 'ada').get('host')).toBeNull();
});
