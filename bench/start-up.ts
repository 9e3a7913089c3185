/*
 * Measures how long the app takes to start, for a user in a browser that knows it already.
 * `measureStart` compares it with an almost empty app; the starts with caches, with the lock and
 * in German are left to their own modules. All wait for the same bundles first, and the conditions
 * below decide when a start counts as done.
 */
import type { AddressInfo } from 'node:net';
import { chromium } from '@playwright/test';
import { startPlatform } from '../dev/platform';
import { bundle } from '../scripts/bundle.mjs';
import { findChromium } from '../scripts/chromium.mjs';
import { serveBundle } from '../tests/app';
import { sendToApp } from '../tests/elements';
import { measureCachedStart } from './cached-start';
import { measureLockedStart } from './locked-start';
import { inTurns, type Measure } from './measure';
import { APP, bundleApp } from './signed-in-app';
import { measureTranslatedStart } from './translated-start';

const ROUNDS = 8;
/** Starts with the same router, fonts and splash, and has nothing but a word to show. */
const EMPTY_APP = 'dist/bench-empty-app';

/**
 * These conditions are strings because they are evaluated in the page, again and again until they
 * hold.
 */
const IS_DRAWN = `document.querySelector('[role=heading], [role=tab]') !== null`;
const HAS_CHATS = `document.querySelector('[aria-label^="Open the "][aria-label*=", "]') !== null`;
/**
 * Stricter than being drawn: nothing may show progress any more.
 */
const IS_SHOWN = `${IS_DRAWN} && document.querySelector('[role=progressbar]') === null`;

/**
 * Shared by all measures here: the first one starts the bundling and the others await the same
 * promise.
 */
let bundled: Promise<unknown> | undefined;

async function bundleApps(): Promise<void> {
  await bundleApp();
  await bundle('web', EMPTY_APP, { APP_ROUTES: './bench/empty-app' }, { quiet: true });
}

async function measureWithCaches(isThere: string): Promise<string> {
  bundled ??= bundleApps();
  await bundled;
  return measureCachedStart(APP, isThere);
}

async function measureWithLock(): Promise<string> {
  bundled ??= bundleApps();
  await bundled;
  return measureLockedStart(APP, HAS_CHATS);
}

async function measureInGerman(): Promise<string> {
  bundled ??= bundleApps();
  await bundled;
  return measureTranslatedStart(APP);
}

/** How long a signed-in user waits, in a browser that has opened the app before. */
async function measureStart(isThere: string): Promise<string> {
  bundled ??= bundleApps();
  await bundled;
  const platform = await startPlatform({ accountPort: 0 });
  // Each folder gets a port and thus an origin of its own, so the two apps share no storage in the
  // browser.
  const servers = await Promise.all(
    [APP, EMPTY_APP].map((folder) => serveBundle(folder, platform.accountOrigin)),
  );
  const [app = '', emptyApp = ''] = servers.map(
    (server) => `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
  );
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const start = async (url: string) => {
    // Returns once the page begins to arrive; the condition alone decides when the start is over,
    // not the load event.
    await page.goto(url, { waitUntil: 'commit' });
    await page.waitForFunction(isThere);
  };

  // Connects once, before anything is timed. The later starts use the same page, so they find the
  // user signed in.
  await start(app);
  await sendToApp(page, 'systemlink', platform.pairingLink());
  await page.getByRole('button', { name: 'Connect' }).click();
  await page.getByRole('tab', { name: 'Chats' }).waitFor();
  // Nine starts of each app, of which the first only warms up. With medians near 600 ms for the
  // empty app and 900 ms for the real one, the ratio is about 1.50.
  const { time, ratio } = await inTurns(
    ROUNDS,
    () => start(emptyApp),
    () => start(app),
  );

  // The browser goes first, so that no page still asks the servers for anything when they close.
  await browser.close();
  for (const server of servers) server.close();
  await platform.close();
  return `${ratio.toFixed(2)} × an empty app (${time.toFixed(0)} ms)`;
}

export const startUpMeasures: Measure[] = [
  { name: 'Start to the first screen', run: () => measureStart(IS_SHOWN) },
  { name: 'Start until it is drawn beneath the splash', run: () => measureStart(IS_DRAWN) },
  { name: 'Start with full caches: anything drawn', run: () => measureWithCaches(IS_DRAWN) },
  { name: 'Start with full caches: the chats drawn', run: () => measureWithCaches(HAS_CHATS) },
  { name: 'Start with the app lock: the PIN pad', run: measureWithLock },
  { name: 'Start in another language', run: measureInGerman },
];
