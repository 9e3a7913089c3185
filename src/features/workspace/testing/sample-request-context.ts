/*
 * Builds the context that actions run in, straight on top of a connection manager. `request` turns
 * its positional arguments into the manager's options, and `teamApi` fixes server, progress
 * callback and signal before it goes through that same `request`. Without a server id a request
 * goes to the first host. The capabilities map is filled once and then kept current by status
 * subscriptions, so whoever holds the context sees later changes in the same map.
 */
import { QueryClient } from '@tanstack/react-query';
import { fileSourceFromBase64 } from '#/team-client/files/file-source';
import type { ConnectionManager } from '#/team-client/links/link-types';
import type { HostRequest, HostRequestContext } from '../model/workspace-types';

/**
 * What actions need, straight over the connections to these servers: for measurements, and for tests that
 * speak with real servers. The first server is the active one.
 */
export function plainRequestContext(
  manager: ConnectionManager,
  hostIds: readonly [string, ...string[]],
): HostRequestContext {
  const capabilities = new Map<string, readonly string[]>();
  // The present status is read before subscribing, so that each host has an entry even if its
  // status never changes.
  for (const hostId of hostIds) {
    capabilities.set(hostId, manager.status(hostId).capabilities);
    manager.subscribeStatus(hostId, (status) => capabilities.set(hostId, status.capabilities));
  }

  // `options` is spread first, so that the body, upload and progress callback passed by position
  // win over keys of the same name.
  const request: HostRequest = (
    method,
    route,
    decode,
    body,
    serverId = hostIds[0],
    upload,
    onUploadProgress,
    options,
  ) =>
    manager.request(serverId, method, route, decode, {
      ...options,
      body,
      upload: upload && 'base64' in upload ? fileSourceFromBase64(upload) : upload,
      onUploadProgress,
    });

  return {
    request,
    teamApi: (serverId, onUploadProgress, signal) => (method, route, decode, body, upload) =>
      request(method, route, decode, body, serverId, upload, onUploadProgress, { signal }),
    queryClient: new QueryClient(),
    queryScope: [undefined, undefined, 0],
    capabilities,
    attachmentDownloads: new Map(),
  };
}
