/** The bytes that a text takes in UTF-8, without building them. */
export function utf8Size(text: string): number {
  let size = text.length;
  for (let index = 0; index < text.length; index++) {
    const unit = text.charCodeAt(index);
    if (unit < 0x80) continue;
    // The two halves of a surrogate pair take four bytes together; a lone half is written as U+FFFD.
    const next = unit >= 0xd800 && unit < 0xdc00 ? text.charCodeAt(index + 1) : 0;
    if (next >= 0xdc00 && next < 0xe000) {
      size += 2;
      index++;
    } else {
      size += unit < 0x800 ? 1 : 2;
    }
  }
  return size;
}

/** Most texts are so far from the limit that their length alone decides. */
export function fitsUtf8Size(text: string, maxBytes: number): boolean {
  if (text.length > maxBytes) return false;
  return text.length * 3 <= maxBytes || utf8Size(text) <= maxBytes;
}

/** The UTF-8 bytes of a value's compact JSON text; infinite when it cannot be written as JSON. */
export function jsonSize(value: unknown): number {
  try {
    const text: string | undefined = JSON.stringify(value);
    return text === undefined ? Number.POSITIVE_INFINITY : utf8Size(text);
  } catch {
    return Number.POSITIVE_INFINITY;
  }
}
