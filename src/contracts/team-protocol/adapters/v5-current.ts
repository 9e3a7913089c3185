/*
 * Builds the translators of version 5 from its wire checks and gives the base and current sets
 * names of their own.
 */
import { V5_WIRE_CHECKS } from './v5';
import { createVersionLayers } from './version-layers';

/**
 * The one instance for this version: the agent model below and the peer channel's set are both
 * taken from it.
 */
export const V5_LAYERS = createVersionLayers(V5_WIRE_CHECKS);

export const V5_AGENT_MODEL = V5_LAYERS.agentModel;

export const {
  encodeRequest: encodeTeamProtocolV5BaseCurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV5BaseCurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV5BaseCurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV5BaseCurrentHttpResponse,
  encodeEvent: encodeTeamProtocolV5BaseCurrentEvent,
  decodeEvent: decodeTeamProtocolV5BaseCurrentEvent,
} = V5_LAYERS.base;

export const {
  encodeRequest: encodeTeamProtocolV5CurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV5CurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV5CurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV5CurrentHttpResponse,
} = V5_LAYERS.current;
