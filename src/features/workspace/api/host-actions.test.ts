import { QueryClient } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { files } from '#/platform/files';
import { TransportError } from '#/team-client/links/transport-error';
import { deleteAgent } from '#/team-client/requests/team-api-requests';
import type { HostRequest, HostRequestContext } from '../model/workspace-types';
import { laneTeamApi } from './capability-gates';
import { downloadFile } from './download-file';
import { hostActions } from './host-actions';

function startContext(request: HostRequest) {
  const capabilities = new Map<string, readonly string[]>();
  const context: HostRequestContext = {
    request,
    teamApi: (serverId) => (method, route, decode, body, upload) =>
      request(method, route, decode, body, serverId, upload),
    queryClient: new QueryClient(),
    queryScope: ['', '', 0],
    capabilities,
    attachmentDownloads: new Map(),
  };
  return { context, capabilities };
}

test('an action made before its host has told anything works after', async () => {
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
  const error = new TransportError('inactive-request', 'Gone.');
  const { context } = startContext(() => Promise.reject(error));
  await expect(hostActions(context).always(deleteAgent)('a1', 's1')).rejects.toBe(error);
});

test('a lane holds for all requests made with it', async () => {
  const lanes: unknown[] = [];
  const { context } = startContext(async (_method, _route, decode, ...rest) => {
    lanes.push(rest.at(-1));
    return decode(null);
  });
  await laneTeamApi(context, 's1', 'background')('POST', '/v1/tea', () => null, {});
  expect(lanes).toEqual([{ lane: 'background' }]);
});

test('a file that a host sends lands in the cache, and no file is an error', async () => {
  const file = { name: 'tea.txt', mimeType: 'text/plain', size: 3 };
  const download = (sendsFile: boolean) =>
    downloadFile(
      async (_method, _route, decode, _body, _serverId, _upload, _onProgress, options) => {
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
