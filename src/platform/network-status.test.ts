/*
 * Checks the phone's network readings against a fake NetInfo, in which `fetch` repeats the last
 * state heard and `refresh` gives the present one. Each test sets those states before it asks.
 */
import { expect, test, vi } from 'vitest';

const WIFI = { type: 'wifi', isConnected: true, isInternetReachable: true };

/**
 * Vitest moves `vi.mock` above the imports, so the object that its factory reads has to be hoisted
 * too.
 */
const phone = vi.hoisted(() => ({ now: {}, heardLast: {} }));
vi.mock('@react-native-community/netinfo', () => ({
  default: {
    configure() {},
    fetch: async () => phone.heardLast,
    refresh: async () => phone.now,
  },
  NetInfoStateType: { unknown: 'unknown' },
}));

const { networkStatus } = await import('./network-status.ts');

test('an app that returns learns of the network that it is in, not of the one that it left', async () => {
  phone.heardLast = WIFI;
  phone.now = { ...WIFI, type: 'cellular' };
  expect(await networkStatus.current()).toEqual(phone.now);
});

test('a phone that has not looked for its network yet is not taken for offline', async () => {
  phone.now = { type: 'unknown', isConnected: false, isInternetReachable: false };
  expect(await networkStatus.current()).toEqual({
    isConnected: null,
    isInternetReachable: null,
    type: null,
  });
});
