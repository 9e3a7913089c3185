/*
 * Writes and reads the binary frames that carry pieces of a file, each with its transfer id and
 * its place in the file. Both directions check the id, the offset and the size, and throw rather
 * than return a partial chunk. The layout constants are shared by the two functions, so a change
 * to them alters what both sides send and accept.
 */
import { integerInRange } from '../../values/value-guards';
import {
  isFrameIdentifier,
  TEAM_PROTOCOL_V2,
  TEAM_PROTOCOL_V2_MAX_BINARY_FRAME_BYTES,
} from './protocol-frames';

export type TeamProtocolV2FileChunk = {
  /** The transfer that the "file-open" frame announced. */
  transferId: string;
  /** Where the bytes lie within the file. */
  offset: number;
  bytes: Uint8Array;
};

// Layout: version (1 byte), length of the id (1), id, offset (8, big-endian), at least one data byte.
const ID_START = 2;
const OFFSET_BYTES = 8;
/**
 * Comes to 2 + 1 + 8 + 1 = 12, since neither the id nor the data may be empty.
 */
const MIN_CHUNK_BYTES = ID_START + 1 + OFFSET_BYTES + 1;

/**
 * Splits an offset into two 32-bit halves by plain arithmetic, because bitwise operators would cut
 * it to 32 bits.
 */
const UINT32_RANGE = 2 ** 32;

/**
 * Malformed bytes throw instead of turning into U+FFFD, and a leading byte order mark stays in the
 * id, where the identifier check can refuse it.
 */
const strictUtf8 = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true });

function invalidChunk(): Error {
  return new Error('Invalid Team protocol v2 file chunk.');
}

export function encodeTeamProtocolV2FileChunk(
  { transferId, offset, bytes }: TeamProtocolV2FileChunk,
  maximum = Number.POSITIVE_INFINITY,
): Uint8Array<ArrayBuffer> {
  if (
    !isFrameIdentifier(transferId) ||
    !integerInRange(offset, 0, Number.MAX_SAFE_INTEGER) ||
    !(bytes instanceof Uint8Array)
  ) {
    throw invalidChunk();
  }
  // Counts characters as bytes, which fits only ids of single-byte characters.
  const offsetStart = ID_START + transferId.length;
  const dataStart = offsetStart + OFFSET_BYTES;
  const size = dataStart + bytes.length;
  // The size includes the header, and a caller's maximum can lower the protocol limit but not
  // raise it.
  if (bytes.length === 0 || size > Math.min(TEAM_PROTOCOL_V2_MAX_BINARY_FRAME_BYTES, maximum)) {
    throw new Error('Invalid Team protocol v2 file chunk size.');
  }

  const chunk = new Uint8Array(size);
  chunk[0] = TEAM_PROTOCOL_V2;
  chunk[1] = transferId.length;
  for (let index = 0; index < transferId.length; index++) {
    chunk[ID_START + index] = transferId.charCodeAt(index);
  }
  const view = new DataView(chunk.buffer);
  view.setUint32(offsetStart, Math.floor(offset / UINT32_RANGE));
  view.setUint32(offsetStart + 4, offset % UINT32_RANGE);
  chunk.set(bytes, dataStart);
  return chunk;
}

export function decodeTeamProtocolV2FileChunk(
  data: ArrayBuffer | Uint8Array,
): TeamProtocolV2FileChunk {
  const chunk = data instanceof Uint8Array ? data : new Uint8Array(data);
  if (
    chunk.length > TEAM_PROTOCOL_V2_MAX_BINARY_FRAME_BYTES ||
    chunk.length < MIN_CHUNK_BYTES ||
    chunk[0] !== TEAM_PROTOCOL_V2
  ) {
    throw invalidChunk();
  }
  const idLength = chunk[1] ?? 0;
  const offsetStart = ID_START + idLength;
  const dataStart = offsetStart + OFFSET_BYTES;
  // Must come before the offset is read: it ensures that the id, all 8 offset bytes and one data
  // byte lie inside the chunk.
  if (idLength === 0 || dataStart >= chunk.length) throw invalidChunk();

  const transferId = strictUtf8.decode(chunk.subarray(ID_START, offsetStart));
  // The received view may begin in the middle of its buffer, so byteOffset has to be passed on.
  const view = new DataView(chunk.buffer, chunk.byteOffset, chunk.length);
  const offset = view.getUint32(offsetStart) * UINT32_RANGE + view.getUint32(offsetStart + 4);
  // Eight bytes can hold more than a number keeps exactly; 2^53 is the first offset refused.
  if (!isFrameIdentifier(transferId) || !Number.isSafeInteger(offset)) throw invalidChunk();

  // A copy: the received buffer may be used again.
  return { transferId, offset, bytes: new Uint8Array(chunk.subarray(dataStart)) };
}
