const BEGIN = '\uE200';
const END = '\uE201';

/** A source that the agent cites, in signs that no font shows. */
const CITATION = /\uE200cite(?:\uE202[^\uE201]*)?\uE201/g;
const BEGUN_CITATION = /\uE200(?:c(?:i(?:te?)?)?)?(?:\uE202[^\uE201]*)?$/;

/** Without citations. The end of a text that is still being written may hold half of one. */
export function cleanAgentMessageText(text: string): string {
  if (!text.includes(BEGIN)) return text;
  // Each pattern gets the piece in which it ends soon: many begun citations would cost their square.
  const end = text.lastIndexOf(END) + 1;
  const cleaned = text.slice(0, end).replace(CITATION, '') + text.slice(end);
  const tail = cleaned.lastIndexOf(END) + 1;
  return cleaned.slice(0, tail) + cleaned.slice(tail).replace(BEGUN_CITATION, '');
}

/** The cleaned text of `raw` and `delta`; a long text without citations is not read for each piece. */
export function extendCleanedText(cleaned: string, raw: string, delta: string): string {
  return cleaned.length === raw.length && !delta.includes(BEGIN)
    ? cleaned + delta
    : cleanAgentMessageText(raw + delta);
}
