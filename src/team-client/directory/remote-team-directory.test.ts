/*
 * Drives the directory client against a scripted account service and checks both the results and
 * the requests that were sent, in their order. The tests cover how refusals become errors, the
 * time limit, the checks on lists, and the flows that need several requests: removing a host,
 * inviting by mail, accepting an invitation and opening a session. In those flows the point is
 * often which request must not be sent, or which of two failures the caller sees. Service and key
 * store are new for each test.
 */
import * as Effect from 'effect/Effect';
import * as Fiber from 'effect/Fiber';
import * as TestClock from 'effect/testing/TestClock';
import { beforeEach, expect, test } from 'vitest';
import type { HttpFetch } from '#/base/logged-fetch';
import {
  VOSEL_BOT_CONTROL_PLANE_ORIGIN as ACCOUNT,
  createInviteUrl,
  parseInviteUrl,
} from '#/contracts/links/invite-links';
import { remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import { sourceText } from '#/source-texts/source-text';
import { createMemoryHostKeyStore, type HostKeyStore } from './host-key-trust';
import { RemoteTeamDirectoryClient } from './remote-team-directory';
import { runTeamEffect } from './run-team-effect';
import {
  type ScriptedAccountService,
  scriptedAccountService,
} from './testing/scripted-account-service';

const TOKEN = 'secret-session-token';
const hostId = '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d01';
/**
 * The key is a plain word, not a real public key: these tests only compare it and take its
 * fingerprint.
 */
const host = { hostId, devicePublicKey: 'key', name: 'Studio' };
const invite = { inviteId: 'i', token: 'T'.repeat(32), expiresAt: 5 };
const hostRecord = { hostId, name: 'Studio', logoKey: null, membershipId: 'm', role: 'owner' };

let service: ScriptedAccountService;
let hostKeys: HostKeyStore;

beforeEach(() => {
  service = scriptedAccountService();
  hostKeys = createMemoryHostKeyStore();
});

const clientOf = (apiUrl: string, fetch: HttpFetch = service.fetch) =>
  new RemoteTeamDirectoryClient({
    apiUrl,
    token: TOKEN,
    fetch,
    hostKeys,
    // No signature holds here, so no handover can move a host from a stored key to another.
    verifyHostKeySignature: () => Effect.succeed(false),
  });

/**
 * Each call makes a new client, but the clients of one test share the service and the key store.
 */
const directory = () => clientOf(ACCOUNT);
const requests = () => service.asked.map(({ request }) => request);

// Each body comes with status 409. A well-formed reference in the body is used as it is; otherwise
// one is built from the status and the code, such as http/409/invite_already_used. 'Invite' does
// not pass as a code nor 'No Reference' as a reference, which leaves http/409.
test.each([
  [
    'a known code has a text of its own',
    { error: { code: 'invite_already_used', message: 'Used.' } },
    {
      message: sourceText('error.remote.inviteAlreadyUsed'),
      code: 'invite_already_used',
      reference: 'http/409/invite_already_used',
    },
  ],
  [
    'an unknown one is explained by the service',
    { error: { code: 'too_new', message: 'Too new.', reference: 'account/too-new' } },
    { message: 'Too new.', code: 'too_new', reference: 'account/too-new' },
  ],
  [
    'a malformed code is none',
    { error: { code: 'Invite', reference: 'No Reference' } },
    {
      message: sourceText('error.remote.serviceRequestFailed'),
      code: null,
      reference: 'http/409',
    },
  ],
  [
    'a plain text is shown',
    { error: 'Come back later.' },
    { message: 'Come back later.', code: null, reference: 'http/409' },
  ],
  [
    'an answer without a reason has a general text',
    'Bad gateway',
    {
      message: sourceText('error.remote.serviceRequestFailed'),
      code: null,
      reference: 'http/409',
    },
  ],
])('%s', async (_, body, failure) => {
  service.answers[`GET /v2/remote/hosts/${hostId}/members/`] = { status: 409, body };
  await expect(runTeamEffect(directory().listMembers(hostId))).rejects.toMatchObject({
    _tag: 'RemoteDirectoryError',
    status: 409,
    ...failure,
  });
});

test('a request that cannot be made tells nothing of what it carried', async () => {
  // The thrown text contains the request headers, and with them the session token.
  const failing = clientOf(ACCOUNT, async (_, options) => {
    throw new Error(`Failed with ${JSON.stringify(options?.headers)}`);
  });
  const failure = await runTeamEffect(failing.listHosts()).catch((error) => error);
  expect(failure).toMatchObject({
    message: sourceText('error.remote.directoryUnreachable'),
    reference: 'network/directory',
  });
  // The stack and the JSON form are searched as well, because the text of the first error could
  // slip through there even when the message is a general one.
  expect(`${failure.stack} ${JSON.stringify(failure)}`).not.toContain(TOKEN);
});

test('an answer that never ends is given up, and its request with it', async () => {
  let signal: AbortSignal | null | undefined;
  const silent = clientOf(ACCOUNT, async (_, options) => {
    signal = options?.signal;
    // The response arrives at once but its body never closes, so the time limit has to include the
    // reading of the body.
    return new Response(new ReadableStream());
  });
  const failure = await Effect.gen(function* () {
    // The listing runs in a fiber of its own so that the test can move the clock meanwhile.
    // Flipping it turns the expected failure into the value that the join returns.
    const listing = yield* Effect.forkChild(Effect.flip(silent.listHosts()));
    yield* TestClock.adjust('14999 millis');
    // The limit is 15,000 ms: at 14,999 the request is still running, and the next millisecond
    // ends it.
    expect(signal?.aborted).toBe(false);
    yield* TestClock.adjust('1 millis');
    return yield* Fiber.join(listing);
  }).pipe(Effect.provide(TestClock.layer()), Effect.runPromise);
  expect(failure).toMatchObject({
    message: sourceText('error.remote.directoryTimeout'),
    reference: 'timeout/directory',
  });
  // Giving up interrupts the effect, which aborts the signal that fetch was given. Without that
  // the request would go on unseen.
  expect(signal?.aborted).toBe(true);
});

// In the first row, the record without a key and the bare null both decode to null and are
// filtered out, rather than spoiling the list. The second row uses 1, the lowest limit that is
// accepted.
test.each([
  ['a host without a key is left out', [{ ...hostRecord, devicePublicKey: '' }, null], 0],
  ['a host may have a limit', [{ ...hostRecord, devicePublicKey: 'key', memberLimit: 1 }], 1],
])('%s', async (_, hosts, count) => {
  service.answers['GET /v2/remote/hosts/'] = { body: { hosts } };
  expect(await runTeamEffect(directory().listHosts())).toHaveLength(count);
});

// The first body has no hosts member, so the list itself is refused. In the second, a limit of 0
// is below the minimum of 1, and one bad record is enough to refuse the whole list.
test.each([
  ['The server list is invalid.', {}],
  [
    'A server record is invalid.',
    { hosts: [{ ...hostRecord, devicePublicKey: 'key', memberLimit: 0 }] },
  ],
])('a list is refused with "%s"', async (message, body) => {
  service.answers['GET /v2/remote/hosts/'] = { body };
  await expect(runTeamEffect(directory().listHosts())).rejects.toThrow(message);
});

test('an id cannot lead to another request', async () => {
  // Two dots would climb to the parent path, so this id makes the path fail instead of being
  // encoded.
  await expect(runTeamEffect(directory().leaveHost(hostId, '..'))).rejects.toThrow();
  await runTeamEffect(directory().leaveHost('a/b', 'c?d'));
  // The slash and the question mark stay inside their segments as %2F and %3F. The single entry
  // also shows that nothing was sent for the two dots.
  expect(requests()).toEqual(['DELETE /v2/remote/hosts/a%2Fb/members/c%3Fd']);
});

test('a host that was removed before counts as removed', async () => {
  service.answers[`DELETE /v2/remote/hosts/${hostId}/`] = { status: 404 };
  const listed = (hosts: object[]) => {
    service.answers['GET /v2/remote/hosts/'] = { body: { hosts } };
  };
  // The list decides what the 404 means: a host that is no longer in it counts as removed, while
  // for one that is still listed the 404 is passed on.
  listed([]);
  await runTeamEffect(directory().removeOwnedHost(hostId));
  listed([{ ...hostRecord, devicePublicKey: 'key' }]);
  await expect(runTeamEffect(directory().removeOwnedHost(hostId))).rejects.toMatchObject({
    status: 404,
  });
});

test('an invitation carries the fingerprint of its host', async () => {
  service.answers[`POST /v2/remote/hosts/${hostId}/invites`] = { body: invite };
  const input = { role: 'admin', permanent: true } as const;
  const created = await runTeamEffect(directory().createInvite(host, input));
  // One request is enough: the fingerprint comes from the key that the caller passed in, not from
  // another listing.
  expect(service.asked).toEqual([
    {
      request: `POST /v2/remote/hosts/${hostId}/invites`,
      body: input,
      authorization: `Bearer ${TOKEN}`,
    },
  ]);
  expect(created).toMatchObject({ inviteId: 'i', expiresAt: 5 });
  // The service returns only a token; the client builds the link around it. The address read back
  // ends in a slash that ACCOUNT does not have.
  expect(parseInviteUrl(created.inviteUrl)).toEqual({
    apiUrl: `${ACCOUNT}/`,
    serverId: hostId,
    fingerprint: remoteHostFingerprint('key'),
    token: invite.token,
  });
});

const email = 'dana@example.com';

// These are refused before anything is sent. A link that turned out impossible only after the
// request would leave an invitation at the service that nobody could use.
test.each([
  [
    'a permanent one by mail',
    ACCOUNT,
    host,
    { permanent: true, email },
    sourceText('error.remote.permanentInviteNoEmail'),
  ],
  [
    'one by mail from a service that sends none',
    'https://team.test',
    host,
    { email },
    sourceText('error.remote.selfHostedInviteNoEmail'),
  ],
  [
    'one that no link can carry',
    ACCOUNT,
    { ...host, hostId: 'studio' },
    {},
    'The Dovik invitation link is invalid.',
  ],
])('no invitation is created for %s', async (_, apiUrl, invitingHost, input, message) => {
  const creating = clientOf(apiUrl).createInvite(invitingHost, { role: 'member', ...input });
  await expect(runTeamEffect(creating)).rejects.toThrow(message);
  expect(requests()).toEqual([]);
});

test('an invitation whose mail was not sent is taken back', async () => {
  // The withdrawal fails too, with a 500. The caller still has to see why the mail failed, not
  // this later error.
  service.answers = {
    [`POST /v2/remote/hosts/${hostId}/invites`]: { body: invite },
    'POST /v1/team-invitations/email': { status: 503, body: { error: 'No mail today.' } },
    'DELETE /v2/remote/invites/i': { status: 500 },
  };
  const sending = directory().sendInviteEmail(host, { role: 'member', email });
  await expect(runTeamEffect(sending)).rejects.toThrow('No mail today.');
  expect(requests().at(-1)).toBe('DELETE /v2/remote/invites/i');
});

/**
 * The fingerprint matches the key in the preview below, so a row that changes the preview's key
 * creates a mismatch.
 */
const inviteUrl = createInviteUrl({
  apiUrl: ACCOUNT,
  serverId: hostId,
  fingerprint: remoteHostFingerprint('key'),
  token: invite.token,
});
const preview = {
  hostId,
  hostName: 'Studio',
  role: 'member',
  expiresAt: 5,
  emailBound: false,
  devicePublicKey: 'key',
};
const accepted = { hostId, membershipId: 'm', role: 'member' };

test('an invitation is looked at without the session, and accepted with it', async () => {
  service.answers['POST /v2/remote/invites/preview'] = { body: preview };
  service.answers['POST /v2/remote/invites/accept'] = { body: accepted };
  // The acceptance brings only the ids and the role. The name and the key come from the preview,
  // and there is no logo yet.
  expect(await runTeamEffect(directory().acceptInvite(inviteUrl))).toEqual({
    ...accepted,
    name: 'Studio',
    logoKey: null,
    devicePublicKey: 'key',
  });
  // The preview comes first and carries no token; only the acceptance needs the account.
  expect(service.asked.map(({ authorization }) => authorization)).toEqual([
    null,
    `Bearer ${TOKEN}`,
  ]);
  // Accepting also stores the key, so later listings are measured against it.
  expect(await hostKeys.get(hostId)).toBe('key');
});

test.each([
  [
    'the host has another key than the link says',
    { ...preview, devicePublicKey: 'other' },
    sourceText('error.remote.inviteFingerprintMismatch'),
  ],
  [
    'the host has no key',
    { ...preview, devicePublicKey: null },
    sourceText('error.remote.inviteFingerprintMismatch'),
  ],
  ['it is for another host', { ...preview, hostId: 'other' }, 'The invitation preview is invalid.'],
])('an invitation is not accepted when %s', async (_, body, message) => {
  service.answers['POST /v2/remote/invites/preview'] = { body };
  await expect(runTeamEffect(directory().acceptInvite(inviteUrl))).rejects.toThrow(message);
  // The refusal must come before this request: afterwards the account would already have joined.
  expect(requests()).not.toContain('POST /v2/remote/invites/accept');
});

test.each([
  ['a new host', []],
  ['one that the account has joined before', [{ ...hostRecord, devicePublicKey: 'key' }]],
])('an invitation to %s does not replace a key that is trusted already', async (_, hosts) => {
  // Nothing leads from this key to the one in the invitation, so the two conflict although the
  // link and the preview agree with each other.
  await hostKeys.set(hostId, 'known');
  service.answers['POST /v2/remote/invites/preview'] = { body: preview };
  service.answers['GET /v2/remote/hosts/'] = { body: { hosts } };
  await expect(runTeamEffect(directory().acceptInvite(inviteUrl))).rejects.toThrow(
    sourceText('error.remote.inviteKeyConflict'),
  );
  expect(await hostKeys.get(hostId)).toBe('known');
});

test('a higher role than the one that was shown is no acceptance', async () => {
  service.answers['POST /v2/remote/invites/preview'] = { body: preview };
  // The preview said member, and the acceptance has to repeat that role exactly.
  service.answers['POST /v2/remote/invites/accept'] = { body: { ...accepted, role: 'admin' } };
  await expect(runTeamEffect(directory().acceptInvite(inviteUrl))).rejects.toThrow(
    'The account service returned an invalid invitation acceptance.',
  );
});

test('an invitation of another account service is not shown to this one', async () => {
  // The link names ACCOUNT while this client talks to another address. It is refused without a
  // request, so the invitation's token does not reach a service that it was not meant for.
  const other = clientOf('https://team.test').previewInvite(inviteUrl);
  await expect(runTeamEffect(other)).rejects.toThrow(sourceText('error.remote.inviteOtherService'));
  expect(requests()).toEqual([]);
});

const ticket = { ticket: 't', expiresAt: 5, signalUrl: 'wss://signal.test' };
const session = { sessionId: 'new', hostId, expiresAt: 5 };

test('a session that has ended gives way to a new one', async () => {
  // The 404 for the old session's ticket is taken as its end: a new session is begun, and the
  // ticket is then asked for under the new id.
  service.answers = {
    'POST /v2/remote/sessions/old/ticket': { status: 404 },
    'POST /v2/remote/sessions/': { body: session },
    'POST /v2/remote/sessions/new/ticket': { body: ticket },
  };
  expect(await runTeamEffect(directory().createBootstrap(hostId, 'phone', 'old'))).toEqual({
    sessionId: 'new',
    ticket: 't',
    signalUrl: 'wss://signal.test',
  });
  // The last request is the one for the new session's ticket, and it carries the phone's key as
  // well.
  expect(service.asked.at(-1)?.body).toEqual({ clientPublicKey: 'phone' });

  // A 500 does not say that the session has ended, so it is passed on. The answers for a new
  // session are still in place, so starting over would succeed here and the test would notice.
  service.answers['POST /v2/remote/sessions/old/ticket'] = { status: 500 };
  const busy = directory().createBootstrap(hostId, 'phone', 'old');
  await expect(runTeamEffect(busy)).rejects.toMatchObject({ status: 500 });
});

test.each([
  ['refused', { status: 429 }, { status: 429 }],
  ['unusable', { body: {} }, { message: 'Invalid signalUrl.' }],
])('a new session whose ticket is %s is ended', async (_, answer, failure) => {
  // Ending the session fails with a 500 in both rows, and the caller must still get the ticket's
  // failure. The empty body arrives as a success and is refused only when it is decoded.
  service.answers = {
    'POST /v2/remote/sessions/': { body: session },
    'POST /v2/remote/sessions/new/ticket': answer,
    'POST /v2/remote/sessions/new/end': { status: 500 },
  };
  const begun = directory().createBootstrap(hostId, 'phone');
  await expect(runTeamEffect(begun)).rejects.toMatchObject(failure);
  // The session was begun before its ticket failed, so it is ended rather than left open with
  // nobody using it.
  expect(requests().at(-1)).toBe('POST /v2/remote/sessions/new/end');
});

test('there is no directory without a session', () => {
  const options = { apiUrl: ACCOUNT, token: '', fetch: service.fetch };
  // The constructor itself throws, before there is any effect to run, so the call is wrapped in a
  // function.
  expect(
    () =>
      new RemoteTeamDirectoryClient({
        ...options,
        verifyHostKeySignature: () => Effect.succeed(false),
      }),
  ).toThrow(sourceText('error.remote.accountAuthRequired'));
});
