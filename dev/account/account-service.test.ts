/*
 * Checks the account service from outside, by HTTP calls to a platform that is started for each
 * test and closed after it. A test signs in with `tokenOf`, calls routes with `api` and looks at
 * the status, body or headers. What a phone cannot do, such as changing a host's key or letting it
 * sleep, goes through the platform's switches, and faults are ordered at its control origin.
 */
import * as Effect from 'effect/Effect';
import { beforeEach, expect, test, vi } from 'vitest';
import { parseHostedServerCatalog, parseHostedServerList } from '#/contracts/hosted-servers';
import { followHostKeyHandovers } from '#/contracts/links/host-key-handover';
import { parseMobileConnectUrl, remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import { verifyEd25519Base64Url } from '#/team-client/peer/ed25519';
import { type DevelopmentPlatform, startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import { bootstrap, type CallOptions, call, newDevice, signIn } from '../test-phone';

const { studio, workshop } = HOSTS;

let platform: DevelopmentPlatform;
const api = (method: string, path: string, options?: CallOptions) =>
  call(platform.accountOrigin, method, path, options);
const tokenOf = (name: string) => signIn(platform.accountOrigin, `${name}@example.com`);

beforeEach(async () => {
  // Starting anew matters: used codes, tickets and waiting times of one test would change the
  // answers in the next.
  platform = await startPlatform({});
  // Vitest runs a function that `beforeEach` returns as the cleanup after the test.
  return () => platform.close();
});

test('from the first code to the end of the session', async () => {
  const start = await api('POST', '/v1/auth/email/start', { body: { email: 'new@example.com' } });
  const { challengeId, developmentCode } = start.body;
  const verify = (code: string) =>
    api('POST', '/v1/mobile-auth/email/verify', { body: { challengeId, code, ...newDevice() } });
  // A wrong code does not end the challenge: the right one still works below.
  expect((await verify('wrong')).body.error.code).toBe('invalid_sign_in_code');

  const { body: session } = await verify(developmentCode);
  // A sign-in by email names no host, unlike one by a pairing link.
  expect(session).not.toHaveProperty('host');
  expect(session.user).toMatchObject({ email: 'new@example.com', name: null, avatarUrl: null });
  // A used code is reported as expired, not as wrong.
  const again = await verify(developmentCode);
  expect(again.body.error.code, 'a code works once').toBe('sign_in_code_expired');

  const token = session.sessionToken;
  await api('PATCH', '/v1/me/profile', { token, body: { name: 'Noor' } });
  const { body: user } = await api('GET', '/v1/mobile-auth/session', { token });
  expect(user).toEqual({ ...session.user, name: 'Noor' });

  expect((await api('DELETE', '/v1/mobile-auth/session', { token })).status).toBe(204);
  // One route each for the account, its devices and its hosts: the ended token opens none of them.
  for (const path of ['/v1/mobile-auth/session', '/v1/mobile-auth/devices', '/v2/remote/hosts/']) {
    expect((await api('GET', path, { token })).status, path).toBe(401);
  }
});

test('a second code has to wait, a repeated request does not', async () => {
  // The key tells a repeated request from a new one. "one" sent twice gets the first answer again,
  // with the same challenge, while "two" for the same address has to wait.
  const start = (key: string) =>
    api('POST', '/v1/auth/email/start', {
      body: { email: 'ada@example.com' },
      headers: { 'Idempotency-Key': key },
    });
  const first = await start('one');
  expect((await start('one')).body).toEqual(first.body);
  const second = await start('two');
  expect(second.status).toBe(429);
  expect(Number(second.headers.get('Retry-After'))).toBeGreaterThan(0);
});

test('a device that another one ends is signed out', async () => {
  // Signing in twice with one address makes two sessions of the same account.
  const [phone, tablet] = [await tokenOf('ada'), await tokenOf('ada')];
  const list = '/v1/mobile-auth/devices?includeDesktop=true';
  const { sessions } = (await api('GET', list, { token: phone })).body;
  // The desktop is not signed in here: it comes with the platform's sample account.
  expect(sessions.map(({ kind }: { kind: string }) => kind)).toEqual([
    'desktop',
    'mobile',
    'mobile',
  ]);
  // "Current" is seen from the phone, whose token asked for the list, so the other mobile session
  // is the tablet.
  const other = sessions.find((one: { current: boolean; kind: string }) => {
    return one.kind === 'mobile' && !one.current;
  });
  await api('DELETE', `/v1/mobile-auth/devices/${other.sessionId}`, { token: phone });
  expect((await api('GET', list, { token: tablet })).status).toBe(401);
  expect((await api('GET', list, { token: phone })).status).toBe(200);
});

test('a pairing link signs in one phone, for the host that it names', async () => {
  const link = parseMobileConnectUrl(platform.pairingLink());
  // Each call brings a new device, so the second refusal is due to the ticket and not to a device
  // that is known already.
  const redeem = () =>
    api('POST', '/v1/mobile-auth/redeem', { body: { ticket: link?.ticket, ...newDevice() } });
  const { body } = await redeem();
  expect(body.host).toEqual(link?.host);
  expect(body.user.email).toBe('ada@example.com');
  expect((await redeem()).status).toBe(410);
});

test('an invitation makes its reader a member, once', async () => {
  const [owner, guest] = [await tokenOf('ada'), await tokenOf('dana')];
  const invites = `/v2/remote/hosts/${studio.hostId}/invites`;
  const invite = { role: 'member', email: 'dana@example.com' };
  // This token belongs to the invitation and travels in the body; those of the owner and the guest
  // say who is calling.
  const { token } = (await api('POST', invites, { token: owner, body: invite })).body;

  // Sent without a sign-in: the invitation's token is enough to read the preview.
  const preview = await api('POST', '/v2/remote/invites/preview', { body: { token } });
  expect(preview.body).toMatchObject({ hostName: studio.name, role: 'member', emailBound: true });
  const accept = (by: string) =>
    api('POST', '/v2/remote/invites/accept', { token: by, body: { token } });
  // The invitation is bound to Dana's address. The refusal does not use it up, as she accepts it
  // next.
  expect((await accept(await tokenOf('stranger'))).status).toBe(403);
  const { body: joined } = await accept(guest);
  const { hosts } = (await api('GET', '/v2/remote/hosts/', { token: guest })).body;
  expect(hosts).toMatchObject([{ ...joined, hostId: studio.hostId }]);
  expect((await accept(guest)).body.error.code).toBe('invite_already_used');
  // Dana is a member by now, but this role may not invite others.
  expect((await api('POST', invites, { token: guest, body: invite })).status).toBe(403);
});

test('a member who was removed gets no further ticket', async () => {
  const [owner, member] = [await tokenOf('ben'), await tokenOf('ada')];
  // Opened while Ada is still a member, to show that a session from before her removal gives no
  // further ticket either.
  const { sessionId } = await bootstrap(platform.accountOrigin, member, workshop.hostId);
  const members = `/v2/remote/hosts/${workshop.hostId}/members/`;
  const listed = (await api('GET', members, { token: owner })).body.members;
  const ada = listed.find(({ email }: { email: string }) => email === 'ada@example.com');
  await api('DELETE', `${members}${ada.membershipId}`, { token: owner });

  const ticket = `/v2/remote/sessions/${sessionId}/ticket`;
  const key = { clientPublicKey: 'key' };
  // The old session is refused with 404, and the request for a new one below fails for want of a
  // membership.
  expect((await api('POST', ticket, { token: member, body: key })).status).toBe(404);
  const { hostId } = workshop;
  const session = await api('POST', '/v2/remote/sessions/', { token: member, body: { hostId } });
  expect(session.body.error.code).toBe('membership_not_found');
});

test('a host that changes its key keeps the trust of its phones', async () => {
  const token = await tokenOf('ada');
  const listed = async () => {
    const { hosts } = (await api('GET', '/v2/remote/hosts/', { token })).body;
    return hosts.find(({ hostId }: { hostId: string }) => hostId === studio.hostId);
  };
  const before = await listed();
  // Changed twice, so that the trust has to pass through a key in between: from the first to the
  // second, then from the second to the third.
  platform.switches.changeHostKey(studio);
  platform.switches.changeHostKey(studio);
  const after = await listed();
  expect(after.devicePublicKey).not.toBe(before.devicePublicKey);
  // The phone knows only the first key's fingerprint. The signed handovers have to lead from there
  // to the key that the host shows now.
  const isTrusted = await followHostKeyHandovers({
    hostId: studio.hostId,
    trustedFingerprint: remoteHostFingerprint(before.devicePublicKey),
    advertisedPublicKey: after.devicePublicKey,
    handovers: after.keyHandovers,
    verify: (...signed) => Effect.runPromise(verifyEd25519Base64Url(...signed)),
  });
  expect(isTrusted).toBe(true);
});

test('an answer can be spoiled, once and under one path', async () => {
  const token = await tokenOf('ada');
  const spoil = (fault: object) =>
    call(platform.controlOrigin, 'POST', '/spoilNextAnswer', { body: fault });
  await spoil({
    kind: 'error',
    status: 429,
    code: 'rate_limited',
    retryAfterSeconds: 7,
    path: '/v1/me',
  });
  // Not under `/v1/me`, so this request goes through and the fault stays in wait for the rename.
  expect((await api('GET', '/v1/mobile-auth/session', { token })).status).toBe(200);
  const rename = (name: string) => api('PATCH', '/v1/me/profile', { token, body: { name } });
  const refused = await rename('Ada King');
  expect([refused.status, refused.headers.get('Retry-After')]).toEqual([429, '7']);

  await spoil({ kind: 'lost' });
  // The call fails for the phone although the service has carried it out, as the new name below
  // shows.
  await expect(rename('Countess')).rejects.toThrow();
  const { body } = await api('GET', '/v1/mobile-auth/session', { token });
  expect(body.name, 'only the answer was lost').toBe('Countess');
});

test('a hosted server sleeps until its owner wakes it, and restarts when it is told to', async () => {
  const { hostId } = HOSTS.boathouse;
  const token = await tokenOf('ada');
  const path = `/v2/hosting/servers/${hostId}`;
  const stateOf = async () => {
    const { body } = await api('GET', '/v2/hosting/servers/', { token });
    // Read with the app's own parser: a list in a form that it rejects gives `undefined` and fails
    // the check too.
    return parseHostedServerList(body)?.servers.find(({ serverId }) => serverId === hostId)?.state;
  };
  const isOnline = () => platform.registry.get(hostId)?.online;
  // The host comes online some time after the platform has started, and it has to be awake before
  // it can be put to sleep.
  await vi.waitUntil(isOnline);
  platform.switches.letHostSleep({ hostId });
  expect(await stateOf()).toBe('stopped');
  expect((await api('POST', `${path}/wake`, { token })).body.state).toBe('waking');
  await vi.waitUntil(isOnline);
  expect((await api('POST', `${path}/restart`, { token })).body.state).toBe('starting');
  // Waits for it to go offline first. Right after the restart it may still be online, and the next
  // wait would then end at once.
  await vi.waitUntil(() => !isOnline());
  await vi.waitUntil(isOnline);
  expect(await stateOf()).toBe('running');

  const stranger = await tokenOf('ben');
  // Ben is signed in but has no say over this server: he gets 404 and not 403.
  expect((await api('POST', `${path}/wake`, { token: stranger })).status).toBe(404);
  const { body } = await api('GET', '/v2/hosting/plans', { token });
  expect(parseHostedServerCatalog(body)?.plans).toHaveLength(3);
});
