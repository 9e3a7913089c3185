/*
 * Translates HTTP bodies between the app's records and version 3, choosing one way for each route.
 * Analytics, agent profiles, duplication and the plain requests are handled here, and the rest
 * goes to V1_LAYER. Answers that version 1 knows only under an older call are handed to it under
 * that call. The layer itself is exported for the peer channel, and its four functions are
 * exported again as wrapped by inJsonText.
 */
import { decodeAgentAnalytics, decodeHostAnalytics } from '../../hosts/usage-analytics';
import { isQueueEditRoute } from '../features/conversation/queue-edit-v1';
import {
  isAgentAnalyticsRoute,
  isAgentProfileRoute,
  isConversationUnreadRoute,
  isHostAnalyticsRoute,
} from '../features/core-routes';
import { type HttpLayer, inJsonText, type WireOptions } from './adapter-base-layer';
import { decodeAnalyticsV1Response, decodeHostAnalyticsV1Response } from './analytics-v1';
import {
  currentProfileRoutes,
  decodeProfileV1Request,
  decodeProfileV1Response,
} from './profile-routes';
import { V1_LAYER } from './v1-current';
import { decodeTeamProtocolV3HttpRequest, decodeTeamProtocolV3HttpResponse } from './v3';
import { duplicateRoute, isUsageRoute, plainV3Request, readPath } from './v3-shared-routes';
import { toCurrentAgentKeys, toWireAgentKeys } from './wire-agent-keys';

const PROFILE = currentProfileRoutes({
  decodeRequest: decodeProfileV1Request,
  decodeResponse: decodeProfileV1Response,
});

/** The older call under which version 1 knows the same answer. */
function answeredAs(method: string, path: string): readonly [method: string, path: string] {
  // The method changes as well: POST /v1/agents/mira/queue/edit is looked up as a GET of a queue.
  // The agent's id is dropped, and the first "queue" merely fills its segment.
  if (isQueueEditRoute(method, path)) return ['GET', '/v1/agents/queue/queue'];
  if (isConversationUnreadRoute(method, path)) return [method, readPath(path)];
  // GET /v1/agents/mira/usage?model=x becomes /v1/agents/usage. Analytics reads get here only with
  // a status of 400 or more, since their other answers have returned before.
  return [method, isUsageRoute(method, path) ? '/v1/agents/usage' : path];
}

export const V3_CURRENT_LAYER: HttpLayer<WireOptions, WireOptions> = {
  encodeRequest: (method, path, body, options) => {
    if (isAgentProfileRoute(method, path)) return PROFILE.encodeRequest(path, body);
    // The keys are renamed before the check, because the check knows the words of the wire.
    if (duplicateRoute(method, path)) {
      return decodeTeamProtocolV3HttpRequest(method, path, toWireAgentKeys(body));
    }
    // Undefined means that the route is not a plain one. A bad body on a plain route throws
    // instead and does not fall through to version 1.
    return (
      plainV3Request(method, path, body) ?? V1_LAYER.encodeRequest(method, path, body, options)
    );
  },

  decodeRequest: (method, path, body, options = {}) => {
    if (isAgentProfileRoute(method, path)) return PROFILE.decodeRequest(path, body);
    if (duplicateRoute(method, path)) return decodeTeamProtocolV3HttpRequest(method, path, body);
    const plain = plainV3Request(method, path, body);
    if (plain !== undefined) return plain;
    // Encoding a wire body once more writes its chat tags out.
    const readable = options.preserveSemanticTags
      ? body
      : V1_LAYER.encodeRequest(method, path, body);
    return V1_LAYER.decodeRequest(method, path, readable);
  },

  encodeResponse: (method, path, status, body, options) => {
    // Failures must not meet these decoders, which expect a report or a profile. An error body
    // with status 500 goes on to version 1.
    if (status < 400) {
      if (isHostAnalyticsRoute(method, path)) {
        // The app's form is checked first and the wire form second; decodeResponse runs the same
        // two in reverse.
        return decodeHostAnalyticsV1Response(decodeHostAnalytics(body));
      }
      if (isAgentAnalyticsRoute(method, path)) {
        return decodeAnalyticsV1Response(decodeAgentAnalytics(body));
      }
      if (isAgentProfileRoute(method, path)) return PROFILE.encodeResponse(path, body);
    }
    // An edit answered with 204 has no queue to show, while version 1 would be asked for the
    // answer to a queue read.
    if (status === 204 && isQueueEditRoute(method, path)) return {};
    return duplicateRoute(method, path)
      ? decodeTeamProtocolV3HttpResponse(method, path, status, toWireAgentKeys(body))
      : V1_LAYER.encodeResponse(...answeredAs(method, path), status, body, options);
  },

  decodeResponse: (method, path, status, body) => {
    if (status < 400) {
      if (isHostAnalyticsRoute(method, path)) {
        return decodeHostAnalytics(decodeHostAnalyticsV1Response(body));
      }
      if (isAgentAnalyticsRoute(method, path)) {
        return decodeAgentAnalytics(decodeAnalyticsV1Response(body));
      }
      if (isAgentProfileRoute(method, path)) return PROFILE.decodeResponse(path, body);
    }
    if (status === 204 && isQueueEditRoute(method, path)) return {};
    // The reverse of encoding: the wire check comes first, and only what it lets through gets the
    // app's keys.
    return duplicateRoute(method, path)
      ? toCurrentAgentKeys(decodeTeamProtocolV3HttpResponse(method, path, status, body))
      : V1_LAYER.decodeResponse(...answeredAs(method, path), status, body);
  },
};

export const {
  encodeRequest: encodeTeamProtocolV3CurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV3CurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV3CurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV3CurrentHttpResponse,
} = inJsonText(V3_CURRENT_LAYER);
