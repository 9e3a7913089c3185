import type {
  WorkflowBranch,
  WorkflowGraph,
  WorkflowNode,
  WorkflowNodeKind,
} from '#/contracts/automation/workflow-graph';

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

/** One step after the other. Those of a branch follow the last condition. */
export function flow(...steps: Step[]): WorkflowGraph {
  const nodes = steps.map(({ branch, ...node }, index) => ({
    ...node,
    at: { x: index * WIDTH, y: branch === 'no' ? 220 : 0 },
  }));
  const edges = steps.slice(1).map(({ id, branch }, index) => {
    const isFirstOfBranch = branch && steps[index]?.branch !== branch;
    const condition = steps.findLast(({ kind }, place) => kind === 'condition' && place <= index);
    const from = (isFirstOfBranch ? condition : steps[index])?.id ?? '';
    return {
      id: `${from}-${id}`,
      from,
      to: id,
      type: 'text' as const,
      ...(isFirstOfBranch && { branch }),
    };
  });
  return { nodes, edges, strokes: [] };
}

export const EMPTY_GRAPH = flow(step('start', 'trigger', { trigger: 'manual' }));
