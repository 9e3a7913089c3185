import { fork } from 'node:child_process';
import type { Measure } from './measure';
import { NO_COMPILER } from './phone-work';

/** What holds an interpreted app the longest, with the time in milliseconds. */
export type Hold = { ms: number; what: string };

async function longestHold(kind: 'text' | 'code'): Promise<string> {
  const worker = fork(new URL('hostile-texts-worker.ts', import.meta.url), [kind], {
    execArgv: [...process.execArgv, ...NO_COMPILER],
  });
  const { ms, what } = await new Promise<Hold>((resolve, reject) => {
    worker.on('message', resolve);
    worker.on('exit', () => reject(new Error('The texts have ended the engine.')));
  });
  return `${ms.toFixed(0)} ms at most, for ${what}`;
}

export const hostileTextMeasures: Measure[] = [
  { name: 'Interpreted app: held by a hostile message', run: () => longestHold('text') },
  { name: 'Interpreted app: held by hostile code', run: () => longestHold('code') },
];
