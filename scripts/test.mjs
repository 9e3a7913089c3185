import { bundle, FLOW_ACCOUNT_ORIGIN } from './bundle.mjs';
import { requireChromium } from './chromium.mjs';
import { run, runSteps } from './run.mjs';

await runSteps([
  ['Check', () => run('node', ['scripts/check.mjs'])],
  ['Unit tests', () => run('vitest', ['run'])],
  [
    'Browser build',
    () => bundle('web', 'dist/flows', { EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN }),
  ],
  [
    'Browser flows',
    () => {
      const chromium = requireChromium();
      return run('playwright', ['test'], chromium ? { CHROMIUM_PATH: chromium } : {});
    },
  ],
]);
