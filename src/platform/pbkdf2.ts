import { NitroModules } from 'react-native-nitro-modules';
import type { Pbkdf2 } from 'react-native-quick-crypto/lib/typescript/specs/pbkdf2.nitro';
import { wholeBuffer } from './whole-buffer';

/** PBKDF2 with HMAC-SHA256: makes each guess at a short secret slow. */
export type DeriveKey = (
  secret: Uint8Array,
  salt: Uint8Array,
  iterations: number,
  keyBytes: number,
) => Promise<Uint8Array>;

/** Off the main thread: where JavaScript is interpreted, it would stop everything for a while. */
export const pbkdf2: DeriveKey = async (secret, salt, iterations, keyBytes) => {
  const native = NitroModules.createHybridObject<Pbkdf2>('Pbkdf2');
  return new Uint8Array(
    await native.pbkdf2(wholeBuffer(secret), wholeBuffer(salt), iterations, keyBytes, 'sha256'),
  );
};
