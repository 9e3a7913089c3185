/*
 * Tests links to a host from the first connection to the end, against a scripted network.
 * `authenticate` brings a connection so far that the link asks `GET /v1/compatibility`,
 * `acceptHost` answers that, and the link is online; `goOnline` goes the whole way, after which
 * `phases` starts with online. Going by the expectations, `asked` lists what was sent on the
 * current connection and not yet answered through `answer`, so a request that is sent again shows
 * up there. Time moves with `pass`, while `settle` lets what is under way finish.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { fileSourceFromBytes } from '../files/file-source';
import { RemotePeerError } from '../peer/remote-peer-error';
import { pass, settle } from '../peer/testing/scripted-peer';
import { startLinks } from './testing/scripted-links';

beforeEach(() => {
  // Random parts of a waiting time would shift the exact moments that tests check, such as 4999 ms
  // and 1 ms more.
  vi.spyOn(Math, 'random').mockReturnValue(0);
});

afterEach(() => {
  vi.useRealTimers();
});

test('a link sends requests once the host has said what it speaks', async () => {
  const links = startLinks();
  const { manager, host, phases, lines, asked, answer } = links;
  manager.connect(host);
  const read = links.readAgents();
  expect(manager.status(host.hostId).message).toBe('It is connecting.');
  await links.authenticate();
  expect(asked()).toEqual(['GET /v1/compatibility']);
  await links.acceptHost();
  expect(phases).toEqual(['connecting', 'online']);
  // The host offers protocols 1 to 9, and the status gives its highest.
  expect(manager.status(host.hostId)).toMatchObject({
    message: null,
    reference: null,
    protocolVersion: 9,
    capabilities: ['browser-control'],
  });
  expect(lines).toContain(
    'host-1 host Vosel Bot 1.2.3, protocol 1-9, capabilities: browser-control',
  );
  await answer('GET /v1/agents', []);
  expect(await read).toEqual([]);
});

test('a lost connection repeats reads on the next one, and never a write', async () => {
  const links = startLinks();
  const { manager, network, host, phases, asked, answer } = links;
  await links.goOnline();
  const resync = vi.fn();
  manager.subscribeEvents(host.hostId, () => {}, resync);
  const read = links.readAgents();
  const write = links.deleteAgent();
  await settle();
  expect(asked()).toHaveLength(2);
  network.connection.channel('rpc').onclose?.({});
  // The host may have carried out the write before the connection broke, so a repeat could do it
  // twice. The caller gets the error, while the read goes on waiting.
  await expect(write).rejects.toMatchObject({ code: 'disconnected', retryable: true });
  expect(phases).toEqual(['online', 'reconnecting']);

  await links.authenticate();
  // Events may have been missed in between, so the subscriber is told once to read anew, already
  // before the host has answered about compatibility.
  expect(resync).toHaveBeenCalledOnce();
  await links.acceptHost();
  expect(phases).toEqual(['online', 'reconnecting', 'online']);
  expect(asked()).toEqual(['GET /v1/agents']);
  await answer('GET /v1/agents', []);
  expect(await read).toEqual([]);
});

test('a read that times out has the link checked, and fails when it is the only one to', async () => {
  const links = startLinks();
  const { phases, asked } = links;
  await links.goOnline();
  const failure = links.readAgents().catch((error) => error);
  // Each round lets the read wait for 15 s without an answer. The check of the link and the write
  // are answered, which shows that the link itself works, so the read is sent again up to the
  // fourth time and then fails.
  for (let run = 1; run <= 4; run++) {
    await settle();
    expect(asked()).toEqual(Array(run).fill('GET /v1/agents'));
    await pass(15_000);
    // Made during the check, the write waits: the last thing sent is still the question about
    // compatibility.
    const write = links.deleteAgent();
    expect(asked().at(-1)).toBe('GET /v1/compatibility');
    await links.acceptHost();
    await links.answer('DELETE /v1/agents/a1', {});
    await write;
  }
  expect(await failure).toMatchObject({ code: 'timeout' });
  expect(asked()).toHaveLength(4);
  expect(phases).toEqual(['online']);
});

test('a read at which the host falls over is sent five times in a row', async () => {
  const links = startLinks();
  const { network, asked } = links;
  await links.goOnline();
  const failure = links.readAgents().catch((error) => error);
  // Losses within 10 s count in a row, and the fifth ends the read. Four are followed by one after
  // 10,001 ms, which starts the count anew; then come four more, and the one at exactly 10,000 ms
  // still counts as the fifth.
  const lifetimes = [0, 0, 0, 0, 10_001, 0, 0, 0, 0, 10_000];
  for (const lifetime of lifetimes) {
    await settle();
    expect(asked()).toEqual(['GET /v1/agents']);
    await pass(lifetime);
    network.connection.channel('rpc').onclose?.({});
    await links.authenticate();
    await links.acceptHost();
  }
  expect(asked()).toEqual([]);
  expect(await failure).toMatchObject({ code: 'disconnected', retryable: true });
});

test('a file that arrives damaged fails its request, which is not sent again', async () => {
  const links = startLinks();
  const { manager, network, host, asked } = links;
  await links.goOnline();
  const download = {
    open: async () => {},
    write: async () => {},
    complete: async () => 'file:///log.txt',
    abort: async () => {},
  };
  const failure = manager
    .request(host.hostId, 'GET', '/v1/agents/a1/avatar', (body) => body, { download })
    .catch((error) => error);
  await settle();
  const { connection } = network;
  const requestId = connection.channel('rpc').frames().at(-1)?.requestId;
  const file = { transferId: 't1' };
  const result = { status: 200, body: null, file };
  connection.channel('rpc').receive({ type: 'response', requestId, result });
  // Zero bytes have another SHA-256 than this one, so the file fails its check when it is
  // complete.
  const about = { name: 'log.txt', mimeType: 'text/plain', size: 0, sha256: 'a'.repeat(64) };
  connection.channel('files').receive({ type: 'file-open', ...file, ...about });
  connection.channel('files').receive({ type: 'file-complete', ...file });
  await settle();
  expect(connection.isClosed).toBe(true);
  await links.authenticate();
  await links.acceptHost();
  // Other reads are sent again on a new connection; this list stays empty because the damaged file
  // has ended the request.
  expect(asked()).toEqual([]);
  const message = sourceText('error.remote.downloadDamaged');
  expect(await failure).toMatchObject({ code: 'file', message });
});

test('a file waits for the one before it, and one that is given up meanwhile stops nothing', async () => {
  const links = startLinks();
  const { manager, network, host } = links;
  await links.goOnline();
  const files = network.connection.channel('files');
  const opened = () =>
    files.frames().flatMap(({ type, name }) => (type === 'file-open' ? name : []));
  const send = (name: string, signal?: AbortSignal) => {
    const upload = fileSourceFromBytes(name, 'text/plain', new Uint8Array(0), 'a'.repeat(64));
    return manager
      .request(host.hostId, 'POST', '/v1/attachments', () => name, { upload, signal })
      .catch((error) => `${name}: ${error}`);
  };
  const accept = async () => {
    // The files are empty, so 0 bytes received already acknowledges the whole file.
    files.receive({
      type: 'file-ack',
      transferId: files.frames().at(-1)?.transferId,
      receivedThrough: 0,
    });
    await settle();
  };
  const first = send('first');
  const givenUp = new AbortController();
  const second = send('second', givenUp.signal);
  const third = send('third');
  await settle();
  // The second upload leaves while it waits behind the first. Were its place kept, the third would
  // be stuck behind it.
  givenUp.abort();
  await pass(250);
  expect(await second).toMatch('second: ');
  expect(opened()).toEqual(['first']);
  await accept();
  await links.answer('POST /v1/attachments', null, 204);
  expect(await first).toBe('first');
  await pass(250);
  expect(opened()).toEqual(['first', 'third']);
  await accept();
  await links.answer('POST /v1/attachments', null, 204);
  expect(await third).toBe('third');
});

test.each([
  ['desktop_offline', 'host/desktop_offline'],
  ['desktop.offline', 'host/error'],
])(
  'trouble of the host itself, in the words for a lost connection, ends the read: %s',
  async (code, reference) => {
    const links = startLinks();
    const { network, asked } = links;
    await links.goOnline();
    const failure = links.readAgents().catch((error) => error);
    const rpc = network.connection.channel('rpc');
    const requestId = rpc.frames().at(-1)?.requestId;
    const message = sourceText('error.remote.desktopOffline');
    const error = { code, message, retryable: true };
    // The error comes inside a response, so the host did answer. Although its words and
    // `retryable` match those of a lost connection, it isn't one, and the read isn't repeated.
    rpc.receive({ type: 'response', requestId, error });
    await settle();
    expect(asked()).toEqual(['GET /v1/agents']);
    expect(await failure).toMatchObject({ code: 'decode', message, reference });
  },
);

test('reads made together share an answer; one made after a write gets its own', async () => {
  const links = startLinks();
  const { asked, answer } = links;
  await links.goOnline();
  const reads = [links.readAgents(), links.readAgents()];
  await settle();
  expect(asked()).toEqual(['GET /v1/agents']);
  const write = links.deleteAgent();
  // The read that is under way may show the state before the write, so this one is sent on its own
  // although the write has no answer yet.
  reads.push(links.readAgents());
  await settle();
  expect(asked()).toEqual(['GET /v1/agents', 'DELETE /v1/agents/a1', 'GET /v1/agents']);
  await answer('DELETE /v1/agents/a1', {});
  await write;
  // The read before this one was sent while the write was under way and may have missed it too,
  // hence a third request for four reads.
  reads.push(links.readAgents());
  await settle();
  for (let sent = 0; sent < 3; sent++) await answer('GET /v1/agents', []);
  expect(await Promise.all(reads)).toEqual([[], [], [], []]);
});

test('a read that an event calls for does not get an answer from before the event', async () => {
  const links = startLinks();
  const { manager, network, host, asked, answer } = links;
  await links.goOnline();
  const before = links.readAgents();
  let after: Promise<unknown> | undefined;
  manager.subscribeEvents(host.hostId, () => {
    // The read is made inside the listener, so sharing with the running read must have ended
    // before listeners are called.
    after = links.readAgents();
  });
  const event = { type: 'routines-changed', botId: 'a1' };
  network.connection.channel('events').receive({ type: 'event', sequence: 1, payload: event });
  await settle();
  expect(asked()).toEqual(['GET /v1/agents', 'GET /v1/agents']);
  for (let sent = 0; sent < 2; sent++) await answer('GET /v1/agents', []);
  expect(await Promise.all([before, after])).toEqual([[], []]);
});

type Links = ReturnType<typeof startLinks>;

test.each<[string, (links: Links) => Promise<void>]>([
  [
    'speaks only newer protocols',
    async ({ authenticate, answer }) => {
      await authenticate();
      // A range of 4 to 9 is refused while 1 to 9 is accepted in the first test, so the app speaks
      // nothing above 3.
      const protocol = { minimum: 4, maximum: 9 };
      await answer('GET /v1/compatibility', { appVersion: '9', protocol, capabilities: [] });
    },
  ],
  [
    'turns the user away',
    async ({ authenticate, answer }) => {
      await authenticate();
      await answer('GET /v1/compatibility', {}, 403);
    },
  ],
  [
    'has ended the session',
    async ({ network }) => {
      await settle();
      network.socket.accept();
      network.socket.receive({ type: 'error', code: 'session_revoked', message: 'Revoked.' });
      await settle();
    },
  ],
])('a link is given up when the host %s', async (_, refuse) => {
  const links = startLinks();
  const { manager, host, getBootstrap } = links;
  manager.connect(host);
  const waiting = links.readAgents().catch((error) => error);
  await refuse(links);
  const { phase, message, reference } = manager.status(host.hostId);
  expect(phase).toBe('failed');
  // The read that waited fails with the same words as the status, and a later one is refused too
  // instead of waiting for a connection that won't come.
  expect(await waiting).toMatchObject({ code: 'disconnected', message, reference });
  await expect(links.readAgents()).rejects.toMatchObject({ code: 'disconnected', message });

  // A return to the foreground and a network that comes back can set off a new attempt. Here a
  // second bootstrap would show that the link had not really given up.
  manager.setForeground(false);
  await pass(200_000);
  manager.setForeground(true);
  links.tellNetwork({ isConnected: false });
  links.tellNetwork({ isConnected: true });
  await pass(60_000);
  expect(getBootstrap).toHaveBeenCalledOnce();
  expect(manager.status(host.hostId).phase).toBe('failed');
});

test('a host that needs a newer app does so after its next restart too', async () => {
  const links = startLinks();
  const { manager, network, host, phases } = links;
  manager.connect(host);
  await links.authenticate();
  const protocol = { minimum: 4, maximum: 9 };
  await links.answer('GET /v1/compatibility', { appVersion: '9', protocol, capabilities: [] });
  const refused = manager.status(host.hostId);
  // The loss of the connection must not replace the reason for the refusal or begin a recovery,
  // since the app would still be too old after it.
  network.connection.channel('rpc').onclose?.({});
  await pass(60_000);
  expect(manager.status(host.hostId)).toEqual(refused);
  expect(phases).toEqual(['connecting', 'failed']);
});

test('a host that fails for now is asked again', async () => {
  const links = startLinks();
  const { manager, host, answer, asked } = links;
  manager.connect(host);
  await links.authenticate();
  await answer('GET /v1/compatibility', {}, 500);
  expect(manager.status(host.hostId)).toMatchObject({
    phase: 'reconnecting',
    reference: 'http/500',
  });
  expect(asked()).toEqual([]);
  // The question is asked again within 2 s on the same connection, with no new authentication. A
  // 403 at this point would end the link.
  await pass(2000);
  await links.acceptHost();
  expect(manager.status(host.hostId).phase).toBe('online');
});

test('a short absence changes nothing to see, and reads go on after it', async () => {
  const links = startLinks();
  const { manager, phases, asked, answer } = links;
  await links.goOnline();
  const read = links.readAgents();
  await settle();
  manager.setForeground(false);
  await pass(20_000);
  manager.setForeground(true);
  await settle();
  // An absence of 20 s leaves the connection in place, and the return merely checks it, so no
  // authentication follows.
  expect(asked().at(-1)).toBe('GET /v1/compatibility');
  await links.acceptHost();
  await answer('GET /v1/agents', []);
  expect(await read).toEqual([]);
  await pass(10_000);
  expect(phases).toEqual(['online']);
});

test('after a long absence a link has five seconds to come back unnoticed', async () => {
  const links = startLinks();
  const { manager, phases, getBootstrap } = links;
  await links.goOnline();
  manager.setForeground(false);
  await pass(160_000);
  manager.setForeground(true);
  await settle();
  // After 160 s a new bootstrap is fetched on return. The phase shown stays online for 5000 ms and
  // changes at that moment, not at 4999.
  expect(getBootstrap).toHaveBeenCalledTimes(2);
  await pass(4999);
  expect(phases).toEqual(['online']);
  await pass(1);
  expect(phases).toEqual(['online', 'reconnecting']);
  await links.authenticate();
  await links.acceptHost();
  expect(phases).toEqual(['online', 'reconnecting', 'online']);
});

test.each([
  ['has failed', new Error('No socket.'), 1000],
  ['failed long ago', new Error('No socket.'), 600_000],
  ['was cut off', null, 1000],
])('a return begins a new cycle when the fourth attempt %s', async (_, socketFailure, awayMs) => {
  const { manager, host, network, lines } = startLinks();
  network.socketFailure = new Error('No socket.');
  manager.connect(host);
  await pass(13_000);
  // Three attempts have failed by now; the fourth falls into the next 2 s and meets the socket
  // failure of the row. With null it gets a socket and is still connecting when the app leaves.
  network.socketFailure = socketFailure;
  await pass(2000);
  manager.setForeground(false);
  await pass(awayMs);
  // Emptied in place, as the links go on writing to this array. The attempt 1 of the first connect
  // would otherwise satisfy the check.
  lines.length = 0;
  manager.setForeground(true);
  await settle();
  expect(lines).toContain('host-1 recovery connecting, attempt 1');
});

test.each([
  ['briefly', 5000],
  ['for long', 40_000],
])('a network that changed while the app was away %s has the paths renewed once', async (_, ms) => {
  const links = startLinks();
  const { manager, network } = links;
  links.tellNetwork({ type: 'wifi' });
  await links.goOnline();
  manager.setForeground(false);
  links.tellNetwork({ type: 'cellular' });
  await pass(ms);
  expect(network.sockets).toHaveLength(1);
  // Nothing is renewed while the app is away. The first return opens the second socket; the next
  // finds the change dealt with and must not open a third.
  for (const foreground of [true, false, true]) manager.setForeground(foreground);
  await settle();
  expect(network.sockets).toHaveLength(2);
});

test('a phone without a network is offline whatever else is true', async () => {
  const links = startLinks();
  const { manager, host, phases, asked } = links;
  await links.goOnline();
  links.tellNetwork({ isConnected: false });
  const read = links.readAgents();
  await settle();
  expect(asked()).toEqual([]);
  links.tellNetwork({ isConnected: true });
  await settle();
  expect(phases).toEqual(['online', 'offline', 'online']);
  manager.disconnect(host.hostId);
  await expect(read).rejects.toThrow(sourceText('error.remote.serverDisconnected'));
});

test('a session that ends while the app is away has the hosts read anew on return, once', async () => {
  const links = startLinks();
  const { manager, network, membershipChanged } = links;
  await links.goOnline();
  manager.setForeground(false);
  network.socket.receive({ type: 'error', code: 'session_revoked', message: 'Revoked.' });
  await settle();
  expect(membershipChanged).not.toHaveBeenCalled();
  // The news is kept until the app is back, and the second return does not repeat it.
  for (const foreground of [true, false, true]) manager.setForeground(foreground);
  expect(membershipChanged).toHaveBeenCalledOnce();
});

test.each([
  ['proves another identity', undefined, 1],
  ['is gone', 'http/404/host_not_found', 1],
  ['turns the account away', 'http/401/session_inactive', 1],
  ['cannot be reached for now', 'network/directory', 0],
])('the hosts are read anew when one %s', async (_, reference, times) => {
  const links = startLinks();
  const { manager, host, getBootstrap, membershipChanged } = links;
  // With a reference, the bootstrap itself fails once; without one it succeeds, and the host then
  // shows up with another session.
  if (reference) {
    getBootstrap.mockRejectedValueOnce(new RemotePeerError({ message: 'No.', reference }));
  }
  manager.connect(host);
  if (reference) await settle();
  else await links.authenticate('another session');
  expect(membershipChanged).toHaveBeenCalledTimes(times);
});

test('a host that stays gone is looked up once a minute', async () => {
  const { manager, host, getBootstrap, membershipChanged } = startLinks();
  const reference = 'http/404/host_not_found';
  getBootstrap.mockRejectedValue(new RemotePeerError({ message: 'No.', reference }));
  manager.connect(host);
  await pass(59_000);
  // Each of the five attempts finds the host gone, yet the hosts are read anew just once. The next
  // time comes when a minute is over, between 59 and 61 s.
  expect(getBootstrap).toHaveBeenCalledTimes(5);
  expect(membershipChanged).toHaveBeenCalledTimes(1);
  await pass(2000);
  expect(membershipChanged).toHaveBeenCalledTimes(2);
});

test.each<[string, (links: Links) => Promise<unknown>]>([
  ['connects', async () => {}],
  ['asks the host what it speaks', (links) => links.authenticate()],
  [
    'waits for its next attempt',
    async ({ network }) => {
      await settle();
      network.socket.accept();
      network.socket.receive({ type: 'error', code: 'host_busy', message: 'Busy.' });
    },
  ],
  [
    'returns to the foreground',
    async (links) => {
      await links.authenticate();
      await links.acceptHost();
      links.manager.setForeground(false);
      links.manager.setForeground(true);
      // Ending the link rejects this read; without the handler the run would report an unhandled
      // rejection.
      links.readAgents().catch(() => {});
    },
  ],
  [
    'holds work back after a return',
    async (links) => {
      await links.authenticate();
      await links.acceptHost();
      links.manager.setForeground(false);
      links.manager.setForeground(true);
      await settle();
      // With the check answered too, what is left is the time in which background work is held
      // back.
      await links.acceptHost();
    },
  ],
])('nothing is left of a link that ends while it %s', async (_, reach) => {
  const links = startLinks();
  const { manager, host, network, phases } = links;
  manager.connect(host);
  await reach(links);
  await settle();
  manager.disconnect(host.hostId);
  await settle();
  // A timer left behind could still act for a link that has ended.
  expect(vi.getTimerCount()).toBe(0);
  expect(network.connections.every(({ isClosed }) => isClosed)).toBe(true);
  expect(phases.at(-1)).toBe('idle');
});
