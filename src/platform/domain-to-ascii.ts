/** What no label may hold: invisible, private and unassigned characters, and separators. */
const REFUSED = /^\p{M}|[\p{C}\p{Z}]/u;

/** What a name must not gain when its characters are mapped, as "℀" is to "a/c". */
const FORBIDDEN = /[\0-\x20"#%/:<>?@[\\\]^`{|}\x7f]/;

/** Characters without a look of their own; they don't count in a name. */
const IGNORED = /\u00ad|\u034f|[\u180b-\u180d]|\u180f|\u200b|\u2060|\u2064|[\ufe00-\ufe0f]|\ufeff/g;

/** No domain is longer, and the time to encode a name grows with the square of its length. */
const MAX_LENGTH = 253;

const DIGITS = 'abcdefghijklmnopqrstuvwxyz0123456789';
const BASE = DIGITS.length;
const HIGHEST_THRESHOLD = 26;

/** How the encoding adapts to the distances between the characters, by section 6.1 of RFC 3492. */
function adaptedBias(distance: number, handled: number, first: boolean): number {
  let rest = Math.floor(distance / (first ? 700 : 2));
  rest += Math.floor(rest / handled);
  let bias = 0;
  for (; rest > 455; bias += BASE) rest = Math.floor(rest / (BASE - 1));
  return bias + Math.floor((BASE * rest) / (rest + 38));
}

function encodeDistance(distance: number, bias: number): string {
  let text = '';
  let rest = distance;
  for (let place = BASE; ; place += BASE) {
    const threshold = Math.min(Math.max(place - bias, 1), HIGHEST_THRESHOLD);
    if (rest < threshold) return text + DIGITS.charAt(rest);
    text += DIGITS.charAt(threshold + ((rest - threshold) % (BASE - threshold)));
    rest = Math.floor((rest - threshold) / (BASE - threshold));
  }
}

/** Punycode: the ASCII characters first, then where the others stand, in the order of their codes. */
function punycode(label: string): string {
  const codes = Array.from(label, (character) => character.codePointAt(0) ?? 0);
  const plain = codes.filter((code) => code < 128);
  let text = plain.length > 0 ? `${String.fromCharCode(...plain)}-` : '';
  let handled = plain.length;
  let reached = 128;
  let distance = 0;
  let bias = 72;
  while (handled < codes.length) {
    const next = Math.min(...codes.filter((code) => code >= reached));
    distance += (next - reached) * (handled + 1);
    for (const code of codes) {
      if (code < next) distance += 1;
      if (code !== next) continue;
      text += encodeDistance(distance, bias);
      handled += 1;
      bias = adaptedBias(distance, handled, handled === plain.length + 1);
      distance = 0;
    }
    distance += 1;
    reached = next + 1;
  }
  return text;
}

/** The form in which the network knows a domain name of any script; null for a name that can't be one. */
export function domainToAscii(domain: string): string | null {
  // Character by character, since a final sigma has a small letter of its own.
  const small = Array.from(domain.normalize('NFKC'), (character) => character.toLowerCase());
  const mapped = small.join('').replace(IGNORED, '').normalize('NFKC').replaceAll('。', '.');
  if (mapped.length > MAX_LENGTH || FORBIDDEN.test(mapped)) return null;
  const labels = mapped.split('.');
  if (labels.some((label) => REFUSED.test(label))) return null;
  return labels
    .map((label) => (/^[\0-\x7f]*$/.test(label) ? label : `xn--${punycode(label)}`))
    .join('.');
}
