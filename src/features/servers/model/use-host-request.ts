import { useMemo } from 'react';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import type { TeamApiMethod } from '#/team-client/requests/request-types';
import { useLinkCapability } from './use-link-status';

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

/** Whether the host has the feature; "unknown" while it is not online. */
export function useHostCapability(
  serverId: string,
  capability: string,
): 'supported' | 'unsupported' | 'unknown' {
  const has = useLinkCapability(serverId, capability);
  if (has === null) return 'unknown';
  return has ? 'supported' : 'unsupported';
}
