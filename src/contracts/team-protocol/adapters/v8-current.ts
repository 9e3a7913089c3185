/*
 * Builds the layers of version 8 once from its wire checks and names the codecs of the base and
 * current layers. From this version on, `isAgentProviderRef` judges the provider of a new agent
 * instead of the closed list.
 */
import { V8_WIRE_CHECKS } from './v8';
import { createVersionLayers } from './version-layers';

export const V8_LAYERS = createVersionLayers(V8_WIRE_CHECKS);

export const {
  encodeRequest: encodeTeamProtocolV8BaseCurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV8BaseCurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV8BaseCurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV8BaseCurrentHttpResponse,
  encodeEvent: encodeTeamProtocolV8BaseCurrentEvent,
  decodeEvent: decodeTeamProtocolV8BaseCurrentEvent,
} = V8_LAYERS.base;

export const {
  encodeRequest: encodeTeamProtocolV8CurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV8CurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV8CurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV8CurrentHttpResponse,
} = V8_LAYERS.current;
