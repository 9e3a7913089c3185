/*
 * Checks what the phone demands of a host before it trusts it, by running a real peer against
 * scripted answers. The connection tests start connect without awaiting it, move the handshake on
 * by hand, and read the result only at the end, because it cannot settle earlier. What was sent on
 * the channels shows how much the host learned. One table calls dtlsFingerprint directly, without
 * a peer.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { TeamWebRtcPayloadDecoder } from '#/contracts/team-protocol/frames/fragments';
import { sourceText } from '#/source-texts/source-text';
import { HOST_FINGERPRINT, ScriptedHost, sdpWith } from '../testing/scripted-network';
import { pass, settle, startPeer } from '../testing/scripted-peer';
import { dtlsFingerprint } from './channel-authentication';

afterEach(() => {
  // startPeer installs fake timers, which would otherwise stay in force for the next test.
  vi.useRealTimers();
});

type Init = Record<string, string>;

const NOT_VERIFIED = sourceText('error.remote.desktopIdentityNotVerified');
const BEFORE_AUTH = sourceText('error.remote.dataBeforeAuth');
const host = new ScriptedHost();
/**
 * Shares the host id of the expected host, so a differing id cannot be the reason for the refusal.
 */
const impostor = Object.assign(new ScriptedHost('impostor'), { hostId: host.hostId });
const otherCertificate = { clientFingerprint: 'AA:01', hostFingerprint: 'CC:03' };

// Each row names the channel, the reply built from the phone's auth-init, and the error expected.
// A wrong nonce in the reply is refused before the signature is looked at, so that row has its own
// message; the wrong key, session, ticket and certificate all surface as a failed verification.
test.each<[string, 'rpc' | 'events' | 'files' | 'desktop', (init: Init) => object, string]>([
  ['another key', 'rpc', (init) => impostor.signedReady(init, 'session-1'), NOT_VERIFIED],
  ['another session', 'rpc', (init) => host.signedReady(init, 'session-2'), NOT_VERIFIED],
  [
    'another ticket',
    'rpc',
    (init) => host.signedReady({ ...init, ticket: 'another' }, 'session-1'),
    NOT_VERIFIED,
  ],
  [
    'another certificate',
    'rpc',
    (init) => host.signedReady(init, 'session-1', otherCertificate),
    NOT_VERIFIED,
  ],
  [
    'an answer to another phone',
    'rpc',
    (init) => host.signedReady({ ...init, clientNonce: 'another-nonce-0123' }, 'session-1'),
    'Host authentication did not match.',
  ],
  [
    'a confirmation without a proof',
    'rpc',
    ({ clientNonce }) => ({ type: 'auth-confirmed', clientNonce, hostNonce: 'n'.repeat(16) }),
    'The desktop returned an invalid authentication confirmation.',
  ],
  ['an event', 'events', () => ({ type: 'event', sequence: 1, payload: {} }), BEFORE_AUTH],
  ['a file', 'files', () => ({ type: 'file-complete', transferId: 't' }), BEFORE_AUTH],
  ['a picture', 'desktop', () => ({}), 'The host sent stream data before authentication.'],
])('a host that sends %s in place of its proof is told nothing', async (_, kind, reply, error) => {
  const { network, connect, reachServer, openChannels } = startPeer();
  const connected = connect();
  await reachServer();
  await openChannels();
  const { connection } = network;
  const rpc = connection.channel('rpc');
  const [init = {}] = rpc.frames<Init>();
  // The reply starts from the auth-init that was really sent, so only what the row alters is
  // wrong.
  connection.channel(kind).receive(reply(init));
  expect(await connected).toMatchObject({ ok: false, error });
  expect(connection.isClosed).toBe(true);
  // The one frame is the auth-init; an auth-complete would make it two.
  expect(connection.channels.flatMap(({ sent }) => sent)).toHaveLength(1);
});

// The proof is checked against the binding stored when authentication began, with
// ticket-of-session-1 in it. Were the peer's current ticket used instead, the renewal would make a
// correct signature fail.
test('a ticket that is renewed meanwhile does not make the host a stranger', async () => {
  const { network, getBootstrap, connect, reachServer, openChannels, authenticate } = startPeer();
  const connected = connect();
  await reachServer();
  await openChannels();
  const renewed = { sessionId: 'session-1', ticket: 'renewed', signalUrl: 'wss://signal.example' };
  // Holds for the next call only; the first bootstrap has already been served.
  getBootstrap.mockResolvedValueOnce(renewed);
  network.socket.receive({ type: 'host-waiting', resumeToken: 'resume' });
  await pass(10_000);
  // Shows that the renewal did take place, without which the success below would prove nothing.
  expect(getBootstrap).toHaveBeenCalledTimes(2);
  await authenticate();
  expect(await connected).toMatchObject({ ok: true });
});

test('the proof starts with the last channel, also when the host opened it', async () => {
  const { network, connect, reachServer, openChannels } = startPeer();
  connect();
  await reachServer();
  const { connection } = network;
  const [first, ...others] = connection.channels;
  for (const channel of others) channel.open();
  // With one channel still closed, not even the auth-init may go out.
  expect(others.flatMap(({ sent }) => sent)).toEqual([]);

  // Spied on the prototype, as the decoders inside the peer are out of reach from here.
  const forgotten = vi.spyOn(TeamWebRtcPayloadDecoder.prototype, 'reset');
  const replacement = connection.createDataChannel(first?.label ?? '');
  connection.ondatachannel?.({ channel: replacement });
  // Half a message may be large, and a host can replace its channels again and again.
  expect(forgotten).toHaveBeenCalledOnce();
  // What becomes of the replaced one is nothing to the connection.
  first?.onerror?.({});
  await openChannels();
  await settle();
  expect(replacement.frames()).toMatchObject([{ type: 'auth-init' }]);
  expect(first?.sent).toEqual([]);
  expect(connection.isClosed).toBe(false);
});

// Values are compared in upper case, so ab:cd and AB:CD count as one. A line that mentions a
// fingerprint but does not fit the strict pattern, such as one with a space before the name or
// with sha-1, yields undefined; beside AB:CD that makes two distinct values, and the result is
// null.
test.each([
  ['one line', ['fingerprint:sha-256 ab:CD '], 'AB:CD'],
  [
    'the same in every section',
    ['fingerprint:sha-256 AB:CD', 'Fingerprint:SHA-256 ab:cd'],
    'AB:CD',
  ],
  ['a second one', ['fingerprint:sha-256 AB:CD', 'fingerprint:sha-256 EE:FF'], null],
  ['one behind a space', ['fingerprint:sha-256 AB:CD', ' fingerprint:sha-256 EE:FF'], null],
  ['one of another kind', ['fingerprint:sha-256 AB:CD', 'fingerprint:sha-1 AB:CD'], null],
  ['none', [], null],
])('the certificate of a description with %s', (_, fingerprints, certificate) => {
  const lines = fingerprints.map((value) => `a=${value}`);
  expect(dtlsFingerprint(['v=0', ...lines, 'm=application', ''].join('\r\n'))).toBe(certificate);
});

// Each inner list is one answer of the host: the first row sends a single answer with two
// fingerprints, the second row two answers with one each.
test.each([
  [
    'names two certificates',
    [[HOST_FINGERPRINT, 'CC:03']],
    'The WebRTC channel binding is unavailable.',
  ],
  // The channels may still lead to the first one when the second is looked at.
  [
    'changes its certificate',
    [['CC:03'], [HOST_FINGERPRINT]],
    sourceText('error.remote.connectionDropped'),
  ],
])('nothing is proved to a host that %s', async (_, answers, error) => {
  const { network, connect, reachServer } = startPeer();
  const connected = connect();
  await reachServer();
  const { socket, connection } = network;
  const about = { connectionId: 'c1', channel: 'team' };
  for (const fingerprints of answers) {
    socket.receive({ type: 'answer', ...about, sdp: sdpWith(...fingerprints) });
    socket.receive({ type: 'ice-restart', ...about });
    await settle();
  }
  // The channels open only after all answers are in, so the peer has seen the conflict before it
  // could begin to authenticate.
  for (const channel of connection.channels) channel.open();
  await settle();
  expect(connection.channels.flatMap(({ sent }) => sent)).toEqual([]);
  expect(await connected).toMatchObject({ ok: false, error });
});
