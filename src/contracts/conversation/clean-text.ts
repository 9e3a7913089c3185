/** The text on one line, without blanks at its ends, cut to the limit. */
export function cleanText(text: string, limit: number): string {
  return text.replace(/\s+/g, ' ').trim().slice(0, limit);
}
