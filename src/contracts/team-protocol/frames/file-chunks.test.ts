/*
 * Checks the binary layout of file chunks against bytes written out in hex, in both directions,
 * and then the inputs that each direction refuses. The refused cases lie right at the size and
 * offset limits.
 */
import { expect, test } from 'vitest';
import { decodeTeamProtocolV2FileChunk, encodeTeamProtocolV2FileChunk } from './file-chunks';

const CHUNK = 'Invalid Team protocol v2 file chunk.';
const CHUNK_SIZE = 'Invalid Team protocol v2 file chunk size.';

/**
 * Spaces only set the fields apart. Copying into a plain Uint8Array gives it a buffer of exactly
 * these bytes, which the test of the ArrayBuffer input relies on.
 */
const bytesOf = (hex: string) => Uint8Array.from(Buffer.from(hex.replaceAll(' ', ''), 'hex'));

// The offset 0x1_0000_0002 needs both 32-bit halves: 00000001 and then 00000002.
test.each([
  ['the smallest chunk', 'a', 1, [0xff], '02 01 61 0000000000000001 ff'],
  ['a place beyond 4 GiB', 't-1', 0x1_0000_0002, [1, 2], '02 03 742d31 0000000100000002 0102'],
  ['the last place', 'Z', Number.MAX_SAFE_INTEGER, [0], '02 01 5a 001fffffffffffff 00'],
])('%s', (_, transferId, offset, data, hex) => {
  const chunk = { transferId, offset, bytes: Uint8Array.from(data) };
  expect(encodeTeamProtocolV2FileChunk(chunk)).toEqual(bytesOf(hex));
  expect(decodeTeamProtocolV2FileChunk(bytesOf(hex))).toEqual(chunk);
  expect(decodeTeamProtocolV2FileChunk(bytesOf(hex).buffer)).toEqual(chunk);
});

test('the data survives the received buffer', () => {
  // Node's buffers give views where others copy, and begin anywhere in their memory.
  const received = Buffer.from(`00${'02016100000000000000010708'}`, 'hex').subarray(1);
  const { bytes } = decodeTeamProtocolV2FileChunk(received);
  // Had the decoder returned a view, its bytes would now read 0, 0 instead of 7, 8.
  received.fill(0);
  expect(bytes).toEqual(Uint8Array.of(7, 8));
});

// The cases without id and without data have 12 bytes, the minimum, so the length check lets them
// through and the id length has to give them away. The last has 11 + 65,526 = 65,537 bytes, one
// too many.
test.each([
  ['another version', '01 01 61 0000000000000001 ff', CHUNK],
  ['no id', '02 00 0000000000000001 ffff', CHUNK],
  ['no data', '02 02 6161 0000000000000001', CHUNK],
  ['eleven bytes', '02 01 61 0000000000000001', CHUNK],
  ['an id with a slash', '02 01 2f 0000000000000001 ff', CHUNK],
  ['an id behind a byte order mark', '02 04 efbbbf61 0000000000000001 ff', CHUNK],
  ['a place of 2^53', '02 01 61 0020000000000000 ff', CHUNK],
  ['more than 64 KiB', `02 01 61 0000000000000001 ${'ff'.repeat(65_526)}`, CHUNK],
])('does not read %s', (_, hex, message) => {
  expect(() => decodeTeamProtocolV2FileChunk(bytesOf(hex))).toThrow(message);
});

// An id of one character makes a header of 11 bytes, so 990 data bytes come to 1001, one above the
// caller's 1000.
test.each([
  ['an id with a slash', 'a/b', 0, 1, undefined, CHUNK],
  ['a place beyond the safe numbers', 'a', 2 ** 53, 1, undefined, CHUNK],
  ['no data', 'a', 0, 0, undefined, CHUNK_SIZE],
  ['more than 64 KiB', 'transfer-1', 0, 65_517, undefined, CHUNK_SIZE],
  ['more than its caller allows', 'a', 0, 990, 1000, CHUNK_SIZE],
])('does not write %s', (_, transferId, offset, length, maximum, message) => {
  const chunk = { transferId, offset, bytes: new Uint8Array(length) };
  expect(() => encodeTeamProtocolV2FileChunk(chunk, maximum)).toThrow(message);
});

test('a full chunk has 64 KiB', () => {
  // The header takes 2 + 10 + 8 = 20 bytes, which leaves 65,516 of 65,536 for data.
  const chunk = { transferId: 'transfer-1', offset: 0, bytes: new Uint8Array(65_516) };
  expect(encodeTeamProtocolV2FileChunk(chunk)).toHaveLength(65_536);
});
