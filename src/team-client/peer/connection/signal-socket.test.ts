/*
 * Drives a whole scripted peer through losses, replacements and refusals of its signal socket, and
 * checks what it opens, sends and reports. `startPeer` gives the fake network and the recorded
 * steps and updates; `settle` lets pending work finish and `pass` moves the clock. Tests with
 * `goOnline` begin with an authenticated connection, where a lost socket stays hidden from the
 * user; those with `connect` begin with a pending one, where reports and the connect deadline
 * matter. Where `settle` is left out between two steps, the overlap is often the point of the
 * test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { pass, settle, startPeer } from '../testing/scripted-peer';

afterEach(() => {
  vi.useRealTimers();
});

/** A ticket that says that its host may move to another server. */
const MOVING_TICKET = `head.${btoa(JSON.stringify({ signal: 'eu' }))}.signature`;

test('an authenticated connection opens its socket again, later each time', async () => {
  // Zero gives the shortest delay of each step, which makes the expected numbers exact.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const { network, steps, goOnline } = startPeer();
  await goOnline();
  const delays: number[] = [];
  for (let round = 0; round < 8; round++) {
    network.socket.drop(1006);
    await settle();
    const delay = Number(steps.at(-1)?.match(/^signal-retry: in (\d+) ms$/)?.[1]);
    delays.push(delay);
    // One millisecond short of the delay there is still no new socket; the last millisecond opens
    // it.
    await pass(delay - 1);
    expect(network.sockets).toHaveLength(round + 1);
    await pass(1);
    expect(network.sockets).toHaveLength(round + 2);
  }
  // The first step is 500 + 3500 × 0. Later ones are half of 500 × 2^step, so step 1 gives 500 and
  // step 5 gives 8000. Step 6 would be 32,000, is capped at 30,000 and halved to 15,000.
  expect(delays).toEqual([500, 500, 1000, 2000, 4000, 8000, 15_000, 15_000]);

  network.socket.accept();
  expect(network.socket.sent).toMatchObject([{ type: 'hello', token: 'resume' }]);
  // An answer from the server sets the backoff to its first step again, so the next loss waits 500
  // ms and not 15 seconds.
  network.socket.ready();
  await settle();
  network.socket.drop(1006);
  await settle();
  expect(steps.at(-1)).toBe('signal-retry: in 500 ms');
});

test('a socket that cannot even be opened is tried again', async () => {
  const { network, updates, goOnline } = startPeer();
  await goOnline();
  network.socketFailure = new Error('No socket.');
  network.socket.drop(1006);
  await pass(60_000);
  expect(network.sockets).toHaveLength(1);
  network.socketFailure = null;
  // The backoff is capped at 30 seconds, so this is long enough for the next try whatever the
  // random part was.
  await pass(30_000);
  expect(network.sockets).toHaveLength(2);
  expect(updates).toEqual([]);
});

test('what a replaced socket still says or does changes nothing', async () => {
  const { peer, network, updates, goOnline } = startPeer();
  await goOnline();
  const [old] = network.sockets;
  const { configuration } = network.connection;
  // Still being handled when the socket is replaced.
  old?.ready({ connectionId: null, iceServers: [{ urls: 'turn:stale.example' }] });
  peer.networkRestored();
  await settle();
  // The same object as before shows that the stale relay servers were not applied: the replacement
  // came while `ready` was waiting for statistics.
  expect(network.connection.configuration).toBe(configuration);
  const { socket } = network;
  expect(socket).not.toBe(old);
  old?.receive({ type: 'error', code: 'session_revoked', message: 'Over.' });
  // From the current socket, code 1008 would hold back new sockets for a minute. From a replaced
  // one it is ignored.
  old?.drop(1008);
  await settle();
  socket.accept();
  socket.ready({ resumeToken: 'second' });
  await settle();
  // The renewal itself asks for one ICE restart, which is made when the new server is ready.
  expect(network.connection.restarts).toBe(1);
  expect(socket.sent.map(({ type }) => type)).toEqual(['hello', 'offer']);
  expect(network.sockets).toHaveLength(2);
  expect(updates).toEqual([]);
});

test('a socket that opens although it was closed meanwhile is closed again', async () => {
  const { peer, network, goOnline } = startPeer();
  await goOnline();
  const given: typeof network.sockets = [];
  // The two ways to give up reach the two halves of the check on opening: a renewal leaves the
  // peer current but replaces its socket, and a disposal ends the peer.
  for (const giveUp of [peer.networkRestored, peer.dispose]) {
    peer.networkRestored();
    await settle();
    const { socket } = network;
    given.push(socket);
    // The first close does nothing, as on a platform that cannot close a socket while it opens.
    // The second one, made when the socket opens, is real.
    vi.spyOn(socket, 'close').mockReturnValueOnce();
    giveUp();
    await settle();
    socket.accept();
    await settle();
  }
  // State 3 is closed, and the empty list shows that no hello went out.
  expect(given.map(({ readyState, sent }) => [readyState, sent])).toEqual([
    [3, []],
    [3, []],
  ]);
});

test('an offer that loses its socket is made again on the next one', async () => {
  const { peer, network, updates, goOnline } = startPeer();
  await goOnline();
  // Nothing settles between the rounds, so the second renewal takes the socket away while the
  // first `ready` is still being worked on. It asks for a restart anew, and the offer goes out on
  // the last socket.
  for (let renewed = 0; renewed < 2; renewed++) {
    peer.networkRestored();
    network.socket.accept();
    network.socket.ready();
  }
  await settle();
  expect(network.sockets.slice(1).map(({ sent }) => sent.map(({ type }) => type))).toEqual([
    ['hello'],
    ['hello', 'offer'],
  ]);
  expect(updates).toEqual([]);
});

test.each([
  ['an error message', true],
  ['a close for violating the policy', false],
])('too many sockets are told by %s: no other is opened for a minute', async (_, byMessage) => {
  const { network, updates, connect } = startPeer();
  const connected = connect();
  await settle();
  network.socket.accept();
  if (byMessage) {
    network.socket.receive({ type: 'error', code: 'rate_limited', message: 'Slow down.' });
    await settle();
    expect(updates.at(-1)).toEqual({
      hostId: 'host-1',
      state: 'connecting',
      message: sourceText('error.remote.signalRateLimited', { seconds: 60 }),
      reference: 'signal/rate_limited',
    });
  } else {
    network.socket.drop(1008);
  }
  // The hold outweighs the first backoff step, which is at most 4 seconds.
  await pass(59_999);
  expect(network.sockets).toHaveLength(1);
  await pass(1);
  expect(network.sockets).toHaveLength(2);
  // The new socket has the whole time to connect.
  await pass(29_999);
  // The deadline was stopped during the hold and armed again with the new socket. The connect
  // therefore fails by this close and not by running out of time.
  network.socket.drop(4000);
  expect(await connected).toMatchObject({ ok: false, reference: 'signal/close/4000' });
});

test('a connect waits for an absent host, and follows it to another server', async () => {
  const {
    network,
    updates,
    steps,
    getBootstrap,
    connect,
    reachServer,
    openChannels,
    authenticate,
  } = startPeer();
  const connected = connect();
  await settle();
  network.socket.accept();
  network.socket.receive({ type: 'host-waiting', resumeToken: 'waiting' });
  await settle();
  expect(updates.at(-1)).toMatchObject({ state: 'connecting', hostOffline: true });

  await pass(10_000);
  expect(getBootstrap).toHaveBeenCalledTimes(2);
  expect(getBootstrap.mock.lastCall?.[2]).toBe('session-1');
  // No news for a minute: a new socket, by way of a new ticket.
  getBootstrap.mockResolvedValueOnce({
    sessionId: 'session-1',
    ticket: 'moved',
    signalUrl: 'wss://elsewhere.example',
  });
  // The ticket renewal at 10 seconds restarted the wait and doubled its period to 20 seconds. When
  // the socket is renewed at 60 seconds, 50 have passed, so a new ticket is fetched before a
  // socket is opened.
  await pass(50_000);
  expect(getBootstrap).toHaveBeenCalledTimes(3);
  expect(network.socket.url).toBe('wss://elsewhere.example');
  expect(steps).toContain('signal-moved: host waiting');

  await reachServer();
  // The resume token belonged to the old server and was cleared by the move, so the hello carries
  // the new ticket.
  expect(network.socket.sent[0]).toMatchObject({ token: 'moved' });
  await pass(29_000);
  await openChannels();
  await authenticate();
  expect(await connected).toMatchObject({ ok: true });
});

test('a host that is waited for stays absent when there were too many sockets', async () => {
  const { network, updates, connect } = startPeer();
  connect();
  await settle();
  network.socket.accept();
  network.socket.receive({ type: 'host-waiting', resumeToken: 'waiting' });
  network.socket.receive({ type: 'error', code: 'rate_limited', message: 'Slow down.' });
  await pass(60_000);
  network.socket.accept();
  network.socket.receive({ type: 'host-waiting', resumeToken: 'waiting' });
  await settle();
  expect(network.sockets).toHaveLength(2);
  // The second `host-waiting` is not reported again. The last update is still the one about too
  // many sockets, so that one has to carry `hostOffline` itself.
  expect(updates.at(-1)).toMatchObject({ state: 'connecting', hostOffline: true });
});

test('a ticket that is being renewed is not asked for a second time', async () => {
  const { network, getBootstrap, connect } = startPeer();
  connect();
  await settle();
  network.socket.accept();
  network.socket.receive({ type: 'host-waiting', resumeToken: 'waiting' });
  await settle();
  getBootstrap.mockReturnValueOnce(new Promise(() => {}));
  // The ticket is due after ten seconds, and once more with a new socket after a minute.
  await pass(60_000);
  // The first call is the connect's own and the second is the renewal at ten seconds, which never
  // returns. The one due at a minute finds it pending and does nothing.
  expect(getBootstrap).toHaveBeenCalledTimes(2);
});

test('a server that falls silent while a connect waits for its host is asked again', async () => {
  const { network, connect } = startPeer();
  connect();
  await settle();
  network.socket.accept();
  network.socket.receive({ type: 'host-waiting', resumeToken: 'waiting' });
  await settle();
  network.socket.drop(1006);
  await pass(4000);
  // Neither this socket nor the next one hears a word.
  for (const sockets of [2, 3, 4]) {
    expect(network.sockets).toHaveLength(sockets);
    // Opening a socket during a host wait starts the one-minute timer by itself, so silence after
    // the hello is enough to renew it.
    network.socket.accept();
    await pass(60_000);
  }
});

test('a server that never answers is left when the ticket names another', async () => {
  const { network, getBootstrap, goOnline } = startPeer();
  getBootstrap.mockResolvedValueOnce({
    sessionId: 'session-1',
    ticket: MOVING_TICKET,
    signalUrl: 'wss://signal.example',
  });
  await goOnline();
  // This socket had been answered, so its loss does not count as a failed open. The next two
  // losses do, and the second reaches the limit that asks for a new ticket.
  network.socket.drop(1006);
  await pass(4000);
  network.socket.drop(1006);
  await pass(4000);
  expect(getBootstrap).toHaveBeenCalledTimes(1);
  getBootstrap.mockResolvedValueOnce({
    sessionId: 'session-1',
    ticket: MOVING_TICKET,
    signalUrl: 'wss://elsewhere.example',
  });
  network.socket.drop(1006);
  await pass(4000);
  expect(network.socket.url).toBe('wss://elsewhere.example');
});

test('relay credentials are renewed in time, and restart only a path that needs them', async () => {
  const { network, goOnline } = startPeer();
  await goOnline();
  const { socket, connection } = network;
  const direct = { id: 'l', type: 'local-candidate', candidateType: 'host', protocol: 'udp' };
  const relay = { ...direct, candidateType: 'relay' };
  const pair = {
    type: 'candidate-pair',
    state: 'succeeded',
    nominated: true,
    localCandidateId: 'l',
    remoteCandidateId: 'r',
  };
  // The restart counts are totals over both rounds: the direct path adds none, the relayed path
  // adds one.
  for (const [local, restarts] of [
    [direct, 0],
    [relay, 1],
  ] as const) {
    connection.statistics = new Map<string, Record<string, unknown>>([
      ['p', pair],
      ['l', local],
      ['r', direct],
    ]);
    await pass(2_700_000);
    expect(socket.sent.at(-1)).toEqual({ type: 'turn-refresh', version: 1, connectionId: null });
    const iceServers = [{ urls: 'turn:new.example' }];
    // A null connection id marks the reply as a refresh. Both rounds take over the new servers,
    // whether or not ICE restarts.
    socket.ready({ connectionId: null, iceServers });
    await settle();
    expect(connection.configuration.iceServers).toEqual(iceServers);
    expect(connection.restarts).toBe(restarts);
  }
});
