/*
 * Compares the work for a typed letter in a channel of 1,000 messages with that in an empty
 * channel. Both channels are made on the same sample host and opened as two pages of one signed-in
 * context, then typed into in turns.
 */
import type { BrowserContext, Page } from '@playwright/test';
import { Channels } from '../dev/host/channels/state/channels';
import type { DevelopmentPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { typingWork } from './composer';
import { loadAll } from './long-chats';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

const ROUNDS = 7;
const MESSAGES = 1000;
const { hostId } = HOSTS.studio;

async function openChannel(context: BrowserContext, url: string, id: string): Promise<Page> {
  const page = await context.newPage();
  await page.goto(`${url}/channel/${id}?serverId=${hostId}`);
  await page.getByRole('textbox', { name: /^Message / }).waitFor();
  return page;
}

function addChannels({ hosts, switches }: DevelopmentPlatform): void {
  const channels = hosts.get(hostId)?.state.of(Channels);
  for (const name of ['empty', 'full']) {
    // Members and leader are the same in both, which leaves the messages as the difference.
    const members = [{ agentId: 'mira' }, { agentId: 'bruno' }];
    // The name serves as the id, too: the filling below and the address of the page find the
    // channel by it.
    channels?.create({ name, title: '', instructions: '', members, leadAgentId: 'mira' }, name);
  }
  switches.fillChannel({ hostId, channelId: 'full', count: MESSAGES });
}

async function measure(): Promise<string> {
  const { time, ratio } = await inSignedInApp(addChannels, async (first, url) => {
    const context = first.context();
    // The session belongs to the context and outlives this page, which would otherwise stay open
    // beside the two that are measured.
    await first.close();
    const empty = await openChannel(context, url, 'empty');
    const full = await openChannel(context, url, 'full');
    // Comes before the rounds, so that loading is no part of the typing work.
    await loadAll(full);
    return comparedInTurns(
      ROUNDS,
      () => typingWork(empty),
      () => typingWork(full),
    );
  });
  return `${ratio.toFixed(2)} × one in an empty channel (${time.toFixed(1)} ms)`;
}

export const channelMeasures: Measure[] = [
  { name: 'A letter in a channel with 1,000 messages', run: measure },
];
