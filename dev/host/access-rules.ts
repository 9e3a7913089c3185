import type { AgentAccessLevel } from '#/contracts/agents/agent-access';
import { isDynamicRecord } from '#/contracts/values/value-guards';

const CHANGES_AGENT = /^(?:(?:PATCH|DELETE) \/v1\/agents\/[^/]+|\w+ \/v1\/agents\/[^/]+\/avatar)$/;
/** They change nothing but what the member has seen, or wants to hear of. */
const READS = new Set([
  'agent-memories/page',
  'agent-memories/selection',
  'agent-notification-levels/set',
  'agent-tasks/list',
  'agent-tasks/read',
  'agent-threads/branches',
  'agent-threads/read',
  'agent-threads/reads',
  'routine-flows/canvas',
  'storage/usage',
]);
const READ_MARK = /\/conversation\/(?:read|unread)$/;

/** What a member must be allowed to do with an agent to make this call. */
export function neededAccess(method: string, path: string): AgentAccessLevel {
  if (method === 'GET' || READ_MARK.test(path) || READS.has(path.replace('/v1/', '')))
    return 'view';
  return CHANGES_AGENT.test(`${method} ${path}`) ? 'manage' : 'chat';
}

/** The agent that a call is about, in its path or its body. */
export function agentOf(ids: Record<string, string>, body: unknown): string | null {
  const agentId = ids.agentId ?? (isDynamicRecord(body) ? body.agentId : null);
  return typeof agentId === 'string' ? agentId : null;
}
