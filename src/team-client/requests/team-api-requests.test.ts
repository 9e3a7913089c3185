/*
 * Checks what the requests put on the wire and how they fail. A scripted host stands in for the
 * real one and records each call, and the tests compare that record with the expected method,
 * route and body. Building an operation is kept apart from running it, because nothing may be sent
 * before `runTeamEffect`. The last test covers the channel requests, which are plain functions and
 * refuse a bad body at the call.
 */
import type * as Effect from 'effect/Effect';
import { expect, test } from 'vitest';
import { ROUTE_EXAMPLES } from '#/contracts/team-protocol/features/testing/sample-routes';
import { runTeamEffect } from '../directory/run-team-effect';
import { teamChannelsApi } from './channel-and-routine-apis';
import { type TeamApiFunction, TeamRequestError } from './request-types';
import * as requests from './team-api-requests';
import { scriptedHost } from './testing/scripted-host';

/**
 * The name holds a space and an ampersand, which would break the query if they were not encoded:
 * they become `+` and `%26`.
 */
const file = { name: 'a b&c.txt', mimeType: 'text/plain', base64: 'AQ==' };
const thread = { agentId: 'mira', taskId: 'task-1' };

type Send = (api: TeamApiFunction) => Effect.Effect<unknown, TeamRequestError>;

// The comparison is strict, so a member left as undefined would fail it. An empty list of drafts
// must therefore vanish from the body, and one with a draft must change the route. In the last row
// the slashes of the id become `%2F`, which keeps it a single segment of the address.
test.each<[string, Send, unknown[]]>([
  [
    'the name and type of a file are part of the address',
    (api) => requests.uploadAttachmentDraft(api, file),
    ['POST', '/v1/attachments?name=a+b%26c.txt&mime=text%2Fplain', file],
  ],
  [
    'an import may be larger than an attachment',
    (api) => requests.stageAgentImport(api, file),
    ['POST', '/v1/agent-import/stage', { ...file, maxBytes: 104_857_600 }],
  ],
  [
    'a message without files starts a plain thread',
    (api) => requests.startAgentTask(api, { agentId: 'mira', text: 'Go', attachmentDraftIds: [] }),
    ['POST', '/v1/agent-tasks/start', { agentId: 'mira', text: 'Go' }],
  ],
  [
    'a message with files goes to a thread on a route of its own',
    (api) =>
      requests.sendAgentTaskMessage(api, { ...thread, text: '', attachmentDraftIds: ['draft-1'] }),
    [
      'POST',
      '/v1/agent-threads/send-with-files',
      { ...thread, text: '', attachmentDraftIds: ['draft-1'] },
    ],
  ],
  [
    'ids cannot lead to another route',
    (api) => requests.deleteAgent(api, 'a/../b'),
    ['DELETE', '/v1/agents/a%2F..%2Fb'],
  ],
])('%s', async (_, send, expected) => {
  const { api, sent } = scriptedHost();
  // A failure is swallowed on purpose: only what was sent is compared here, so an answer that the
  // decoder refuses does not matter.
  await runTeamEffect(send(api)).catch(() => {});
  expect(sent).toStrictEqual([expected]);
});

const secret = { requestId: 'r1', agentId: 'mira' };

// Saving takes both a submitted secret and the wish to keep it. In the third row the wish is true
// but the decision is cancel, so the plain route is used.
test.each([
  [{ ...secret, decision: 'submit', secret: 's', saveToVault: true }, 'respond-and-save'],
  [{ ...secret, decision: 'submit', secret: 's', saveToVault: false }, 'respond'],
  [{ ...secret, decision: 'cancel', saveToVault: true }, 'respond'],
] as const)('the route tells whether the vault keeps a secret: %j', async (response, route) => {
  const { api, sent } = scriptedHost();
  await runTeamEffect(requests.respondToBrowserSecret(api, response));
  // The flag is spoken by the route alone and must not show up in the body.
  const { saveToVault, ...body } = response;
  expect(sent).toStrictEqual([['POST', `/v1/browser-secrets/${route}`, body]]);
});

// Where the input is the very body, the example of the route is both.
test.each<[string, (api: TeamApiFunction, body: never) => Effect.Effect<unknown, unknown>]>([
  ['/v1/agent-tasks/read', requests.readAgentTask],
  ['/v1/agent-tasks/start', requests.startAgentTask],
  ['/v1/agent-tasks/send', requests.sendAgentTaskMessage],
  ['/v1/agent-threads/start-with-files', requests.startAgentTask],
  ['/v1/agent-threads/send-with-files', requests.sendAgentTaskMessage],
  ['/v1/agent-tasks/stop', (api, body) => requests.agentTaskControl(api, 'stop', body)],
  ['/v1/agent-threads/rename', requests.renameAgentThread],
  ['/v1/agent-threads/delete', requests.deleteAgentThread],
  ['/v1/agent-threads/read', requests.markAgentThreadRead],
  ['/v1/agent-threads/branch', requests.branchAgentThread],
])('%s carries all that it is given', async (route, send) => {
  // Looks up the sample body by its route. Starting and sending appear under two routes each, and
  // the sample itself has to lead the same function to the right one.
  const example = ROUTE_EXAMPLES.find(([path]) => path === route);
  const { api, sent } = scriptedHost();
  // The rows take bodies of different types, and `never` fits them all.
  await runTeamEffect(send(api, example?.[1] as never));
  expect(sent).toStrictEqual([['POST', route, example?.[1]]]);
});

// Making the operation leaves the record empty, and running it adds exactly one call.
test('nothing is sent until a request runs, and then once', async () => {
  const { api, sent } = scriptedHost();
  const operation = requests.listAgentThreadReads(api, 'mira');
  expect(sent).toEqual([]);
  expect(await runTeamEffect(operation)).toHaveLength(1);
  expect(sent).toHaveLength(1);
});

test('a failure keeps the very error of the request, thrown, rejected or decoded', async () => {
  const error = new Error('Offline.');
  // One sender rejects its promise and the other throws before there is a promise. Both have to
  // end as the same kind of failure.
  const failing: TeamApiFunction[] = [
    () => Promise.reject(error),
    () => {
      throw error;
    },
  ];
  for (const api of failing) {
    // The rejection is turned into a value to look at. If the request succeeded, its result would
    // fail the next check.
    const failure = await runTeamEffect(requests.deleteAgent(api, 'mira')).catch((cause) => cause);
    // The cause is compared by identity, so a copy or a new error with the same text would not do.
    expect(failure).toBeInstanceOf(TeamRequestError);
    expect(failure.cause).toBe(error);
  }
  // Runs the real decoder on an empty object, so the failure comes from decoding and not from
  // sending.
  const odd: TeamApiFunction = async (_method, _route, decode) => decode({});
  const failure = await runTeamEffect(requests.uploadAttachmentDraft(odd, file)).catch(
    ({ cause }) => cause,
  );
  expect(failure).toEqual(new Error('The host returned an invalid attachment.'));
});

test('what is no JSON is refused before anything is sent', () => {
  const { api, sent } = scriptedHost();
  const { readChannel } = teamChannelsApi(api);
  // Plain `JSON.stringify` would accept both, dropping the undefined member and writing NaN as
  // null. Here both are refused.
  for (const beforeSequence of [undefined, Number.NaN]) {
    // The call is wrapped in a function and not awaited, since the error is thrown at once and no
    // promise is made.
    expect(() => readChannel({ channelId: 'c1', beforeSequence })).toThrow(
      'Invalid Team protocol v2 JSON value.',
    );
  }
  expect(sent).toEqual([]);
});
