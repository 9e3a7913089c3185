import type {
  WorkflowGraph,
  WorkflowNode,
  WorkflowNodeKind,
} from '#/contracts/automation/workflow-graph';
import type { WorkflowDetail } from '#/contracts/automation/workflow-runs';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import { random } from '#/platform/random';
import { workflowGraphBody } from '#/team-client/requests/remote-workflows';
import {
  type FlowList,
  graphWithOutline,
  hasCondition,
  outlineListOf,
  type WorkflowOutline,
  workflowOutline,
} from './workflow-outline';
import { insertCondition, insertStep, type OutlineEdit } from './workflow-outline-edits';

/** The workflow that all screens of the editor work on. */
export type WorkflowDraft = {
  readonly serverId: string;
  /** Absent for a workflow that is not on its server yet. */
  readonly workflowId?: string | undefined;
  /** The revision on the server that the draft began with, or that it has made itself. */
  readonly baseRevision: number;
  readonly title: string;
  /** With an outline, its edges are out of date: `draftGraph` gives the graph as it is meant. */
  readonly graph: WorkflowGraph;
  readonly outline: WorkflowOutline | null;
  /** Whether steps can come, go and move, or only change in themselves, or nothing can. */
  readonly mode: 'outline' | 'fields' | 'read-only';
  /** Null while the server may have either: an answer got lost. */
  readonly savedTitle: string | null;
  readonly savedGraph: string | null;
  /** The schedule on the trigger's screen can't be saved as it stands. */
  readonly triggerProblem: boolean;
};

export type NodeFieldChanges = Readonly<Record<string, WorkflowNode['fields'][string] | undefined>>;

const NEW_GRAPH: WorkflowGraph = {
  nodes: [
    { id: 'trigger-start', kind: 'trigger', at: { x: 0, y: 0 }, fields: { trigger: 'manual' } },
  ],
  edges: [],
  strokes: [],
};

/** Without a workflow, the draft of a new one. */
export function draftFrom(serverId: string, detail?: WorkflowDetail): WorkflowDraft {
  const graph = detail?.graph ?? NEW_GRAPH;
  const outline = workflowOutline(graph);
  const title = detail?.summary.title ?? '';
  return {
    serverId,
    workflowId: detail?.summary.id,
    baseRevision: detail?.revision ?? 0,
    title,
    graph,
    outline,
    mode: modeOf(outline, detail),
    savedTitle: title.trim(),
    savedGraph: graphText(draftGraph({ graph, outline })),
    triggerProblem: false,
  };
}

function modeOf(outline: WorkflowOutline | null, detail?: WorkflowDetail): WorkflowDraft['mode'] {
  if (detail?.needsNewerApp) return 'read-only';
  return outline ? 'outline' : 'fields';
}

/** The graph to save. */
export function draftGraph({
  graph,
  outline,
}: Pick<WorkflowDraft, 'graph' | 'outline'>): WorkflowGraph {
  return outline ? graphWithOutline(graph, outline) : graph;
}

/** Writes out the whole graph, which may be megabytes: not for each letter that is typed. */
export function draftGraphChanged(draft: WorkflowDraft): boolean {
  return graphText(draftGraph(draft)) !== draft.savedGraph;
}

/** As costly as `draftGraphChanged`. */
export function draftChanged(draft: WorkflowDraft): boolean {
  return draft.title.trim() !== draft.savedTitle || draftGraphChanged(draft);
}

/** The draft once its server has the graph as it stands. */
export function withGraphSaved(draft: WorkflowDraft, revision: number): WorkflowDraft {
  return { ...draft, baseRevision: revision, savedGraph: graphText(draftGraph(draft)) };
}

/** The draft after a save that may have worked: to go back to what was there before is a change, too. */
export function withSaveInDoubt(draft: WorkflowDraft): WorkflowDraft {
  return {
    ...draft,
    savedTitle: draft.title.trim() === draft.savedTitle ? draft.savedTitle : null,
    savedGraph: draftGraphChanged(draft) ? null : draft.savedGraph,
  };
}

/** The same text for the same graph, whatever the order in which its members were set. */
export function graphText(graph: WorkflowGraph): string {
  const body = workflowGraphBody(graph);
  const nodes = body.nodes.map(({ fields, schedule, ...node }) => ({
    ...node,
    fields: withSortedMembers(fields),
    schedule: withSortedMembers(schedule),
  }));
  return JSON.stringify({ ...body, nodes });
}

function withSortedMembers(value: unknown): unknown {
  if (!isDynamicRecord(value)) return value;
  const names = Object.keys(value).sort();
  return Object.fromEntries(names.map((name) => [name, withSortedMembers(value[name])]));
}

/** Sets fields of a node; those without a value go. */
export function withFields(
  draft: WorkflowDraft,
  nodeId: string,
  changes: NodeFieldChanges,
): WorkflowDraft {
  return withNode(draft, nodeId, (node) => {
    const fields = new Map(Object.entries(node.fields));
    for (const [name, value] of Object.entries(changes)) {
      if (value === undefined) fields.delete(name);
      else fields.set(name, value);
    }
    return { ...node, fields: Object.fromEntries(fields) };
  });
}

export function withSchedule(
  draft: WorkflowDraft,
  nodeId: string,
  schedule: WorkflowNode['schedule'],
): WorkflowDraft {
  return withNode(draft, nodeId, ({ schedule: _, ...node }) =>
    schedule ? { ...node, schedule } : node,
  );
}

function withNode(
  draft: WorkflowDraft,
  nodeId: string,
  change: (node: WorkflowNode) => WorkflowNode,
): WorkflowDraft {
  if (draft.mode === 'read-only') return draft;
  const nodes = draft.graph.nodes.map((node) => (node.id === nodeId ? change(node) : node));
  return { ...draft, graph: { ...draft.graph, nodes } };
}

export type ChangeOutline = (graph: WorkflowGraph, outline: WorkflowOutline) => OutlineEdit | null;

/** Changes the steps where the draft allows it; the same draft where nothing comes of it. */
export function withEdit(draft: WorkflowDraft, change: ChangeOutline): WorkflowDraft {
  const { graph, outline, mode } = draft;
  const edit = outline && mode === 'outline' ? change(graph, outline) : null;
  return edit ? { ...draft, ...edit } : draft;
}

/** A step with a new id. It gets its place on the canvas where it is inserted. */
export function newStep(kind: WorkflowNodeKind): WorkflowNode {
  return {
    id: `${kind}-${random.uuid()}`,
    kind,
    at: { x: 0, y: 0 },
    fields: kind === 'output' ? { target: 'notify' } : {},
  };
}

/** Null for a second condition, and for one outside the main list. */
export function addStep(
  graph: WorkflowGraph,
  outline: WorkflowOutline,
  step: WorkflowNode,
  list: FlowList,
  index: number,
): OutlineEdit | null {
  if (step.kind !== 'condition') return insertStep(graph, outline, list, index, step);
  if (list !== 'main' || hasCondition(graph)) return null;
  return insertCondition(graph, outline, index, step);
}

/** Puts a copy right behind a step of the flow. */
export function duplicateStep(
  graph: WorkflowGraph,
  outline: WorkflowOutline,
  nodeId: string,
): OutlineEdit | null {
  const node = graph.nodes.find(({ id }) => id === nodeId);
  const list = outlineListOf(outline, nodeId);
  if (!node || list === null || list === 'loose') return null;
  const { fields, size } = node;
  const copy = { ...newStep(node.kind), fields, ...(size && { size }) };
  return insertStep(graph, outline, list, outline[list].indexOf(nodeId) + 1, copy);
}
