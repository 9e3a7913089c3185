/*
 * Checks how waiting things become items, how items find their live request again, which approvals
 * fit on a card, and what survives saving. Small builders make requests, approvals and tasks with
 * fixed defaults, and each test overrides just the facts it is about. The expected ids are spelled
 * out in full, so a change to their format shows up here.
 */
import { expect, test } from 'vitest';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import { approvalFits } from './approval-fit';
import {
  type AttentionSource,
  attentionCards,
  attentionItems,
  decodeAttentionItem,
  savedAttentionItem,
} from './attention-items';

/**
 * These defaults reappear in the expected ids, as in "approval:mira:main:turn-1:a". The facts are
 * spread last so that they win.
 */
const request = (requestId: string | number, facts: object = {}) => ({
  requestId,
  agentId: 'mira',
  threadId: 'main',
  turnId: 'turn-1',
  ...facts,
});

/**
 * Short and complete by default, so it fits on a card until a fact says otherwise.
 */
const approval = (requestId: string | number, facts: object = {}): PendingApproval => ({
  ...request(requestId),
  kind: 'command',
  command: 'ls',
  cwd: null,
  reason: null,
  grantRoot: null,
  permissions: null,
  ...facts,
});

/**
 * The thread's id equals the task's id, so that a prompt in thread "asking" meets the task
 * "asking".
 */
const task = (id: string, facts: Partial<AgentTask>) =>
  ({
    id,
    agentId: 'mira',
    threadId: id,
    title: id,
    state: 'idle',
    outcome: 'completed',
    ...facts,
  }) as AgentTask;

const NOTHING = { prompts: [], approvals: [], takeovers: [], failures: [] };

const source = (facts: Partial<AttentionSource>): AttentionSource => ({
  agents: [{ id: 'mira' }, { id: 'otto' }],
  tasks: [],
  isUnread: () => true,
  runtime: NOTHING,
  ...facts,
});

test('each thing that waits is told once, and nothing of an agent that no list shows', () => {
  // Two tasks and two failures remain. "asking" is already told by its prompt, "read" is not
  // unread, "running" hasn't ended, and "hidden" belongs to an unlisted agent. Mira's failed turn
  // gives way to her thread "stopped", and otto's second failure to his first.
  const items = attentionItems(
    source({
      tasks: [
        task('answered', {}),
        task('stopped', { outcome: 'interrupted' }),
        task('asking', { outcome: 'failed' }),
        task('read', {}),
        task('running', { state: 'running' }),
        task('hidden', { agentId: 'ghost' }),
      ],
      isUnread: (taskId) => taskId !== 'read',
      runtime: {
        prompts: [{ ...request(7, { threadId: 'asking' }), questions: [] }],
        approvals: [approval('a'), approval('b', { agentId: 'ghost' })],
        takeovers: [{ ...request('t'), tabId: 'tab' }],
        failures: [
          { agentId: 'mira', turnId: 'told-by-its-thread' },
          { agentId: 'otto', turnId: 'first', threadId: 'main' },
          { agentId: 'otto', turnId: 'second' },
          { agentId: 'ghost', turnId: 'unseen' },
        ],
      },
    }),
  );
  expect(items.map(({ id, kind }) => `${kind} ${id}`)).toEqual([
    'question question:mira:asking:turn-1:7',
    'approval approval:mira:main:turn-1:a',
    'takeover takeover:mira:main:turn-1:t',
    'completed task:answered',
    'failed task:stopped',
    'failed failure:first',
  ]);
});

test('a failed turn is a problem until its thread is closed', () => {
  const failures = [{ agentId: 'mira', turnId: 'turn-1', threadId: 'flyers' }];
  const problems = (state: AgentTask['state']) =>
    attentionItems(
      source({
        tasks: [task('flyers', { state, outcome: 'failed' })],
        // Keeps the task itself out of the items, so that the failed turn is all that can appear.
        isUnread: () => false,
        runtime: { ...NOTHING, failures },
      }),
    ).map(({ id }) => id);
  expect(problems('idle')).toEqual(['failure:turn-1']);
  expect(problems('closed')).toEqual([]);
});

test('a request id that is used again in another turn is another request', () => {
  const [item] = attentionItems(source({ runtime: { ...NOTHING, approvals: [approval(1)] } }));
  // It has the same request id as the item but another turn, so allowing it from the old card
  // would allow a different command.
  const later = approval(1, { turnId: 'turn-2', command: 'rm -r .' });
  const cards = (approvals: PendingApproval[]) =>
    attentionCards(item ? [item] : [], { ...NOTHING, approvals }, []);
  expect(cards([later])).toEqual([{ kind: 'approval', item, approval: null }]);
  // The text "1" and the number 1 lead to the same key. The command "ls" proves that the request
  // of the first turn was found, not the later one.
  expect(cards([later, approval('1')])).toMatchObject([{ approval: { command: 'ls' } }]);
});

// The cases lie just past the limits of 600 characters and 12 lines. Twelve times "ls" with a line
// break splits into 13 pieces, because the empty end counts too, and 13 folders are too many lines
// as well.
test.each<[string, object, boolean]>([
  ['a short command', {}, true],
  ['a text that the server has cut', { truncated: true }, false],
  ['a long command', { command: 'x'.repeat(601) }, false],
  ['a command of many lines', { command: 'ls\n'.repeat(12) }, false],
  [
    'many folders',
    { permissions: { network: false, fileSystem: { read: [], write: Array(13).fill('/a') } } },
    false,
  ],
])('%s can be allowed on its card: %o %s', (_, facts, fits) => {
  expect(approvalFits(approval('a', facts))).toBe(fits);
});

const ITEM = { id: 'task:t', kind: 'completed', agentId: 'mira' } as const;

// Optional fields that are empty or of the wrong type are dropped and the item is kept, whereas a
// bad kind or agent rejects it. A title of 300 characters is cut to 160.
test.each<[string, unknown, unknown]>([
  ['an item', { ...ITEM, threadId: 'x' }, { ...ITEM, threadId: 'x' }],
  ['empty texts and more', { ...ITEM, threadId: '', taskId: 4, secret: 'x' }, ITEM],
  ['a long title', { ...ITEM, title: 'x'.repeat(300) }, { ...ITEM, title: 'x'.repeat(160) }],
  ['a kind that every object has', { ...ITEM, kind: 'toString' }, null],
  ['a number for an agent', { ...ITEM, agentId: 1 }, null],
  ['nothing', null, null],
])('saved: %s', (_, saved, item) => {
  expect(decodeAttentionItem(saved)).toEqual(item);
  // A decoded item must pass through saving and decoding once more unchanged.
  if (item) expect(decodeAttentionItem(savedAttentionItem(item as typeof ITEM))).toEqual(item);
});
