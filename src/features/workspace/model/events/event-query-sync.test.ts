/*
 * Sends server events to a real query client and checks what becomes of its cache: which shown
 * queries are fetched again, which data an event writes itself, and which events belong to a task
 * and not to the chat. Each test starts with a client of its own, so no cached data passes from
 * one to another. Tasks take two steps: their conversation is kept under the task id, and the
 * agent's task list then ties it to a thread.
 */
import { QueryClient, type QueryKey, QueryObserver } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type {
  ConversationMessage,
  ConversationSnapshot,
} from '#/contracts/conversation/conversation-messages';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { approval, prompt, runtimeSnapshot, TURN } from '../../testing/sample-live-state';
import { queryKeys } from '../query-keys';
import { markHostQueriesStale, syncEventQueries } from './event-query-sync';
import { taskThreadMessages, withoutTaskTurns } from './task-threads';

const SCOPE: QueryScope = ['https://account.example', 'kim', 1];
const HOST = 'studio';

function startQueries() {
  // Data never gets stale by age here, so a query that is fetched again owes it to the event.
  const client = new QueryClient({
    defaultOptions: { queries: { staleTime: Number.POSITIVE_INFINITY } },
  });
  const sync = (event: AgentEvent) => syncEventQueries(client, SCOPE, HOST, event);
  /** Names the keys that are fetched again while a screen shows them. */
  const fetchedAgain = (keys: Record<string, QueryKey>, act: () => void) => {
    const fetched: string[] = [];
    for (const [name, queryKey] of Object.entries(keys)) {
      // Data that is there before the observer subscribes keeps the subscription itself from
      // fetching.
      client.setQueryData(queryKey, name);
      new QueryObserver(client, {
        queryKey,
        queryFn: () => {
          fetched.push(name);
          return name;
        },
      }).subscribe(() => {});
    }
    act();
    // The list is handed back as soon as the action returns, so it names the fetches that have
    // begun by then.
    return fetched;
  };
  return { client, sync, fetchedAgain };
}

const agentInfo = (...parts: string[]) => queryKeys.agentInfo(SCOPE, HOST, 'mira', ...parts);
/**
 * These stand for queries on screen at the same time. The last one belongs to another server and
 * is in no expected list, so an event that reaches too far makes its case fail.
 */
const SHOWN = {
  memories: agentInfo('memories'),
  settings: agentInfo('openai', 'gpt', 'session-settings'),
  profile: agentInfo('browser-profile'),
  routines: queryKeys.serverRoutines(SCOPE, HOST),
  roles: queryKeys.serverRoles(SCOPE, HOST),
  channel: queryKeys.channelInfo(SCOPE, HOST, 'c1', 'memories'),
  otherHost: queryKeys.serverRoutines(SCOPE, 'library'),
};

// Each case names an event and the keys it must refresh, and whatever is not named must be left
// alone. A turn of noor refreshes the routines only if a routine started it; without that origin
// nothing is fetched.
test.each<[AgentEvent, string[]]>([
  [{ type: 'skills-changed', agentId: 'mira' }, ['memories', 'settings', 'profile']],
  [{ type: 'agent-session-settings-changed', agentId: 'mira' }, ['settings']],
  [{ type: 'agents-changed', agents: [] }, ['settings', 'profile', 'routines', 'roles']],
  [{ type: 'agent-access-changed', revision: 2 }, ['roles']],
  [{ type: 'browser-profiles-changed' }, ['profile']],
  [{ type: 'channel-memories-changed', channelId: 'c1' }, ['channel']],
  [{ type: 'channels-changed', channelId: 'c1', revision: 1 }, []],
  [{ type: 'turn-started', ...TURN, agentId: 'noor', origin: 'routine' }, ['routines']],
  [{ type: 'turn-started', ...TURN, agentId: 'noor' }, []],
  [{ type: 'turn-completed', ...TURN, agentId: 'noor', origin: 'routine' }, ['routines']],
])('%o has what it changes fetched again', (event, expected) => {
  const { sync, fetchedAgain } = startQueries();
  // Both sides are sorted, as the order of the fetches does not matter.
  expect(fetchedAgain(SHOWN, () => sync(event)).sort()).toEqual(expected.sort());
});

test('after missed events, all that is shown of the server is fetched again, but no file', () => {
  const { client, fetchedAgain } = startQueries();
  const shown = {
    queue: queryKeys.chatQueue(HOST, 'mira'),
    tasks: queryKeys.agentTasks(SCOPE, HOST, 'mira'),
    file: queryKeys.chatMediaFile(HOST, 'f1'),
    photo: queryKeys.agentAvatar(SCOPE, HOST, 'mira', 'photo'),
    otherHost: queryKeys.chatQueue('library', 'mira'),
  };
  // The file and the photo are watched like the rest, but must not be loaded anew. The queue's key
  // has no scope while the task's has one, and both must be found by the server alone.
  expect(fetchedAgain(shown, () => markHostQueriesStale(client, HOST))).toEqual(['queue', 'tasks']);
});

test('a queue that a server tells wins over an answer that is still on its way', async () => {
  const { client, sync } = startQueries();
  const queryKey = queryKeys.chatQueue(HOST, 'mira');
  // The query function puts its own resolve here, so the test decides when the answer arrives.
  let answer = (_: unknown) => {};
  const read = client.fetchQuery({
    queryKey,
    queryFn: () => new Promise((resolve) => (answer = resolve)),
  });
  // Should the read be rejected once the event takes over, this keeps it from counting as an
  // unhandled rejection.
  read.catch(() => {});
  const snapshot = { agentId: 'mira', deliveries: [] };
  sync({ type: 'queue-changed', snapshot });
  // The late answer must not replace the snapshot that the event brought before it.
  answer('old');
  await vi.waitFor(() => expect(client.getQueryData(queryKey)).toEqual(snapshot));
});

test('no event shows a file of the phone as one that a server has sent', async () => {
  const { client, sync } = startQueries();
  // The id looks like that of a draft on the phone, yet it came with an event, so its preview
  // address has to go all the same.
  const file = { id: 'mobile-draft-attachment-1', previewUrl: 'file:///data/private.png' };
  const attachments = [file] as AttachmentSummary[];
  const deliveries = [{ id: 'd1', attachments }] as QueueDelivery[];
  sync({ type: 'queue-changed', snapshot: { agentId: 'mira', deliveries } });
  const messages = [{ id: 'm1', attachments }] as ConversationMessage[];
  const queue = queryKeys.chatQueue(HOST, 'mira');
  const thread = queryKeys.agentTaskConversation(SCOPE, HOST, 'task');
  // The thread is held at revision 1, so the snapshot of revision 2 counts as newer.
  client.setQueryData(thread, conversation(1));
  const snapshot = { ...conversation(2), messages };
  sync({ type: 'agent-task-conversation', taskId: 'task', snapshot });
  const shownFile = { ...file, previewUrl: null };
  await vi.waitFor(() =>
    expect(client.getQueryData(queue)).toMatchObject({
      deliveries: [{ attachments: [shownFile] }],
    }),
  );
  expect(client.getQueryData(thread)).toMatchObject({ messages: [{ attachments: [shownFile] }] });
});

/**
 * The tests above may use this constant although it is defined below them, since their bodies run
 * only after the whole module has been evaluated.
 */
const conversation = (revision: number): ConversationSnapshot => ({
  agentId: 'mira',
  threadId: 'side',
  activeTurnId: 't2',
  revision,
  messages: [],
});

test('a task is kept up to date, and apart from the chat', () => {
  const { client, sync } = startQueries();
  const delta = { ...TURN, threadId: 'side', turnId: 't2', messageId: 'm1', createdAt: '' };
  const tell = (revision: number, text: string) =>
    sync({
      type: 'agent-task-conversation-delta',
      taskId: 'task',
      ...delta,
      revision,
      delta: text,
    });
  // No conversation is held for the task yet, so this text must not show up later.
  tell(1, 'Nobody has fetched it.');
  sync({ type: 'agent-task-conversation', taskId: 'task', snapshot: conversation(4) });
  // Revision 3 comes after 4 and must not set the thread back. If it did, the text of revision 4
  // would count as new and the message would read OldHello.
  sync({ type: 'agent-task-conversation', taskId: 'task', snapshot: conversation(3) });
  for (const [revision, text] of [
    [4, 'Old'],
    [5, 'Hel'],
    [6, 'lo'],
  ] as const)
    tell(revision, text);

  const messages = () => taskThreadMessages(client, SCOPE, HOST, 'mira', 'side');
  // The conversation is held by now, but no task list has told that the thread side belongs to a
  // task of mira.
  expect(messages()).toBeNull();
  const task = { id: 'task', threadId: 'side', activeTurnId: 't2' } as AgentTask;
  sync({ type: 'agent-tasks-changed', snapshot: { agentId: 'mira', tasks: [task], limit: 2 } });
  expect(messages()).toMatchObject([{ id: 'm1', text: 'Hello', status: 'streaming' }]);

  const ofChat = (event: AgentEvent) => withoutTaskTurns(client, SCOPE, HOST, event);
  const asked = prompt('Why?');
  // Null means that the event is not for the chat. The same prompt without the task's thread gets
  // through.
  expect(ofChat({ type: 'prompt', ...asked, threadId: 'side' })).toBeNull();
  expect(ofChat({ type: 'prompt', ...asked })).not.toBeNull();
  const work = { id: 'w', agentId: 'mira', status: 'running', text: '', error: null } as const;
  // The second turn differs from the first in its thread alone. Work names no thread, so the
  // task's is known by its turn t2, and work without a turn stays with the chat.
  const snapshot = runtimeSnapshot({
    activeTurns: [TURN, { ...TURN, threadId: 'side' }],
    pendingApprovals: [{ ...approval({ threadId: 'side' }), truncated: false }],
    work: [
      { ...work, turnId: null },
      { ...work, turnId: 't2' },
    ],
  });
  expect(ofChat(snapshot)).toEqual(
    runtimeSnapshot({ activeTurns: [TURN], work: [{ ...work, turnId: null }] }),
  );
});
