/*
 * Checks the life of the phone's secret for live activities: it is read once and shared, replaced
 * when the stored text is malformed, loaded again after a failure, and never carried over into a
 * new session. The module keeps its state between tests, so each test ends with a reset.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import {
  liveActivityHostKeys,
  loadLiveActivitySecret,
  resetLiveActivitySecret,
} from './live-activity-secret';

const KEY = STORAGE_KEYS.liveActivitySecret;
/**
 * 64 lower-case hex digits, the form in which 32 bytes are stored.
 */
const SECRET = 'ab'.repeat(32);
const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

afterEach(async () => {
  // Mocks go first, so that the reset deletes through the real store.
  vi.restoreAllMocks();
  await resetLiveActivitySecret();
});

test('the stored secret is read once for all who ask', async () => {
  secureStore.setItem(KEY, SECRET);
  const read = vi.spyOn(secureStore, 'getItemAsync');
  // These two calls overlap and share one pending load; the third, made afterwards, gets the copy
  // in memory.
  const loads = await Promise.all([loadLiveActivitySecret(), loadLiveActivitySecret()]);
  loads.push(await loadLiveActivitySecret());
  expect(loads.map(hex)).toEqual([SECRET, SECRET, SECRET]);
  expect(read).toHaveBeenCalledOnce();
});

// The last two cases miss the form narrowly: 62 digits instead of 64, and a line break that the
// pattern's `$` doesn't let through.
test.each([
  ['nothing', null],
  ['upper-case digits', SECRET.toUpperCase()],
  ['a shorter one', SECRET.slice(2)],
  ['a line break behind it', `${SECRET}\n`],
])('a new secret takes the place of %s', async (_, stored) => {
  if (stored !== null) secureStore.setItem(KEY, stored);
  const secret = hex(await loadLiveActivitySecret());
  expect(secret).toMatch(/^[0-9a-f]{64}$/);
  expect(secret).not.toBe(SECRET);
  expect(secureStore.getItem(KEY)).toBe(secret);
});

test.each(['getItemAsync', 'setItemAsync'] as const)(
  'is loaded anew after %s failed',
  async (call) => {
    vi.spyOn(secureStore, call).mockRejectedValueOnce(new Error('locked'));
    await expect(loadLiveActivitySecret()).rejects.toThrow('locked');
    expect(hex(await loadLiveActivitySecret())).toBe(secureStore.getItem(KEY));
  },
);

// The delete is held back by hand, so that the next session asks for its secret while the old one
// is still stored.
test('a new session has a secret of its own, also while the last one is being deleted', async () => {
  secureStore.setItem(KEY, SECRET);
  // The session ends while its own secret is still being read.
  const last = loadLiveActivitySecret();
  await Promise.resolve();
  let finishDeleting = () => {};
  const deleted = new Promise<void>((resolve) => {
    finishDeleting = resolve;
  });
  // Kept before the spy takes its place, because the mock has to call the real function in the
  // end.
  const remove = secureStore.deleteItemAsync;
  vi.spyOn(secureStore, 'deleteItemAsync').mockImplementationOnce(async (key) => {
    await deleted;
    await remove(key);
  });
  const reset = resetLiveActivitySecret();
  // Has to wait in the queue behind the delete; reading at once would return the old secret.
  const next = loadLiveActivitySecret();
  const lastSecret = await last;
  // Derived after the reset from a secret that is no longer the current one, so the result must
  // not be cached for 'studio'.
  const lastKeys = liveActivityHostKeys(lastSecret, 'studio');
  finishDeleting();
  await reset;
  const secret = await next;
  expect(hex(secret)).not.toBe(hex(lastSecret));
  expect(await loadLiveActivitySecret()).toBe(secret);

  const keys = liveActivityHostKeys(secret, 'studio');
  expect(hex(keys.secret)).not.toBe(hex(lastKeys.secret));
  // The same object, not just equal bytes: keys of the current secret are cached per host.
  expect(liveActivityHostKeys(secret, 'studio')).toBe(keys);
  expect(hex(liveActivityHostKeys(secret, 'home').secret)).not.toBe(hex(keys.secret));
});

// The old secret is still stored and well formed here, so only the mark that it is outdated keeps
// it from being used again.
test('a secret that could not be deleted is replaced', async () => {
  secureStore.setItem(KEY, SECRET);
  vi.spyOn(secureStore, 'deleteItemAsync').mockRejectedValueOnce(new Error('locked'));
  await expect(resetLiveActivitySecret()).rejects.toThrow('locked');
  const secret = hex(await loadLiveActivitySecret());
  expect(secret).not.toBe(SECRET);
  expect(secureStore.getItem(KEY)).toBe(secret);
});
