/*
 * Tests how actions reach a server: what they do when it lacks a feature, how errors pass through,
 * and how downloads are saved and wait for one another. Each test supplies its own `request`
 * function, which decides the answer and can record what was sent, so no connection is needed.
 * `startContext` builds a context around that function and also gives its map of capabilities,
 * through which a test grants features to a server.
 */
import { QueryClient } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { AGENT_TASKS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { AGENT_UPDATE_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-update-v1';
import {
  HOST_MEMBER_UPDATE_CAPABILITY,
  HOST_MEMBER_UPDATE_ROUTES,
} from '#/contracts/team-protocol/features/hosts/host-member-update-v1';
import { AGENT_INSTALL_CAPABILITY } from '#/contracts/team-protocol/features/marketplace/agent-install-v1';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { files } from '#/platform/files';
import { TransportError } from '#/team-client/links/transport-error';
import { deleteAgent } from '#/team-client/requests/team-api-requests';
import type { HostRequest, HostRequestContext } from '../model/workspace-types';
import { laneTeamApi } from './capability-gates';
import { downloadFile } from './download-file';
import { hostActions } from './host-actions';
import { createHostRequestActions } from './host-request-actions';

/**
 * The map that is returned is the very one in the context, so a feature set later is seen by
 * actions made earlier.
 */
function startContext(request: HostRequest) {
  const capabilities = new Map<string, readonly string[]>();
  const context: HostRequestContext = {
    request,
    // Puts the server id in fifth place, before `upload`, where `request` expects it.
    teamApi: (serverId) => (method, route, decode, body, upload) =>
      request(method, route, decode, body, serverId, upload),
    queryClient: new QueryClient(),
    queryScope: ['', '', 0],
    capabilities,
    attachmentDownloads: new Map(),
  };
  return { context, capabilities };
}

const startActions = (context: HostRequestContext) => createHostRequestActions(context).actions;

test('an action made before its server has told anything works after', async () => {
  // The action is made while no server has told anything, so the first call gives null. Once 's1'
  // has an entry, the same function gives 'ok', which it could not if the capabilities were read
  // when it was made. 's2' still has no entry and gets null.
  const { context, capabilities } = startContext(async (_method, _route, decode) => decode('ok'));
  const load = hostActions(context).optional('tea-v1')((api) =>
    api('GET', '/v1/tea', (answer) => answer),
  );
  expect(await load('s1')).toBeNull();
  capabilities.set('s1', ['tea-v1']);
  expect(await load('s1')).toBe('ok');
  expect(await load('s2')).toBeNull();
});

test('a failure arrives as the very error that the connection raised', async () => {
  // `toBe` compares identity, so a wrapped or copied error would fail here even with the same
  // message.
  const error = new TransportError('inactive-request', 'Gone.');
  const { context } = startContext(() => Promise.reject(error));
  await expect(hostActions(context).always(deleteAgent)('a1', 's1')).rejects.toBe(error);
});

test('a lane holds for all requests made with it', async () => {
  const lanes: unknown[] = [];
  const { context } = startContext(async (_method, _route, decode, ...rest) => {
    // The options are the last argument of a request, so this picks out the lane whatever comes
    // before it.
    lanes.push(rest.at(-1));
    return decode(null);
  });
  await laneTeamApi(context, 's1', 'background')('POST', '/v1/tea', () => null, {});
  expect(lanes).toEqual([{ lane: 'background' }]);
});

test('a file that a server sends lands in the cache, and no file is an error', async () => {
  const file = { name: 'tea.txt', mimeType: 'text/plain', size: 3 };
  const download = (sendsFile: boolean) =>
    downloadFile(
      async (_method, _route, decode, _body, _serverId, _upload, _onProgress, options) => {
        // Acts as the connection does with a file: it opens the sink, writes the three bytes of
        // 'tea' and completes it. In the other case the sink stays untouched and the request still
        // succeeds, which has to end in an error as well.
        if (sendsFile && options?.download) {
          await options.download.open(file);
          await options.download.write(0, new TextEncoder().encode('tea'));
          await options.download.complete();
        }
        return decode(null);
      },
      'GET',
      '/v1/attachments/f1',
      undefined,
      's1',
    );
  const saved = await download(true);
  expect(saved).toMatchObject(file);
  expect(files.readText(saved.uri)).toBe('tea');
  await expect(download(false)).rejects.toThrow('The host returned an invalid file.');
});

/**
 * The fields that both install rows share. One row adds `agentId`, and the other adds `versionId`
 * too, which leads to a different refusal.
 */
const agent = { listingId: 'gardener', timezone: 'Asia/Tokyo', receiptId: 'press-1' };

type Actions = ReturnType<typeof startActions>;

// A row holds its name, the capabilities of 's1', the call and the outcome. An outcome that begins
// with 'mobile.' is the key of a refusal text, and any other is the route that must be sent.
test.each<[string, string[], (a: Actions) => Promise<unknown>, string]>([
  [
    'a task without files',
    [AGENT_TASKS_CAPABILITY],
    (a) => a.startAgentTask({ agentId: 'mira', text: 'Tea', attachmentDraftIds: [] }, 's1'),
    '/v1/agent-tasks/start',
  ],
  [
    'a task with files',
    [AGENT_TASKS_CAPABILITY],
    (a) => a.startAgentTask({ agentId: 'mira', text: 'Tea', attachmentDraftIds: ['f1'] }, 's1'),
    'mobile.chat.threads.filesUnsupported',
  ],
  [
    'a bought version of an agent, also as an update',
    [AGENT_INSTALL_CAPABILITY, AGENT_UPDATE_CAPABILITY],
    (a) => a.installMarketplaceAgent({ ...agent, agentId: 'mira', versionId: 'v1' }, 's1'),
    'mobile.personal.owned.updateRequired',
  ],
  [
    'an update of an agent',
    [AGENT_INSTALL_CAPABILITY],
    (a) => a.installMarketplaceAgent({ ...agent, agentId: 'mira' }, 's1'),
    'mobile.marketplace.error.agentUpdateUnsupported',
  ],
  [
    'a server update by a member',
    [HOST_MEMBER_UPDATE_CAPABILITY],
    (a) => a.startServerUpdate('s1', 'member', 'now'),
    HOST_MEMBER_UPDATE_ROUTES.start,
  ],
  [
    'the settings of updates, by a member',
    [HOST_MEMBER_UPDATE_CAPABILITY],
    (a) => a.setServerUpdateSettings({ autoInstall: true }, 's1'),
    'mobile.server.update.unavailable',
  ],
])('a server needs the right feature for %s', async (_, offered, call, outcome) => {
  const sent: string[] = [];
  const { context, capabilities } = startContext(async (_method, route) => {
    sent.push(route);
    // Failing after the route is noted spares each row a valid answer, and the message shows that
    // the request got this far.
    throw new Error('Nobody answers.');
  });
  capabilities.set('s1', offered);
  const message = await call(startActions(context)).catch((error: Error) => error.message);
  const isRefusal = outcome.startsWith('mobile.');
  // A refusal must leave `sent` empty. The task with the file 'f1' thus gives `[]` and the refusal
  // text, while the task without files gives `['/v1/agent-tasks/start']` and 'Nobody answers.'
  expect([sent, message]).toEqual(
    isRefusal ? [[], currentText().t(outcome as MobileKey)] : [[outcome], 'Nobody answers.'],
  );
});

test('a text that is longer than any name finds no files, and is no failure', async () => {
  // Any request would reject, so an empty result shows that none was sent. The text is 4 times 64,
  // or 256, characters long.
  const { context } = startContext(() => Promise.reject(new Error('Invalid text.')));
  const found = await startActions(context).searchFiles('tea '.repeat(64), 's1');
  expect(found).toEqual({ results: [], nextCursor: null });
});

test('files come from each server one after another, also after one that failed', async () => {
  const course: string[] = [];
  const { context } = startContext(async (_method, route, _decode, _body, serverId) => {
    // Joins the server and the last letter of the route, so attachment 'a' from 's1' is noted as
    // 's1a'.
    const file = `${serverId}${route.slice(-1)}`;
    course.push(`${file} begins`);
    // Gives way for one turn, so that a download which did not wait would begin between these two
    // notes.
    await new Promise((resolve) => setTimeout(resolve));
    course.push(`${file} ends`);
    throw new Error('Gone.');
  });
  const { downloadAttachment } = startActions(context);
  // Every download here fails, and `Promise.all` would go on at the first failure, before the
  // others have run.
  await Promise.allSettled([
    downloadAttachment('s1', 'a'),
    downloadAttachment('s1', 'b'),
    downloadAttachment('s2', 'c'),
  ]);
  const ofFirstHost = course.filter((step) => step.startsWith('s1'));
  // 's1b' begins only after 's1a' has ended, and it does begin although 's1a' failed.
  expect(ofFirstHost).toEqual(['s1a begins', 's1a ends', 's1b begins', 's1b ends']);
  // The other server has a chain of its own, so its download does not wait for the first one.
  expect(course.indexOf('s2c begins')).toBeLessThan(course.indexOf('s1a ends'));
});
