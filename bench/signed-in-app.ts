import type { AddressInfo } from 'node:net';
import { chromium, type Page } from '@playwright/test';
import { type DevelopmentPlatform, startPlatform } from '../dev/platform';
import { bundle, FLOW_ACCOUNT_ORIGIN } from '../scripts/bundle.mjs';
import { findChromium } from '../scripts/chromium.mjs';
import { serveBundle } from '../tests/app';
import { signInByLink } from '../tests/sign-in';

/** Where the app is once it is bundled. */
export const APP = 'dist/bench-app';
let bundled: Promise<unknown> | undefined;

/** Bundles the app as users have it, once for all measures. */
export function bundleApp(): Promise<unknown> {
  bundled ??= bundle(
    'web',
    APP,
    { EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN },
    { quiet: true },
  );
  return bundled;
}

/** Runs a measure in the app as users have it, signed in, with a development platform that was prepared. */
export async function inSignedInApp<Result>(
  prepare: (platform: DevelopmentPlatform) => void,
  measure: (page: Page, url: string, platform: DevelopmentPlatform) => Promise<Result>,
): Promise<Result> {
  await bundleApp();
  const platform = await startPlatform({ accountPort: 0 });
  prepare(platform);
  const server = await serveBundle(APP, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const browser = await chromium.launch({ executablePath: findChromium() });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await signInByLink(page, { url, platform, look: async () => {} });
  const result = await measure(page, url, platform);
  await browser.close();
  server.close();
  await platform.close();
  return result;
}
