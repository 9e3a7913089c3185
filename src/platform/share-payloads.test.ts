import { expect, test, vi } from 'vitest';

const phone = vi.hoisted(() => ({ isAndroid: false }));
vi.mock('expo-file-system', () => ({ File: class {} }));
vi.mock('expo-sharing', () => ({
  clearSharedPayloads: () => {},
  getSharedPayloads: () => [
    { shareType: 'file', value: 'file:///data/user/0/bot.vosel.mobile/files/SQLite/cache.db' },
  ],
}));
vi.mock('./platform-flags', () => phone);

const { sharePayloads } = await import('./share-payloads.ts');

test.each([
  ['an iPhone lists what its share extension has kept', false, 1],
  ['on Android, no other app can have the app take its own files', true, 0],
])('%s', (_, isAndroid, count) => {
  phone.isAndroid = isAndroid;
  expect(sharePayloads.list()).toHaveLength(count);
});
