/*
 * Decodes WebRTC answers for version 9 by treating one case itself, the compatibility answer, and
 * leaving the rest to version 8.
 */
import { decodeTeamProtocolV2Json } from '../frames/protocol-frames';
import { TEAM_API_ROUTES } from '../team-api-routes';
import { decodeTeamProtocolV8WebRtcHttpResponse } from './v8-webrtc';
import { decodeTeamProtocolSupportV9 } from './v9';

/** Version 9 changes only what a host says of itself. */
export function decodeTeamProtocolV9WebRtcHttpResponse(
  method: string,
  path: string,
  status: number,
  body: unknown,
): unknown {
  // The path is compared whole, so one with a query goes to version 8, as does any other status of
  // this route.
  return method === 'GET' && path === TEAM_API_ROUTES.compatibility && status === 200
    ? decodeTeamProtocolV2Json(decodeTeamProtocolSupportV9(body))
    : decodeTeamProtocolV8WebRtcHttpResponse(method, path, status, body);
}
