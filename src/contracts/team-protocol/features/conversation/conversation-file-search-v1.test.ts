/*
 * Puts a page of found files through the route codec and then through the caller's own check,
 * which must agree on what they accept. The refused pages go to the caller's check alone. The last
 * test covers the event of a quietly ended turn.
 */
import { expect, test } from 'vitest';
import { sampleMessage } from '../../../conversation/testing/sample-events';
import {
  CONVERSATION_FILE_SEARCH_CODECS,
  CONVERSATION_FILE_SEARCH_ROUTES,
  decodeConversationFileSearchResponse,
} from './conversation-file-search-v1';
import { quietTurnEvent } from './quiet-turn-v1';

const result = {
  agentId: 'mira',
  messageId: 'message-1',
  createdAt: '2026-03-01T08:00:00.000Z',
  attachment: sampleMessage.voiceRecording,
};
/**
 * Exactly the page limit; the refused case below has one more.
 */
const page = { results: Array(100).fill(result), nextCursor: 'next' };
/**
 * A missing codec would leave undefined behind the optional calls, and the comparisons would fail.
 */
const codec = CONVERSATION_FILE_SEARCH_CODECS.get(CONVERSATION_FILE_SEARCH_ROUTES.search);

test('a full page passes the codec of the route and the check of the caller', () => {
  expect(codec?.request({ query: 'voice', cursor: null })).toStrictEqual({
    query: 'voice',
    cursor: null,
  });
  expect(decodeConversationFileSearchResponse(codec?.response(200, page))).toStrictEqual(page);
});

// The 101 nulls count as a wrong page, not as wrong results, so the length is checked before the
// entries. The second page lacks nextCursor, which is also noticed before its null result.
test.each([
  ['page', { ...page, results: Array(101).fill(null) }],
  ['page', { results: [null] }],
  ['result', { ...page, results: [{ ...result, messageId: 1 }] }],
])('a wrong %s is refused', (what, value) => {
  expect(() => decodeConversationFileSearchResponse(value)).toThrow(
    `Invalid conversation file search ${what}.`,
  );
});

test('the event of a quiet end keeps its own members only', () => {
  const turn = { agentId: 'mira', threadId: 'thread-1', turnId: 'turn-1', status: '' };
  const event = { type: 'quiet-turn-completed', ...turn };
  expect(quietTurnEvent({ ...event, extra: 1 })).toStrictEqual(event);
  expect(quietTurnEvent({ ...event, type: 'turn-completed' })).toBeNull();
  // The origin may be missing, as above, but is checked once it is there.
  expect(() => quietTurnEvent({ ...event, origin: 'bot' })).toThrow(
    'Invalid quiet turn completion.',
  );
});
