/*
 * Lists how far an agent's tasks have been read, and marks one as read through a given message.
 * Marking answers with the new state of that task, in the shape the list uses.
 */
import {
  adminRoute,
  count,
  fields,
  identifier,
  list,
  nullable,
  type RouteCodecs,
} from '../route-codecs';

export const AGENT_THREAD_READS_CAPABILITY = 'agent-thread-reads-v1';

export const AGENT_THREAD_READS_ROUTES = {
  list: '/v1/agent-threads/reads',
  mark: '/v1/agent-threads/read',
} as const;

/** The most read states of one answer. */
export const AGENT_THREAD_READS_LIMIT = 1000;

const readState = fields({
  taskId: identifier,
  unreadCount: count,
  firstUnreadMessageId: nullable(identifier),
  throughMessageId: nullable(identifier),
});

/**
 * `throughMessageId` may be null in a read state but not in a mark request, which has to name a
 * message. Unknown members of these requests are dropped, not refused.
 */
export const AGENT_THREAD_READS_CODECS: RouteCodecs = new Map([
  [
    AGENT_THREAD_READS_ROUTES.list,
    adminRoute(
      fields({ agentId: identifier }),
      fields({ reads: list(readState, AGENT_THREAD_READS_LIMIT) }),
    ),
  ],
  [
    AGENT_THREAD_READS_ROUTES.mark,
    adminRoute(
      fields({ agentId: identifier, taskId: identifier, throughMessageId: identifier }),
      readState,
    ),
  ],
]);
