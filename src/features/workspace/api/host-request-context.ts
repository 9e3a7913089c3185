/*
 * Builds the context through which actions reach servers: a general request function, and a
 * per-server form of it for the team client's request helpers.
 */
import type { QueryClient } from '@tanstack/react-query';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { textError } from '#/i18n/text-error';
import type { ConnectionManager } from '#/team-client/links/link-types';
import type { AccountWorkspace } from '../model/account-workspace';
import type { HostRequest, HostRequestContext } from '../model/workspace-types';
import { sendTeamRequest } from './send-team-request';

/** Requests to the account's servers, the active one where none is named. */
export function createHostRequestContext(
  { held, capabilities, attachmentDownloads }: AccountWorkspace,
  manager: ConnectionManager,
  queryClient: QueryClient,
  queryScope: QueryScope,
): HostRequestContext {
  // The default is evaluated at each call, so a request without a server follows the active one of
  // that moment.
  const request: HostRequest = async (
    method,
    route,
    decode,
    body,
    serverId = held.getState().activeServerId ?? undefined,
    upload,
    onUploadProgress,
    options,
  ) => {
    // Also catches an empty id, which the default doesn't replace.
    if (!serverId) throw textError('mobile.workspace.error.transportNotReady');
    // The named fields come last and win over the same fields in options, even when undefined.
    const sent = { ...options, body, upload, onUploadProgress };
    return sendTeamRequest(manager, serverId, method, route, decode, sent);
  };
  return {
    request,
    // Binds server, progress and signal once; the returned function still goes through request and
    // its fallback.
    teamApi: (serverId, onUploadProgress, signal) => (method, route, decode, body, upload) =>
      request(method, route, decode, body, serverId, upload, onUploadProgress, { signal }),
    queryClient,
    queryScope,
    capabilities,
    attachmentDownloads,
  };
}
