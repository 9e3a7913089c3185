/*
 * Checks which properties pass `sanitizeMobileEvent` and which size class a byte count falls into.
 * A refused property vanishes without an error, so the rows expect either the input unchanged or
 * an empty object.
 */
import { expect, test } from 'vitest';
import {
  attachmentSizeBucket,
  type MobileEventName,
  type MobileEventProperties,
  sanitizeMobileEvent,
} from './event-catalogue';

const NONE = {};

test.each<[string, MobileEventName, MobileEventProperties, 'kept' | typeof NONE]>([
  ['a property of another event', 'message_send', { kind: 'prompt' }, NONE],
  ['a name that every object has', 'message_send', { constructor: 'x', toString: 'x' }, NONE],
  ['the largest count', 'message_send', { attachment_count: 1_000_000 }, 'kept'],
  ['too large a count', 'message_send', { attachment_count: 1_000_001 }, NONE],
  ['half a file', 'message_send', { attachment_count: 1.5 }, NONE],
  ['a fraction of a millisecond', 'voice_turn', { duration_ms: 12.75 }, 'kept'],
  ['a time that is no number', 'voice_turn', { duration_ms: Number.NaN }, NONE],
  ['more than a day', 'voice_turn', { duration_ms: 86_400_001 }, NONE],
  ['a result of its own', 'account_sign_in_started', { result: 'code_sent' }, 'kept'],
  ['the usual result', 'account_sign_in_started', { result: 'succeeded' }, NONE],
  ['a result that is no text', 'account_sign_out', { result: true }, NONE],
  ['a model', 'conversation_opened', { model: 'gpt-5' }, 'kept'],
  ['free text as a model', 'conversation_opened', { model: 'my secret plan' }, NONE],
])('%s', (_, name, properties, expected) => {
  // With 'kept' the row expects its own properties back, equal in value.
  expect(sanitizeMobileEvent(name, properties)).toEqual(
    expected === 'kept' ? properties : expected,
  );
});

// The first two limits belong to the class above them, the last to the class below: 100_000 is
// already 'under_1mb', 10_485_760 still 'under_10mb'.
test.each([
  [99_999, 'under_100kb'],
  [100_000, 'under_1mb'],
  [1_000_000, 'under_10mb'],
  [10_485_760, 'under_10mb'],
  [10_485_761, 'over_10mb'],
])('%i bytes are %s', (bytes, bucket) => {
  expect(attachmentSizeBucket(bytes)).toBe(bucket);
});
