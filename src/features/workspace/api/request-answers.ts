import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { currentText } from '#/i18n/text-bundle';
import { appForeground } from '#/shared/lib/app-foreground';
import { awayText } from '#/shared/lib/away-text';
import { InactiveRequestError, requestFate, WithheldRequestError } from '#/shared/lib/request-fate';
import { withinTime } from '#/shared/lib/within-time';
import { ClockTimer } from '#/team-client/clock';
import {
  respondToApproval,
  respondToBrowserSecret,
  respondToBrowserTakeover,
} from '#/team-client/requests/team-api-requests';
import type { AccountWorkspace } from '../model/account-workspace';
import { sameRequestId } from '../model/live/open-requests';
import type { AgentWaitReason } from '../model/live-types';
import { serverOf } from '../model/servers/held-workspace';
import { showsOnline } from '../model/servers/server-records';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import type { AnswerActions, AskedQuestions } from '../model/workspace-value-types';

/** Where what waits is kept, by what it waits for. */
const LISTS = { question: 'prompts', approval: 'approvals', takeover: 'takeovers' } as const;

/** What the user answers, as they have seen it. Servers use its id again in other turns. */
type Seen = AskedQuestions & Pick<BrowserTakeoverRequest, 'secret'>;

const isSame = (open: Seen, seen: Seen): boolean =>
  open.agentId === seen.agentId &&
  sameRequestId(open.requestId, seen.requestId) &&
  (seen.turnId === undefined || open.turnId === seen.turnId) &&
  open.secret?.origin === seen.secret?.origin;

/** The event in which a server tells that a request no longer waits. */
function closingEvent(reason: AgentWaitReason, { requestId, agentId }: Seen): AgentEvent {
  if (reason === 'takeover') return { type: 'browser-takeover-resolved', requestId, agentId };
  const kind = reason === 'question' ? 'prompt' : 'approval';
  return { type: 'agent-input-resolved', kind, requestId, agentId };
}

/** So long an answer waits for a server that does not tell how things are. */
const LONGEST_WAIT_MS = 15_000;

type Needs = {
  account: Pick<AccountWorkspace, 'held' | 'liveState' | 'agentEvents'>;
  context: Pick<HostRequestContext, 'request' | 'teamApi'>;
  /** Asks the server to tell all that is live there. */
  requestSnapshot(serverId: string): void;
  /** As if the server had told it. */
  tell(serverId: string, event: AgentEvent): void;
};

/** Brings the user's answers to agents that wait, and each only to the very request that the user has seen. */
export function createRequestAnswers({ account, context, requestSnapshot, tell }: Needs) {
  const { held, liveState, agentEvents } = account;
  const { request, teamApi } = context;
  /** The servers that have told what waits there since the user came back. */
  const known = new Set<string>();

  const attentionOf = (serverId: string) => liveState.get().personalAttentionByServer.get(serverId);

  function untilRequestsKnown(serverId: string): Promise<void> {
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
        reject(offline());
      });
      requestSnapshot(serverId);
    });
  }

  const offline = () =>
    new WithheldRequestError(awayText('mobile.workspace.error.approvalOffline'));

  async function answer(
    serverId: string,
    reason: AgentWaitReason,
    seen: Seen,
    send: () => Promise<unknown>,
  ): Promise<void> {
    const isOpen = () => {
      const requests: readonly Seen[] = attentionOf(serverId)?.[LISTS[reason]] ?? [];
      return requests.some((open) => isSame(open, seen));
    };
    const wasOpen = isOpen();
    // A chat also shows questions that its server has had no room to name.
    const isNamed = wasOpen || reason !== 'question';
    if (wasOpen) {
      if (!showsOnline(serverOf(held, serverId))) throw offline();
      // After a return, the phone knows for a while only what waited when the user left.
      await untilRequestsKnown(serverId);
    }
    if (isNamed && !isOpen()) {
      throw new InactiveRequestError(currentText().t('mobile.workspace.error.approvalInactive'));
    }
    try {
      await withinTime(send());
    } catch (error) {
      // Where its event has come to nobody, the request would stay in view for ever.
      if (error instanceof InactiveRequestError) tell(serverId, closingEvent(reason, seen));
      // Only the server's word got lost if nobody waits for the answer any more.
      const hasArrived = isNamed && requestFate(error) === 'unknown' && !isOpen();
      if (!hasArrived) throw error;
    }
  }

  const actions: AnswerActions = {
    untilRequestsKnown,

    async respondToApproval(serverId, approval, decision) {
      const { requestId } = approval;
      await answer(serverId, 'approval', approval, () =>
        runTeamRequest(respondToApproval(teamApi(serverId), { requestId, decision })),
      );
      tell(serverId, closingEvent('approval', approval));
    },
    respondToBrowserTakeover: (serverId, takeover, decision) =>
      answer(serverId, 'takeover', takeover, () => {
        const { requestId } = takeover;
        return runTeamRequest(respondToBrowserTakeover(teamApi(serverId), { requestId, decision }));
      }),
    respondToBrowserSecret: (serverId, takeover, secret) =>
      answer(serverId, 'takeover', takeover, () => {
        const { requestId, agentId } = takeover;
        const response = { requestId, agentId, ...secret };
        return runTeamRequest(respondToBrowserSecret(teamApi(serverId), response));
      }),
    respondToQuestions: (serverId, asked, answers) =>
      answer(serverId, 'question', asked, () => {
        const body = { requestId: asked.requestId, answers };
        return request('POST', TEAM_API_ROUTES.respond.prompt, ignoreResponse, body, serverId);
      }),
  };

  return {
    actions,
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
