/*
 * Drives the e-mail sign-in flow through its own methods, with both calls to the account service
 * mocked and the clock faked. Each test begins at the e-mail step with an address typed in, then
 * looks at the store and counts the calls made. Time passes only when a test advances it, which
 * makes the limits for resending and pausing exact.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { MobileEmailSignInError } from '../api/mobile-auth/auth-errors';
import { startMobileEmailSignIn, verifyMobileEmailCode } from '../api/mobile-auth/email-sign-in';
import type { MobileSession } from '../api/mobile-auth/session-records';
import { createEmailSignInFlow } from './email-sign-in-flow';

// `MobileEmailSignInError` comes from another module and stays real, because the flow tells
// refusals from other failures by `instanceof`.
vi.mock('../api/mobile-auth/email-sign-in');
const start = vi.mocked(startMobileEmailSignIn);
const verify = vi.mocked(verifyMobileEmailCode);

const RESEND_MS = 30_000;
const CODE = 'ABCDEFGH';
const taker = { connect: vi.fn(), reduced: false };

let flow: ReturnType<typeof createEmailSignInFlow>;
const state = () => flow.store.getState();

const refusal = (code: string, retryAfterSeconds?: number) =>
  new MobileEmailSignInError(`The reason is ${code}.`, code, retryAfterSeconds);

beforeEach(() => {
  vi.useFakeTimers();
  vi.resetAllMocks();
  // The challenge carries the address as the flow passed it on, which is what the next `sendCode`
  // compares with the normalized input.
  start.mockImplementation(async (email) => ({
    challengeId: `challenge ${start.mock.calls.length}`,
    email,
    resendAt: Date.now() + RESEND_MS,
  }));
  flow = createEmailSignInFlow();
  flow.openEmail();
  flow.setEmail('Ada@Example.com ');
  return () => vi.useRealTimers();
});

test.each([
  [
    'an unconfirmed mail is asked about with the same request',
    'email_delivery_timeout',
    false,
    true,
  ],
  ['another address makes a new request', 'email_delivery_timeout', true, false],
  ['a refused request is not repeated', 'rate_limited', false, false],
])('%s', async (_, code, edited, repeats) => {
  start.mockRejectedValueOnce(refusal(code));
  await flow.sendCode();
  expect(state().emailIssue?.code).toBe(code);
  if (edited) flow.setEmail('ben@example.com');
  await flow.sendCode();
  // The second argument is the idempotency key. It survives a failure only while the delivery is
  // unconfirmed, and `setEmail` drops it.
  const [first, second] = start.mock.calls.map(([, key]) => key);
  expect(first === second).toBe(repeats);
  expect(state().step).toBe('code');
});

test('a time to wait holds for this address only', async () => {
  // 90 seconds put `retryAt` 90 000 ms ahead, so the second `sendCode` returns before any call.
  // `setEmail` sets it back to 0.
  start.mockRejectedValueOnce(refusal('rate_limited', 90));
  await flow.sendCode();
  await flow.sendCode();
  expect(start).toHaveBeenCalledTimes(1);
  flow.setEmail('ben@example.com');
  await flow.sendCode();
  expect(start).toHaveBeenCalledTimes(2);
});

test('a code that was just sent is not sent again', async () => {
  await flow.sendCode();
  await flow.back();
  await flow.sendCode();
  expect(start).toHaveBeenCalledTimes(1);
  expect(state().step).toBe('code');

  await flow.back();
  // At exactly 30 000 ms `Date.now() < resendAt` no longer holds, so a new request goes out.
  vi.advanceTimersByTime(RESEND_MS);
  await flow.sendCode();
  expect(start).toHaveBeenCalledTimes(2);
});

test.each([
  ['a wrong code is typed again', refusal('invalid_sign_in_code'), '', false],
  ['an expired code is of no use', refusal('sign_in_code_expired'), '', true],
  ['a code that did not arrive can be sent again', refusal('auth_api_unavailable'), CODE, false],
])('%s', async (_, error, codeLeft, needsNewCode) => {
  await flow.sendCode();
  flow.setCode(CODE);
  verify.mockRejectedValue(error);
  await flow.verify(CODE, taker);
  expect(state()).toMatchObject({ code: codeLeft, needsNewCode, running: null });
  await flow.verify(CODE, taker);
  // With `needsNewCode` set, the second `verify` returns before it calls the service.
  expect(verify).toHaveBeenCalledTimes(needsNewCode ? 1 : 2);
  expect(taker.connect).not.toHaveBeenCalled();

  vi.advanceTimersByTime(RESEND_MS);
  await flow.resendCode();
  expect(state()).toMatchObject({ code: '', codeIssue: null, needsNewCode: false });
});

test('the right code signs in after a moment, and nothing else happens meanwhile', async () => {
  const session = { sessionToken: 'token' } as MobileSession;
  await flow.sendCode();
  verify.mockResolvedValue(session);
  const verified = flow.verify(CODE, taker);
  await flow.verify(CODE, taker);
  // One millisecond short of the pause of 450 ms that follows a right code when `reduced` is
  // false.
  await vi.advanceTimersByTimeAsync(449);
  expect(state().verified).toBe(true);
  expect(taker.connect).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  await verified;
  expect(taker.connect).toHaveBeenCalledExactlyOnceWith(session);

  // Once `verified` is set, all three return at once, even though `running` is null again.
  await flow.back();
  await flow.resendCode();
  await flow.verify(CODE, taker);
  expect(state().step).toBe('code');
  expect(start).toHaveBeenCalledTimes(1);
  expect(verify).toHaveBeenCalledTimes(1);
});
