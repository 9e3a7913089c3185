import { requireChromium } from './chromium.mjs';
import { FLOW_ACCOUNT_ORIGIN } from './flow-build.mjs';
import { EXPO_ENVIRONMENT, run, runSteps } from './run.mjs';

await runSteps([
  ['Check', () => run('node', ['scripts/check.mjs'])],
  ['Unit tests', () => run('vitest', ['run'])],
  [
    'Browser build',
    () =>
      run('expo', ['export', '--platform', 'web', '--output-dir', 'dist/flows'], {
        ...EXPO_ENVIRONMENT,
        EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN,
      }),
  ],
  [
    'Browser flows',
    () => {
      const chromium = requireChromium();
      return run('playwright', ['test'], chromium ? { CHROMIUM_PATH: chromium } : {});
    },
  ],
]);
