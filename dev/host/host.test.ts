/*
 * Runs a whole development platform for each test and looks at one of its hosts through a phone
 * that signs in and connects as the app does. The setup leaves the phone signed in but not
 * connected, so that a test can first change how the host behaves. Trouble is caused through the
 * platform's switches, and its effect is read from the phone's answers, events and updates.
 * Platform and phone are made anew each time, so no test depends on another.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type {
  ConversationMessage,
  ConversationPage,
} from '#/contracts/conversation/conversation-messages';
import type { QueueSnapshot } from '#/contracts/conversation/queue-deliveries';
import { type DevelopmentPlatform, startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import { AppPhone } from './app-phone';
import { MIRA } from './sample/mira/mira';

const { hostId } = HOSTS.studio;
const MIRA_PAGE = '/v1/agents/mira/conversation-page';

let platform: DevelopmentPlatform;
let phone: AppPhone;

// The phone signs in only once the registry shows the host online; otherwise a test could try to
// connect to a host that is not there yet.
beforeEach(async () => {
  platform = await startPlatform({});
  await vi.waitFor(() => expect(platform.registry.get(hostId)?.online).toBe(true));
  phone = await AppPhone.signIn(platform.accountOrigin, hostId);
});

afterEach(async () => {
  await phone.peer.dispose();
  await platform.close();
});

const send = (text: string, clientMessageId: string) =>
  phone.call<{ deliveries: { id: string; status: string }[] }>('POST', '/v1/agents/mira/messages', {
    body: { text, clientMessageId },
  });

test('a phone connects, learns what the host can do, and gets a reply that streams in', async () => {
  const support = await phone.connect();
  expect(support.protocol).toEqual({ minimum: 1, maximum: 9 });

  const receipt = await send('Are we ready?', 'message-1');
  // The same `clientMessageId` again gives the same receipt and no second delivery: the next
  // message is first in the queue, and two turns complete, not three.
  expect(await send('Are we ready?', 'message-1')).toEqual(receipt);
  expect(await send('And the rolls?', 'message-2')).toMatchObject({
    deliveries: [{ status: 'queued', position: 1 }],
  });
  // Both replies have to stream to their end, which takes longer than the usual wait. The limit of
  // the whole test, 20 seconds, has to stay above these 15.
  await vi.waitFor(() => expect(phone.eventsOf('turn-completed')).toHaveLength(2), 15_000);

  // Two turns of two messages each make four, so this limit leaves out the older messages of the
  // sample.
  const { messages } = await phone.call<ConversationPage>('GET', `${MIRA_PAGE}?limit=4`);
  expect(messages.map(({ author, status }) => `${author} ${status}`)).toEqual([
    'user completed',
    'assistant completed',
    'user completed',
    'assistant completed',
  ]);
  expect(messages[0]).toMatchObject({ id: receipt.deliveries[0]?.id, text: 'Are we ready?' });
  const pieces = phone.eventsOf('conversation-delta');
  // By now the pieces of both replies have arrived, so those of the first are picked by their
  // message before they are joined.
  const reply = pieces.filter(({ messageId }) => messageId === messages[1]?.id);
  expect(reply.map(({ delta }) => delta).join('')).toBe(messages[1]?.text);
  const queue = await phone.call<QueueSnapshot>('GET', '/v1/agents/mira/queue');
  expect(queue.deliveries.filter(({ status }) => status !== 'failed')).toEqual([]);
}, 20_000);

test('pages lead to the whole conversation, also while it grows', async () => {
  await phone.connect();
  const read: ConversationMessage[] = [];
  let before = '';
  // An empty cursor asks for the newest page, and each further page is older, hence `unshift`. A
  // missing `olderCursor` becomes an empty string again and ends the loop.
  do {
    const page = await phone.call<ConversationPage>(
      'GET',
      `${MIRA_PAGE}?limit=50&before=${before}`,
    );
    read.unshift(...page.messages);
    before = page.pageInfo.olderCursor ?? '';
    // Adds to the newer end between two pages. If a cursor counted from the end, the next page
    // would shift and repeat messages. The first page is read before the first of these is sent,
    // so none of them belongs in `read`.
    await send('One more', `message-${before}`);
  } while (before);
  // Nothing of what the sample holds is lost on the way.
  expect(read).toEqual(MIRA.messages);
});

test('a restarted host begins its events anew', async () => {
  await phone.connect();
  await vi.waitFor(() => expect(phone.eventsOf('team-presence')).toHaveLength(1));
  expect(phone.events[0]).toMatchObject({ type: 'runtime-snapshot' });
  platform.switches.restartHost({ hostId });
  // Without this wait, the checks below could still see the host and the connection from before
  // the restart.
  await vi.waitFor(() => expect(phone.updates.at(-1)?.state).toBe('offline'));
  await vi.waitFor(() => expect(platform.registry.get(hostId)?.online).toBe(true));
  await phone.connect();
  await vi.waitFor(() => expect(phone.eventsOf('runtime-snapshot')).toHaveLength(2));
  // The first restart moves the host's `firstEventSequence` from 1 to 1,000,001, so the phone
  // can't simply go on counting.
  expect(phone.steps).toContain('event-reset');
});

test('a host’s age counts from the next connection on', async () => {
  const { capabilities } = await phone.connect();
  expect(capabilities).toContain('workflows-v1');
  platform.switches.changeHostAge({ hostId, age: 'oldest' });
  // Still answered, because the host picks a phone's routes when it connects. The new age shows
  // only after the phone has left and come back.
  await phone.call('POST', '/v1/workflows/list');
  await phone.peer.execute({ id: 'leave', type: 'disconnect' });
  expect((await phone.connect()).capabilities).toEqual([]);
  const list = { method: 'POST', path: '/v1/workflows/list', body: {} };
  expect(await phone.peer.request(list)).toMatchObject({ status: 404 });
  await phone.call('GET', '/v1/agents');
});

test('a host with a wrong key is not trusted', async () => {
  platform.switches.showWrongKey({ hostId, on: true });
  await expect(phone.connect()).rejects.toThrow(/identity/);
});

test('a signal server that slips in a certificate is noticed', async () => {
  platform.switches.showSecondFingerprint({ hostId, on: true });
  await expect(phone.connect()).rejects.toThrow('The WebRTC channel binding is unavailable.');
});

test('requests go wrong as they are told to', async () => {
  await phone.connect();
  const read = { method: 'GET', path: '/v1/agents', body: {}, timeoutMs: 200 };
  // Without a path the fault hits the next request, whatever it is, and is then used up.
  platform.switches.spoilNextRequest({ hostId, kind: 'error', status: 503, message: 'Later.' });
  expect(await phone.peer.request(read)).toMatchObject({ status: 503, body: { error: 'Later.' } });
  platform.switches.spoilNextRequest({ hostId, path: '/v1/agents', kind: 'lost' });
  // No answer ever comes, so this one waits for the full 200 milliseconds of `timeoutMs`. As no
  // `hides` was given, the request after it succeeds.
  expect(await phone.peer.request(read)).toMatchObject({ ok: false });
  expect(await phone.peer.request(read)).toMatchObject({ ok: true, status: 200 });
});

test('an approval that was settled elsewhere can’t be answered again', async () => {
  await phone.connect();
  const answer = { requestId: 'approval-receipts', decision: 'accept' } as const;
  platform.switches.settleApproval({ hostId, ...answer });
  // The event shows that the approval is settled; only then is the phone's own answer surely the
  // late one.
  await vi.waitFor(() => expect(phone.eventsOf('agent-input-resolved')).toHaveLength(1));
  const late = { method: 'POST', path: '/v1/approvals/respond', body: answer };
  expect(await phone.peer.request(late)).toMatchObject({ status: 409 });
});
