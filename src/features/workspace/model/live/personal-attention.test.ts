/*
 * Runs lists of agent events through the reducer and looks at what still waits for the user. The
 * table counts requests and failures after typical sequences; the later tests look at object
 * identity, at texts that were cut short and at ids that come as a number or as a text.
 */
import { expect, test } from 'vitest';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import {
  approval,
  prompt,
  resolved,
  runtimeSnapshot,
  TURN,
  takeover,
} from '../../testing/sample-live-state';
import { EMPTY_PERSONAL_ATTENTION, reducePersonalAttention } from './personal-attention';

const follow = (events: readonly AgentEvent[], attention = EMPTY_PERSONAL_ATTENTION) =>
  events.reduce(reducePersonalAttention, attention);

/**
 * These two share the request id p1 but not the turn, so they have different keys and both can
 * wait at once.
 */
const asked: AgentEvent = { type: 'prompt', ...prompt('Which one?') };
const askedAgain: AgentEvent = { type: 'prompt', ...prompt('Which one?', { turnId: 't2' }) };
const approvalAsked: AgentEvent = { type: 'approval', approval: approval() };
const takeoverAsked: AgentEvent = { type: 'browser-takeover-requested', request: takeover() };
const failed: AgentEvent = { type: 'turn-completed', ...TURN, status: 'failed' };
const everything = [asked, approvalAsked, takeoverAsked];

// The numbers after the events are the expected lengths of prompts, approvals, takeovers and
// failures, in this order. With the incomplete snapshot, p1 of the running turn stays, p1 of t2
// goes because that turn is not active, and p2 is added, which makes two prompts.
test.each<
  [string, AgentEvent[], prompts: number, approvals: number, takeovers: number, failures: number]
>([
  ['each request waits once, however often it is told', [...everything, ...everything], 1, 1, 1, 0],
  ['an answer ends its request', [...everything, resolved('prompt', 'p1')], 0, 1, 1, 0],
  ['the end of a turn ends its requests', [...everything, failed, failed], 0, 0, 0, 1],
  [
    'a new turn makes good for a failed one',
    [failed, { type: 'turn-started', ...TURN, turnId: 't2' }],
    0,
    0,
    0,
    0,
  ],
  [
    'also when a snapshot told the failure',
    [
      runtimeSnapshot({ failedTurns: [{ agentId: 'mira', turnId: 't1' }] }),
      { type: 'turn-started', ...TURN },
    ],
    0,
    0,
    0,
    0,
  ],
  ['a complete snapshot replaces all', [...everything, failed, runtimeSnapshot()], 0, 0, 0, 0],
  [
    'an incomplete one adds to what belongs to turns that go on',
    [
      ...everything,
      askedAgain,
      runtimeSnapshot({
        attentionComplete: false,
        activeTurns: [TURN],
        pendingPrompts: [prompt('Why?', { requestId: 'p2' })],
      }),
    ],
    2,
    1,
    1,
    0,
  ],
  [
    'what was answered while nobody heard of it goes with its turn',
    [...everything, runtimeSnapshot({ attentionComplete: false })],
    0,
    0,
    0,
    0,
  ],
  [
    'agents that have gone wait for nobody',
    [...everything, failed, { type: 'agents-changed', agents: [] }],
    0,
    0,
    0,
    0,
  ],
])('%s', (_, events, ...counts) => {
  const { prompts, approvals, takeovers, failures } = follow(events);
  expect([prompts, approvals, takeovers, failures].map(({ length }) => length)).toEqual(counts);
});

test('an answer that may be to either of two questions takes none away', () => {
  // The snapshot comes first to make the picture complete, so the false below can only come from
  // the answer that fits both turns.
  const attention = follow([runtimeSnapshot(), asked, askedAgain, resolved('prompt', 'p1')]);
  expect([attention.complete, attention.prompts.length]).toEqual([false, 2]);
});

test.each<[string, AgentEvent]>([
  ['an answer to something unknown', resolved('approval', 'a9')],
  ['the start of a turn', { type: 'turn-started', ...TURN }],
  ['the same picture', runtimeSnapshot({ pendingPrompts: [prompt('Which one?')] })],
])('%s changes nothing', (_, event) => {
  const attention = follow([runtimeSnapshot({ pendingPrompts: [prompt('Which one?')] })]);
  // Identity matters here, not equality: the repeated snapshot is a new object with equal content,
  // and the old one must still come back.
  expect(follow([event], attention)).toBe(attention);
});

const cut = (fields = {}) =>
  ({ ...approval({ command: 'npm', truncated: true, ...fields }) }) as ReturnType<
    typeof approval
  > & {
    truncated: boolean;
  };

// The held command starts with npm, so the short one can stand for it. A cwd that does not fit the
// held one makes it another approval, whose short text is then all that is known.
test.each([
  ['keeps the whole text of', {}, 'npm publish'],
  ['takes the short text of another', { cwd: '/tmp' }, 'npm'],
])('a short snapshot %s an approval', (_, fields, command) => {
  const { approvals } = follow([
    approvalAsked,
    runtimeSnapshot({ pendingApprovals: [cut(fields)] }),
  ]);
  expect(approvals).toMatchObject([{ command }]);
});

test('ids of requests are the same as texts and as numbers, and not those of other turns', () => {
  const asks = (fields: Parameters<typeof approval>[0]): AgentEvent => ({
    type: 'approval',
    approval: approval(fields),
  });
  // The number 7 gives the same key as the text and replaces it; the same id from noor has its own
  // key and is added behind.
  const { approvals } = follow([
    ...[asks({ requestId: '7' }), asks({ requestId: 7 })],
    asks({ requestId: 7, agentId: 'noor' }),
  ]);
  expect(approvals.map(({ agentId }) => agentId)).toEqual(['mira', 'noor']);
});
