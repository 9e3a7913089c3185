/*
 * Follows an edit of a queued message: the steps that decodeQueueEditRequest lets through or
 * refuses, the one route that takes them, and how a refusal is recognised later. The last test
 * covers the id that a sender may give a message.
 */
import { expect, test } from 'vitest';
import { decodeMessageClientId } from './message-client-id-v1';
import {
  decodeQueueEditRequest,
  isQueueEditRejected,
  isQueueEditRoute,
  QueueEditRejectedError,
} from './queue-edit-v1';

const edit = { deliveryId: 'delivery-1', editId: 'edit-1' };
/**
 * Names are distinct within one list, but two lists overlap: files(4) and files(6) share four
 * names, and the save step accepts that.
 */
const files = (count: number) => Array.from({ length: count }, (_, index) => `file-${index}`);

// The save step holds 4 and 6 files, which makes 10 and passes. Below, 11 in one list or 5 and 6
// together are refused. An empty text and an empty list are fine.
test.each([
  [{ ...edit, action: 'begin' }],
  [{ ...edit, action: 'retain-attachments', attachmentDraftIds: [] }],
  [
    {
      ...edit,
      action: 'save',
      text: '',
      keepAttachmentIds: files(4),
      attachmentDraftIds: files(6),
    },
  ],
])('the step %j travels with its own members only', (step) => {
  expect(decodeQueueEditRequest({ ...step, extra: 1 })).toStrictEqual(step);
});

test.each([
  ['an unknown step', { ...edit, action: 'steer' }],
  ['no edit', { deliveryId: 'delivery-1', action: 'begin' }],
  ['too many files', { ...edit, action: 'retain-attachments', attachmentDraftIds: files(11) }],
  [
    'too many files together',
    {
      ...edit,
      action: 'save',
      text: '',
      keepAttachmentIds: files(5),
      attachmentDraftIds: files(6),
    },
  ],
])('refused: %s', (_, body) => {
  expect(() => decodeQueueEditRequest(body)).toThrow('Invalid queue edit request.');
});

test('one route alone edits the queue', () => {
  const path = '/v1/agents/mira/queue/edit';
  expect(isQueueEditRoute('POST', `${path}?a=b`)).toBe(true);
  // Another method and a further path segment are both refused, while the query above did no harm.
  expect(isQueueEditRoute('PUT', path) || isQueueEditRoute('POST', `${path}/1`)).toBe(false);
});

test('a refused edit is known by its text, however it is wrapped', () => {
  const error = new QueueEditRejectedError('The message is already running.');
  // The text is found inside a longer message, so the class of the error does not matter. A bare
  // string is not recognised, even with the same text.
  expect(isQueueEditRejected(new Error(`Failed: ${error.message}`))).toBe(true);
  expect(isQueueEditRejected(error.message)).toBe(false);
});

test('a message may carry the id that its sender gave it', () => {
  // Only the id comes back, without the text, so that it can be spread into another body.
  expect(decodeMessageClientId({ text: '', clientMessageId: 'a' })).toStrictEqual({
    clientMessageId: 'a',
  });
  expect(decodeMessageClientId({ text: '' })).toStrictEqual({});
  // Null is not the same as leaving the id out, and is refused.
  expect(() => decodeMessageClientId({ clientMessageId: null })).toThrow(
    'Invalid client message id.',
  );
});
