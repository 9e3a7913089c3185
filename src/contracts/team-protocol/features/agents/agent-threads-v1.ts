/*
 * Pairs the two agent thread routes with codecs that check the request and expect an empty answer.
 * Both requests carry the same two identifiers, and a rename adds a title.
 */
import { agentThreadTitle } from '../../../agents/agent-tasks';
import { adminRoute, empty, identifier, type RouteCodecs, strictFields } from '../route-codecs';

export const AGENT_THREADS_CAPABILITY = 'agent-threads-v1';

export const AGENT_THREADS_ROUTES = {
  rename: '/v1/agent-threads/rename',
  delete: '/v1/agent-threads/delete',
} as const;

const INVALID_REQUEST = 'Invalid agent thread request.';

/**
 * A refused title comes back from agentThreadTitle as null, which is turned into an error here.
 * The returned title goes on, not the raw value.
 */
function threadTitle(value: unknown): string {
  const title = agentThreadTitle(value);
  if (title === null) throw new Error('Invalid agent thread title.');
  return title;
}

const THREAD = { agentId: identifier, taskId: identifier };

export const AGENT_THREADS_CODECS: RouteCodecs = new Map([
  [
    AGENT_THREADS_ROUTES.rename,
    adminRoute(strictFields(INVALID_REQUEST, { ...THREAD, title: threadTitle }), empty),
  ],
  [AGENT_THREADS_ROUTES.delete, adminRoute(strictFields(INVALID_REQUEST, THREAD), empty)],
]);
