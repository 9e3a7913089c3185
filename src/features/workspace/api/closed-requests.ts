import { BROWSER_SECRET_RESPONSE_PATH } from '#/contracts/agents/browser-takeover';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import { BROWSER_SECRET_VAULT_ROUTES } from '#/contracts/team-protocol/features/browser/browser-secret-vault-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { isDynamicRecord, isRequestId } from '#/contracts/values/value-guards';
import { openRequests, sameRequestId } from '../model/live/open-requests';
import { EMPTY_PERSONAL_ATTENTION } from '../model/live/personal-attention';
import type { AgentWaitReason, LiveStore } from '../model/live-types';

const { respond } = TEAM_API_ROUTES;

/** What an answer at each route is for. */
const ANSWERED = new Map<string, AgentWaitReason>([
  [respond.prompt, 'question'],
  [respond.approval, 'approval'],
  [respond.browserTakeover, 'takeover'],
  [BROWSER_SECRET_RESPONSE_PATH, 'takeover'],
  [BROWSER_SECRET_VAULT_ROUTES.respond, 'takeover'],
]);

/**
 * The event in which a server tells that the request that was answered no longer waits. Where it has come
 * to nobody, the request would stay in view for ever.
 */
export function closingEvent(
  liveState: LiveStore,
  serverId: string,
  route: string,
  answer: unknown,
): AgentEvent | null {
  const reason = ANSWERED.get(route);
  if (!reason || !isDynamicRecord(answer) || !isRequestId(answer.requestId)) return null;
  const { requestId } = answer;
  const attention = liveState.get().personalAttentionByServer.get(serverId);
  const request = openRequests(attention ?? EMPTY_PERSONAL_ATTENTION).find(
    (open) => open.reason === reason && sameRequestId(open.requestId, requestId),
  );
  const agentId = request?.agentId ?? '';
  if (reason === 'takeover') return { type: 'browser-takeover-resolved', requestId, agentId };
  const kind = reason === 'question' ? 'prompt' : 'approval';
  return { type: 'agent-input-resolved', kind, requestId, agentId };
}
