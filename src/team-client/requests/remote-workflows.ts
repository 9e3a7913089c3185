/*
 * Decodes what hosts answer about workflows, their runs, versions and GitHub deliveries, and
 * prepares a graph for sending. Small upgrades, each from unknown value to unknown value, are
 * combined to follow the shape of an answer, and `after` runs one of them ahead of the guarded
 * decoder. An upgrade does not throw on a wrong shape but passes it on, so that refusing is left
 * to the guard. Graphs take a path of their own, since unknown nodes and edges there affect each
 * other.
 */
import {
  isWorkflowGitHubCatalog,
  isWorkflowGitHubHistory,
  isWorkflowGitHubRepositoryOptions,
  WORKFLOW_GITHUB_DELIVERY_OUTCOMES,
  WORKFLOW_GITHUB_EVENTS,
  WORKFLOW_GITHUB_SKIP_REASONS,
} from '#/contracts/automation/workflow-github';
import {
  isWorkflowGraph,
  WORKFLOW_NODE_KINDS,
  WORKFLOW_OUTPUT_TARGETS,
  WORKFLOW_PORT_TYPES,
  WORKFLOW_TRIGGER_TYPES,
  type WorkflowGraph,
} from '#/contracts/automation/workflow-graph';
import {
  isWorkflowDetail,
  isWorkflowRunDetail,
  isWorkflowRunPage,
  isWorkflowSaveResult,
  isWorkflowStep,
  isWorkflowSummary,
  isWorkflowVersion,
  isWorkflowWebhookSecret,
  WORKFLOW_RUN_SOURCES,
  WORKFLOW_RUN_STATUSES,
  WORKFLOW_STEP_STATUSES,
  WORKFLOW_VERSION_KINDS,
} from '#/contracts/automation/workflow-runs';
import {
  type Decoder,
  guardedDecoder,
  guardedListDecoder,
} from '#/contracts/values/decoder-helpers';
import { copyMembers } from '#/contracts/values/record-guard';
import { isDynamicRecord, isOneOf, isString } from '#/contracts/values/value-guards';

// What hosts tell of their workflows. A newer host may use words that this app does not know: they are
// put into words that it knows, and only then is the answer checked. A missing word stays missing.

type Upgrade = (value: unknown) => unknown;

/**
 * Only text counts as unknown. Undefined, null or a number gives false and is left for the guard
 * to judge.
 */
const isUnknown = (words: readonly string[], value: unknown) =>
  isString(value) && !isOneOf(words, value);

/**
 * With the run statuses and `stopped`, the word `pondering` gives `stopped`, a known status stays,
 * and 5 stays 5.
 */
const wordOf =
  (words: readonly string[], instead: string | null): Upgrade =>
  (value) =>
    isUnknown(words, value) ? instead : value;

const eachOf =
  (upgrade: Upgrade): Upgrade =>
  (value) =>
    Array.isArray(value) ? value.map(upgrade) : value;

const membersOf =
  (upgrades: Readonly<Record<string, Upgrade>>): Upgrade =>
  (value) => {
    if (!isDynamicRecord(value)) return value;
    // Upgrades run only for members that the value has itself. Otherwise a missing member would be
    // added as undefined, or filled in by an upgrade that makes something of undefined.
    const members = Object.entries(upgrades).filter(([key]) => Object.hasOwn(value, key));
    return {
      ...value,
      ...Object.fromEntries(members.map(([key, upgrade]) => [key, upgrade(value[key])])),
    };
  };

/**
 * Used both for a run and for the last run in a summary, so the two show an unknown status alike.
 */
const runStatus = wordOf(WORKFLOW_RUN_STATUSES, 'stopped');

const summary = membersOf({ lastRun: membersOf({ status: runStatus }) });
const run = membersOf({ source: wordOf(WORKFLOW_RUN_SOURCES, 'manual'), status: runStatus });
const step = membersOf({ status: wordOf(WORKFLOW_STEP_STATUSES, 'stopped') });
const runDetail = membersOf({ run, steps: eachOf(step) });
/**
 * Each entry of `runs` has the shape of a run detail, with its own run and steps, while
 * `soloSteps` holds bare steps.
 */
const runPage = membersOf({ runs: eachOf(runDetail), soloSteps: eachOf(step) });
const version = membersOf({ kind: wordOf(WORKFLOW_VERSION_KINDS, 'auto') });
const triggers = eachOf(membersOf({ type: wordOf(WORKFLOW_TRIGGER_TYPES, 'manual') }));

/** Triggers and outputs keep what this app does not know of them, as the host goes on using it. */
function hasUnknownField(node: unknown): boolean {
  if (!isDynamicRecord(node) || !isDynamicRecord(node.fields)) return false;
  const { kind, fields } = node;
  // A trigger whose field says `moon` counts, but one without that field does not. The node is
  // only reported here, not changed.
  return (
    (kind === 'trigger' && isUnknown(WORKFLOW_TRIGGER_TYPES, fields.trigger)) ||
    (kind === 'output' && isUnknown(WORKFLOW_OUTPUT_TARGETS, fields.target))
  );
}

/** A node of an unknown kind becomes a note, to which no edge can lead. */
function knownGraph(graph: unknown): { graph: unknown; isComplete: boolean } {
  // What is no graph goes back untouched and counts as complete: the guard has to refuse it, and a
  // newer app is not the matter.
  if (!isDynamicRecord(graph) || !Array.isArray(graph.nodes) || !Array.isArray(graph.edges)) {
    return { graph, isComplete: true };
  }
  // Holds the ids of the nodes converted below, not those of notes that the host sent as notes. It
  // has to be filled before the edges are filtered.
  const notes = new Set<unknown>();
  const nodes = graph.nodes.map((node: unknown) => {
    if (!isDynamicRecord(node) || !isUnknown(WORKFLOW_NODE_KINDS, node.kind)) return node;
    notes.add(node.id);
    // The schedule is taken out, while id, place and fields stay, so the note still shows where
    // the node was and what it held.
    const { schedule: _, ...others } = node;
    return { ...others, kind: 'note', locked: true };
  });
  // An edge goes if its type is unknown or if either end was converted. One that is no record is
  // kept, so that the guard sees it.
  const edges = graph.edges.filter(
    (edge: unknown) =>
      !isDynamicRecord(edge) ||
      !(isUnknown(WORKFLOW_PORT_TYPES, edge.type) || notes.has(edge.from) || notes.has(edge.to)),
  );
  // Three things make a graph incomplete: a converted node, a dropped edge, or a trigger or output
  // with an unknown field. For one dream node without edges, the first alone gives false.
  const isComplete =
    notes.size === 0 && edges.length === graph.edges.length && !graph.nodes.some(hasUnknownField);
  return { graph: { ...graph, nodes, edges }, isComplete };
}

function detail(value: unknown): unknown {
  // The graph is left out of this step because its upgrade also tells whether anything was lost,
  // which an `Upgrade` cannot pass on.
  const upgraded = membersOf({ summary, triggers })(value);
  if (!isDynamicRecord(upgraded)) return upgraded;
  const { graph, isComplete } = knownGraph(upgraded.graph);
  // Saving what is shown would lose the rest.
  return { ...upgraded, graph, ...(!isComplete && { needsNewerApp: true }) };
}

function deliveries(value: unknown): unknown {
  if (!Array.isArray(value)) return value;
  // A delivery that is no record passes the filter, so a malformed entry is not silently dropped
  // but reaches the guard.
  const isKnown = (delivery: unknown) =>
    !isDynamicRecord(delivery) || !isUnknown(WORKFLOW_GITHUB_EVENTS, delivery.event);
  // An event has no word to stand in for it, so its delivery was removed above. An outcome falls
  // back to a word, a reason to null.
  return value.filter(isKnown).map(
    membersOf({
      outcome: wordOf(WORKFLOW_GITHUB_DELIVERY_OUTCOMES, 'skipped'),
      reason: wordOf(WORKFLOW_GITHUB_SKIP_REASONS, null),
    }),
  );
}

/**
 * The order matters: with the guard first, an answer holding a single new word would be refused as
 * a whole.
 */
const after =
  <Value>(upgrade: Upgrade, decode: Decoder<Value>): Decoder<Value> =>
  (value) =>
    decode(upgrade(value));

/** The answer's only member is what is wanted. */
const memberOf =
  (key: string, upgrade: Upgrade): Upgrade =>
  (value) =>
    isDynamicRecord(value) ? upgrade(value[key]) : undefined;

export const decodeRemoteWorkflowSummary = after(
  summary,
  guardedDecoder(isWorkflowSummary, 'remote workflow'),
);
export const decodeRemoteWorkflowDetail = after(
  detail,
  guardedDecoder(isWorkflowDetail, 'remote workflow'),
);
/**
 * The decoder yields the list itself, without the object around it. An answer that is no record
 * becomes undefined before the check.
 */
export const decodeRemoteWorkflowList = after(
  memberOf('workflows', eachOf(summary)),
  guardedListDecoder(isWorkflowSummary, 'remote workflow list'),
);
/**
 * A save can answer with a conflict, which holds a whole workflow detail and so gets the same
 * graph handling and the same mark. Without a conflict no such member is added.
 */
export const decodeRemoteWorkflowSaveResult = after(
  membersOf({ conflict: detail }),
  guardedDecoder(isWorkflowSaveResult, 'remote workflow save result'),
);
export const decodeRemoteWorkflowRunDetail = after(
  runDetail,
  guardedDecoder(isWorkflowRunDetail, 'remote workflow run'),
);
export const decodeRemoteWorkflowRunPage = after(
  runPage,
  guardedDecoder(isWorkflowRunPage, 'remote workflow runs'),
);
export const decodeRemoteWorkflowStep = after(
  step,
  guardedDecoder(isWorkflowStep, 'remote workflow step'),
);
/**
 * No upgrade runs ahead of this guard, nor ahead of those for the GitHub catalog and options:
 * their answers are checked as they come.
 */
export const decodeRemoteWorkflowSecret = guardedDecoder(
  isWorkflowWebhookSecret,
  'remote workflow webhook secret',
);
export const decodeRemoteWorkflowVersions = after(
  memberOf('versions', eachOf(version)),
  guardedListDecoder(isWorkflowVersion, 'remote workflow versions'),
);
/**
 * Only the graph is handed on. Whether it was complete is not part of this result.
 */
export const decodeRemoteWorkflowVersionGraph = after(
  memberOf('graph', (graph) => knownGraph(graph).graph),
  guardedDecoder(isWorkflowGraph, 'remote workflow version'),
);
export const decodeRemoteWorkflowGitHubHistory = after(
  membersOf({ deliveries }),
  guardedDecoder(isWorkflowGitHubHistory, 'remote workflow GitHub history'),
);
export const decodeRemoteWorkflowGitHubCatalog = guardedDecoder(
  isWorkflowGitHubCatalog,
  'remote workflow GitHub catalog',
);
export const decodeRemoteWorkflowGitHubOptions = guardedDecoder(
  isWorkflowGitHubRepositoryOptions,
  'remote workflow GitHub options',
);

/** A graph as a host takes it: without what its editor keeps beside. */
export function workflowGraphBody({ nodes, edges, strokes }: WorkflowGraph): WorkflowGraph {
  // Points are rebuilt with x and y alone, for node positions as well as strokes. The same holds
  // for the lists of names below: a new member of a node, edge or stroke is not sent until it is
  // named there.
  const pointOf = ({ x, y }: { x: number; y: number }) => ({ x, y });
  return {
    nodes: nodes.map((node) => ({
      ...copyMembers(node, ['id', 'kind', 'locked', 'schedule']),
      at: pointOf(node.at),
      fields: { ...node.fields },
      ...(node.size && { size: copyMembers(node.size, ['width', 'height', 'font']) }),
    })),
    edges: edges.map((edge) => copyMembers(edge, ['id', 'from', 'to', 'type', 'branch'])),
    strokes: strokes.map((stroke) => ({
      ...copyMembers(stroke, ['id', 'brush', 'color', 'width']),
      points: stroke.points.map(pointOf),
    })),
  };
}
