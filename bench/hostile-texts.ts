import { interpreted } from './interpreted';
import type { Measure } from './measure';

/** What holds an interpreted app the longest, with the time in milliseconds. */
export type Hold = { ms: number; what: string };

async function longestHold(kind: 'text' | 'code'): Promise<string> {
  const { ms, what } = await interpreted<Hold>('hostile-texts-worker.ts', kind);
  return `${ms.toFixed(0)} ms at most, for ${what}`;
}

export const hostileTextMeasures: Measure[] = [
  { name: 'Interpreted app: held by a hostile message', run: () => longestHold('text') },
  { name: 'Interpreted app: held by hostile code', run: () => longestHold('code') },
];
