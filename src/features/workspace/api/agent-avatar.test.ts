import { expect, test } from 'vitest';
import { sourceText } from '#/i18n/source';
import type { HostRequest } from '../model/workspace-types';
import { requestAgentAvatar } from './agent-avatar';

const photo = (version: string) => `https://host.example/v1/agents/a1/avatar?v=${version}`;

/** A host that answers with a file. */
function hostSending(mimeType: string, size = 3) {
  const sent: string[] = [];
  const request: HostRequest = async (
    _method,
    route,
    decode,
    _body,
    _serverId,
    _upload,
    _onUploadProgress,
    options,
  ) => {
    sent.push(route);
    await options?.download?.open({ name: 'avatar', mimeType, size });
    await options?.download?.write(0, new Uint8Array(size));
    await options?.download?.complete();
    return decode(null);
  };
  return { request, sent };
}

test('a photo is fetched once for each version', async () => {
  const { request, sent } = hostSending('image/png');
  const address = await requestAgentAvatar(request, 'a1', photo('a b'), 's1');
  expect(await requestAgentAvatar(request, 'a1', photo('a b'), 's1')).toBe(address);
  expect(sent).toEqual(['/v1/agents/a1/avatar?v=a+b']);
  await requestAgentAvatar(request, 'a1', photo('2'), 's1');
  expect(sent).toHaveLength(2);
});

test.each([
  ['The host returned an invalid avatar.', 'text/html', 3, '3', 1],
  [sourceText('error.remote.downloadTooLarge'), 'image/png', 512 * 1024 + 1, '3', 1],
  ['The agent avatar has no version.', 'image/png', 3, '', 0],
])('%s', async (message, mimeType, size, version, requests) => {
  const { request, sent } = hostSending(mimeType, size);
  await expect(requestAgentAvatar(request, 'a1', photo(version), 's1')).rejects.toThrow(message);
  expect(sent).toHaveLength(requests);
});
