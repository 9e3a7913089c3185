import { randomUUID } from 'node:crypto';
import type {
  WorkflowGitHubDelivery,
  WorkflowGitHubHistory,
  WorkflowGitHubLastEventInput,
} from '#/contracts/automation/workflow-github';
import type { WorkflowRunDetail } from '#/contracts/automation/workflow-runs';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { Refusal } from '../../refusal';
import { DELIVERIES } from '../../sample/workflows/github';
import { Workflows } from './workflows';

/** What has happened in repositories, and which workflows it started. */
export class GitHubEvents {
  readonly #deliveries = new Map<string, WorkflowGitHubDelivery[]>();

  constructor(private readonly host: HostState) {
    const { runs } = host.of(Workflows);
    for (const { id } of host.of(Workflows).summaries) {
      const [latest, ...older] = DELIVERIES[id] ?? [];
      const runId = runs.lastOf(id)?.id ?? null;
      if (latest) this.#deliveries.set(id, [{ ...latest, runId }, ...older]);
    }
  }

  history(workflowId: string): WorkflowGitHubHistory {
    const deliveries = this.#of(workflowId);
    const runs = deliveries.flatMap(({ runId, item }) => (runId && item ? { runId, item } : []));
    return { deliveries, runs };
  }

  /** As if the latest event of the trigger came once more. */
  runLast({ workflowId, nodeId, requestId }: WorkflowGitHubLastEventInput): WorkflowRunDetail {
    const last = this.#of(workflowId).find((delivery) => delivery.nodeId === nodeId);
    if (!last) throw new Refusal(409, 'There was no event yet.');
    const start = { workflowId, requestId, fromNodeId: nodeId };
    const detail = this.host.of(Workflows).start(start, 'github');
    const runId = detail.run.id;
    if (this.#of(workflowId).some((delivery) => delivery.runId === runId)) return detail;
    const again = { ...last, id: randomUUID(), receivedAt: now(), runId };
    this.#deliveries.set(workflowId, [
      { ...again, outcome: 'started', reason: null },
      ...this.#of(workflowId),
    ]);
    return detail;
  }

  #of(workflowId: string): WorkflowGitHubDelivery[] {
    this.host.of(Workflows).workflow(workflowId);
    return this.#deliveries.get(workflowId) ?? [];
  }
}
