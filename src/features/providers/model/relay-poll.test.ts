/*
 * Runs followRelay on fake timers against a scripted list of answers, and records what it tells. A
 * script entry is a status, an error to throw, or silence. The tests move the clock and compare
 * the record.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { SignInRelayStatus } from '#/contracts/providers/sign-in-relay';
import { TransportError } from '#/team-client/links/transport-error';
import { followRelay } from './relay-poll';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const LOST = new TransportError('disconnected', 'Gone.');
const OVER = new TransportError('http', 'No.', { status: 404 });
const FAILED = new TransportError('http', 'Oh.', { status: 500 });
const DONE: SignInRelayStatus = {
  authorizeUrl: null,
  callback: null,
  result: { toolCount: 0, error: null },
};

type Answer = SignInRelayStatus | Error | 'silent';

function follow(answers: Answer[]) {
  const told: string[] = [];
  const user = { isThere: true };
  let looks = 0;
  const stop = followRelay({
    async look() {
      // Once the script is used up, each further look is answered as done.
      const answer = answers[looks++] ?? DONE;
      // A promise that never settles, like a request on a dead connection.
      if (answer === 'silent') return new Promise(() => {});
      if (answer instanceof Error) throw answer;
      return answer;
    },
    canLook: () => user.isThere,
    onStatus: ({ result }) => told.push(result ? 'done' : 'going on'),
    onRefused: () => told.push('refused'),
  });
  const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
  return { told, user, stop, pass, looks: () => looks };
}

test('a lost connection and a failing server end no sign-in, a refusal does', async () => {
  const { told, pass, stop } = follow([LOST, FAILED, { ...DONE, result: null }, OVER]);
  // One look per second: the lost connection and the 500 pass without a word, then come the status
  // and the 404.
  await pass(2);
  expect(told).toEqual([]);
  await pass(2);
  expect(told).toEqual(['going on', 'refused']);
  stop();
  await pass(5);
  expect(told).toHaveLength(2);
});

test('nobody asks while the user is in the browser, and each answer is waited for', async () => {
  const { told, user, pass, looks, stop } = follow(['silent', DONE]);
  user.isThere = false;
  await pass(180);
  expect(looks()).toBe(0);
  user.isThere = true;
  // The silent look begins at the first tick, so the last tick here finds it 19 seconds old, still
  // under the limit of 20.
  await pass(20);
  expect(looks()).toBe(1);
  // The connection had gone unnoticed.
  await pass(2);
  // The next tick gives up on it and looks again. Polling goes on after a result until it is
  // stopped, so "done" may come more than once.
  expect(told).toContain('done');
  stop();
});
