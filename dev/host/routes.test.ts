import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { RemotePeerRequest } from '#/team-client/peer/remote-peer-types';
import { type DevelopmentPlatform, startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import { AppPhone } from './app-phone';

let platform: DevelopmentPlatform;
let phone: AppPhone;

beforeAll(async () => {
  platform = await startPlatform({});
  phone = await AppPhone.signIn(platform.accountOrigin, HOSTS.studio.hostId);
  await vi.waitFor(() => phone.connect());
  await vi.waitFor(() => expect(phone.events).not.toEqual([]));
});

afterAll(async () => {
  await phone.peer.dispose();
  await platform.close();
});

beforeEach(() => {
  phone.events.length = 0;
});

const PNG = { name: 'photo.png', mimeType: 'image/png', base64: 'iVBORw0KGgo=' };
const NEW_AGENT = {
  name: 'Nils',
  description: '',
  avatarSeed: 'nils',
  avatarHue: 30,
  initialMessage: 'Hello',
};

test.each<[call: string, request: Partial<RemotePeerRequest>, answer: object, told: string]>([
  ['PATCH /v1/agents/otto', { body: { name: 'Ot' } }, { name: 'Ot' }, 'agents-changed'],
  ['POST /v1/agents', { body: NEW_AGENT }, { name: 'Nils' }, 'turn-started'],
  ['PUT /v1/agents/otto/avatar', { upload: PNG }, { id: 'otto' }, 'agents-changed'],
  ['DELETE /v1/agents/otto/avatar', {}, { avatarUrl: null }, 'agents-changed'],
  ['DELETE /v1/agents/newsletter', {}, {}, 'agents-changed'],
  [
    'POST /v1/sidebar-layout/actions',
    { body: { type: 'move', sectionId: 'office', direction: 'up' } },
    { order: ['people', 'office', 'launch', 'unassigned'] },
    'sidebar-layout-changed',
  ],
  [
    'POST /v1/agents/sana/conversation/read',
    { body: { throughMessageId: 'sana-5' } },
    { unreadCount: 0 },
    'conversation-page',
  ],
  ['POST /v1/agents/sana/conversation/unread', {}, { unreadCount: 1 }, 'conversation-page'],
  [
    'POST /v1/agents/sana/reactions',
    { body: { messageId: 'sana-2', emoji: '🎉' } },
    {},
    'conversation-page',
  ],
  [
    'POST /v1/prompts/respond',
    { body: { requestId: 'question-version', answers: { answer: ['1.0.1'] } } },
    {},
    'agent-input-resolved',
  ],
  [
    'POST /v1/browser-takeovers/respond',
    { body: { requestId: 'takeover-trains', decision: 'complete' } },
    {},
    'browser-takeover-resolved',
  ],
  [
    'POST /v1/browser/load',
    { body: { tabId: 'tab-trains', url: 'https://venues.example/' } },
    {},
    'browser-changed',
  ],
  [
    'POST /v1/browser/open',
    { body: { url: 'https://news.example/', ownerAgentId: 'mira' } },
    { title: 'news.example', ownerAgentId: 'mira' },
    'browser-changed',
  ],
  [
    'POST /v1/agents/otto/memories',
    { body: { text: 'Receipts are due on the 10th.' } },
    { agentId: 'otto', text: 'Receipts are due on the 10th.' },
    'memories-changed',
  ],
  [
    'POST /v1/agents/mira/routines/morning-report/test',
    {},
    { routineId: 'morning-report', status: 'succeeded' },
    'routines-changed',
  ],
  [
    'POST /v1/agents/otto/duplicate',
    { body: { operationId: '5b0d9a52-5d5e-4a0e-8f0a-2f1c7b8d9e01' } },
    { agent: { title: 'Bookkeeper' } },
    'agents-changed',
  ],
  [
    'POST /v1/workflows/start-run',
    { body: { workflowId: 'newsletter', requestId: 'start-1' } },
    { run: { status: 'running' }, steps: [{ status: 'done' }, { nodeId: 'collect' }] },
    'workflows-changed',
  ],
  [
    'POST /v1/admin/agents/folders/add',
    { body: { agentId: 'otto', path: '/home/studio/Inbox' } },
    { outcome: 'added' },
    'agents-changed',
  ],
])('%s answers, and tells every phone', async (call, request, answer, told) => {
  const [method = '', path = ''] = call.split(' ');
  expect(await phone.call(method, path, request)).toMatchObject(answer);
  await vi.waitFor(() => expect(phone.events.map(({ type }) => type)).toContain(told));
});

test('a waiting message is rewritten by one person at a time', async () => {
  const send = (text: string) =>
    phone.call<{ deliveries: { id: string }[] }>('POST', '/v1/agents/yulia/messages', {
      body: { text },
    });
  await send('First');
  const deliveryId = (await send('Second')).deliveries[0]?.id;
  const edit = (members: object) => ({
    method: 'POST',
    path: '/v1/agents/yulia/queue/edit',
    body: { deliveryId, ...members },
  });
  await phone.peer.request(edit({ action: 'begin', editId: 'mine' }));
  const theirs = await phone.peer.request(edit({ action: 'begin', editId: 'theirs' }));
  expect(theirs).toMatchObject({ status: 409 });
  const files = { keepAttachmentIds: [], attachmentDraftIds: [] };
  const saved = edit({ action: 'save', editId: 'mine', text: 'Second, but better', ...files });
  expect(await phone.peer.request(saved)).toMatchObject({ status: 204 });
  expect(await phone.call('GET', '/v1/agents/yulia/queue')).toMatchObject({
    deliveries: [{ text: 'First' }, { text: 'Second, but better', position: 1 }],
  });
});
