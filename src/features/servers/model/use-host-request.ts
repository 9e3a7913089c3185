import { useMemo } from 'react';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import type { TeamApiMethod } from '#/team-client/requests/request-types';

/** Sends a request to one host. */
export type OneHostRequest = <Value>(
  method: TeamApiMethod,
  route: string,
  decode: Decoder<Value>,
  body?: unknown,
) => Promise<Value>;

/** The same function as long as it is for the same host. */
export function useHostRequest(serverId: string): OneHostRequest {
  const { sendRequest } = useMobileWorkspaceActions();
  return useMemo(
    () => (method, route, decode, body) => sendRequest(serverId, method, route, decode, body),
    [sendRequest, serverId],
  );
}
