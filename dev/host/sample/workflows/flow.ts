/*
 * Builds a workflow graph from a flat list of steps, so that samples need neither coordinates nor
 * edges. `step` makes an entry, `flow` places it by its index, and `sourcesOf` looks back through
 * the earlier steps to find what leads to it. The order of the list therefore decides the edges,
 * and a condition must come before the steps of its branches.
 */
import {
  WORKFLOW_BRANCHES,
  type WorkflowBranch,
  type WorkflowGraph,
  type WorkflowNode,
  type WorkflowNodeKind,
} from '#/contracts/automation/workflow-graph';

/**
 * Horizontal distance between neighbouring steps: the third one stands at x = 560.
 */
const WIDTH = 280;

type Step = Pick<WorkflowNode, 'id' | 'kind' | 'fields' | 'schedule'> & {
  branch?: WorkflowBranch;
};

export const step = (
  id: string,
  kind: WorkflowNodeKind,
  fields: WorkflowNode['fields'] = {},
  members: Partial<Step> = {},
): Step => ({ id, kind, fields, ...members });

/** One step after the other. Those of a branch follow the last condition; the next one joins both. */
export function flow(...steps: Step[]): WorkflowGraph {
  // `branch` is taken out because it only serves layout and edges and is no member of a node.
  // Steps on `no` sit 220 lower.
  const nodes = steps.map(({ branch, ...node }, index) => ({
    ...node,
    at: { x: index * WIDTH, y: branch === 'no' ? 220 : 0 },
  }));
  // The first step has nothing to follow. Because of `slice(1)`, `index` is one behind the place
  // in `steps`, so `slice(0, index + 1)` holds exactly the steps before this one.
  const edges = steps.slice(1).flatMap(({ id, branch }, index) =>
    sourcesOf(steps.slice(0, index + 1), branch).map((source) => ({
      id: `${source.from}${source.branch ?? ''}-${id}`,
      to: id,
      type: 'text' as const,
      ...source,
    })),
  );
  return { nodes, edges, strokes: [] };
}

type Source = { from: string; branch?: WorkflowBranch };

/** What the next step follows: on a branch, or where both have ended. */
function sourcesOf(before: readonly Step[], branch: WorkflowBranch | undefined): Source[] {
  const last = before.at(-1);
  if (!last) return [];
  // Also true when neither has a branch, which makes a plain chain.
  if (last.branch === branch) return [{ from: last.id }];
  const condition = before.findLast(({ kind }) => kind === 'condition')?.id ?? '';
  // The first step of a branch leaves from the condition, even if the other branch stands between
  // them in the list.
  if (branch) return [{ from: condition, branch }];
  // Here both branches join. A branch without steps leads straight from the condition: in yes-only
  // `late`, `reason`, `write`, the last step follows `reason` and also `late` on `no`.
  return WORKFLOW_BRANCHES.map((answer) => {
    const end = before.findLast((step) => step.branch === answer);
    return end ? { from: end.id } : { from: condition, branch: answer };
  });
}

export const EMPTY_GRAPH = flow(step('start', 'trigger', { trigger: 'manual' }));
