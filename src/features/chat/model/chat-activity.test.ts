/*
 * Checks which single line stands below a chat for a given mix of live activity, messages,
 * approvals and sending flags. Each case names only the props that matter, and the test fills in a
 * resting chat around them. As several states often hold at once, the table also fixes which of
 * them wins.
 */
import { expect, test } from 'vitest';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import type { AgentActivity, PendingApproval } from '#/features/workspace/model/live-types';
import { textFor } from '#/i18n/text-bundle';
import { type ActivityProps, chatActivity } from './chat-activity';

const text = textFor('en', 'en-GB');
/**
 * The id is what ties an approval to this agent, hence the cast of an otherwise empty target.
 */
const target = { id: 'mira' } as ActivityProps['target'];

/**
 * Belongs to turn 't1', like the thoughts below, and has no detail, so that alone it gives only
 * 'Thinking…'.
 */
const activity = (members: Partial<AgentActivity>): AgentActivity => ({
  turnId: 't1',
  phase: 'working',
  detail: null,
  ...members,
});

/**
 * Only the agent's id matters here: 'mira' is the target, while an approval of 'other' must not be
 * named as the cause.
 */
const approvalOf = (agentId: string) => ({ agentId }) as PendingApproval;

/**
 * The last step is the one shown, and its line break and double blanks have to shrink to 'Reading
 * the files'.
 */
const thinking: ChatRowItem = {
  kind: 'thinking',
  id: 'thinking:t1',
  turnId: 't1',
  steps: [
    { id: 'a', text: 'First' },
    { id: 'b', text: ' Reading\n the  files ' },
  ],
};
const thinkingOf = (thought: string): ChatRowItem => ({
  ...thinking,
  steps: [{ id: 'a', text: thought }],
});
/**
 * Still streaming, so it counts as a reply in the making. With a body of one blank, the thought
 * must stay on the line.
 */
const reply = (body: string): ChatRowItem => ({
  kind: 'message',
  id: 'r',
  author: 'agent',
  body,
  streaming: true,
});
/**
 * Without a resolution the question is open. One case asks it in 't0' while the activity is of
 * 't1', so the line names the approval instead.
 */
const question = (turnId: string): ChatRowItem => ({
  kind: 'question',
  id: 'q',
  turnId,
  prompt: { requestId: 'q', questions: [], resolution: null },
});

// An expected value of undefined means that there is no line.
test.each<[string, Partial<ActivityProps>, string | undefined]>([
  ['nothing while the agent rests', { messages: [thinking] }, undefined],
  ['its last thought', { activeTurnId: 't1', messages: [thinking] }, 'Reading the files'],
  [
    'its thought in plain words',
    { activeTurnId: 't1', messages: [thinkingOf('**Reading** `a_b.md` and **its')] },
    'Reading a_b.md and its',
  ],
  ['no thought of another turn', { activeTurnId: 't2', messages: [thinking] }, 'Thinking…'],
  ['that it writes, once there are words', { messages: [thinking, reply('Hi')] }, 'Writing…'],
  [
    'its thought until then',
    { activeTurnId: 't1', messages: [thinking, reply(' ')] },
    'Reading the files',
  ],
  ['what it does', { activity: activity({ detail: 'Using the browser' }) }, 'Using the browser'],
  ['that a message is on its way', { sending: true, messages: [thinking] }, 'Sending…'],
  ['what it does, also while one is', { sending: true, activity: activity({}) }, 'Thinking…'],
  ['something as soon as it has the message', { awaitingTurn: true }, 'Thinking…'],
  [
    'that it waits for an answer',
    { activity: activity({ phase: 'waiting' }), messages: [question('t1')] },
    'Waiting for your answer',
  ],
  [
    'that it waits for one, also while it works elsewhere',
    { activeTurnId: 't1', messages: [thinking, question('t1')] },
    'Waiting for your answer',
  ],
  [
    'that it waits for an approval',
    {
      activity: activity({ phase: 'waiting' }),
      messages: [question('t0')],
      approvals: [approvalOf('mira')],
    },
    'Waiting for approval',
  ],
  [
    'that it waits for one, also while nothing is known of its work',
    { activeTurnId: 't1', messages: [thinking], approvals: [approvalOf('mira')] },
    'Waiting for approval',
  ],
  [
    'that it waits, when nobody knows for what',
    {
      activity: activity({ phase: 'waiting' }),
      approvals: [approvalOf('other')],
    },
    'Waiting for something on its computer',
  ],
])('the line below a chat says %s', (_, props, expected) => {
  // The case is spread after these, so its own props win.
  const rest = { messages: [], sending: false, awaitingTurn: false, target };
  expect(chatActivity({ ...rest, ...props }, text)?.label).toBe(expected);
});
