/*
 * Runs the whole platform with a simulated phone and host and follows the messages between them.
 * Each test gets a fresh platform and a signed-in token; the host joins only when a test calls
 * `startHost`, so tests can also begin without one. What reaches the host is collected in
 * `atHost`, what reaches the phone in its `TestSignal`, and both are read in order of arrival. The
 * platform's switches bring about the cuts, moves and stalls in between.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type DevelopmentPlatform, startPlatform } from '../platform';
import { HOSTS } from '../sample/hosts';
import { bootstrap, call, signIn, TestSignal } from '../test-phone';
import { type HostLink, linkHostToSignal } from './host-link';
import type { SignalToHostMessage } from './host-messages';

const { hostId } = HOSTS.attic;

let platform: DevelopmentPlatform;
let token: string;
let link: HostLink | undefined;
const atHost: SignalToHostMessage[] = [];

beforeEach(async () => {
  platform = await startPlatform({});
  token = await signIn(platform.accountOrigin, 'ada@example.com');
});

afterEach(async () => {
  link?.close();
  // The array is shared by the tests and constant, so it is emptied in place; leftovers would be
  // taken for messages of the next test.
  atHost.length = 0;
  await platform.close();
});

async function startHost(): Promise<void> {
  const host = platform.registry.get(hostId);
  if (!host) throw new Error('The sample host is missing.');
  link = linkHostToSignal(host, (message) => atHost.push(message));
  // The link is made in the background. Without this wait a phone could arrive before the host has
  // its seat and be told to wait instead of being let in.
  await vi.waitFor(() => expect(host.online).toBe(true));
}

const ticketFor = (options?: { clientPublicKey?: string; sessionId?: string }) =>
  bootstrap(platform.accountOrigin, token, hostId, options);

const nextAtHost = <Type extends SignalToHostMessage['type']>(type: Type) =>
  vi.waitFor(() => {
    // Each try takes one message off the queue, so a message of another type is dropped and the
    // next try looks at the one behind it. With "peer-ready" and "offer" queued, asking for
    // "offer" fails once, then succeeds, and "peer-ready" is gone.
    const message = atHost.shift();
    expect(message?.type).toBe(type);
    return message as Extract<SignalToHostMessage, { type: Type }>;
  });

test('phone and host find each other and exchange offer, answer and candidates', async () => {
  await startHost();
  const { ticket, signalUrl, sessionId } = await ticketFor();
  const phone = await TestSignal.open(signalUrl, ticket);
  const { connectionId, iceServers } = await phone.next('ready');
  expect(iceServers).not.toEqual([]);
  expect(await nextAtHost('peer-ready')).toMatchObject({
    connectionId,
    sessionId,
    role: 'owner',
    resumed: false,
  });

  // A `ready` may carry a null id, hence the fallback, which the decoder would refuse in an offer.
  // `as const` keeps the literal types that the message types ask for.
  const about = { version: 1, connectionId: connectionId ?? '', channel: 'team' } as const;
  phone.send({ type: 'offer', ...about, sdp: 'offer' });
  phone.send({ type: 'ice-candidate', ...about, candidate: 'c', sdpMid: '0', sdpMLineIndex: 0 });
  expect((await nextAtHost('offer')).sdp).toBe('offer');
  expect((await nextAtHost('ice-candidate')).candidate).toBe('c');
  link?.send({ ...about, type: 'answer', sdp: 'answer' });
  expect((await phone.next('answer')).sdp).toBe('answer');

  platform.switches.showSecondFingerprint({ hostId, on: true });
  const genuine = 'a=fingerprint:sha-256 AA:01';
  link?.send({ ...about, type: 'answer', sdp: genuine });
  // The host sends one line here. A set drops repeats, so a size of 2 means that the phone
  // received two different lines.
  const fingerprints = new Set((await phone.next('answer')).sdp.split('\r\n'));
  expect(fingerprints.size).toBe(2);

  phone.send({ type: 'turn-refresh', connectionId: null });
  const renewed = await phone.next('ready');
  // The answer to a refresh is a `ready` too, told apart from the first by its null id.
  expect(renewed.connectionId).toBeNull();
  expect(renewed.iceServers).not.toEqual(iceServers);
});

test('a foreign ticket is refused', async () => {
  const { signalUrl } = await ticketFor();
  const phone = await TestSignal.open(signalUrl, 'foreign.ticket.x');
  expect((await phone.next('error')).code).toBe('authentication_required');
});

test('a phone that waits is let in when the host comes', async () => {
  const { ticket, signalUrl } = await ticketFor();
  const phone = await TestSignal.open(signalUrl, ticket);
  await phone.next('host-waiting');
  await startHost();
  await phone.next('ready');
});

test('a connection outlives a cut signal server and a move of its host', async () => {
  await startHost();
  const { ticket, signalUrl, sessionId } = await ticketFor();
  const phone = await TestSignal.open(signalUrl, ticket);
  const { connectionId, resumeToken } = await phone.next('ready');
  await nextAtHost('peer-ready');

  platform.switches.cutSignal();
  // The cut server turns new sockets away, and `open` rejects because the socket reports an error
  // before it opens.
  await expect(TestSignal.open(signalUrl, resumeToken)).rejects.toThrow();
  platform.switches.mendSignal();
  // The connection was kept without its socket, so the resume token still finds it and the host
  // hears of the same id with `resumed` set.
  await TestSignal.open(signalUrl, resumeToken);
  expect(await nextAtHost('peer-ready')).toMatchObject({ connectionId, resumed: true });

  platform.switches.moveHost({ hostId });
  // The same session and the same default key make this the same phone to the server, so a new
  // ticket at another address still leads to the old connection.
  const moved = await ticketFor({ sessionId });
  expect(moved.signalUrl).not.toBe(signalUrl);
  await TestSignal.open(moved.signalUrl, moved.ticket);
  expect(await nextAtHost('peer-ready')).toMatchObject({ connectionId, resumed: true });
});

test('a session that ends takes its connection along', async () => {
  await startHost();
  const { ticket, signalUrl } = await ticketFor();
  const phone = await TestSignal.open(signalUrl, ticket);
  const { connectionId } = await phone.next('ready');
  await nextAtHost('peer-ready');
  await call(platform.accountOrigin, 'DELETE', '/v1/mobile-auth/session', { token });
  expect((await phone.next('error')).code).toBe('session_revoked');
  expect(await nextAtHost('disconnect')).toMatchObject({ connectionId });
  // Ending the session must reach three places: the phone, the host and the ticket, which can no
  // longer be read.
  expect(await platform.sessions.readTicket(ticket)).toBeNull();
});

test('a host that is taken offline stays away until it is brought back', async () => {
  await startHost();
  const { ticket, signalUrl } = await ticketFor();
  const phone = await TestSignal.open(signalUrl, ticket);
  const { connectionId } = await phone.next('ready');
  platform.switches.takeHostOffline({ hostId });
  expect(await phone.next('disconnect')).toMatchObject({ connectionId });
  // The server clears `online` when the host's socket closes, which may come after the phone has
  // its disconnect, so the value is polled.
  await vi.waitFor(() => expect(platform.registry.get(hostId)?.online).toBe(false));
  const next = await ticketFor();
  const waiting = await TestSignal.open(next.signalUrl, next.ticket);
  await waiting.next('host-waiting');
  // This must not touch the phone that only waits: a disconnect would be its next message and make
  // `next('ready')` throw.
  platform.switches.takeHostOffline({ hostId });
  platform.switches.bringHostBack({ hostId });
  await waiting.next('ready');
});

test('a stalled signal server answers late, but answers', async () => {
  await startHost();
  const { ticket, signalUrl } = await ticketFor();
  platform.switches.stallSignal();
  const phone = await TestSignal.open(signalUrl, ticket);
  // That nothing comes cannot be polled for, so the test gives a message 50 ms to arrive and then
  // counts. The socket itself opens during a stall; only what is sent over it is held back.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(phone.waiting).toBe(0);
  platform.switches.mendSignal();
  await phone.next('ready');
});
