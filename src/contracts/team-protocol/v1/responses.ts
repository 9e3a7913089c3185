/*
 * Turns a received HTTP answer into one that holds just what version 1 knows, or throws. The
 * status decides first: from 400 up the body is read as an error record, whatever the call was.
 * Otherwise the call's route key leads through a check of the outer form, the projection and a
 * check against the key's shape. The validator runs the same shape check on an answer that is
 * already projected.
 */
import { isDynamicRecord, isString } from '../../values/runtime-values';
import { projectTeamProtocolV1Error, projectTeamProtocolV1HttpResponse } from './projection';
import { RESPONSE_SHAPES } from './response-shapes';
import {
  TEAM_PROTOCOL_V1_HTTP_ROUTES,
  type TeamProtocolV1RouteKey,
  teamProtocolV1HttpRoute,
} from './routes';
import { isTeamProtocolV1JsonValue } from './values';

function invalidResponse(): Error {
  return new Error('Invalid Team protocol v1 HTTP response.');
}

function hasPromisedForm(routeKey: TeamProtocolV1RouteKey, body: unknown): boolean {
  const { response } = TEAM_PROTOCOL_V1_HTTP_ROUTES[routeKey];
  if (response === 'array') return Array.isArray(body);
  return isDynamicRecord(body) || (response === 'nullable-object' && body === null);
}

/** For JSON only. */
function isAnswerTo(routeKey: string, body: unknown): boolean {
  // The shape is looked up first because the cast below accepts any string: for an unknown key,
  // hasPromisedForm would fail while reading the route.
  const shape = RESPONSE_SHAPES.get(routeKey);
  if (shape === undefined || !hasPromisedForm(routeKey as TeamProtocolV1RouteKey, body)) {
    return false;
  }
  if (Array.isArray(body)) return body.every((entry) => shape.accepts(entry));
  // Null gets this far only on a route whose answer is a nullable object.
  return body === null || shape.accepts(body);
}

/** Throws when a projected answer breaks the rules of its route key, or when the key has none. */
export function validateTeamProtocolV1HttpResponse(routeKey: string, body: unknown): void {
  if (!isTeamProtocolV1JsonValue(body) || !isAnswerTo(routeKey, body)) throw invalidResponse();
}

/** Gives the answer with only the members that version 1 knows, or the error record of a failure. */
export function decodeTeamProtocolV1HttpResponse(
  method: string,
  path: string,
  status: number,
  body: unknown,
): unknown {
  if (status >= 400) {
    if (!isDynamicRecord(body) || !isString(body.error) || !isTeamProtocolV1JsonValue(body)) {
      throw new Error('Invalid Team protocol v1 HTTP error response.');
    }
    return projectTeamProtocolV1Error(body);
  }
  const routeKey = teamProtocolV1HttpRoute(method, path);
  if (routeKey === null || !hasPromisedForm(routeKey, body) || !isTeamProtocolV1JsonValue(body)) {
    throw invalidResponse();
  }
  const answer = projectTeamProtocolV1HttpResponse(routeKey, body);
  // The projected answer is judged, not the received body, so unknown members cannot cause a
  // refusal.
  if (!isAnswerTo(routeKey, answer)) throw invalidResponse();
  return answer;
}
