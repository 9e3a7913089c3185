import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';

/** The SHA-256 digest of bytes that come piece by piece. Node's own hashes have this form. */
export type RunningDigest = {
  update(bytes: Uint8Array): unknown;
  /** In lower-case digits; called once, after the last piece. */
  digest(encoding: 'hex'): string;
};

/** Given by the device, which computes it many times faster than a script does on a phone. */
export type CreateDigest = () => RunningDigest;

/** Runs everywhere. */
export const createScriptDigest: CreateDigest = () => {
  const hash = sha256.create();
  return {
    update: (bytes) => hash.update(bytes),
    digest: () => bytesToHex(hash.digest()),
  };
};
