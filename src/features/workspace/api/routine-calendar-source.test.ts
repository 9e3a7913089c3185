/*
 * Checks which requests the calendar source makes and what becomes of the answers, without a
 * network. A scripted request function looks each route up in a table, runs the caller's decoder
 * on the entry and logs the question, so a single run gives both a result and the list of what was
 * asked. The cases for owners compare both. The last test compares the routes for agents and
 * channels, and the failure of malformed lists.
 */
import * as Effect from 'effect/Effect';
import { expect, test } from 'vitest';
import { type TeamApiOperation, teamOperation } from '#/team-client/requests/request-types';
import { routineCalendarSource } from './routine-calendar-source';

const AT = '2026-03-02T08:00:00.000Z';

const channel = (id: string, archived: boolean) => ({
  id,
  name: 'Release',
  title: '',
  instructions: '',
  members: [{ agentId: 'a2' }],
  leadAgentId: null,
  archived,
  revision: 1,
  createdAt: AT,
  lastMessage: null,
  unreadCount: 0,
  activeTasks: 0,
});

/** A server that gives each route its answer, and what it was asked. */
function host(answers: Record<string, unknown>) {
  const asked: unknown[] = [];
  const request: TeamApiOperation = (method, route, decode, body) =>
    teamOperation('test', async () => {
      // Logged before decoding, so a question whose answer is refused still counts. With a body,
      // the entry is a pair instead of plain text.
      asked.push(body === undefined ? `${method} ${route}` : [`${method} ${route}`, body]);
      return decode(answers[route]);
    });
  return { request, asked };
}

const decodeAgents = (value: unknown) => value as { id: string }[];
const AGENTS = { '/v1/agents': [{ id: 'a 1' }, { id: 'a2' }] };
/**
 * `c1` is archived, so only `c2` may turn up among the owners.
 */
const CHANNELS = { '/v1/channels': [channel('c1', true), channel('c2', false)] };

test.each([
  [
    'agents, then channels in use',
    { channels: true },
    ['agent a 1', 'agent a2', 'channel c2'],
    ['GET /v1/agents', 'GET /v1/channels'],
  ],
  [
    'agents of a server without channels',
    { channels: false },
    ['agent a 1', 'agent a2'],
    ['GET /v1/agents'],
  ],
  [
    'those known before, without a question',
    { channels: true, knownOwners: [{ kind: 'channel' as const, channelId: 'c9' }] },
    ['channel c9'],
    [],
  ],
])('owners: %s', async (_, options, expected, requests) => {
  // Both routes have answers in each case, so a question that is not asked was left out by the
  // source.
  const { request, asked } = host({ ...AGENTS, ...CHANNELS });
  const source = routineCalendarSource(request, { ...options, decodeAgents });
  const owners = await Effect.runPromise(source.owners());
  expect(owners.map((owner) => Object.values(owner).join(' '))).toEqual(expected);
  expect(asked).toEqual(requests);
});

test('asks agents and channels in their own ways, and refuses a broken answer whole', async () => {
  // The space in `a 1` and the slash in `r/1` must be escaped, or the slash would split the path.
  const runs = '/v1/agents/a%201/routines/r%2F1/runs?limit=20';
  const { request, asked } = host({
    '/v1/agents/a%201/routines': [{ id: 'r1' }],
    [runs]: {},
    '/v1/channels/routines': [],
    '/v1/channels/routines/runs': [],
  });
  const source = routineCalendarSource(request, { channels: true, decodeAgents });
  const agent = { kind: 'agent' as const, agentId: 'a 1' };
  const inChannel = { kind: 'channel' as const, channelId: 'c2' };

  // `Effect.flip` swaps failure and success, so a read that wrongly succeeds rejects here.
  const refusal = async (read: Effect.Effect<unknown, { cause: unknown }>) =>
    String((await Effect.runPromise(Effect.flip(read))).cause);
  expect(await refusal(source.routines(agent))).toContain('The host returned invalid routines.');
  expect(await refusal(source.runs(agent, 'r/1', 20))).toContain(
    'The host returned an invalid routine history.',
  );
  await Effect.runPromise(source.routines(inChannel));
  await Effect.runPromise(source.runs(inChannel, 'r2', 20));
  expect(asked).toEqual([
    'GET /v1/agents/a%201/routines',
    `GET ${runs}`,
    ['POST /v1/channels/routines', { channelId: 'c2' }],
    ['POST /v1/channels/routines/runs', { channelId: 'c2', routineId: 'r2', limit: 20 }],
  ]);
});
