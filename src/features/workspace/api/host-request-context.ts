import type { QueryClient } from '@tanstack/react-query';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { textError } from '#/i18n/text-error';
import { InactiveRequestError } from '#/shared/lib/request-fate';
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
  answers: {
    /** Fails for an answer that would reach another request than the user has seen; null for other requests. */
    check(serverId: string, route: string, answer: unknown): Promise<void> | null;
    /** Resolves once it has arrived. */
    confirm(
      serverId: string,
      route: string,
      answer: unknown,
      sent: Promise<unknown>,
    ): Promise<void>;
    /** What `answer` was meant for no longer waits for one. */
    onInactive(serverId: string, route: string, answer: unknown): void;
  },
): HostRequestContext {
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
    if (!serverId) throw textError('mobile.workspace.error.transportNotReady');
    const sent = { ...options, body, upload, onUploadProgress };
    const check = answers.check(serverId, route, body);
    if (check) await check;
    try {
      const response = sendTeamRequest(manager, serverId, method, route, decode, sent);
      if (!check) return await response;
      await answers.confirm(serverId, route, body, response);
      // There is nothing to read in it, whether it has come or not.
      return decode(undefined);
    } catch (error) {
      if (error instanceof InactiveRequestError) answers.onInactive(serverId, route, body);
      throw error;
    }
  };
  return {
    request,
    teamApi: (serverId, onUploadProgress, signal) => (method, route, decode, body, upload) =>
      request(method, route, decode, body, serverId, upload, onUploadProgress, { signal }),
    queryClient,
    queryScope,
    capabilities,
    attachmentDownloads,
  };
}
