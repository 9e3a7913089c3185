const MARK =
  '[\\u0300-\\u036f\\u1ab0-\\u1aff\\u1dc0-\\u1dff\\u20d0-\\u20ff\\u3099\\u309a\\ufe00-\\ufe0f' +
  '\\u{1f3fb}-\\u{1f3ff}\\u{e0020}-\\u{e007f}]';
const FLAG = '[\\u{1f1e6}-\\u{1f1ff}]{2}';
const HANGUL_PARTS = '[\\u1100-\\u115f]+[\\u1160-\\u11a7]*[\\u11a8-\\u11ff]*';
const JOINED = `[^]${MARK}*(?:\\u200d[^]${MARK}*)*`;

/** The clusters of the app's languages and of emoji, for phones whose engine can't segment text. */
const CLUSTER = new RegExp(`\\r\\n|${FLAG}|${HANGUL_PARTS}|${JOINED}`, 'gu');

export function matchGraphemes(text: string): string[] {
  return text.match(CLUSTER) ?? [];
}

let segmenter: Intl.Segmenter | undefined;

/** The characters that a reader sees; one of them may be several code points. */
export function graphemes(text: string): string[] {
  if (typeof Intl.Segmenter !== 'function') return matchGraphemes(text);
  // Some engines take longer to make one than an app may take to start.
  segmenter ??= new Intl.Segmenter();
  return Array.from(segmenter.segment(text), ({ segment }) => segment);
}

/** The longest beginning of a text that has at most `max` code units and cuts no character in two. */
export function textStart(text: string, max: number): string {
  if (text.length <= max) return text;
  let length = 0;
  // The code point behind the limit shows whether it still belongs to the last character.
  for (const character of graphemes(text.slice(0, Math.max(0, max) + 2))) {
    if (length + character.length > max) break;
    length += character.length;
  }
  return text.slice(0, length);
}
