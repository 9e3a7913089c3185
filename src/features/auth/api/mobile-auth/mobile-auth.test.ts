/*
 * Runs sign-in, sign-out and calls to the account service on a scripted phone. A test fills the
 * phone's storage, sets what the service answers and starts the app, then looks at the session,
 * the storage and the tokens in `ended`. The phone and the lists are renewed before each test, but
 * within a test the app can start again on the same phone, which shows what was really stored.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createMobileConnectUrl } from '#/contracts/links/mobile-connect';
import { classifyUserError } from '#/i18n/user-error-message';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { ScriptedPhone } from '../../testing/scripted-phone';

const apiUrl = 'https://account.example';
const host = { hostId: 'host-1', fingerprint: 'f'.repeat(43) };
const user = {
  id: 'u1',
  email: 'ada@example.com',
  name: null,
  avatarUrl: null,
  analyticsEnabled: null,
};
const credential = (sessionToken: string) => ({ apiUrl, sessionToken });
const session = { ...credential('current'), user, signIn: 'email' } as const;

let phone: ScriptedPhone;
/** The tokens whose sessions the account service has ended. */
let ended: string[];
/**
 * While false, the service answers 503 to each DELETE handled by `answer`, so the session it names
 * lives on and its token is not noted.
 */
let canEnd: boolean;

beforeEach(() => {
  phone = new ScriptedPhone(apiUrl);
  ended = [];
  canEnd = true;
  phone.answer = answer;
});

function answer({ method, token = '' }: { method: string; token?: string }): Response {
  if (method === 'DELETE' && canEnd) ended.push(token);
  if (method === 'DELETE') return new Response(null, { status: canEnd ? 204 : 503 });
  return ended.includes(token) ? new Response(null, { status: 401 }) : Response.json(user);
}

/**
 * A POST begins the session 'new'; other requests go to `answer`, so ending a session is still
 * noted in a test that signs in.
 */
const answerSignIn = (request: { method: string; token?: string }) =>
  request.method === 'POST' ? Response.json({ sessionToken: 'new', user }) : answer(request);

/** Where earlier versions of the app have left it. */
function store(key: string, value: unknown): void {
  // Text goes in as it is, so that '{' reaches the app as JSON that can't be parsed.
  if (value !== undefined)
    phone.stored.set(`:${key}`, typeof value === 'string' ? value : JSON.stringify(value));
}

/**
 * Looks only at the place where the app writes now, so finding a session there after `store` shows
 * that it was moved.
 */
function stored(key: string): unknown {
  const text = phone.stored.get(`vosel-bot.after-first-unlock:${key}`);
  return text && JSON.parse(text);
}

// A session counts only if its credential can be read, is not waiting to be ended and comes with a
// valid user. Without its user it can still be ended, so 'current' is. Without a token, or with an
// address that is refused, there is no credential to end, and the entry is just deleted. A spoiled
// item in the list of sign-outs must not keep 'old' and 'older' from being ended.
test.each([
  ['a session', session, undefined, { session, ended: [] }],
  [
    'a session beside earlier sign-outs, one of them spoiled',
    session,
    [credential('old'), { apiUrl: 'nonsense' }, credential('older')],
    { session, ended: ['old', 'older'] },
  ],
  ['a session beside a list that is none', session, '{', { session, ended: [] }],
  [
    'a session that was signed out',
    session,
    [credential('current')],
    { session: null, ended: ['current'] },
  ],
  [
    'a session without its user',
    { ...session, user: {} },
    undefined,
    { session: null, ended: ['current'] },
  ],
  [
    'a session without a token',
    { ...session, sessionToken: '' },
    undefined,
    { session: null, ended: [] },
  ],
  [
    'a session of a service that may not be used',
    { ...session, apiUrl: 'http://account.example' },
    undefined,
    { session: null, ended: [] },
  ],
])('the app starts with %s', async (_, entry, pending, expected) => {
  store(STORAGE_KEYS.session, entry);
  store(STORAGE_KEYS.pendingRevocations, pending);
  const app = await phone.startApp();
  expect(app.account.session).toEqual(expected.session);
  expect(stored(STORAGE_KEYS.session)).toEqual(expected.session ?? undefined);
  // Earlier sign-outs are retried in the background and nothing at the start waits for them, so
  // the test has to.
  await vi.waitFor(() => expect(stored(STORAGE_KEYS.pendingRevocations)).toBeUndefined());
  expect(ended).toEqual(expected.ended);
});

const signInByCode = (app: Awaited<ReturnType<ScriptedPhone['startApp']>>) =>
  app.verifyMobileEmailCode('challenge', 'ABCDEFGH');

// At the start, a failed ending only yields null and keeps the entry. A sign-in reads strictly and
// fails instead, since overwriting the entry would lose the only token that can end the old
// session.
test('no sign-in leaves an unreadable session alive behind it', async () => {
  store(STORAGE_KEYS.session, { ...session, user: {} });
  canEnd = false;
  const app = await phone.startApp();
  expect(app.account.session).toBeNull();
  await expect(signInByCode(app)).rejects.toThrow('Could not sign out');
  canEnd = true;
  phone.answer = answerSignIn;
  await expect(signInByCode(app)).resolves.toMatchObject({ sessionToken: 'new' });
  expect(ended).toEqual(['current']);
});

test('a session that a locked phone keeps back is read when the user comes', async () => {
  store(STORAGE_KEYS.session, session);
  phone.unreadable = [STORAGE_KEYS.session];
  const app = await phone.startApp({ inBackground: true });
  await vi.waitFor(() => expect(phone.failedReads).toBe(1));
  // A failed read must not pass for being signed out: the app keeps loading until it becomes
  // active and reads again.
  expect(app.account.loading).toBe(true);
  phone.unreadable = [];
  app.setAppState('active');
  await vi.waitFor(() => expect(app.account.session).toEqual(session));
});

test.each(['session', 'pendingRevocations', 'deviceId'] as const)(
  'an entry that the phone can never read does not keep the user out: %s',
  async (entry) => {
    phone.unreadable = [STORAGE_KEYS[entry]];
    phone.answer = answerSignIn;
    const signedIn = await signInByCode(await phone.startApp());
    expect((await phone.startApp()).account.session).toEqual(signedIn);
  },
);

test('a session that could not be stored properly does not stand in the way of the next', async () => {
  const app = await phone.startApp();
  phone.answer = answerSignIn;
  const { secureStore } = await import('#/platform/secure-store');
  const remove = vi.spyOn(secureStore, 'deleteItemAsync');
  // The first sign-in fails after the service has answered, so the session it began has to be
  // ended, and the lock on sign-ins released, before the second can succeed.
  remove.mockRejectedValueOnce(new Error('The phone is full.'));
  await expect(signInByCode(app)).rejects.toThrow('full');
  await vi.waitFor(() => expect(ended).toEqual(['new']));
  await expect(signInByCode(app)).resolves.toMatchObject({ sessionToken: 'new' });
});

const link = createMobileConnectUrl({ apiUrl, ticket: 't'.repeat(32), host });

// In each case the token itself is good while something else fails: host-2 is not the link's
// host-1, the user is null, the host is missing, or storage refuses the write. The token is
// therefore still known and can be ended.
test.each([
  ['of another server', { host: { ...host, hostId: 'host-2' } }, 'different desktop identity'],
  ['without a user', { host, user: null }, 'invalid user'],
  ['without a server', {}, 'host is invalid'],
  ['that can not be stored', { host }, 'can not be used'],
])('a new session %s is ended again', async (_, members, message) => {
  const app = await phone.startApp();
  phone.unwritable = message === 'can not be used' ? [STORAGE_KEYS.session] : [];
  phone.answer = (request) =>
    request.method === 'POST'
      ? Response.json({ sessionToken: 'new', user, ...members })
      : answer(request);
  await expect(app.redeemMobileConnectUrl(link)).rejects.toThrow(message);
  await vi.waitFor(() => expect(ended).toEqual(['new']));
  expect((await phone.startApp()).account.session).toBeNull();
});

// A token must be 1 to 512 printable ASCII characters, so the line break is refused. The same rule
// applies to the credential, which leaves nothing that could be ended.
test.each([
  ['', 'an empty token'],
  ['a\nb', 'a token that no request can carry'],
])('%j is %s', async (sessionToken) => {
  const app = await phone.startApp();
  phone.answer = () => Response.json({ sessionToken, user });
  await expect(signInByCode(app)).rejects.toThrow('invalid mobile session');
  expect(stored(STORAGE_KEYS.session)).toBeUndefined();
});

test('only one sign-in runs at a time, and none while somebody is signed in', async () => {
  const app = await phone.startApp();
  phone.answer = () => Response.json({ sessionToken: 'new', user });
  // Not awaited, because the lock is taken before the first pause: the pairing link meets it at
  // once.
  const first = signInByCode(app);
  await expect(app.redeemMobileConnectUrl(link)).rejects.toThrow('already being signed in');
  await first;
  // Past the lock, the stored session must stop the link before its ticket is sent. Only requests
  // from here on count, as the first sign-in made a POST of its own.
  const asked = phone.requests.length;
  await expect(app.redeemMobileConnectUrl(link)).rejects.toThrow('already signed in');
  expect(phone.requests.slice(asked).map(({ method }) => method)).not.toContain('POST');
});

test('a sign-out during a run of sign-outs joins it; what failed waits for the next run', async () => {
  store(STORAGE_KEYS.pendingRevocations, [credential('old')]);
  let fail = () => {};
  const failure = new Promise<Response>((resolve) => {
    fail = () => resolve(new Response(null, { status: 503 }));
  });
  phone.answer = (request) =>
    request.method === 'DELETE' && request.token === 'old' ? failure : answer(request);
  const app = await phone.startApp();
  // Returns although the DELETE for 'old' is still unanswered: signing out does not wait for the
  // service. The retry below joins the same run, so there are two DELETEs in all, and 'old' is not
  // tried twice in it.
  await app.logoutMobileSession(credential('current'));
  fail();
  await app.retryMobileSessionRevocations();
  expect(ended).toEqual(['current']);
  expect(stored(STORAGE_KEYS.pendingRevocations)).toEqual([credential('old')]);
  expect(phone.requests.filter(({ method }) => method === 'DELETE')).toHaveLength(2);

  phone.answer = answer;
  await app.retryMobileSessionRevocations();
  expect(ended).toEqual(['current', 'old']);
});

const errorOf = (message: string) => ({ error: { message } });

// A list is no record, so the decoder gets null and the fallback text appears. The service's own
// text is shown for a refusal when it is short enough, which 241 characters are not. A 401 has
// words of its own, and it alone removes the stored session.
test.each([
  ['an answer', 200, { count: 3 }, 3],
  ['a list where a record belongs', 200, [{ count: 3 }], 'Try later.'],
  ['a refusal with a text for people', 409, errorOf('Taken.'), 'Taken.'],
  ['a refusal with a long text', 500, errorOf('x'.repeat(241)), 'Try later.'],
  ['the end of the session', 401, errorOf('Unauthorized'), 'You have been signed out.'],
])('a call to the account service gets %s', async (_, status, body, expected) => {
  store(STORAGE_KEYS.session, session);
  const app = await phone.startApp();
  phone.answer = () => Response.json(body, { status });
  const decode = (found: { count?: unknown } | null) => (found ? Number(found.count) : null);
  const call = app.requestMobileAccount(session, '/v1/count', {}, decode, 'Try later.');
  if (typeof expected === 'number') await expect(call).resolves.toBe(expected);
  else await expect(call).rejects.toThrow(expected);
  expect(stored(STORAGE_KEYS.session)).toEqual(status === 401 ? undefined : session);
});

// A wait of '0' or '' becomes the number 0 and is left out. The code 'constructor' must find no
// message of its own, as it would find an inherited member if the messages were looked up in a
// plain object.
test.each([
  ['429 with a time', 429, 'rate_limited', '30', { code: 'rate_limited', retryAfterSeconds: 30 }],
  ['no time to wait', 429, 'rate_limited', '0', { code: 'rate_limited' }],
  ['an unknown reason', 400, 'constructor', '', { code: 'constructor' }],
])('the sign-in screen learns why no code was sent: %s', async (_, status, code, wait, known) => {
  const app = await phone.startApp();
  phone.answer = () =>
    Response.json({ error: { code } }, { status, headers: { 'Retry-After': wait } });
  const error = await app.startMobileEmailSignIn('ada@example.com', 'key').catch((e) => e);
  // The spread copies code, name and wait but not the message, which is not enumerable and is
  // checked separately.
  expect({ ...error }).toEqual({ name: 'MobileEmailSignInError', ...known });
  expect(error.message).toMatch(code === 'rate_limited' ? /^You asked/ : /^Could not send/);
});

// With the phone an hour behind, `resendAt` arrives as now + 3,660,000 ms; the Date header shows a
// lead of -3,600,000, and the sum is now + 60,000. That header has whole seconds only, hence the
// tolerance.
test.each([
  ['an hour behind', 3_600_000],
  ['an hour ahead', -3_600_000],
])('another code can be asked for as soon as on any phone, with a clock %s', async (_, aheadMs) => {
  const app = await phone.startApp();
  const serviceTime = Date.now() + aheadMs;
  phone.answer = () =>
    Response.json(
      { challengeId: 'one', resendAt: serviceTime + 60_000 },
      { headers: { Date: new Date(serviceTime).toUTCString() } },
    );
  const { resendAt } = await app.startMobileEmailSignIn('ada@example.com', 'key');
  expect(Math.abs(resendAt - Date.now() - 60_000)).toBeLessThan(5000);
});

test('an account service that does not answer is given up after a while', async () => {
  const app = await phone.startApp();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // Settles only when the request is aborted, so without a time limit both calls would hang.
  // Verifying gives up after 10 seconds, asking for a code after 35, the 25 more below.
  phone.answer = ({ signal }) =>
    new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
  const outcomes: string[] = [];
  const note = (name: string) => (error: Error) => outcomes.push(`${name}: ${error.message}`);
  app.startMobileEmailSignIn('ada@example.com', 'key').catch(note('start'));
  signInByCode(app).catch(note('verify'));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(outcomes).toEqual([expect.stringMatching(/^verify: Could not reach/)]);
  await vi.advanceTimersByTimeAsync(25_000);
  expect(outcomes).toHaveLength(2);
  vi.useRealTimers();
});

test('an answer that breaks off is given up too, in words that screens understand', async () => {
  store(STORAGE_KEYS.session, session);
  const app = await phone.startApp();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // A phone may never say that no more is coming.
  phone.answer = () => new Response(new ReadableStream());
  // The answer's head arrives at once and its body never ends, so the time limit has to cover
  // reading the body too. The error is caught here already, since it comes while the timers
  // advance.
  const devices = app.listMobileAccountSessions(session).catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(classifyUserError(await devices)).toBe('timeout');
  vi.useRealTimers();
});
