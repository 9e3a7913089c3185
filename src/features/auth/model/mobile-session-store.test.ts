/*
 * Runs the session store against a development platform, started anew for each test, and a
 * scripted phone whose storage outlives its apps. A second `startApp` on the same phone stands for
 * a restart: the session it shows must have come from storage. The tests sign in by code or
 * pairing link, then interfere through the phone (no network, entries that can't be read or
 * written, scripted answers) or through the platform's switches. They check the live session, the
 * stored texts and the moment at which account data is cleared.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AVATAR_IMAGE_LIMITS } from '#/contracts/values/input-limits';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { type DevelopmentPlatform, startPlatform } from '../../../../dev/platform';
import { call } from '../../../../dev/test-phone';
import type { MobileSession } from '../api/mobile-auth/session-records';
import { ScriptedPhone } from '../testing/scripted-phone';

const ADA = 'ada@example.com';
const BEN = 'ben@example.com';

type App = Awaited<ReturnType<ScriptedPhone['startApp']>>;

let platform: DevelopmentPlatform;
let phone: ScriptedPhone;

beforeEach(async () => {
  platform = await startPlatform({});
  phone = new ScriptedPhone(platform.accountOrigin);
  return () => platform.close();
});

/**
 * The address doubles as the idempotency key, and the code comes with the answer, so no mail has
 * to be read. `connect` works synchronously: the session is in place when this returns.
 */
async function signIn(app: App, email: string) {
  const { challengeId, developmentCode } = await app.startMobileEmailSignIn(email, email);
  const session = await app.verifyMobileEmailCode(challengeId, developmentCode ?? '');
  app.account.connect(session);
  return session;
}

/**
 * Joins the values under all keys, so a token left behind is found wherever it is stored.
 */
const storedTexts = () => [...phone.stored.values()].join('\n');

/**
 * Call it after signing in: `connect` can clear data itself when it claims the phone for an
 * account, and that would be counted too.
 */
function watchClearing() {
  const clearData = vi.fn();
  phone.onClearData = clearData;
  return clearData;
}

test('a sign-in by code outlives the app, until another device ends it', async () => {
  const first = await phone.startApp();
  expect(first.account).toMatchObject({ session: null, sessionScope: 0 });
  const session = await signIn(first, ADA);

  const second = await phone.startApp();
  // The scope counts within one app and starts at 0 again. Taking over the stored session makes it
  // 1, and losing that session makes it 2.
  expect(second.account).toMatchObject({ session, sessionScope: 1 });
  platform.switches.signOut({ email: ADA });
  await vi.waitFor(async () => {
    // It joins the one of the app's start, which may have asked before.
    await second.account.refreshProfile();
    expect(second.account).toMatchObject({ session: null, sessionScope: 2 });
  });
  expect(storedTexts()).not.toContain(session.sessionToken);
});

test('an app that starts on a locked phone waits for what the user chose on it', async () => {
  await signIn(await phone.startApp(), ADA);
  // Only the analytics entry is locked. The session can still be read in the background, while the
  // preference is loaded once the app comes to the foreground.
  phone.unreadable = [STORAGE_KEYS.analytics];
  const app = await phone.startApp({ inBackground: true });
  await vi.waitUntil(() => app.account.session);
  phone.unreadable = [];
  app.setAppState('active');
  const { useAnalyticsPreference } = await import(
    '#/features/analytics/model/analytics-preference'
  );
  await vi.waitFor(() =>
    expect(useAnalyticsPreference.getState()).toMatchObject({ ready: true, enabled: true }),
  );
});

test('a pairing link signs in for the server that showed it', async () => {
  const app = await phone.startApp();
  const session = await app.redeemMobileConnectUrl(platform.pairingLink());
  app.account.connect(session);
  expect(session.host?.hostId).toBeTruthy();
  expect((await phone.startApp()).account.session).toEqual(session);
});

test('a sign-out without a network is complete on the phone, and later everywhere', async () => {
  const first = await phone.startApp();
  const { sessionToken } = await signIn(first, ADA);
  phone.isOnline = false;
  await first.account.signOut();
  expect(first.account).toMatchObject({ session: null, sessionScope: 2 });

  const second = await phone.startApp();
  expect(second.account.session).toBeNull();
  // Asks the platform with the token itself, apart from any app, to see whether the service still
  // accepts it.
  const isAccepted = async () => {
    const path = '/v1/mobile-auth/session';
    return (await call(platform.accountOrigin, 'GET', path, { token: sessionToken })).status;
  };
  phone.isOnline = true;
  // The second app started without a network, so its attempt to revoke the token could not get
  // through. The next start tries again.
  expect(await isAccepted()).toBe(200);

  await phone.startApp();
  await vi.waitFor(() => expect(storedTexts()).not.toContain(sessionToken));
  expect(await isAccepted()).toBe(401);
});

test('another account finds nothing of the one before, whichever way that one ended', async () => {
  const app = await phone.startApp();
  const clearedAt: (string | undefined)[] = [];
  phone.onClearData = () => void clearedAt.push(app.account.session?.user.email);
  const endedByService = async () => {
    platform.switches.signOut({ email: ADA });
    await app.account.refreshProfile();
    expect(app.account.session).toBeNull();
  };

  await signIn(app, ADA);
  // The first sign-in finds no owner stored and clears as well. That entry is dropped, as only
  // what follows matters here.
  clearedAt.length = 0;
  await endedByService();
  await signIn(app, ADA);
  expect(clearedAt, 'the same user finds everything again').toEqual([]);
  await endedByService();
  await signIn(app, BEN);
  // `claimAccountData` clears before the store takes the new session, so no user is known at that
  // moment. Signing out clears before `connect(null)`, which is why Ben's address is recorded
  // further down.
  expect(clearedAt, 'before the session of the next one begins').toEqual([undefined]);

  await app.account.signOut();
  expect(clearedAt.slice(1), 'while the session is still known').toEqual([BEN]);
});

test('what waits for a user to come back goes once somebody else signs in', async () => {
  const app = await phone.startApp();
  const { clearWithAccount } = await import('./account-data');
  const forget = vi.fn();
  // Replaces the steps that were handed over before: nothing to clear with each account, and
  // `forget` only when somebody else comes.
  clearWithAccount([], [forget]);
  await signIn(app, ADA);
  forget.mockClear();
  // Earlier versions of the app did not store it.
  phone.stored.delete(STORAGE_KEYS.lastAccount);
  // Signing out moves the stored owner to `lastAccount`. Ada's next sign-in matches that entry and
  // skips `forget`; Ben's does not, so it runs once.
  await app.account.signOut();
  await signIn(app, ADA);
  expect(forget).not.toHaveBeenCalled();
  await app.account.signOut();
  await signIn(app, BEN);
  expect(forget).toHaveBeenCalledOnce();
});

test('what was fetched for an account goes with its session', async () => {
  const app = await phone.startApp();
  // Such a key is the same for all members of a server.
  const key = ['chat-attachment', 'host', 'letter'];
  // Both endings reach `connect(null)`, which empties the query cache because the session changes.
  for (const end of [
    () => app.account.signOut(),
    async () => {
      platform.switches.signOut({ email: ADA });
      await app.account.refreshProfile();
    },
  ]) {
    await signIn(app, ADA);
    app.queryClient.setQueryData(key, 'for Ada');
    await end();
    expect(app.queryClient.getQueryData(key)).toBeUndefined();
  }
});

test('a sign-out that the phone can not note changes nothing', async () => {
  const app = await phone.startApp();
  const session = await signIn(app, ADA);
  const clearData = watchClearing();
  // The sign-out has to be noted before anything is cleared. When that fails, `signOut` rejects
  // with the data and the session still in place.
  phone.unwritable = [STORAGE_KEYS.pendingRevocations];
  await expect(app.account.signOut()).rejects.toThrow();
  expect(clearData).not.toHaveBeenCalled();
  expect(app.account.session).toEqual(session);
  expect((await phone.startApp()).account.session).toEqual(session);
});

test.each([
  [
    'that it has ended',
    (app: App) => app.account.refreshProfile(),
    () => new Response(null, { status: 401 }),
  ],
  [
    'that its user has changed',
    (app: App) => app.account.updateProfile({ name: 'Ada' }),
    ({ user }: MobileSession) => Response.json({ ...user, name: 'Ada' }),
  ],
  [
    'that it may not change its user',
    (app: App) => app.account.updateProfile({ name: 'Ada' }).catch(() => {}),
    () => new Response(null, { status: 401 }),
  ],
])('too late for an earlier session: %s', async (_, ask, answerAbout) => {
  const app = await phone.startApp();
  const earlier = await signIn(app, ADA);
  // Lets a check set off by the sign-in finish first, as it might otherwise take the one answer
  // that is held back.
  await app.account.refreshProfile();
  let answerLate = (_: Response) => {};
  const lateAnswer = new Promise<Response>((resolve) => {
    answerLate = resolve;
  });
  // Holds back the first request only. The sign-out and Ben's sign-in have to get their real
  // answers while it waits.
  const answer = vi.fn().mockReturnValueOnce(lateAnswer);
  phone.answer = answer;
  const asked = ask(app);
  await vi.waitUntil(() => answer.mock.calls.length > 0);
  await app.account.signOut();
  const next = await signIn(app, BEN);
  answerLate(answerAbout(earlier));
  await asked;
  // `toBe` asks for the very same object: an answer about Ada's credential must not replace Ben's
  // session, not even with an equal copy.
  expect(app.account.session).toBe(next);
  expect((await phone.startApp()).account.session).toEqual(next);
});

test('a session keeps its user, whomever the account service names', async () => {
  const app = await phone.startApp();
  const session = await signIn(app, ADA);
  phone.answer = () => Response.json({ ...session.user, id: 'another', name: 'Ben' });
  // A refresh never rejects, so the foreign user id shows only in the session staying as it was.
  // `updateProfile` passes the failure on.
  await app.account.refreshProfile();
  await expect(app.account.updateProfile({ name: 'Ben' })).rejects.toThrow('invalid user');
  expect(app.account.session).toEqual(session);
  expect((await phone.startApp()).account.session).toEqual(session);
});

test('a sign-out that finishes after somebody else has signed in leaves them alone', async () => {
  const app = await phone.startApp();
  const session = await signIn(app, ADA);
  const next = { ...session, sessionToken: 'next' };
  // Not awaited: `signOut` has already taken Ada's session and waits for its hooks when `next` is
  // connected. Afterwards it finds another credential and returns before clearing.
  const signOut = app.account.signOut();
  app.account.connect(next);
  const clearData = watchClearing();
  await signOut;
  expect(clearData).not.toHaveBeenCalled();
  expect(app.account.session).toBe(next);
});

test('servers are told of a sign-out while their connections last, and when it was cancelled', async () => {
  const app = await phone.startApp();
  const { signOutHooks, signOutCancelled } = await import('./sign-out-hooks');
  await signIn(app, ADA);
  const heard: string[] = [];
  signOutHooks.add(async () => heard.push('sign-out'));
  // A hook that fails must not keep the user from signing out.
  signOutHooks.add(() => Promise.reject(new Error('This server does not listen.')));
  signOutCancelled.add(() => heard.push('still here'));
  phone.onClearData = () => heard.push('connections end');

  phone.unwritable = [STORAGE_KEYS.pendingRevocations];
  await expect(app.account.signOut()).rejects.toThrow();
  phone.unwritable = [];
  await app.account.signOut();
  // The first attempt fails after the hooks have run and leaves a session, so `signOutCancelled`
  // tells them. The second clears the data only after the hooks, and no session is left to tell
  // of.
  expect(heard).toEqual(['sign-out', 'still here', 'sign-out', 'connections end']);
});

test('a changed name is shown and stored, and no session begins by it', async () => {
  const app = await phone.startApp();
  await signIn(app, ADA);
  const updated = await app.account.updateProfile({ name: ' Ada  King ' });
  expect(updated.user.name).toBe('Ada King');
  // The credential is the same after a change of name, so the scope stays at 1.
  expect(app.account).toMatchObject({ session: updated, sessionScope: 1 });
  expect((await phone.startApp()).account.session).toEqual(updated);
});

test('a device that is signed out learns it from any call', async () => {
  const app = await phone.startApp();
  const session = await signIn(app, ADA);
  platform.switches.signOut({ email: ADA });
  // The session is dropped before the error is thrown on, so it is already null once the rejection
  // arrives.
  await expect(app.account.updateProfile({ name: 'Ada' })).rejects.toThrow('signed out');
  expect(app.account.session).toBeNull();
  expect(storedTexts()).not.toContain(session.sessionToken);
});

test('a phone ends another one, but neither itself nor a computer', async () => {
  const app = await phone.startApp();
  const session = await signIn(app, ADA);
  const otherApp = await new ScriptedPhone(platform.accountOrigin).startApp();
  await signIn(otherApp, ADA);

  const devices = await app.listMobileAccountSessions(session);
  // Two phones and a computer. Only the other phone can be ended from here, which leaves two at
  // the end.
  expect(devices).toHaveLength(3);
  for (const device of devices) {
    const ending = app.revokeMobileAccountSession(session, device);
    if (device.kind === 'desktop') await expect(ending).rejects.toThrow('on the computer');
    else if (device.current) await expect(ending).rejects.toThrow('“Sign out”');
    else await ending;
  }
  await otherApp.account.refreshProfile();
  expect(otherApp.account.session).toBeNull();
  expect(await app.listMobileAccountSessions(session)).toHaveLength(2);
});

/**
 * Zeros apart from the signature at the start. Another signature makes the content contradict its
 * `mimeType`. `size` must have room for the signature, or `set` throws.
 */
const photo = (size: number, signature = [137, 80, 78, 71, 13, 10, 26, 10]) => {
  const bytes = new Uint8Array(size);
  bytes.set(signature);
  return { bytes, mimeType: 'image/png' };
};

// The limit itself is allowed and one byte more is refused.
test.each([
  ['as large as it may be', photo(AVATAR_IMAGE_LIMITS.storedBytes), null],
  ['too large', photo(AVATAR_IMAGE_LIMITS.storedBytes + 1), 'too large'],
  ['of another kind than it says', photo(100, [1]), 'can’t be used'],
])('a profile photo %s', async (_, avatar, refusal) => {
  const app = await phone.startApp();
  await signIn(app, ADA);
  const update = app.account.updateProfile({ avatar });
  if (refusal !== null) {
    await expect(update).rejects.toThrow(refusal);
    // A refused photo is turned down on the phone, before any upload is requested.
    expect(phone.requests.map(({ method }) => method)).not.toContain('PUT');
    return;
  }
  expect((await update).user.avatarUrl).toBeTruthy();
  expect((await app.account.updateProfile({ avatar: null })).user.avatarUrl).toBeNull();
});
