import { createWireChecks } from './wire-check-engine';

export const V6_WIRE_CHECKS = createWireChecks(6);

export const {
  fullRequest: decodeTeamProtocolV6HttpRequest,
  fullResponse: decodeTeamProtocolV6HttpResponse,
  request: decodeTeamProtocolV6BaseHttpRequest,
  response: decodeTeamProtocolV6BaseHttpResponse,
  event: decodeTeamProtocolV6BaseEvent,
  eventText: encodeTeamProtocolV6BaseEvent,
} = V6_WIRE_CHECKS;
