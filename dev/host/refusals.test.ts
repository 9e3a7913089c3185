import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type DevelopmentPlatform, startPlatform } from '../platform';
import type { SampleEmail } from '../sample/accounts';
import { HOSTS } from '../sample/hosts';
import { AppPhone } from './app-phone';

let platform: DevelopmentPlatform;
const phones = new Map<SampleEmail, AppPhone>();

beforeAll(async () => {
  platform = await startPlatform({});
  for (const email of ['ada@example.com', 'chiyo@example.com'] as const) {
    const { hostId } = HOSTS.studio;
    const phone = await AppPhone.signIn(platform.accountOrigin, hostId, email);
    await vi.waitFor(() => phone.connect());
    phones.set(email, phone);
  }
});

afterAll(async () => {
  for (const phone of phones.values()) await phone.peer.dispose();
  await platform.close();
});

const NIGHT = { enabled: true, start: '22:00', end: '06:00', days: [1] };
const write = { type: 'send', recipientAgentId: null, replyToMessageId: null, text: 'Hello' };

test.each<[who: 'ada' | 'chiyo', call: string, body: object, status: number]>([
  ['chiyo', 'POST /v1/admin/agents/folders', { agentId: 'mira' }, 403],
  ['chiyo', 'POST /v1/agent-hidden/set', { agentId: 'mira', hidden: true }, 403],
  // She may only read there.
  ['chiyo', 'POST /v1/agents/otto/messages', { text: 'Hello' }, 403],
  ['chiyo', 'DELETE /v1/agents/otto', {}, 403],
  ['chiyo', 'POST /v1/context-reset/clear', { agentId: 'otto' }, 403],
  ['chiyo', 'GET /v1/agents/newsletter/conversation', {}, 403],
  ['chiyo', 'POST /v1/mcp-servers', {}, 403],
  ['chiyo', 'POST /v1/storage/clear', { category: 'logs' }, 403],
  ['chiyo', 'POST /v1/instance-transfer/summary', {}, 403],
  ['ada', 'POST /v1/admin/host/quiet-hours/update', { ...NIGHT, end: '22:00' }, 400],
  ['ada', 'POST /v1/admin/host/timezone/update', { timezone: 'Mars/Olympus' }, 400],
  ['ada', 'POST /v1/admin/providers/v4/code-login/submit', { provider: 'claude', code: '1' }, 409],
  [
    'chiyo',
    'POST /v1/approvals/respond',
    { requestId: 'approval-receipts', decision: 'accept' },
    403,
  ],
  ['chiyo', 'POST /v1/agents/mira/messages', { text: ' ' }, 400],
  ['ada', 'GET /v1/agents/nobody/memories', {}, 404],
  ['ada', 'POST /v1/agents/mira/routines/gone/test', {}, 404],
  [
    'ada',
    'POST /v1/channels/commands',
    { ...write, operationId: '1', channelId: 'summer-party', attachmentDraftIds: [] },
    409,
  ],
  [
    'ada',
    'POST /v1/channels/commands',
    { ...write, operationId: '2', channelId: 'launch', attachmentDraftIds: ['gone'] },
    404,
  ],
])('%s: %s %j gets %i', async (who, call, body, status) => {
  const [method = '', path = ''] = call.split(' ');
  const answer = await phones.get(`${who}@example.com`)?.peer.request({ method, path, body });
  expect(answer).toMatchObject({ status, body: { error: expect.any(String) } });
});

test('an agent that a member may not see exists for administrators only', async () => {
  const knows = async (who: 'ada' | 'chiyo') => {
    const phone = phones.get(`${who}@example.com`);
    const listed = await phone?.call<{ id: string }[]>('GET', '/v1/agents');
    const told = phone?.eventsOf('runtime-snapshot')[0]?.snapshot.agents;
    return [listed, told].map((agents) => agents?.some(({ id }) => id === 'newsletter'));
  };
  expect(await knows('ada')).toEqual([true, true]);
  expect(await knows('chiyo')).toEqual([false, false]);
});
