import type { WorkflowGraph } from '#/contracts/automation/workflow-graph';
import type { WorkflowRunSource } from '#/contracts/automation/workflow-runs';

export type PastRun = {
  at: string;
  source?: WorkflowRunSource;
  /** The step at which it failed. */
  failsAt?: string;
  /** Somebody tried that step once more, and it went well. */
  isRetried?: true;
  /** What the workflow looked like then. */
  graph?: WorkflowGraph;
};

export type WorkflowContent = {
  id: string;
  title: string;
  updatedAt: string;
  graph: WorkflowGraph;
  /** The oldest first. */
  runs: PastRun[];
};
