/*
 * Checks what a thread's screen is told in each mix of server, list and conversation. `known`
 * gives a state in which nothing has arrived yet, and each case overrides a few members of it. The
 * results are compared as a triple of list state, history state and whether the user can write;
 * the `task` that is found is not compared.
 */
import { expect, test } from 'vitest';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { ConversationSnapshot } from '#/contracts/conversation/conversation-messages';
import { taskThreadStatus } from './task-thread-status';

/**
 * Taken from the function's parameter, so that it follows the type there, which is not exported.
 */
type Known = Parameters<typeof taskThreadStatus>[0];

const ONLINE = { state: 'online', initialConnectionPending: false } as const;
const AWAY = { state: 'offline', initialConnectionPending: false } as const;
const task = (id: string, state: AgentTask['state'] = 'idle') => ({ id, state }) as AgentTask;
/**
 * Only the presence of a conversation counts, so an empty object will do.
 */
const said = {} as ConversationSnapshot;

/**
 * Left as it is, this gives `loading`, `loading` and true: the user can write before the list has
 * arrived.
 */
const known = (members: Partial<Known>): Known => ({
  taskId: 'task',
  server: ONLINE,
  canUseTasks: true,
  viewOnly: false,
  tasks: undefined,
  tasksFailed: false,
  conversation: undefined,
  conversationFailed: false,
  ...members,
});

// Each name completes "a thread …". A list without the thread gives `notFound` only while the
// server can be asked; with the server away the same list gives `offline`. With `canUseTasks`
// false, an existing thread can still be written in, but a new one cannot. The id `new` has to
// equal `DRAFT_THREAD_ID` for its cases to hold.
test.each<[string, Partial<Known>, [state: string, history: string, canSend: boolean]]>([
  ['that is being read', {}, ['loading', 'loading', true]],
  [
    'that could not be read',
    { tasksFailed: true, conversationFailed: true },
    ['loadFailed', 'error', true],
  ],
  ['that is on no list', { tasks: [task('other')] }, ['notFound', 'loading', true]],
  [
    'that is on no list of a server that is away',
    { tasks: [task('other')], server: AWAY },
    ['offline', 'waiting', false],
  ],
  [
    'that was read before its server went away',
    { tasks: [task('task')], conversation: said, server: AWAY },
    ['ready', 'ready', false],
  ],
  [
    'of a server that is reached for the first time',
    { server: { state: 'connecting', initialConnectionPending: true } },
    ['loading', 'connecting', false],
  ],
  ['of a server that was left', { server: undefined }, ['offline', 'waiting', false]],
  ['of a server that knows none', { canUseTasks: false }, ['offline', 'waiting', true]],
  [
    'that is archived',
    { tasks: [task('task', 'closed')], conversation: said },
    ['ready', 'ready', false],
  ],
  [
    'that the user may only read',
    { tasks: [task('task')], viewOnly: true },
    ['ready', 'loading', false],
  ],
  ['that is new', { taskId: 'new' }, ['ready', 'ready', true]],
  [
    'that is new on a server that knows none',
    { taskId: 'new', canUseTasks: false },
    ['ready', 'ready', false],
  ],
])('a thread %s', (_, members, expected) => {
  const { state, historyState, canSend } = taskThreadStatus(known(members));
  expect([state, historyState, canSend]).toEqual(expected);
});
