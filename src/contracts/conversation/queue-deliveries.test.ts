/*
 * Tests the guards for queue deliveries, queue snapshots and receipts, and the test that picks out
 * an agent's queued reply. A complete delivery is the base, and each case changes one field of it.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  isQueueDelivery,
  isQueuedAgentReply,
  isQueuedMessageReceipt,
  isQueueSnapshot,
  type QueueDelivery,
} from './queue-deliveries';

/**
 * Required makes the compiler ask for the optional fields as well, so the presence check covers
 * each field of the type.
 */
const delivery: Required<QueueDelivery> = {
  id: 'd1',
  messageId: 'm1',
  recipientAgentId: 'a1',
  sender: { kind: 'agent', agentId: 'a2' },
  text: '',
  attachments: [],
  replyToMessageId: 'm0',
  status: 'queued',
  position: 1,
  turnId: 't1',
  error: '',
  createdAt: '2026-03-01T08:00:00Z',
  editing: true,
  expectsReply: false,
  steerFallback: 'steer-failed',
};
/**
 * The time is 160 characters that form no date: the guard takes it, and a case below shows that
 * 161 is too long.
 */
const routine = {
  kind: 'routine',
  routineId: 'r1',
  runId: 'run1',
  routineName: 'Report',
  scheduledFor: 'x'.repeat(160),
};

test('a full delivery passes, and each field may be absent or null as agreed', () => {
  expect(fieldPresence(isQueueDelivery, delivery)).toEqual({
    accepted: true,
    mayBeAbsent: ['editing', 'expectsReply', 'steerFallback'],
    mayBeNull: ['replyToMessageId', 'position', 'turnId', 'error'],
  });
});

test.each([
  ['a user', { sender: { kind: 'user', name: 'Kim' } }, true],
  ['a routine', { sender: routine }, true],
  ['a time that is too long', { sender: { ...routine, scheduledFor: 'x'.repeat(161) } }, false],
  ['an unknown sender', { sender: { kind: 'system' } }, false],
  ['position 0', { position: 0 }, false],
  ['position 1.5', { position: 1.5 }, false],
])('a delivery with %s', (_, change, accepted) => {
  expect(isQueueDelivery({ ...delivery, ...change })).toBe(accepted);
});

test('a queue may be held, and a receipt lists what became of a message', () => {
  const hold = { reason: 'channel-task', channelId: 'c1', channelName: 'Launch', agentId: 'a1' };
  // Takes the hold as unknown so that a wrong reason can be tried as well.
  const accepts = (held: unknown) =>
    isQueueSnapshot({ agentId: 'a1', deliveries: [delivery], hold: held });
  expect([undefined, null, hold, { ...hold, reason: 'busy' }].map(accepts)).toEqual([
    true,
    true,
    true,
    false,
  ]);
  // A full delivery stands in a receipt here, which shows that fields beyond the four it needs do
  // no harm.
  expect(
    isQueuedMessageReceipt({ messageId: 'm1', deliveries: [{ ...delivery, position: null }] }),
  ).toBe(true);
  // Null means the delivery has no position and passes; undefined counts as missing and fails.
  expect(
    isQueuedMessageReceipt({ messageId: 'm1', deliveries: [{ ...delivery, position: undefined }] }),
  ).toBe(false);
});

// The base delivery already is such a reply, so the empty change passes and each other case breaks
// one condition. Leaving expectsReply undefined is not the same as false.
test.each([
  ['it needs no answer', {}, true],
  ['it expects one', { expectsReply: true }, false],
  ['it does not say', { expectsReply: undefined }, false],
  ['it runs already', { status: 'running' as const }, false],
  ['it answers nothing', { replyToMessageId: null }, false],
  ['a person wrote it', { sender: { kind: 'user' as const } }, false],
])('an agent reply in the queue: %s', (_, change, expected) => {
  expect(isQueuedAgentReply({ ...delivery, ...change })).toBe(expected);
});
