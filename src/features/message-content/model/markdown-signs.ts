/**
 * What means something in markdown, and in its place code points that stand for no character and so occur
 * in no text. The lexer takes them for letters.
 */
const SIGNS = '!"#$%&\'()*+,-./:;<=>?@[\\]^_`{|}~';
const FIRST_STAND_IN = 0xfdd0;
const BREAK_STAND_IN = '\ufffe';

/** Marks the ends of a masked piece, or keeps what stands behind it from having a meaning. */
export const EDGE = '\uffff';

/** A text that the lexer takes as it stands. */
export function maskSigns(text: string): string {
  return text.replace(/[!-/:-@[-`{-~\n]/g, (sign) =>
    sign === '\n' ? BREAK_STAND_IN : String.fromCharCode(FIRST_STAND_IN + SIGNS.indexOf(sign)),
  );
}

export function hasMasks(text: string): boolean {
  return /[\ufdd0-\ufdef\ufffe\uffff]/.test(text);
}

export function restoreSigns(text: string): string {
  return text.replace(/[\ufdd0-\ufdef\ufffe\uffff]/g, (standIn) => {
    if (standIn === BREAK_STAND_IN) return '\n';
    return SIGNS.charAt(standIn.charCodeAt(0) - FIRST_STAND_IN);
  });
}
