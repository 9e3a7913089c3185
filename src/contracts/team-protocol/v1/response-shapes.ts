/*
 * Maps route keys to the tables that cut and check successful answers.
 * projectTeamProtocolV1HttpResponse looks its table up here and throws when there is none, and
 * TEAM_PROTOCOL_V1_RESPONSE_KEYS is derived from the same map. Nothing marks an answer as a list:
 * GET agents and POST agents both name BOT_SUMMARY, and the body tells them apart. The map's type
 * refuses a misspelt route key but does not report one that has no entry.
 */
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';
import { isTeamProtocolSupportV1 } from '../frames/compatibility';
import {
  ACCOUNT_USAGE,
  AGENT_MODEL_OPTION,
  AGENT_STATUS,
  CONVERSATION_SEARCH,
  MEMORY,
  QUEUED_MESSAGE_RECEIPT,
  ROUTINE,
  ROUTINE_RUN,
} from './agent-records';
import { anything, type RecordShape, record } from './record-shapes';
import {
  ATTACHMENT,
  BOT_SUMMARY,
  CONVERSATION_PAGE,
  CONVERSATION_WITH_READ_STATE,
  DIRECT_MESSAGE,
  isV1ConversationReadStates,
  PRESENCE_SNAPSHOT,
  QUEUE_SNAPSHOT,
  READ_STATE,
  SIDEBAR_LAYOUT,
} from './records';
import type { TeamProtocolV1RouteKey } from './routes';
import {
  BROWSER_CONTROL,
  BROWSER_PREVIEW,
  BROWSER_TAB,
  DIRECT_CONVERSATION,
  DIRECT_CONVERSATION_PAGE,
  DIRECT_READ_STATE,
  DIRECT_THREAD,
  IDENTITY,
  INVITE_PREVIEW,
  JOIN_RESULT,
  REMOTE_CAPABILITIES,
  REMOTE_SESSION,
  TEAM_INVITE,
  TEAM_INVITE_WITH_LINK,
  TEAM_MEMBER,
  TEAM_SESSION,
} from './team-records';

/**
 * The table only sets which members are kept and in what order. Its members accept anything, apart
 * from protocol having to be a record, because isTeamProtocolSupportV1 then tests them together on
 * the whole value.
 */
const SUPPORT = record(
  {
    appVersion: anything,
    protocol: record({ minimum: anything, maximum: anything }),
    capabilities: anything,
  },
  isTeamProtocolSupportV1,
);

/** By agent id: the answer has no members of its own. */
const READ_STATES: RecordShape = {
  keys: [],
  accepts: isV1ConversationReadStates,
  // The cast relies on the caller having passed a record, as cutRecord makes sure of;
  // Object.entries would throw on null. Each id is kept and only its state is cut. A state that is
  // no record becomes null, so { a1: 5 } gives { a1: null }, which READ_STATE then refuses. As
  // keys is empty, the list of response members for this route is empty too.
  cut: (states) =>
    Object.fromEntries(
      Object.entries(states as DynamicRecord).map(([id, state]) => [
        id,
        isDynamicRecord(state) ? READ_STATE.cut(state) : null,
      ]),
    ),
};

/** A successful answer to each call, or each entry where the answer is a list. */
export const RESPONSE_SHAPES: ReadonlyMap<string, RecordShape> = new Map<
  TeamProtocolV1RouteKey,
  RecordShape
>([
  ['GET compatibility', SUPPORT],
  ['GET identity', IDENTITY],
  ['POST invitation-preview', INVITE_PREVIEW],
  ['POST join', JOIN_RESULT],
  ['POST join-account', JOIN_RESULT],
  ['POST auth-login', JOIN_RESULT],
  ['POST auth-account', JOIN_RESULT],
  ['GET me', TEAM_MEMBER],
  ['GET team-members', TEAM_MEMBER],
  ['PATCH team-member', TEAM_MEMBER],
  ['GET team-presence', PRESENCE_SNAPSHOT],
  ['GET remote-capabilities', REMOTE_CAPABILITIES],
  ['POST remote-session', REMOTE_SESSION],
  ['GET direct-threads', DIRECT_THREAD],
  ['POST direct-message', DIRECT_MESSAGE],
  ['GET direct-conversation', DIRECT_CONVERSATION],
  ['GET direct-conversation-page', DIRECT_CONVERSATION_PAGE],
  ['POST direct-conversation-read', DIRECT_READ_STATE],
  ['GET browser-tabs', BROWSER_TAB],
  ['POST browser-open', BROWSER_TAB],
  ['GET browser-control', BROWSER_CONTROL],
  ['POST browser-preview', BROWSER_PREVIEW],
  ['POST attachment-upload', ATTACHMENT],
  ['POST team-invites', TEAM_INVITE_WITH_LINK],
  ['GET team-invites', TEAM_INVITE],
  ['GET team-sessions', TEAM_SESSION],
  ['GET agent-status', AGENT_STATUS],
  ['GET sidebar-layout', SIDEBAR_LAYOUT],
  ['POST sidebar-action', SIDEBAR_LAYOUT],
  ['GET agent-usage', ACCOUNT_USAGE],
  ['GET agent-models', AGENT_MODEL_OPTION],
  ['GET agents', BOT_SUMMARY],
  ['POST agents', BOT_SUMMARY],
  ['PATCH agent', BOT_SUMMARY],
  ['PUT agent-avatar', BOT_SUMMARY],
  ['DELETE agent-avatar', BOT_SUMMARY],
  ['GET conversation-reads', READ_STATES],
  ['GET memories', MEMORY],
  ['POST memories', MEMORY],
  ['PATCH memory', MEMORY],
  ['GET routines', ROUTINE],
  ['POST routines', ROUTINE],
  ['PATCH routine', ROUTINE],
  ['POST routine-test', ROUTINE_RUN],
  ['GET routine-runs', ROUTINE_RUN],
  ['GET conversation', CONVERSATION_WITH_READ_STATE],
  ['GET conversation-page', CONVERSATION_PAGE],
  ['GET message-search', CONVERSATION_SEARCH],
  ['POST conversation-read', READ_STATE],
  ['POST messages', QUEUED_MESSAGE_RECEIPT],
  ['GET queue', QUEUE_SNAPSHOT],
]);
