/*
 * Checks what the two remote session decoders accept, what they return and which message a refusal
 * carries. The cases build on a valid object and change a member of it, so a failure points at the
 * rule for that member. Both decoders must return their own members alone.
 */
import { expect, test } from 'vitest';
import { decodeRemoteSession, decodeRemoteSessionTicket } from './remote-session';

const ticket = { ticket: 't', expiresAt: 1, signalUrl: 'wss://signal.test/connect' };

test.each(['wss://signal.test', 'ws://localhost:4200/x', 'ws://10.0.0.7'])(
  'a ticket may lead to %s',
  (signalUrl) => {
    // The extra `more` has to be gone from the result, and `signalUrl` must come back exactly as
    // it was sent.
    expect(decodeRemoteSessionTicket({ ...ticket, signalUrl, more: 1 })).toEqual({
      ...ticket,
      signalUrl,
    });
  },
);

// `/connect` is no full address and fails at parsing, while the two before it parse and fail on
// protocol and host.
test.each([
  [{ signalUrl: 'ws://signal.test' }, 'Invalid Divuva Reduda URL.'],
  [{ signalUrl: 'https://signal.test' }, 'Invalid Divuva Reduda URL.'],
  [{ signalUrl: '/connect' }, 'Invalid signalUrl.'],
  [{ ticket: null }, 'Invalid ticket.'],
  [{ expiresAt: '1' }, 'Invalid remote ticket expiration.'],
])('a ticket with %o is refused', (change, message) => {
  expect(() => decodeRemoteSessionTicket({ ...ticket, ...change })).toThrow(message);
});

test('a session needs its three members', () => {
  const session = { sessionId: 's', hostId: 'h', expiresAt: 1 };
  expect(decodeRemoteSession({ ...session, more: 1 })).toEqual(session);
  expect(() => decodeRemoteSession(null)).toThrow('Invalid remote session.');
  expect(() => decodeRemoteSession({ ...session, hostId: 1 })).toThrow('Invalid hostId.');
  expect(() => decodeRemoteSession({ ...session, expiresAt: 1.5 })).toThrow(
    'Invalid remote session expiration.',
  );
});
