/*
 * Drives the repeat timer with a fake clock. In each test the first request never settles, so
 * whatever comes back is the work of a repeat, which is due every eight seconds and made only if
 * repeating is allowed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { referencedError } from '#/features/workspace/api/send-team-request';
import { requestFate } from '#/shared/lib/request-fate';
import { TransportError } from '#/team-client/links/transport-error';
import { untilAnswered } from './until-answered';

const never = new Promise<string>(() => {});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('who gets no answer asks again where that is safe, and no more once there is one', async () => {
  const ask = vi.fn(() => Promise.resolve('there')).mockReturnValueOnce(never);
  let isSafe = false;
  const answer = untilAnswered(ask, () => isSafe);
  // Seven ticks pass here, at 8 to 56 seconds, and each is turned down; the one at 64 then asks.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(1);
  isSafe = true;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await answer).toBe('there');
  expect(ask).toHaveBeenCalledTimes(2);
});

test('a repeat that finds its server away is not the last one', async () => {
  const loss = referencedError('Away.', null, new TransportError('disconnected', ''));
  const ask = vi.fn(() => Promise.resolve('there'));
  ask.mockReturnValueOnce(never).mockImplementationOnce(() => Promise.reject(loss));
  const answer = untilAnswered(ask, () => true);
  // The repeat at 8 seconds is lost and ignored, the one at 16 is answered.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await answer).toBe('there');
});

test('a repeat that is refused says nothing of the first request, whose files may be in use', async () => {
  const refusal = referencedError('No.', null, new TransportError('http', '', { status: 400 }));
  const ask = vi.fn(() => Promise.reject<string>(refusal)).mockReturnValueOnce(never);
  const failure = untilAnswered(ask, () => true).catch((error) => error);
  await vi.advanceTimersByTimeAsync(10_000);
  // The same refusal reads as 'unknown' once its message is wrapped in a plain Error, so the first
  // request still counts as possibly stored.
  expect([requestFate(refusal), requestFate(await failure)]).toEqual(['refused', 'unknown']);
});
