import type { Browser, BrowserContext } from '@playwright/test';
import { findChromium } from '../../../scripts/chromium.mjs';
import { webAnswer } from '../sample/pages';

/** One for all hosts of this process, while any of them needs it. */
let running: Promise<Browser> | null = null;

async function start(): Promise<Browser> {
  // Most platforms never need it, and it takes a while to load.
  const { chromium } = await import('@playwright/test');
  return chromium.launch({ executablePath: findChromium() });
}

/** A browser with cookies of its own, and the sample's pages for a web. */
export async function openBrowser(): Promise<BrowserContext> {
  running ??= start();
  const browser = await running.catch(() => {
    running = null;
    throw new Error('This host has no Chromium. Install it, or set CHROMIUM_PATH.');
  });
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  await context.route('**/*', (route) => route.fulfill(webAnswer(route.request().url())));
  return context;
}

export async function closeBrowser(context: BrowserContext): Promise<void> {
  const browser = context.browser();
  await context.close();
  if (browser?.contexts().length !== 0) return;
  running = null;
  await browser.close();
}
