import type { AddressInfo } from 'node:net';
import { type BrowserContext, chromium, type Page } from '@playwright/test';
import { Channels } from '../dev/host/state/channels';
import { startPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { bundle, FLOW_ACCOUNT_ORIGIN } from '../scripts/bundle.mjs';
import { findChromium } from '../scripts/chromium.mjs';
import { serveBundle } from '../tests/app';
import { button } from '../tests/elements';
import { signInByLink } from '../tests/sign-in';
import { typingWork } from './composer';
import { comparedInTurns, type Measure } from './measure';

const APP = 'dist/bench-channels';
const ROUNDS = 7;
const MESSAGES = 1000;
const { hostId } = HOSTS.studio;

/** Reads the channel back to its beginning, and comes back to its end. */
async function loadAll(page: Page): Promise<void> {
  const older = button(page, 'Show earlier messages');
  const toLatest = button(page, 'Go to the latest message');
  await older.waitFor({ state: 'attached' });
  await page.mouse.move(200, 400);
  let quiet = 0;
  while (quiet < 5) {
    await page.mouse.wheel(0, -20_000);
    await page.waitForTimeout(200);
    quiet = (await older.count()) === 0 ? quiet + 1 : 0;
  }
  await toLatest.click();
  await toLatest.waitFor({ state: 'hidden' });
}

async function openChannel(context: BrowserContext, url: string, id: string): Promise<Page> {
  const page = await context.newPage();
  await page.goto(`${url}/channel/${id}?serverId=${hostId}`);
  await page.getByRole('textbox', { name: /^Message to / }).waitFor();
  return page;
}

async function measure(): Promise<string> {
  await bundle('web', APP, { EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN }, { quiet: true });
  const platform = await startPlatform({ accountPort: 0 });
  const channels = platform.hosts.get(hostId)?.state.of(Channels);
  for (const name of ['empty', 'full']) {
    const members = [{ agentId: 'mira' }, { agentId: 'bruno' }];
    channels?.create({ name, title: '', instructions: '', members, leadAgentId: 'mira' }, name);
  }
  platform.switches.fillChannel({ hostId, channelId: 'full', count: MESSAGES });
  const server = await serveBundle(APP, platform.accountOrigin);
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const browser = await chromium.launch({ executablePath: findChromium() });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const first = await context.newPage();
  await signInByLink(first, { url, platform, look: async () => {} });
  await first.close();
  const empty = await openChannel(context, url, 'empty');
  const full = await openChannel(context, url, 'full');
  await loadAll(full);
  const { time, ratio } = await comparedInTurns(
    ROUNDS,
    () => typingWork(empty),
    () => typingWork(full),
  );
  await browser.close();
  server.close();
  await platform.close();
  return `${ratio.toFixed(2)} × one in an empty channel (${time.toFixed(1)} ms)`;
}

export const channelMeasures: Measure[] = [
  { name: 'A letter in a channel with 1,000 messages', run: measure },
];
