const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const URL_ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

/** Bytes turned into text at a time: one function call takes only so many characters. */
const SLICE_BYTES = 6144;

/** Above every value of a sign, so that one test after the loop finds a single bad sign. */
const INVALID = 64;

function codesOf(alphabet: string): Uint8Array {
  return Uint8Array.from(alphabet, (sign) => sign.charCodeAt(0));
}

function valuesOf(...alphabets: string[]): Uint8Array {
  const values = new Uint8Array(128).fill(INVALID);
  for (const alphabet of alphabets) {
    codesOf(alphabet).forEach((code, value) => {
      values[code] = value;
    });
  }
  return values;
}

const CODES = codesOf(ALPHABET);
const URL_CODES = codesOf(URL_ALPHABET);
const VALUES = valuesOf(ALPHABET);
const URL_VALUES = valuesOf(ALPHABET, URL_ALPHABET);

function encode(bytes: Uint8Array, codes: Uint8Array): string {
  const signs = new Uint8Array((SLICE_BYTES / 3) * 4);
  let text = '';
  for (let start = 0; start < bytes.length; start += SLICE_BYTES) {
    const end = Math.min(start + SLICE_BYTES, bytes.length);
    let length = 0;
    for (let index = start; index < end; index += 3) {
      const group =
        ((bytes[index] ?? 0) << 16) | ((bytes[index + 1] ?? 0) << 8) | (bytes[index + 2] ?? 0);
      signs[length++] = codes[group >> 18] ?? 0;
      signs[length++] = codes[(group >> 12) & 63] ?? 0;
      signs[length++] = codes[(group >> 6) & 63] ?? 0;
      signs[length++] = codes[group & 63] ?? 0;
    }
    text += Reflect.apply(String.fromCharCode, null, signs.subarray(0, length));
  }
  return text.slice(0, Math.ceil((bytes.length * 4) / 3));
}

function decode(text: string, values: Uint8Array): Uint8Array<ArrayBuffer> {
  let signs = text.replace(/[\t\n\f\r ]+/g, '');
  if (signs.length % 4 === 0) signs = signs.replace(/={1,2}$/, '');
  const bytes = new Uint8Array(Math.floor((signs.length * 3) / 4));
  let seen = signs.length % 4 === 1 ? INVALID : 0;
  // The signs filled in at the end only make bytes beyond the array, which drops them.
  signs = signs.padEnd(Math.ceil(signs.length / 4) * 4, 'A');
  let length = 0;
  for (let index = 0; index < signs.length; index += 4) {
    const first = values[signs.charCodeAt(index)] ?? INVALID;
    const second = values[signs.charCodeAt(index + 1)] ?? INVALID;
    const third = values[signs.charCodeAt(index + 2)] ?? INVALID;
    const fourth = values[signs.charCodeAt(index + 3)] ?? INVALID;
    seen |= first | second | third | fourth;
    bytes[length++] = (first << 2) | (second >> 4);
    bytes[length++] = (second << 4) | (third >> 2);
    bytes[length++] = (third << 6) | fourth;
  }
  if (seen >= INVALID) throw new Error('Invalid base64 text.');
  return bytes;
}

/** Standard base64 with padding. */
export function bytesToBase64(bytes: Uint8Array): string {
  const text = encode(bytes, CODES);
  return text.padEnd(Math.ceil(text.length / 4) * 4, '=');
}

/** White space is ignored and padding optional; throws for any other text that is not base64. */
export function base64ToBytes(text: string): Uint8Array<ArrayBuffer> {
  return decode(text, VALUES);
}

/** Base64url without padding. */
export function bytesToBase64Url(bytes: Uint8Array): string {
  return encode(bytes, URL_CODES);
}

/** As `base64ToBytes`, with "-" and "_" for "+" and "/". */
export function base64UrlToBytes(text: string): Uint8Array<ArrayBuffer> {
  return decode(text, URL_VALUES);
}
