/**
 * The buffer, or a larger copy of it that has room up to `end`. It grows with what has really come:
 * a size that the other side only announces costs no memory, and is the most that it grows to.
 */
export function withRoom(
  buffer: Uint8Array<ArrayBuffer>,
  end: number,
  announced: number,
): Uint8Array<ArrayBuffer> {
  if (end <= buffer.length) return buffer;
  const larger = new Uint8Array(Math.min(announced, Math.max(end, 2 * buffer.length)));
  larger.set(buffer);
  return larger;
}
