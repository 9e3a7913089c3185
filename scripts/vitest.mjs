import { readFileSync, rmSync } from 'node:fs';
import { run } from './run.mjs';

const REPORT = 'test-results/vitest.json';

/**
 * Runs tests in Node. In CI those files that failed are tried once more: the WebRTC stack that plays the
 * servers can end a whole worker.
 */
export async function runVitest(...args) {
  rmSync(REPORT, { force: true });
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${REPORT}`];
  try {
    await run('vitest', ['run', ...args, ...reporters]);
  } catch (error) {
    if (!process.env.CI) throw error;
    const { testResults } = JSON.parse(readFileSync(REPORT, 'utf8'));
    const failed = testResults.filter(({ status }) => status === 'failed').map(({ name }) => name);
    if (failed.length === 0) throw error;
    console.log(`\nOnce more: ${failed.join(', ')}`);
    await run('vitest', ['run', ...args, ...failed]);
  }
}
