/*
 * Creates the checks of version 7, whose number appears in their errors, and exports the plain set
 * and the `full` one.
 */
import { createWireChecks } from './wire-check-engine';

export const V7_WIRE_CHECKS = createWireChecks(7);

export const {
  request: decodeTeamProtocolV7BaseHttpRequest,
  response: decodeTeamProtocolV7BaseHttpResponse,
  event: decodeTeamProtocolV7BaseEvent,
  eventText: encodeTeamProtocolV7BaseEvent,
} = V7_WIRE_CHECKS;

export const {
  request: decodeTeamProtocolV7HttpRequest,
  response: decodeTeamProtocolV7HttpResponse,
} = V7_WIRE_CHECKS.full;
