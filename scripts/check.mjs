import { run, runSteps } from './run.mjs';

await runSteps([
  [
    'Format, lint and types',
    () =>
      Promise.all([
        run('biome', ['ci', '--diagnostic-level=warn', '--error-on-warnings']),
        run('tsc', ['-p', 'tsconfig.json']),
        run('tsc', ['-p', 'tsconfig.node.json']),
      ]),
  ],
]);
