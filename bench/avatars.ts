/*
 * Measures what the gallery's page of moving avatars costs, once in motion and once with reduced
 * motion. After the settling wait, one period is traced to count the drawn frames, and a second
 * one of the same length gives the busy share of the main thread. The trace has ended before that
 * second period begins.
 */
import type { Page } from '@playwright/test';
import { mainThreadWork, withGalleryPages } from './gallery-pages';
import type { Measure } from './measure';

/** Until here every avatar's frames are made. */
const SETTLING_MS = 3000;
const MEASURED_MS = 5000;

/** Counts the frames that reach the screen: a counter in the page would make work of its own. */
async function countFrames(page: Page): Promise<number> {
  const browser = page.context().browser();
  await browser?.startTracing(page, { categories: ['viz'] });
  await page.waitForTimeout(MEASURED_MS);
  const trace = await browser?.stopTracing();
  // Without a browser object there is no trace, and parsing throws instead of reporting zero
  // frames.
  const { traceEvents } = JSON.parse(String(trace)) as { traceEvents: { name: string }[] };
  return traceEvents.filter(({ name }) => name === 'DirectRenderer::DrawFrame').length;
}

function measure(path: string): Promise<string> {
  return withGalleryPages([path], async (page) => {
    await page.waitForTimeout(SETTLING_MS);
    // 300 frames in 5,000 ms make 60 per second.
    const rate = Math.round((await countFrames(page)) / (MEASURED_MS / 1000));
    const { busy, total } = await mainThreadWork(page, () => page.waitForTimeout(MEASURED_MS));
    return `${rate} frames per second, ${((100 * busy) / total).toFixed(1)} % of the main thread`;
  });
}

export const avatarMeasures: Measure[] = [
  { name: '20 moving avatars', run: () => measure('moving-avatars') },
  { name: '20 avatars at rest', run: () => measure('moving-avatars?motion=reduced') },
];
