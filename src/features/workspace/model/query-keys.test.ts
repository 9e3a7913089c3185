/*
 * Checks two promises of the key builders and the save helper. The first table compares pairs of
 * keys, because invalidating by prefix works only if the longer key really starts with the shorter
 * one. The remaining tests run saveAgentRecord against a real QueryClient: first with a quiet
 * cache, then with a fetch still under way, whose late answer must neither undo the save nor leave
 * a waiting observer without data.
 */
import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { queryKeys, saveAgentRecord } from './query-keys';

const scope: QueryScope = ['https://account.example', 'u1', 3];

test.each([
  ['account', queryKeys.accountSessions(), queryKeys.accountSessions(scope)],
  [
    'agent',
    queryKeys.agentInfo(scope, 'h', 'a'),
    queryKeys.agentRoutineResultDestination(scope, 'h', 'a', ''),
  ],
  [
    'routine list of an agent',
    queryKeys.agentRecord(scope, 'h', 'a', 'routines'),
    queryKeys.agentEventRoutines(scope, 'h', 'a'),
  ],
  ['server’s agents', queryKeys.agentInfo(scope, 'h'), queryKeys.sharedTables(scope, 'h')],
  [
    'host’s routines',
    queryKeys.serverRoutines(scope, 'h'),
    queryKeys.serverRoutineSearch(scope, 'h', 'a:1'),
  ],
  [
    'host’s tasks',
    queryKeys.serverTasks(scope, 'h'),
    queryKeys.agentTaskConversation(scope, 'h', 't'),
  ],
  [
    'server’s workflows',
    queryKeys.serverWorkflows(scope, 'h'),
    queryKeys.workflow(scope, 'h', 'w'),
  ],
])('whoever invalidates the %s reaches what belongs to it', (_, prefix, key) => {
  // Both checks are needed. The first proves the shared beginning, the second that the key is
  // truly longer, since two equal keys would pass the first one alone. The account row compares
  // ['account-sessions'] with the same word followed by the three scope parts.
  expect(key.slice(0, prefix.length)).toEqual(prefix);
  expect(key.length).toBeGreaterThan(prefix.length);
});

test.each([
  [
    'takes the place of its earlier state',
    [{ id: 'a' }, { id: 'b' }],
    [{ id: 'a', text: 'new' }, { id: 'b' }],
  ],
  ['comes last when it is new', [{ id: 'b' }], [{ id: 'b' }, { id: 'a', text: 'new' }]],
  ['is not cached alone', undefined, undefined],
])('a saved record %s', async (_, cached, expected) => {
  const client = new QueryClient();
  const queryKey = queryKeys.agentRecord(scope, 'h', 'a', 'memories');
  // Setting undefined creates no entry, so the last row starts from an empty cache and expects it
  // to stay empty.
  client.setQueryData(queryKey, cached);
  await saveAgentRecord(client, queryKey, async () => ({ id: 'a', text: 'new' }));
  expect(client.getQueryData(queryKey)).toEqual(expected);
});

test('an answer from before the save does not come after it', async () => {
  const client = new QueryClient();
  const queryKey = queryKeys.agentRecord(scope, 'h', 'a', 'memories');
  client.setQueryData(queryKey, [{ id: 'a', text: 'old' }]);
  let answer = (_: object[]) => {};
  const fetching = client.fetchQuery({
    queryKey,
    queryFn: () =>
      new Promise<object[]>((resolve) => {
        // Hands the resolver out, so that the test decides when the old answer arrives.
        answer = resolve;
      }),
  });
  // The save may cancel this fetch and so reject its promise. Without a handler, that would count
  // as an unhandled rejection and fail the run.
  fetching.catch(() => {});
  await saveAgentRecord(client, queryKey, async () => ({ id: 'a', text: 'new' }));
  answer([{ id: 'a', text: 'old' }]);
  // Lets pending promise callbacks run first, so an old answer that was going to overwrite the
  // record would have done so before the check.
  await new Promise((resolve) => setTimeout(resolve));
  expect(client.getQueryData(queryKey)).toEqual([{ id: 'a', text: 'new' }]);
});

test('a list that was on its way during the save still reaches whoever waits for it', async () => {
  const client = new QueryClient();
  const queryKey = queryKeys.agentRecord(scope, 'h', 'a', 'memories');
  const items = [{ id: 'a' }, { id: 'b' }];
  // The first call never settles and later calls give the items. The observer can therefore get
  // its data only if the save leads to a second fetch.
  const queryFn = vi.fn(async () => items).mockReturnValueOnce(new Promise(() => {}));
  const list = new QueryObserver(client, { queryKey, queryFn });
  onTestFinished(list.subscribe(() => {}));
  await saveAgentRecord(client, queryKey, async () => ({ id: 'a' }));
  await vi.waitFor(() => expect(list.getCurrentResult().data).toEqual(items));
});
