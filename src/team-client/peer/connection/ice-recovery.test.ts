/*
 * Plays lost, failed and closed paths against a scripted network and checks when ICE is restarted,
 * when the signal socket is renewed and when the peer is given up. Most tests first bring the peer
 * online, then change the connection state and move the clock by exact steps. The counts of
 * restarts, sockets, updates and timers show which recovery step ran.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { HOST_FINGERPRINT, sdpWith } from '../testing/scripted-network';
import { pass, settle, startPeer } from '../testing/scripted-peer';

afterEach(() => {
  vi.useRealTimers();
});

test('a lost path is restarted, then the signal renewed, then the connection given up', async () => {
  const { network, updates, steps, goOnline } = startPeer();
  await goOnline();
  const { connection } = network;
  connection.become('disconnected');
  // One millisecond short of the 2000 ms delay, so a path that comes back by itself costs no
  // restart.
  await pass(1999);
  expect(connection.restarts).toBe(0);
  await pass(1);
  expect(connection.restarts).toBe(1);
  await pass(7999);
  expect(network.sockets).toHaveLength(1);
  // The renewal is timed from the restart: 2000 + 8000 = 10000 ms after the loss.
  await pass(1);
  expect(network.sockets).toHaveLength(2);
  expect(updates).toEqual([]);
  // The grace time runs from the loss itself, not from the last step: 2000 + 8000 + 5000 = 15000
  // ms.
  await pass(5000);
  expect(updates).toEqual([
    {
      hostId: 'host-1',
      state: 'offline',
      message: sourceText('error.remote.iceDisconnected'),
      reference: 'webrtc/ice/disconnected',
    },
  ]);
  expect(steps).toContain('ice-recovery: in 2000 ms');
  expect(vi.getTimerCount()).toBe(0);
});

test('a path that failed is restarted at once, and a waiting connect succeeds with it', async () => {
  const { network, updates, connect, goOnline } = startPeer();
  await goOnline();
  const { connection } = network;
  connection.become('failed');
  // A failed path has a delay of 0 ms, but still goes through a timer, so the clock has to run
  // once.
  await pass(0);
  expect(connection.restarts).toBe(1);
  const connected = connect();
  connection.become('connected');
  expect(await connected).toMatchObject({ ok: true });
  await pass(20_000);
  expect(updates).toEqual([]);
});

test('a restart waits while a message of the signal server is being handled', async () => {
  const { network, goOnline } = startPeer();
  await goOnline();
  const { socket, connection } = network;
  let offers = 0;
  let most = 0;
  const createOffer = connection.createOffer.bind(connection);
  // Each offer stays open for 100 ms. Two restarts without a common lock would overlap here and
  // raise the highest count to 2.
  vi.spyOn(connection, 'createOffer').mockImplementation(async () => {
    offers += 1;
    most = Math.max(most, offers);
    await new Promise((resolve) => setTimeout(resolve, 100));
    offers -= 1;
    return createOffer();
  });
  socket.receive({ type: 'ice-restart', connectionId: 'c1', channel: 'team' });
  connection.become('failed');
  await pass(1000);
  // Both reasons got their restart, the host's message and the failed path, one after the other.
  expect(connection.restarts).toBe(2);
  expect(most).toBe(1);
});

test('an answer too many, when phone and host both looked for a new path, ends nothing', async () => {
  const { network, updates, goOnline } = startPeer();
  await goOnline();
  const { socket, connection } = network;
  const aboutPath = { connectionId: 'c1', channel: 'team' };
  const answer = { type: 'answer', ...aboutPath, sdp: sdpWith(HOST_FINGERPRINT) };
  let isOffered = false;
  // Together the two mocks act like a real stack: an answer is taken only while an offer is open,
  // and uses it up.
  vi.spyOn(connection, 'setLocalDescription').mockImplementation(async () => {
    isOffered = true;
  });
  vi.spyOn(connection, 'setRemoteDescription').mockImplementation(async () => {
    if (!isOffered) throw new Error('Called in wrong state: stable');
    isOffered = false;
  });
  connection.become('failed');
  await pass(0);
  socket.receive({ type: 'ice-restart', ...aboutPath });
  await settle();
  expect(connection.restarts).toBe(2);
  // Two offers left one open state. The first answer closes it; the second finds none awaited
  // while the path is still down, so it starts a third restart instead of reaching the stack,
  // which would throw.
  for (let answers = 0; answers < 2; answers++) socket.receive(answer);
  await settle();
  // The first answer was that to the older offer.
  expect(connection.restarts).toBe(3);
  socket.receive(answer);
  connection.become('connected');
  // Now the path is up, so the surplus answer is dropped without another restart.
  socket.receive(answer);
  await settle();
  expect(connection.restarts).toBe(3);
  expect(updates).toEqual([]);
});

test.each([
  ['failed', 'webrtc/ice/failed'],
  ['closed', 'webrtc/ice/closed'],
] as const)('before authentication, "%s" is the end', async (state, reference) => {
  const { network, connect, reachServer } = startPeer();
  const connected = connect();
  await reachServer();
  network.connection.become(state);
  expect(await connected).toMatchObject({ ok: false, reference });
});

test('in the background nothing is armed; the return looks after the path', async () => {
  const { peer, network, updates, goOnline } = startPeer();
  await goOnline();
  network.connection.become('disconnected');
  peer.setActive(false);
  network.connection.become('failed');
  network.socket.drop(1006);
  expect(vi.getTimerCount()).toBe(0);
  // Far beyond the grace time of 15 seconds, to show that no failure was left pending.
  await pass(100_000);
  peer.setActive(true);
  await pass(0);
  // Without a socket, the restart has to wait for a new one.
  network.socket.accept();
  network.socket.ready();
  await settle();
  expect(network.connection.restarts).toBe(1);
  network.connection.become('connected');
  expect(updates).toEqual([]);
});
