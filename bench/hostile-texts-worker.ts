/*
 * Looks for the text that keeps the chat's lexer or the code highlighter busy the longest. It
 * builds rows of awkward signs, times each at a fraction of its length, and tries only the slowest
 * at full length. The longest of those goes to the parent process.
 */
import { lexChatMarkdown } from '#/features/message-content/model/chat-markdown-lexer';
import { highlightCode, PART_LENGTH } from '#/features/message-content/model/code-highlight';
import { CODE_LANGUAGES } from '#/features/message-content/model/code-languages';
import { seededRandom } from '#/shared/lib/seeded-random';
import { ownTime } from '../dev/own-time';
import type { Hold } from './hostile-texts';

const SIGNS = [' ', '\n', '"', "'", '[', ']', '(', '<', '<a ', '@[', '$', '\\', '{', '/*', 'a'];
const MIXED = 25;
const TEXT_LENGTH = 100_000;
const LINE = /[^\n]{1900}/g;
/** Shorter texts tell which ones take longest: only these are tried at their full length. */
const SHORTER = 8;
const WORST = 100;

const random = seededRandom('hostile texts');
const oneOf = () => SIGNS[Math.floor(random() * SIGNS.length)] ?? '';
/**
 * 15 signs and 25 mixtures of three make 40 rows, the same in every run because the random numbers
 * are seeded.
 */
const rows = [...SIGNS, ...Array.from({ length: MIXED }, () => oneOf() + oneOf() + oneOf())];

/**
 * Repeats beyond the length and cuts the rest: '<a ' for 100,000 characters is repeated 33,334
 * times, which gives 100,002, and loses two.
 */
const fill = (row: string, length: number) =>
  row.repeat(Math.ceil(length / row.length)).slice(0, length);
// The app moves on after each part.
const codeOf = (row: string, length: number) =>
  fill(row, length).replace(LINE, '$&\n').slice(0, length);

type Work = { what: string; length: number; run(length: number): unknown };

const works = rows.flatMap((row): Work[] => {
  const what = `${JSON.stringify(row)} in rows`;
  if (process.argv[2] === 'text') {
    return [{ what, length: TEXT_LENGTH, run: (length) => lexChatMarkdown(fill(row, length)) }];
  }
  return CODE_LANGUAGES.map((language) => ({
    what: `${what} as ${language}`,
    length: PART_LENGTH,
    run: (length) => highlightCode(codeOf(row, length), language),
  }));
});

async function holds(some: readonly Work[], share: number): Promise<(Hold & { work: Work })[]> {
  const found: (Hold & { work: Work })[] = [];
  for (const work of some) {
    const start = ownTime();
    // With a share of 8, a text of 100,000 characters is tried with 12,500.
    await work.run(work.length / share);
    found.push({ ms: ownTime() - start, what: work.what, work });
  }
  return found.sort((one, other) => other.ms - one.ms);
}

// Both run once beforehand, so that what they do only the first time is not charged to the first
// work.
lexChatMarkdown('All is *well*.');
await highlightCode('let all = "well";', 'js');
const worst = (await holds(works, SHORTER)).slice(0, WORST).map(({ work }) => work);
const [{ ms, what } = { ms: Number.NaN, what: '' }] = await holds(worst, 1);
process.send?.({ ms, what } satisfies Hold);
