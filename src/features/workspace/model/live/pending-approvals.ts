import { replaceEqualDeep } from '@tanstack/react-query';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { RequestId } from '#/contracts/values/value-guards';
import { withEntry } from '#/shared/lib/read-only-maps';
import { reconcilePendingRequests } from '#/team-client/links/remote-reads';
import type { PendingApproval } from '../live-types';
import { keepItems, sameRequestId } from './open-requests';

type Approvals = readonly PendingApproval[];

/** Its texts are cut: the user does not see all of what they would allow. */
export const approvalIsPartial = (approval: PendingApproval) => approval.truncated === true;

const without = (approvals: Approvals, requestId: RequestId) =>
  keepItems(approvals, (approval) => !sameRequestId(approval.requestId, requestId));

const CUT_TEXTS = ['command', 'cwd', 'reason', 'grantRoot'] as const;

/** Whether `whole` is the approval that the server has told in short. */
function isWholeOf(whole: PendingApproval, short: PendingApproval): boolean {
  return (
    !approvalIsPartial(whole) &&
    sameRequestId(whole.requestId, short.requestId) &&
    whole.agentId === short.agentId &&
    whole.threadId === short.threadId &&
    whole.turnId === short.turnId &&
    whole.kind === short.kind &&
    CUT_TEXTS.every((name) => {
      const [text, start] = [whole[name], short[name]];
      return text === null || start === null ? text === start : text.startsWith(start);
    })
  );
}

/** What can be approved on a server after the event; the same list when nothing changes. */
export function reducePendingApprovals(approvals: Approvals, event: AgentEvent): Approvals {
  switch (event.type) {
    case 'runtime-snapshot': {
      const { pendingApprovals, attentionComplete } = event.snapshot;
      const told = pendingApprovals.map((approval) =>
        approvalIsPartial(approval)
          ? (approvals.find((held) => isWholeOf(held, approval)) ?? approval)
          : approval,
      );
      return replaceEqualDeep(
        approvals,
        reconcilePendingRequests<PendingApproval>(approvals, told, attentionComplete),
      );
    }
    case 'approval':
      return [...without(approvals, event.approval.requestId), event.approval];
    case 'agent-input-resolved':
      return event.kind === 'approval' ? without(approvals, event.requestId) : approvals;
    case 'turn-completed': {
      const { agentId, turnId } = event;
      return keepItems(
        approvals,
        (approval) => approval.agentId !== agentId || approval.turnId !== turnId,
      );
    }
    default:
      return approvals;
  }
}

export function dropApproval(
  approvalsByServer: ReadonlyMap<string, Approvals>,
  serverId: string,
  requestId: RequestId,
): ReadonlyMap<string, Approvals> {
  const approvals = approvalsByServer.get(serverId);
  return approvals
    ? withEntry(approvalsByServer, serverId, without(approvals, requestId))
    : approvalsByServer;
}
