/*
 * Pins down how failed requests are classified and which routes count as heavy. Tables feed status
 * codes, peer texts and paths to the pure functions, and a partial match compares the fields that
 * each row names.
 */
import { expect, test } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { isHeavyRoute } from './heavy-routes';
import { decodeAnswer, reportedFailure, statusFailure } from './transport-error';

const unexplained = sourceText('error.remote.serverRequestFailed');

// An empty error text counts as none, and 503 is retryable while 404 is not. A 409 depends on
// method and route: the query is ignored, and "a%2F1" stays one path segment.
test.each([
  ['GET', '/v1/agents', 204, null, null],
  ['GET', '/v1/agents', 503, null, { code: 'http', message: unexplained, retryable: true }],
  ['GET', '/v1/agents', 404, { error: 'Gone.' }, { code: 'http', message: 'Gone.' }],
  ['GET', '/v1/agents', 400, { error: '' }, { code: 'http', message: unexplained }],
  ['POST', '/v1/prompts/respond?now=1', 409, { error: 'Late.' }, { code: 'inactive-request' }],
  ['GET', '/v1/prompts/respond', 409, null, { code: 'http', retryable: false }],
  ['POST', '/v1/agents/a%2F1/queue/edit', 409, null, { code: 'queue-edit-rejected' }],
  ['POST', '/v1/agents/a1/messages', 409, null, { code: 'http' }],
])('%s %s answered with %i', (method, path, status, body, expected) => {
  const failure = statusFailure(method, path, status, body);
  if (expected === null) expect(failure).toBeNull();
  else expect(failure).toMatchObject({ status, reference: `http/${status}`, ...expected });
});

// The last text sounds like a timeout but is not among the known ones, so it ends as "decode":
// texts must match exactly.
test.each([
  [sourceText('error.remote.channelNotOpen'), 'disconnected', true],
  [sourceText('error.remote.uploadTimeout'), 'timeout', true],
  [sourceText('error.remote.downloadDamaged'), 'file', false],
  ['The upload took too long.', 'decode', false],
])('the failure "%s" of a peer is "%s"', (message, code, retryable) => {
  expect(reportedFailure(message, 'webrtc/x')).toMatchObject({
    message,
    code,
    retryable,
    reference: 'webrtc/x',
  });
});

test('an answer that cannot be read says why', () => {
  const cause = new Error('The server returned an invalid agent.');
  const decode = () => {
    throw cause;
  };
  expect(() => decodeAnswer(decode, {})).toThrow(
    expect.objectContaining({ code: 'decode', message: cause.message, cause }),
  );
});

// An id fills exactly one non-empty segment, so "a1/more/usage" and "agents//usage" are not heavy.
// The method counts as well.
test.each([
  ['GET', '/v1/agents/a1/conversation-page?limit=50', true],
  ['POST', '/v1/agents/a1/conversation-page', false],
  ['GET', '/v1/agents/usage', true],
  ['GET', '/v1/agents/a1/more/usage', false],
  ['GET', '/v1/agents//usage', false],
  ['POST', '/v1/agent-tasks/list', true],
  ['GET', '/v1/agent-tasks/list', false],
  ['GET', '/v1/agents', false],
])('%s %s: heavy is %s', (method, path, heavy) => {
  expect(isHeavyRoute(method, path)).toBe(heavy);
});
