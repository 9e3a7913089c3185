import { requestPath } from '../../values/request-path';

// Calls of the core protocol that the protocol versions convert in ways of their own.

const callPattern = (method: string, pattern: RegExp) => (candidate: string, path: string) =>
  candidate === method && pattern.test(requestPath(path));

export const isAgentCreateRoute = callPattern('POST', /^\/v1\/agents$/);
export const isAgentMessageRoute = callPattern('POST', /^\/v1\/agents\/[^/]+\/messages$/);
export const isAgentAnalyticsRoute = callPattern('GET', /^\/v1\/agents\/[^/]+\/analytics$/);
export const isHostAnalyticsRoute = callPattern('GET', /^\/v1\/analytics$/);
export const isAgentProfileRoute = callPattern(
  'POST',
  /^\/v1\/agents\/profile\/(?:generate|save)$/,
);
export const isConversationUnreadRoute = callPattern(
  'POST',
  /^\/v1\/agents\/[^/]+\/conversation\/unread$/,
);
/** The reads of an agent's conversation: the whole or a page. */
export const isConversationRoute = callPattern(
  'GET',
  /^\/v1\/agents\/[^/]+\/conversation(?:-page)?$/,
);
export const isQueueSnapshotRoute = callPattern('GET', /^\/v1\/agents\/[^/]+\/queue$/);
