/*
 * Keeps the app's secrets in the phone's memory, as texts under a name made of service and key.
 * The calls with `Sync` and `Async` in their names share the same functions.
 */
import type { PlayModule } from '../native-side';

type Options = { keychainService?: string; keychainAccessible?: number };

/** The numbers by which iOS tells when an entry is given out. */
const ACCESS = {
  AFTER_FIRST_UNLOCK: 0,
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
  ALWAYS: 2,
  WHEN_PASSCODE_SET_THIS_DEVICE_ONLY: 3,
  ALWAYS_THIS_DEVICE_ONLY: 4,
  WHEN_UNLOCKED: 5,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY: 6,
};

export const secureStore: PlayModule = ({ system, memory }) => {
  // Entries of different services stay apart even with the same key; without a service the name is
  // `:key`.
  const name = (key: string, { keychainService }: Options) => `${keychainService ?? ''}:${key}`;

  function read(key: string, options: Options): string | null {
    const text = memory.secrets.get(name(key, options)) ?? null;
    // An empty entry comes back as none on iOS.
    return system === 'ios' ? text || null : text;
  }

  function write(text: string, key: string, options: Options): boolean {
    // Counts bytes, not letters: 1025 times `é` makes 2050 and is refused.
    if (Buffer.byteLength(text) > 2048) throw new Error('The value is too long for the keychain.');
    memory.secrets.set(name(key, options), text);
    return true;
  }

  return {
    ...ACCESS,
    getValueWithKeySync: read,
    getValueWithKeyAsync: read,
    setValueWithKeySync: write,
    setValueWithKeyAsync: write,
    deleteValueWithKeyAsync: (key: string, options: Options) =>
      void memory.secrets.delete(name(key, options)),
    canUseBiometricAuthentication: () => false,
  };
};
