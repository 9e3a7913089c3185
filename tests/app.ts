import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { test as base, expect, type Page } from '@playwright/test';
import { type DevelopmentPlatform, startPlatform } from '../dev/platform';
import { FLOW_ACCOUNT_ORIGIN } from '../scripts/bundle.mjs';
import { skipWaitsForAnswers } from './lost-answers';

export const BUNDLE = process.env.FLOW_BUNDLE ?? 'dist/flows';
const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.ico': 'image/x-icon',
};

export type RunningApp = {
  url: string;
  platform: DevelopmentPlatform;
  /** Keeps a picture of what the user sees now, under `screenshots/`. */
  look(name: string): Promise<void>;
};

/** Each flow gets the app at phone size, with a development platform of its own behind it. */
export const test = base.extend<{ app: RunningApp; consoleErrors: string[] }>({
  consoleErrors: async ({ page }, use) => {
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error)));
    page.on('console', (message) => {
      if (message.type() !== 'error') return;
      // One of the sample servers has lost its logo, on purpose.
      if (/\/v2\/remote\/hosts\/[^/]+\/logo\?/.test(message.location().url)) return;
      errors.push(`${message.text()} ${message.location().url}`);
    });
    await use(errors);
  },
  app: async ({ page }, use) => {
    const platform = await startPlatform({ accountPort: 0 });
    await skipWaitsForAnswers(page.context(), platform);
    const server = await serveBundle(BUNDLE, platform.accountOrigin);
    const { port } = server.address() as AddressInfo;
    await use({
      url: `http://127.0.0.1:${port}`,
      platform,
      look: (name) => keepScreenshot(page, name),
    });
    server.closeAllConnections();
    server.close();
    await platform.close();
  },
});

export { expect };

async function keepScreenshot(page: Page, name: string): Promise<void> {
  // A page is drawn beneath the splash already.
  await expect(page.getByRole('progressbar', { name: 'Dovik is starting' })).toBeHidden();
  await page.screenshot({ path: `screenshots/${name}.png` });
}

/** Hands out a bundled app whose account service is at that origin. */
export function serveBundle(folder: string, accountOrigin: string): Promise<Server> {
  const server = createServer((request, response) => {
    const path = normalize(new URL(request.url ?? '/', 'http://app').pathname);
    const file = join(folder, path);
    const found = existsSync(file) && statSync(file).isFile() ? file : join(folder, 'index.html');
    response.setHeader('Content-Type', TYPES[extname(found)] ?? 'application/octet-stream');
    // As everywhere, the browser keeps what has a name of its own content.
    if (path.startsWith('/_expo/')) response.setHeader('Cache-Control', 'max-age=3600, immutable');
    if (extname(found) === '.js') {
      response.end(
        readFileSync(found, 'utf8').replaceAll(FLOW_ACCOUNT_ORIGIN, () => accountOrigin),
      );
    } else {
      createReadStream(found).pipe(response);
    }
  });
  return new Promise((resolve) => server.listen(0, '127.0.0.1', () => resolve(server)));
}
