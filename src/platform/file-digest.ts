import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { files } from './files';

/** Small enough that the app still answers to touches while a large file is read. */
const WINDOW_BYTES = 262_144;

/** The SHA-256 digest of a file in lower-case hexadecimal digits. No more than a piece of it is held in memory. */
export async function sha256OfFileAt(address: string): Promise<string> {
  const hash = sha256.create();
  const file = files.open(address, 'read');
  try {
    for (let offset = 0; ; offset += WINDOW_BYTES) {
      const bytes = file.read(offset, WINDOW_BYTES);
      hash.update(bytes);
      if (bytes.length < WINDOW_BYTES) return bytesToHex(hash.digest());
      await new Promise((resolve) => setTimeout(resolve, 0));
    }
  } finally {
    file.close();
  }
}
