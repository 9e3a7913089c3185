import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { bundle } from '../scripts/bundle.mjs';

/** One for each worker: flows of two files may bundle at the same time. */
const BUNDLE =
  process.env.GALLERY_BUNDLE ?? `dist/gallery-${process.env.TEST_PARALLEL_INDEX ?? 'bench'}`;
/** Only a secure page may use the clipboard and the camera. */
const ORIGIN = 'https://gallery.invalid';

export const bundleGallery = (options?: { quiet?: boolean }): Promise<unknown> =>
  bundle('web', BUNDLE, { GALLERY: '1' }, options);

/** Opens a page of the bundled gallery, which needs no server. */
export async function openGallery(page: Page, path: string): Promise<void> {
  await page.route(`${ORIGIN}/**`, (route) => {
    const file = join(BUNDLE, new URL(route.request().url()).pathname);
    const isFile = /\.\w+$/.test(file) && existsSync(file);
    return route.fulfill({ path: isFile ? file : join(BUNDLE, 'index.html') });
  });
  await page.goto(`${ORIGIN}/${path}`);
}
