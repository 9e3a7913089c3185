/*
 * Checks how tasks are sorted into sections, coloured and titled, with one shared list of tasks
 * that covers each state. Sections are written out as short lines, so that one comparison covers
 * their order, count and tasks.
 */
import { expect, test } from 'vitest';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { plainTaskTitle, taskSections, taskTone } from './task-rules';

const task = (id: string, state: AgentTask['state'], members: Partial<AgentTask> = {}) =>
  ({
    id,
    state,
    outcome: null,
    updatedAt: '2026-01-01T00:00:00Z',
    closedAt: null,
    ...members,
  }) as AgentTask;

/**
 * `runs` is the newest open task; the other open ones share a time and keep the order given here.
 * closed-3 has no closing time and is placed by `updatedAt`.
 */
const tasks = [
  task('new', 'idle'),
  task('done', 'idle', { outcome: 'completed' }),
  task('asks', 'running'),
  task('runs', 'running', { updatedAt: '2026-01-02T00:00:00Z' }),
  task('queued', 'queued'),
  task('closed-1', 'closed', { closedAt: '2026-01-01T00:00:00Z' }),
  task('closed-3', 'closed', { updatedAt: '2026-01-03T00:00:00Z' }),
  task('closed-2', 'closed', { closedAt: '2026-01-02T00:00:00Z' }),
];

const sectionsOf = (
  ...rest: [boolean, ((task: AgentTask) => boolean)?, ((task: AgentTask) => boolean)?]
) =>
  taskSections(tasks, ...rest).map((section) =>
    [`${section.id} ${section.count}:`, ...section.tasks.map(({ id }) => id)].join(' '),
  );

test('tasks are told apart by what the user has read, or else by how they ended', () => {
  // The closed section counts 3 but lists 2, as `showAll` is false.
  expect(sectionsOf(false, undefined, ({ id }) => id === 'asks')).toEqual([
    'needsYou 2: done asks',
    'working 1: runs',
    'waiting 2: new queued',
    'closed 3: closed-3 closed-2',
  ]);
  expect(sectionsOf(true, ({ id }) => id === 'done')).toEqual([
    'working 3: runs asks queued',
    'unread 1: done',
    'read 1: new',
    'closed 3: closed-3 closed-2 closed-1',
  ]);
});

// The queued task has an outcome from before, but only an idle one shows how it ended.
test.each([
  [task('a', 'idle', { outcome: 'interrupted' }), 'danger'],
  [task('a', 'idle', { outcome: 'completed' }), 'attention'],
  [task('a', 'queued', { outcome: 'failed' }), undefined],
])('a task shows how it ended while nobody has seen to it', (ended, tone) => {
  expect(taskTone(ended)).toBe(tone);
});

// Agents named before any other words are dropped, with the punctuation after them; later names
// stay.
test.each([
  ['@[Mira](agent:mira) @[Ben](agent:ben), : sort   the\nmail', 'sort the mail'],
  ['ask @[Ben](agent:ben) about @[Files](mcp:files)', 'ask Ben about Files'],
])('the title of %s', (text, title) => {
  expect(plainTaskTitle(text)).toBe(title);
});
