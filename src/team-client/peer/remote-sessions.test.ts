/*
 * Checks in which order sessions are ended and how often, against an account service that answers
 * only on demand. The effects are started without being awaited, because an ending stays open
 * until the test answers it.
 */
import * as Effect from 'effect/Effect';
import { afterEach, expect, test, vi } from 'vitest';
import { createRemoteSessions } from './remote-sessions';
import { settle, startPeer } from './testing/scripted-peer';

afterEach(() => {
  vi.useRealTimers();
});

/** The account service ends a session when the test tells it to. */
function startSessions() {
  const { callbacks } = startPeer();
  const asked: string[] = [];
  const answers: (() => void)[] = [];
  callbacks.endSession = (sessionId) => {
    asked.push(sessionId);
    // Stays pending until answer() takes this resolver from the front of the list, so endings are
    // answered in the order they were asked for.
    return new Promise<void>((resolve) => answers.push(resolve));
  };
  return {
    sessions: createRemoteSessions({ current: callbacks }),
    asked,
    async answer(): Promise<void> {
      answers.shift()?.();
      await settle();
    },
  };
}

test('sessions of one host end one after the other, and its next connect waits for all', async () => {
  const { sessions, asked, answer } = startSessions();
  const hostId = 'host-1';
  let isFree = false;
  Effect.runPromise(sessions.endHostSession({ hostId, sessionId: 'first' }));
  // Starts to wait while only 'first' is ending. 'second' then takes its place in the map, so the
  // waiter must look again after the first answer.
  Effect.runPromise(sessions.waitForEndings(hostId)).then(() => {
    isFree = true;
  });
  Effect.runPromise(sessions.endHostSession({ hostId, sessionId: 'second' }));
  await settle();
  expect(asked).toEqual(['first']);
  await answer();
  expect(asked).toEqual(['first', 'second']);
  expect(isFree).toBe(false);
  await answer();
  expect(isFree).toBe(true);
});

test('a session that was kept for the next connect is ended once', async () => {
  const { sessions, asked } = startSessions();
  sessions.retain({ hostId: 'host-1', sessionId: 'kept' });
  // The first run clears the retained session before it asks for the end, so the second finds
  // nothing.
  for (let time = 0; time < 2; time++) Effect.runPromise(sessions.releaseRetainedSession());
  await settle();
  expect(asked).toEqual(['kept']);
});
