/*
 * Builds the translators of version 4 from its wire checks and gives the base and current sets
 * names of their own.
 */
import { V4_WIRE_CHECKS } from './v4';
import { createVersionLayers } from './version-layers';

/**
 * Exported whole because the peer channel takes its webRtc set from this same object.
 */
export const V4_LAYERS = createVersionLayers(V4_WIRE_CHECKS);

/**
 * Destructuring detaches these functions, so they must not rely on "this".
 */
export const {
  encodeRequest: encodeTeamProtocolV4BaseCurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV4BaseCurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV4BaseCurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV4BaseCurrentHttpResponse,
  encodeEvent: encodeTeamProtocolV4BaseCurrentEvent,
  decodeEvent: decodeTeamProtocolV4BaseCurrentEvent,
} = V4_LAYERS.base;

export const {
  encodeRequest: encodeTeamProtocolV4CurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV4CurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV4CurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV4CurrentHttpResponse,
} = V4_LAYERS.current;
