// By the extensions of the scripts: else the long vowel of "コーヒー" would belong to none. Phones know
// no extensions of Thai, and no short names.
const ENDS_UNSPACED = /[\p{scx=Han}\p{scx=Hiragana}\p{scx=Katakana}\p{sc=Thai}]$/u;
const BEGINS_UNSPACED = /^[\p{scx=Han}\p{scx=Hiragana}\p{scx=Katakana}\p{sc=Thai}]/u;

/** Chinese, Japanese and Thai have no blanks between sentences. */
function joined(text: string, next: string): string {
  const isUnspaced = ENDS_UNSPACED.test(text.slice(-2)) && BEGINS_UNSPACED.test(next);
  return isUnspaced || /\s$/.test(text) ? text + next : `${text} ${next}`;
}

export const joinSpoken = (segments: readonly string[]): string =>
  segments
    .map((segment) => segment.trim())
    .filter((segment) => segment !== '')
    .reduce((text, segment) => (text === '' ? segment : joined(text, segment)), '');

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
  joinSpoken([...committed, interim]);

/** The text from before the turn, with the spoken words behind it. */
export function dictationDraft(base: string, spoken: string): string {
  if (spoken === '') return base;
  return base.trim() === '' ? spoken : joined(base, spoken);
}
