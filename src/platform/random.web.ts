import type { SecureRandom } from './random';

/** The most bytes that a browser gives in one call. */
const CALL_BYTES = 65_536;

export const random: SecureRandom = {
  bytes(count) {
    const bytes = new Uint8Array(count);
    for (let start = 0; start < count; start += CALL_BYTES) {
      crypto.getRandomValues(bytes.subarray(start, start + CALL_BYTES));
    }
    return bytes;
  },
  uuid: () => crypto.randomUUID(),
};
