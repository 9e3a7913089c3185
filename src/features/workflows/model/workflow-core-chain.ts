import type {
  WorkflowBranch,
  WorkflowEdge,
  WorkflowNode,
} from '#/contracts/automation/workflow-graph';

/** The flow of a workflow without outputs and prompts, as lists of node ids. */
export type CoreChain = {
  main: string[];
  condition: string | null;
  yes: string[];
  no: string[];
  /** Begins where the two paths meet. */
  after: string[];
};

/**
 * Follows the steps from the trigger. Null when they make no chain with at most one fork that closes
 * again or ends on both sides. The edges have passed the graph's own check and close no loop, so that no
 * walk comes to a node twice.
 */
export function coreChain(
  trigger: string,
  core: readonly WorkflowNode[],
  allEdges: readonly WorkflowEdge[],
): CoreChain | null {
  const kinds = new Map(core.map(({ id, kind }) => [id, kind]));
  const edges = allEdges.filter(({ from, to }) => kinds.has(from) && kinds.has(to));
  const next = new Map<string, string>();
  const branches: Record<WorkflowBranch, string | null> = { yes: null, no: null };
  const incoming = new Map<string, number>();
  for (const { from, to, branch } of edges) {
    if (branch ? branches[branch] !== null : next.has(from)) return null;
    if (branch) branches[branch] = to;
    else next.set(from, to);
    incoming.set(to, (incoming.get(to) ?? 0) + 1);
  }

  /** Follows the steps up to the condition, or to one that has a further way in. */
  const walk = (start: string | null | undefined) => {
    const steps: string[] = [];
    let current = start ?? null;
    while (current !== null && incoming.get(current) === 1 && kinds.get(current) !== 'condition') {
      steps.push(current);
      current = next.get(current) ?? null;
    }
    return { steps, stop: current };
  };

  const main = walk(next.get(trigger));
  const condition = main.stop;
  if (condition === null) {
    const whole = main.steps.length + 1 === core.length;
    return whole ? { main: main.steps, condition, yes: [], no: [], after: [] } : null;
  }
  if (kinds.get(condition) !== 'condition' || incoming.get(condition) !== 1) return null;

  const yes = walk(branches.yes);
  const no = walk(branches.no);
  const join = yes.stop;
  if (join !== no.stop) return null;
  const after: string[] = [];
  if (join !== null) {
    if (incoming.get(join) !== 2) return null;
    const rest = walk(next.get(join));
    if (rest.stop !== null) return null;
    after.push(join, ...rest.steps);
  }
  const found = 2 + main.steps.length + yes.steps.length + no.steps.length + after.length;
  return found === core.length
    ? { main: main.steps, condition, yes: yes.steps, no: no.steps, after }
    : null;
}
