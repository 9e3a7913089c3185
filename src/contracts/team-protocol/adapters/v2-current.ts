/*
 * Translates HTTP bodies and events between the app's records and version 2, and builds the frames
 * that carry them. Each body passes through V1_LAYER, which does the translating, and then through
 * decodeTeamProtocolV2Json. Calls without a body, remote screen traffic and answers with status
 * 204 go around V1_LAYER. The functions that create a frame hand it to the frame decoder last, so
 * what they return has passed the decoder.
 */
import { requestPath } from '../../values/request-path';
import { isDynamicRecord, isString } from '../../values/runtime-values';
import {
  decodeTeamProtocolV2EventFrame,
  decodeTeamProtocolV2Json,
  decodeTeamProtocolV2RpcFrame,
  TEAM_PROTOCOL_V2,
  type TeamProtocolV2EventFrame,
  type TeamProtocolV2RpcFrame,
} from '../frames/protocol-frames';
import type { WireOptions } from './adapter-base-layer';
import {
  decodeTeamProtocolV1CurrentEvent,
  encodeTeamProtocolV1CurrentEvent,
  V1_LAYER,
} from './v1-current';
import { isEmptyRecord, isRemoteScreenViewerPath } from './v3-shared-routes';

// Version 2 carries the bodies and events of version 1 in frames.

const anyPath = (...paths: string[]) =>
  new RegExp(`^/v1/(?:${paths.join('|').replaceAll('*', '[^/]+')})$`);

/** The calls that carry no body, by method. A "*" stands for one segment. */
const BODYLESS: ReadonlyMap<string, RegExp> = new Map([
  [
    'GET',
    anyPath(
      'compatibility',
      'identity',
      'me',
      'team/presence',
      'remote-screen/capabilities',
      'direct/threads',
      'messages/search',
      'browser/tabs',
      'browser/control',
      'team/members',
      'team/invites',
      'team/sessions',
      'agents/status',
      'sidebar-layout',
      'agents/usage',
      'agents/models',
      'agents',
      'agents/conversation-reads',
      'shared-files',
      'workspace-files',
      'attachments/*',
      'direct/conversations/*',
      'direct/conversations/*/page',
      'agents/*/avatar',
      'agents/*/skills',
      'agents/*/memories',
      'agents/*/routines',
      'agents/*/routines/*/runs',
      'agents/*/conversation',
      'agents/*/conversation-page',
      'agents/*/queue',
    ),
  ],
  ['POST', anyPath('agents/*/routines/*/test')],
  [
    'DELETE',
    anyPath(
      'attachments/*',
      'remote-screen/sessions/[A-Za-z0-9-]+',
      'agents/*',
      'agents/*/avatar',
      'agents/*/memories',
      'agents/*/memories/*',
      'agents/*/routines/*',
    ),
  ],
]);

/** A copy as the other side will read it: members without a value are gone. */
function toJson(value: unknown): unknown {
  // Stringify leaves out members that are undefined, so { a: 1, b: undefined } comes back as { a:
  // 1 }, but in an array undefined turns into null. For a bare undefined or a function it returns
  // undefined, which JSON.parse could not read.
  const text = JSON.stringify(value);
  if (text === undefined) throw new Error('The Team protocol value is not serializable.');
  return decodeTeamProtocolV2Json(JSON.parse(text));
}

/** `isDone` when version 1 is not to be asked about the body. */
function normalizeV2HttpRequest(
  method: string,
  path: string,
  body: unknown,
): { isDone: boolean; payload: unknown } {
  // A missing body has to become null first, because toJson throws on undefined.
  const payload = body === undefined ? null : toJson(body);
  const isEmpty = payload === null || isEmptyRecord(payload);
  // A viewer path is done whatever its body. Any other call must be empty and listed for its
  // method: GET /v1/agents with { limit: 1 } is not done and goes on to version 1. A method that
  // the map lacks gives undefined, hence the comparison with true.
  const isDone =
    isRemoteScreenViewerPath(path) ||
    (isEmpty && BODYLESS.get(method)?.test(requestPath(path)) === true);
  // A viewer call keeps the body it has, so { anything: [1] } stays as it is, while null and {}
  // both come out as {}.
  return { isDone, payload: isDone && isEmpty ? {} : payload };
}

export function encodeTeamProtocolV2CurrentHttpRequest(
  method: string,
  path: string,
  body?: unknown,
  options?: WireOptions,
): unknown {
  const { isDone, payload } = normalizeV2HttpRequest(method, path, body);
  return isDone
    ? payload
    : decodeTeamProtocolV2Json(V1_LAYER.encodeRequest(method, path, payload, options));
}

export function decodeTeamProtocolV2CurrentHttpRequest(
  method: string,
  path: string,
  body?: unknown,
  options: WireOptions = {},
): unknown {
  const { isDone, payload } = normalizeV2HttpRequest(method, path, body);
  if (isDone) return payload;
  // Encoding a wire body once more writes its chat tags out.
  const readable = options.preserveSemanticTags
    ? payload
    : V1_LAYER.encodeRequest(method, path, payload);
  return decodeTeamProtocolV2Json(V1_LAYER.decodeRequest(method, path, readable));
}

export function encodeTeamProtocolV2CurrentHttpResponse(
  method: string,
  path: string,
  status: number,
  body: unknown = null,
  options?: WireOptions,
): unknown {
  // Tested first, so that a body given along with a 204 is neither read nor checked.
  if (status === 204) return {};
  // The default of null counts here: toJson would throw on an undefined viewer body.
  return isRemoteScreenViewerPath(path)
    ? toJson(body)
    : decodeTeamProtocolV2Json(V1_LAYER.encodeResponse(method, path, status, body, options));
}

export function decodeTeamProtocolV2CurrentHttpResponse(
  method: string,
  path: string,
  status: number,
  body: unknown = null,
): unknown {
  if (status === 204) return {};
  return decodeTeamProtocolV2Json(
    isRemoteScreenViewerPath(path) ? body : V1_LAYER.decodeResponse(method, path, status, body),
  );
}

/**
 * Only 'known' carries an event. 'unknown' also covers payloads that version 1 rejects but that
 * have no text as their type.
 */
export type V2EventStatus =
  { status: 'known'; event: unknown } | { status: 'unknown' } | { status: 'invalid' };

/** Takes a frame or its text. */
export function decodeTeamProtocolV2CurrentEvent(input: unknown): V2EventStatus {
  const frame = decodeTeamProtocolV2EventFrame(input);
  if (frame.type !== 'event') return { status: 'invalid' };
  const { payload } = frame;
  const outcome = decodeTeamProtocolV1CurrentEvent(payload);
  if (outcome.kind === 'known') return { status: 'known', event: outcome.event };
  // A payload that names no type is nothing to this client, as a type that it does not know.
  const isInvalid =
    outcome.kind === 'invalid' && isDynamicRecord(payload) && isString(payload.type);
  // When version 1 finds both invalid, { type: 'x' } gives 'invalid' and { type: 5 } gives
  // 'unknown'.
  return { status: isInvalid ? 'invalid' : 'unknown' };
}

export function createTeamProtocolV2Request(
  requestId: string,
  operation: string,
  payload: unknown,
): TeamProtocolV2RpcFrame {
  // A payload of undefined throws in toJson; a call without a body has to pass null or {}.
  return decodeTeamProtocolV2RpcFrame({
    version: TEAM_PROTOCOL_V2,
    type: 'request',
    requestId,
    operation,
    payload: toJson(payload),
  });
}

export function createTeamProtocolV2Response(
  requestId: string,
  result: unknown,
): TeamProtocolV2RpcFrame {
  return decodeTeamProtocolV2RpcFrame({
    version: TEAM_PROTOCOL_V2,
    type: 'response',
    requestId,
    result: toJson(result),
  });
}

/** The event is given in the words of the wire. */
export function createTeamProtocolV2Event(
  sequence: number,
  event: unknown,
  options?: WireOptions,
): TeamProtocolV2EventFrame {
  // Decoding turns the wire words into the app's record, because the version 1 encoder starts from
  // that record. The options reach the encoder only.
  const outcome = decodeTeamProtocolV1CurrentEvent(event);
  const text =
    outcome.kind === 'known' ? encodeTeamProtocolV1CurrentEvent(outcome.event, options) : null;
  // Null comes about in two ways: version 1 does not know the event, or its encoder has no text
  // for it.
  if (text === null) throw new Error('The event is not supported by Team protocol v2.');
  // The encoder returns text, but the frame holds a value, so the text is parsed again before it
  // goes in.
  return decodeTeamProtocolV2EventFrame({
    version: TEAM_PROTOCOL_V2,
    type: 'event',
    sequence,
    payload: decodeTeamProtocolV2Json(JSON.parse(text)),
  });
}
