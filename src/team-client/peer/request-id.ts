import { bytesToHex } from '@noble/hashes/utils.js';

const ID_BYTES = 16;

/** Names a call, a file or a stream: 32 lower-case hexadecimal digits. */
export function createTeamRequestId(randomBytes: (count: number) => Uint8Array): string {
  const bytes = randomBytes(ID_BYTES);
  if (bytes.length !== ID_BYTES) {
    throw new Error('The random source must return 16 random bytes.');
  }
  return bytesToHex(bytes);
}
