/*
 * Turns a server's runtime work into delivery queues by agent, and merges it into queues that are
 * already known. Reported work decides what is under way; the known queues add fuller contents and
 * the deliveries that are not under way.
 */
import type { RuntimeWorkItem } from '#/contracts/agents/agent-runtime-snapshot';
import type { QueueDelivery, QueueSnapshot } from '#/contracts/conversation/queue-deliveries';

/** Whether the agent has taken the delivery up and is not done with it. */
export const isUnderWay = ({ status }: QueueDelivery): boolean =>
  status === 'starting' || status === 'running';

/**
 * A work item has no sender, attachments or position, so these get fixed values. The merge below
 * prefers a known delivery for that reason.
 */
const toDelivery = ({
  id,
  agentId,
  turnId,
  status,
  text,
  error,
}: RuntimeWorkItem): QueueDelivery => ({
  id,
  messageId: id,
  recipientAgentId: agentId,
  sender: { kind: 'user' },
  text,
  attachments: [],
  replyToMessageId: null,
  status,
  position: null,
  turnId,
  error,
  createdAt: '',
});

/** By the agent's id. */
export function queueSnapshotsFromRuntimeWork(
  work: readonly RuntimeWorkItem[],
): Map<string, QueueSnapshot> {
  const queues = new Map<string, QueueSnapshot>();
  for (const item of work) {
    const queue = queues.get(item.agentId) ?? { agentId: item.agentId, deliveries: [] };
    queue.deliveries.push(toDelivery(item));
    queues.set(item.agentId, queue);
  }
  return queues;
}

/** The known queues, with what a server tells of the work that is under way. */
export function reconcileQueuesWithRuntimeWork(
  queues: ReadonlyMap<string, QueueSnapshot>,
  work: readonly RuntimeWorkItem[],
  activeTurns: ReadonlyMap<string, string | null>,
): Map<string, QueueSnapshot> {
  const atWork = queueSnapshotsFromRuntimeWork(work);
  // The copy leaves the caller's map alone. Agents that only the server knows are added first, so
  // that the loop below covers them too.
  const reconciled = new Map(queues);
  for (const [agentId, queue] of atWork) {
    if (!queues.has(agentId)) reconciled.set(agentId, queue);
  }
  for (const [agentId, base] of reconciled) {
    const current = atWork.get(agentId)?.deliveries;
    const activeTurn = activeTurns.get(agentId);
    // What is not under way stays. The rest survives only if the server reports no work for this
    // agent and the delivery's turn is the active one; a null turn never matches.
    const isCurrent = (delivery: QueueDelivery): boolean =>
      !isUnderWay(delivery) || (!current && !!activeTurn && delivery.turnId === activeTurn);
    // The server's text may be shortened, so a known delivery takes over just status, turn and
    // error.
    const taken = (current ?? []).map((delivery) => {
      const known = base.deliveries.find(({ id }) => id === delivery.id);
      const { status, turnId, error } = delivery;
      return known ? { ...known, status, turnId, error } : delivery;
    });
    const takenIds = new Set(taken.map(({ id }) => id));
    const others = base.deliveries.filter(
      (delivery) => !takenIds.has(delivery.id) && isCurrent(delivery),
    );
    // Reported work goes first, in the server's order. A new queue object is set, which keeps the
    // one passed in unchanged.
    reconciled.set(agentId, { ...base, deliveries: [...taken, ...others] });
  }
  return reconciled;
}
