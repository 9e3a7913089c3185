/*
 * Pins the signed authentication text down to its exact escapes, with and without a host nonce,
 * since a single differing byte would break the signature.
 */
import { expect, test } from 'vitest';
import { teamProtocolV2AuthenticationTranscript } from './authentication-statement';

/**
 * Each odd character tests one habit of JSON.stringify: quotes, backslashes, line breaks, U+0001
 * and the lone surrogate are escaped, while é and U+007F stay raw.
 */
const parts = {
  hostId: 'host-1',
  sessionId: 'séance',
  ticket: 'a"b\\c/d',
  clientPublicKey: '-----BEGIN PUBLIC KEY-----\nMCow\n-----END PUBLIC KEY-----\n',
  clientNonce: 'client\u0001\u007f',
  clientFingerprint: 'AA:01',
  hostFingerprint: 'BB:02\ud800',
};

test.each([
  ['without a host nonce', undefined, '""'],
  ['with a host nonce', 'host', '"host"'],
])('both sides sign the same bytes %s', (_, hostNonce, written) => {
  expect(teamProtocolV2AuthenticationTranscript({ ...parts, hostNonce })).toBe(
    String.raw`["tandrel-team-v2-auth","host-1","séance","a\"b\\c/d",` +
      String.raw`"-----BEGIN PUBLIC KEY-----\nMCow\n-----END PUBLIC KEY-----\n",` +
      `"client\\u0001\u007f",${written},"AA:01",` +
      String.raw`"BB:02\ud800"]`,
  );
});
