/*
 * Creates the wire checks of version 4 once and names its base checks and its full ones.
 */
import { createWireChecks } from './wire-check-engine';

export const V4_WIRE_CHECKS = createWireChecks(4);

export const {
  request: decodeTeamProtocolV4BaseHttpRequest,
  response: decodeTeamProtocolV4BaseHttpResponse,
  event: decodeTeamProtocolV4BaseEvent,
  eventText: encodeTeamProtocolV4BaseEvent,
} = V4_WIRE_CHECKS;

/**
 * The full set lends only HTTP checks here; events have just the base ones.
 */
export const {
  request: decodeTeamProtocolV4HttpRequest,
  response: decodeTeamProtocolV4HttpResponse,
} = V4_WIRE_CHECKS.full;
