import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.flow.ts',
  outputDir: 'test-results',
  fullyParallel: true,
  workers: process.env.CI ? 5 : undefined,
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
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
});
