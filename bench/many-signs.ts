/*
 * Runs the worker through `interpreted` and turns its verdict into a line of the report, or into
 * an error with the same ratios.
 */
import { interpreted } from './interpreted';
import type { Measure } from './measure';

export const manySignMeasures: Measure[] = [
  {
    name: 'Interpreted app: messages full of addresses, code or dollars',
    async run() {
      const { result, isHeld } = await interpreted<ManySigns>('many-signs-worker.ts');
      if (!isHeld) throw new Error(result);
      return result;
    },
  },
];

export type ManySigns = { result: string; isHeld: boolean };
