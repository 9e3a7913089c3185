import { chromium, type Page } from '@playwright/test';
import { findChromium } from '../scripts/chromium.mjs';
import { bundleGallery, openGallery } from '../tests/gallery';

let bundled: Promise<unknown> | undefined;

/** Opens pages of the gallery side by side, in one browser and at phone size. */
export async function withGalleryPages<Result>(
  paths: readonly string[],
  use: (...pages: Page[]) => Promise<Result>,
): Promise<Result> {
  bundled ??= bundleGallery({ quiet: true });
  await bundled;
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const pages: Page[] = [];
    for (const path of paths) {
      const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
      await openGallery(page, path);
      pages.push(page);
    }
    return await use(...pages);
  } finally {
    await browser.close();
  }
}

/** For how long the page's main thread works while something happens, and how long that takes, in seconds. */
export async function mainThreadWork(page: Page, happening: () => Promise<unknown>) {
  // One behind another page draws next to nothing.
  await page.bringToFront();
  const session = await page.context().newCDPSession(page);
  // The browser counts from here on, and only for this session. It leaves out when others have the processor.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const read = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return new Map(metrics.map(({ name, value }) => [name, value]));
  };
  const before = await read();
  await happening();
  const after = await read();
  await session.detach();
  const spent = (name: string) =>
    (after.get(name) ?? Number.NaN) - (before.get(name) ?? Number.NaN);
  return { busy: spent('TaskDuration'), total: spent('Timestamp') };
}
