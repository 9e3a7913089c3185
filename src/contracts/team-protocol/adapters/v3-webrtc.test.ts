/*
 * Runs the four HTTP translators of the peer channel on sample bodies, with no channel open.
 * Requests are written in the app's words, with the wire form beside them where it differs.
 * Answers start from version 1 sample records, and inCurrentWords derives the app's form from
 * their JSON text. The remaining tests pin down the edges: chat tags, empty bodies, refusals, odd
 * map keys and failed calls.
 */
import { expect, test } from 'vitest';
import { serializeChatTagReference } from '../../conversation/chat-tags';
import * as v1 from '../v1/testing/sample-records';
import {
  decodeTeamProtocolV3WebRtcHttpRequest,
  decodeTeamProtocolV3WebRtcHttpResponse,
  encodeTeamProtocolV3WebRtcHttpRequest,
  encodeTeamProtocolV3WebRtcHttpResponse,
} from './v3-webrtc';

/**
 * Keeps chat tags as they are. Without it the translators write a tag out as plain text, and a
 * tagged body would not come back equal.
 */
const WITH_TAGS = { preserveSemanticTags: true };
/**
 * A version 4 UUID: its third group starts with 4, the digit that a refused case below turns into
 * 1.
 */
const UUID = '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44';
const tag = serializeChatTagReference('agent', 'Nora', 'nora');
const draft = {
  name: 'Mira',
  title: '',
  description: 'Releases.',
  avatarSeed: 'mira',
  avatarHue: null,
  sectionId: null,
};

/**
 * The calls contain a single space, so two pieces are enough. The defaults only satisfy the type,
 * as an index may be undefined.
 */
function split(call: string): [method: string, path: string] {
  const [method = '', path = ''] = call.split(' ');
  return [method, path];
}

/** The body in the app, and on the wire where it differs. */
const requests: [call: string, current: object, wire?: object][] = [
  [
    'POST /v1/agents',
    { name: 'Mira', description: '', avatarSeed: 'mira', avatarHue: 30, initialMessage: 'Hello' },
  ],
  ['PATCH /v1/agents/mira', { notifications: false, avatarHue: null }],
  ['POST /v1/agents/mira/duplicate', { operationId: UUID }],
  ['POST /v1/agents/profile/generate', { prompt: 'A release engineer', agentId: 'mira', draft }],
  ['POST /v1/agents/profile/save', { operationId: UUID, draft, initialMessage: 'Hello' }],
  ['POST /v1/agents/mira/messages', { text: `${tag} look`, replyToMessageId: null }],
  ['POST /v1/agents/mira/conversation/unread', {}],
  ['POST /v1/agents/mira/queue/edit', { action: 'begin', deliveryId: 'delivery-1', editId: UUID }],
  ['POST /v1/agents/mira/memories', { text: 'Releases on Monday' }],
  [
    'POST /v1/agents/mira/routines',
    {
      name: 'Report',
      instruction: 'Report.',
      active: true,
      timezone: 'Europe/Berlin',
      schedule: { kind: 'daily', time: '09:30' },
    },
  ],
  ['POST /v1/prompts/respond', { requestId: 7, answers: { agentId: ['main'] } }],
  ['POST /v1/approvals/respond', { requestId: 'approval-1', decision: 'accept' }],
  [
    'POST /v1/browser/open',
    { url: 'https://a.example/', ownerThreadId: null, ownerAgentId: 'mira', focus: false },
    { url: 'https://a.example/', ownerThreadId: null, ownerBotId: 'mira', focus: false },
  ],
  ['POST /v1/sidebar-layout/actions', { type: 'assign', agentId: 'mira', sectionId: null }],
  ['PUT /v1/remote-screen/sessions/abc-1/moonlight/stream/0', { anything: [1] }],
];

// A row without a third entry uses its current body as the wire body too. Only browser/open has
// one, where ownerAgentId travels as ownerBotId.
test.each(requests)('%s crosses the wire and comes back', (call, current, wire = current) => {
  const route = split(call);
  expect(encodeTeamProtocolV3WebRtcHttpRequest(...route, current, WITH_TAGS)).toEqual(wire);
  expect(decodeTeamProtocolV3WebRtcHttpRequest(...route, wire, WITH_TAGS)).toEqual(current);
});

test('a member without a value does not travel, and null does', () => {
  const path = '/v1/sidebar-layout/actions';
  const body = { type: 'move-agent', agentId: 'mira', sectionId: null, beforeAgentId: null };
  const wire = encodeTeamProtocolV3WebRtcHttpRequest('POST', path, { ...body, steps: undefined });
  // The strict comparison is needed: toEqual would take { steps: undefined } for equal to a record
  // without steps.
  expect(wire).toStrictEqual(body);
});

test('chat tags are written out unless both sides know them', () => {
  const path = '/v1/agents/mira/messages';
  const body = { text: `${tag} look`, attachmentDraftIds: [tag] };
  // The same tag stands in two members, but only the message text is rewritten; the draft id has
  // to stay exactly as it was.
  const plain = { text: '@Nora look', attachmentDraftIds: [tag] };
  expect(encodeTeamProtocolV3WebRtcHttpRequest('POST', path, body)).toEqual(plain);
  expect(decodeTeamProtocolV3WebRtcHttpRequest('POST', path, body)).toEqual(plain);
});

test.each([
  'GET /v1/compatibility',
  'GET /v1/messages/search?query=agents%2Fmira',
  'GET /v1/agents/mira/routines/routine-1/runs?limit=5',
  'GET /v1/agents/mira/usage?model=x',
  'GET /v1/agents/mira/analytics?startDate=2026-03-01',
  'GET /v1/analytics',
  'POST /v1/agents/mira/routines/routine-1/test',
  'POST /v1/remote-screen/sessions/abc-1/authorize',
  'DELETE /v1/remote-screen/sessions/abc-1',
  'DELETE /v1/agents/mira',
  'DELETE /v1/agents/mira/memories',
])('%s is sent with an empty record', (call) => {
  // No body and an empty record have to give the same result, on the routes that version 2 knows
  // and on those that only version 3 has.
  for (const body of [undefined, {}]) {
    expect(encodeTeamProtocolV3WebRtcHttpRequest(...split(call), body, WITH_TAGS)).toEqual({});
  }
});

const INVALID_REQUEST = 'Invalid Team protocol v1 HTTP request.';
const INVALID_USAGE = 'Invalid model-scoped usage request.';
const INVALID_DUPLICATE = 'Invalid Team protocol v3 duplicate-agent request.';

// The cases fail in different places. A body on a bodyless call, as { limit: 1 }, loses its
// shortcut and is refused by version 1. The id abc_1 fails because an underscore is outside the
// pattern for session ids, and PUT fails because only POST is listed for a routine test. The
// analytics, unread and duplicate cases meet the checks of their own routes.
test.each<[call: string, body: unknown, failure: string]>([
  ['GET /v1/elsewhere', undefined, INVALID_REQUEST],
  ['GET /v1/agents', { limit: 1 }, INVALID_REQUEST],
  ['DELETE /v1/agents/mira/queue', {}, INVALID_REQUEST],
  ['DELETE /v1/remote-screen/sessions/abc_1', {}, INVALID_REQUEST],
  ['PUT /v1/agents/mira/routines/routine-1/test', {}, INVALID_REQUEST],
  ['POST /v1/agents/mira/routines/routine-1/test', { now: true }, INVALID_REQUEST],
  ['GET /v1/analytics', { agentId: 'mira' }, INVALID_USAGE],
  ['POST /v1/agents/mira/conversation/unread', [], 'Invalid conversation-unread request.'],
  ['POST /v1/agents/mira/duplicate', { operationId: UUID, name: 'Nora' }, INVALID_DUPLICATE],
  ['POST /v1/agents/mira/duplicate', { operationId: UUID.replace('-4', '-1') }, INVALID_DUPLICATE],
])('%s with %j is refused before it is sent', (call, body, failure) => {
  // The call is wrapped in a function so that expect can catch the throw. A text given to toThrow
  // needs to be only a part of the message.
  expect(() => encodeTeamProtocolV3WebRtcHttpRequest(...split(call), body, WITH_TAGS)).toThrow(
    failure,
  );
});

/** The same record as the app knows it: each pair of words stands for one member or text. */
function inCurrentWords(wire: unknown): unknown {
  // The listing id is replaced first, while every "agentId" in the text is still the wire's own
  // word. After the next step a former "botId" would read the same. That step touches keys only:
  // "botId":"bot-1" becomes "agentId":"bot-1", and "ownerBotId" becomes "ownerAgentId". Values
  // change just for kind and origin.
  const text = JSON.stringify(wire)
    .replaceAll('"agentId":"listing-1"', '"listingId":"listing-1"')
    .replaceAll(/"(bots?|[a-z]+Bot|bot)(Ids?)?":/g, (key) =>
      key.replace('bot', 'agent').replace('Bot', 'Agent'),
    )
    .replaceAll(/"(kind|origin)":"bot"/g, '"$1":"agent"');
  return JSON.parse(text);
}

// Each wire body is an answer with status 200. The lists and records come from version 1 samples,
// also for routes that are new in version 3.
test.each<[call: string, wire: unknown]>([
  ['GET /v1/agents', [v1.bot]],
  ['PATCH /v1/agents/bot-1', v1.bot],
  ['GET /v1/agents/status', v1.agentStatus],
  ['GET /v1/agents/bot-1/usage?model=x', v1.usage],
  ['GET /v1/agents/bot-1/conversation-page?limit=50', v1.page],
  ['POST /v1/agents/bot-1/conversation/unread', v1.readState],
  ['GET /v1/agents/bot-1/queue', v1.queue],
  ['POST /v1/agents/bot-1/queue/edit', v1.queue],
  ['GET /v1/agents/bot-1/memories', [v1.memory]],
  ['GET /v1/agents/bot-1/routines', [v1.routine]],
  ['POST /v1/agents/bot-1/routines/routine-1/test', v1.routineRun],
  ['GET /v1/agents/bot-1/skills', { skills: [{ botId: 'bot-1', anything: tag }] }],
  ['GET /v1/team/presence', v1.presence],
  ['GET /v1/browser/tabs', [v1.browserTab]],
  ['GET /v1/agents/bot-1/analytics', v1.agentReport],
  ['GET /v1/analytics', v1.hostReport],
  ['POST /v1/agents/profile/generate', draft],
  ['GET /v1/remote-screen/sessions/a-1/viewer-state', [{ any: 'thing' }]],
])('the answer to %s becomes a record of the app and goes back', (call, wire) => {
  const route = split(call);
  const current = inCurrentWords(wire);
  expect(decodeTeamProtocolV3WebRtcHttpResponse(...route, 200, wire)).toEqual(current);
  // The tags option is needed on the way back only, because decoding an answer takes no options.
  expect(encodeTeamProtocolV3WebRtcHttpResponse(...route, 200, current, WITH_TAGS)).toEqual(wire);
});

test('bodies that speak of agents on the wire too keep their words', () => {
  // Here botId is the id of an agent, used as a key of the map. It looks like a member that gets
  // renamed, so a translator that renamed every key would turn it into agentId.
  const layout = { ...v1.sidebarLayout, agentAssignments: { botId: 'section-1' } };
  const reads = { botId: v1.readState };
  for (const [path, body] of [
    ['/v1/sidebar-layout', layout],
    ['/v1/agents/conversation-reads', reads],
  ] as const) {
    expect(decodeTeamProtocolV3WebRtcHttpResponse('GET', path, 200, body)).toEqual(body);
    expect(encodeTeamProtocolV3WebRtcHttpResponse('GET', path, 200, body)).toEqual(body);
  }
});

test('an entry of a map is kept whatever its id', () => {
  const { message, page, readState } = v1;
  // Object.fromEntries makes "__proto__" an own entry. In a plain literal, or by assignment, that
  // name would set the prototype and the entry would be lost.
  const own = (value: unknown) => Object.fromEntries([['__proto__', value]]);
  const path = '/v1/agents/bot-1/conversation-page';
  const decoded = decodeTeamProtocolV3WebRtcHttpResponse('GET', path, 200, {
    ...page,
    references: own(message),
  });
  // The key stays, and yet the message under it is translated like any other.
  expect(decoded).toHaveProperty('references', own(inCurrentWords(message)));
  expect(
    encodeTeamProtocolV3WebRtcHttpResponse(
      'GET',
      '/v1/agents/conversation-reads',
      200,
      own(readState),
    ),
  ).toEqual(own(readState));
  const answers = { requestId: 1, answers: own(['main']) };
  expect(encodeTeamProtocolV3WebRtcHttpRequest('POST', '/v1/prompts/respond', answers)).toEqual(
    answers,
  );
});

test('a duplicated agent comes with the layout in which it stands', () => {
  const path = '/v1/agents/bot-1/duplicate';
  const wire = { bot: v1.bot, layout: v1.sidebarLayout };
  const current = { agent: inCurrentWords(v1.bot), layout: v1.sidebarLayout };
  const decode = decodeTeamProtocolV3WebRtcHttpResponse;
  // The unknown member "more" is dropped, and bot is renamed to agent, while the layout keeps its
  // words.
  expect(decode('POST', path, 201, { ...wire, more: 1 })).toEqual(current);
  expect(encodeTeamProtocolV3WebRtcHttpResponse('POST', path, 201, current)).toEqual(wire);
  // The status decides the shape: 200 brings the agent alone, and 201 must bring the layout with
  // it.
  expect(decode('POST', path, 200, v1.bot)).toEqual(current.agent);
  expect(() => decode('POST', path, 201, { bot: v1.bot })).toThrow(
    'Invalid Team protocol v3 duplicate-agent response.',
  );
});

// A 204 ignores its body, here a text that no decoder would take for a queue. Error bodies are cut
// down to their error member. A null answer is passed on, and a missing one turns into null by the
// default of the parameter.
test.each([
  ['POST /v1/agents/mira/queue/edit', 204, 'not read', {}],
  ['POST /v1/agents/mira/duplicate', 409, { error: 'No.', more: 1 }, { error: 'No.' }],
  ['GET /v1/analytics', 500, { error: 'No.' }, { error: 'No.' }],
  ['POST /v1/agents/profile/save', 400, { error: 'No.' }, { error: 'No.' }],
  ['GET /v1/agents/mira/skills', 404, { error: 'No.', more: 1 }, { error: 'No.' }],
  ['GET /v1/identity', 200, null, null],
  ['POST /v1/remote-screen/sessions/a-1/authorize', 200, undefined, null],
])('%s with status %i and %j gives %j', (call, status, body, current) => {
  expect(decodeTeamProtocolV3WebRtcHttpResponse(...split(call), status, body)).toEqual(current);
});
