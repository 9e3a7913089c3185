import { expect, test, vi } from 'vitest';
import { type HttpFetch, supportLogUrl, withRequestLog } from './logged-fetch';
import { redactText } from './redact-text';
import {
  createSupportLog,
  formatSupportLogEntry,
  parseSupportLog,
  supportLog,
  supportLogValue,
} from './support-log';

const TOKEN = 'q3Vd0aXk9_TzYwB7-hLmN2pRsE4uFgCi8oJ5';

test.each([
  ['a bearer token', `Authorization: Bearer ${TOKEN}`],
  ['a bare token', `redeemed ${TOKEN}`],
  ['a token as JSON, cut off', `{"sessionToken":"${TOKEN.slice(0, 12)}`],
  ['a token in JSON inside JSON', `{\\"ticket\\":\\"${TOKEN.slice(0, 12)}\\"}`],
  ['a password with a quote', JSON.stringify({ password: `a"${TOKEN.slice(0, 5)}` })],
  ['a pairing link', `vosel-bot://connect?api=x&ticket=${TOKEN}`],
  ['a pairing link, cut off', `vosel-bot://connect?tick${TOKEN.slice(0, 5)}`],
  ['the query of a path', `/v1/search?q=${TOKEN.slice(0, 8)}`],
  ['a password in an address', `https://ada:${TOKEN.slice(0, 4)}@${TOKEN.slice(0, 8)}@a.example/b`],
  ['a key without its end', `-----BEGIN PRIVATE KEY-----\n${TOKEN}\n${TOKEN.slice(0, 9)}`],
  ['a token in small letters', `redeemed ${TOKEN.toLowerCase().replace(/[-_]/g, '')}`],
  ['the secret of a command', `deploy --token ${TOKEN.slice(0, 5)} --force`],
  [
    'the quoted secret of a command',
    `psql --db-password "${TOKEN.slice(0, 5)} ${TOKEN.slice(0, 5)}"`,
  ],
  ['a login that curl gets', `curl -u ada:${TOKEN.slice(0, 5)} https://a.example`],
  ['a secret of the environment', `AWS_SECRET_ACCESS_KEY=${TOKEN.slice(0, 5)} make`],
  ['a code of digits', 'code: 123456'],
  ['a code for signing in', '{"code":"Q3VDHLMN"}'],
])('%s is hidden', (_, text) => {
  const redacted = redactText(text);
  expect(redacted).toContain('[redacted]');
  expect(redacted).not.toMatch(/q3Vd|hLmN|123456/i);
  expect(redactText(redacted)).toBe(redacted);
});

test.each([
  'GET https://a.example/v1/agents/3f2b8c1a-5d4e-4f60-9a7b-1c2d3e4f5a6b -> 200 (12 ms)',
  'capabilities: marketplace-agent-template-publishing-v1 push-notifications-v1',
  'Code: signal/close/1006',
  'Dovik cannot read Screenshot_2026-01-05-12-30-45-123_Chrome.jpg. The file is damaged.',
  'Tokens used: 123456. Is that a lot?',
  'docker run -u 1000:1000 --password-stdin app --token',
])('stays as it is: %s', (text) => {
  expect(redactText(text)).toBe(text);
});

test('a message becomes one line of at most 600 characters', () => {
  const log = createSupportLog();
  log.add('info', 'app', 'a\n  b\r\n\nc\td');
  log.add('info', 'app', 'x'.repeat(600));
  log.add('info', 'app', 'x y'.repeat(300));
  expect(log.entries().map(({ message }) => message.slice(-12))).toEqual([
    'a | b | c d',
    'x'.repeat(12),
    `${'x y'.repeat(4).slice(-11)}…`,
  ]);
  expect(log.entries()[2]?.message).toHaveLength(601);
});

test('the log keeps the latest 1000 entries and puts older ones before them', () => {
  const log = createSupportLog();
  for (let count = 0; count <= 1250; count++) log.add('info', 'app', `${count}`);
  expect(log.entries()).toHaveLength(1000);
  expect(log.entries()[0]).toMatchObject({ id: 251, message: '251' });
  log.clear();
  log.add('info', 'app', 'now');
  const older = { time: 1, level: 'warn', source: 'app' } as const;
  log.restore(Array.from({ length: 1000 }, (_, index) => ({ ...older, message: `${index}` })));
  expect(log.entries().map(({ message }) => message)).toEqual([
    ...Array.from({ length: 999 }, (_, index) => `${index + 1}`),
    'now',
  ]);
});

test('a burst of changes is told once, and the list changes with it', () => {
  const later: (() => void)[] = [];
  const log = createSupportLog(
    () => 0,
    (run) => later.push(run),
  );
  const listener = vi.fn();
  log.subscribe(listener);
  const before = log.entries();
  log.add('info', 'app', 'a');
  log.add('info', 'app', 'b');
  for (const run of later) run();
  expect(listener).toHaveBeenCalledOnce();
  expect(log.entries()).not.toBe(before);
  expect(log.entries()).toBe(log.entries());
});

test('what the file holds is read as far as it makes sense', () => {
  const entry = { time: 0, level: 'warn', source: 'network', message: 'token=abc' };
  const stored = [entry, { ...entry, time: 'now' }, { ...entry, level: 'debug' }, null];
  const [read, ...others] = parseSupportLog(JSON.stringify(stored));
  expect(others).toEqual([]);
  expect(read && formatSupportLogEntry({ id: 0, ...read })).toBe(
    '1970-01-01T00:00:00.000Z WARN  network    token=[redacted]',
  );
  expect(parseSupportLog('[{')).toEqual([]);
});

test('any value can be logged', () => {
  const loop: Record<string, unknown> = {};
  loop.self = loop;
  expect([new TypeError('x'), { a: 1 }, loop, undefined].map(supportLogValue)).toEqual([
    'TypeError: x',
    '{"a":1}',
    '[unserializable]',
    'undefined',
  ]);
});

test.each([
  ['https://ada:p@ss@a.example/b/c?d#e', 'https://a.example/b/c'],
  ['https://a.example/@ada', 'https://a.example/@ada'],
  ['/v1/me?x', '/v1/me'],
])('%s is logged as %s', (address, logged) => {
  expect(supportLogUrl(address)).toBe(logged);
});

test('each request leaves one line and its own outcome', async () => {
  const aborted = Object.assign(new Error('stopped'), { name: 'AbortError' });
  const request = vi
    .fn<HttpFetch>()
    .mockResolvedValueOnce(new Response(null, { status: 404 }))
    .mockRejectedValueOnce(aborted)
    .mockRejectedValueOnce(new Error('fetch failed: The operation was aborted.'));
  const logged = withRequestLog(request);
  supportLog.clear();
  await expect(logged('https://a.example/b?c=d', { method: 'post' })).resolves.toHaveProperty(
    'status',
    404,
  );
  await expect(logged(new URL('https://a.example/'))).rejects.toBe(aborted);
  const onPhone = logged('https://a.example/c', { signal: AbortSignal.abort() });
  await expect(onPhone).rejects.toThrow('fetch failed');
  expect(supportLog.entries().map(({ level, message }) => `${level} ${message}`)).toEqual([
    expect.stringMatching(/^warn POST https:\/\/a\.example\/b -> 404 \(\d+ ms\)$/),
    expect.stringMatching(/^info GET https:\/\/a\.example\/ -> canceled \(\d+ ms\)$/),
    expect.stringMatching(/^info GET https:\/\/a\.example\/c -> canceled \(\d+ ms\)$/),
  ]);
});

test('a request that ends after the log was cleared leaves no line', async () => {
  let end = (_: Response) => {};
  const logged = withRequestLog(() => new Promise((resolve) => (end = resolve)));
  const answer = logged('https://a.example/servers/of-the-last-user');
  supportLog.clear();
  end(new Response());
  await answer;
  expect(supportLog.entries()).toEqual([]);
});

test('requests to the account service neither send nor keep cookies', async () => {
  const request = vi.fn<HttpFetch>(async () => new Response());
  vi.stubGlobal('fetch', request);
  vi.resetModules();
  const { fetch } = await import('./logged-fetch');
  vi.unstubAllGlobals();
  await fetch('https://a.example/', { method: 'DELETE' });
  expect(request.mock.lastCall?.[1]).toEqual({ method: 'DELETE', credentials: 'omit' });
});
