/*
 * Checks what a peer does with its connection, signal socket and open requests when the app leaves
 * and returns, or when the path breaks for a while. A scripted network stands in for the real one,
 * and time is moved by hand.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { pass, settle, startPeer } from './testing/scripted-peer';

afterEach(() => {
  vi.useRealTimers();
});

// The rows lie on both sides of the two limits, which are inclusive: 30,000 ms already opens a
// second socket, and 160,000 ms closes the connection without opening another.
test.each([
  ['briefly', 29_999, { sockets: 1, isClosed: false }],
  ['for half a minute', 30_000, { sockets: 2, isClosed: false }],
  ['for just under the limit', 159_999, { sockets: 2, isClosed: false }],
  ['too long', 160_000, { sockets: 1, isClosed: true }],
])('the app was away %s', async (_, ms, { sockets, isClosed }) => {
  const { peer, network, updates, ended, goOnline } = startPeer();
  await goOnline();
  peer.setActive(false);
  await pass(ms);
  peer.setActive(true);
  await settle();
  expect(network.sockets).toHaveLength(sockets);
  expect(network.connection.isClosed).toBe(isClosed);
  // The owner knows by itself how long the app was away, and may use the session again.
  expect(updates).toEqual([]);
  expect(ended).toEqual([]);
});

test('leaving the app cuts off reads only, and ends a connect', async () => {
  const { peer, goOnline } = startPeer();
  await goOnline();
  const read = peer.request({ method: 'GET', path: '/v1/agents', body: {} });
  const write = peer.request({ method: 'DELETE', path: '/v1/agents/a1', body: {} });
  await settle();
  // Rejects the waiting GET at once, while the DELETE stays open until `dispose` ends it.
  peer.setActive(false);
  const background = sourceText('error.remote.appInBackground');
  expect(await read).toEqual({ ok: false, error: background });
  await peer.dispose();
  expect(await write).toEqual({ ok: false, error: sourceText('error.remote.serverDisconnected') });

  const { peer: other, connect, reachServer } = startPeer();
  const connected = connect();
  await reachServer();
  // The host has not proved its identity yet, so the whole attempt fails and not just its
  // requests.
  other.setActive(false);
  expect(await connected).toMatchObject({ ok: false, error: background });
  // While the app is away, a new connect is refused before it starts.
  expect(await connect()).toMatchObject({ ok: false, error: background });
});

test('a read that was lost with the path is made up for when the path is back', async () => {
  const { peer, network, updates, goOnline } = startPeer();
  await goOnline();
  network.connection.become('disconnected');
  const read = await peer.request({ method: 'GET', path: '/v1/agents', body: {} });
  expect(read).toEqual({ ok: false, error: sourceText('error.remote.selectedServerOffline') });
  network.connection.become('connected');
  await settle();
  // The only update is the one at the return; its `resync` tells the owner that a read was lost.
  expect(updates).toEqual([{ hostId: 'host-1', state: 'online', message: null, resync: true }]);
});
