import { isBlank } from '#/contracts/values/value-guards';

/** An unsent message whose words stand in the composer. */
export type TakenBack = {
  clientMessageId: string;
  text: string;
  /** What stood in the composer before, and now stands below it. */
  below: string;
};

/**
 * Parts what stands in a composer into the messages that were taken back into it, the latest on top, and what the
 * user has written besides.
 */
export function partDraft(
  draft: string,
  taken: readonly TakenBack[],
): { words: ReadonlyMap<string, string>; own: string } {
  const words = new Map<string, string>();
  let rest = draft;
  for (const { clientMessageId, text, below } of [...taken].reverse()) {
    const said = rest.slice(0, lengthAbove(rest, text, below));
    // Whoever deletes the words and leaves has not said what is to become of the message.
    words.set(clientMessageId, isBlank(said) ? text : said);
    rest = rest.slice(said.length).replace(/^\n/, '');
  }
  return { words, own: rest };
}

function lengthAbove(whole: string, text: string, below: string): number {
  if (below === '') return whole.length;
  if (whole.endsWith(`\n${below}`)) return whole.length - below.length - 1;
  // The draft below has changed since. A message of files alone has no line of its own.
  const isAsItWas = text === '' || whole.startsWith(`${text}\n`);
  return isAsItWas ? text.length : whole.length;
}
