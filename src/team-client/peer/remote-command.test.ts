/*
 * Checks how commands are read from unknown values and how the mailbox settles the promises of
 * commands it has sent. The mailbox test is one story: each step builds on the commands that the
 * steps before it left unanswered, so their order matters.
 */
import { expect, test, vi } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { createRemoteCommandMailbox, decodeRemoteTeamCommand } from './remote-command';
import type { RemoteTeamCommand } from './remote-peer-types';

const REQUEST = {
  id: 'r1',
  type: 'request',
  method: 'POST',
  path: '/v1/agents',
  body: { name: 'Ada' },
  timeoutMs: 5,
  upload: { name: 'a', mimeType: 'b', base64: '' },
  largeDownload: { maxBytes: 1, mimeType: 'b' },
};

// Each row holds a title, the value and the expected command; null means unreadable, yet the id
// still comes back. The added `extra` would fail the comparison if it were copied along.
test.each([
  ['a whole request', { ...REQUEST, extra: 1 }, REQUEST],
  ['no body', { ...REQUEST, body: undefined }, null],
  ['an upload without its content', { ...REQUEST, upload: { name: 'a', mimeType: 'b' } }, null],
  ['a connect without a key', { id: 'r1', type: 'connect', hostId: 'h' }, null],
  ['a disconnect', { id: 'r1', type: 'disconnect', extra: 1 }, { id: 'r1', type: 'disconnect' }],
])('%s is read, or answered by its id', (_, value, command) => {
  expect(decodeRemoteTeamCommand(value)).toEqual({ command, commandId: 'r1' });
});

test('a command with no readable id cannot be answered', () => {
  expect(decodeRemoteTeamCommand({ ...REQUEST, id: 1 })).toEqual({
    command: null,
    commandId: null,
  });
});

test('commands wait for their answers until the host changes', async () => {
  const deliver = vi.fn();
  const mailbox = createRemoteCommandMailbox(deliver);
  const connect = (id: string, hostPublicKey: string): RemoteTeamCommand => ({
    id,
    type: 'connect',
    hostId: 'h',
    hostPublicKey,
  });
  const first = mailbox.send(connect('1', 'key'));
  // Same host and key as the first connect, so the first one stays pending and can still be
  // answered.
  const again = mailbox.send(connect('2', 'key'));
  mailbox.receive({ commandId: '1', ok: true });
  mailbox.receive({ commandId: 'unknown', ok: true });
  expect(await first).toEqual({ commandId: '1', ok: true });

  // The host id is the same and only the key differs, which is enough to cancel '2'. '1' already
  // has its answer and is left alone.
  const other = mailbox.send(connect('3', 'another key'));
  const error = sourceText('error.remote.serverConnectionReplaced');
  expect(await again).toEqual({ commandId: '2', ok: false, error });
  expect(mailbox.outstanding().map(({ id }) => id)).toEqual(['3']);
  // Cancels '3' and then waits for an answer itself, so it takes the dispose below to settle it.
  const disconnect = mailbox.send({ id: '4', type: 'disconnect' });
  expect(await other).toMatchObject({ ok: false, error });
  mailbox.dispose();
  expect(await disconnect).toMatchObject({ ok: false, error });
  // One delivery for each of the four sends; answers and cancellations deliver nothing.
  expect(deliver).toHaveBeenCalledTimes(4);
});
