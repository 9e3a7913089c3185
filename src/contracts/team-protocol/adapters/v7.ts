import { createWireChecks } from './wire-check-engine';

export const V7_WIRE_CHECKS = createWireChecks(7);

export const {
  fullRequest: decodeTeamProtocolV7HttpRequest,
  fullResponse: decodeTeamProtocolV7HttpResponse,
  request: decodeTeamProtocolV7BaseHttpRequest,
  response: decodeTeamProtocolV7BaseHttpResponse,
  event: decodeTeamProtocolV7BaseEvent,
  eventText: encodeTeamProtocolV7BaseEvent,
} = V7_WIRE_CHECKS;
