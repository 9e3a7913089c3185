/*
 * Sends each HTTP body of the peer channel to one of two translators. Calls that are new in
 * version 3 go to V3_CURRENT_LAYER, and all others go to the functions of version 2. The four
 * functions ask the same route test, so a call and its answer take the same way. What the version
 * 3 layer returns still passes through decodeTeamProtocolV2Json.
 */
import { isQueueEditRoute } from '../features/conversation/queue-edit-v1';
import { isAgentProfileRoute, isConversationUnreadRoute } from '../features/core-routes';
import { decodeTeamProtocolV2Json } from '../frames/protocol-frames';
import type { WireOptions } from './adapter-base-layer';
import {
  decodeTeamProtocolV2CurrentHttpRequest,
  decodeTeamProtocolV2CurrentHttpResponse,
  encodeTeamProtocolV2CurrentHttpRequest,
  encodeTeamProtocolV2CurrentHttpResponse,
} from './v2-current';
import { V3_CURRENT_LAYER } from './v3-current';
import { duplicateRoute, isUsageRoute } from './v3-shared-routes';

/** The calls that version 2 does not know. */
export function isTeamProtocolV3OnlyRoute(method: string, path: string): boolean {
  // A route that gets its own handling in V3_CURRENT_LAYER has to be named here too, or its calls
  // go to version 2.
  return (
    isUsageRoute(method, path) ||
    isAgentProfileRoute(method, path) ||
    isConversationUnreadRoute(method, path) ||
    isQueueEditRoute(method, path) ||
    duplicateRoute(method, path)
  );
}

// What crosses the peer channel. The layers of the later versions hand over every read, every
// deletion and the traffic of remote screens: no version gave them another shape since.

export function encodeTeamProtocolV3WebRtcHttpRequest(
  method: string,
  path: string,
  body?: unknown,
  options?: WireOptions,
): unknown {
  // The checks for usage and unread accept nothing but an empty record, so a missing body is sent
  // as {}. A null is not replaced.
  return isTeamProtocolV3OnlyRoute(method, path)
    ? decodeTeamProtocolV2Json(
        V3_CURRENT_LAYER.encodeRequest(method, path, body === undefined ? {} : body, options),
      )
    : encodeTeamProtocolV2CurrentHttpRequest(method, path, body, options);
}

export function decodeTeamProtocolV3WebRtcHttpRequest(
  method: string,
  path: string,
  body?: unknown,
  options?: WireOptions,
): unknown {
  return isTeamProtocolV3OnlyRoute(method, path)
    ? decodeTeamProtocolV2Json(
        V3_CURRENT_LAYER.decodeRequest(method, path, body === undefined ? {} : body),
      )
    : decodeTeamProtocolV2CurrentHttpRequest(method, path, body, options);
}

export function encodeTeamProtocolV3WebRtcHttpResponse(
  method: string,
  path: string,
  status: number,
  body: unknown = null,
  options?: WireOptions,
): unknown {
  // The route alone decides, not the status, so an error on a version 3 call also goes through the
  // version 3 layer.
  return isTeamProtocolV3OnlyRoute(method, path)
    ? decodeTeamProtocolV2Json(V3_CURRENT_LAYER.encodeResponse(method, path, status, body, options))
    : encodeTeamProtocolV2CurrentHttpResponse(method, path, status, body, options);
}

export function decodeTeamProtocolV3WebRtcHttpResponse(
  method: string,
  path: string,
  status: number,
  body: unknown = null,
): unknown {
  // The answer to POST /v1/agents/mira/conversation/unread takes the first way, and that to GET
  // /v1/agents the second.
  return isTeamProtocolV3OnlyRoute(method, path)
    ? decodeTeamProtocolV2Json(V3_CURRENT_LAYER.decodeResponse(method, path, status, body))
    : decodeTeamProtocolV2CurrentHttpResponse(method, path, status, body);
}
