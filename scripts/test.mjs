import { bundle, bundleForPhone, FLOW_ACCOUNT_ORIGIN } from './bundle.mjs';
import { requireChromium } from './chromium.mjs';
import { run, runSteps } from './run.mjs';
import { runVitest } from './vitest.mjs';

// Hundreds of tests over a real network meet a busy moment now and then. The configurations then allow a second try.
process.env.CI ??= '1';

async function buildForPhones() {
  const systems = ['android', 'ios'];
  await Promise.all(systems.map((system) => bundleForPhone(system)));
  // Most of the gallery is in the app too, and need not be read again.
  await Promise.all(systems.map((system) => bundleForPhone(system, { isGallery: true })));
}

// Bundling leaves processors free, and so goes on beside the first steps.
const phoneBuilds = buildForPhones();
const browserBuild = phoneBuilds.then(() =>
  bundle('web', 'dist/flows', { EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN }, { quiet: true }),
);
// The step that needs a build tells of its failure.
browserBuild.catch(() => {});

await runSteps([
  // Unit tests of an agent's browser need it, too.
  ['Chromium', requireChromium],
  ['Check', () => run('node', ['scripts/check.mjs'])],
  ['Unit tests', () => runVitest()],
  [
    'Phone flows',
    async () => {
      await phoneBuilds;
      await runVitest('--config', 'dev/phone/vitest.config.ts');
    },
  ],
  [
    'Browser flows',
    async () => {
      await browserBuild;
      await run('playwright', ['test']);
    },
  ],
]);
