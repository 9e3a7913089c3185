/*
 * Maps each event type to the shape that its record must have. The shapes are built from small
 * member tables, such as OF_BOT and ANY_TURN, and from the record shapes of the conversation and
 * field modules, so an event and an answer that carry the same record follow the same rules. A
 * plain check refuses the event when it fails, while a member in whereReadable is only left out.
 * The satisfies clauses make the compiler ask for a rule when a turn or a delta gains a member.
 */
import type { AgentTurn, ConversationDelta } from '../../conversation/agent-events';
import { isAgentProvider } from '../../providers/agent-providers';
import { anyOf, isTrue } from '../../values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isString } from '../../values/value-guards';
import {
  anything,
  list,
  type Members,
  orNull,
  type RecordShape,
  record,
} from '../v1/record-shapes';
import { DIRECT_MESSAGE, PRESENCE_SNAPSHOT, PROMPT_QUESTION } from '../v1/records';
import {
  CONVERSATION_PAGE,
  CONVERSATION_SNAPSHOT,
  QUEUE_SNAPSHOT,
} from './wire-check-conversation';
import {
  ACCOUNT_USAGE,
  AGENT,
  AGENT_STATUS_EVENT,
  APPROVAL,
  BROWSER_TAB,
  BROWSER_TAKEOVER,
  RUNTIME_SNAPSHOT,
  SIDEBAR_LAYOUT,
} from './wire-check-fields';
import { type RulesOf, whereReadable } from './wire-check-rules';

/**
 * The shape only asks that type is a string, because the key in EVENT_SHAPES has already chosen
 * it. Members are spread last, so one named type would replace that check.
 */
const event = (members: Members) => record({ type: isString, ...members });

/**
 * Wider than isRequestId, which the records inside a snapshot or an approval use: here a plain
 * number passes too.
 */
const isEventRequestId = (value: unknown) => isString(value) || isNumber(value);
const OF_BOT = { botId: isString };
/**
 * Ids are tested as strings only, where TURN in the field tables asks for identifiers.
 */
const OF_TURN = { botId: isString, threadId: isString, turnId: isString };
/**
 * The three ids are required and the rest may be lost without harm. An event with origin 'timer'
 * passes: whereReadable finds no such word in the list and puts undefined in its place. The same
 * event with a numeric turnId is refused.
 */
const ANY_TURN = {
  ...OF_TURN,
  origin: whereReadable(anyOf(['user', 'routine', 'bot', 'unknown'])),
  quiet: whereReadable(isTrue),
  continues: whereReadable(isTrue),
} satisfies RulesOf<AgentTurn>;

/** By type. The events of optional features have decoders of their own. */
export const EVENT_SHAPES: ReadonlyMap<string, RecordShape> = new Map([
  ['status', event({ status: AGENT_STATUS_EVENT })],
  ['usage-changed', event({ usage: ACCOUNT_USAGE })],
  ['bots-changed', event({ bots: list(AGENT) })],
  ['memories-changed', event(OF_BOT)],
  ['routines-changed', event(OF_BOT)],
  ['sidebar-layout-changed', event({ layout: SIDEBAR_LAYOUT })],
  ['conversation', event({ snapshot: CONVERSATION_SNAPSHOT })],
  ['conversation-invalidated', event({ ...OF_BOT, revision: isNumber })],
  ['conversation-page', event({ page: CONVERSATION_PAGE })],
  [
    'conversation-delta',
    event({
      ...OF_TURN,
      messageId: isString,
      delta: isString,
      createdAt: isString,
      revision: isNumber,
    } satisfies RulesOf<ConversationDelta>),
  ],
  ['queue-invalidated', event(OF_BOT)],
  ['queue-changed', event({ snapshot: QUEUE_SNAPSHOT })],
  ['turn-started', event(ANY_TURN)],
  ['turn-completed', event({ ...ANY_TURN, status: anything })],
  ['prompt', event({ requestId: isEventRequestId, ...OF_TURN, questions: list(PROMPT_QUESTION) })],
  [
    'agent-input-resolved',
    event({ kind: anyOf(['prompt', 'approval']), requestId: isEventRequestId, ...OF_BOT }),
  ],
  ['browser-takeover-requested', event({ request: BROWSER_TAKEOVER })],
  ['browser-takeover-resolved', event({ requestId: isEventRequestId, ...OF_BOT })],
  ['approval', event({ approval: APPROVAL })],
  ['runtime-snapshot', event({ snapshot: RUNTIME_SNAPSHOT })],
  ['browser-changed', event({ tabs: list(BROWSER_TAB), activeTabId: orNull(isString) })],
  ['browser-control-changed', event({ state: isDynamicRecord })],
  [
    'error',
    event({
      // An error may concern no agent at all.
      botId: anything,
      code: isString,
      message: isString,
      provider: whereReadable(isAgentProvider),
      model: whereReadable(isString),
    }),
  ],
  ['waits-changed', event({ snapshot: isDynamicRecord })],
  ['checks-changed', event({ snapshot: isDynamicRecord })],
  ['records-changed', event({ ...OF_BOT, recordType: isString })],
  ['focus-changed', event({ ...OF_BOT, threadKey: isString, focus: orNull(isDynamicRecord) })],
  [
    'usage-limit-reached',
    event({ ...OF_BOT, provider: isString, resetsAt: orNull(isNumber), agentCount: isNumber }),
  ],
  [
    'team-identity',
    event({ serverId: isString, serverName: isString, logoVersion: orNull(isString) }),
  ],
  ['team-presence', event({ snapshot: PRESENCE_SNAPSHOT })],
  ['team-direct-message', event({ message: DIRECT_MESSAGE, memberIds: list(isString, 2) })],
  [
    'team-direct-typing',
    event({ senderMemberId: isString, recipientMemberId: isString, typing: isBoolean }),
  ],
]);
