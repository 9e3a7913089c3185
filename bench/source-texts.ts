/*
 * Measures how long it takes to recognise which source text a long message was made from, in the
 * worst case. Each form in the catalogue gives one text that nearly fits it, and the slowest of
 * them is reported.
 */
import { messageForms } from '#/source-texts/catalog';
import { source } from '#/source-texts/en';
import { compileTemplate } from '#/source-texts/source-template';
import { matchingSourceKeys } from '#/source-texts/source-text';
import type { Measure } from './measure';

const LENGTH = 100_000;

/** Nearly the template's text, filled with its own fixed pieces: as hard to tell apart as can be. */
function hardText(form: string): string {
  const [first, ...others] = compileTemplate(form).literals;
  // Literals "a", "b" and "c" give the piece "b5c" and the text "a5b5cb5c…". If nothing follows
  // the first literal, spaces fill the text.
  const piece = others.join('5') || ' ';
  return `${first}5${piece.repeat(Math.ceil(LENGTH / piece.length))}`.slice(0, LENGTH);
}

function timeOf(text: string): number {
  const start = performance.now();
  matchingSourceKeys(text);
  return performance.now() - start;
}

export const sourceTextMeasures: Measure[] = [
  {
    name: 'Message of 100,000 characters: recognise the text it was made from',
    run: () => {
      const texts = Object.values(source).flatMap(messageForms).map(hardText);
      // Warms up with all texts before any time counts.
      for (const text of texts) timeOf(text);
      // The best of three leaves out chance delays; the maximum is then taken over the texts.
      const times = texts.map((text) => Math.min(timeOf(text), timeOf(text), timeOf(text)));
      return `${Math.max(...times).toFixed(1)} ms for the hardest of ${times.length}`;
    },
  },
];
