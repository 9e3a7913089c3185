/*
 * Checks that a read does not lose what the server tells while the read is under way. Each load
 * function first passes events to `syncEventQueries` and only then returns its answer, so the
 * events reach the query client in the middle of a fetch. What counts is the text or list left in
 * the cache. Revisions decide between conversations; a list of tasks has none, so there the order
 * of arrival counts.
 */
import { QueryClient } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { ConversationSnapshot } from '#/contracts/conversation/conversation-messages';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { syncEventQueries } from '#/features/workspace/model/events/event-query-sync';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { readAgentTasks, readTaskConversation } from './task-reads';

const SCOPE: QueryScope = ['https://account.example', 'kim', 1];
const HOST = 'studio';

/**
 * One message that is still being written; `text` is all of it up to `revision`.
 */
const said = (revision: number, text: string): ConversationSnapshot => ({
  agentId: 'mira',
  threadId: 'side',
  activeTurnId: 't1',
  revision,
  messages: [
    { id: 'm1', turnId: 't1', author: 'assistant', text, createdAt: '', status: 'streaming' },
  ],
});

/**
 * A delta adds to message m1 of `said`, so both must name the same turn and message. Another
 * `taskId` makes it belong to a different thread.
 */
const word = (revision: number, delta: string, taskId = 'task'): AgentEvent => ({
  type: 'agent-task-conversation-delta',
  taskId,
  agentId: 'mira',
  threadId: 'side',
  turnId: 't1',
  messageId: 'm1',
  createdAt: '',
  revision,
  delta,
});

const whole = (snapshot: ConversationSnapshot): AgentEvent => ({
  type: 'agent-task-conversation',
  taskId: 'task',
  snapshot,
});

/** Opens the thread, and lets the server speak before its answer arrives. */
async function readThread(answer: ConversationSnapshot, events: AgentEvent[], held?: string) {
  const client = new QueryClient();
  const queryKey = queryKeys.agentTaskConversation(SCOPE, HOST, 'task');
  // With `held`, the cache starts at revision 1, as on a phone that had the thread open before.
  if (held !== undefined) client.setQueryData(queryKey, said(1, held));
  await client.fetchQuery({
    queryKey,
    queryFn: () =>
      readTaskConversation(client, SCOPE, HOST, 'task', async () => {
        // These run before the return, so they land while the fetch still waits for its answer.
        for (const event of events) syncEventQueries(client, SCOPE, HOST, event);
        return answer;
      }),
  });
  return client.getQueryData<ConversationSnapshot>(queryKey)?.messages[0]?.text;
}

// Each row has the answer, the events told before it, the text held earlier and the text expected.
// In the second row the answer is at revision 3 and already has " two", so only revision 4 is
// added; adding both would repeat the word.
test.each<[string, ConversationSnapshot, AgentEvent[], string | undefined, string]>([
  [
    'words that follow the answer',
    said(2, 'One'),
    [word(3, ' two'), word(4, ' three')],
    undefined,
    'One two three',
  ],
  [
    'words that the answer already has',
    said(3, 'One two'),
    [word(3, ' two'), word(4, ' three')],
    undefined,
    'One two three',
  ],
  [
    'a newer conversation',
    said(2, 'One'),
    [whole(said(5, 'One two')), word(6, ' three')],
    undefined,
    'One two three',
  ],
  ['an older conversation', said(5, 'One two'), [whole(said(2, 'One'))], undefined, 'One two'],
  ['words of another thread', said(2, 'One'), [word(3, ' two', 'other')], undefined, 'One'],
  // The phone had missed what came in between.
  ['words behind a gap', said(6, 'One two three'), [word(6, ' three')], 'One', 'One two three'],
])('a thread that is read meanwhile takes up %s', async (_, answer, events, held, text) => {
  expect(await readThread(answer, events, held)).toBe(text);
});

test('an older list of tasks does not undo what the server has told since', async () => {
  const client = new QueryClient();
  const queryKey = queryKeys.agentTasks(SCOPE, HOST, 'mira');
  const list = (...ids: string[]) => ({
    agentId: 'mira',
    limit: 2,
    tasks: ids.map((id) => ({ id }) as AgentTask),
  });
  const read = (events: AgentEvent[]) =>
    client.fetchQuery({
      queryKey,
      queryFn: () =>
        readAgentTasks(client, SCOPE, HOST, 'mira', async () => {
          for (const event of events) syncEventQueries(client, SCOPE, HOST, event);
          return list('old');
        }),
    });
  await read([{ type: 'agent-tasks-changed', snapshot: list('new', 'old') }]);
  expect(client.getQueryData(queryKey)).toEqual(list('new', 'old'));
  // The same short answer now wins, because no event came during this read: what was told in an
  // earlier read does not hold back a later one.
  await read([]);
  expect(client.getQueryData(queryKey)).toEqual(list('old'));
});
