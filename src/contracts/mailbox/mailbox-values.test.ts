/*
 * Pins down which status reports may follow one another, the exact form of a message id and the
 * hour at which a mailbox's day changes.
 */
import { expect, test } from 'vitest';
import { canAck, isMailboxMessageId, MAILBOX_STATUSES, mailboxDay } from './mailbox-values';

test('a handler reports forwards, and repeats only what is under way', () => {
  const reported = MAILBOX_STATUSES.map((current) => [
    current,
    MAILBOX_STATUSES.filter((next) => canAck(current, next)),
  ]);
  // Every status needs an entry here, even one that allows nothing. The lists follow the order of
  // `MAILBOX_STATUSES`, not that of the transition table.
  expect(Object.fromEntries(reported)).toEqual({
    received: ['delivered', 'failed'],
    delivered: ['delivered', 'processing', 'replied', 'failed'],
    processing: ['processing', 'replied', 'failed'],
    replied: [],
    failed: [],
    quarantined: [],
    deleted: [],
  });
});

test.each([
  ['26 small letters and digits', '0123456789abcdefghijklmnop', true],
  ['one too few', '0123456789abcdefghijklmno', false],
  ['one too many', '0123456789abcdefghijklmnopq', false],
  ['a capital', '0123456789abcdefghijklmnoP', false],
  ['a hyphen', '0123456789abcdefghijklmno-', false],
  ['a line end behind it', '0123456789abcdefghijklmnop\n', false],
  ['no text', 1, false],
])('as a message id, %s: %s', (_, id, accepted) => {
  expect(isMailboxMessageId(id)).toBe(accepted);
});

// Two hours are added before the date is cut off: 22:00 becomes midnight of 2 January, one
// millisecond less stays on the 1st.
test("a mailbox's day begins at 22:00 UTC", () => {
  const start = Date.UTC(2024, 0, 1, 22);
  expect([start - 1, start, 0].map(mailboxDay)).toEqual(['2024-01-01', '2024-01-02', '1970-01-01']);
});
