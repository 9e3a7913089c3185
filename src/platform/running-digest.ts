import { bytesToHex } from '@noble/hashes/utils.js';
import { NitroModules } from 'react-native-nitro-modules';
import type { Hash } from 'react-native-quick-crypto/lib/typescript/specs/hash.nitro';
import type { CreateDigest } from '#/team-client/files/running-digest';

/** The package's native half alone: its `createHash` would bring 300 kB of streams and buffers along. */
export const createDigest: CreateDigest = () => {
  const hash = NitroModules.createHybridObject<Hash>('Hash');
  hash.createHash('sha256');
  return {
    // It takes whole buffers only.
    update: (bytes) => hash.update(bytes.slice().buffer),
    digest: () => bytesToHex(new Uint8Array(hash.digest())),
  };
};
