/*
 * Follows a workspace request from the choice of its lane to the error that a screen gets. A stub
 * manager records the options and holds each request, which suits the tests of lanes and limits.
 * Scripted links, whose time and connection the test drives, serve for requests that wait, get
 * lost or are refused. There the fate of a change matters most: 'unsent' and 'refused' mean that
 * it was not made, 'unknown' that it may have been.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { currentText } from '#/i18n/text-bundle';
import { InactiveRequestError, requestFate } from '#/shared/lib/request-fate';
import { sourceText } from '#/source-texts/source-text';
import type { ConnectionManager, LinkRequestOptions } from '#/team-client/links/link-types';
import { startLinks } from '#/team-client/links/testing/scripted-links';
import { statusFailure, TransportError } from '#/team-client/links/transport-error';
import { pass, settle } from '#/team-client/peer/testing/scripted-peer';
import { mapTransportError, sendTeamRequest } from './send-team-request';

afterEach(() => {
  // A clock left faked would keep the next test's timers from running on their own.
  vi.useRealTimers();
});

const decode = (body: unknown) => body;

/** A link that holds each request until the test answers it. */
function startHost() {
  const requests: { path: string; options: LinkRequestOptions; answer(): void }[] = [];
  // Has only what these tests reach, hence the cast. The promise resolves without a value and the
  // decoder never runs, so tests can look at what was sent and when, not at results.
  const manager = {
    status: () => ({ phase: 'online' }),
    subscribeStatus: () => () => {},
    request: (_: string, __: string, path: string, ___: unknown, options: LinkRequestOptions) =>
      new Promise<void>((answer) => requests.push({ path, options, answer })),
  } as unknown as ConnectionManager;
  const send = (method: string, path: string, options = {}) =>
    sendTeamRequest(manager, 'studio', method, path, decode, options);
  const paths = () => requests.map(({ path }) => path);
  return { requests, paths, send };
}

// Lane and weight are separate: a conversation is visible and heavy, a single routine visible and
// light. A query does not hide an avatar's route, a POST can be a background read, and
// `conversation-page` must not pass for `conversation`.
test.each([
  ['GET', '/v1/agents/a1/avatar?v=7', 'background', true],
  ['POST', '/v1/agent-tasks/list', 'background', true],
  ['GET', '/v1/agents/a1/routines/r1/runs', 'background', true],
  ['GET', '/v1/agents/a1/routines/r1', 'visible', false],
  ['GET', '/v1/agents/a1/conversation', 'visible', true],
  ['GET', '/v1/agents/a1/conversation-page?limit=50', 'visible', false],
  ['POST', '/v1/analytics', 'interactive', true],
  ['DELETE', '/v1/agents/a1', 'interactive', false],
])('%s %s goes in the %s lane; heavy is %s', (method, path, lane, heavy) => {
  const { requests, send } = startHost();
  // Not awaited: the request reaches the manager before `send` returns. The body comes from the
  // default, as none is given.
  send(method, path);
  expect(requests[0]?.options).toMatchObject({ lane, heavy, body: {} });
});

test('background reads in a faster lane leave room for others; the latest goes first', async () => {
  const { requests, paths, send } = startHost();
  const avatars = ['1', '2', '3', '4'].map((id) => `/v1/agents/${id}/avatar`);
  for (const path of avatars) send('GET', path, { lane: 'visible' });
  send('GET', '/v1/agents');
  // Two avatars take the places for raised reads, and two wait. The list of agents is no
  // background read, so it passes them.
  expect(paths()).toEqual([avatars[0], avatars[1], '/v1/agents']);
  // The place that gets free goes to avatar 4, which was asked for last, and not to avatar 3.
  requests[0]?.answer();
  await vi.waitFor(() => expect(paths().at(-1)).toBe(avatars[3]));
});

test('a change gives up on a server that stays offline, and a read waits for it', async () => {
  const { manager, host, authenticate, acceptHost, answer, asked } = startLinks();
  const send = (method: string) =>
    sendTeamRequest(manager, host.hostId, method, '/v1/agents', decode);
  // Sent before `connect`, so no link can carry it. The handler is attached at once, or a
  // rejection before the `await` further down would count as unhandled.
  const notConnected = send('POST').catch(requestFate);
  manager.connect(host);
  const read = send('GET');
  const change = send('POST').then(
    () => null,
    (error: Error) => error,
  );
  // Exactly the patience of a change. The read has no such limit and stays in wait.
  await pass(15_000);
  const failure = await change;
  expect(failure?.message).toBe(sourceText('error.remote.selectedServerOffline'));
  expect([await notConnected, requestFate(failure)]).toEqual(['unsent', 'unsent']);

  // The server comes online only now. It is asked for the read alone, so the change was really
  // withdrawn and not just reported as failed.
  await authenticate();
  await acceptHost();
  expect(asked()).toEqual(['GET /v1/agents']);
  await answer('GET /v1/agents', []);
  expect(await read).toEqual([]);
});

test('a change that was given up with a dead connection is not made an hour later', async () => {
  const { manager, host, goOnline, authenticate, acceptHost, asked } = startLinks();
  await goOnline();
  manager.setForeground(false);
  await pass(20_000);
  manager.setForeground(true);
  const change = sendTeamRequest(manager, host.hostId, 'DELETE', '/v1/agents/a1', decode);
  const fate = change.catch(requestFate);
  // Far less than the 15 seconds of patience, so the change is still waiting when the app goes to
  // the background.
  await pass(1500);
  manager.setForeground(false);
  // The phone stops the app, and its timers with it.
  vi.setSystemTime(Date.now() + 3_600_000);
  // `setSystemTime` moves the clock and fires no timers. By the clock the change is an hour old,
  // so the new connection must not carry it.
  manager.setForeground(true);
  await authenticate();
  await acceptHost();
  expect(asked()).toEqual([]);
  expect(await fate).toBe('unsent');
});

test('a change that was sent may have been made, unless the server refuses it', async () => {
  const { manager, network, host, goOnline, answer } = startLinks();
  await goOnline();
  const remove = (agentId: string) =>
    sendTeamRequest(manager, host.hostId, 'DELETE', `/v1/agents/${agentId}`, decode).catch(
      requestFate,
    );
  const [refused, failed, lost] = ['refused', 'failed', 'lost'].map(remove);
  // Lets all three requests go out first; one that was never sent would end as 'unsent'.
  await settle();
  await answer('DELETE /v1/agents/refused', {}, 400);
  await answer('DELETE /v1/agents/failed', {}, 500);
  // The third request never gets an answer. Like the 500, that leaves open whether the agent was
  // deleted; only the 400 rules it out.
  network.connection.channel('rpc').onclose?.({});
  expect(await Promise.all([refused, failed, lost])).toEqual(['refused', 'unknown', 'unknown']);
});

const { t } = currentText();
const SERVER_FAILED = sourceText('error.remote.serverRequestFailed');

// The same 409 reads differently by route. Approvals and prompts have texts of their own, a
// browser takeover keeps the host's words, and a message gets the general text, as it does for a
// 404.
test.each([
  ['/v1/approvals/respond', 409, t('mobile.workspace.error.approvalInactive')],
  ['/v1/prompts/respond', 409, t('mobile.workspace.error.formUnavailable')],
  ['/v1/browser-takeovers/respond', 409, 'Said by the host.'],
  ['/v1/agents/a1/queue/edit', 409, /^Queue edit rejected: /],
  ['/v1/agents/a1/messages', 409, SERVER_FAILED],
  ['/v1/agents/a1/messages', 404, SERVER_FAILED],
])('the user is told why %s was answered with %i', (path, status, message) => {
  const failure = statusFailure('POST', path, status, { error: 'Said by the host.' });
  const error = mapTransportError(failure, 'POST', path);
  expect(error.message).toMatch(message);
  expect(error instanceof InactiveRequestError).toBe(/respond$/.test(path));
  expect(requestFate(error)).toBe('refused');
  if (message === SERVER_FAILED) expect(error).toMatchObject({ reference: `http/${status}` });
});

test('other failures keep their words', async () => {
  const decodeFailed = new TransportError('decode', 'The server returned an invalid agent.');
  expect(mapTransportError(decodeFailed, 'GET', '/').message).toBe(decodeFailed.message);
  const own = new Error('Nothing to do with the connection.');
  // The very same object, not a copy with the same words.
  expect(mapTransportError(own, 'GET', '/')).toBe(own);
  // The function is async, so even a wrong method arrives as a rejection and not as a throw.
  await expect(startHost().send('HEAD', '/v1/agents')).rejects.toThrow('Unsupported method HEAD.');
});
