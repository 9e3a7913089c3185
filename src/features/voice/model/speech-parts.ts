import { speechTextFromMarkdown } from './speech-text';

/** Shorter parts would make the voice stop and start again too often. */
const LEAST_PART_LENGTH = 160;

/** "3.5" and "example.com" go on; signs of East Asian texts need no blank behind them. */
const SENTENCE_END = /(?<=[.!?…。！？]) |(?<=[。！？])(?![ .!?…。！？])/;
const SPOKEN = /[^ .!?…。！？]/;

const HIGH_SURROGATE = /[\ud800-\udbff]$/;

/** At the last blank that leaves a long piece, else anywhere but within a character. */
function cutPosition(text: string, maximum: number): number {
  const blank = text.lastIndexOf(' ', maximum);
  if (blank > maximum / 2) return blank;
  return HIGH_SURROGATE.test(text.slice(0, maximum)) ? maximum - 1 : maximum;
}

function fittingPieces(part: string, maximum: number): string[] {
  const pieces: string[] = [];
  let rest = part;
  while (rest.length > maximum) {
    const cut = cutPosition(rest, maximum);
    pieces.push(rest.slice(0, cut).trim());
    rest = rest.slice(cut).trim();
  }
  return [...pieces, rest];
}

/**
 * A reply cut into what a voice reads at once. The first sentence stands alone, so that it is heard
 * soon. While the reply grows, only the last part changes.
 */
export function liveSpeechParts(markdown: string, maximum: number): string[] {
  const [first, ...sentences] = speechTextFromMarkdown(markdown)
    .split(SENTENCE_END)
    .filter((sentence) => SPOKEN.test(sentence));
  if (first === undefined) return [];

  const parts = [first];
  let collected = '';
  for (const sentence of sentences) {
    collected = collected === '' ? sentence : `${collected} ${sentence}`;
    if (collected.length < LEAST_PART_LENGTH) continue;
    parts.push(collected);
    collected = '';
  }
  if (collected !== '') parts.push(collected);
  return parts.flatMap((part) => fittingPieces(part, maximum));
}
