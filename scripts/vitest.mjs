import { run } from './run.mjs';

/** Runs tests in Node. */
export const runVitest = (...args) => run('vitest', ['run', ...args]);
