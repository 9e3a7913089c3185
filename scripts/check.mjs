/*
 * Starts the formatter and linter, two project scripts and both type checks together; the first to
 * fail ends those still running.
 */
import { run, runSteps } from './run.mjs';

await runSteps([
  [
    'Format, lint and types',
    () =>
      Promise.all([
        run('biome', [
          'ci',
          '--error-on-warnings',
          ...(process.stdout.isTTY ? [] : ['--colors=off']),
        ]),
        run('node', ['scripts/rooms.mjs']),
        run('node', ['scripts/unused.mjs']),
        run('tsc', ['-p', 'tsconfig.json']),
        run('tsc', ['-p', 'tsconfig.node.json']),
      ]),
  ],
]);
