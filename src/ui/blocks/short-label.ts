/** In characters, as many as a row has room for beside its title. */
const LONGEST = 28;

/** The label of a choice, cut where it would push the title out of its row. */
export function shortLabel(label: string): string {
  // Not by the index: an emoji takes two places, and half of one is no character.
  const characters = [...label];
  if (characters.length <= LONGEST) return label;
  return `${characters.slice(0, LONGEST).join('').trimEnd()}…`;
}

/** An e-mail address that a narrow row breaks behind its "@", and not within a word. */
export const emailLabel = (email: string): string => email.replace('@', '@\u200b');
