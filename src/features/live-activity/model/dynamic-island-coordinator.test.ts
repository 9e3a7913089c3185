import { beforeEach, describe, expect, test } from 'vitest';
import type { AgentRuntimeSnapshot } from '#/contracts/agents/agent-runtime-snapshot';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import {
  islandText,
  sampleApproval,
  samplePrompt,
  sampleSnapshot,
  sampleTakeover,
  sampleWork,
} from '../testing/sample-runtime';
import { DynamicIslandCoordinator } from './dynamic-island-coordinator';

let coordinator: DynamicIslandCoordinator;

beforeEach(() => {
  coordinator = new DynamicIslandCoordinator(() => islandText);
  snapshot();
});

const TURN = { agentId: 'a', threadId: 'thread', turnId: 't1' };

/** As the app does it: the server of an event is in view. */
const apply = (event: AgentEvent, viewed: string | null = 'studio') =>
  coordinator.applyEvent({ serverId: 'studio', event }, viewed);

const snapshot = (changes: Partial<AgentRuntimeSnapshot> = {}, viewed: string | null = 'studio') =>
  apply({ type: 'runtime-snapshot', snapshot: sampleSnapshot(changes) }, viewed);

const shown = () => coordinator.presentation(['studio']);

const message = (id: string, changes: Partial<ConversationMessage> = {}): ConversationMessage => ({
  id,
  text: `Text of ${id}`,
  createdAt: '2026-05-02T00:00:00Z',
  author: 'assistant',
  status: 'completed',
  ...changes,
});

const conversation = (
  messages: ConversationMessage[],
  viewed: string | null = 'studio',
  activeTurnId: string | null = null,
) =>
  apply(
    {
      type: 'conversation',
      snapshot: { agentId: 'a', threadId: 'thread', activeTurnId, revision: 1, messages },
    },
    viewed,
  );

const delta = (messageId: string, text: string) =>
  apply({
    type: 'conversation-delta',
    ...TURN,
    messageId,
    delta: text,
    createdAt: '',
    revision: 2,
  });

const completed = (changes: { quiet?: true; status?: string } = {}, viewed?: string | null) =>
  apply({ type: 'turn-completed', ...TURN, status: 'completed', ...changes }, viewed);

/** The unread reply that is shown, or what is shown in its place. */
const unread = () => {
  const presentation = shown();
  return presentation.mode === 'message'
    ? `${presentation.unreadCount} ${presentation.message.messageId} ${presentation.message.text}`
    : presentation.mode;
};

describe('the latest reply', () => {
  beforeEach(() => coordinator.replaceUnreadReplies('studio', new Map([['a', 1]])));

  test('is the last that the agent wrote to the user, and stays until the chat is empty', () => {
    conversation([
      message('m1'),
      message('m2', { itemType: 'commentary' }),
      message('m3', { senderAgentId: 'b' }),
      message('m4', { itemType: 'visual-reply:300' }),
      message('m5', { author: 'user' }),
    ]);
    expect(unread()).toBe('1 m1 Text of m1');
    conversation([message('m5', { author: 'user' })]);
    expect(unread()).toBe('1 m1 Text of m1');
    conversation([]);
    expect(unread()).toBe('idle');
  });

  test('comes in a page, too, as many servers tell it', () => {
    const snapshot = { agentId: 'a', threadId: 'thread', activeTurnId: null, revision: 2 };
    const pageInfo = { hasOlder: true, olderCursor: 'm1' };
    const page = { ...snapshot, messages: [message('m2')], references: {}, pageInfo };
    apply({ type: 'conversation-page', page });
    expect(unread()).toBe('1 m2 Text of m2');
  });

  test('grows while it is written, without citations', () => {
    conversation([message('m1', { status: 'streaming', text: 'Look\uE200ci' })]);
    expect(unread()).toBe('1 m1 Look');
    delta('m1', 'te\uE202turn0\uE201 here');
    delta('m0', ' and there');
    expect(unread()).toBe('1 m1 Look here');
  });

  test('is not cut by a snapshot, which has only its beginning', () => {
    const latest = { agentId: 'a', id: 'm1', text: 'Text', createdAt: '2026-05-02T00:00:00Z' };
    conversation([message('m1')]);
    snapshot({ latestMessages: [latest] });
    delta('m1', '!');
    expect(unread()).toBe('1 m1 Text of m1!');
  });
});

describe('replies of a server that is not in view', () => {
  test('are counted from the last known one on', () => {
    conversation([message('m1')], null);
    expect(unread()).toBe('idle');
    conversation([message('m1'), message('m2'), message('m3')], null);
    expect(unread()).toBe('2 m3 Text of m3');
    // Nobody can tell which of these are new.
    conversation([message('m8'), message('m9')], null);
    expect(unread()).toBe('2 m9 Text of m9');
  });

  test('are taken back when their turn ends quietly', () => {
    conversation([message('m1')], null);
    conversation([message('m1'), message('m2')], null);
    apply({ type: 'turn-started', ...TURN }, null);
    conversation([message('m2'), message('m3'), message('m4')], null, 't1');
    completed({ quiet: true }, null);
    expect(unread()).toBe('1 m4 Text of m4');
  });

  test('are counted from snapshots alone', () => {
    const latest = (id: string) => ({
      latestMessages: [{ agentId: 'a', id, text: id, createdAt: '2026-05-02T00:00:00Z' }],
    });
    snapshot(latest('m1'), null);
    snapshot(latest('m1'), null);
    expect(unread()).toBe('1 m1 m1');
    snapshot(latest('m2'), null);
    expect(unread()).toBe('2 m2 m2');
  });
});

describe('what waits for the user', () => {
  test.each([
    ['a number answers the question of that text', samplePrompt('a', '7'), 7, 'idle'],
    ['another request does not', samplePrompt('a', '7'), 8, 'question'],
    ['nor one of a takeover', sampleTakeover('a', 7), 7, 'takeover'],
  ])('%s', (_, event, requestId, mode) => {
    apply(event);
    apply({ type: 'agent-input-resolved', agentId: 'a', kind: 'prompt', requestId });
    expect(shown().mode).toBe(mode);
  });

  test.each([
    [7, 'takeover'],
    ['7', 'idle'],
  ])('a takeover ends with the very request, here %j', (requestId, mode) => {
    apply(sampleTakeover('a', '7'));
    apply({ type: 'browser-takeover-resolved', agentId: 'a', requestId });
    expect(shown().mode).toBe(mode);
  });

  test.each(['completed', 'interrupted'])('is over with a turn that is %s', (status) => {
    apply(samplePrompt('a', 1));
    apply({ type: 'approval', approval: sampleApproval('a') });
    completed({ status });
    expect(shown().mode).toBe('idle');
  });

  test('outlasts what the agent does in another thread', () => {
    apply(samplePrompt('a', 1));
    apply({ type: 'turn-completed', ...TURN, threadId: 'channel', turnId: 't2' });
    expect(shown().mode).toBe('question');
  });

  test('is shown one after the other where an agent waits for several things', () => {
    const ofTask = { threadId: 'task', turnId: 't2' };
    apply(samplePrompt('a', 1));
    apply({ ...samplePrompt('a', 2), ...ofTask });
    expect(shown()).toMatchObject({ item: { requestId: 1 }, remainingCount: 1 });
    apply({ type: 'agent-input-resolved', agentId: 'a', kind: 'prompt', requestId: 1 });
    expect(shown()).toMatchObject({ item: { requestId: 2 }, remainingCount: 0 });
    apply({ type: 'approval', approval: sampleApproval('a') });
    for (const requestId of ['r2', 'r3', 'r3']) {
      apply({ type: 'approval', approval: sampleApproval('a', { ...ofTask, requestId }) });
    }
    completed();
    expect(shown()).toMatchObject({ item: { requestId: 2 }, remainingCount: 2 });
  });

  test('an answered question does not come back with a snapshot that is late', () => {
    const pendingPrompts = [samplePrompt('a', 1)];
    apply(samplePrompt('a', 1));
    const target = { serverId: 'studio', agentId: 'a' };
    coordinator.resolveAction({
      type: 'answer-prompt',
      ...target,
      requestId: '1',
      answers: { q: ['Red'] },
    });
    snapshot({ pendingPrompts });
    expect(shown().mode).toBe('idle');
    // Servers use ids again.
    snapshot({ pendingPrompts: [{ ...samplePrompt('a', 1), turnId: 't2' }] });
    expect(shown().mode).toBe('question');
    snapshot({ pendingPrompts: [samplePrompt('a', 2)] });
    expect(shown().mode).toBe('question');
    // Asked anew.
    snapshot({ pendingPrompts });
    expect(shown().mode).toBe('question');
  });

  test('stays through a snapshot that does not list everything', () => {
    apply({ type: 'approval', approval: sampleApproval('a') });
    snapshot({ attentionComplete: false });
    expect(shown().mode).toBe('approval');
    snapshot();
    expect(shown().mode).toBe('idle');
  });

  test('keeps its turn when an earlier one is over', () => {
    apply(samplePrompt('b', 1));
    apply(samplePrompt('a', 2));
    apply({ type: 'agent-input-resolved', agentId: 'b', kind: 'prompt', requestId: 1 });
    expect(shown()).toMatchObject({ item: { requestId: 2 }, remainingCount: 0 });
    apply(samplePrompt('b', 3));
    expect(shown()).toMatchObject({ item: { requestId: 3 }, remainingCount: 1 });
  });
});

test('a failure that was put away stays away, and another one shows', () => {
  completed({ status: 'failed' });
  expect(shown().mode).toBe('failed');
  const target = { serverId: 'studio', agentId: 'a' };
  coordinator.resolveAction({ type: 'dismiss-failure', ...target, turnId: 't0' });
  expect(shown().mode).toBe('failed');
  coordinator.resolveAction({ type: 'dismiss-failure', ...target, turnId: 't1' });
  expect(shown().mode).toBe('idle');
  snapshot({ failedTurns: [{ agentId: 'a', turnId: 't1' }] });
  expect(shown().mode).toBe('idle');
  snapshot({ failedTurns: [{ agentId: 'a', turnId: 't2' }] });
  expect(shown().mode).toBe('failed');
  coordinator.resolveAction({ type: 'open-failure', ...target, turnId: 't2' });
  expect(shown().mode).toBe('idle');
});

test('work ends with its turn', () => {
  snapshot({ activeTurns: [TURN], work: [sampleWork(), sampleWork({ id: 'm2', turnId: null })] });
  expect(shown()).toMatchObject({ mode: 'working', working: [{ task: 'Tidy up' }] });
  completed();
  expect(shown().mode).toBe('idle');
});

describe('work goes on when a turn in another thread ends', () => {
  const TASK_TURN = { ...TURN, threadId: 'task', turnId: 't2' };

  test.each([
    ['that of a task', () => apply({ type: 'turn-completed', ...TASK_TURN }), 't1'],
    // The chat is told before the end of its turn.
    ['that of the chat', () => [conversation([message('m1')]), completed()], 't2'],
  ])('%s', (_, end, turnId) => {
    apply({ type: 'turn-started', ...TURN });
    apply({ type: 'turn-started', ...TASK_TURN });
    end();
    expect(shown()).toMatchObject({ mode: 'working', working: [{ turnId }] });
    snapshot({ activeTurns: [TURN, TASK_TURN] });
    end();
    expect(shown()).toMatchObject({ mode: 'working', working: [{ turnId }] });
  });
});

test('progress is that of the running turn', () => {
  apply({ type: 'turn-started', ...TURN });
  apply({ type: 'turn-progress', ...TURN, detail: 'Reading\uE200' });
  const progress = () => coordinator.serverState('studio')?.turnProgress.get('a');
  snapshot({ activeTurns: [TURN] });
  expect(progress()).toEqual({ turnId: 't1', detail: 'Reading' });
  conversation([], 'studio', 't2');
  expect(progress()).toBeUndefined();
});

test('servers that have gone are forgotten', () => {
  apply(samplePrompt('a', 1));
  coordinator.retainServers(['home']);
  expect(shown()).toEqual({ serverId: 'local', mode: 'idle' });
  expect(coordinator.serverState('studio')).toBeNull();
});
