/*
 * Gives the shape of the answer and of the request body for each route key, such as 'PATCH agent'.
 * Both maps are filled from version 1's entries first and the newer ones after them. A Map keeps
 * the last value given for a key, so this order lets the newer shape win, and a route that is not
 * listed here keeps its version 1 shape. The satisfies clauses let the compiler refuse a key that
 * is no version 1 route.
 */
import { isAgentProviderRef } from '../../providers/agent-providers';
import { anyOf, textUpTo } from '../../values/record-guard';
import { isRequestId } from '../../values/value-guards';
import { list, map, optional, type RecordShape, record } from '../v1/record-shapes';
import {
  AGENT_CHANGES,
  changesSomething,
  REQUEST_SHAPES as V1_REQUEST_SHAPES,
} from '../v1/requests';
import { RESPONSE_SHAPES as V1_RESPONSE_SHAPES } from '../v1/response-shapes';
import type { TeamProtocolV1RouteKey } from '../v1/routes';
import {
  CONVERSATION,
  CONVERSATION_PAGE,
  CONVERSATION_SEARCH,
  QUEUE_SNAPSHOT,
} from './wire-check-conversation';
import {
  ACCOUNT_USAGE,
  AGENT_MODEL_OPTION,
  AGENT_STATUS,
  AGENT_WITH_MODELS,
  BROWSER_TAB,
  MEMORY,
  NEW_ROUTINE,
  ROUTINE,
  ROUTINE_RUN,
  ROUTINE_UPDATE,
  SIDEBAR_LAYOUT,
} from './wire-check-fields';

// The routes are those of version 1. Each table begins with version 1's shapes and puts the newer ones
// in their place.

export const RESPONSE_SHAPES: ReadonlyMap<string, RecordShape> = new Map<string, RecordShape>([
  ...V1_RESPONSE_SHAPES,
  ...([
    ['GET agent-status', AGENT_STATUS],
    ['GET sidebar-layout', SIDEBAR_LAYOUT],
    ['POST sidebar-action', SIDEBAR_LAYOUT],
    ['GET agent-usage', ACCOUNT_USAGE],
    ['GET agent-models', AGENT_MODEL_OPTION],
    ['GET agents', AGENT_WITH_MODELS],
    ['POST agents', AGENT_WITH_MODELS],
    ['PATCH agent', AGENT_WITH_MODELS],
    ['PUT agent-avatar', AGENT_WITH_MODELS],
    ['DELETE agent-avatar', AGENT_WITH_MODELS],
    ['GET memories', MEMORY],
    ['POST memories', MEMORY],
    ['PATCH memory', MEMORY],
    ['GET routines', ROUTINE],
    ['POST routines', ROUTINE],
    ['PATCH routine', ROUTINE],
    ['POST routine-test', ROUTINE_RUN],
    ['GET routine-runs', ROUTINE_RUN],
    ['GET conversation', CONVERSATION],
    ['GET conversation-page', CONVERSATION_PAGE],
    ['GET message-search', CONVERSATION_SEARCH],
    ['GET queue', QUEUE_SNAPSHOT],
    ['GET browser-tabs', BROWSER_TAB],
    ['POST browser-open', BROWSER_TAB],
  ] satisfies [TeamProtocolV1RouteKey, RecordShape][]),
]);

/**
 * Bodies are stricter than answers: a decision must be one of two exact words, and each text in a
 * prompt answer has a limit of 20,000. In 'PATCH agent' the provider rule must follow the spread
 * of AGENT_CHANGES, or that table's own rule would replace it; changesSomething then judges the
 * body as a whole.
 */
export const REQUEST_SHAPES: ReadonlyMap<string, RecordShape> = new Map<string, RecordShape>([
  ...V1_REQUEST_SHAPES,
  ...([
    [
      'PATCH agent',
      record({ ...AGENT_CHANGES, provider: optional(isAgentProviderRef) }, changesSomething),
    ],
    ['POST routines', NEW_ROUTINE],
    ['PATCH routine', ROUTINE_UPDATE],
    [
      'POST prompt-response',
      record({ requestId: isRequestId, answers: map(list(textUpTo(20_000)), 32) }),
    ],
    [
      'POST approval-response',
      record({ requestId: isRequestId, decision: anyOf(['accept', 'decline']) }),
    ],
    [
      'POST browser-takeover-response',
      record({ requestId: isRequestId, decision: anyOf(['complete', 'cancel']) }),
    ],
  ] satisfies [TeamProtocolV1RouteKey, RecordShape][]),
]);
