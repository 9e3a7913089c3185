/*
 * Pins down how a failure of any shape becomes a kind, a sentence for the user and a short
 * reference. Classification comes first: a known kind has its own sentence, and only an "unknown"
 * message is checked for fitness, translated and redacted. The reference is taken from the error
 * separately, so it does not depend on which sentence wins.
 */
import { expect, test } from 'vitest';
import { errorReference, referenceFrom, safeReference } from '#/base/error-reference';
import { loadLanguage } from '#/i18n/load-language';
import { classifyUserError, userErrorDetails, userErrorMessage } from './user-error-message';

// Near misses mark the limits of the patterns. "5030 items" has a fourth digit after 503, and
// "http 4011" one after 401, so neither is a status. "Download failed" contains "load failed", but
// not at the start or after a colon. The 429 in brackets is not at the start either, so the phrase
// pattern finds it, not the status check.
test.each([
  [new TypeError('Network request failed'), 'network'],
  ['connect ECONNREFUSED 127.0.0.1:80', 'network'],
  ['fetch failed: Es besteht keine Verbindung zum Internet.', 'network'],
  [Object.assign(new Error('late'), { name: 'TimeoutError' }), 'timeout'],
  ["ENOENT: no such file, open '/var/x'", 'not-found'],
  ['HTTP 503: upstream', 'service'],
  ['403', 'permission'],
  ['5030 items', 'unknown'],
  ['Request failed (429 Too Many Requests)', 'rate-limit'],
  ['answer {"status": 401}', 'auth'],
  ['http 4011', 'unknown'],
  ['Download failed. Try again.', 'unknown'],
  ['The skill load failed. Choose another one.', 'unknown'],
  [null, 'unknown'],
])('%s is of the kind %s', (error, kind) => {
  expect(classifyUserError(error)).toBe(kind);
});

// Each case must classify as "unknown", or the sentence of its kind would replace the fallback.
// The 401 letters are one over the limit of 400. The RangeError is refused for its class, while
// the wrapped fault is a plain string and is caught by its wording alone.
test.each([
  ['too long', 'a'.repeat(401)],
  ['a fault in the program', new RangeError('Invalid array length')],
  ['a database code', 'failed: SQLITE_BUSY'],
  ['an unknown system code', 'EWEIRD: no such thing'],
  ['a stack', 'It broke\n    at run (index.js:1)'],
  ['markup', ' <html>502</html>'],
  ['JSON', '{"a":1}'],
  ['a path', 'Cannot open /Users/ada/notes'],
  ['a drive', 'Cannot open C:\\notes'],
  ['a path on Android', 'Cannot open /data/user/0/bot.vosel.mobile/cache/x'],
  ['a module of the phone', "Calling the 'set' function has failed\n→ Caused by: -25308"],
  ['a request that was stopped', new DOMException('signal is aborted without reason')],
  ['a fault in the program that was wrapped', 'undefined is not a function'],
  [
    'a fault of the connection in the browser',
    "Failed to execute 'send' on 'RTCDataChannel': RTCDataChannel.readyState is not 'open'",
  ],
  ['an answer that breaks the protocol', 'Invalid Team protocol v8 HTTP response.'],
  ['a request that breaks it', 'Invalid admin month.'],
  ['an answer of the marketplace that nobody can read', 'Invalid skill detail response.'],
  ['an answer to another question', 'Storage response does not match the request.'],
  ['a page that nobody can read', 'The server returned an invalid conversation page.'],
  ['a list that nobody can read', 'The host returned invalid routines.'],
  [
    'a code of another computer',
    'The redeemed Mobile Connect code belongs to a different desktop identity.',
  ],
  ['an address that is missing', 'A valid skill id and revision are required.'],
  ['nothing', {}],
])('%s is never shown', (_, error) => {
  expect(userErrorMessage(error, 'It did not work.')).toBe('It did not work.');
});

test("a server's message is shown in the user's language, without its secrets", async () => {
  await loadLanguage('de');
  expect(userErrorMessage(new Error('Download failed. Try again.'), '', 'de')).toBe(
    'Download fehlgeschlagen. Versuche es erneut.',
  );
  // A sentence without a translation keeps its own words; redaction runs last and replaces just
  // the value of the token.
  expect(userErrorMessage('Ein Fehler mit token=abc123', '', 'de')).toBe(
    'Ein Fehler mit token=[redacted]',
  );
});

test('the reference is shown whatever the sentence', () => {
  const error = Object.assign(new Error('HTTP 503'), { reference: 'http/503' });
  // The 503 turns the message into the general service sentence, yet the reference still comes
  // through.
  expect(userErrorDetails(error, '').reference).toBe('http/503');
  expect(errorReference({ reference: 'speech/not-allowed' })).toBe('speech/not-allowed');
  expect(errorReference(undefined)).toBeNull();
});

test('a reference is made of short lower-case words and numbers', () => {
  // A null part is left out, not written as an empty segment.
  expect(referenceFrom('http', 404, null)).toBe('http/404');
  expect(referenceFrom('signal', 'close', 1006)).toBe('signal/close/1006');
  // One unfit part voids the whole reference; it is not dropped as null is.
  expect(referenceFrom('http', 500, 'Not a code')).toBeNull();
  expect(referenceFrom(undefined)).toBeNull();
  expect(safeReference('signal/session_revoked')).toBe('signal/session_revoked');
  expect(safeReference('https://a.example/?b')).toBeNull();
});
