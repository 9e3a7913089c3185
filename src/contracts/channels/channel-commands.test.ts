/*
 * Pins down what the two parsers of channel input let through: a valid command or read request
 * comes back with its known members, and a wrong one throws a fixed text. Each command case
 * spreads a form over the shared `head`, so a form can also replace one of the ids. `send` and
 * `request` are valid as they stand, and the table of refusals breaks one field of them at a time.
 */
import { expect, test } from 'vitest';
import { parseChannelCommand, parseChannelRead } from './channel-commands';

const head = { operationId: 'operation-1', channelId: 'channel-1' };
const draft = { name: 'Release', title: '', instructions: '', members: [], leadAgentId: null };
/**
 * The blank text passes only because a draft is attached. The refusals below empty the attachments
 * of this same sample to show the other side.
 */
const send = {
  type: 'send',
  text: ' ',
  recipientAgentId: null,
  replyToMessageId: null,
  attachmentDraftIds: ['draft-1'],
};
const request = {
  type: 'request',
  text: 'Report.',
  recipientAgentId: 'agent-1',
  requestMessageId: 'entry-1',
  origin: { kind: 'routine', routineId: 'routine-1', routineName: 'Report', runId: 'run-1' },
};

test.each([
  { type: 'save', draft },
  { type: 'save', draft, update: true },
  { type: 'restore' },
  { type: 'read', throughSequence: 0 },
  { type: 'reassign', taskId: 'task-1', recipientAgentId: null },
  send,
  request,
])('keeps the members of a $type command and no others', (form) => {
  // `toStrictEqual` tells an absent member from an undefined one, so a plain save must come back
  // without any `update` key.
  expect(parseChannelCommand({ ...head, ...form, extra: 1 })).toStrictEqual({ ...head, ...form });
});

test('the draft of an older client is upgraded, and only true means update', () => {
  const { title: _title, instructions: _instructions, ...rest } = draft;
  // `purpose` stands in for both newer texts: it becomes `instructions`, and `title` is filled
  // with an empty text.
  const command = { ...head, type: 'save', draft: { ...rest, purpose: 'Ship' }, update: 'yes' };
  expect(parseChannelCommand(command)).toStrictEqual({
    ...head,
    type: 'save',
    draft: { ...draft, instructions: 'Ship' },
  });
});

test.each([
  ['an unknown type', { type: 'delete' }],
  ['no draft', { type: 'save' }],
  ['nothing to mark as read', { type: 'read' }],
  ['a recipient not named at all', { type: 'reassign', taskId: 'task-1' }],
  ['neither text nor attachment', { ...send, attachmentDraftIds: [] }],
  ['a request of blanks', { ...request, text: ' ' }],
  ['a request of no routine', { ...request, origin: { ...request.origin, kind: 'agent' } }],
  ['no operation', { type: 'archive', operationId: '' }],
])('refuses %s', (_, form) => {
  expect(() => parseChannelCommand({ ...head, ...form })).toThrow(
    'Provide a valid channel command.',
  );
});

test('a read request names a channel and perhaps a place in it', () => {
  expect(parseChannelRead({ channelId: 'c', extra: 1 })).toStrictEqual({ channelId: 'c' });
  expect(parseChannelRead({ channelId: 'c', beforeSequence: 0 }).beforeSequence).toBe(0);
  expect(() => parseChannelRead({ channelId: 'c', beforeSequence: null })).toThrow(
    'Provide a valid channel and message cursor.',
  );
});
