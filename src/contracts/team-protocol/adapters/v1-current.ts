import { downconvertCurrentTags } from '../../conversation/chat-tags';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';
import {
  decodeTeamProtocolV1ClientEvent,
  encodeTeamProtocolV1ClientEvent,
  type TeamProtocolV1ClientEvent,
} from '../v1/client-events';
import { decodeTeamProtocolV1Event, encodeTeamProtocolV1Event } from '../v1/events';
import { decodeTeamProtocolV1HttpRequest } from '../v1/requests';
import { decodeTeamProtocolV1HttpResponse } from '../v1/responses';
import { createBaseLayer, inJsonText, type WireOptions } from './adapter-base-layer';
import { toCurrentAgentKeys, toWireAgentKeys } from './wire-agent-keys';
import type { BaseChecks } from './wire-check-engine';

const checkRequest: BaseChecks['request'] = (method, path, body) =>
  // Version 1 refuses what is no JSON, and a member may be there without a value.
  decodeTeamProtocolV1HttpRequest(
    method,
    path,
    body === undefined ? body : JSON.parse(JSON.stringify(body)),
  );

export const V1_LAYER = createBaseLayer({
  version: 1,
  request: checkRequest,
  response: decodeTeamProtocolV1HttpResponse,
  event: decodeTeamProtocolV1Event,
});

export const {
  encodeRequest: encodeTeamProtocolV1CurrentHttpRequest,
  decodeRequest: decodeTeamProtocolV1CurrentHttpRequest,
  encodeResponse: encodeTeamProtocolV1CurrentHttpResponse,
  decodeResponse: decodeTeamProtocolV1CurrentHttpResponse,
} = inJsonText(V1_LAYER);

export type V1CurrentEventOutcome =
  /** Checked by the rules of version 1 alone. */
  | { kind: 'known'; event: unknown }
  | { kind: 'unknown'; type: string }
  | { kind: 'invalid'; type: string | null };

/** Newer than version 1, and passed on whole. */
function isTurnProgress(event: unknown): event is DynamicRecord {
  return isDynamicRecord(event) && event.type === 'turn-progress';
}

export function decodeTeamProtocolV1CurrentEvent(value: unknown): V1CurrentEventOutcome {
  if (isTurnProgress(value)) return V1_LAYER.decodeEvent(value);
  const outcome = decodeTeamProtocolV1Event(value);
  return outcome.kind === 'known'
    ? { kind: 'known', event: toCurrentAgentKeys(outcome.event) }
    : outcome;
}

/** Gives null for an event that version 1 can't carry. */
export function encodeTeamProtocolV1CurrentEvent(
  event: unknown,
  options: WireOptions = {},
): string | null {
  const wire = toWireAgentKeys(event);
  if (isTurnProgress(wire)) return JSON.stringify(wire);
  return encodeTeamProtocolV1Event(
    options.preserveSemanticTags ? wire : downconvertCurrentTags(wire),
  );
}

type WireTyping = Extract<TeamProtocolV1ClientEvent, { type: 'team-typing' }>;

/** The small control events that the phone sends, in the words of the app. */
export type CurrentClientEvent =
  | Exclude<TeamProtocolV1ClientEvent, WireTyping>
  /** The agent that is being written to, null for none. */
  | { type: 'team-typing'; agentId: string | null; typing: boolean };

/** Checks nothing: the frame that carries the event does. */
export function toWireTeamProtocolV1ClientEvent(
  event: CurrentClientEvent,
): TeamProtocolV1ClientEvent {
  return event.type === 'team-typing'
    ? { type: event.type, botId: event.agentId, typing: event.typing }
    : event;
}

export function encodeTeamProtocolV1CurrentClientEvent(event: CurrentClientEvent): string {
  return encodeTeamProtocolV1ClientEvent(toWireTeamProtocolV1ClientEvent(event));
}

export function decodeTeamProtocolV1CurrentClientEvent(value: unknown): CurrentClientEvent {
  const event = decodeTeamProtocolV1ClientEvent(value);
  return event.type === 'team-typing'
    ? { type: event.type, agentId: event.botId, typing: event.typing }
    : event;
}
