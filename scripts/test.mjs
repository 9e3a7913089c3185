import { bundle, bundleForPhone, FLOW_ACCOUNT_ORIGIN } from './bundle.mjs';
import { requireChromium } from './chromium.mjs';
import { run, runSteps } from './run.mjs';
import { runVitest } from './vitest.mjs';

await runSteps([
  // Unit tests of an agent's browser need it, too.
  ['Chromium', requireChromium],
  ['Check', () => run('node', ['scripts/check.mjs'])],
  ['Unit tests', () => runVitest()],
  [
    'Phone builds',
    async () => {
      const systems = ['android', 'ios'];
      await Promise.all(systems.map((system) => bundleForPhone(system)));
      // Most of the gallery is in the app too, and need not be read again.
      await Promise.all(systems.map((system) => bundleForPhone(system, { isGallery: true })));
    },
  ],
  ['Phone flows', () => runVitest('--config', 'dev/phone/vitest.config.ts')],
  [
    'Browser build',
    () => bundle('web', 'dist/flows', { EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN }),
  ],
  ['Browser flows', () => run('playwright', ['test'])],
]);
