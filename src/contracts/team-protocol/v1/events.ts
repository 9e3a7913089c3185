/*
 * Decodes and encodes the events of protocol version 1. A table holds one shape for each type;
 * decoding looks the type up, projects the value onto that shape and then checks the projection.
 * Encoding takes the same path and writes the result as JSON, so both directions obey the same
 * rules. Nothing here changes the table once it is built.
 */
import { anyOf } from '../../values/record-guard';
import {
  type DynamicRecord,
  isBoolean,
  isDynamicRecord,
  isNumber,
  isString,
} from '../../values/runtime-values';
import { ACCOUNT_USAGE, AGENT_STATUS } from './agent-records';
import {
  anything,
  keyLists,
  list,
  type Members,
  optional,
  orNull,
  projectRecord,
  type RecordShape,
  record,
} from './record-shapes';
import {
  BOT_SUMMARY,
  CONVERSATION_PAGE,
  CONVERSATION_SNAPSHOT,
  DIRECT_MESSAGE,
  PRESENCE_SNAPSHOT,
  PROMPT_QUESTION,
  QUEUE_SNAPSHOT,
  SIDEBAR_LAYOUT,
} from './records';
import { APPROVAL, BROWSER_TAKEOVER, RUNTIME_SNAPSHOT } from './runtime-records';
import { BROWSER_CONTROL, BROWSER_TAB } from './team-records';

/**
 * The type union is derived from this list and `EVENTS` is keyed by that union, so a name without
 * a shape, or a shape without a name, does not compile.
 */
export const TEAM_PROTOCOL_V1_EVENT_TYPES = [
  'status',
  'usage-changed',
  'bots-changed',
  'memories-changed',
  'routines-changed',
  'sidebar-layout-changed',
  'conversation',
  'conversation-invalidated',
  'conversation-page',
  'conversation-delta',
  'queue-invalidated',
  'queue-changed',
  'turn-started',
  'turn-completed',
  'prompt',
  'agent-input-resolved',
  'browser-takeover-requested',
  'browser-takeover-resolved',
  'approval',
  'runtime-snapshot',
  'browser-changed',
  'browser-control-changed',
  'error',
  'team-identity',
  'team-presence',
  'team-direct-message',
  'team-direct-typing',
] as const;
export type TeamProtocolV1EventType = (typeof TEAM_PROTOCOL_V1_EVENT_TYPES)[number];

/** A checked event in the words of the wire, with only the members that its type has. */
export type TeamProtocolV1Event = DynamicRecord & { type: TeamProtocolV1EventType };

/**
 * In the invalid case `type` is null when no text could be read as a type; otherwise it names the
 * known type whose check failed.
 */
export type TeamProtocolV1EventOutcome =
  | { kind: 'known'; event: TeamProtocolV1Event }
  /** A type that version 1 does not know. */
  | { kind: 'unknown'; type: string }
  | { kind: 'invalid'; type: string | null };

/**
 * Puts `type` ahead of the other members, and so first in the written text. Any string will do for
 * it here, because the shape has already been chosen by its value. `agrees` is for rules that
 * compare members with one another.
 */
const event = (members: Members, agrees?: (event: DynamicRecord) => boolean) =>
  record({ type: isString, ...members }, agrees);

/**
 * Both forms pass and neither is converted, so 1 and `'1'` remain different ids.
 */
const isRequestId = (value: unknown) => isString(value) || isNumber(value);
const BOT_ID = { botId: isString };
const TURN = { botId: isString, threadId: isString, turnId: isString };
/**
 * The origin may be absent, but one outside the list, such as `system`, makes the event invalid;
 * it is not turned into `unknown`.
 */
const ORIGIN = { origin: optional(anyOf(['user', 'routine', 'bot', 'unknown'])) };

/**
 * The order counts: for a message from `m1` to `m2`, `['m1', 'm2']` passes and the reverse does
 * not. The casts need a message that is a record and an array of ids, so the member checks have to
 * come first.
 */
function isBetweenItsMembers({ message, memberIds }: DynamicRecord): boolean {
  const { senderMemberId, recipientMemberId } = message as DynamicRecord;
  const [sender, recipient] = memberIds as unknown[];
  return sender === senderMemberId && recipient === recipientMemberId;
}

/**
 * Plain texts are checked for their type only, so an empty `delta` or `createdAt` passes, while
 * nested shapes bring rules of their own. The order of members inside a shape decides the written
 * text, so moving one changes what the encoder puts out.
 */
const EVENTS: Readonly<Record<TeamProtocolV1EventType, RecordShape>> = {
  status: event({ status: AGENT_STATUS }),
  'usage-changed': event({ usage: ACCOUNT_USAGE }),
  'bots-changed': event({ bots: list(BOT_SUMMARY, 100) }),
  'memories-changed': event(BOT_ID),
  'routines-changed': event(BOT_ID),
  'sidebar-layout-changed': event({ layout: SIDEBAR_LAYOUT }),
  conversation: event({ snapshot: CONVERSATION_SNAPSHOT }),
  'conversation-invalidated': event({ ...BOT_ID, revision: isNumber }),
  'conversation-page': event({ page: CONVERSATION_PAGE }),
  'conversation-delta': event({
    ...TURN,
    messageId: isString,
    delta: isString,
    createdAt: isString,
    revision: isNumber,
  }),
  'queue-invalidated': event(BOT_ID),
  'queue-changed': event({ snapshot: QUEUE_SNAPSHOT }),
  'turn-started': event({ ...TURN, ...ORIGIN }),
  'turn-completed': event({ ...TURN, status: isString, ...ORIGIN }),
  prompt: event({ requestId: isRequestId, ...TURN, questions: list(PROMPT_QUESTION, 32) }),
  'agent-input-resolved': event({
    kind: anyOf(['prompt', 'approval']),
    requestId: isRequestId,
    ...BOT_ID,
  }),
  'browser-takeover-requested': event({ request: BROWSER_TAKEOVER }),
  'browser-takeover-resolved': event({ requestId: isRequestId, ...BOT_ID }),
  approval: event({ approval: APPROVAL }),
  'runtime-snapshot': event({ snapshot: RUNTIME_SNAPSHOT }),
  'browser-changed': event({ tabs: list(BROWSER_TAB), activeTabId: orNull(isString) }),
  'browser-control-changed': event({ state: BROWSER_CONTROL }),
  // An error may concern no agent at all.
  error: event({ botId: anything, code: isString, message: isString }),
  'team-identity': event({
    serverId: isString,
    serverName: isString,
    logoVersion: orNull(isString),
  }),
  'team-presence': event({ snapshot: PRESENCE_SNAPSHOT }),
  'team-direct-message': event(
    { message: DIRECT_MESSAGE, memberIds: (ids) => Array.isArray(ids) && ids.length === 2 },
    isBetweenItsMembers,
  ),
  'team-direct-typing': event({
    senderMemberId: isString,
    recipientMemberId: isString,
    typing: isBoolean,
  }),
};

/**
 * The type to look up comes from the value being decoded. In a plain object `constructor` would
 * find an inherited function; the map returns undefined for it.
 */
const SHAPES: ReadonlyMap<string, RecordShape> = new Map(Object.entries(EVENTS));

/** The members of each type, `type` first, in the order in which they are written. */
export const TEAM_PROTOCOL_V1_EVENT_KEYS = keyLists(SHAPES);

/** Never throws: a type that is newer than version 1 is told apart from a malformed event. */
export function decodeTeamProtocolV1Event(value: unknown): TeamProtocolV1EventOutcome {
  if (!isDynamicRecord(value) || !isString(value.type)) return { kind: 'invalid', type: null };
  const { type } = value;
  const shape = SHAPES.get(type);
  // Decided before any member is looked at, so a newer event is never called invalid for the form
  // of its members.
  if (shape === undefined) return { kind: 'unknown', type };
  // Projecting before the check means that unknown members cannot cause a refusal, and that the
  // object checked is the very one returned.
  const projected = projectRecord(shape, value);
  return shape.accepts(projected)
    ? { kind: 'known', event: projected as TeamProtocolV1Event }
    : { kind: 'invalid', type };
}

/** The event's JSON text without members that version 1 does not know; null for any other value. */
export function encodeTeamProtocolV1Event(value: unknown): string | null {
  // The full check runs even for events made by the host itself, so a malformed one gives null
  // instead of text, and the caller has to handle that.
  const outcome = decodeTeamProtocolV1Event(value);
  return outcome.kind === 'known' ? JSON.stringify(outcome.event) : null;
}
