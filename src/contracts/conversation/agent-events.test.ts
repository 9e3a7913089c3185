/*
 * Runs `isAgentEvent` over the shared sample events, then over copies with changed members, and
 * last over values that are no agent events. The changed copies mark the edges of single guards,
 * where similar members of different events follow different rules.
 */
import { expect, test } from 'vitest';
import { isAgentEvent } from './agent-events';
import { sampleEvents, sampleMessage, samplePage } from './testing/sample-events';

test.each(sampleEvents.map((event) => [event.type, event]))(
  'a full "%s" event passes',
  (_, event) => {
    expect(isAgentEvent(event)).toBe(true);
    // An event with a member that its guard does not know must still pass, or a newer host could
    // not add one.
    expect(isAgentEvent({ ...event, addedByNewerHost: {} })).toBe(true);
  },
);

const ofType = (type: string) => sampleEvents.find((event) => event.type === type);

// 2 ** 53 is one more than the largest safe integer. The same number passes as the revision of a
// conversation and fails as that of a channel.
test.each([
  [
    'a conversation revision has no upper bound',
    'conversation-invalidated',
    { revision: 2 ** 53 },
    true,
  ],
  ['a channel revision is a safe integer', 'channels-changed', { revision: 2 ** 53 }, false],
  ['a delta takes any number', 'conversation-delta', { revision: 1.5 }, true],
  ['a short id has 128 characters', 'memories-changed', { agentId: 'a'.repeat(128) }, true],
  ['and no more', 'memories-changed', { agentId: 'a'.repeat(129) }, false],
  ['a turn is quiet or says nothing of it', 'turn-started', { quiet: false }, false],
  ['an origin is never null', 'turn-started', { origin: null }, false],
  ['progress has a text', 'turn-progress', { detail: '' }, false],
  ['a request has an id', 'prompt', { requestId: null }, false],
  ['no focus is null', 'focus-changed', { focus: null }, true],
  [
    'a page has page information',
    'conversation-page',
    { page: { ...samplePage, pageInfo: undefined } },
    false,
  ],
  [
    'a page may lack a read state',
    'conversation-page',
    { page: { ...samplePage, readState: undefined } },
    true,
  ],
  [
    'a page has 100 messages at most',
    'conversation-page',
    { page: { ...samplePage, messages: Array(101).fill(sampleMessage) } },
    false,
  ],
  ['a layout is complete', 'sidebar-layout-changed', { layout: { revision: 1 } }, false],
])('%s', (_, type, change, accepted) => {
  expect(isAgentEvent({ ...ofType(type), ...change })).toBe(accepted);
});

// 'constructor' is found on any plain object through its prototype, so a simple lookup by type
// would come upon a function there.
test.each([
  ['a team event', { type: 'team-presence' }],
  ['a name that every object answers to', { type: 'constructor' }],
  ['no type', {}],
  ['a list', [{ type: 'vault-changed' }]],
  ['null', null],
])('%s is no agent event', (_, value) => {
  expect(isAgentEvent(value)).toBe(false);
});
