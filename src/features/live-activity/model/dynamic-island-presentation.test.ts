import { describe, expect, test } from 'vitest';
import {
  type DynamicIslandPresentation,
  isDynamicIslandPresentation,
} from '#/contracts/desktop/dynamic-island';
import {
  islandText,
  sampleAgent,
  sampleApproval,
  samplePrompt,
  sampleTakeover,
  sampleWork,
} from '../testing/sample-runtime';
import {
  countDynamicIslandAttention,
  createDynamicIslandPresentation,
  type DynamicIslandMessage,
  type DynamicIslandServerState,
  type PendingPrompt,
  selectDynamicIslandPresentation,
} from './dynamic-island-presentation';
import { emptyServerState } from './dynamic-island-runtime';
import { queueSnapshotsFromRuntimeWork } from './runtime-queues';

const AGENTS = ['a', 'b', 'c', 'd'].map((id) => sampleAgent(id));

const stateWith = (changes: Partial<DynamicIslandServerState>): DynamicIslandServerState => ({
  ...emptyServerState('studio'),
  agents: AGENTS,
  ...changes,
});

function present(changes: Partial<DynamicIslandServerState>) {
  const presentation = createDynamicIslandPresentation(stateWith(changes), islandText);
  expect(isDynamicIslandPresentation(presentation)).toBe(true);
  return presentation;
}

const reply = (id: string, body: string, createdAt: string): DynamicIslandMessage[] => [
  { id, author: 'agent', body, time: createdAt, createdAt },
];

describe('what needs the user', () => {
  const pendingPrompts = new Map<string, PendingPrompt[]>([
    ['b', [sampleTakeover('b', 1)]],
    ['a', []],
    ['d', [samplePrompt('d', 2)]],
    ['c', [samplePrompt('c', 3)]],
  ]);
  const pendingApprovals = new Map([['a', [sampleApproval('a')]]]);
  const failedTurns = new Map([['a', 't1']]);

  test('comes in the order of its urgency, then in the order in which it was asked', () => {
    const all = { pendingPrompts, pendingApprovals, failedTurns };
    expect(present(all)).toMatchObject({
      mode: 'question',
      item: { requestId: 2, title: 'Colour', detail: 'Which?' },
      remainingCount: 4,
    });
    expect(countDynamicIslandAttention(stateWith(all), islandText)).toBe(5);
    const prompts = new Map([['b', [sampleTakeover('b', 1)]]]);
    expect(present({ ...all, pendingPrompts: prompts }).mode).toBe('approval');
    expect(present({ pendingPrompts: prompts, failedTurns }).mode).toBe('takeover');
  });

  test('is left out for agents that may not notify', () => {
    const agents = [sampleAgent('a', { notifications: false })];
    const state = { agents, pendingApprovals, failedTurns, activeTurns: new Map([['a', 't1']]) };
    expect(present(state)).toEqual({ serverId: 'studio', mode: 'idle' });
    expect(countDynamicIslandAttention(stateWith(state), islandText)).toBe(0);
  });

  test('a question without words has some', () => {
    const prompt = samplePrompt('a', 1);
    const options = [
      { label: '', description: ' ' },
      { label: ' Red ', description: '' },
    ];
    const blank = { id: '', header: ' ', question: '', isSecret: false, options };
    const of = (questions: typeof prompt.questions) =>
      present({ pendingPrompts: new Map([['a', [{ ...prompt, questions }]]]) });
    expect(of([blank])).toMatchObject({
      item: {
        title: islandText.questionHeader,
        detail: islandText.questionText,
        questions: [
          {
            id: 'question-1',
            options: [
              { label: 'Option 1', description: 'Option 1' },
              { label: ' Red ', description: 'Red' },
            ],
          },
        ],
      },
    });
    expect(of([])).toMatchObject({ item: { title: islandText.questionHeader, detail: null } });
  });

  const network = (read: string[]) => ({
    permissions: { fileSystem: { read, write: [] }, network: true },
  });

  test.each([
    ['a short command', {}, { truncated: false, detail: 'npm run build' }],
    ['neither reason nor command', { command: null }, { truncated: false, detail: null }],
    ['an empty reason', { reason: '' }, { truncated: false, detail: null }],
    ['a long reason', { reason: 'x'.repeat(700) }, { truncated: true, detail: 'x'.repeat(600) }],
    ['what the server has cut', { truncated: true }, { truncated: true }],
    ['a fourth path', network(['1', '2', '3', '4']), { truncated: true }],
    ['a long path', network(['x'.repeat(601)]), { truncated: true }],
    ['three paths', network(['1', '2', '3']), { truncated: false }],
  ])('an approval with %s', (_, changes, item) => {
    const pending = new Map([['a', [sampleApproval('a', changes)]]]);
    expect(present({ pendingApprovals: pending })).toMatchObject({ item });
  });

  test('a failure tells what the failed message says of it', () => {
    const queues = queueSnapshotsFromRuntimeWork([
      sampleWork({ status: 'failed', turnId: 't0', error: 'older' }),
      sampleWork({ status: 'failed', error: 'out of memory' }),
    ]);
    const state = stateWith({ failedTurns, queues });
    const text = { ...islandText, errorMessage: (error: string | null) => error ?? 'none' };
    expect(createDynamicIslandPresentation(state, text)).toMatchObject({
      item: { detail: 'out of memory' },
    });
    expect(present({ failedTurns })).toMatchObject({ item: { detail: islandText.failureDetail } });
  });
});

test('three agents at work are shown in the server’s order, with what they do', () => {
  const activeTurns = new Map([
    ['d', 't4'],
    ['c', 't3'],
    ['a', 't1'],
  ]);
  const queues = queueSnapshotsFromRuntimeWork([
    sampleWork({ text: '  ' }),
    sampleWork({ agentId: 'b', turnId: null, status: 'starting', text: ' Tidy up ' }),
  ]);
  expect(present({ activeTurns, queues })).toMatchObject({
    mode: 'working',
    working: [
      { agent: { id: 'a' }, task: islandText.taskWorking, turnId: 't1' },
      { agent: { id: 'b' }, task: 'Tidy up', turnId: null },
      { agent: { id: 'c' }, task: islandText.taskWorking, turnId: 't3' },
    ],
  });
});

test('the newest unread reply is shown, with the number of all', () => {
  const agents = [
    sampleAgent('a'),
    sampleAgent('b', { preview: ' Done ', updatedAt: '2026-05-02T00:00:00Z' }),
    sampleAgent('c'),
    sampleAgent('d', { notifications: false }),
  ];
  const unreadReplies = new Map(Object.entries({ a: 1, b: 2, c: 4, d: 8 }));
  const liveMessages = new Map([
    ['a', reply('m1', 'Hello', '2026-05-02T00:00:00Z')],
    ['d', reply('m4', 'Muted', '2026-05-03T00:00:00Z')],
  ]);
  const state = { agents, unreadReplies, liveMessages };
  // Nobody knows what c has written, and d may not notify.
  expect(present(state)).toMatchObject({ unreadCount: 7, message: { messageId: 'm1' } });
  const unreadMessageIds = new Map([['b', 'm2']]);
  expect(present({ ...state, unreadMessageIds })).toMatchObject({ message: { messageId: 'm1' } });
  liveMessages.set('a', reply('m1', 'Hello', 'yesterday'));
  expect(present({ ...state, unreadMessageIds })).toMatchObject({
    message: { messageId: 'm2', text: 'Done', agent: { id: 'b' } },
  });
  expect(present({ ...state, unreadReplies: new Map([['a', 0]]) }).mode).toBe('idle');
});

test.each([
  ['```vosel-cards\n{"kind":"task","items":[{"title":"Wake Ben"}]}\n```', '- [ ] Wake Ben'],
  ['Found:\n```vosel-cards\n{"kind":"task","items":[{"ti', 'Found:\n…'],
  ['@[Ann](agent:1) on @[so](quote:2) in @[a.pdf](attachment:3)', '@Ann on “so” in a.pdf'],
])('the reply %j is told in words', (body, text) => {
  const liveMessages = new Map([['a', reply('m1', body, '2026-05-02T00:00:00Z')]]);
  expect(present({ unreadReplies: new Map([['a', 1]]), liveMessages })).toMatchObject({
    message: { text },
  });
});

describe('over several servers', () => {
  const working = (serverId: string): DynamicIslandPresentation => ({
    serverId,
    mode: 'working',
    working: [],
  });

  test('the first of equal ones is shown, and a more urgent one before it', () => {
    const failed = { ...present({ failedTurns: new Map([['a', 't1']]) }), serverId: 'home' };
    const select = selectDynamicIslandPresentation;
    expect(select([working('studio'), working('home')]).serverId).toBe('studio');
    expect(select([working('studio'), failed]).serverId).toBe('home');
    expect(select([])).toEqual({ serverId: 'local', mode: 'idle' });
  });

  test('a request counts what waits on all of them', () => {
    const pendingPrompts = new Map(['a', 'b'].map((id) => [id, [samplePrompt(id, id)]]));
    const questions = present({ pendingPrompts });
    const approval = present({ pendingApprovals: new Map([['a', [sampleApproval('a')]]]) });
    expect(questions).toMatchObject({ remainingCount: 1 });
    expect(selectDynamicIslandPresentation([approval, questions])).toMatchObject({
      mode: 'question',
      remainingCount: 2,
    });
  });
});
