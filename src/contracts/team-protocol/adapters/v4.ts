import { createWireChecks } from './wire-check-engine';

export const V4_WIRE_CHECKS = createWireChecks(4);

export const {
  fullRequest: decodeTeamProtocolV4HttpRequest,
  fullResponse: decodeTeamProtocolV4HttpResponse,
  request: decodeTeamProtocolV4BaseHttpRequest,
  response: decodeTeamProtocolV4BaseHttpResponse,
  event: decodeTeamProtocolV4BaseEvent,
  eventText: encodeTeamProtocolV4BaseEvent,
} = V4_WIRE_CHECKS;
