import { REDACTION_MARK } from '#/base/redact-text';

/** Shows dots where a secret was, as a password field does. */
export const hideRedactionMarks = (text: string): string => text.replaceAll(REDACTION_MARK, '•••');

/** A link, a formula, or what stands between two equal marks, which a cut would break; else one character. */
const PIECE =
  /!?\[([^\]\n]{1,200})\]\([^)\n]{0,500}\)|\$\$[^$]{1,300}\$\$|\\[[(][\s\S]{1,300}?\\[\])]|(\*\*|__|~~|[*_`$])(?=\S)[^\n]{1,200}?\2|[\s\S]/gu;

/** The end of a table's row, and a last line without words, such as the one below a table's head. */
const SIGNS_AT_END = /[\s|]*(?:\n[\s|:`~*_#>+-]*)?$/;

/** How far back a cut may go to end with a whole word. */
const LONGEST_WORD = 20;

/**
 * The beginning of a message, about so many characters long, for places with little room. It keeps
 * the message's markdown and cuts nothing of it in two; the targets of links don't count.
 */
export function messageSummary(text: string, length: number): string {
  const shown = hideRedactionMarks(text).trim();
  if (shown.length <= length) return shown;
  let visible = 0;
  let wordEnd = { at: 0, visible: 0 };
  for (const { 0: piece, 1: label = piece, index } of shown.matchAll(PIECE)) {
    if (piece.trim() === '') wordEnd = { at: index, visible };
    visible += label.length;
    if (visible <= length || index === 0) continue;
    const end = visible - wordEnd.visible <= LONGEST_WORD ? wordEnd.at : index;
    return `${shown.slice(0, end || index).replace(SIGNS_AT_END, '')}…`;
  }
  return shown;
}
