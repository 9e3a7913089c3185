// Phones offer no compression to the app, so the pixels are stored as they are: right for small pictures alone.

const SIGNATURE = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a];
const LARGEST_BLOCK = 0xffff;

const CRC_TABLE = Uint32Array.from({ length: 256 }, (_, byte) => {
  let value = byte;
  for (let bit = 0; bit < 8; bit += 1) {
    value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1;
  }
  return value;
});

// Phones take several times as long over an iterator as over an index.

function crc32(bytes: Uint8Array): number {
  let value = 0xffffffff;
  for (let place = 0; place < bytes.length; place += 1) {
    value = (CRC_TABLE[(value ^ (bytes[place] ?? 0)) & 0xff] ?? 0) ^ (value >>> 8);
  }
  return ~value >>> 0;
}

function adler32(bytes: Uint8Array): number {
  let low = 1;
  let high = 0;
  for (let place = 0; place < bytes.length; place += 1) {
    low += bytes[place] ?? 0;
    high += low;
  }
  // Up to some megabytes the sums are exact without being cut on the way.
  return (high % 65521) * 0x10000 + (low % 65521);
}

const uint32 = (value: number) => [value >>> 24, value >>> 16, value >>> 8, value];
const uint16 = (value: number) => [value, value >>> 8];

function join(parts: readonly ArrayLike<number>[]): Uint8Array<ArrayBuffer> {
  const joined = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let place = 0;
  for (const part of parts) {
    joined.set(part, place);
    place += part.length;
  }
  return joined;
}

function chunk(type: string, data: ArrayLike<number>): Uint8Array {
  const body = join([Array.from(type, (sign) => sign.charCodeAt(0)), data]);
  return join([uint32(data.length), body, uint32(crc32(body))]);
}

/** A zlib stream that holds the bytes without compressing them. */
function store(bytes: Uint8Array): Uint8Array {
  const parts: ArrayLike<number>[] = [[0x78, 0x01]];
  for (let start = 0; start < bytes.length; start += LARGEST_BLOCK) {
    const block = bytes.subarray(start, start + LARGEST_BLOCK);
    const isLast = start + LARGEST_BLOCK >= bytes.length;
    parts.push([isLast ? 1 : 0, ...uint16(block.length), ...uint16(~block.length)], block);
  }
  return join([...parts, uint32(adler32(bytes))]);
}

/** A square picture of four bytes for each pixel: red, green, blue and opacity. */
export function encodePng(pixels: Uint8Array, size: number): Uint8Array<ArrayBuffer> {
  const rows = Array.from({ length: size }, (_, row) => [
    // Each row says first how it is filtered: not at all.
    [0],
    pixels.subarray(row * size * 4, (row + 1) * size * 4),
  ]);
  return join([
    SIGNATURE,
    chunk('IHDR', [...uint32(size), ...uint32(size), 8, 6, 0, 0, 0]),
    chunk('IDAT', store(join(rows.flat()))),
    chunk('IEND', []),
  ]);
}
