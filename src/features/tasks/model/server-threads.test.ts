/*
 * Checks which notice stands in for a server's threads, and in what order the lines of the list
 * come. The notice cases each change a few members of a state that needs no notice. The order test
 * reduces the lines to their keys, so it covers order, headings and cut-offs, but not what the
 * rows hold.
 */
import { expect, test } from 'vitest';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { serverThreadsNotice, threadListLines } from './server-threads';

/**
 * The starting point for the notice cases, which spread their changes over it and so name only
 * what differs.
 */
const known = {
  server: { state: 'online' as const },
  supported: true,
  agents: ['mira'],
  agentsLoaded: true,
  tasks: ['task'],
};

test.each([
  ['all is well', {}, null],
  ['the user has left the server', { server: null }, 'mobile.server.unavailable'],
  ['the server is too old', { supported: false }, 'mobile.server.threads.unsupported'],
  [
    'nobody knows how old an offline server is',
    { supported: false, server: { state: 'offline' as const } },
    'mobile.server.threads.offline',
  ],
  ['there are no agents', { agents: [], tasks: [] }, 'mobile.server.threads.noAgents'],
  ['the agents are still to come', { agents: [], tasks: [], agentsLoaded: false }, null],
  ['threads of an offline server are known', { server: { state: 'offline' as const } }, null],
  [
    'nothing is known of an offline server',
    { server: { state: 'offline' as const }, tasks: [] },
    'mobile.server.threads.offline',
  ],
])('%s', (_, change, notice) => {
  expect(serverThreadsNotice({ ...known, ...change })).toBe(notice);
});

/**
 * `minute` has to be a single digit, since it is put after a fixed 0. The cast stands in for the
 * members that are left out.
 */
const task = (id: string, state: AgentTask['state'], minute: number) =>
  ({
    id,
    agentId: 'mira',
    state,
    outcome: state === 'idle' ? 'completed' : null,
    updatedAt: `2026-03-02T08:0${minute}:00.000Z`,
    closedAt: null,
  }) as AgentTask;

test('open threads come first, then the latest archived ones, then some workflows', () => {
  // The input is out of order on purpose, so that a list passed through unsorted would fail.
  const tasks = [
    task('old', 'closed', 1),
    task('older', 'closed', 0),
    task('running', 'running', 2),
    task('late', 'closed', 3),
    task('done', 'idle', 1),
  ];
  const workflows = ['a', 'b', 'c', 'd'].map((id) => ({
    id,
    title: id,
    steps: 1,
    updatedAt: '',
    lastRun: null,
  }));
  // `task:mira:old` becomes `old`. The heading key `workflows` is untouched, as the pattern wants
  // a colon right after `workflow`.
  const keysOf = (showsAllClosed: boolean, isUnread?: () => boolean) =>
    threadListLines({ tasks, showsAllClosed, isUnread, workflows }).map(({ key }) =>
      key.replace(/^(task:mira|workflow):/, ''),
    );
  // Four workflows go in and three come out: `d` is cut.
  const end = ['workflows', 'a', 'b', 'c'];
  // Of the archived threads, `late` (minute 3) and `old` (1) stay and `older` (0) is held back
  // until all are asked for. Unread marks matter too: without them `done` leads, and with all
  // unread `running` does.
  expect(keysOf(false)).toEqual(['done', 'running', 'closed', 'late', 'old', ...end]);
  expect(keysOf(true, () => true)).toEqual([
    ...['running', 'done', 'closed', 'late', 'old', 'older'],
    ...end,
  ]);
});
