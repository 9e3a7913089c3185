import { pbkdf2Async } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import type { DeriveKey } from './pbkdf2';

/** Not the browser's own: a page that was not opened over https has none. */
export const pbkdf2: DeriveKey = (secret, salt, iterations, keyBytes) =>
  pbkdf2Async(sha256, secret, salt, { c: iterations, dkLen: keyBytes });
