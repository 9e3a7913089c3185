const encoder = new TextEncoder();

/**
 * The bytes that a text takes in UTF-8. They are built natively and thrown away: on a phone, where
 * scripts run slowly, looking at each character takes many times longer.
 */
export function utf8Size(text: string): number {
  return encoder.encode(text).length;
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
