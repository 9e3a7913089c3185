import { decodeTeamProtocolV1HttpRequest } from '../v1/requests';
import { decodeTeamProtocolV1HttpResponse } from '../v1/responses';
import { TEAM_PROTOCOL_V1_CAPABILITIES } from '../v1/routes';
import { withDuplicateRoute } from './duplicate-agent';

/** The version that every host must accept. */
export const TEAM_PROTOCOL_V3 = 3;

export const TEAM_PROTOCOL_V3_CAPABILITIES: readonly string[] = [
  ...TEAM_PROTOCOL_V1_CAPABILITIES,
  'agent-duplication',
];

/** The wire bodies of version 3 are those of version 1, and duplicating an agent. */
export const {
  request: decodeTeamProtocolV3HttpRequest,
  response: decodeTeamProtocolV3HttpResponse,
} = withDuplicateRoute(3, {
  request: decodeTeamProtocolV1HttpRequest,
  response: decodeTeamProtocolV1HttpResponse,
});
