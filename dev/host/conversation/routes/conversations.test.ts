/*
 * Starts a whole development platform with one signed-in phone, and checks channels, attachments,
 * conversations and the queue through the host's routes and events. The tests share that platform
 * and phone, so what one leaves behind is still there for the next. Turns run on after a command
 * has been answered, which is why several tests wait for an event or a state before they look at
 * the result.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import type { Channel, ChannelPage } from '#/contracts/channels/channels';
import type { ConversationPage } from '#/contracts/conversation/conversation-messages';
import type { QueueSnapshot } from '#/contracts/conversation/queue-deliveries';
import { type DevelopmentPlatform, startPlatform } from '../../../platform';
import { HOSTS } from '../../../sample/hosts';
import { AppPhone } from '../../app-phone';

const { hostId } = HOSTS.studio;
let platform: DevelopmentPlatform;
let phone: AppPhone;

beforeAll(async () => {
  platform = await startPlatform({});
  phone = await AppPhone.signIn(platform.accountOrigin, hostId);
  // `waitFor` calls this again until it stops rejecting, so the host needn't be reachable at the
  // first try.
  await vi.waitFor(() => phone.connect());
});

afterAll(async () => {
  await phone.peer.dispose();
  await platform.close();
});

test('a command that comes twice counts once, and no line of the channel is missing', async () => {
  const body = {
    type: 'send',
    operationId: 'operation-1',
    channelId: 'support',
    text: 'How many mails are left?',
    recipientAgentId: 'sana',
    replyToMessageId: null,
    attachmentDraftIds: [],
  };
  const command = () => phone.call<Channel>('POST', '/v1/channels/commands', { body });
  // Both carry the same `operationId` and leave together, so the second may arrive before the
  // first is done.
  await Promise.all([command(), command()]);
  const read = () =>
    phone.call<ChannelPage>('POST', '/v1/channels/read', { body: { channelId: 'support' } });
  const isAnswered = async () => {
    const { messages, tasks } = await read();
    // While the last task is still open this throws, and the throw is what makes `waitFor` read
    // the channel again.
    expect(tasks.at(-1)?.state).toBe('completed');
    return messages;
  };
  const messages = await vi.waitFor(isAnswered, 5000);
  expect(messages.filter(({ message }) => message.text === body.text)).toHaveLength(1);
  const first = messages[0]?.sequence ?? 0;
  // The numbers may start anywhere but must have no gap: if the first is 7, three messages have to
  // be 7, 8 and 9.
  expect(messages.map(({ sequence }) => sequence)).toEqual(messages.map((_, at) => first + at));
});

test('a file stays once a message has it', async () => {
  // Twelve base64 characters, one of them padding, make 8 bytes: the size expected below.
  const upload = { name: 'photo.png', mimeType: 'image/png', base64: 'iVBORw0KGgo=' };
  const add = () => phone.call<{ id: string }>('POST', '/v1/attachments', { upload });
  const [sent, dropped] = [await add(), await add()];
  await phone.call('POST', '/v1/agents/priya/messages', {
    body: { text: '', attachmentDraftIds: [sent.id] },
  });
  // Neither call fails: `discard` returns quietly for a file that a message has. The difference
  // shows only in the host's state, which is read directly below.
  for (const { id } of [sent, dropped]) await phone.call('DELETE', `/v1/attachments/${id}`);
  const { attachments } = platform.hosts.get(hostId)?.state ?? {};
  expect(attachments?.file(sent.id).size).toBe(8);
  expect(() => attachments?.file(dropped.id)).toThrow('no longer there');
});

test('a host refuses files that it can’t read', async () => {
  const upload = { name: 'setup.exe', mimeType: 'application/octet-stream', base64: 'TVo=' };
  // The refusal comes from the name, whose ending isn't one that the host takes; the rejection has
  // to mention the status.
  await expect(phone.call('POST', '/v1/attachments', { upload })).rejects.toThrow('415');
});

test('a long log is the same each time, and leads back to its first entry', async () => {
  const page = (query: string) =>
    phone.call<ConversationPage>('GET', `/v1/agents/log/conversation-page?limit=50${query}`);
  const { pageInfo } = await page('');
  // The page holds the last 50 messages, so 9950 older ones make 10000 in all.
  expect(pageInfo).toMatchObject({ hasOlder: true, olderCount: 9950 });
  // The page ends just before the entry named. Entry 51 has index 50, so the slice runs from 0 to
  // 50 and nothing older is left.
  const first = await page('&before=log-log-51');
  expect(first.messages).toHaveLength(50);
  expect(first.pageInfo.hasOlder).toBe(false);
});

test('a message whose turn fails says so, and why', async () => {
  const body = { text: 'fail', clientMessageId: 'message-fail' };
  await phone.call('POST', '/v1/agents/chinatsu/messages', { body });
  // The POST doesn't wait for the turn to end, so the event has to be seen before the conversation
  // is read.
  await vi.waitFor(() =>
    expect(phone.eventsOf('turn-completed')).toContainEqual(
      expect.objectContaining({ agentId: 'chinatsu', status: 'failed' }),
    ),
  );
  const { messages } = await phone.call<ConversationPage>(
    'GET',
    '/v1/agents/chinatsu/conversation-page?limit=10',
  );
  // The last one, because the conversation may hold earlier messages of the user.
  const sent = messages.findLast(({ author }) => author === 'user');
  expect(sent).toMatchObject({ text: 'fail', status: 'failed' });
  const { deliveries } = await phone.call<QueueSnapshot>('GET', '/v1/agents/chinatsu/queue');
  const error = 'The workspace could not be read.';
  // Matching against an array also fixes its length: the failed delivery is the only one left, and
  // it shares its id with the message.
  expect(deliveries).toMatchObject([{ id: sent?.id, status: 'failed', error }]);
});

// The last one: it leaves nobody behind.
test('agents may go while they work in chats, threads and channels', async () => {
  const agents = await phone.call<AgentSummary[]>('GET', '/v1/agents');
  for (const { id: agentId } of agents) {
    platform.switches.startThread({ hostId, agentId, text: 'long' });
    // Each agent gets two threads, so that agents are busy with more than one kind of work when
    // they are deleted.
    platform.switches.startThread({ hostId, agentId, text: 'questions' });
  }
  const inChannel = { channelId: 'support', agentId: 'sana', email: 'ben@example.com' };
  platform.switches.writeInChannel({ hostId, ...inChannel, text: 'long' });
  // More than one open prompt shows that agents are waiting for answers when the deleting starts.
  await vi.waitFor(() => expect(phone.eventsOf('prompt').length).toBeGreaterThan(1));
  for (const { id } of agents) await phone.call('DELETE', `/v1/agents/${id}`);
  expect(await phone.call('GET', '/v1/agents')).toEqual([]);
  // The channel outlives its agents: reading it must not reject, although the agent written to is
  // gone.
  await phone.call('POST', '/v1/channels/read', { body: { channelId: 'support' } });
});
