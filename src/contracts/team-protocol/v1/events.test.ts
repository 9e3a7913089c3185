/*
 * Checks the version 1 event codec against sample records. The first table sends each type through
 * the encoder with extra members and through the decoder, and compares exact text, so the order of
 * members counts as well as their content. The later tests cover dropped nested members, limits
 * and rules between members, and how unknown types differ from malformed events. Refusal cases
 * start from the valid samples, so these must stay valid for a refusal to mean anything.
 */
import { expect, test } from 'vitest';
import { decodeTeamProtocolV1Event, encodeTeamProtocolV1Event } from './events';
import * as example from './testing/sample-records';

/**
 * Spread into the cases in the key order that the shapes use; another order here would break the
 * text comparison.
 */
const turn = { botId: 'bot-1', threadId: 'thread-1', turnId: 'turn-1' };
const { directMessage, runtimeSnapshot, snapshot, page, approval } = example;

// Every type, members in the order in which they are written.
test.each<Record<string, unknown>>([
  { type: 'status', status: example.agentStatus },
  { type: 'usage-changed', usage: example.usage },
  { type: 'bots-changed', bots: [example.bot] },
  { type: 'memories-changed', botId: '' },
  { type: 'routines-changed', botId: 'bot-1' },
  { type: 'sidebar-layout-changed', layout: example.sidebarLayout },
  { type: 'conversation', snapshot },
  { type: 'conversation-invalidated', botId: 'bot-1', revision: 1 },
  { type: 'conversation-page', page },
  {
    type: 'conversation-delta',
    ...turn,
    messageId: 'message-1',
    delta: '',
    createdAt: '',
    revision: 0.5,
  },
  { type: 'queue-invalidated', botId: 'bot-1' },
  { type: 'queue-changed', snapshot: example.queue },
  { type: 'turn-started', ...turn, origin: 'routine' },
  { type: 'turn-completed', ...turn, status: 'any', origin: 'bot' },
  { type: 'prompt', requestId: 'r1', ...turn, questions: [example.promptQuestion] },
  { type: 'agent-input-resolved', kind: 'approval', requestId: 1, botId: 'bot-1' },
  { type: 'browser-takeover-requested', request: example.takeover },
  { type: 'browser-takeover-resolved', requestId: 'r1', botId: 'bot-1' },
  { type: 'approval', approval },
  { type: 'runtime-snapshot', snapshot: runtimeSnapshot },
  { type: 'browser-changed', tabs: [example.browserTab], activeTabId: null },
  { type: 'browser-control-changed', state: example.browserControl },
  { type: 'error', botId: 7, code: 'busy', message: 'Later.' },
  { type: 'team-identity', serverId: 's1', serverName: 'Studio', logoVersion: null },
  { type: 'team-presence', snapshot: example.presence },
  { type: 'team-direct-message', message: directMessage, memberIds: ['member-1', 'member-2'] },
  { type: 'team-direct-typing', senderMemberId: 'm1', recipientMemberId: 'm2', typing: true },
])('$type carries its known members in their order', (event) => {
  const text = JSON.stringify(event);
  // `JSON.stringify` writes these keys in insertion order, so equal text proves that the additions
  // are gone and that the rest stands in the shape's order.
  expect(encodeTeamProtocolV1Event(example.withMore(event))).toBe(text);
  // Parsing the text first gives the decoder a fresh object, as it would get from the wire,
  // instead of the sample itself.
  expect(decodeTeamProtocolV1Event(JSON.parse(text))).toEqual({ kind: 'known', event });
});

test('a conversation event has no read state', () => {
  // The extra member sits inside the snapshot, one level down. It is cut there and does not make
  // the event invalid.
  const event = { type: 'conversation', snapshot: { ...snapshot, readState: example.readState } };
  const known = { type: 'conversation', snapshot };
  expect(decodeTeamProtocolV1Event(event)).toEqual({ kind: 'known', event: known });
});

/**
 * Repeats one reference, so the records share their ids too. The cases that stay known show that
 * such repeats are not refused.
 */
const many = (count: number, value: unknown) => new Array(count).fill(value);

// The flag says whether the event must decode as known. List limits are tried one past their end,
// 101 against 100 and 33 against 32. Waiting requests in a snapshot are counted together: the
// sample's other lists bring two, so two takeovers make four and pass, while three make five. A
// command of 241 letters passes in a full approval but not in a snapshot, even when it is marked
// as truncated.
test.each<[string, Record<string, unknown>, boolean]>([
  [
    'a whole conversation is not counted',
    { type: 'conversation', snapshot: { ...snapshot, messages: many(101, example.message) } },
    true,
  ],
  [
    'a page has 100 messages',
    { type: 'conversation-page', page: { ...page, messages: many(101, example.message) } },
    false,
  ],
  ['a host has 100 agents', { type: 'bots-changed', bots: many(101, example.bot) }, false],
  [
    'a prompt has 32 questions',
    { type: 'prompt', requestId: 1, ...turn, questions: many(33, example.promptQuestion) },
    false,
  ],
  ['a turn may lack its origin', { type: 'turn-started', ...turn }, true],
  ['a turn has a known origin', { type: 'turn-started', ...turn, origin: 'system' }, false],
  [
    'the members of a message stand in order',
    { type: 'team-direct-message', message: directMessage, memberIds: ['member-2', 'member-1'] },
    false,
  ],
  [
    'no one writes to themselves',
    {
      type: 'team-direct-message',
      message: { ...directMessage, recipientMemberId: 'member-1' },
      memberIds: ['member-1', 'member-1'],
    },
    false,
  ],
  ['the active tab is null, not absent', { type: 'browser-changed', tabs: [] }, false],
  [
    'an approval in full is long',
    { type: 'approval', approval: { ...approval, command: 'x'.repeat(241) } },
    true,
  ],
  [
    'an approval in a snapshot is short',
    {
      type: 'runtime-snapshot',
      snapshot: {
        ...runtimeSnapshot,
        pendingApprovals: [{ ...approval, command: 'x'.repeat(241), truncated: true }],
      },
    },
    false,
  ],
  [
    'a snapshot tells of cut approvals',
    { type: 'runtime-snapshot', snapshot: { ...runtimeSnapshot, pendingApprovals: [approval] } },
    false,
  ],
  [
    'four requests wait in all',
    {
      type: 'runtime-snapshot',
      snapshot: { ...runtimeSnapshot, pendingBrowserTakeovers: many(2, example.takeover) },
    },
    true,
  ],
  [
    'five requests are too many',
    {
      type: 'runtime-snapshot',
      snapshot: { ...runtimeSnapshot, pendingBrowserTakeovers: many(3, example.takeover) },
    },
    false,
  ],
])('%s', (_, event, known) => {
  // An `unknown` outcome fails in both cases, so a misspelt type in the table cannot pass for a
  // refusal.
  expect(decodeTeamProtocolV1Event(event).kind).toBe(known ? 'known' : 'invalid');
});

// `constructor` is a name that plain objects inherit, so it would be found by a careless lookup in
// an object; here it must count as unknown. A type that is not text is reported as null, while a
// known type with a bad member keeps its name.
test.each([
  [{ type: 'turn-progress' }, { kind: 'unknown', type: 'turn-progress' }],
  [{ type: 'constructor' }, { kind: 'unknown', type: 'constructor' }],
  [
    { type: 'memories-changed', botId: 5 },
    { kind: 'invalid', type: 'memories-changed' },
  ],
  [{ type: 5 }, { kind: 'invalid', type: null }],
  [[], { kind: 'invalid', type: null }],
  [null, { kind: 'invalid', type: null }],
])('%o is told apart', (value, outcome) => {
  expect(decodeTeamProtocolV1Event(value)).toEqual(outcome);
  // The encoder gives null for unknown and invalid values alike, so only the decoder can tell them
  // apart.
  expect(encodeTeamProtocolV1Event(value)).toBeNull();
});
