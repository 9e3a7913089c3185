/*
 * Runs bodies through decodeTeamProtocolV1HttpRequest by method and path. The first table pairs
 * each body with the exact request it must give, members in written order. The second lists calls
 * that must throw the message for an invalid request, many of them one step past a limit.
 */
import { expect, test } from 'vitest';
import { decodeTeamProtocolV1HttpRequest } from './requests';

/**
 * The decoder has another message for a route without a table, so a gap in the tables cannot pass
 * as a refused body.
 */
const INVALID = 'Invalid Team protocol v1 HTTP request.';

const agent = '/v1/agents/a1';
/**
 * Lacks its schedule, which ofSchedule adds; sent as it stands, it is one of the refused bodies.
 */
const routine = { name: 'R', instruction: '', active: true, timezone: 'UTC' };
const ofSchedule = (schedule: object) => ({ ...routine, schedule });
/**
 * Valid as a whole. The refused rows each replace one part of it, so the failure comes from that
 * part.
 */
const advanced = {
  kind: 'advanced',
  months: [1],
  days: { kind: 'every-day' },
  time: { kind: 'at-time', time: '23:59' },
};

// An empty change passes for a routine but is refused for an agent in the table below. The hourly
// row shows that a schedule keeps only the members of its own kind, whereas a sidebar action keeps
// those of the others.
test.each<[string, string, unknown, unknown]>([
  ['POST', '/v1/remote-screen/sessions', { any: 1 }, {}],
  [
    'POST',
    `${agent}/messages`,
    { replyToMessageId: null, text: '', more: 1 },
    { text: '', replyToMessageId: null },
  ],
  ['PATCH', agent, { avatarHue: null }, { avatarHue: null }],
  ['PATCH', `${agent}/routines/r1`, {}, {}],
  [
    'POST',
    `${agent}/routines`,
    ofSchedule({ kind: 'hourly', minute: 59, time: '10:00' }),
    ofSchedule({ kind: 'hourly', minute: 59 }),
  ],
  ['POST', `${agent}/routines`, ofSchedule({ ...advanced, more: 1 }), ofSchedule(advanced)],
  [
    'POST',
    '/v1/browser/visible',
    { visible: true, bounds: { x: -1, y: 0.5, width: 1, height: 1, z: 1 } },
    { visible: true, bounds: { x: -1, y: 0.5, width: 1, height: 1 } },
  ],
  // What a sidebar action does not use stays unchecked.
  [
    'POST',
    '/v1/sidebar-layout/actions',
    { name: 5, sectionId: 's1', type: 'delete' },
    { type: 'delete', name: 5, sectionId: 's1' },
  ],
  [
    'POST',
    '/v1/prompts/respond',
    { requestId: 7.5, answers: { q: [''] } },
    { requestId: 7.5, answers: { q: [''] } },
  ],
])('%s %s: %o', (method, path, body, expected) => {
  const request = decodeTeamProtocolV1HttpRequest(method, path, body);
  // Comparing text makes the order count, which toEqual would ignore: text must come before
  // replyToMessageId although the body has them the other way round.
  expect(JSON.stringify(request)).toBe(JSON.stringify(expected));
});

// Lists of 11 drafts, 101 deliveries and 33 answers each exceed their limit by one, and 2 ** 53 is
// the first integer past the safe range. The nested NaN is refused although its member would have
// been cut, since the JSON test covers the whole body. The type 'constructor' finds no variant
// because variants sit in a Map, which has no inherited names.
test.each<[string, string, unknown]>([
  ['GET', '/v1/compatibility', {}],
  ['POST', '/v1/unknown', {}],
  ['POST', '/v1/remote-screen/sessions', []],
  ['POST', '/v1/remote-screen/sessions', { deep: [{ down: Number.NaN }] }],
  ['PATCH', agent, {}],
  ['PATCH', agent, { name: null }],
  ['PATCH', agent, { avatarHue: 31 }],
  ['PATCH', '/v1/team/members/m1', { role: 'owner' }],
  ['POST', `${agent}/messages`, { text: '', attachmentDraftIds: [''] }],
  ['POST', `${agent}/messages`, { text: '', attachmentDraftIds: new Array(11).fill('f') }],
  ['POST', `${agent}/queue/reorder`, { deliveryIds: new Array(101).fill('d') }],
  ['POST', '/v1/direct/conversations/t1/read', { throughSequence: 2 ** 53 }],
  ['POST', '/v1/browser/open', { url: 'ftp://host.example' }],
  ['POST', '/v1/browser/open', { url: 'https://host.example', focus: null }],
  ['POST', '/v1/browser/visible', { visible: true, bounds: null }],
  [
    'POST',
    '/v1/sidebar-layout/actions',
    { type: 'move', sectionId: 's', direction: 'up', steps: 2.5 },
  ],
  ['POST', '/v1/sidebar-layout/actions', { type: 'assign', agentId: 'a1' }],
  ['POST', '/v1/sidebar-layout/actions', { type: 'constructor' }],
  ['POST', '/v1/prompts/respond', { requestId: '', answers: {} }],
  [
    'POST',
    '/v1/prompts/respond',
    {
      requestId: 1,
      answers: Object.fromEntries(Array.from({ length: 33 }, (_, i) => [`q${i}`, []])),
    },
  ],
  ['POST', `${agent}/routines`, routine],
  ['POST', `${agent}/routines`, ofSchedule({ kind: 'once', time: '10:00' })],
  ['POST', `${agent}/routines`, ofSchedule({ kind: 'daily', time: '24:00' })],
  ['POST', `${agent}/routines`, ofSchedule({ kind: 'monthly', day: 32, time: '10:00' })],
  ['POST', `${agent}/routines`, ofSchedule({ ...advanced, months: [] })],
  [
    'POST',
    `${agent}/routines`,
    ofSchedule({ ...advanced, days: { kind: 'days-of-week', days: [7] } }),
  ],
  [
    'POST',
    `${agent}/routines`,
    ofSchedule({ ...advanced, time: { kind: 'every', amount: 1, unit: 'days' } }),
  ],
])('%s %s refuses %o', (method, path, body) => {
  expect(() => decodeTeamProtocolV1HttpRequest(method, path, body)).toThrow(INVALID);
});
