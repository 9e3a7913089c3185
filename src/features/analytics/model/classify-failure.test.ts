/*
 * Feeds errors of many shapes to `classifyFailure` in one table and compares the cause that comes
 * out. The rows pin that a telling code beats the words, and what is read next when the codes or
 * an inner error tell nothing.
 */
import { expect, test } from 'vitest';
import { classifyFailure } from './classify-failure';

const coded = (code: unknown, message = '') => Object.assign(new Error(message), { code });
/**
 * The message speaks of the disk, so 'storage' as a result means that the status told nothing and
 * the words decided, as with 404.
 */
const streamCut = (httpStatusCode?: number) => ({
  message: 'disk full',
  codexErrorInfo: { responseStreamDisconnected: { httpStatusCode } },
});

const loop: Record<string, unknown> = { message: 'Request timed out' };
// The inner error points back to the outer one. Its 'It broke' gives 'unknown' and the way back is
// barred, so the outer 'Request timed out' decides: 'timeout'.
loop.error = { message: 'It broke', error: loop };

test.each([
  ['a code counts before the words', coded('ECONNRESET', 'permission denied'), 'network'],
  ['a code that is a cause', coded('not_found'), 'not_found'],
  ['an unknown code leaves the words', coded('E_ODD', 'permission denied'), 'permission'],
  ['a code known to tell nothing', coded('contextWindowExceeded', 'timed out'), 'unknown'],
  ['a stream cut without a status', streamCut(), 'network'],
  ['a stream cut by an overloaded provider', streamCut(503), 'provider_unavailable'],
  ['a stream cut with another status', streamCut(404), 'storage'],
  ['an error within', { error: { code: 'rate_limit_error' } }, 'rate_limit'],
  ['an error within that tells nothing', { error: {}, message: 'disk full' }, 'storage'],
  ['an error that leads back to itself', loop, 'timeout'],
  ['the earlier rule wins', 'fetch failed: not authenticated', 'authentication'],
  ['a status in a text', 'HTTP/1.1 503', 'provider_unavailable'],
  ['a status name', '14 UNAVAILABLE', 'provider_unavailable'],
  ['the plain word', 'unavailable', 'unknown'],
  ['a number', 42, 'unknown'],
  ['nothing', undefined, 'unknown'],
])('%s', (_, error, cause) => {
  expect(classifyFailure(error)).toBe(cause);
});
