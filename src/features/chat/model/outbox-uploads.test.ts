/*
 * Checks the file count that enqueuingItem reports while a message's files go up and after the
 * server has the message.
 */
import { expect, test } from 'vitest';
import { createOutboxMessage } from '#/features/outbox/model/outbox-messages';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { enqueuingItem } from './outbox-uploads';
import type { ChatOutbox } from './use-chat-outbox';

const file = {
  id: 'f',
  name: 'plan.pdf',
  mimeType: 'application/pdf',
  size: 9,
  uri: '',
  sha256: '',
};
/**
 * The same file stands here twice, as the total counts entries and not distinct ids.
 */
const message = createOutboxMessage(
  'c',
  { kind: 'agent', serverId: 'studio', agentId: 'mira' },
  { text: '', replyToMessageId: null, files: [file, file] },
  '2026-03-01T08:00:00.000Z',
);

// Null stands for no upload entry. The last case would then fall back to 0, but the state "sent"
// makes it 2.
test.each<[string, OutboxMessage['state'], number | null, number]>([
  ['before the first file', 'sending', 0, 0],
  ['after the first file', 'sending', 1, 1],
  ['once the server has the message', 'sent', null, 2],
])('a message on its way into the queue tells its files %s', (_, state, completed, progress) => {
  const upload = completed === null ? [] : [['c', { completed, current: 0, cancelling: false }]];
  const outbox = { uploads: new Map(upload as []), rowOf: () => ({}) } as unknown as ChatOutbox;
  expect(enqueuingItem(outbox, { ...message, state })).toMatchObject({ progress, total: 2 });
});
