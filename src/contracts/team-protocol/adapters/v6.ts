/*
 * Builds the version 6 wire checks once and names them twice: the plain ones, and under `full`
 * those that also cover duplicating an agent.
 */
import { createWireChecks } from './wire-check-engine';

export const V6_WIRE_CHECKS = createWireChecks(6);

export const {
  request: decodeTeamProtocolV6BaseHttpRequest,
  response: decodeTeamProtocolV6BaseHttpResponse,
  event: decodeTeamProtocolV6BaseEvent,
  eventText: encodeTeamProtocolV6BaseEvent,
} = V6_WIRE_CHECKS;

export const {
  request: decodeTeamProtocolV6HttpRequest,
  response: decodeTeamProtocolV6HttpResponse,
} = V6_WIRE_CHECKS.full;
