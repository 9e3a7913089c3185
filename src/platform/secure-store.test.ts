import { beforeEach, expect, test, vi } from 'vitest';

type Options = { keychainService?: string };

/** Takes what a phone's store takes, and can be made to fail. */
const phone = vi.hoisted(() => {
  const entries = new Map<string, string>();
  const state = { entries, writesLeft: Number.POSITIVE_INFINITY, locked: false };
  const nameOf = (key: string, options: Options = {}) => {
    if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key "${key}"`);
    return `${options.keychainService ?? ''}:${key}`;
  };
  const getItem = (key: string, options?: Options) => {
    if (state.locked) throw new Error('The phone is locked.');
    // An empty entry comes back as none on iOS.
    return entries.get(nameOf(key, options)) || null;
  };
  const setItem = (key: string, text: string, options?: Options) => {
    if (state.writesLeft === 0) throw new Error('The phone stopped.');
    if (Buffer.byteLength(text) > 2048) throw new Error('The value is too long.');
    state.writesLeft -= 1;
    entries.set(nameOf(key, options), text);
  };
  const store = {
    getItem,
    setItem,
    getItemAsync: async (key: string, options?: Options) => getItem(key, options),
    setItemAsync: async (key: string, text: string, options?: Options) =>
      setItem(key, text, options),
    deleteItemAsync: async (key: string, options?: Options) => {
      entries.delete(nameOf(key, options));
    },
    AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
    WHEN_UNLOCKED_THIS_DEVICE_ONLY: 6,
  };
  return { ...state, state, store };
});

vi.mock('expo-secure-store', () => phone.store);
vi.mock('expo-crypto', () => ({ randomUUID: () => crypto.randomUUID(), getRandomValues: vi.fn() }));

const { secureStore } = await import('./secure-store.ts');

const long = (character: string, bytes = 5000) =>
  character.repeat(bytes / Buffer.byteLength(character));

beforeEach(() => {
  phone.entries.clear();
  phone.state.writesLeft = Number.POSITIVE_INFINITY;
  phone.state.locked = false;
});

test('a short text under an ordinary key is stored as it is, where earlier versions find it', () => {
  secureStore.setItem('vosel-bot.mobile.motion.v1', '{}');
  expect([...phone.entries]).toEqual([[':vosel-bot.mobile.motion.v1', '{}']]);
});

test.each([
  ['an empty text', ''],
  ['a long text', long('a')],
  ['a long text of emoji, none of them cut', `x${long('👍')}`],
  ['a text that looks like an entry of parts', 'secure-store/parts/x/1'],
  ['a text that looks like a deleted entry', 'secure-store/deleted'],
])('%s comes back whole', async (_, text) => {
  secureStore.setItem('key', text);
  await secureStore.setItemAsync('other', text);
  expect(await secureStore.getItemAsync('key')).toBe(text);
  expect(secureStore.getItem('other')).toBe(text);
});

test('keys that the phone refuses are entries of their own', () => {
  const keys = [
    '',
    ' ',
    'a b',
    'a_0020b',
    '_a_0020b',
    'a/b',
    'a:b',
    'ä',
    'A',
    'a',
    '_a',
    '__part.x',
  ];
  for (const key of keys) secureStore.setItem(key, `text of "${key}"`);
  expect(keys.map((key) => secureStore.getItem(key))).toEqual(
    keys.map((key) => `text of "${key}"`),
  );
});

test('the entries of two services never meet', async () => {
  const lock = { service: 'lock', access: 'while-unlocked' } as const;
  secureStore.setItem('key', long('a'));
  secureStore.setItem('key', long('b'), lock);
  await secureStore.deleteItemAsync('key');
  expect(secureStore.getItem('key')).toBeNull();
  expect(secureStore.getItem('key', lock)).toBe(long('b'));
});

test('an entry is gone after either deletion, with all its parts, and can be written again', async () => {
  secureStore.setItem('key', long('a'));
  secureStore.deleteItem('key');
  secureStore.setItem('key', 'new');
  await vi.waitFor(() => expect(phone.entries.size).toBe(1));
  expect(secureStore.getItem('key')).toBe('new');
  secureStore.deleteItem('key');
  expect(await secureStore.getItemAsync('key')).toBeNull();
  secureStore.setItem('key', long('a'));
  await secureStore.deleteItemAsync('key');
  expect(phone.entries.size).toBe(0);
});

test.each([
  ['grows', 'short', long('b', 9000)],
  ['shrinks', long('a', 9000), long('b')],
  ['becomes short', long('a', 9000), 'short'],
])('a text that %s is whole at every moment the phone may stop', async (_, before, after) => {
  for (let writes = 0; ; writes += 1) {
    phone.state.writesLeft = Number.POSITIVE_INFINITY;
    secureStore.setItem('key', before);
    phone.state.writesLeft = writes;
    const stopped = await secureStore.setItemAsync('key', after).then(
      () => false,
      () => true,
    );
    expect(secureStore.getItem('key')).toBe(stopped ? before : after);
    if (!stopped) break;
  }
  await vi.waitFor(() =>
    expect(phone.entries.size).toBe(after === 'short' ? 1 : 1 + Math.ceil(after.length / 2000)),
  );
});

test('a store that can not be read fails instead of seeming empty', async () => {
  secureStore.setItem('key', long('a'));
  const [part] = [...phone.entries.keys()].filter((name) => name.includes('part'));
  phone.entries.delete(part ?? '');
  expect(() => secureStore.getItem('key')).toThrow('missing');
  await expect(secureStore.getItemAsync('key')).rejects.toThrow('missing');
  phone.state.locked = true;
  expect(() => secureStore.getItem('key')).toThrow('locked');
  await expect(secureStore.getItemAsync('none')).rejects.toThrow('locked');
});
