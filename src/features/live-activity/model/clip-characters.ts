export const oneLine = (text: string): string => text.replace(/\s+/g, ' ').trim();

/** Whether a text has at most so many characters (code points). */
export const isUpTo = (text: string, max: number): boolean =>
  text.length <= max || (text.length <= 2 * max && Array.from(text).length <= max);

/** On one line, and with an ellipsis where it was cut. */
export function clipCharacters(text: string, max: number): string {
  const line = oneLine(text);
  // No character has more than two code units.
  const start = line.slice(0, 2 * max);
  return isUpTo(line, max)
    ? line
    : `${Array.from(start)
        .slice(0, max - 1)
        .join('')}…`;
}
