/*
 * Sends request bodies through the version 8 encoder and decoder, where method and path choose the
 * rules. The large table holds each body as the app has it and, where keys differ, as it travels,
 * and every row is run in both directions. The tests after it cover what the encoder leaves out,
 * rewrites or refuses. They share `OPTIONS`, except the one on chat tags, which passes none to see
 * them written out.
 */
import { expect, test } from 'vitest';
import { serializeChatTagReference } from '../../conversation/chat-tags';
import {
  decodeTeamProtocolV8WebRtcHttpRequest,
  encodeTeamProtocolV8WebRtcHttpRequest,
} from './v8-webrtc';

const OPTIONS = { preserveSemanticTags: true, agentCreateModel: true };
/**
 * Has to be a version 4 UUID, with the 4 at the head of the third group, because saving a profile
 * refuses any other operation id.
 */
const UUID = '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44';
const tag = serializeChatTagReference('agent', 'Nora', 'nora');
const once = { kind: 'once', date: '2026-03-02', time: '09:30' };
/**
 * Complete enough to be saved although the title is empty and the hue and section are null: only
 * the name and the description need content.
 */
const draft = {
  name: 'Mira',
  title: '',
  description: 'Releases.',
  avatarSeed: 'mira',
  avatarHue: null,
  sectionId: null,
};
/**
 * Valid by itself, so when a bad provider, model or effort is added further down, that member
 * alone causes the refusal.
 */
const agent = {
  name: 'Mira',
  description: '',
  avatarSeed: 'mira',
  avatarHue: 30,
  initialMessage: 'Hello',
};
/**
 * A provider that no list would name and a model with brackets, a comma and an equals sign both
 * pass, so the rules look at the form and not at known names. `no provider` and `-x` are refused
 * below.
 */
const model = { provider: 'provider-of-tomorrow', model: 'x-1[1m],a=b', reasoningEffort: 'max' };
const routine = {
  name: 'Report',
  instruction: 'Report.',
  active: true,
  timezone: 'Europe/Berlin',
  schedule: once,
  missedPolicy: 'run-once',
};

/** Method and path, the body in the app, and on the wire where it differs. */
const requests: [call: string, current: object, wire?: object][] = [
  ['POST /v1/agents', { ...agent, ...model }],
  ['PATCH /v1/agents/mira', { ...model, notifications: false }],
  ['POST /v1/agents/mira/duplicate', { operationId: UUID }],
  ['POST /v1/agents/profile/generate', { prompt: 'A release engineer', agentId: 'mira', draft }],
  ['POST /v1/agents/profile/save', { operationId: UUID, draft, initialMessage: 'Hello' }],
  [
    'POST /v1/agents/mira/messages',
    {
      text: `${tag} look`,
      attachmentDraftIds: ['file-1'],
      replyToMessageId: null,
      timezone: 'Europe/Berlin',
      clientMessageId: UUID,
    },
  ],
  ['POST /v1/agents/mira/conversation/read', { throughMessageId: 'message-1' }],
  ['POST /v1/agents/mira/conversation/unread', {}],
  ['POST /v1/agents/mira/reactions', { messageId: 'message-1', emoji: '👍' }],
  ['POST /v1/agents/mira/interrupt', { turnId: 'turn-1' }],
  ['POST /v1/agents/mira/failures/acknowledge', { turnId: 'turn-1' }],
  ['POST /v1/agents/mira/queue/cancel', { deliveryId: 'delivery-1' }],
  ['POST /v1/agents/mira/queue/steer', { deliveryId: 'delivery-1', expectedTurnId: 'turn-1' }],
  [
    'POST /v1/agents/mira/queue/update',
    { deliveryId: 'delivery-1', text: '', keepAttachmentIds: [], attachmentDraftIds: ['file-1'] },
  ],
  ['POST /v1/agents/mira/queue/reorder', { deliveryIds: ['delivery-2', 'delivery-1'] }],
  ['POST /v1/agents/mira/queue/edit', { action: 'begin', deliveryId: 'delivery-1', editId: UUID }],
  ['POST /v1/agents/mira/memories', { text: 'Releases on Monday' }],
  ['PATCH /v1/agents/mira/memories/memory-1', { text: 'Releases on Friday' }],
  ['POST /v1/agents/mira/routines', routine],
  [
    'PATCH /v1/agents/mira/routines/routine-1',
    { agentId: 'mira', routineId: 'routine-1', schedule: once },
    { botId: 'mira', routineId: 'routine-1', schedule: once },
  ],
  ['POST /v1/prompts/respond', { requestId: 7, answers: { agentId: ['main'] } }],
  ['POST /v1/approvals/respond', { requestId: 'a'.repeat(160), decision: 'accept' }],
  ['POST /v1/browser-takeovers/respond', { requestId: 'takeover-1', decision: 'complete' }],
  [
    'POST /v1/browser-secrets/respond',
    { requestId: 1, agentId: 'mira', decision: 'submit', secret: 'hunter2' },
  ],
  [
    'POST /v1/browser/open',
    { url: 'https://a.example/', ownerThreadId: null, ownerAgentId: 'mira', focus: false },
    { url: 'https://a.example/', ownerThreadId: null, ownerBotId: 'mira', focus: false },
  ],
  ['POST /v1/browser/load', { tabId: 'tab-1', url: 'a.example' }],
  ['POST /v1/browser/navigate', { tabId: 'tab-1', direction: 'back' }],
  ['POST /v1/browser/view/sessions', { tabId: 'tab-1' }],
  ['POST /v1/sidebar-layout/actions', { type: 'assign', agentId: 'mira', sectionId: null }],
  ['POST /v1/remote-screen/setup', {}],
  ['POST /v1/remote-screen/sessions/abc-1/moonlight/stream/0', { anything: [1] }],
  ['POST /v1/agents/mira/routines/routine-1/test', {}],
  ['GET /v1/agents/mira/conversation-page?limit=50', {}],
  ['GET /v1/analytics?startDate=2026-03-01', {}],
  ['GET /v1/browser/display', {}],
  ['DELETE /v1/agents/mira/memories/memory-1', {}],
  ['DELETE /v1/browser/view/sessions/session-1', {}],
];

// `wire` falls back to `current`, so a row of two entries claims that the body is the same on both
// sides. A third entry is needed where `agentId` travels as `botId`, or `ownerAgentId` as
// `ownerBotId`. The prompt row has none: `agentId` inside `answers` must not be renamed.
test.each(requests)('%s crosses the wire and comes back', (call, current, wire = current) => {
  const [method = '', path = ''] = call.split(' ');
  // Both directions are compared with the table and not with each other, so a mistake that encoder
  // and decoder share still shows.
  expect(encodeTeamProtocolV8WebRtcHttpRequest(method, path, current, OPTIONS)).toEqual(wire);
  expect(decodeTeamProtocolV8WebRtcHttpRequest(method, path, wire, OPTIONS)).toEqual(current);
});

const MESSAGES = '/v1/agents/mira/messages';

test.each([
  [
    'an absent member does not travel',
    MESSAGES,
    { text: '', replyToMessageId: undefined },
    { text: '' },
  ],
  ['a member that is not known does not travel', MESSAGES, { text: '', more: 1 }, { text: '' }],
  [
    'a time zone that the platform does not know is left out',
    MESSAGES,
    { text: '', timezone: 'Mars/Olympus' },
    { text: '' },
  ],
])('%s', (_, path, body, wire) => {
  // `toEqual` would accept `replyToMessageId: undefined` as absent; the strict form makes sure
  // that the key is gone.
  expect(encodeTeamProtocolV8WebRtcHttpRequest('POST', path, body, OPTIONS)).toStrictEqual(wire);
});

test('a host that knows no chat tags gets them written out, in texts only', () => {
  // The same tag stands in a text and in a list of ids. Only the text may change, since a
  // rewritten id would no longer match its attachment.
  const body = { text: `${tag}, look`, attachmentDraftIds: [tag] };
  expect(encodeTeamProtocolV8WebRtcHttpRequest('POST', MESSAGES, body)).toEqual({
    text: '@Nora, look',
    attachmentDraftIds: [tag],
  });
});

// The model members and the time zone fail with their own messages, the rest with the general one.
// A zone of 129 characters is refused, unlike the short unknown zone above, which is only left
// out. An unknown path fails even with an empty body.
test.each([
  ['/v1/agents', { ...agent, provider: 'no provider' }, 'Invalid agent provider.'],
  ['/v1/agents', { ...agent, model: '-x' }, 'Invalid agent model.'],
  ['/v1/agents', { ...agent, reasoningEffort: 'huge' }, 'Invalid reasoning effort.'],
  [MESSAGES, { text: '', timezone: 'a'.repeat(129) }, 'Invalid message timezone.'],
  [MESSAGES, { text: 1 }, 'Invalid Team protocol v8 HTTP request.'],
  ['/v1/elsewhere', {}, 'Invalid Team protocol v8 HTTP request.'],
])('a body that breaks a rule of %s is not sent', (path, body, failure) => {
  expect(() => encodeTeamProtocolV8WebRtcHttpRequest('POST', path, body, OPTIONS)).toThrow(failure);
});
