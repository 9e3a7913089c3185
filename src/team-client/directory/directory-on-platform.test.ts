/*
 * Plays whole stories of phones, owners and guests through the directory client against a
 * development platform that runs for real. The platform is started once and shared, so what one
 * test changes, such as a host's key or a removed host, is still so in the tests after it. Clients
 * differ only in the options given to a common factory, mainly the session token.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { parseMobileConnectUrl } from '#/contracts/links/mobile-connect';
import { type DevelopmentPlatform, startPlatform } from '../../../dev/platform';
import { HOSTS } from '../../../dev/sample/hosts';
import { call, newDevice, signIn } from '../../../dev/test-phone';
import { verifyEd25519Base64Url } from '../peer/ed25519';
import type {
  RemoteTeamDirectoryClient,
  RemoteTeamDirectoryOptions,
} from './remote-team-directory';
import { runTeamEffect } from './run-team-effect';

// The whole directory against the account service that the app is developed with.

const { studio, attic, greenhouse } = HOSTS;
const mails: string[] = [];
let platform: DevelopmentPlatform;
/**
 * Filled in during the set-up, since the client's module may load only after the origin is known.
 * The import of its types above doesn't load it.
 */
let connect: (options: Partial<RemoteTeamDirectoryOptions>) => RemoteTeamDirectoryClient;

beforeAll(async () => {
  platform = await startPlatform({ onMail: ({ text }) => mails.push(text) });
  // A development build is told its account service before any of its code loads.
  vi.stubEnv('EXPO_PUBLIC_ACCOUNT_ORIGIN', platform.accountOrigin);
  // Modules that are already loaded would keep what they read from the environment before; after
  // this, the import below evaluates them afresh.
  vi.resetModules();
  const directory = await import('./remote-team-directory');
  connect = (options) =>
    new directory.RemoteTeamDirectoryClient({
      apiUrl: platform.accountOrigin,
      token: '',
      fetch,
      verifyHostKeySignature: verifyEd25519Base64Url,
      ...options,
    });
});

afterAll(async () => {
  vi.unstubAllEnvs();
  await platform.close();
});

/**
 * Does what a phone does after scanning a pairing link: it trades the ticket for a session token
 * and gives the client the host named in the link.
 */
async function pairedPhone(): Promise<RemoteTeamDirectoryClient> {
  const link = parseMobileConnectUrl(platform.pairingLink());
  const { body } = await call(platform.accountOrigin, 'POST', '/v1/mobile-auth/redeem', {
    body: { ticket: link?.ticket, ...newDevice() },
  });
  return connect({ token: body.sessionToken, pairedHost: link?.host });
}

test('a paired phone finds its hosts, follows their keys and gets to their signal server', async () => {
  const phone = await pairedPhone();
  const before = await runTeamEffect(phone.listHosts());
  // The expected hosts are those that count Ada as a member. Their order is compared as well.
  const joined = Object.values(HOSTS).filter(({ members }) => 'ada@example.com' in members);
  expect(before.map(({ name }) => name)).toEqual(joined.map(({ name }) => name));
  platform.switches.changeHostKey(studio);
  const moved = (await runTeamEffect(phone.listHosts())).find(
    ({ hostId }) => hostId === studio.hostId,
  );
  // After the change of key the list has to carry both the time of the change and the new key that
  // the platform holds.
  expect(moved?.keyChangedAt).toEqual(expect.any(Number));
  expect(moved?.devicePublicKey).toBe(platform.registry.get(studio.hostId)?.identity.publicKey);

  const first = await runTeamEffect(phone.createBootstrap(studio.hostId, 'phone key'));
  // Handing in the earlier session id renews that session, with the same id and signal address.
  // Once the session has ended, the same id leads to a new one.
  const renewed = await runTeamEffect(
    phone.createBootstrap(studio.hostId, 'phone key', first.sessionId),
  );
  expect(renewed).toMatchObject({ sessionId: first.sessionId, signalUrl: first.signalUrl });
  await runTeamEffect(phone.endSession(first.sessionId));
  const next = await runTeamEffect(
    phone.createBootstrap(studio.hostId, 'phone key', first.sessionId),
  );
  expect(next.sessionId).not.toBe(first.sessionId);
});

test('an invitation goes by mail, is accepted, and its guest is shown out again', async () => {
  const owner = await pairedPhone();
  const guest = connect({ token: await signIn(platform.accountOrigin, 'dana@example.com') });
  const hosts = await runTeamEffect(owner.listHosts());
  const host = hosts.find(({ hostId }) => hostId === studio.hostId);
  if (!host) throw new Error('The host is not listed.');

  const input = { role: 'member', email: 'dana@example.com' } as const;
  const { inviteId, inviteUrl } = await runTeamEffect(owner.sendInviteEmail(host, input));
  // The platform hands over each mail's text, so the link in it can be compared with the one the
  // owner got.
  expect(mails.at(-1)).toContain(inviteUrl);
  const joined = await runTeamEffect(guest.acceptInvite(inviteUrl));
  expect(await runTeamEffect(guest.listHosts())).toMatchObject([
    { ...joined, logoKey: expect.any(String) },
  ]);
  const invites = await runTeamEffect(owner.listInvites(host.hostId));
  const invite = invites.find((each) => each.inviteId === inviteId);
  expect(invite).toMatchObject({ useCount: 1, permanent: false });

  await runTeamEffect(owner.updateMember(host.hostId, joined.membershipId, 'admin'));
  const members = await runTeamEffect(owner.listMembers(host.hostId));
  expect(members.find(({ email }) => email === input.email)?.role).toBe('admin');
  // The owner calls this with the guest's membership, which puts the guest out; the guest's own
  // list is then empty.
  await runTeamEffect(owner.leaveHost(host.hostId, joined.membershipId));
  expect(await runTeamEffect(guest.listHosts())).toEqual([]);
  // Being shown out doesn't make the invitation usable again.
  await expect(runTeamEffect(guest.acceptInvite(inviteUrl))).rejects.toMatchObject({
    code: 'invite_already_used',
  });
});

test('whoever has joined is in, also when the answer gets lost and they try again', async () => {
  const guest = connect({ token: await signIn(platform.accountOrigin, 'dana@example.com') });
  const link = platform.invitationLink();
  // Spoils only the answer to the next acceptance. The guest's first call has to succeed in spite
  // of that, and so does a second one with the same link.
  platform.switches.spoilNextAnswer({ kind: 'lost', path: '/v2/remote/invites/accept' });
  const joined = { hostId: greenhouse.hostId, role: 'member' };
  expect(await runTeamEffect(guest.acceptInvite(link))).toMatchObject(joined);
  expect(await runTeamEffect(guest.acceptInvite(link))).toMatchObject(joined);
  const { fingerprint } = Object.fromEntries(new URL(link).searchParams);
  // Only the fingerprint differs from the link that has just worked twice, so the rejection must
  // come from it.
  const toImpostor = link.replace(fingerprint ?? '', 'x'.repeat(43));
  await expect(runTeamEffect(guest.acceptInvite(toImpostor))).rejects.toThrow();
});

test('an owned host can be removed, and once more', async () => {
  const owner = await pairedPhone();
  await runTeamEffect(owner.removeOwnedHost(attic.hostId));
  // Removing a host that is already gone has to succeed too, so a repeated request does no harm.
  await runTeamEffect(owner.removeOwnedHost(attic.hostId));
  const hosts = await runTeamEffect(owner.listHosts());
  expect(hosts.map(({ name }) => name)).not.toContain(attic.name);
});
