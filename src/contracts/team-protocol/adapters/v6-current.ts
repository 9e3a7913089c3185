/*
 * Builds the translators of version 6 from its wire checks and gives the base and current sets
 * names of their own.
 */
import { V6_WIRE_CHECKS } from './v6';
import { createVersionLayers } from './version-layers';

/**
 * The agent model and both sets below come from this one object, and so share one set of wire
 * checks.
 */
export const V6_LAYERS = createVersionLayers(V6_WIRE_CHECKS);

export const V6_AGENT_MODEL = V6_LAYERS.agentModel;

export const {
  encodeRequest: encodeTeamProtocolV6BaseCurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV6BaseCurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV6BaseCurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV6BaseCurrentHttpResponse,
  encodeEvent: encodeTeamProtocolV6BaseCurrentEvent,
  decodeEvent: decodeTeamProtocolV6BaseCurrentEvent,
} = V6_LAYERS.base;

export const {
  encodeRequest: encodeTeamProtocolV6CurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV6CurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV6CurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV6CurrentHttpResponse,
} = V6_LAYERS.current;
