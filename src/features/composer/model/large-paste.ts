import { commonEnd, commonStart } from '#/shared/lib/text-difference';

/** More than this becomes a file: a composer is no place to read it. */
export const MAX_PASTED_LENGTH = 4000;

export type LargePaste = {
  text: string;
  /** What remains to be written in. */
  draft: string;
};

/** A character outside the basic plane takes two places, and half of it is no text. */
const splitsCharacter = (text: string, position: number) =>
  /^[\uD800-\uDBFF][\uDC00-\uDFFF]$/.test(text.slice(Math.max(0, position - 1), position + 1));

/**
 * Finds the long text that an edit has put in. `start` is where it began, which is the caret or the start of
 * the replaced selection, and `end` where it left the caret. The texts alone don't tell: a paste may begin or
 * end like its surroundings.
 */
export function largePastedText(
  previous: string,
  next: string,
  start: number,
  end = 0,
): LargePaste | null {
  if (next.length <= MAX_PASTED_LENGTH) return null;
  let from = commonStart(previous, next, Math.min(start, previous.length));
  if (splitsCharacter(next, from)) from -= 1;
  let to =
    next.length - commonEnd(previous, next, Math.min(previous.length - from, next.length - end));
  if (splitsCharacter(next, to)) to += 1;
  if (to - from <= MAX_PASTED_LENGTH) return null;
  return { text: next.slice(from, to), draft: next.slice(0, from) + next.slice(to) };
}
