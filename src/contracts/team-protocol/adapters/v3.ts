import { requestPath } from '../../values/request-path';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';
import { isUuidV4 } from '../../values/uuid';
import { decodeTeamProtocolV1HttpRequest } from '../v1/requests';
import { decodeTeamProtocolV1HttpResponse } from '../v1/responses';
import { TEAM_PROTOCOL_V1_CAPABILITIES } from '../v1/routes';
import { duplicateRoute } from './v3-shared-routes';

/** The version that every host must accept. */
export const TEAM_PROTOCOL_V3 = 3;

export const TEAM_PROTOCOL_V3_CAPABILITIES: readonly string[] = [
  ...TEAM_PROTOCOL_V1_CAPABILITIES,
  'agent-duplication',
];

// The wire bodies of version 3: those of version 1, and duplicating an agent.

export function decodeTeamProtocolV3HttpRequest(
  method: string,
  path: string,
  body: unknown,
): DynamicRecord {
  if (!duplicateRoute(method, path)) return decodeTeamProtocolV1HttpRequest(method, path, body);
  if (!isDynamicRecord(body) || Object.keys(body).length !== 1 || !isUuidV4(body.operationId)) {
    throw new Error('Invalid Team protocol v3 duplicate-agent request.');
  }
  return { operationId: body.operationId };
}

export function decodeTeamProtocolV3HttpResponse(
  method: string,
  path: string,
  status: number,
  body: unknown,
): unknown {
  if (!duplicateRoute(method, path)) {
    return decodeTeamProtocolV1HttpResponse(method, path, status, body);
  }
  if (status !== 201) {
    const agentPath = requestPath(path).replace(/\/duplicate$/, '');
    return decodeTeamProtocolV1HttpResponse('PATCH', agentPath, status, body);
  }
  if (!isDynamicRecord(body) || body.bot === undefined || body.layout === undefined) {
    throw new Error('Invalid Team protocol v3 duplicate-agent response.');
  }
  const [bot] = decodeTeamProtocolV1HttpResponse('GET', '/v1/agents', 200, [body.bot]) as unknown[];
  const layout = decodeTeamProtocolV1HttpResponse('GET', '/v1/sidebar-layout', 200, body.layout);
  return { bot, layout };
}
