import { textStart } from '#/base/graphemes';

/** These are seen: as a gap, in the look of the sign before them, or in how letters and emoji join. */
const SEEN = [
  /[\n\t]/u,
  /(?<=[\p{Extended_Pictographic}\p{Script=Han}])[\uFE0E\uFE0F\u{E0100}-\u{E01EF}]/u,
  /\uFE0F(?=\u20E3)/u,
  /(?<=[\uFE0F\p{Extended_Pictographic}\p{Emoji_Modifier}])\u200D(?=\p{Extended_Pictographic})/u,
  /(?<=[\u0600-\u0DFF])[\u200C\u200D](?=[\u0600-\u0DFF])/u,
]
  .map(({ source }) => source)
  .join('|');

/** The flags of England, Scotland and Wales: a black one, and hidden letters that say whose it is. */
const FLAGS = ['gbeng', 'gbsct', 'gbwls']
  .map((land) =>
    land.replace(/./g, (letter) => String.fromCodePoint(0xe0000 + letter.charCodeAt(0))),
  )
  .join('|');

const HIDDEN = new RegExp(
  `\\u{1F3F4}(?:${FLAGS})\\u{E007F}|(?!${SEEN})[\\p{Cc}\\p{Cf}\\p{Zl}\\p{Zp}\\p{Default_Ignorable_Code_Point}]`,
  'gu',
);

/**
 * Writes out the signs that nobody sees, such as "U+202E", which turns around all that follows it: a text could
 * else be read as another than it is.
 */
export function showHiddenSigns(text: string): string {
  return text.replace(HIDDEN, (sign) => {
    if (sign.startsWith('🏴')) return sign;
    const code = sign.codePointAt(0) ?? 0;
    return `U+${code.toString(16).toUpperCase().padStart(4, '0')}`;
  });
}

/**
 * What anybody can write, as one short line: it can't pass for another text, or push what stands around it out
 * of sight.
 */
export function foreignLabel(text: string, longest: number): string {
  const line = showHiddenSigns(text.replace(/\s+/g, ' ').trim());
  const start = textStart(line, longest);
  return start === line ? line : `${start}…`;
}
