import { useMemo } from 'react';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import type { TeamApiMethod } from '#/team-client/requests/request-types';
import { useMobileWorkspaceActions } from '../use-mobile-workspace';
import type { HostRequestOptions } from '../workspace-types';

/** Sends a request to one server. */
export type OneHostRequest = <Value>(
  method: TeamApiMethod,
  route: string,
  decode: Decoder<Value>,
  body?: unknown,
  options?: HostRequestOptions,
) => Promise<Value>;

/** The same function as long as it is for the same server. */
export function useHostRequest(serverId: string): OneHostRequest {
  const { sendRequest } = useMobileWorkspaceActions();
  return useMemo(
    () =>
      (...request) =>
        sendRequest(serverId, ...request),
    [sendRequest, serverId],
  );
}
