/*
 * Drives requests through a scripted peer and plays the host's side of the rpc and files channels.
 * The tests cover the wait for the host's protocol version, answers that fail one request against
 * those that end the connection, time limits, path measurement, and transfers in both directions.
 * `startRequests` supplies a peer that is online with an empty list of sent frames, along with
 * helpers to ask, to read the requests and to answer them. Where time matters, `pass` moves it
 * forward by an exact amount.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { teamCapabilitiesForProtocol } from '#/contracts/team-protocol/features/capabilities';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';
import { fileSourceFromBytes } from '../../files/file-source';
import type { PeerStatistics } from '../device/peer-platform';
import type { RemotePeerRequest } from '../remote-peer-types';
import { pass, settle, startPeer } from '../testing/scripted-peer';

afterEach(() => {
  vi.useRealTimers();
});

type RequestFrame = { requestId: string; payload: Record<string, unknown> };

const COMPATIBILITY = '/v1/compatibility';
const APPROVALS = '/v1/approvals/respond';
const DECISION = { requestId: 'approval', decision: 'accept' };
/**
 * The maximum of 9 is what the peer stores as the host's protocol once this body has been read.
 */
const SUPPORT = { appVersion: '1.0', protocol: { minimum: 1, maximum: 9 }, capabilities: [] };

/** A peer that is online, and what a host sees of its requests. */
async function startRequests(options: Parameters<typeof startPeer>[0] = {}) {
  // With `uiBlocksV2` on, no capability is filtered out, so requests can be compared directly with
  // `teamCapabilitiesForProtocol`. Options given by a test override it.
  const world = startPeer({ uiBlocksV2: true, ...options });
  await world.goOnline();
  const rpc = world.network.connection.channel('rpc');
  rpc.sent.length = 0;

  const ask = (method: string, path: string, members: Partial<RemotePeerRequest> = {}) =>
    world.peer.request({ method, path, body: {}, ...members });
  const requests = () => rpc.frames<RequestFrame>();
  // Answers the newest request unless another is given. The default is worked out at each call, so
  // it follows what has been sent by then.
  const answer = (result: object, request = requests().at(-1)) =>
    rpc.receive({ type: 'response', requestId: request?.requestId, result });
  return { ...world, rpc, ask, requests, answer };
}

test('requests wait until it is known what the host speaks, and are then written for it', async () => {
  const hostProtocols = new Map<string, number>();
  const { ask, requests, answer } = await startRequests({ hostProtocols });
  const support = ask('GET', COMPATIBILITY);
  // The protocol is unknown and a read of it is running, so this request is held back.
  const decided = ask('POST', APPROVALS, { body: DECISION });
  await settle();
  // An array has to match in length too, so this also shows that the decision has not been sent.
  expect(requests()).toMatchObject([
    { payload: { path: COMPATIBILITY, capabilities: teamCapabilitiesForProtocol(undefined) } },
  ]);

  answer({ status: 200, body: SUPPORT });
  expect(await support).toEqual({ ok: true, status: 200, body: SUPPORT });
  await settle();
  expect(hostProtocols.get('host-1')).toBe(9);
  const [, request] = requests();
  // The request is written only after the answer came, so it carries the capabilities for version
  // 9.
  expect(request).toEqual({
    version: 2,
    type: 'request',
    requestId: expect.stringMatching(/^[0-9a-f]{32}$/),
    operation: 'http.request',
    payload: {
      method: 'POST',
      path: APPROVALS,
      body: DECISION,
      capabilities: teamCapabilitiesForProtocol(9),
    },
  });
  // A 204 without a body reaches the caller as an empty object.
  answer({ status: 204, body: null });
  expect(await decided).toEqual({ ok: true, status: 204, body: {} });
});

/**
 * The same body fails the request under status 200 but is replaced by an empty object under status
 * 503.
 */
const UNREADABLE = { agents: 'many' };

test.each<[string, object, object]>([
  [
    'that cannot be read',
    { result: { status: 200, body: UNREADABLE } },
    { ok: false, error: expect.stringMatching(/^Invalid/) },
  ],
  [
    'that refuses in unknown words',
    { result: { status: 503, body: UNREADABLE } },
    { ok: true, status: 503, body: {} },
  ],
  ['without a status', { result: {} }, { error: 'The host returned an invalid response.' }],
  [
    'that is an error',
    { error: { code: 'not_found', message: 'Gone.', retryable: true, status: 404 } },
    { ok: false, error: 'Gone.', reference: 'host/404/not_found' },
  ],
])('an answer %s concerns its own request only', async (_, reply, result) => {
  const { network, rpc, ask, requests, answer } = await startRequests();
  // No compatibility read is running here, so both requests go out at once without waiting for a
  // protocol.
  const other = ask('GET', '/v1/agents');
  const asked = ask('GET', '/v1/agents');
  await settle();
  // Index 1 is the second request. The first stays pending and is answered afterwards, to show
  // that the connection still works.
  rpc.receive({ type: 'response', requestId: requests()[1]?.requestId, ...reply });
  expect(await asked).toMatchObject(result);
  expect(network.connection.isClosed).toBe(false);
  answer({ status: 204, body: null }, requests()[0]);
  expect(await other).toMatchObject({ ok: true });
});

// A null frame stands for a compatibility answer with an empty body. The protocol is learned
// outside the `try` in `handleResponse`, so its decoding error ends the connection and not just
// the request.
test.each([
  ['no frame', { type: 'request' }, 'Invalid Team protocol v2 RPC frame.'],
  ['an unreadable protocol', null, 'Invalid Team API compatibility response.'],
])('%s ends the connection', async (_, frame, message) => {
  const { rpc, updates, ask, answer } = await startRequests();
  const asked = ask('GET', COMPATIBILITY);
  await settle();
  if (frame === null) answer({ status: 200, body: {} });
  else rpc.receive(frame);
  // The caller learns only that the connection is gone, while the connection update carries the
  // actual cause.
  expect(await asked).toMatchObject({ error: sourceText('error.remote.serverDisconnected') });
  expect(updates).toMatchObject([{ state: 'offline', message }]);
});

test('a request has a time limit, and its late answer goes nowhere', async () => {
  const { network, ask, answer } = await startRequests();
  const late = ask('GET', '/v1/agents', { timeoutMs: 15_000 });
  // Has no limit of its own, so the default of 630,000 ms applies and it outlives the other
  // request.
  const patient = ask('POST', APPROVALS, { body: DECISION });
  await pass(15_000);
  expect(await late).toEqual({
    ok: false,
    error: sourceText('error.remote.desktopRequestTimeout'),
  });
  // The newest request is the approval, so this answers the one that is still waiting. A timeout
  // of an ordinary request leaves the connection open.
  answer({ status: 204, body: null });
  expect(await patient).toMatchObject({ ok: true });
  expect(network.connection.isClosed).toBe(false);
});

// The first row has a candidate pair whose sent bytes stay at 0 and is given up after 2000 ms. The
// second has no pair to measure and is given up after 10,000 ms, earlier than the 15,000 ms that
// the request allows.
test.each([
  ['that carries nothing', { p: 0 }, 2000, 'path-check: send-stalled'],
  ['that cannot be measured', {}, 10_000, null],
])('a path %s is given up with the first request on it', async (_, bytes, afterMs, step) => {
  const { network, steps, updates, ask } = await startRequests();
  const pair = { type: 'candidate-pair', state: 'succeeded', nominated: true, bytesSent: 0 };
  network.connection.statistics = new Map(Object.keys(bytes).map((id) => [id, pair]));
  const asked = ask('GET', COMPATIBILITY, { timeoutMs: 15_000 });
  const other = ask('GET', '/v1/agents');
  // Stopping one millisecond short pins the moment: nothing has happened at 1999 ms, and the
  // connection is offline at 2000 ms.
  await pass(afterMs - 1);
  expect(updates).toEqual([]);
  await pass(1);
  const error = sourceText('error.remote.desktopRequestTimeout');
  expect(await asked).toEqual({ ok: false, error });
  // This one was still waiting for the protocol, so only its failure is checked and not the text.
  expect(await other).toMatchObject({ ok: false });
  expect(updates).toMatchObject([{ state: 'offline', message: error }]);
  if (step !== null) expect(steps).toContain(step);
});

test('a slow host is not given up when the connection moves to a better path', async () => {
  const { network, updates, ask, answer } = await startRequests();
  const switchTo = (selectedCandidatePairId: string, bytesSent: Record<string, number>) => {
    const pairs = Object.entries(bytesSent).map(
      ([id, bytes]) => [id, { type: 'candidate-pair', bytesSent: bytes }] as const,
    );
    network.connection.statistics = new Map<string, Record<string, unknown>>([
      ['transport', { type: 'transport', selectedCandidatePairId }],
      ...pairs,
    ]);
  };
  // The first measurement sees 50,000 bytes on the relayed pair. `settle` lets it finish before
  // the path changes.
  switchTo('relayed', { relayed: 50_000 });
  const asked = ask('GET', COMPATIBILITY, { timeoutMs: 15_000 });
  await settle();
  // The selected pair now shows 20,000 bytes, less than before. That must not count as a path that
  // carries nothing.
  switchTo('direct', { relayed: 50_000, direct: 20_000 });
  await pass(5000);
  expect(updates).toEqual([]);
  answer({ status: 200, body: SUPPORT });
  expect(await asked).toMatchObject({ ok: true });
});

test.each<[string, (world: Awaited<ReturnType<typeof startRequests>>) => void, SourceKey]>([
  [
    'its connection closes',
    ({ network }) => network.connection.become('closed'),
    'error.remote.serverDisconnected',
  ],
  ['the app leaves', ({ peer }) => peer.setActive(false), 'error.remote.appInBackground'],
])('the first request ends when %s, also while the path is measured', async (_, happen, error) => {
  const world = await startRequests();
  // Keeps the statistics promise open, so the request is pending but its frame has not been sent.
  let measured = (_statistics: PeerStatistics): void => {};
  world.network.connection.getStats = () => new Promise((resolve) => (measured = resolve));
  const asked = world.ask('GET', COMPATIBILITY);
  await settle();
  happen(world);
  expect(await asked).toEqual({ ok: false, error: sourceText(error) });
  // The measurement ends after the request did. `send` then finds the entry no longer pending and
  // returns without sending, so no request frame is expected.
  measured(new Map());
  await settle();
  expect(world.requests()).toEqual([]);
});

test('an upload does not start on a connection that is closing', async () => {
  const { peer, network, ask, answer } = await startRequests();
  // Left open on purpose: while this read runs, the upload waits for the protocol.
  ask('GET', COMPATIBILITY);
  const upload = fileSourceFromBytes('a.txt', 'text/plain', new Uint8Array(1), 'a'.repeat(64));
  const asked = ask('POST', '/v1/attachments', { upload });
  await settle();
  // The upload waits for this answer, which ends with the connection's transfers.
  answer({ status: 200, body: null, file: { transferId: 'transfer' } });
  // Ends the read and so releases the upload at the moment the connection is closing.
  peer.execute({ id: 'disconnect', type: 'disconnect' });
  await settle();
  // If the upload hung, the string would win the race and the check would fail at once instead of
  // running into the test's time limit.
  expect(await Promise.race([asked, 'still waiting'])).toMatchObject({ ok: false });
  expect(network.connection.channel('files').sent).toEqual([]);
});

test('a read that finds the path down is made up for when the path is back', async () => {
  const { network, updates, ask } = await startRequests();
  // The peer still exists but is not online. A GET then fails at once and marks the peer for a
  // resync, which shows in the update after reconnecting.
  network.connection.become('disconnected');
  const offline = { ok: false, error: sourceText('error.remote.selectedServerOffline') };
  expect(await ask('GET', '/v1/agents')).toEqual(offline);
  network.connection.become('connected');
  await settle();
  expect(updates).toMatchObject([{ state: 'online', resync: true }]);
});

test('an upload goes before its request, and tells how much has left the phone', async () => {
  const { network, ask, requests, answer } = await startRequests();
  const files = network.connection.channel('files');
  const progress: number[][] = [];
  const upload = fileSourceFromBytes('a.txt', 'text/plain', new Uint8Array(1000), 'a'.repeat(64));
  const asked = ask('POST', '/v1/attachments', {
    upload,
    onUploadProgress: (...sent) => void progress.push(sent),
  });
  // The first frame opens the transfer. The contents follow once the host has acknowledged it.
  await vi.waitFor(() => expect(files.sent).toHaveLength(1));
  const [{ transferId } = {}] = files.frames();
  // With 1000 bytes queued and 600 still buffered, 400 have left the phone. At 250 buffered it is
  // 750, and the answer makes it 1000 whatever is still in the buffer.
  files.bufferedAmount = 600;
  files.receive({ type: 'file-ack', transferId, receivedThrough: 0 });
  await vi.waitFor(() => expect(requests()).toHaveLength(1));
  // The transfer id takes the place of the body.
  expect(requests()[0]?.payload).toMatchObject({
    body: null,
    bodyTransferId: transferId,
    contentType: 'text/plain',
  });
  files.bufferedAmount = 250;
  await pass(100);
  answer({ status: 204, body: null });
  expect(await asked).toMatchObject({ ok: true });
  expect(progress).toEqual([
    [400, 1000],
    [750, 1000],
    [1000, 1000],
  ]);
});

test('a file that the phone refuses fails its request at once, whichever comes first', async () => {
  const { network, ask, answer } = await startRequests();
  const files = network.connection.channel('files');
  // The file may open before or after the answer that names it, and both orders have to give the
  // same error. Each round uses its own transfer id.
  for (const isFileFirst of [true, false]) {
    const asked = ask('GET', '/v1/agents/mira/avatar');
    await settle();
    const transferId = `transfer-${isFileFirst}`;
    const open = {
      type: 'file-open',
      transferId,
      name: 'film.mov',
      mimeType: 'video/quicktime',
      size: 10 * 1024 * 1024 + 1,
      sha256: 'a'.repeat(64),
    };
    if (isFileFirst) files.receive(open);
    answer({ status: 200, body: null, file: { transferId } });
    if (!isFileFirst) files.receive(open);
    const error = sourceText('error.remote.downloadTooLarge');
    expect(await asked).toEqual({ ok: false, error });
    const reason = 'Attachments must be 10 MB or smaller. Download fewer files at once.';
    // The host is told to stop sending, and the connection stays open.
    expect(files.frames().at(-1)).toMatchObject({ type: 'file-cancel', transferId, reason });
  }
  expect(network.connection.isClosed).toBe(false);
});
