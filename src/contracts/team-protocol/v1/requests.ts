/*
 * Turns the body of a version 1 HTTP call into a new request object that has passed its checks.
 * REQUEST_SHAPES holds one table per route key; decodeTeamProtocolV1HttpRequest finds the route,
 * takes its table, cuts the body and checks the copy. Rules used by several calls are declared
 * once above the map, so changing one changes each call that uses it.
 * TEAM_PROTOCOL_V1_REQUEST_FIELDS comes from the same map, so the published names follow the
 * tables.
 */
import { anyOf, integerFrom, nonEmptyTextUpTo, textUpTo } from '../../values/record-guard';
import {
  type DynamicRecord,
  isBoolean,
  isDynamicRecord,
  isString,
} from '../../values/runtime-values';
import { isFiniteNumber } from '../../values/value-guards';
import { NEW_ROUTINE, ROUTINE_UPDATE } from './agent-records';
import {
  keyLists,
  list,
  map,
  optional,
  orNull,
  type RecordShape,
  record,
  taggedRecord,
} from './record-shapes';
import {
  TEAM_PROTOCOL_V1_HTTP_ROUTES,
  type TeamProtocolV1RouteKey,
  teamProtocolV1HttpRoute,
} from './routes';
import {
  isTeamProtocolV1JsonValue,
  isV1AvatarHue,
  isV1HttpUrl,
  isV1Identifier,
  isV1Provider,
  isV1ReasoningEffort,
  isV1RequestId,
} from './values';

const isToken = nonEmptyTextUpTo(128);
const isPassword = nonEmptyTextUpTo(256);
/**
 * There is no 'owner' here, so neither an invitation nor a change of a member can ask for that
 * role.
 */
const isInviteRole = anyOf(['admin', 'member']);
/**
 * May be empty, so a message with text '' passes, with or without attachments.
 */
const isMessageText = textUpTo(100_000);
const isSectionName = nonEmptyTextUpTo(40);
/**
 * The limit holds for each list alone: a queue update may keep 10 attachments and add 10 drafts,
 * 20 in all.
 */
const fileIds = list(isV1Identifier, 10);

/**
 * Plain members, so that joining can place them after inviteToken while logging in uses them
 * alone.
 */
const LOGIN = { username: nonEmptyTextUpTo(64), password: isPassword };
/**
 * One table shared by the browser calls that need nothing but a tab; a member added here would
 * reach all of them.
 */
const BROWSER_TAB_ID = record({ tabId: isV1Identifier });
const MEMORY_TEXT = record({ text: textUpTo(20_000) });
const TURN_ID = record({ turnId: isV1Identifier });

/** A change of nothing is no change. */
export const changesSomething = (body: DynamicRecord) => Object.keys(body).length > 0;

/**
 * Each member may be missing, but only avatarHue may be null: { avatarHue: null } is a valid
 * change and { name: null } is refused.
 */
export const AGENT_CHANGES = {
  name: optional(textUpTo(80)),
  title: optional(textUpTo(120)),
  description: optional(textUpTo(2000)),
  notifications: optional(isBoolean),
  provider: optional(isV1Provider),
  model: optional(textUpTo(160)),
  reasoningEffort: optional(isV1ReasoningEffort),
  avatarSeed: optional(textUpTo(128)),
  avatarHue: optional(orNull(isV1AvatarHue)),
};

/** The body of each call that carries one. */
export const REQUEST_SHAPES: ReadonlyMap<string, RecordShape> = new Map<
  TeamProtocolV1RouteKey,
  RecordShape
>([
  ['POST invitation-preview', record({ inviteToken: isToken })],
  ['POST join', record({ inviteToken: isToken, ...LOGIN })],
  ['POST join-account', record({ inviteToken: isToken, accountTicket: isToken })],
  ['POST auth-login', record(LOGIN)],
  ['POST auth-account', record({ accountTicket: isToken })],
  ['POST auth-password', record({ currentPassword: isPassword, newPassword: isPassword })],
  ['POST remote-session', record({})],
  ['PUT remote-display', record({ displayId: isV1Identifier })],
  [
    'POST direct-message',
    record({
      memberId: isV1Identifier,
      text: nonEmptyTextUpTo(20_000),
      clientMessageId: isV1Identifier,
    }),
  ],
  ['POST direct-conversation-read', record({ throughSequence: integerFrom(0) })],
  [
    'POST browser-open',
    record({
      // Wrapped because the limit is a second argument that a check is not given. An ftp address
      // fails.
      url: (value) => isV1HttpUrl(value, 8192),
      ownerThreadId: optional(orNull(isV1Identifier)),
      ownerBotId: optional(orNull(isV1Identifier)),
      focus: optional(isBoolean),
    }),
  ],
  ['POST browser-activate', BROWSER_TAB_ID],
  ['POST browser-reload', BROWSER_TAB_ID],
  ['POST browser-close', BROWSER_TAB_ID],
  ['POST browser-preview', BROWSER_TAB_ID],
  [
    'POST browser-navigate',
    record({ tabId: isV1Identifier, direction: anyOf(['back', 'forward']) }),
  ],
  [
    'POST browser-visible',
    record({
      visible: isBoolean,
      bounds: optional(
        record({
          x: isFiniteNumber,
          y: isFiniteNumber,
          width: isFiniteNumber,
          height: isFiniteNumber,
        }),
      ),
    }),
  ],
  [
    'PATCH team-member',
    record({ role: optional(isInviteRole), disabled: optional(isBoolean) }, changesSomething),
  ],
  ['POST team-invites', record({ role: isInviteRole, email: optional(nonEmptyTextUpTo(254)) })],
  [
    'POST sidebar-action',
    taggedRecord('type', {
      create: { name: isSectionName, agentId: optional(isV1Identifier) },
      rename: { sectionId: isV1Identifier, name: isSectionName },
      delete: { sectionId: isV1Identifier },
      move: {
        sectionId: isV1Identifier,
        direction: anyOf(['up', 'down']),
        steps: optional(integerFrom(1)),
      },
      assign: { agentId: isV1Identifier, sectionId: orNull(isV1Identifier) },
      'move-agent': {
        agentId: isV1Identifier,
        sectionId: orNull(isV1Identifier),
        beforeAgentId: orNull(isV1Identifier),
      },
    }),
  ],
  [
    'POST agents',
    record({
      name: nonEmptyTextUpTo(80),
      description: textUpTo(2000),
      avatarSeed: isString,
      avatarHue: orNull(isV1AvatarHue),
      initialMessage: isMessageText,
    }),
  ],
  ['PATCH agent', record(AGENT_CHANGES, changesSomething)],
  ['POST memories', MEMORY_TEXT],
  ['PATCH memory', MEMORY_TEXT],
  ['POST routines', NEW_ROUTINE],
  ['PATCH routine', ROUTINE_UPDATE],
  ['POST conversation-read', record({ throughMessageId: orNull(isV1Identifier) })],
  [
    'POST messages',
    record({
      text: isMessageText,
      attachmentDraftIds: optional(fileIds),
      replyToMessageId: optional(orNull(isV1Identifier)),
    }),
  ],
  ['POST failure-acknowledge', TURN_ID],
  ['POST interrupt', TURN_ID],
  ['POST reaction', record({ messageId: isV1Identifier, emoji: orNull(textUpTo(32)) })],
  ['POST queue-cancel', record({ deliveryId: isV1Identifier })],
  ['POST queue-steer', record({ deliveryId: isV1Identifier, expectedTurnId: isV1Identifier })],
  [
    'POST queue-update',
    record({
      deliveryId: isV1Identifier,
      text: isMessageText,
      keepAttachmentIds: fileIds,
      attachmentDraftIds: fileIds,
    }),
  ],
  ['POST queue-reorder', record({ deliveryIds: list(isV1Identifier, 100) })],
  [
    'POST prompt-response',
    record({ requestId: isV1RequestId, answers: map(list(textUpTo(20_000)), 32) }),
  ],
  [
    'POST approval-response',
    record({ requestId: isV1RequestId, decision: anyOf(['accept', 'decline']) }),
  ],
  [
    'POST browser-takeover-response',
    record({ requestId: isV1RequestId, decision: anyOf(['complete', 'cancel']) }),
  ],
]);

/** By route key, in the order in which the members are written. */
export const TEAM_PROTOCOL_V1_REQUEST_FIELDS = keyLists(REQUEST_SHAPES);

/**
 * Returns the error instead of throwing it, so that the throw stands in the caller and the
 * compiler knows that routeKey and body are narrowed after it. The text is the same for each cause
 * and does not say which rule failed.
 */
function invalidRequest(): Error {
  return new Error('Invalid Team protocol v1 HTTP request.');
}

/** Gives a new body with only the members that version 1 knows. Calls without a body have none. */
export function decodeTeamProtocolV1HttpRequest(
  method: string,
  path: string,
  body: unknown,
): DynamicRecord {
  const routeKey = teamProtocolV1HttpRoute(method, path);
  // The order matters: routeKey must be known not to be null before it indexes the routes. The
  // JSON test sees the whole body before anything is cut, so a NaN in a member that no table names
  // still refuses the call.
  if (
    routeKey === null ||
    TEAM_PROTOCOL_V1_HTTP_ROUTES[routeKey].request !== 'object' ||
    !isDynamicRecord(body) ||
    !isTeamProtocolV1JsonValue(body)
  ) {
    throw invalidRequest();
  }
  const shape = REQUEST_SHAPES.get(routeKey);
  // The map's type allows only real route keys but does not demand each of them, so a route that
  // takes a body can lack its table. That gets a message of its own because the caller's body is
  // not the cause.
  if (shape === undefined) {
    throw new Error('Team protocol v1 HTTP request projection is missing.');
  }
  // Builds a new object in table order and leaves the body as it was. For a sidebar action it also
  // keeps members of the other types, which then go unchecked: { type: 'delete', sectionId: 's1',
  // name: 5 } passes with name still 5. Read only the members that belong to the type.
  const request = shape.cut(body) as DynamicRecord;
  // Checks the copy, not the body, so that changesSomething counts known members alone: { more: 1
  // } sent as a change of an agent is cut to {} and refused.
  if (!shape.accepts(request)) throw invalidRequest();
  return request;
}
