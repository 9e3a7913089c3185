/** What was heard in one turn. */
export type DictationTranscript = {
  /** The segments that stay as they are. */
  committed: readonly string[];
  /** What the recogniser makes of the words since; each result replaces it. */
  interim: string;
};

export const emptyDictationTranscript: DictationTranscript = { committed: [], interim: '' };

export function applyDictationResult(
  { committed }: DictationTranscript,
  result: { isFinal: boolean; text: string },
): DictationTranscript {
  const text = result.text.trim();
  if (!result.isFinal) return { committed, interim: text };
  return { committed: text === '' ? committed : [...committed, text], interim: '' };
}

export const spokenText = ({ committed, interim }: DictationTranscript): string =>
  [...committed, interim].filter((text) => text !== '').join(' ');

/** The text from before the turn, with the spoken words behind it. */
export function dictationDraft(base: string, spoken: string): string {
  if (spoken === '') return base;
  if (base.trim() === '') return spoken;
  return /\s$/.test(base) ? base + spoken : `${base} ${spoken}`;
}
