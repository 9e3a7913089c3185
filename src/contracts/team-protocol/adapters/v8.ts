import { createWireChecks } from './wire-check-engine';

/** Agents may run on providers that this client does not know. */
export const TEAM_OPEN_PROVIDERS_CAPABILITY = 'open-providers';

export const V8_WIRE_CHECKS = createWireChecks(8);

export const {
  request: decodeTeamProtocolV8BaseHttpRequest,
  response: decodeTeamProtocolV8BaseHttpResponse,
  event: decodeTeamProtocolV8BaseEvent,
  eventText: encodeTeamProtocolV8BaseEvent,
} = V8_WIRE_CHECKS;

export const {
  request: decodeTeamProtocolV8HttpRequest,
  response: decodeTeamProtocolV8HttpResponse,
} = V8_WIRE_CHECKS.full;
