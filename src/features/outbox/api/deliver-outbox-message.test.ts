/*
 * Runs whole deliveries against stubbed workspace functions and checks which message id comes back
 * and how often the server is asked. A shared helper fills in the message and a delivery without
 * files, so a test passes only the workspace members that its target uses. Fake timers replace the
 * clock, since the repeat of an unanswered request and the slow channel reads both wait on it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CHANNEL_CHATS_CAPABILITY } from '#/contracts/channels/channels';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { MobileChannelStore } from '#/features/workspace/model/channels/channel-store';
import type { HostRequest } from '#/features/workspace/model/workspace-types';
import { createOutboxMessage } from '../model/outbox-messages';
import type { OutboxTarget } from '../model/outbox-types';
import { type DeliveryWorkspace, deliverOutboxMessage } from './deliver-outbox-message';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const deliver = (workspace: Partial<DeliveryWorkspace>, target: OutboxTarget) =>
  deliverOutboxMessage(
    () => workspace as DeliveryWorkspace,
    createOutboxMessage(
      'm1',
      target,
      { text: 'Go', replyToMessageId: null, files: [] },
      '2030-01-01T00:00:00.000Z',
    ),
    {
      files: [],
      signal: new AbortController().signal,
      progress() {},
      fileProgress() {},
      // With the connection down nothing would be repeated, and the channel test could not catch a
      // command that is sent twice.
      isOnline: () => true,
      beforeStore: async () => {},
    },
  );

test.each([
  ['has the id that its row in the thread will have', ['ada', 'mira'], 'for mira'],
  ['has that of its receipt where the server tells no other', [], 'receipt'],
])('a message to a thread %s', async (_, recipients, messageId) => {
  // With ada listed first, taking simply the first delivery would fail: the id has to come from
  // the one whose recipient is the target's agent, mira.
  const deliveries = recipients.map((recipientAgentId) => ({
    id: `for ${recipientAgentId}`,
    recipientAgentId,
    status: 'queued' as const,
    position: 1,
  }));
  const sendAgentTaskMessage = async () => ({ messageId: 'receipt', deliveries });
  const thread = { serverId: 'studio', agentId: 'mira', taskId: 'press', timesSaid: 0 };
  const sent = deliver(
    { sendAgentTaskMessage, canRetryMessage: () => true },
    { kind: 'thread', ...thread },
  );
  expect(await sent).toEqual({ messageId });
});

test('a channel that takes long to read has a message once, and the next one can go', async () => {
  const sent: string[] = [];
  const request: HostRequest = async (_method, route) => {
    sent.push(route);
    const isCommand = route === CHANNEL_ROUTES.command;
    // Ten seconds is longer than the eight after which an unanswered request is repeated, so a
    // repeat falls due while the channel is still being read.
    if (!isCommand) await new Promise((resolve) => setTimeout(resolve, 10_000));
    return (isCommand ? { id: 'launch', revision: 1 } : []) as never;
  };
  const channelStore = new MobileChannelStore(request, async () => {});
  channelStore.configure('studio', [CHANNEL_CHATS_CAPABILITY]);
  const target = {
    kind: 'channel',
    serverId: 'studio',
    channelId: 'launch',
    recipientAgentId: null,
  } as const;
  const delivered = vi.fn();
  // Not awaited, as that would hold up the next line, which moves the fake clock on.
  void deliver({ channelStore }, target).then(delivered);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(delivered).toHaveBeenCalledWith({ messageId: null });
  expect(sent.filter((route) => route === CHANNEL_ROUTES.command)).toHaveLength(1);
});
