import {
  BROWSER_SECRET_RESPONSE_PATH,
  type BrowserTakeoverRequest,
} from '#/contracts/agents/browser-takeover';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import { BROWSER_SECRET_VAULT_ROUTES } from '#/contracts/team-protocol/features/browser/browser-secret-vault-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { isDynamicRecord, isRequestId, type RequestId } from '#/contracts/values/value-guards';
import { currentText } from '#/i18n/text-bundle';
import { appForeground } from '#/shared/lib/app-foreground';
import { InactiveRequestError, requestFate, WithheldRequestError } from '#/shared/lib/request-fate';
import { withinTime } from '#/shared/lib/within-time';
import { ClockTimer } from '#/team-client/clock';
import type { ConnectionManager } from '#/team-client/links/link-types';
import type { AccountWorkspace } from '../model/account-workspace';
import { browserRequestKey, type Request, sameRequestId } from '../model/live/open-requests';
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

const LISTS = { question: 'prompts', approval: 'approvals', takeover: 'takeovers' } as const;

type Answered = {
  reason: AgentWaitReason;
  requestId: RequestId;
  /** Undefined when the phone knows of none that waits. */
  request: (Request & Pick<BrowserTakeoverRequest, 'secret'>) | undefined;
};

/** The request that an answer is for; null for what is none. */
function answeredRequest(
  liveState: LiveStore,
  serverId: string,
  route: string,
  answer: unknown,
): Answered | null {
  const reason = ANSWERED.get(route);
  if (!reason || !isDynamicRecord(answer) || !isRequestId(answer.requestId)) return null;
  const { requestId } = answer;
  const attention = liveState.get().personalAttentionByServer.get(serverId);
  const requests: readonly Request[] = attention?.[LISTS[reason]] ?? [];
  const request = requests.find((open) => sameRequestId(open.requestId, requestId));
  return { reason, requestId, request };
}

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
  const answered = answeredRequest(liveState, serverId, route, answer);
  if (!answered) return null;
  const { reason, requestId, request } = answered;
  const agentId = request?.agentId ?? '';
  if (reason === 'takeover') return { type: 'browser-takeover-resolved', requestId, agentId };
  const kind = reason === 'question' ? 'prompt' : 'approval';
  return { type: 'agent-input-resolved', kind, requestId, agentId };
}

/** So long an answer waits for a server that does not tell how things are. */
const LONGEST_WAIT_MS = 15_000;

/**
 * Lets an answer go only to the request that the user has seen. It names that one by its id alone, which servers
 * use again. After a return, the phone knows for a while only what waited when the user left.
 */
export function createAnswerCheck(
  { liveState, agentEvents }: Pick<AccountWorkspace, 'liveState' | 'agentEvents'>,
  requestSnapshot: ConnectionManager['requestRuntimeSnapshot'],
) {
  /** The servers that have told what waits there since the user came back. */
  const known = new Set<string>();

  const attentionOf = (serverId: string) => liveState.get().personalAttentionByServer.get(serverId);

  /** Resolves once the phone knows what waits on the server. */
  function untilKnown(serverId: string): Promise<void> {
    if (known.has(serverId) && !attentionOf(serverId)?.stale) return Promise.resolve();
    return new Promise((resolve, reject) => {
      const timer = new ClockTimer();
      const stop = agentEvents.add(({ serverId: from, event }) => {
        if (from !== serverId || event.type !== 'runtime-snapshot') return;
        timer.stop();
        stop();
        resolve();
      });
      timer.start(LONGEST_WAIT_MS, () => {
        stop();
        reject(new WithheldRequestError(currentText().t('mobile.workspace.error.approvalOffline')));
      });
      requestSnapshot(serverId);
    });
  }

  /** Tells the request that waits for an answer now from others with its id. */
  function keyNow(serverId: string, route: string, answer: unknown): string | undefined {
    const request = answeredRequest(liveState, serverId, route, answer)?.request;
    return request && browserRequestKey(request);
  }

  return {
    untilKnown,

    /**
     * Fails when another request, or none, has taken the place of the one that is answered. Null for what can
     * leave at once.
     */
    check(serverId: string, route: string, answer: unknown): Promise<void> | null {
      const seen = keyNow(serverId, route, answer);
      if (!seen) return null;
      return untilKnown(serverId).then(() => {
        if (keyNow(serverId, route, answer) === seen) return;
        throw new InactiveRequestError(currentText().t('mobile.workspace.error.approvalInactive'));
      });
    },

    /**
     * Resolves once an answer that was sent has arrived. Where the server's word for it gets lost, it has if its
     * request no longer waits.
     */
    async confirm(
      serverId: string,
      route: string,
      answer: unknown,
      sent: Promise<unknown>,
    ): Promise<void> {
      const answered = keyNow(serverId, route, answer);
      try {
        await withinTime(sent);
      } catch (error) {
        const isLost = requestFate(error) === 'unknown';
        if (!isLost || keyNow(serverId, route, answer) === answered) throw error;
      }
    },

    /** Gives the function that ends it. */
    start(): () => void {
      const stops = [
        appForeground.subscribe(() => known.clear()),
        agentEvents.add(({ serverId, event }) => {
          if (event.type === 'runtime-snapshot') known.add(serverId);
        }),
      ];
      return () => {
        for (const stop of stops) stop();
      };
    },
  };
}
