/*
 * Builds the layers of version 7 once from its wire checks and names the codecs of the base and
 * current layers; `v7-webrtc` takes the third layer from the same object.
 */
import { V7_WIRE_CHECKS } from './v7';
import { createVersionLayers } from './version-layers';

export const V7_LAYERS = createVersionLayers(V7_WIRE_CHECKS);

/**
 * The pattern in use from version 6 on, which also allows `,` and `=` in a model.
 */
export const V7_AGENT_MODEL = V7_LAYERS.agentModel;

export const {
  encodeRequest: encodeTeamProtocolV7BaseCurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV7BaseCurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV7BaseCurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV7BaseCurrentHttpResponse,
  encodeEvent: encodeTeamProtocolV7BaseCurrentEvent,
  decodeEvent: decodeTeamProtocolV7BaseCurrentEvent,
} = V7_LAYERS.base;

export const {
  encodeRequest: encodeTeamProtocolV7CurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV7CurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV7CurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV7CurrentHttpResponse,
} = V7_LAYERS.current;
