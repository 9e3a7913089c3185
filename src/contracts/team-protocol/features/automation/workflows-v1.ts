/*
 * Defines the routes of the workflows feature and the codecs that check and copy what crosses
 * them. Small checks for text, numbers and ids are combined into nodes, edges and strokes, these
 * into a graph, and the graph into details, versions and save results; steps and runs are built up
 * in the same way. The map at the end pairs each path with its request and answer codecs. Because
 * these are constants made while the module loads, a part must stand above whatever uses it.
 */
import { isRoutineDate } from '../../../automation/routine-schedule';
import {
  isWorkflowCoordinate,
  isWorkflowFieldValue,
  isWorkflowSize,
  WORKFLOW_BRANCHES,
  type WorkflowEdge,
  type WorkflowNode,
  type WorkflowStroke,
} from '../../../automation/workflow-graph';
import type {
  WorkflowDetail,
  WorkflowRun,
  WorkflowStep,
  WorkflowSummary,
} from '../../../automation/workflow-runs';
import { INPUT_LIMITS } from '../../../values/input-limits';
import {
  filledTextUpTo,
  integerFrom,
  isAnything,
  mapOf,
  nonEmptyTextUpTo,
  textMatching,
} from '../../../values/record-guard';
import { isBoolean, isDynamicRecord, isIdentifier } from '../../../values/value-guards';
import { eventDecoder } from '../codec-combinators';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  count,
  empty,
  fields,
  guarded,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
} from '../route-codecs';
import { routineSchedule, routineTime } from './events-v1';

export const WORKFLOWS_CAPABILITY = 'workflows-v1';

export const WORKFLOWS_ROUTES = {
  list: '/v1/workflows/list',
  get: '/v1/workflows/get',
  create: '/v1/workflows/create',
  rename: '/v1/workflows/rename',
  delete: '/v1/workflows/delete',
  saveGraph: '/v1/workflows/save-graph',
  versions: '/v1/workflows/versions',
  versionGraph: '/v1/workflows/version-graph',
  restoreVersion: '/v1/workflows/restore-version',
  startRun: '/v1/workflows/start-run',
  runStep: '/v1/workflows/run-step',
  stopStep: '/v1/workflows/stop-step',
  stopRun: '/v1/workflows/stop-run',
  retryStep: '/v1/workflows/retry-step',
  decide: '/v1/workflows/decide',
  runs: '/v1/workflows/runs',
  run: '/v1/workflows/run',
  rotateWebhookSecret: '/v1/workflows/rotate-webhook-secret',
} as const;

/** The longest output of a step, and the longest error of a step or run. */
export const WORKFLOW_STEP_TEXT_LIMIT = 32_000;
/**
 * Bounds the steps of one run in a run detail, and so also in each run of a page.
 */
export const WORKFLOW_RUN_STEP_LIMIT = 2000;

const NUMBER = 'workflow number';
/**
 * A lowercase letter, then up to 31 lowercase letters, digits or hyphens. "from-newer-host-7"
 * passes; "Agent" and "3d" do not.
 */
const TOKEN = /^[a-z][a-z0-9-]{0,31}$/;

/** A moment as the host wrote it. */
export const workflowMoment = string(64);

const longText = string(WORKFLOW_STEP_TEXT_LIMIT);
/**
 * Text of nothing but white space, such as " \n", is refused, but spaces around a real title are
 * kept as they are.
 */
const title = guarded(filledTextUpTo(INPUT_LIMITS.workflowTitle), 'workflow title');

/** One of a set that may grow: what this client does not know is sorted out behind the codecs. */
const token = guarded(textMatching(TOKEN), 'workflow value');

const coordinate = guarded(isWorkflowCoordinate, NUMBER);
const extent = guarded(isWorkflowSize, NUMBER);
/**
 * For things counted from one, such as run numbers and attempts; zero is refused.
 */
const ordinal = guarded(integerFrom(1), NUMBER);
const point = fields({ x: coordinate, y: coordinate });

/**
 * Looks at the names and at how many there are, and lets any value through. The values are checked
 * apart from this, which gives them their own message.
 */
const hasFieldNames = mapOf(nonEmptyTextUpTo(64), isAnything, INPUT_LIMITS.workflowNodeFields);

/**
 * Checks the names first, then the values, so { a: null } with a name of 65 characters beside it
 * is reported as "fields", not "field". The result is a new object with the same values.
 */
function nodeFields(value: unknown): Record<string, unknown> {
  if (!hasFieldNames(value)) throw new Error('Invalid workflow fields.');
  // One bad value refuses the whole node; nothing is left out silently.
  if (!Object.values(value).every(isWorkflowFieldValue)) throw new Error('Invalid workflow field.');
  // Made from entries, since assigning a key named "__proto__" would lose it.
  return Object.fromEntries(Object.entries(value));
}

/**
 * The date has to be a real day: "2028-02-29" passes, "2027-02-29" does not.
 */
const onceSchedule = fields({
  kind: oneOf('once'),
  date: guarded(isRoutineDate, 'workflow schedule'),
  time: routineTime,
});

/** Unlike an event routine, a workflow can also run once. */
function nodeSchedule(value: unknown): unknown {
  // Only the kind "once" is decided here. Whatever else comes in, even a value that is no record,
  // goes on to routineSchedule, which judges it.
  return isDynamicRecord(value) && value.kind === 'once'
    ? onceSchedule(value)
    : routineSchedule(value);
}

/**
 * The first record holds the required keys, the second the optional ones, and the names given to
 * CodecsOf exempt those optional keys from the comparison with WorkflowNode. In a size each
 * measure is optional as well, so {} passes, yet a font of 0 is refused.
 */
const node = fields(
  { id: identifier, kind: token, at: point, fields: nodeFields } satisfies CodecsOf<
    WorkflowNode,
    'size' | 'locked' | 'schedule'
  >,
  {
    size: fields({}, { width: extent, height: extent, font: extent }),
    locked: boolean,
    schedule: nodeSchedule,
  },
);

/**
 * The ends are checked as ids alone. That "from" and "to" name nodes of the same graph is not
 * looked at here.
 */
const edge = fields(
  { id: identifier, from: identifier, to: identifier, type: token } satisfies CodecsOf<
    WorkflowEdge,
    'branch'
  >,
  { branch: oneOf(...WORKFLOW_BRANCHES) },
);

/**
 * Brush and colour need only have the form of an identifier, so "pen" and "red" pass without being
 * looked up in a list.
 */
const stroke = fields({
  id: identifier,
  brush: identifier,
  color: identifier,
  width: extent,
  points: list(point, INPUT_LIMITS.workflowStrokePoints),
} satisfies CodecsOf<WorkflowStroke>);

/**
 * The three keys are required, so an empty drawing is sent as three empty lists.
 */
const graph = fields({
  nodes: list(node, INPUT_LIMITS.workflowNodes),
  edges: list(edge, INPUT_LIMITS.workflowEdges),
  strokes: list(stroke, INPUT_LIMITS.workflowStrokes),
});

const summary = fields({
  id: identifier,
  title,
  steps: count,
  updatedAt: workflowMoment,
  lastRun: nullable(fields({ status: token, at: workflowMoment })),
} satisfies CodecsOf<WorkflowSummary>);

/**
 * Both nullable keys must be present: a schedule trigger sends webhookUrl as null instead of
 * leaving it out.
 */
const triggerState = fields({
  nodeId: identifier,
  type: token,
  nextDueAt: nullable(workflowMoment),
  webhookUrl: nullable(string(2048)),
});

/**
 * "needsNewerApp" belongs to the type but has no codec here. A host that sent it would see it
 * dropped, as other unknown keys are.
 */
const detail = fields({
  summary,
  graph,
  revision: count,
  triggers: list(triggerState, INPUT_LIMITS.workflowNodes),
} satisfies CodecsOf<WorkflowDetail, 'needsNewerApp'>);

const version = fields({ id: identifier, at: workflowMoment, kind: token, revision: count });

/**
 * Source and status are open tokens, so a run in a state unknown here can still be decoded. Code
 * that reads them must be ready for other values.
 */
const run = fields({
  id: identifier,
  workflowId: identifier,
  number: ordinal,
  triggerNodeId: nullable(identifier),
  source: token,
  status: token,
  error: nullable(longText),
  startedAt: workflowMoment,
  endedAt: nullable(workflowMoment),
} satisfies CodecsOf<WorkflowRun>);

/**
 * A null runId marks a step run on its own, outside a run. The branch is held to the fixed list,
 * unlike the status, so a new branch name would refuse the step.
 */
const step = fields({
  id: identifier,
  workflowId: identifier,
  runId: nullable(identifier),
  nodeId: identifier,
  attempt: ordinal,
  agentId: nullable(identifier),
  status: token,
  output: nullable(longText),
  branch: nullable(oneOf(...WORKFLOW_BRANCHES)),
  error: nullable(longText),
  startedAt: nullable(workflowMoment),
  endedAt: nullable(workflowMoment),
} satisfies CodecsOf<WorkflowStep>);

const runDetail = fields({ run, steps: list(step, WORKFLOW_RUN_STEP_LIMIT) });

/**
 * nextBefore has the same form as "before" in the request for runs; null leaves no moment to
 * continue from.
 */
const runPage = fields({
  runs: list(runDetail, INPUT_LIMITS.workflowRunsPage),
  soloSteps: list(step, 50),
  nextBefore: nullable(workflowMoment),
});

const saved = fields({ ok: boolean, revision: count });
const conflicting = fields({ ok: boolean, conflict: detail });

/**
 * Picks the codec by "ok" before it looks at the rest. { ok: true, revision: 3, conflict: ... }
 * becomes { ok: true, revision: 3 }, while ok false demands a full detail under "conflict" so the
 * caller has the other state at hand.
 */
function saveResult(value: unknown): unknown {
  const ok = isDynamicRecord(value) ? value.ok : undefined;
  // A value that is no record has left "ok" undefined, so it ends here too, with the same message
  // as a record whose "ok" is missing.
  if (!isBoolean(ok)) throw new Error('Invalid workflow save result.');
  return ok ? saved(value) : conflicting(value);
}

/**
 * These are plain records of codecs, not codecs yet, so that routes can spread them together. Each
 * has to go through fields before it can decode.
 */
const WORKFLOW = { workflowId: identifier };
const REQUEST = { requestId: identifier };
const STEP = { stepId: identifier };
const VERSION = { ...WORKFLOW, versionId: identifier };
const NODE = { ...WORKFLOW, nodeId: identifier };
const RUN = { runId: identifier };

const workflowRequest = fields(WORKFLOW);
/**
 * Shared by the run of one step and, in the GitHub routes, by the run of the last event. A change
 * to it changes both.
 */
export const workflowNodeRequest = fields({ ...NODE, ...REQUEST });

/**
 * Optional keys sit in the second record given to fields: a workflow may be created without a
 * graph, a run started without fromNodeId, and a page asked for without "before". Saving a graph
 * needs baseRevision, and its answer is the one that can report a conflict.
 */
export const WORKFLOWS_CODECS: RouteCodecs = new Map([
  [WORKFLOWS_ROUTES.list, adminRoute(empty, fields({ workflows: list(summary, 10_000) }))],
  [WORKFLOWS_ROUTES.get, adminRoute(workflowRequest, detail)],
  [WORKFLOWS_ROUTES.create, adminRoute(fields({ title }, { graph }), detail)],
  [WORKFLOWS_ROUTES.rename, adminRoute(fields({ ...WORKFLOW, title }), summary)],
  [WORKFLOWS_ROUTES.delete, adminRoute(workflowRequest, empty)],
  [
    WORKFLOWS_ROUTES.saveGraph,
    adminRoute(fields({ ...WORKFLOW, baseRevision: count, graph }), saveResult),
  ],
  [
    WORKFLOWS_ROUTES.versions,
    adminRoute(workflowRequest, fields({ versions: list(version, 100) })),
  ],
  [WORKFLOWS_ROUTES.versionGraph, adminRoute(fields(VERSION), fields({ graph }))],
  [WORKFLOWS_ROUTES.restoreVersion, adminRoute(fields(VERSION), detail)],
  [
    WORKFLOWS_ROUTES.startRun,
    adminRoute(fields({ ...WORKFLOW, ...REQUEST }, { fromNodeId: identifier }), runDetail),
  ],
  [WORKFLOWS_ROUTES.runStep, adminRoute(workflowNodeRequest, step)],
  [WORKFLOWS_ROUTES.stopStep, adminRoute(fields(STEP), empty)],
  [WORKFLOWS_ROUTES.stopRun, adminRoute(fields(RUN), empty)],
  [WORKFLOWS_ROUTES.retryStep, adminRoute(fields({ ...STEP, ...REQUEST }), step)],
  [WORKFLOWS_ROUTES.decide, adminRoute(fields({ ...STEP, approved: boolean }), empty)],
  [
    WORKFLOWS_ROUTES.runs,
    adminRoute(
      fields(
        {
          ...WORKFLOW,
          limit: guarded(integerFrom(1, INPUT_LIMITS.workflowRunsPage), NUMBER),
        },
        { before: workflowMoment },
      ),
      runPage,
    ),
  ],
  [WORKFLOWS_ROUTES.run, adminRoute(fields(RUN), runDetail)],
  [
    WORKFLOWS_ROUTES.rotateWebhookSecret,
    adminRoute(
      fields(NODE),
      fields({ secret: guarded(nonEmptyTextUpTo(128), 'workflow webhook secret') }),
    ),
  ],
]);

/**
 * Carries the id alone, so a receiver has to fetch the workflow to learn what changed. An event of
 * another type gives null; a bad id throws "Invalid workflows event."
 */
export const workflowsEvent = eventDecoder(
  'workflows-changed',
  fields({ workflowId: guarded(isIdentifier, 'workflows event') }),
);
