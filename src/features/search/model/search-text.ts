import { graphemes } from '#/base/graphemes';

/** A text as it is compared: in small letters, on one line, without blanks at its ends. */
export const normalizeMobileSearchQuery = (text: string): string =>
  text.trim().replace(/\s+/g, ' ').toLocaleLowerCase();

/** In small letters, place by place as it is written; null where some letters then take more room. */
function inSmallLetters(text: string): string | null {
  const lower = text.toLocaleLowerCase();
  return lower.length === text.length ? lower : null;
}

export type MobileSearchMatchPart = { text: string; match: boolean };

/** More than any row shows. A long text of one letter would else be drawn as thousands of pieces. */
const MAX_MATCHES = 200;

/** The text in pieces, those marked that match the query. */
export function mobileSearchMatchParts(text: string, query: string): MobileSearchMatchPart[] {
  const wanted = normalizeMobileSearchQuery(query);
  const lower = inSmallLetters(text);
  if (wanted === '' || lower === null) return [{ text, match: false }];
  const parts: MobileSearchMatchPart[] = [];
  const add = (start: number, end: number, match: boolean) => {
    if (end > start) parts.push({ text: text.slice(start, end), match });
  };
  let place = 0;
  for (let matches = 0; matches < MAX_MATCHES; matches += 1) {
    const found = lower.indexOf(wanted, place);
    if (found < 0) break;
    add(place, found, false);
    place = found + wanted.length;
    add(found, place, true);
  }
  add(place, text.length, false);
  return parts;
}

/** Longer than any character, joined emoji included. */
const LONGEST_CHARACTER = 40;

/** The first place from `start` on that cuts no character in two. */
function nextCharacter(text: string, start: number, end: number): number {
  let place = Math.max(0, start - LONGEST_CHARACTER);
  for (const character of graphemes(text.slice(place, end))) {
    if (place >= start) break;
    place += character.length;
  }
  return place;
}

/** A text whose first match lies far behind its beginning starts shortly before it. */
export function mobileSearchSnippet(text: string, query: string, window = 40): string {
  const wanted = normalizeMobileSearchQuery(query);
  const match = wanted === '' ? -1 : (inSmallLetters(text)?.indexOf(wanted) ?? -1);
  if (match <= window) return text;
  const start = match - window;
  const blank = text.slice(start, match).indexOf(' ');
  const cut = blank >= 0 ? start + blank + 1 : nextCharacter(text, start, match);
  return `…${text.slice(cut)}`;
}
