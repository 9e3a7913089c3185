import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';
import { FLOWS_AT_A_TIME } from './scripts/run.mjs';

/**
 * What is off in the browser. The last switch of this name counts, so what Playwright itself turns off comes again.
 */
const FEATURES_OFF = [
  'AimEnabled',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsFirstBalancedModeAutoEnable',
  'HttpsUpgrades',
  'LensOverlay',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
  'SuppressFullscreenFromUnfocusedView',
  'ThirdPartyStoragePartitioning',
  // The address bar of each window, which nobody sees, takes a sixth of the work of opening a chat.
  'WebUIOmniboxAimPopup',
  'WebUIOmniboxPopup',
];

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.flow.ts',
  outputDir: 'test-results',
  fullyParallel: true,
  workers: process.env.CI ? FLOWS_AT_A_TIME : undefined,
  // Hundreds of flows over a real network meet a busy moment now and then. What passes only then is named flaky.
  retries: process.env.CI ? 1 : 0,
  timeout: 90_000,
  // As long as nothing is wrong, nobody waits for so long.
  expect: { timeout: 15_000 },
  reporter: [['list']],
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    // Moving avatars take a quarter of a processor for each page, and no flow is about them.
    contextOptions: { reducedMotion: 'reduce' },
    locale: 'en-US',
    screenshot: 'only-on-failure',
    // Following each step takes a quarter of the work of a flow, so the whole suite does it only for a second try.
    trace: process.env.CI ? 'on-first-retry' : 'retain-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        `--disable-features=${FEATURES_OFF.join(',')}`,
      ],
    },
  },
});
