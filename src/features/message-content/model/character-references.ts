/** The names that people and agents write; HTML knows two thousand more. */
const NAMED = new Map(
  Object.entries({
    amp: '&',
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    nbsp: '\u00a0',
    ensp: '\u2002',
    emsp: '\u2003',
    thinsp: '\u2009',
    shy: '\u00ad',
    ndash: '–',
    mdash: '—',
    hellip: '…',
    bull: '•',
    middot: '·',
    lsquo: '‘',
    rsquo: '’',
    sbquo: '‚',
    ldquo: '“',
    rdquo: '”',
    bdquo: '„',
    laquo: '«',
    raquo: '»',
    copy: '©',
    reg: '®',
    trade: '™',
    sect: '§',
    para: '¶',
    deg: '°',
    micro: 'µ',
    times: '×',
    divide: '÷',
    plusmn: '±',
    minus: '−',
    ne: '≠',
    le: '≤',
    ge: '≥',
    asymp: '≈',
    infin: '∞',
    sum: '∑',
    radic: '√',
    frac12: '½',
    frac14: '¼',
    frac34: '¾',
    larr: '←',
    rarr: '→',
    uarr: '↑',
    darr: '↓',
    harr: '↔',
    check: '✓',
    euro: '€',
    pound: '£',
    yen: '¥',
    cent: '¢',
  }),
);

/**
 * The closing semicolon is required, so "&lt" without one stays text. The digit counts still reach
 * past Unicode: seven decimal digits allow 9999999, which characterAt has to deal with.
 */
const REFERENCE = /&(?:#(\d{1,7})|#[xX]([\da-fA-F]{1,6})|([a-zA-Z][a-zA-Z\d]{1,7}));/g;

function characterAt(code: number): string {
  // Zero, halves of surrogate pairs and codes above 0x10ffff become U+FFFD. Without the upper
  // bound, String.fromCodePoint would throw a RangeError.
  const isCharacter = code > 0 && code <= 0x10ffff && (code < 0xd800 || code > 0xdfff);
  return isCharacter ? String.fromCodePoint(code) : '\ufffd';
}

/** The text with "&" in the place of "&amp;", and so on; what names no character stays as written. */
export function decodeCharacterReferences(text: string): string {
  if (!text.includes('&')) return text;
  // A single pass, whose results aren't searched again: "&amp;lt;" gives "&lt;" and not "<".
  return text.replace(
    REFERENCE,
    (reference: string, decimal?: string, hexadecimal?: string, name?: string) => {
      if (decimal !== undefined) return characterAt(Number.parseInt(decimal, 10));
      if (hexadecimal !== undefined) return characterAt(Number.parseInt(hexadecimal, 16));
      // Names are looked up with their case, so "&LT;" comes back as written, like a name that the
      // table lacks.
      return NAMED.get(name ?? '') ?? reference;
    },
  );
}
