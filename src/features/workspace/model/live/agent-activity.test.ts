/*
 * Runs short lists of events through the two live reducers and checks what comes out for the agent
 * `mira`. `follow` drives both, and the sample events are shared by two tables: the first checks
 * the resulting activity, the second checks that an event without news gives back the very same
 * map. The last test holds an activity against the chat, without further events.
 */
import { expect, test } from 'vitest';
import type { AgentEvent, ConversationDelta } from '#/contracts/conversation/agent-events';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import {
  approval,
  prompt,
  resolved,
  runtimeSnapshot,
  TURN,
  takeover,
} from '../../testing/sample-live-state';
import type { AgentActivity } from '../live-types';
import { type AgentActivities, openTurnActivity, reduceAgentActivity } from './agent-activity';
import { EMPTY_PERSONAL_ATTENTION, reducePersonalAttention } from './personal-attention';

/** Both follow the events as they do in the workspace. */
function follow(events: readonly AgentEvent[], activities: AgentActivities = new Map()) {
  // Each call starts with nothing waiting, even when it is given activities from an earlier call.
  // In the second table the last event therefore meets an empty attention.
  let attention = EMPTY_PERSONAL_ATTENTION;
  let next = activities;
  for (const event of events) {
    // Attention goes first because the activity reducer reads the requests as they stand after the
    // event. In the other order a runtime snapshot would be reduced without its own prompts, and
    // the agent would show as working instead of waiting.
    attention = reducePersonalAttention(attention, event);
    next = reduceAgentActivity(next, event, attention);
  }
  return next;
}

/**
 * Gives undefined when the agent ends up idle, since idle agents have no entry.
 */
const mira = (events: readonly AgentEvent[]) => follow(events).get('mira');

const started: AgentEvent = { type: 'turn-started', ...TURN };
const progress: AgentEvent = { type: 'turn-progress', ...TURN, detail: 'Reading files' };
const delta: ConversationDelta & { type: 'conversation-delta' } = {
  type: 'conversation-delta',
  ...TURN,
  messageId: 'm1',
  delta: 'So',
  createdAt: '',
  revision: 2,
};
/**
 * The spaces around the question are there on purpose: the tables expect the detail without them,
 * and a snapshot with the plain text must count as equal.
 */
const asked: AgentEvent = { type: 'prompt', ...prompt(' Which one? ') };
const approvalAsked: AgentEvent = { type: 'approval', approval: approval() };
const takeoverAsked: AgentEvent = { type: 'browser-takeover-requested', request: takeover() };
/**
 * By default this is a streaming answer with text in turn t1, so it counts as answering. A case
 * overrides just the field that it is about, such as an `itemType` of commentary.
 */
const message = (fields: Partial<ConversationMessage>): ConversationMessage => ({
  id: 'm1',
  turnId: 't1',
  author: 'assistant',
  status: 'streaming',
  text: 'So',
  createdAt: '',
  ...fields,
});
/**
 * The chat of the main thread while turn t1 is active, with one message in it.
 */
const conversation = (fields: Partial<ConversationMessage>): AgentEvent => ({
  type: 'conversation',
  snapshot: {
    agentId: 'mira',
    threadId: 'main',
    activeTurnId: 't1',
    revision: 3,
    messages: [message(fields)],
  },
});

/**
 * No turn is active in the main thread. This may end work held for that thread, but not work held
 * for the thread `channel`.
 */
const idleChat: AgentEvent = {
  type: 'conversation',
  snapshot: { agentId: 'mira', threadId: 'main', activeTurnId: null, revision: 3, messages: [] },
};

// Each row has a name, the events in order and the fields expected of the activity at the end;
// undefined stands for idle.
test.each<[string, AgentEvent[], Partial<AgentActivity> | undefined]>([
  ['text keeps the progress', [progress, delta], { phase: 'responding', detail: 'Reading files' }],
  [
    'a thought is no answer',
    [progress, conversation({ itemType: 'commentary' })],
    { phase: 'working' },
  ],
  ['an answer ends a wait', [asked, conversation({})], { phase: 'responding' }],
  ['a turn ends', [progress, { type: 'turn-completed', ...TURN }], undefined],
  [
    'another turn ends',
    [progress, { type: 'turn-completed', ...TURN, turnId: 't0' }],
    { phase: 'working' },
  ],
  [
    'a question shows before an approval',
    [asked, approvalAsked],
    { reason: 'question', detail: 'Which one?' },
  ],
  [
    'also when it comes later',
    [approvalAsked, asked],
    { reason: 'question', detail: 'Which one?' },
  ],
  [
    'an approval without a command has a reason',
    [{ type: 'approval', approval: approval({ command: ' ', reason: ' To test. ' }) }],
    { detail: 'To test.' },
  ],
  [
    'the agent goes on once it has its answer',
    [asked, resolved('prompt', 'p1')],
    { phase: 'working', detail: null },
  ],
  [
    'also once somebody has given it its browser back',
    [takeoverAsked, { type: 'browser-takeover-resolved', requestId: 'b1', agentId: 'mira' }],
    { phase: 'working', detail: null },
  ],
  [
    'one answer of two leaves it waiting for the other',
    [approvalAsked, asked, resolved('prompt', 'p1')],
    { phase: 'waiting', reason: 'approval', detail: 'npm publish' },
  ],
  [
    'it waits on in one thread when it has ended its work in another',
    [
      asked,
      { type: 'turn-started', ...TURN, threadId: 'channel', turnId: 't2' },
      { type: 'turn-completed', ...TURN, threadId: 'channel', turnId: 't2' },
    ],
    { phase: 'waiting', turnId: 't1', reason: 'question' },
  ],
  [
    'an idle chat says nothing of its work in another thread',
    [{ ...progress, threadId: 'channel', turnId: 't2' }, idleChat],
    { phase: 'working', turnId: 't2' },
  ],
  [
    'an open request of another turn does not hold it',
    [{ type: 'approval', approval: approval({ turnId: 't0' }) }, asked, resolved('prompt', 'p1')],
    { phase: 'working' },
  ],
  [
    'a snapshot shows the most pressing request',
    [
      runtimeSnapshot({
        activeTurns: [TURN],
        pendingBrowserTakeovers: [takeover()],
        pendingPrompts: [prompt('Why?')],
      }),
    ],
    { phase: 'waiting', reason: 'question', detail: 'Why?' },
  ],
  ['an agent that a snapshot does not name is idle', [progress, runtimeSnapshot()], undefined],
])('%s', (_, events, expected) => {
  // `toMatchObject` looks at the named fields only, so a row can leave out whatever it is not
  // about. Idle needs its own check, as there is no object to match.
  if (expected) expect(mira(events)).toMatchObject(expected);
  else expect(mira(events)).toBeUndefined();
});

// Each row has a name, the events that build up the state and one more event that must leave it
// alone.
test.each<[string, AgentEvent[], AgentEvent]>([
  ['the same progress', [progress], progress],
  ['an answer in another thread of the agent', [progress, delta], resolved('approval', 'a9')],
  ['more text', [started, delta], { ...delta, delta: ' then', revision: 3 }],
  [
    'the same picture',
    [asked],
    runtimeSnapshot({ activeTurns: [TURN], pendingPrompts: [prompt('Which one?')] }),
  ],
  [
    'a list with all agents',
    [asked],
    { type: 'agents-changed', agents: [{ id: 'mira' }] } as AgentEvent,
  ],
  ['an event of something else', [takeoverAsked], { type: 'skills-changed', agentId: 'mira' }],
])('%s changes nothing', (_, before, event) => {
  // `toBe` compares identity: an equal copy of the map would fail here, as it would look like a
  // change to whoever compares references.
  const activities = follow(before);
  expect(follow([event], activities)).toBe(activities);
});

// The chat has a message of turn t1 and no active turn, which together prove that the turn has
// come and gone. With no messages the same null proves nothing, so the activity stays.
test('a turn that the chat shows as over is over', () => {
  const activity = mira([progress]);
  const ended = { activeTurnId: null, messages: [message({ status: 'completed' })] };
  expect(openTurnActivity(activity, ended)).toBeUndefined();
  // The chat may not have heard of the turn yet.
  expect(openTurnActivity(activity, { activeTurnId: null, messages: [] })).toBe(activity);
});
