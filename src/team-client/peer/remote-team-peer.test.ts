/*
 * Drives a whole peer against a scripted server, network and host, and compares its results, state
 * updates, ended sessions and leftover timers. A connect is usually started without being awaited,
 * moved on through reachServer, openChannels and authenticate in that order, and awaited
 * afterwards, since nothing answers by itself. Many tests turn on who owns a session: a failed
 * connect keeps it for the next one, while a disconnect, a revoked session or a change of host
 * ends it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import type { PeerBootstrap } from './remote-peer-types';
import { HOST_FINGERPRINT, ScriptedHost, sdpWith } from './testing/scripted-network';
import { pass, settle, startPeer } from './testing/scripted-peer';

afterEach(() => {
  vi.useRealTimers();
});

test('a connect goes from the ticket to an authenticated host', async () => {
  const { peer, network, updates, connect, reachServer, openChannels, authenticate } = startPeer({
    waitForHost: true,
  });
  const connected = connect();
  await reachServer();
  const { socket, connection } = network;
  expect(socket.url).toBe('wss://signal.example');
  expect(socket.sent).toEqual([
    {
      type: 'hello',
      version: 1,
      peer: 'client',
      token: 'ticket-of-session-1',
      waitForHost: true,
    },
    { type: 'offer', version: 1, connectionId: 'c1', channel: 'team', sdp: sdpWith('AA:01') },
  ]);

  connection.onicecandidate?.({ candidate: { candidate: 'one', sdpMid: '0', sdpMLineIndex: 0 } });
  connection.onicecandidate?.({ candidate: null });
  // The first two messages are the hello and the offer. The null candidate only marks the end of
  // gathering, so it must not be sent.
  expect(socket.sent.slice(2)).toMatchObject([{ type: 'ice-candidate', candidate: 'one' }]);
  const candidate = { candidate: 'two', sdpMid: null, sdpMLineIndex: 0 };
  // Only the candidate that carries the id from the server's ready message, c1, may reach the
  // connection.
  for (const connectionId of ['another', 'c1']) {
    socket.receive({ type: 'ice-candidate', connectionId, channel: 'team', ...candidate });
  }
  await openChannels();
  expect(connection.candidates).toEqual([candidate]);

  await authenticate();
  expect(await connected).toEqual({ commandId: 'connect', ok: true });
  expect(updates.map(({ state }) => state)).toEqual(['connecting', 'online']);

  // The same host again: nothing new is opened.
  expect(await connect()).toMatchObject({ ok: true });
  expect(network.sockets).toHaveLength(1);
  await peer.dispose();
  expect(vi.getTimerCount()).toBe(0);
});

const refusal = (code: string) => ({ type: 'error', code, message: 'No.' });

test.each([
  ['the server refuses', refusal('host_busy'), 'error.remote.hostBusy', 'signal/host_busy'],
  ['for an unknown reason', refusal('new_code'), 'error.remote.signalRefused', 'signal/new_code'],
  [
    'the host hangs up',
    { type: 'disconnect', connectionId: 'c1' },
    'error.remote.desktopOffline',
    'signal/disconnect',
  ],
] as const)(
  'a connect fails when %s, and keeps its session',
  async (_, message, key, reference) => {
    const { network, updates, ended, getBootstrap, connect, reachServer } = startPeer();
    const connected = connect();
    await reachServer();
    network.socket.receive(message);
    expect(await connected).toMatchObject({ ok: false, error: sourceText(key), reference });
    // The update skipped here is 'connecting'; the failure itself is reported exactly once.
    expect(updates.slice(1)).toEqual([
      { hostId: 'host-1', state: 'offline', message: sourceText(key), reference },
    ]);
    expect(network.connection.isClosed).toBe(true);
    expect(vi.getTimerCount()).toBe(0);

    connect();
    await settle();
    // The third argument is the session that a connect would like to reuse. The failed attempt
    // kept its own, so the service was never asked to end it.
    expect(getBootstrap.mock.lastCall?.[2]).toBe('session-1');
    expect(ended).toEqual([]);
  },
);

test.each([
  [
    'an unreadable message',
    { type: 'ready' },
    'protocol_error',
    'Signal returned an invalid message.',
  ],
  [
    'a text that is no JSON, and that nobody may read,',
    'credential of ada',
    'protocol_error',
    'Signal returned an invalid message.',
  ],
  ['a revoked session', refusal('session_revoked'), 'session_revoked', 'No.'],
])('%s ends the session for good', async (_, message, code, text) => {
  const { network, updates, ended, connect, reachServer } = startPeer();
  const connected = connect();
  await reachServer();
  network.socket.receive(message);
  // For the unreadable messages the expected text is a fixed sentence, so nothing of what the
  // server sent shows up in the result or the update.
  expect(await connected).toMatchObject({ ok: false, error: text });
  expect(updates.at(-1)).toMatchObject({ state: 'offline', code, message: text });
  await settle();
  // Unlike after the failures above, the session is not kept for another try.
  expect(ended).toEqual(['session-1']);
});

test('the connect deadline names the stage that was reached', async () => {
  const stages: unknown[] = [];
  // Each round gets one step further before the 30 seconds run out: with 0 steps the signal server
  // is never reached, with 1 the connection is not up, with 2 the channels are not open, with 3
  // only the authentication is left.
  for (const steps of [0, 1, 2, 3]) {
    const world = startPeer();
    const connected = world.connect();
    if (steps > 0) await world.reachServer();
    if (steps > 1) world.network.connection.become('connected');
    if (steps > 2) await world.openChannels();
    await pass(30_000);
    stages.push(await connected);
  }
  expect(stages).toMatchObject(
    ['signal', 'ice', 'channels', 'auth'].map((stage) => ({
      ok: false,
      reference: `timeout/connect/${stage}`,
    })),
  );
});

test.each([
  ['the socket cannot be opened', 'openSocket'],
  ['the connection cannot be created', 'createConnection'],
] as const)('a connect fails when %s, and the next one works', async (_, step) => {
  const { network, connect, reachServer, openChannels, authenticate } = startPeer();
  // Throws a single time; the second connect gets the real method of the scripted network again.
  vi.spyOn(network, step).mockImplementationOnce(() => {
    throw new Error('Out of memory.');
  });
  const failed = connect();
  await settle();
  // A connection is created only once the server has been reached, so this case has to get that
  // far to fail. The socket case has failed before.
  if (step === 'createConnection') await reachServer();
  expect(await failed).toMatchObject({ ok: false, error: 'Out of memory.' });
  expect(vi.getTimerCount()).toBe(0);

  const connected = connect();
  await reachServer();
  await openChannels();
  await authenticate();
  expect(await connected).toMatchObject({ ok: true });
});

/** Lets the next connect wait for its session until the test gives it one. */
function holdBootstrap(getBootstrap: ReturnType<typeof startPeer>['getBootstrap']) {
  // The promise below runs its function at once, so this placeholder has been replaced before
  // holdBootstrap returns.
  let give = (_: PeerBootstrap): void => {};
  getBootstrap.mockReturnValueOnce(
    new Promise((resolve) => {
      give = resolve;
    }),
  );
  return (sessionId: string) =>
    give({ sessionId, ticket: 'late', signalUrl: 'wss://signal.example' });
}

test('a connect to another host replaces the first, and only the last one reports', async () => {
  const { network, updates, ended, getBootstrap, connect, reachServer } = startPeer();
  const answer = holdBootstrap(getBootstrap);
  const first = connect();
  await settle();
  // The scripted key is made from the length of the id, 13 here and 6 for 'host-1', so the two
  // hosts also have different keys.
  const second = connect(new ScriptedHost('host-number-2'));
  await reachServer();
  // The session arrives when its connect has already been replaced. No connection will use it, so
  // it has to be ended at once.
  answer('late');
  expect(await first).toMatchObject({ error: sourceText('error.remote.connectionReplaced') });
  expect(ended).toEqual(['late']);

  // Goes back to the first host and replaces the second connect, whose session-1 is of no use
  // there and is ended too.
  connect();
  expect(await second).toMatchObject({ error: sourceText('error.remote.serverDisconnected') });
  await settle();
  expect(ended).toEqual(['late', 'session-1']);
  expect(network.connection.isClosed).toBe(true);
  // Three connects, three times 'connecting': a replaced attempt reports no 'offline', which would
  // otherwise cover the state of its successor.
  expect(updates.map(({ state }) => state)).toEqual(['connecting', 'connecting', 'connecting']);
});

test('a session that two connects were offered is not ended under the later one', async () => {
  const { network, ended, getBootstrap, connect, reachServer } = startPeer();
  const failed = connect();
  await reachServer();
  // The lost socket fails this connect, but session-1 stays for the next one.
  network.socket.drop(1006);
  await failed;
  const answer = holdBootstrap(getBootstrap);
  const replaced = connect();
  await settle();
  connect();
  await reachServer();
  expect(network.socket.sent[0]).toMatchObject({ token: 'ticket-of-session-1' });
  // The replaced connect is now given the very session that the later one is using. Ending it as a
  // late one would cut off the later connection, so ended has to stay empty.
  answer('session-1');
  expect(await replaced).toMatchObject({ error: sourceText('error.remote.connectionReplaced') });
  expect(ended).toEqual([]);
});

test('a session that the next connection took over is ended once, with that one', async () => {
  const { peer, network, ended, connect, reachServer, goOnline } = startPeer();
  await goOnline();
  // The connection is lost without a disconnect, so the next connect may take over session-1.
  network.connection.become('closed');
  connect();
  await reachServer();
  // Closes the connection and then releases the retained session. If the takeover had left
  // session-1 retained, this would end it a second time.
  await peer.execute({ id: 'd', type: 'disconnect' });
  expect(ended).toEqual(['session-1']);
});

test('what a closed connection still says or does changes nothing', async () => {
  const { network, callbacks, updates, steps, goOnline } = startPeer();
  const handed = vi.spyOn(callbacks, 'onTeamEvent');
  await goOnline();
  const { connection } = network;
  // Fetched while the connection is alive, because the test speaks through this channel after the
  // close.
  const events = connection.channel('events');
  // Losing one channel is enough to take the whole connection offline.
  connection.channel('rpc').onclose?.({});
  await settle();
  expect(updates).toMatchObject([{ state: 'offline' }]);
  // Emptied so that only steps taken after the close are counted below.
  steps.length = 0;

  const payload = { type: 'memories-changed', botId: 'mira' };
  events.receive({ type: 'event', sequence: 1, payload });
  connection.become('disconnected');
  events.onclose?.({});
  await settle();
  expect(handed).not.toHaveBeenCalled();
  // Still the one update from the close, no further step, and no timer started by the late
  // 'disconnected'.
  expect([updates.length, steps, vi.getTimerCount()]).toEqual([1, [], 0]);
});

test('a channel that the host has replaced may close', async () => {
  const { network, updates, goOnline } = startPeer();
  await goOnline();
  const { connection } = network;
  // Held here because a later channel('files') would still find this one: the lookup returns the
  // first match.
  const replaced = connection.channel('files');
  const channel = connection.createDataChannel(replaced.label);
  connection.ondatachannel?.({ channel });
  channel.open();
  // Another channel has taken its place by now, so this close must not count as the loss of the
  // connection.
  replaced.onclose?.({});
  await settle();
  expect(updates).toEqual([]);
});

test('a connect waits until the last session of its host has ended', async () => {
  const { peer, callbacks, getBootstrap, connect, goOnline } = startPeer();
  await goOnline();
  let end = (): void => {};
  // Keeps the session ending until the test calls end().
  callbacks.endSession = () => new Promise<void>((resolve) => (end = resolve));
  const disconnected = peer.execute({ id: 'd', type: 'disconnect' });
  connect();
  // Takes the place of the one before, which then asks for no session.
  connect();
  await settle();
  // This one call belongs to goOnline; both new connects are still waiting for the old session to
  // end.
  expect(getBootstrap).toHaveBeenCalledTimes(1);
  end();
  await settle();
  expect(await disconnected).toEqual({ commandId: 'd', ok: true });
  // One more and not two: of the two waiting connects only the last goes on to ask for a session.
  expect(getBootstrap).toHaveBeenCalledTimes(2);
});

test('an answer with another certificate ends an authenticated connection', async () => {
  for (const [fingerprints, isDropped] of [
    [[HOST_FINGERPRINT], false],
    [['CC:03'], true],
    // The last line would decide whom DTLS trusts.
    [[HOST_FINGERPRINT, 'CC:03'], true],
  ] as const) {
    // A dropped connection cannot serve the next case, so each gets a peer of its own.
    const { network, updates, goOnline } = startPeer();
    await goOnline();
    const sdp = sdpWith(...fingerprints);
    // In the third case the scripted connection reports only the first fingerprint, which is the
    // right one. The second can be noticed only in the text of the answer itself.
    network.socket.receive({ type: 'answer', connectionId: 'c1', channel: 'team', sdp });
    await settle();
    expect(network.connection.isClosed).toBe(isDropped);
    if (isDropped) {
      expect(updates[0]?.message).toBe(sourceText('error.remote.connectionDropped'));
    }
  }
});
