/*
 * Creates the wire checks of version 5 once and names its base checks and its full ones.
 */
import { createWireChecks } from './wire-check-engine';

/**
 * The number is the only thing given to the engine that sets this version apart.
 */
export const V5_WIRE_CHECKS = createWireChecks(5);

export const {
  request: decodeTeamProtocolV5BaseHttpRequest,
  response: decodeTeamProtocolV5BaseHttpResponse,
  event: decodeTeamProtocolV5BaseEvent,
  eventText: encodeTeamProtocolV5BaseEvent,
} = V5_WIRE_CHECKS;

export const {
  request: decodeTeamProtocolV5HttpRequest,
  response: decodeTeamProtocolV5HttpResponse,
} = V5_WIRE_CHECKS.full;
