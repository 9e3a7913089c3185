/*
 * Checks which task of each family can be cancelled and which agents count as at work, by feeding
 * plain tasks and messages to the two functions under test. The builders fill in a few fields and
 * cast the rest, so a case names just what matters to it. The order of the results is checked
 * along with their content.
 */
import { describe, expect, test } from 'vitest';
import type { ChannelMessage, ChannelTask } from '#/contracts/channels/channels';
import { channelTaskActivities, channelTaskCancelCards } from './channel-tasks';

const task = (id: string, members: Partial<ChannelTask> = {}) =>
  ({ id, rootTaskId: id, ownerAgentId: null, state: 'running', ...members }) as ChannelTask;

/**
 * `message` changes the inner message and `members` the record around it. Unless a case says
 * otherwise the agent is still streaming, in the turn `turn-` plus its id, so a case about an
 * agent that has finished must set the status itself.
 */
function said(
  agentId: string,
  message: Partial<ChannelMessage['message']>,
  members: Partial<ChannelMessage> = {},
) {
  const author = { kind: 'agent', id: agentId, name: agentId };
  return {
    author,
    taskId: null,
    superseded: false,
    ...members,
    message: { status: 'streaming', turnId: `turn-${agentId}`, ...message },
  } as ChannelMessage;
}

test.each([
  [
    'the root, wherever it stands',
    [
      ['b', 'a'],
      ['a', 'a'],
      ['c', 'c'],
    ],
    ['a', 'c'],
  ],
  [
    'the first where the root is not listed',
    [
      ['b', 'a'],
      ['d', 'a'],
    ],
    ['b'],
  ],
])('of each family one task can be cancelled: %s', (_, tasks, expected) => {
  const cards = channelTaskCancelCards(
    tasks.map(([id = '', rootTaskId = '']) => task(id, { rootTaskId })),
  );
  // Spread into an array because two sets compare equal in whatever order they were filled.
  expect([...cards]).toEqual(expected);
});

describe('at work are', () => {
  test.each<[string, ChannelTask[], ChannelMessage[], [string, string | null, string][]]>([
    [
      'none while all rests',
      [task('t', { state: 'completed' })],
      [said('a', { status: 'completed' })],
      [],
    ],
    ['who thinks aloud', [], [said('a', { itemType: 'commentary' })], [['a', 'turn-a', 'working']]],
    ['who writes an answer', [], [said('a', {})], [['a', 'turn-a', 'responding']]],
    [
      'who has said something and goes on',
      [task('t', { ownerAgentId: 'a' })],
      [said('a', { status: 'completed' }, { taskId: 't' })],
      [['a', 'turn-a', 'working']],
    ],
    [
      'who has begun anew, in no turn yet',
      [task('t', { ownerAgentId: 'a' })],
      [said('a', { status: 'completed' }, { taskId: 'before' })],
      [['a', null, 'working']],
    ],
    ['none for replaced work', [], [said('a', {}, { superseded: true })], []],
    [
      'the lead, last and once, for work that nobody has',
      [task('t', { ownerAgentId: 'a' }), task('u', { state: 'queued' })],
      [],
      [
        ['a', null, 'working'],
        ['lead', null, 'working'],
      ],
    ],
    [
      'the lead in its place when it works already',
      [task('u', { state: 'waiting' }), task('t', { ownerAgentId: 'lead' })],
      [said('a', {})],
      [
        ['lead', null, 'working'],
        ['a', 'turn-a', 'responding'],
      ],
    ],
  ])('%s', (_, tasks, messages, expected) => {
    // Agent `lead` leads the channel in all cases, yet it is expected only where a queued or
    // waiting task has no owner or where it owns a running task.
    const activities = channelTaskActivities(tasks, messages, 'lead');
    expect(activities.map(({ agentId, turnId, phase }) => [agentId, turnId, phase])).toEqual(
      expected,
    );
  });
});
