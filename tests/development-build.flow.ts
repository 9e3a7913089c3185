import type { AddressInfo } from 'node:net';
import { startPlatform } from '../dev/platform';
import { FLOW_ACCOUNT_ORIGIN } from '../scripts/bundle.mjs';
import { EXPO_ENVIRONMENT, run } from '../scripts/run.mjs';
import { expect, serveBundle, test } from './app';
import { button, enterChat, scrollUpTo, tab } from './elements';
import { signInByLink } from './sign-in';

const BUNDLE = process.env.DEVELOPMENT_BUNDLE ?? 'dist/development';
const BUNDLING_MS = 600_000;

const EXPECTED = [
  // One of the sample servers has lost it.
  /\/logo\?/,
  // Advice on the speed of lists, which is measured elsewhere.
  /^\[legend-list\]/,
  /^\[Reanimated\] Reduced motion setting is enabled/,
];

/** As `npm start` shows the app: there, what React complains of covers the screen. */
test.beforeAll(async () => {
  test.setTimeout(BUNDLING_MS);
  if (process.env.DEVELOPMENT_BUNDLE) return;
  const environment = {
    ...EXPO_ENVIRONMENT,
    CI: '1',
    EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN,
  };
  await run(
    'expo',
    ['export', '--dev', '--no-minify', '--platform', 'web', '--output-dir', BUNDLE],
    environment,
    'ignore',
  );
});

test.setTimeout(120_000);

test('a newcomer finds a chat, and no complaint', async ({ page }) => {
  const complaints: string[] = [];
  page.on('pageerror', (error) => complaints.push(String(error)));
  page.on('console', (message) => {
    const text = `${message.text()} ${message.location().url}`;
    const isComplaint = ['error', 'warning'].includes(message.type());
    if (isComplaint && !EXPECTED.some((known) => known.test(text))) complaints.push(text);
  });
  // Where no bundler answers, the build loads the page anew for each part of the app that comes later: without end.
  await page.routeWebSocket(/\/(?:hot|message)$/, () => {});
  const platform = await startPlatform({ accountPort: 0 });
  const server = await serveBundle(BUNDLE, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  await signInByLink(page, { url, platform, look: async () => {} });
  for (const name of ['Today', 'Attention', 'Me', 'Chats']) await tab(page, name).click();
  await enterChat(page, 'Mira');
  await scrollUpTo(page, page.getByText('What will the weather be like?'), 300);
  await page
    .getByRole('textbox', { name: 'Message Mira' })
    .fill('think about $\\frac{1}{2}$ of the ferries');
  await button(page, 'Send').click();
  await expect(page.getByRole('img', { name: '\\frac{1}{2}' }).first()).toBeVisible();
  await page.getByText('6 steps').last().click({ timeout: 30_000 });
  await expect(page.getByText('Reading the conversation')).toBeVisible();
  expect(complaints).toEqual([]);
  server.closeAllConnections();
  server.close();
  await platform.close();
});
