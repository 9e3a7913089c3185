import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  areDistinct,
  listOf,
  mapOf,
  nonEmptyTextUpTo,
  recordGuard,
} from '../values/record-guard';
import {
  isBoolean,
  isBoundedString,
  isFiniteNumber,
  isIdentifier,
  isOneOf,
} from '../values/value-guards';
import { isRoutineSchedule, type RoutineSchedule } from './routine-schedule';

export const WORKFLOW_NODE_KINDS = [
  'text',
  'prompt',
  'asset',
  'llm',
  'agent',
  'image',
  'trigger',
  'condition',
  'approval',
  'output',
  'note',
  'shape',
] as const;
/** Nodes that explain the canvas and take no part in a run. */
export const WORKFLOW_ANNOTATION_KINDS = ['text', 'note', 'shape'] as const;
export const WORKFLOW_PORT_TYPES = ['text', 'image', 'file'] as const;
export const WORKFLOW_BRANCHES = ['yes', 'no'] as const;
/** The values of a trigger node's field `trigger`. */
export const WORKFLOW_TRIGGER_TYPES = [
  'manual',
  'schedule',
  'webhook',
  'message',
  'github',
] as const;
/** The values of an output node's field `target`. */
export const WORKFLOW_OUTPUT_TARGETS = ['notify', 'channel', 'file', 'github'] as const;

export const WORKFLOW_MAX_COORDINATE = 1_000_000;

const MAX_SIZE = 100_000;
const MAX_FIELD_KEY_LENGTH = 64;

export type WorkflowNodeKind = (typeof WORKFLOW_NODE_KINDS)[number];
export type WorkflowPortType = (typeof WORKFLOW_PORT_TYPES)[number];
export type WorkflowBranch = (typeof WORKFLOW_BRANCHES)[number];
export type WorkflowTriggerType = (typeof WORKFLOW_TRIGGER_TYPES)[number];
export type WorkflowOutputTarget = (typeof WORKFLOW_OUTPUT_TARGETS)[number];

type Ports = { in: readonly WorkflowPortType[]; out: readonly WorkflowPortType[] };

/** What an edge may carry into and out of a node of each kind. */
export const WORKFLOW_PORTS: Readonly<Record<WorkflowNodeKind, Ports>> = {
  trigger: { in: [], out: ['text'] },
  prompt: { in: [], out: ['text'] },
  asset: { in: [], out: ['text', 'image', 'file'] },
  llm: { in: ['text', 'image', 'file'], out: ['text'] },
  agent: { in: ['text', 'image', 'file'], out: ['text'] },
  image: { in: ['text', 'image'], out: ['image'] },
  condition: { in: ['text'], out: ['text'] },
  approval: { in: ['text'], out: ['text'] },
  output: { in: ['text', 'image', 'file'], out: [] },
  text: { in: [], out: [] },
  note: { in: [], out: [] },
  shape: { in: [], out: [] },
};

export type WorkflowPoint = { x: number; y: number };

export type WorkflowNode = {
  id: string;
  kind: WorkflowNodeKind;
  at: WorkflowPoint;
  size?: { width?: number; height?: number; font?: number };
  locked?: boolean;
  fields: Record<string, string | number | boolean>;
  /** Only trigger nodes have one. */
  schedule?: RoutineSchedule;
};

export type WorkflowEdge = {
  id: string;
  from: string;
  to: string;
  type: WorkflowPortType;
  /** The answer of the condition that the edge leaves. */
  branch?: WorkflowBranch;
};

/** A freehand line on the canvas. */
export type WorkflowStroke = {
  id: string;
  brush: string;
  color: string;
  width: number;
  points: WorkflowPoint[];
};

export type WorkflowGraph = {
  nodes: WorkflowNode[];
  edges: WorkflowEdge[];
  strokes: WorkflowStroke[];
};

export type WorkflowProblem = 'annotation' | 'port' | 'condition-branch' | 'branch' | 'duplicate';

export function isWorkflowCoordinate(value: unknown): value is number {
  return isFiniteNumber(value) && Math.abs(value) <= WORKFLOW_MAX_COORDINATE;
}

export function isWorkflowSize(value: unknown): value is number {
  return isFiniteNumber(value) && value > 0 && value <= MAX_SIZE;
}

export function isWorkflowFieldValue(value: unknown): value is string | number | boolean {
  return (
    isBoolean(value) ||
    isFiniteNumber(value) ||
    isBoundedString(value, INPUT_LIMITS.workflowNodeText)
  );
}

const isPoint = recordGuard<WorkflowPoint>({ x: isWorkflowCoordinate, y: isWorkflowCoordinate });

const isNodeRecord = recordGuard<WorkflowNode>(
  {
    id: isIdentifier,
    kind: anyOf(WORKFLOW_NODE_KINDS),
    at: isPoint,
    fields: mapOf(
      nonEmptyTextUpTo(MAX_FIELD_KEY_LENGTH),
      isWorkflowFieldValue,
      INPUT_LIMITS.workflowNodeFields,
    ),
  },
  {
    size: recordGuard<NonNullable<WorkflowNode['size']>>(
      {},
      { width: isWorkflowSize, height: isWorkflowSize, font: isWorkflowSize },
    ),
    locked: isBoolean,
    schedule: isRoutineSchedule,
  },
);

export function isWorkflowNode(value: unknown): value is WorkflowNode {
  return isNodeRecord(value) && (value.schedule === undefined || value.kind === 'trigger');
}

const isEdgeRecord = recordGuard<WorkflowEdge>(
  { id: isIdentifier, from: isIdentifier, to: isIdentifier, type: anyOf(WORKFLOW_PORT_TYPES) },
  { branch: anyOf(WORKFLOW_BRANCHES) },
);

export function isWorkflowEdge(value: unknown): value is WorkflowEdge {
  return isEdgeRecord(value) && value.from !== value.to;
}

const isGraphRecord = recordGuard<WorkflowGraph>({
  nodes: listOf(isWorkflowNode, INPUT_LIMITS.workflowNodes),
  edges: listOf(isWorkflowEdge, INPUT_LIMITS.workflowEdges),
  strokes: listOf(
    recordGuard<WorkflowStroke>({
      id: isIdentifier,
      brush: isIdentifier,
      color: isIdentifier,
      width: isWorkflowSize,
      points: listOf(isPoint, INPUT_LIMITS.workflowStrokePoints),
    }),
    INPUT_LIMITS.workflowStrokes,
  ),
});

/** A graph that passes can still have a problem or a loop. */
export function isWorkflowGraph(value: unknown): value is WorkflowGraph {
  if (!isGraphRecord(value)) return false;
  const nodeIds = new Set(value.nodes.map((node) => node.id));
  return (
    nodeIds.size === value.nodes.length &&
    areDistinct(value.edges.map((edge) => edge.id)) &&
    areDistinct(value.strokes.map((stroke) => stroke.id)) &&
    value.edges.every((edge) => nodeIds.has(edge.from) && nodeIds.has(edge.to))
  );
}

/** True for every kind but the annotations, also for one that this client does not know. */
export function isWorkflowStepKind(kind: unknown): boolean {
  return !isOneOf(WORKFLOW_ANNOTATION_KINDS, kind);
}

export function workflowEdgeProblem(
  source: Pick<WorkflowNode, 'kind'>,
  target: Pick<WorkflowNode, 'kind'>,
  edge: Pick<WorkflowEdge, 'type' | 'branch'>,
): WorkflowProblem | null {
  if (!isWorkflowStepKind(source.kind) || !isWorkflowStepKind(target.kind)) return 'annotation';
  if (
    !WORKFLOW_PORTS[source.kind].out.includes(edge.type) ||
    !WORKFLOW_PORTS[target.kind].in.includes(edge.type)
  ) {
    return 'port';
  }
  if (source.kind === 'condition') return edge.branch === undefined ? 'condition-branch' : null;
  return edge.branch === undefined ? null : 'branch';
}

/** The first problem in the order of the edges, with the edge that has it. */
export function workflowGraphProblemAt(
  graph: Pick<WorkflowGraph, 'nodes' | 'edges'>,
): { problem: WorkflowProblem; edge: WorkflowEdge } | null {
  const nodes = new Map(graph.nodes.map((node) => [node.id, node]));
  const seen = new Set<string>();
  for (const edge of graph.edges) {
    const source = nodes.get(edge.from);
    const target = nodes.get(edge.to);
    if (source === undefined || target === undefined) return { problem: 'port', edge };
    const problem = workflowEdgeProblem(source, target, edge);
    if (problem !== null) return { problem, edge };
    const key = [edge.from, edge.to, edge.type, edge.branch ?? ''].join('\0');
    if (seen.has(key)) return { problem: 'duplicate', edge };
    seen.add(key);
  }
  return null;
}

export function workflowGraphProblem(
  graph: Pick<WorkflowGraph, 'nodes' | 'edges'>,
): WorkflowProblem | null {
  return workflowGraphProblemAt(graph)?.problem ?? null;
}

/**
 * The ids of the edges that lead back to a node on the way to them; none when the graph has no loop.
 * The walk keeps its own stack: a long chain of nodes would overflow the engine's.
 */
export function workflowLoopEdges(
  nodes: readonly Pick<WorkflowNode, 'id'>[],
  edges: readonly Pick<WorkflowEdge, 'id' | 'from' | 'to'>[],
): Set<string> {
  const leaving = new Map<string, (typeof edges)[number][]>();
  for (const edge of edges) {
    const others = leaving.get(edge.from);
    if (others === undefined) leaving.set(edge.from, [edge]);
    else others.push(edge);
  }
  const targets = new Set(edges.map((edge) => edge.to));
  // Beginning where nothing leads to, the edge found is the one that a reader would call the way back.
  const starts = [
    ...nodes.filter((node) => !targets.has(node.id)),
    ...nodes.filter((node) => targets.has(node.id)),
  ];
  const finished = new Set<string>();
  const onPath = new Set<string>();
  const loopEdges = new Set<string>();

  for (const start of starts) {
    if (finished.has(start.id)) continue;
    const stack = [{ id: start.id, next: 0 }];
    onPath.add(start.id);
    for (let frame = stack.at(-1); frame !== undefined; frame = stack.at(-1)) {
      const edge = leaving.get(frame.id)?.[frame.next];
      if (edge === undefined) {
        stack.pop();
        onPath.delete(frame.id);
        finished.add(frame.id);
        continue;
      }
      frame.next += 1;
      if (onPath.has(edge.to)) {
        loopEdges.add(edge.id);
      } else if (!finished.has(edge.to)) {
        onPath.add(edge.to);
        stack.push({ id: edge.to, next: 0 });
      }
    }
  }
  return loopEdges;
}

/** Null for other kinds, and for an agent node whose agent is not chosen yet. */
export function nodeAgentId(node: Pick<WorkflowNode, 'kind' | 'fields'>): string | null {
  const agentId = node.kind === 'agent' ? node.fields['agentId'] : undefined;
  return typeof agentId === 'string' && agentId !== '' ? agentId : null;
}

/** An agent of several nodes is named several times. */
export function graphAgentIds(graph: Pick<WorkflowGraph, 'nodes'>): string[] {
  return graph.nodes.map(nodeAgentId).filter((agentId) => agentId !== null);
}
