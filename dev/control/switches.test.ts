/*
 * Posts the samples of the guide, in their order, to one running platform and expects 204 without
 * a body for each. Since they share that platform, their effects add up, and a phone on the studio
 * host reads some of them at the end.
 */
import { expect, test, vi } from 'vitest';
import type { AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import type { ChannelPage, ChannelSummary } from '#/contracts/channels/channels';
import { AppPhone } from '../host/app-phone';
import { startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import { call } from '../test-phone';
import { GUIDE, type GuideEntry } from './guide';

const { hostId } = HOSTS.studio;

/** They would end the connection, or need something that happens first. */
const ENDS =
  /Offline$|Host$|Signal$|Hello$|changeHostKey|signOut|takeFirstWaiting|failTurn|settleSignIn|settlePasswordManager/;

test('every switch does what its example says', async () => {
  const platform = await startPlatform({});
  const phone = await AppPhone.signIn(platform.accountOrigin, hostId);
  await vi.waitFor(() => phone.connect());
  for (const [name, { example, more = [] }] of Object.entries<GuideEntry>(GUIDE)) {
    // A fault that a "spoil" switch leaves behind could hit a later request of this test instead
    // of the one it is meant for.
    if (ENDS.test(name) || name.startsWith('spoil')) continue;
    for (const body of [example, ...more]) {
      const answer = await call(platform.controlOrigin, 'POST', `/${name}`, { body });
      expect([name, answer.status, answer.body]).toEqual([name, 204, null]);
    }
  }
  const chats = await phone.call<unknown[]>('GET', '/v1/agents');
  const channels = await phone.call<ChannelSummary[]>('GET', '/v1/channels');
  // fillChats counts agents and channels together, so the sum is exact. A sample after it that
  // adds a chat would break this.
  expect(chats.length + channels.length).toBe(1000);
  const body = { channelId: 'standup' };
  const { olderCount } = await phone.call<ChannelPage>('POST', '/v1/channels/read', { body });
  expect(olderCount).toBeGreaterThan(1000);
  const { tasks } = await phone.call<AgentTasksSnapshot>('POST', '/v1/agent-tasks/list', {
    body: { agentId: 'mira' },
  });
  expect(tasks.find(({ id }) => id === 'task-seating')?.outcome).toBe('completed');
  await phone.peer.dispose();
  await platform.close();
});
