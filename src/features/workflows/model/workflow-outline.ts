import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import {
  isWorkflowStepKind,
  type WorkflowBranch,
  type WorkflowEdge,
  type WorkflowGraph,
  type WorkflowNode,
  type WorkflowNodeKind,
  workflowGraphProblem,
  workflowLoopEdges,
} from '#/contracts/automation/workflow-graph';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { type CoreChain, coreChain } from './workflow-core-chain';

/** The lists of steps that a run goes through, in this order. */
export const FLOW_LISTS = ['main', 'yes', 'no', 'after'] as const;

const OUTLINE_LISTS = [...FLOW_LISTS, 'loose'] as const;

export type FlowList = (typeof FLOW_LISTS)[number];
export type OutlineList = (typeof OUTLINE_LISTS)[number];

/**
 * A workflow as lists of node ids, without its canvas: from the trigger to the condition, the two paths
 * behind it, and what follows where they meet. Each step stands in it once.
 */
export type WorkflowOutline = {
  readonly trigger: string;
  /** Without one, only `main` and `loose` hold steps. */
  readonly condition: string | null;
  /** Steps that take no part in a run. */
  readonly loose: readonly string[];
} & Readonly<Record<FlowList, readonly string[]>>;

/** A prompt that no step gets. */
export type OutlineProblem = 'prompt-target';

const OUTLINE_KINDS: ReadonlySet<WorkflowNodeKind> = new Set([
  'trigger',
  'agent',
  'llm',
  'condition',
  'approval',
  'output',
  'prompt',
]);

const isStep = ({ kind }: WorkflowNode) => isWorkflowStepKind(kind);

/** From left to right, then from top to bottom; else as they were. */
function inCanvasOrder(nodes: readonly WorkflowNode[]): WorkflowNode[] {
  return [...nodes].sort((a, b) => a.at.x - b.at.x || a.at.y - b.at.y);
}

/** Null when the graph has another shape than an outline can tell. */
export function workflowOutline(graph: WorkflowGraph): WorkflowOutline | null {
  const steps = graph.nodes.filter(isStep);
  const [trigger, ...otherTriggers] = steps.filter(({ kind }) => kind === 'trigger');
  if (
    !trigger ||
    otherTriggers.length > 0 ||
    steps.filter(({ kind }) => kind === 'condition').length > 1 ||
    !steps.every(({ kind }) => OUTLINE_KINDS.has(kind)) ||
    !graph.edges.every(({ type }) => type === 'text') ||
    workflowGraphProblem(graph) !== null ||
    workflowLoopEdges(graph.nodes, graph.edges).size > 0
  ) {
    return null;
  }

  const reached = reachedFrom(trigger.id, graph.edges);
  const prompts = promptsByTarget(steps, graph.edges, reached);
  if (!prompts) return null;
  const fed = new Set([...prompts.values()].flat());
  const isLoose = (id: string) => !reached.has(id) && !fed.has(id);
  if (graph.edges.some(({ from, to }) => isLoose(from) && !isLoose(to))) return null;

  const chain = coreChain(
    trigger.id,
    steps.filter(({ id, kind }) => reached.has(id) && kind !== 'output'),
    graph.edges,
  );
  const outputs = steps.filter(({ id, kind }) => reached.has(id) && kind === 'output');
  const lists = chain && withOutputs(trigger.id, chain, outputs, graph.edges);
  if (!lists) return null;

  const withPrompts = (ids: readonly string[]) =>
    ids.flatMap((id) => [...(prompts.get(id) ?? []), id]);
  const ofCondition = chain.condition === null ? [] : (prompts.get(chain.condition) ?? []);
  return {
    trigger: trigger.id,
    main: [...withPrompts(lists.main), ...ofCondition],
    condition: chain.condition,
    yes: withPrompts(lists.yes),
    no: withPrompts(lists.no),
    after: withPrompts(lists.after),
    loose: steps.map(({ id }) => id).filter(isLoose),
  };
}

function reachedFrom(start: string, edges: readonly WorkflowEdge[]): ReadonlySet<string> {
  const targets = new Map<string, string[]>();
  for (const { from, to } of edges) targets.set(from, [...(targets.get(from) ?? []), to]);
  const reached = new Set([start]);
  // A set also gives what is added to it on the way.
  for (const id of reached) {
    for (const target of targets.get(id) ?? []) reached.add(target);
  }
  return reached;
}

/**
 * The prompts that a step of the flow gets, in canvas order. Null when one goes to several steps: in an
 * outline it stands before the only one.
 */
function promptsByTarget(
  steps: readonly WorkflowNode[],
  edges: readonly WorkflowEdge[],
  reached: ReadonlySet<string>,
): ReadonlyMap<string, readonly string[]> | null {
  const byTarget = new Map<string, string[]>();
  for (const { id } of inCanvasOrder(steps.filter(({ kind }) => kind === 'prompt'))) {
    const targets = edges.filter(({ from }) => from === id).map(({ to }) => to);
    if (!targets.some((target) => reached.has(target))) continue;
    const [target, ...others] = targets;
    if (target === undefined || others.length > 0) return null;
    byTarget.set(target, [...(byTarget.get(target) ?? []), id]);
  }
  return byTarget;
}

/** Puts each output behind the step that it follows; null when one follows steps that lie apart. */
function withOutputs(
  trigger: string,
  chain: CoreChain,
  outputs: readonly WorkflowNode[],
  edges: readonly WorkflowEdge[],
): Record<FlowList, string[]> | null {
  const { condition } = chain;
  const first: Record<FlowList, string[]> = { main: [], yes: [], no: [], after: [] };
  const behind = new Map<string, string[]>();
  const core = new Set([trigger, ...FLOW_LISTS.flatMap((list) => chain[list])]);
  if (condition !== null) core.add(condition);

  /** Whether the edge leaves the last step of the path, or the condition where the path has none. */
  const endsPath = ({ from, branch }: WorkflowEdge, path: WorkflowBranch) => {
    const last = chain[path].at(-1);
    return last === undefined ? from === condition && branch === path : from === last;
  };

  for (const { id } of inCanvasOrder(outputs)) {
    const [edge, second, ...others] = edges.filter(({ from, to }) => to === id && core.has(from));
    if (!edge || others.length > 0) return null;
    if (second) {
      const joinsPaths =
        (endsPath(edge, 'yes') && endsPath(second, 'no')) ||
        (endsPath(edge, 'no') && endsPath(second, 'yes'));
      if (!joinsPaths) return null;
      first.after.push(id);
    } else if (edge.branch) {
      first[edge.branch].push(id);
    } else if (edge.from === trigger) {
      first.main.push(id);
    } else {
      behind.set(edge.from, [...(behind.get(edge.from) ?? []), id]);
    }
  }
  const filled = (list: FlowList) => [
    ...first[list],
    ...chain[list].flatMap((id) => [id, ...(behind.get(id) ?? [])]),
  ];
  return { main: filled('main'), yes: filled('yes'), no: filled('no'), after: filled('after') };
}

type Source = { id: string; branch?: WorkflowBranch };

/** The edges that make the flow of an outline; for the same outline always the same ones. */
export function outlineEdges(
  outline: WorkflowOutline,
  { nodes }: Pick<WorkflowGraph, 'nodes'>,
): WorkflowEdge[] {
  const kinds = new Map(nodes.map(({ id, kind }) => [id, kind]));
  const edges: WorkflowEdge[] = [];
  const link = (sources: readonly Source[], to: string) => {
    for (const source of sources) edges.push(edgeFrom(source, to));
  };

  /** Links the steps of a list in a row, and gives what the next step behind it follows. */
  const linkList = (ids: readonly string[], start: readonly Source[]) => {
    let sources = start;
    let prompts: Source[] = [];
    for (const id of ids) {
      const kind = kinds.get(id);
      if (kind === 'prompt') {
        prompts.push({ id });
        continue;
      }
      link([...sources, ...prompts], id);
      prompts = [];
      if (kind !== 'output') sources = [{ id }];
    }
    return { sources, prompts };
  };

  const { condition } = outline;
  const main = linkList(outline.main, [{ id: outline.trigger }]);
  if (condition === null) return edges;
  link([...main.sources, ...main.prompts], condition);
  const yes = linkList(outline.yes, [{ id: condition, branch: 'yes' }]);
  const no = linkList(outline.no, [{ id: condition, branch: 'no' }]);
  linkList(outline.after, [...yes.sources, ...no.sources]);
  return edges;
}

function edgeFrom({ id: from, branch }: Source, to: string): WorkflowEdge {
  const id = `${from}${branch ? `.${branch}` : ''}>${to}:text`;
  return { id: shortId(id), from, to, type: 'text', ...(branch && { branch }) };
}

/** Two long node ids make an edge id that servers refuse. */
function shortId(id: string): string {
  if (id.length <= INPUT_LIMITS.identifier) return id;
  const hash = bytesToHex(sha256(utf8ToBytes(id)));
  return `${id.slice(0, INPUT_LIMITS.identifier - hash.length)}${hash}`;
}

/** The graph with the flow that the outline tells. What joins loose steps stays. */
export function graphWithOutline(graph: WorkflowGraph, outline: WorkflowOutline): WorkflowGraph {
  const loose = new Set(outline.loose);
  const looseEdges = graph.edges.filter(({ from, to }) => loose.has(from) && loose.has(to));
  return { ...graph, edges: [...outlineEdges(outline, graph), ...looseEdges] };
}

/** The steps as a person would read them: along the flow, or over the canvas where there is no outline. */
export function readingOrder(graph: WorkflowGraph): WorkflowNode[] {
  const outline = workflowOutline(graph);
  if (!outline) return inCanvasOrder(graph.nodes.filter(isStep));
  const nodes = new Map(graph.nodes.map((node) => [node.id, node]));
  const { trigger, main, condition, yes, no, after, loose } = outline;
  return [trigger, ...main, condition, ...yes, ...no, ...after, ...loose]
    .map((id) => (id === null ? undefined : nodes.get(id)))
    .filter((node) => node !== undefined);
}

/** By node id: the prompts at the end of a list, where no step follows that could get them. */
export function outlineProblems(
  outline: WorkflowOutline,
  { nodes }: Pick<WorkflowGraph, 'nodes'>,
): ReadonlyMap<string, OutlineProblem> {
  const prompts = new Set(nodes.filter(({ kind }) => kind === 'prompt').map(({ id }) => id));
  const problems = new Map<string, OutlineProblem>();
  for (const list of FLOW_LISTS) {
    // The condition gets those that close the main list.
    if (list === 'main' && outline.condition !== null) continue;
    for (const id of outline[list].toReversed()) {
      if (!prompts.has(id)) break;
      problems.set(id, 'prompt-target');
    }
  }
  return problems;
}

/** Null for the trigger, the condition and what the outline does not hold. */
export function outlineListOf(outline: WorkflowOutline, nodeId: string): OutlineList | null {
  return OUTLINE_LISTS.find((list) => outline[list].includes(nodeId)) ?? null;
}

/** Also true for a condition that takes no part in the flow. */
export function hasCondition({ nodes }: Pick<WorkflowGraph, 'nodes'>): boolean {
  return nodes.some(({ kind }) => kind === 'condition');
}

/** Whether the step has a neighbour in its list to change places with: -1 is the one above it. */
export function canMove(outline: WorkflowOutline, nodeId: string, step: -1 | 1): boolean {
  const list = outlineListOf(outline, nodeId);
  if (list === null || list === 'loose') return false;
  const place = outline[list].indexOf(nodeId) + step;
  return place >= 0 && place < outline[list].length;
}
