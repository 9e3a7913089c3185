/*
 * Wraps the HTTP layer of one protocol version for a peer channel and adds the making and reading
 * of event frames. A request takes one of three ways: an empty body, the version 3 codec, or the
 * current layer followed by the JSON check. Answers use the version 3 codec only on remote screen
 * viewer paths. Events pass the base layer's decoder both when they are made and when they are
 * read.
 */
import { requestPath } from '../../values/request-path';
import { type DynamicRecord, isDynamicRecord, isString } from '../../values/runtime-values';
import { isBrowserDisplayRoute } from '../features/browser/browser-navigation';
import { isBrowserViewSessionRoute } from '../features/browser/browser-view';
import {
  decodeTeamProtocolV2Json,
  TEAM_PROTOCOL_V2,
  type TeamProtocolV2EventFrame,
} from '../frames/protocol-frames';
import type { BaseLayer, CurrentEvent, EventOptions } from './adapter-base-layer';
import type { CurrentLayer } from './adapter-current-layer';
import { isRemoteScreenViewerPath } from './v3-shared-routes';
import {
  decodeTeamProtocolV3WebRtcHttpRequest,
  decodeTeamProtocolV3WebRtcHttpResponse,
  encodeTeamProtocolV3WebRtcHttpRequest,
  encodeTeamProtocolV3WebRtcHttpResponse,
} from './v3-webrtc';

// What crosses the peer channel. Every result has passed the check of a frame's JSON.

export type EventFrame = Extract<TeamProtocolV2EventFrame, { type: 'event' }>;

/**
 * An invalid event names a type but cannot be read, or came in a frame of another type. An unknown
 * one can simply be passed over.
 */
export type EventStatus =
  { status: 'known'; event: CurrentEvent } | { status: 'unknown' } | { status: 'invalid' };

/**
 * Anything after "/test", a query included, makes this fail, so it is tried on the result of
 * requestPath.
 */
const ROUTINE_TEST = /^\/v1\/agents\/[^/]+\/routines\/[^/]+\/test$/;

/** No version after 3 gave these requests a shape: most of them carry no body. */
function isVersion3Request(method: string, path: string): boolean {
  // GET and DELETE count whatever their path. Of the POSTs,
  // /v1/agents/bot-1/routines/routine-1/test counts, while one to /v1/agents/bot-1/messages goes
  // to the current layer.
  return (
    method === 'GET' ||
    method === 'DELETE' ||
    (method === 'POST' && ROUTINE_TEST.test(requestPath(path))) ||
    isRemoteScreenViewerPath(path)
  );
}

function hasNoBody(method: string, path: string): boolean {
  return isBrowserDisplayRoute(method, path) || isBrowserViewSessionRoute(method, path);
}

export function createWebRtcLayer(version: number, base: BaseLayer, current: CurrentLayer) {
  const layer: CurrentLayer = {
    encodeRequest: (method, path, body, options = {}) => {
      // Comes before the version 3 test, which a GET of the browser display would match as well.
      if (hasNoBody(method, path)) return {};
      if (isVersion3Request(method, path)) {
        return encodeTeamProtocolV3WebRtcHttpRequest(method, path, body, options) as DynamicRecord;
      }
      const request = current.encodeRequest(method, path, body ?? {}, options);
      return decodeTeamProtocolV2Json(request) as DynamicRecord;
    },

    decodeRequest: (method, path, body, options = {}) => {
      if (hasNoBody(method, path)) return {};
      if (isVersion3Request(method, path)) {
        return decodeTeamProtocolV3WebRtcHttpRequest(method, path, body, options) as DynamicRecord;
      }
      const request = current.decodeRequest(method, path, body ?? {}, options);
      return decodeTeamProtocolV2Json(request) as DynamicRecord;
    },

    encodeResponse: (method, path, status, body, options = {}) => {
      if (status === 204) return {};
      if (isRemoteScreenViewerPath(path)) {
        return encodeTeamProtocolV3WebRtcHttpResponse(method, path, status, body, options);
      }
      // An absent answer becomes null, because undefined is no JSON value.
      return decodeTeamProtocolV2Json(
        current.encodeResponse(method, path, status, body ?? null, options),
      );
    },

    decodeResponse: (method, path, status, body) => {
      if (status === 204) return {};
      if (isRemoteScreenViewerPath(path)) {
        return decodeTeamProtocolV3WebRtcHttpResponse(method, path, status, body);
      }
      return decodeTeamProtocolV2Json(current.decodeResponse(method, path, status, body ?? null));
    },
  };

  return {
    ...layer,

    /** The event is given in the words of the wire. */
    createEvent(sequence: number, event: unknown, options?: EventOptions): EventFrame {
      // The payload is written anew from the decoded event, so members that the decoder leaves out
      // are not sent. An event that is not known and one that the encoder answers with null end in
      // the same error.
      const outcome = base.decodeEvent(event);
      const payload = outcome.kind === 'known' ? base.encodeEvent(outcome.event, options) : null;
      if (payload === null) throw new Error(`Invalid Team protocol v${version} event.`);
      return {
        version: TEAM_PROTOCOL_V2,
        type: 'event',
        sequence,
        payload: decodeTeamProtocolV2Json(payload),
      };
    },

    decodeEvent(frame: TeamProtocolV2EventFrame): EventStatus {
      if (frame.type !== 'event') return { status: 'invalid' };
      const outcome = base.decodeEvent(frame.payload);
      if (outcome.kind === 'known') return { status: 'known', event: outcome.event };
      if (outcome.kind === 'unknown') return { status: 'unknown' };
      // A payload that names no type is nothing to this client, as a type that it does not know.
      const namesType = isDynamicRecord(frame.payload) && isString(frame.payload.type);
      // For example, a refused payload { type: 5 } gives unknown, while one whose type is a string
      // gives invalid.
      return { status: namesType ? 'invalid' : 'unknown' };
    },
  };
}
