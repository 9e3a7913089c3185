/*
 * Sends one request whose answer is a file and saves that file in the app's cache. The sink
 * travels in the request options and takes in the content, so the decoder has nothing to read and
 * the result comes from the sink afterwards.
 */
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { createCacheFileSink, type DownloadedFile } from '#/team-client/files/cache-file-sink';
import type { TeamApiMethod } from '#/team-client/requests/request-types';
import type { HostRequest } from '../model/workspace-types';

/** Puts the file that a server answers with into the app's cache. */
export async function downloadFile(
  request: HostRequest,
  method: TeamApiMethod,
  route: string,
  body: unknown,
  serverId: string,
): Promise<DownloadedFile> {
  const sink = createCacheFileSink({ files, addresses: { fileAddress, folderAddress } });
  const options = { download: sink, lane: 'interactive' } as const;
  await request(method, route, ignoreResponse, body, serverId, undefined, undefined, options);
  const file = sink.result();
  // A request can succeed without any file having come.
  if (file === null) throw new Error('The host returned an invalid file.');
  return file;
}
