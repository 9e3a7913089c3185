import { textLength } from './text-length';

/** In letters, as many as a row has room for beside its title. */
const LONGEST = 28;

/** The label of a choice, cut where it would push the title out of its row. */
export function shortLabel(label: string): string {
  if (textLength(label) <= LONGEST) return label;
  let short = '';
  // Not by the index: an emoji takes two places, and half of one is no character.
  for (const character of label) {
    if (textLength(short + character) > LONGEST) break;
    short += character;
  }
  return `${short.trimEnd()}…`;
}

/**
 * An e-mail address that a narrow row breaks between its parts, and not within a word. Only for rows that can be
 * pressed: whoever copied it out of a page of the browser would copy the hidden marks, too.
 */
export const emailLabel = (email: string): string =>
  email.replace(/[@._+-]+(?=.)/g, (marks) => `${marks}\u200b`);
