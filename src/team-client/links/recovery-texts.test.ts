/*
 * Checks the lines a user reads while a connection recovers or fails, and which messages may be
 * shown as they are. Expected texts come from the same source texts as the results, so a change of
 * wording alone does not break these tests.
 */
import { expect, test } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { RemotePeerError } from '../peer/remote-peer-error';
import {
  isSafeConnectionError,
  remoteConnectionFailureDetails,
  remoteRecoveryMessage,
} from './recovery-texts';

test('a pause is told in minutes and seconds', () => {
  const status = { phase: 'cooldown', attempt: 5, remainingSeconds: 65 } as const;
  // 65 seconds are 1 minute and 5 seconds, the latter padded to two digits.
  const text = sourceText('status.remote.cooldown', { limit: 5, minutes: 1, seconds: '05' });
  expect(remoteRecoveryMessage(status, '')).toBe(text);
  // Being online silences even a detail that is at hand.
  expect(remoteRecoveryMessage({ ...status, phase: 'online' }, 'Gone.')).toBeNull();
});

test('attempts are counted from the first one that follows another', () => {
  // Attempt 0 is the first connection, which stays uncounted although seconds remain.
  const status = { phase: 'connecting', attempt: 0, remainingSeconds: 2 } as const;
  expect(remoteRecoveryMessage(status, null)).toBeNull();
  // The other half of the condition: a counted attempt is not told either when no seconds remain.
  const uncounted = { ...status, attempt: 1, remainingSeconds: 0 };
  expect(remoteRecoveryMessage(uncounted, null)).toBeNull();
  const text = sourceText('status.remote.reconnecting', { attempt: 1, count: 5 });
  expect(remoteRecoveryMessage({ ...status, attempt: 1 }, null)).toBe(text);
});

test('no attempt is announced in 0 seconds', () => {
  const status = { phase: 'waiting', attempt: 1, remainingSeconds: 0 } as const;
  expect(remoteRecoveryMessage(status, 'No agents.')).toBe('No agents.');
  expect(remoteRecoveryMessage(status, null)).not.toContain('0');
});

test('technical words are no reason for a user, but keep their reference', () => {
  // The message is none of the known texts, so the general reason replaces it, while the reference
  // passes through untouched.
  const error = new RemotePeerError({ message: 'SQLITE_BUSY: locked', reference: 'http/500' });
  const reason = sourceText('error.remote.connectionStepFailed');
  expect(remoteConnectionFailureDetails('agents', error)).toEqual({
    message: sourceText('status.remote.stageAgents', { reason }),
    reference: 'http/500',
  });
});

// A filled-in number passes with one to six digits; seven digits, markup or a single trailing
// space are enough to fail.
test.each([
  [sourceText('error.remote.hostBusy'), true],
  [sourceText('error.remote.signalRateLimited', { seconds: 60 }), true],
  [sourceText('error.remote.signalRateLimited', { seconds: '1234567' }), false],
  [sourceText('error.remote.signalRateLimited', { seconds: '<b>' }), false],
  [`${sourceText('error.remote.hostBusy')} `, false],
])('"%s" is a text of the connection: %s', (message, expected) => {
  expect(isSafeConnectionError(message)).toBe(expected);
});
