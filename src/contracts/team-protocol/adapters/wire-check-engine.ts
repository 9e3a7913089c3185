import { BROWSER_SECRET_RESPONSE_PATH } from '../../agents/browser-takeover';
import { isAgentProvider } from '../../providers/agent-providers';
import { anyOf, textUpTo } from '../../values/record-guard';
import { requestPath } from '../../values/request-path';
import { type DynamicRecord, isDynamicRecord, isString } from '../../values/runtime-values';
import { isProtocolVersion } from '../frames/compatibility';
import { TEAM_PROTOCOL_V1_ERROR_CODES } from '../v1/field-lists';
import { cutRecord, list, type RecordShape, record } from '../v1/record-shapes';
import { TEAM_PROTOCOL_V1_HTTP_ROUTES, teamProtocolV1HttpRoute } from '../v1/routes';
import { type HttpChecks, withDuplicateRoute } from './duplicate-agent';
import { EVENT_SHAPES } from './wire-check-events';
import { REQUEST_SHAPES, RESPONSE_SHAPES } from './wire-check-routes';
import { whereReadable } from './wire-check-rules';

export type WireEvent = DynamicRecord & { type: string };

export type WireEventOutcome =
  | { kind: 'known'; event: WireEvent }
  /** A type that the version has no shape for. */
  | { kind: 'unknown'; type: string }
  | { kind: 'invalid'; type: string | null };

/** Each gives a new value with only the known members. All but `event` throw when they refuse. */
export type BaseChecks = HttpChecks & {
  readonly version: number;
  event(value: unknown): WireEventOutcome;
};

export type WireChecks = BaseChecks & {
  /** As the checks beside it, and those of duplicating an agent. */
  readonly full: HttpChecks;
  /** The JSON text of a known event, null for any other value. */
  eventText(value: unknown): string | null;
};

/** Gives undefined for a value that its shape refuses. */
function readRecord(shape: RecordShape, value: unknown): DynamicRecord | undefined {
  const known = cutRecord(shape, value);
  return shape.accepts(known) ? (known as DynamicRecord) : undefined;
}

const SUPPORT = record({
  appVersion: isString,
  protocol: record({ minimum: isProtocolVersion, maximum: isProtocolVersion }),
  capabilities: list(isString),
});

/** Only the text is sure: a code that is newer than this client says nothing to it. */
const ERROR = record({
  error: textUpTo(100_000),
  code: whereReadable(anyOf(TEAM_PROTOCOL_V1_ERROR_CODES)),
  host: whereReadable(SUPPORT),
  client: whereReadable(record({ appVersion: isString, protocol: isProtocolVersion })),
});

function readRequest(method: string, path: string, body: unknown): DynamicRecord | undefined {
  const routeKey = teamProtocolV1HttpRoute(method, path);
  const shape = routeKey === null ? undefined : REQUEST_SHAPES.get(routeKey);
  return shape !== undefined && isDynamicRecord(body) ? readRecord(shape, body) : undefined;
}

/** Many calls only say that they are done: any answer will do. */
function answersNothing(method: string, path: string): boolean {
  return method === 'DELETE' || requestPath(path) === BROWSER_SECRET_RESPONSE_PATH;
}

function readResponse(method: string, path: string, body: unknown): unknown {
  const routeKey = teamProtocolV1HttpRoute(method, path);
  if (routeKey === null) return answersNothing(method, path) ? {} : undefined;
  const shape = RESPONSE_SHAPES.get(routeKey);
  if (shape === undefined) return {};
  const { response } = TEAM_PROTOCOL_V1_HTTP_ROUTES[routeKey];
  if (response === 'array') {
    const entries = Array.isArray(body)
      ? body.map((entry) => readRecord(shape, entry))
      : [undefined];
    return entries.includes(undefined) ? undefined : entries;
  }
  if (response === 'nullable-object' && body === null) return null;
  return isDynamicRecord(body) ? readRecord(shape, body) : undefined;
}

function checkEvent(value: unknown): WireEventOutcome {
  if (!isDynamicRecord(value) || !isString(value.type)) return { kind: 'invalid', type: null };
  const { type } = value;
  const shape = EVENT_SHAPES.get(type);
  if (shape === undefined) return { kind: 'unknown', type };
  const event = readRecord(shape, value) as WireEvent | undefined;
  if (event === undefined) return { kind: 'invalid', type };
  // The limit of a provider that this client can't name is nothing that it could show.
  const isUnnamed = type === 'usage-limit-reached' && !isAgentProvider(event.provider);
  return isUnnamed ? { kind: 'unknown', type } : { kind: 'known', event };
}

function eventText(value: unknown): string | null {
  const outcome = checkEvent(value);
  return outcome.kind === 'known' ? JSON.stringify(outcome.event) : null;
}

/**
 * The wire checks of one protocol version. The versions from 4 on know the same records: what tells
 * them apart are the members that their layers restore after the check.
 */
export function createWireChecks(version: number): WireChecks {
  const refuse = (what: string) => new Error(`Invalid Team protocol v${version} ${what}.`);

  const request: WireChecks['request'] = (method, path, body) => {
    const known = readRequest(method, path, body);
    if (known === undefined) throw refuse('HTTP request');
    return known;
  };

  const response: WireChecks['response'] = (method, path, status, body) => {
    const known =
      status >= 400
        ? isDynamicRecord(body) && readRecord(ERROR, body)
        : readResponse(method, path, body);
    if (known === undefined || known === false) {
      throw refuse(status >= 400 ? 'HTTP error response' : 'HTTP response');
    }
    return known;
  };

  return {
    version,
    request,
    response,
    full: withDuplicateRoute(version, { request, response }),
    event: checkEvent,
    eventText,
  };
}
