/*
 * Feeds sample answers to the version 1 decoder and checks what comes back or which error is
 * thrown. One table holds answers that must survive with their members in order, a second holds
 * samples changed in one respect with the verdict each must get, and the rest covers answers
 * without a shape and error records. Samples that several rows need stand at the top or come from
 * the sample records. Changed samples go through a JSON round trip first, so that they look like a
 * body that was really received.
 */
import { expect, test } from 'vitest';
import { decodeTeamProtocolV1HttpResponse, validateTeamProtocolV1HttpResponse } from './responses';
import * as example from './testing/sample-records';

/**
 * The texts are written out because toThrow looks for them inside the thrown message. None of the
 * three contains another, so a failure in the error branch cannot pass for one in the success
 * branch.
 */
const INVALID = 'Invalid Team protocol v1 HTTP response.';
const INVALID_ERROR = 'Invalid Team protocol v1 HTTP error response.';
/**
 * Neither function in responses.ts throws this text itself; it comes up from the projection step
 * that the decoder calls.
 */
const MISSING = 'Team protocol v1 HTTP response projection is missing.';
/**
 * A bare date, without a time of day, is enough wherever the shapes ask for a timestamp.
 */
const at = '2026-03-01';

/**
 * The capability stands here twice on purpose. A compatibility answer must keep both entries,
 * while the same record as the host of an error must come back with one. The empty app version has
 * to pass in both places.
 */
const compatibility = {
  appVersion: '',
  protocol: { minimum: 1, maximum: 1 },
  capabilities: ['direct-messages', 'direct-messages'],
};
const display = { id: 'd1', label: 'Built-in', width: 1, height: 900, primary: true };
const joined = { member: example.member, sessionToken: 'token', sessionExpiresAt: at };
/**
 * With nothing unread there is no first unread message, so its id is null, yet the sequence read
 * so far is still given.
 */
const directReadState = { unreadCount: 0, firstUnreadMessageId: null, throughSequence: 5 };
/**
 * The revision is 9007199254740992, one more than Number.MAX_SAFE_INTEGER, so the rows built on
 * this sample fail if revisions are ever held to safe integers.
 */
const directConversation = {
  threadId: 't1',
  otherMemberId: 'member-2',
  messages: [example.directMessage],
  revision: 2 ** 53,
};

// Every kind of answer, in the order in which its members are written.
test.each<[string, string, unknown]>([
  ['GET', '/v1/compatibility', compatibility],
  [
    'GET',
    '/v1/identity',
    {
      serverId: 's1',
      serverName: 'Studio',
      fingerprint: 'AA:BB',
      publicKey: '',
      enabledOnLaunch: false,
      logoVersion: null,
      challenge: '',
      signature: '',
    },
  ],
  ['GET', '/v1/identity', null],
  ['POST', '/v1/invitations/preview', { role: 'member', expiresAt: at, emailBound: true }],
  ['POST', '/v1/auth/login', joined],
  ['GET', '/v1/team/presence', example.presence],
  [
    'GET',
    '/v1/remote-screen/capabilities',
    {
      ready: true,
      platform: 'linux',
      unattended: false,
      runtime: 'sunshine-moonlight',
      protocolVersion: 2,
      displays: [display],
      selectedDisplayId: 'd1',
      activeSessions: 0,
      maxSessions: 1,
    },
  ],
  [
    'POST',
    '/v1/remote-screen/sessions',
    {
      id: 'r1',
      serverId: 's1',
      viewerUrl: 'http://10.0.0.2:47990/view',
      viewerGrant: 'grant',
      displays: [],
      selectedDisplayId: null,
      phase: 'starting_host',
      transport: 'p2p',
      errorCode: 'session_revoked',
      message: null,
      createdAt: at,
      grantExpiresAt: at,
    },
  ],
  [
    'GET',
    '/v1/direct/threads',
    [
      {
        threadId: 't1',
        otherMemberId: 'member-2',
        lastMessage: example.directMessage,
        unreadCount: 1,
        updatedAt: at,
      },
    ],
  ],
  ['GET', '/v1/direct/conversations/t1', { ...directConversation, readState: directReadState }],
  [
    'GET',
    '/v1/direct/conversations/t1/page',
    {
      ...directConversation,
      pageInfo: { hasOlder: false, olderCursor: '' },
      readState: directReadState,
    },
  ],
  ['GET', '/v1/browser/tabs', [example.browserTab]],
  ['GET', '/v1/browser/control', example.browserControl],
  [
    'POST',
    '/v1/browser/preview',
    { dataUrl: 'data:image/jpeg;base64,/9j/4A==', width: 960, height: 600 },
  ],
  ['POST', '/v1/attachments', example.attachment],
  [
    'POST',
    '/v1/team/invites',
    { id: 'i1', role: 'admin', expiresAt: at, usedAt: null, inviteUrl: 'x', email: null },
  ],
  [
    'GET',
    '/v1/team/invites',
    [{ id: 'i1', role: 'admin', expiresAt: at, usedAt: at, email: 'a@b' }],
  ],
  [
    'GET',
    '/v1/team/sessions',
    [{ id: 's1', memberId: 'member-1', username: 'ada', createdAt: at, expiresAt: at }],
  ],
  ['GET', '/v1/agents/status', example.agentStatus],
  ['GET', '/v1/sidebar-layout', example.sidebarLayout],
  ['GET', '/v1/agents/usage', example.usage],
  [
    'GET',
    '/v1/agents/models',
    [
      {
        provider: 'grok',
        id: '',
        name: 'Grok',
        description: '',
        defaultReasoningEffort: 'max',
        supportedReasoningEfforts: [],
      },
    ],
  ],
  ['GET', '/v1/agents', [example.bot]],
  ['PATCH', '/v1/agents/bot-1', example.bot],
  ['GET', '/v1/agents/bot-1/memories', [example.memory]],
  ['GET', '/v1/agents/bot-1/routines', [example.routine]],
  ['POST', '/v1/agents/bot-1/routines', example.routine],
  ['GET', '/v1/agents/bot-1/routines/routine-1/runs', [example.routineRun]],
  ['GET', '/v1/agents/bot-1/conversation', { ...example.snapshot, readState: example.readState }],
  ['GET', '/v1/agents/bot-1/conversation-page?limit=50', example.page],
  [
    'GET',
    '/v1/messages/search?q=plan',
    { results: [{ botId: 'bot-1', message: example.message }], total: 1, nextCursor: null },
  ],
  [
    'POST',
    '/v1/agents/bot-1/messages',
    {
      messageId: 'message-1',
      deliveries: [{ id: 'd1', recipientBotId: 'bot-1', status: 'queued', position: 1 }],
    },
  ],
  ['GET', '/v1/agents/bot-1/queue', example.queue],
])('%s %s gives its known members in their order', (method, path, body) => {
  // The decoder gets what withMore makes of the body, but the expected value is the plain body, so
  // whatever was added must be gone again.
  const answer = decodeTeamProtocolV1HttpResponse(method, path, 200, example.withMore(body));
  // Comparing the JSON text pins the order of members too, which toEqual would ignore. It also
  // works for the identity answer that is null.
  expect(JSON.stringify(answer)).toBe(JSON.stringify(body));
});

// This answer has no fixed member names: its keys are agent ids and must survive, while an unknown
// member inside a read state is dropped. A value such as 3 under an id makes the whole answer fail
// instead of being left out.
test('read states are kept by agent id, and a value that is none is refused', () => {
  const decode = (body: unknown) =>
    decodeTeamProtocolV1HttpResponse('GET', '/v1/agents/conversation-reads', 200, body);
  const { readState } = example;
  expect(decode({ 'bot-1': { ...readState, more: 1 } })).toEqual({ 'bot-1': readState });
  expect(() => decode({ 'bot-1': 3 })).toThrow(INVALID);
});

const { message, bot, member } = example;
/**
 * Gives the sample page a single message with the changed members laid over it, so a refusal can
 * be traced to that change.
 */
const inPage = (changed: object) => ({ ...example.page, messages: [{ ...message, ...changed }] });
/**
 * Sets the member to undefined and leaves its key in place; the key only disappears in the round
 * trip through json below.
 */
const without = (record: object, key: string) => ({ ...record, [key]: undefined });
/**
 * JSON.stringify leaves out members that are undefined, so a turnId of undefined arrives as an
 * absent one, while a turnId of null stays null. The first two rows of the next table depend on
 * that difference.
 */
const json = (body: unknown): unknown => JSON.parse(JSON.stringify(body));

// Each row gives a title, a path, a body and whether the body is accepted. Limits are tested just
// past their edge, such as 101 messages where 100 are allowed. The last row fails for its path
// alone, because no route key belongs to it.
test.each<[string, string, unknown, boolean]>([
  [
    'a turn id may be absent',
    '/v1/agents/b/conversation-page',
    inPage({ turnId: undefined }),
    true,
  ],
  ['a turn id may not be null', '/v1/agents/b/conversation-page', inPage({ turnId: null }), false],
  [
    'a prompt is resolved or not',
    '/v1/agents/b/conversation-page',
    inPage({ questionPrompt: { requestId: 1, questions: [] } }),
    false,
  ],
  [
    'a response is skipped or answered',
    '/v1/agents/b/conversation-page',
    inPage({
      questionPrompt: {
        requestId: 1,
        questions: [],
        resolution: { status: 'answered', responses: { q: { status: 'late' } } },
      },
    }),
    false,
  ],
  [
    'a page has 100 messages at most',
    '/v1/agents/b/conversation-page',
    { ...example.page, messages: new Array(101).fill(message) },
    false,
  ],
  ['a conversation needs a read state', '/v1/agents/b/conversation', example.snapshot, false],
  ['an agent needs no source', '/v1/agents', [without(bot, 'marketplaceSource')], true],
  ['an agent has no null source', '/v1/agents', [{ ...bot, marketplaceSource: null }], false],
  ['hues are ten', '/v1/agents', [{ ...bot, avatarHue: 31 }], false],
  ['an entry is a record', '/v1/agents', [bot, 3], false],
  ['a list is no record', '/v1/me', [], false],
  ['null is no member', '/v1/me', null, false],
  ['a member names the picture', '/v1/me', without(member, 'avatarUrl'), false],
  ['a picture is on the web', '/v1/me', { ...member, avatarUrl: 'ftp://team.example/a' }, false],
  [
    'agents stand once in their order',
    '/v1/sidebar-layout',
    { ...example.sidebarLayout, agentOrder: ['bot-1', 'bot-1'] },
    false,
  ],
  [
    'only a signed-in account has an address',
    '/v1/agents/status',
    { ...example.agentStatus, auth: { kind: 'signed-out', email: 5 } },
    true,
  ],
  [
    'full access is true',
    '/v1/agents/status',
    { ...example.agentStatus, fullAccess: false },
    false,
  ],
  ['a call of no version', '/v1/unknown', {}, false],
])('%s (%s)', (_, path, body, accepted) => {
  // 399 is the highest status that still counts as a success, since the decoder turns to the error
  // branch at 400.
  const decode = () => decodeTeamProtocolV1HttpResponse('GET', path, 399, json(body));
  // An accepted body must come back whole. For the signed-out account that includes its email of
  // 5, which is carried along unjudged.
  if (accepted) expect(decode()).toEqual(json(body));
  else expect(decode).toThrow(INVALID);
});

// The call is a known route that promises an object, so an empty record gets past the first checks
// and the projection step is what refuses it.
test('calls that are answered without a body have no successful one', () => {
  const decode = () => decodeTeamProtocolV1HttpResponse('POST', '/v1/prompts/respond', 200, {});
  expect(decode).toThrow(MISSING);
  // Every plain object inherits a member named "constructor", so this key would find something if
  // shapes were looked up as properties. It must count as a key without a shape.
  expect(() => validateTeamProtocolV1HttpResponse('constructor', {})).toThrow(INVALID);
});

// The path belongs to no route, yet the error is decoded, because the status is looked at before
// the route. 400 is the lowest status that takes this way.
test('an error is read alike for every call', () => {
  const body = {
    error: 'Update the app.',
    code: 'client_update_required',
    host: compatibility,
    client: { appVersion: '1.0', protocol: 3 },
  };
  // Additions are stripped here as in a successful answer, and the host's two equal capabilities
  // become one.
  expect(
    decodeTeamProtocolV1HttpResponse('GET', '/v1/unknown', 400, example.withMore(body)),
  ).toEqual({
    ...body,
    host: { ...compatibility, capabilities: ['direct-messages'] },
  });
});

// The first and the last row fail the decoder's own check for a record with an error text. The
// others carry an empty text, which that check lets through, so it is the error projection that
// must refuse them, and with the same message.
test.each([
  ['no text', { code: 'protocol_error' }],
  ['a code of null', { error: '', code: null }],
  ['an unknown code', { error: '', code: 'constructor' }],
  ['a host without its range', { error: '', host: { appVersion: '', capabilities: [] } }],
  ['a client of version 0', { error: '', client: { appVersion: '', protocol: 0 } }],
  ['a list', []],
])('an error with %s is refused', (_, body) => {
  expect(() => decodeTeamProtocolV1HttpResponse('GET', '/v1/me', 500, body)).toThrow(INVALID_ERROR);
});
