import type {
  WorkflowGraph,
  WorkflowNode,
  WorkflowNodeKind,
  WorkflowPoint,
} from '#/contracts/automation/workflow-graph';
import { canMove, type FlowList, outlineListOf, type WorkflowOutline } from './workflow-outline';

// Edits keep nodes and outline together. The edges of the flow are made from the outline, so an edit only
// takes away those of a node that goes. Each also keeps the canvas readable for who opens it on a computer.

/** What a user can add, in the order in which it is offered. */
export const ADDABLE_KINDS = [
  'agent',
  'llm',
  'condition',
  'approval',
  'prompt',
  'output',
] as const satisfies readonly WorkflowNodeKind[];

export type AddableKind = (typeof ADDABLE_KINDS)[number];

export type OutlineEdit = { graph: WorkflowGraph; outline: WorkflowOutline };

const WIDTH: Partial<Record<WorkflowNodeKind, number>> = {
  prompt: 296,
  agent: 350,
  llm: 350,
  trigger: 280,
  output: 280,
};
const OTHER_WIDTH = 300;
const GAP = 64;
/** How far the two paths begin above and below their condition. */
const PATH_OFFSET: Partial<Record<FlowList, number>> = { yes: -200, no: 200 };
const GRID = 8;

const widthOf = ({ kind, size }: WorkflowNode) => size?.width ?? WIDTH[kind] ?? OTHER_WIDTH;

const onGrid = (coordinate: number) => Math.round(coordinate / GRID) * GRID;

/** A place in the list; a number from an address may be any. */
const placeIn = (list: readonly string[], index: number) =>
  Math.max(0, Math.min(Math.trunc(index) || 0, list.length));

/** Puts a new node into a list, and moves what follows to the right to make room on the canvas. */
export function insertStep(
  graph: WorkflowGraph,
  outline: WorkflowOutline,
  list: FlowList,
  index: number,
  node: WorkflowNode,
): OutlineEdit {
  const ids = outline[list];
  const place = placeIn(ids, index);
  const anchorId = ids[place - 1] ?? stepBefore(outline, list);
  const anchor = graph.nodes.find(({ id }) => id === anchorId);
  const follows = new Set([...ids.slice(place), ...stepsBehind(outline, list)]);
  const room = widthOf(node) + GAP;
  const nodes = graph.nodes.map((other) =>
    follows.has(other.id) ? { ...other, at: { ...other.at, x: other.at.x + room } } : other,
  );
  return {
    graph: { ...graph, nodes: [...nodes, { ...node, at: placeBehind(anchor, list) }] },
    outline: { ...outline, [list]: [...ids.slice(0, place), node.id, ...ids.slice(place)] },
  };
}

/** The step that the first one of a list follows. */
function stepBefore({ trigger, condition, yes, no }: WorkflowOutline, list: FlowList): string {
  if (list === 'main') return trigger;
  const lastOfPaths = list === 'after' ? (yes.at(-1) ?? no.at(-1)) : undefined;
  return lastOfPaths ?? condition ?? trigger;
}

/** All steps that follow a whole list. */
function stepsBehind({ condition, yes, no, after }: WorkflowOutline, list: FlowList): string[] {
  if (list === 'after') return [];
  if (list !== 'main') return [...after];
  return [...(condition === null ? [] : [condition]), ...yes, ...no, ...after];
}

function placeBehind(anchor: WorkflowNode | undefined, list: FlowList): WorkflowPoint {
  if (!anchor) return { x: 0, y: 0 };
  const offset = anchor.kind === 'condition' ? (PATH_OFFSET[list] ?? 0) : 0;
  return {
    x: onGrid(anchor.at.x + widthOf(anchor) + GAP),
    y: onGrid(anchor.at.y + offset),
  };
}

/** For an outline without a condition. The steps behind the new one then follow both of its paths. */
export function insertCondition(
  graph: WorkflowGraph,
  outline: WorkflowOutline,
  index: number,
  condition: WorkflowNode,
): OutlineEdit {
  const inserted = insertStep(graph, outline, 'main', index, condition);
  const { main, after } = outline;
  const place = placeIn(main, index);
  return {
    graph: inserted.graph,
    outline: {
      ...outline,
      main: main.slice(0, place),
      condition: condition.id,
      after: [...main.slice(place), ...after],
    },
  };
}

/** Brings a loose step to the end of the flow. Null for a condition and for what is not loose. */
export function connectStep(
  graph: WorkflowGraph,
  outline: WorkflowOutline,
  nodeId: string,
): OutlineEdit | null {
  const node = graph.nodes.find(({ id }) => id === nodeId);
  if (!node || node.kind === 'condition' || !outline.loose.includes(nodeId)) return null;
  const list = outline.condition === null ? 'main' : 'after';
  return insertStep(
    withoutNodes(graph, [nodeId]),
    { ...outline, loose: outline.loose.filter((id) => id !== nodeId) },
    list,
    outline[list].length,
    node,
  );
}

/** With the condition go the steps of both paths; what followed them joins the main list. */
export function removeStep(
  graph: WorkflowGraph,
  outline: WorkflowOutline,
  nodeId: string,
): OutlineEdit {
  const { condition, main, yes, no, after } = outline;
  if (nodeId === condition) {
    return {
      graph: withoutNodes(graph, [nodeId, ...yes, ...no]),
      outline: {
        ...outline,
        main: [...main, ...after],
        condition: null,
        yes: [],
        no: [],
        after: [],
      },
    };
  }
  const list = outlineListOf(outline, nodeId);
  if (list === null) return { graph, outline };
  return {
    graph: withoutNodes(graph, [nodeId]),
    outline: { ...outline, [list]: outline[list].filter((id) => id !== nodeId) },
  };
}

function withoutNodes(graph: WorkflowGraph, ids: readonly string[]): WorkflowGraph {
  const gone = new Set(ids);
  return {
    ...graph,
    nodes: graph.nodes.filter(({ id }) => !gone.has(id)),
    edges: graph.edges.filter(({ from, to }) => !gone.has(from) && !gone.has(to)),
  };
}

/** Changes places with the neighbour above (-1) or below, also on the canvas. */
export function moveStep(
  graph: WorkflowGraph,
  outline: WorkflowOutline,
  nodeId: string,
  step: -1 | 1,
): OutlineEdit | null {
  const list = outlineListOf(outline, nodeId);
  if (list === null || !canMove(outline, nodeId, step)) return null;
  const ids = [...outline[list]];
  const place = ids.indexOf(nodeId);
  const otherId = ids[place + step];
  const node = graph.nodes.find(({ id }) => id === nodeId);
  const other = graph.nodes.find(({ id }) => id === otherId);
  if (!node || !other) return null;
  ids[place] = other.id;
  ids[place + step] = nodeId;
  const nodes = graph.nodes.map((each) => {
    if (each === node) return { ...node, at: other.at };
    return each === other ? { ...other, at: node.at } : each;
  });
  return { graph: { ...graph, nodes }, outline: { ...outline, [list]: ids } };
}
