import { chromium, type Page } from '@playwright/test';
import { findChromium } from '../scripts/chromium.mjs';
import { bundleGallery, openGallery } from '../tests/gallery';
import type { Measure } from './measure';

/** Until here every avatar's frames are made. */
const SETTLING_MS = 3000;
const MEASURED_MS = 5000;

/** The share of the time that the page's main thread works. */
async function mainThreadShare(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  // The browser counts from here on, and only for this session.
  await session.send('Performance.enable');
  const read = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return new Map(metrics.map(({ name, value }) => [name, value]));
  };
  const before = await read();
  await page.waitForTimeout(MEASURED_MS);
  const after = await read();
  const spent = (name: string) =>
    (after.get(name) ?? Number.NaN) - (before.get(name) ?? Number.NaN);
  return spent('TaskDuration') / spent('Timestamp');
}

/** Counts the frames that reach the screen: a counter in the page would make work of its own. */
async function countFrames(page: Page): Promise<number> {
  const browser = page.context().browser();
  await browser?.startTracing(page, { categories: ['viz'] });
  await page.waitForTimeout(MEASURED_MS);
  const trace = await browser?.stopTracing();
  const { traceEvents } = JSON.parse(String(trace)) as { traceEvents: { name: string }[] };
  return traceEvents.filter(({ name }) => name === 'DirectRenderer::DrawFrame').length;
}

async function measure(path: string): Promise<string> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await openGallery(page, path);
    await page.waitForTimeout(SETTLING_MS);
    const rate = Math.round((await countFrames(page)) / (MEASURED_MS / 1000));
    const share = await mainThreadShare(page);
    return `${rate} frames per second, ${(share * 100).toFixed(1)} % of the main thread`;
  } finally {
    await browser.close();
  }
}

let bundled: Promise<unknown> | undefined;

export const avatarMeasures: Measure[] = [
  { name: '20 moving avatars', path: 'moving-avatars' },
  { name: '20 avatars at rest', path: 'moving-avatars?motion=reduced' },
].map(({ name, path }) => ({
  name,
  run: async () => {
    bundled ??= bundleGallery({ quiet: true });
    await bundled;
    return measure(path);
  },
}));
