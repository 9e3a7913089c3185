/*
 * Binds the version 1 tables to functions that take an unknown value and give a new record in
 * table order. Most exports pass one table to projectionOf; HTTP answers pick theirs by route key
 * from RESPONSE_SHAPES. Error bodies differ, because projectTeamProtocolV1Error also runs the
 * check and throws, so only its result comes back already checked.
 */
import { anyOf, textUpTo } from '../../values/record-guard';
import type { DynamicRecord } from '../../values/runtime-values';
import {
  decodeTeamProtocolSupportV1,
  isProtocolVersion,
  isTeamProtocolSupportV1,
  type TeamProtocolSupportV1,
} from '../frames/compatibility';
import { PROVIDER_STATUS, ROUTINE_SCHEDULE, USAGE_LIMIT } from './agent-records';
import { TEAM_PROTOCOL_V1_ERROR_CODES } from './field-lists';
import { cutRecord, optional, projectRecord, type RecordShape, record } from './record-shapes';
import {
  ATTACHMENT,
  BOT_SUMMARY,
  CONVERSATION_MESSAGE,
  CONVERSATION_PAGE,
  CONVERSATION_WITH_READ_STATE,
  PROMPT_QUESTION,
  QUEUE_DELIVERY,
  REACTION,
} from './records';
import { RESPONSE_SHAPES } from './response-shapes';
import { BROWSER_TAKEOVER } from './runtime-records';
import { REMOTE_DISPLAY } from './team-records';

// Cuts a host's records to the members that version 1 knows. Nothing is refused here for its content:
// the check that follows does that.

const projectionOf = (shape: RecordShape) => (value: unknown) => projectRecord(shape, value);

/**
 * Members that are missing are left out, not filled in, so a result may still lack required
 * members until a guard has run.
 */
export const projectV1Bot = projectionOf(BOT_SUMMARY);
export const projectV1Reaction = projectionOf(REACTION);
export const projectV1PromptQuestion = projectionOf(PROMPT_QUESTION);
export const projectV1Attachment = projectionOf(ATTACHMENT);
export const projectV1BrowserTakeover = projectionOf(BROWSER_TAKEOVER);
export const projectV1RemoteDisplay = projectionOf(REMOTE_DISPLAY);
export const projectV1ProviderStatus = projectionOf(PROVIDER_STATUS);
export const projectV1UsageLimit = projectionOf(USAGE_LIMIT);
export const projectV1QueueDelivery = projectionOf(QUEUE_DELIVERY);
export const projectV1ConversationMessage = projectionOf(CONVERSATION_MESSAGE);
export const projectV1RoutineSchedule = projectionOf(ROUTINE_SCHEDULE);

export function projectV1Conversation(
  value: unknown,
  isPage: boolean,
  withReadState = true,
): DynamicRecord {
  // The flag only picks the table. A cut does not shorten lists, so the limit of 100 messages on a
  // page waits for the guard.
  const shape = isPage ? CONVERSATION_PAGE : CONVERSATION_WITH_READ_STATE;
  const conversation = projectRecord(shape, value);
  // Both tables keep readState, so it is removed afterwards, from the new object and not from the
  // caller's value.
  if (!withReadState) delete conversation.readState;
  return conversation;
}

/** The body is JSON: a list gives a list, and null gives null. */
export function projectTeamProtocolV1HttpResponse(routeKey: string, body: unknown): unknown {
  const shape = RESPONSE_SHAPES.get(routeKey);
  if (shape === undefined) {
    throw new Error('Team protocol v1 HTTP response projection is missing.');
  }
  // The table does not tell a list from a single record, so the body decides. An entry that is no
  // record becomes empty: [5] gives [{}].
  if (Array.isArray(body)) return body.map((entry) => cutRecord(shape, entry));
  return body === null ? null : cutRecord(shape, body);
}

/**
 * Keep this in step with ERROR by hand: the cast below hides any difference from the compiler.
 */
export type TeamProtocolV1Error = {
  error: string;
  code?: (typeof TEAM_PROTOCOL_V1_ERROR_CODES)[number];
  host?: TeamProtocolSupportV1;
  /** The client as the host saw it. */
  client?: { appVersion: string; protocol: number };
};

const ERROR = record({
  error: textUpTo(100_000),
  code: optional(anyOf(TEAM_PROTOCOL_V1_ERROR_CODES)),
  host: optional(isTeamProtocolSupportV1),
  client: optional(record({ appVersion: textUpTo(64), protocol: isProtocolVersion })),
});

/** The body of an answer with a status of 400 or above. */
export function projectTeamProtocolV1Error(body: unknown): TeamProtocolV1Error {
  const projected = projectRecord(ERROR, body);
  // Unknown members are gone by now and cannot cause a refusal, but a code outside the list
  // refuses the whole body.
  if (!ERROR.accepts(projected)) throw new Error('Invalid Team protocol v1 HTTP error response.');
  const error = projected as TeamProtocolV1Error;
  // ERROR has no cut for host, so until here it still holds whatever members were sent.
  if (error.host !== undefined) error.host = decodeTeamProtocolSupportV1(error.host);
  return error;
}
