/*
 * Describes the workflow data that a client and its host exchange, apart from the graph itself:
 * summaries, details, versions, runs with their steps, and the inputs of the requests. Each status
 * list yields both a union type and the check used in the guards. The guards nest as the data
 * does, from a page down to its runs and their steps, and a graph is handed to isWorkflowGraph
 * wherever one occurs. Guards built from other guards read them while the module loads, so the
 * order of the declarations matters. Saving relies on revisions: a client names the one it started
 * from and gets back either a new one or the current workflow.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  filledTextUpTo,
  integerFrom,
  isNullableIdentifier,
  isTrue,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord, isIdentifier, isString } from '../values/value-guards';
import {
  isWorkflowGraph,
  WORKFLOW_BRANCHES,
  WORKFLOW_TRIGGER_TYPES,
  type WorkflowBranch,
  type WorkflowGraph,
  type WorkflowTriggerType,
} from './workflow-graph';

export const WORKFLOW_RUN_STATUSES = [
  'running',
  'approval',
  'stopping',
  'done',
  'failed',
  'stopped',
] as const;
/**
 * Not interchangeable with the run statuses: "stopping" exists only for a run, "skipped" only for
 * a step.
 */
export const WORKFLOW_STEP_STATUSES = [
  'running',
  'approval',
  'done',
  'failed',
  'stopped',
  'skipped',
] as const;
/**
 * Differs from WORKFLOW_TRIGGER_TYPES, which also has "message"; a trigger type is therefore not
 * automatically a valid source.
 */
export const WORKFLOW_RUN_SOURCES = ['manual', 'schedule', 'webhook', 'github'] as const;
export const WORKFLOW_VERSION_KINDS = ['auto', 'restore', 'run'] as const;

/** How often a host keeps a version while a workflow is edited, and how many it keeps. */
export const WORKFLOW_AUTO_VERSION_INTERVAL_MS = 5 * 60 * 1000;
export const WORKFLOW_MAX_VERSIONS = 50;

/**
 * Applies to `before` in a request. A page's `nextBefore` is checked merely as a string or null,
 * so a host has to keep its cursors within this length for them to be accepted when sent back.
 */
const MAX_CURSOR_LENGTH = 64;

export type WorkflowRunStatus = (typeof WORKFLOW_RUN_STATUSES)[number];
export type WorkflowStepStatus = (typeof WORKFLOW_STEP_STATUSES)[number];
export type WorkflowRunSource = (typeof WORKFLOW_RUN_SOURCES)[number];
export type WorkflowVersionKind = (typeof WORKFLOW_VERSION_KINDS)[number];

export type WorkflowSummary = {
  id: string;
  title: string;
  steps: number;
  updatedAt: string;
  /**
   * Null for a workflow that never ran. The key itself must be present.
   */
  lastRun: { status: WorkflowRunStatus; at: string } | null;
};

export type WorkflowTriggerState = {
  nodeId: string;
  type: WorkflowTriggerType;
  nextDueAt: string | null;
  webhookUrl: string | null;
};

export type WorkflowDetail = {
  summary: WorkflowSummary;
  graph: WorkflowGraph;
  /** The base of the next save. */
  revision: number;
  triggers: WorkflowTriggerState[];
  /** The graph holds things that this client does not know, so it can only be looked at. */
  needsNewerApp?: true;
};

/** A save fails when someone else saved since; the host then answers with its current workflow. */
export type WorkflowSaveResult =
  { ok: true; revision: number } | { ok: false; conflict: WorkflowDetail };

export type WorkflowVersion = {
  id: string;
  at: string;
  kind: WorkflowVersionKind;
  revision: number;
};

export type WorkflowRun = {
  id: string;
  workflowId: string;
  /** Counts the workflow's runs from 1. */
  number: number;
  triggerNodeId: string | null;
  source: WorkflowRunSource;
  status: WorkflowRunStatus;
  error: string | null;
  startedAt: string;
  endedAt: string | null;
};

/** One execution of one node. A retry is a further attempt. */
export type WorkflowStep = {
  id: string;
  workflowId: string;
  /**
   * Null for a step that was run on its own and so belongs to no run.
   */
  runId: string | null;
  nodeId: string;
  attempt: number;
  agentId: string | null;
  status: WorkflowStepStatus;
  output: string | null;
  /** The branch that a condition took. */
  branch: WorkflowBranch | null;
  error: string | null;
  startedAt: string | null;
  endedAt: string | null;
};

export type WorkflowRunDetail = { run: WorkflowRun; steps: WorkflowStep[] };

export type WorkflowRunPage = {
  runs: WorkflowRunDetail[];
  /** Steps that were run on their own. */
  soloSteps: WorkflowStep[];
  /** What to send as `before` for the next older page. */
  nextBefore: string | null;
};

export type WorkflowWebhookSecret = { secret: string };

export type CreateWorkflowInput = { title: string; graph?: WorkflowGraph };
export type RenameWorkflowInput = { workflowId: string; title: string };
export type SaveWorkflowGraphInput = {
  workflowId: string;
  /**
   * The `revision` of the detail that the client edited. After a conflict, the next attempt has to
   * take its base from the returned workflow; sending the old number again would refer to the same
   * outdated state.
   */
  baseRevision: number;
  graph: WorkflowGraph;
};
export type WorkflowVersionInput = { workflowId: string; versionId: string };
export type StartWorkflowRunInput = { workflowId: string; requestId: string; fromNodeId?: string };
export type RunWorkflowStepInput = { workflowId: string; nodeId: string; requestId: string };
export type RetryWorkflowStepInput = { stepId: string; requestId: string };
export type DecideWorkflowStepInput = { stepId: string; approved: boolean };
export type WorkflowRunsInput = { workflowId: string; before?: string; limit: number };
export type WorkflowTriggerInput = { workflowId: string; nodeId: string };

/**
 * Zero is valid: a workflow can have no steps and its revision can be 0. Fractions such as 1.5 are
 * refused.
 */
const isCount = integerFrom(0);
/**
 * A title of nothing but blanks is refused, not just an empty one.
 */
const isTitle = filledTextUpTo(INPUT_LIMITS.workflowTitle);
const isNullableString = nullableOf(isString);

export const isWorkflowSummary = recordGuard<WorkflowSummary>({
  id: isIdentifier,
  title: isTitle,
  steps: isCount,
  updatedAt: isString,
  lastRun: nullableOf(
    recordGuard<NonNullable<WorkflowSummary['lastRun']>>({
      status: anyOf(WORKFLOW_RUN_STATUSES),
      at: isString,
    }),
  ),
});

/**
 * `needsNewerApp` is either true or left out; false is refused, so testing for its presence is
 * enough. The flag does not relax anything else: the graph has to pass isWorkflowGraph either way.
 */
export const isWorkflowDetail = recordGuard<WorkflowDetail>(
  {
    summary: isWorkflowSummary,
    graph: isWorkflowGraph,
    revision: isCount,
    triggers: listOf(
      recordGuard<WorkflowTriggerState>({
        nodeId: isIdentifier,
        type: anyOf(WORKFLOW_TRIGGER_TYPES),
        nextDueAt: isNullableString,
        webhookUrl: isNullableString,
      }),
    ),
  },
  { needsNewerApp: isTrue },
);

/**
 * The two shapes share only `ok`, so it is read first and decides which other field is checked.
 * The comparison is strict: "true" as text matches neither shape. `{ ok: false }` alone fails as
 * well, because a refused save must bring the current workflow with it.
 */
export function isWorkflowSaveResult(value: unknown): value is WorkflowSaveResult {
  if (!isDynamicRecord(value)) return false;
  if (value.ok === true) return isCount(value.revision);
  return value.ok === false && isWorkflowDetail(value.conflict);
}

export const isWorkflowVersion = recordGuard<WorkflowVersion>({
  id: isIdentifier,
  at: isString,
  kind: anyOf(WORKFLOW_VERSION_KINDS),
  revision: isCount,
});

/**
 * Fields are checked one by one and not against each other: a run with the status "done" and an
 * `endedAt` of null passes. Times are taken as plain strings and are not parsed here.
 */
export const isWorkflowRun = recordGuard<WorkflowRun>({
  id: isIdentifier,
  workflowId: isIdentifier,
  number: integerFrom(1),
  triggerNodeId: isNullableIdentifier,
  source: anyOf(WORKFLOW_RUN_SOURCES),
  status: anyOf(WORKFLOW_RUN_STATUSES),
  error: isNullableString,
  startedAt: isString,
  endedAt: isNullableString,
});

/**
 * `branch` is null for a step that took no branch, and the guard does not relate it to the status
 * or the output. Attempts count from 1, unlike revisions.
 */
export const isWorkflowStep = recordGuard<WorkflowStep>({
  id: isIdentifier,
  workflowId: isIdentifier,
  runId: isNullableIdentifier,
  nodeId: isIdentifier,
  attempt: integerFrom(1),
  agentId: isNullableIdentifier,
  status: anyOf(WORKFLOW_STEP_STATUSES),
  output: isNullableString,
  branch: nullableOf(anyOf(WORKFLOW_BRANCHES)),
  error: isNullableString,
  startedAt: isNullableString,
  endedAt: isNullableString,
});

/**
 * Does not compare the `runId` of the steps with the id of the run; putting the right steps under
 * a run is up to whoever builds the record.
 */
export const isWorkflowRunDetail = recordGuard<WorkflowRunDetail>({
  run: isWorkflowRun,
  steps: listOf(isWorkflowStep),
});

export const isWorkflowRunPage = recordGuard<WorkflowRunPage>({
  runs: listOf(isWorkflowRunDetail),
  soloSteps: listOf(isWorkflowStep),
  nextBefore: isNullableString,
});

export const isWorkflowWebhookSecret = recordGuard<WorkflowWebhookSecret>({
  secret: nonEmptyTextUpTo(INPUT_LIMITS.identifier),
});

/**
 * A title is enough. A graph that is sent along must pass in full, or the whole input is refused.
 */
export const isCreateWorkflowInput = recordGuard<CreateWorkflowInput>(
  { title: isTitle },
  { graph: isWorkflowGraph },
);

export const isRenameWorkflowInput = recordGuard<RenameWorkflowInput>({
  workflowId: isIdentifier,
  title: isTitle,
});

/**
 * Takes the whole graph, not a list of changes. As isWorkflowGraph lets problems and loops
 * through, a half-finished drawing, such as a condition whose edge has no answer yet, still passes
 * this check.
 */
export const isSaveWorkflowGraphInput = recordGuard<SaveWorkflowGraphInput>({
  workflowId: isIdentifier,
  baseRevision: isCount,
  graph: isWorkflowGraph,
});

export const isWorkflowVersionInput = recordGuard<WorkflowVersionInput>({
  workflowId: isIdentifier,
  versionId: isIdentifier,
});

/**
 * Checks the form of `fromNodeId` alone; whether the workflow has such a node cannot be seen from
 * this input.
 */
export const isStartWorkflowRunInput = recordGuard<StartWorkflowRunInput>(
  { workflowId: isIdentifier, requestId: isIdentifier },
  { fromNodeId: isIdentifier },
);

export const isRunWorkflowStepInput = recordGuard<RunWorkflowStepInput>({
  workflowId: isIdentifier,
  nodeId: isIdentifier,
  requestId: isIdentifier,
});

export const isRetryWorkflowStepInput = recordGuard<RetryWorkflowStepInput>({
  stepId: isIdentifier,
  requestId: isIdentifier,
});

/**
 * A refusal must be sent as an explicit false; leaving `approved` out is not a decision and fails.
 */
export const isDecideWorkflowStepInput = recordGuard<DecideWorkflowStepInput>({
  stepId: isIdentifier,
  approved: isBoolean,
});

/**
 * The first page is asked for by leaving `before` out. An empty string is refused, and so is null,
 * so a `nextBefore` of null must not be passed on as it is. A limit of 0 fails, as does one above
 * the page limit.
 */
export const isWorkflowRunsInput = recordGuard<WorkflowRunsInput>(
  { workflowId: isIdentifier, limit: integerFrom(1, INPUT_LIMITS.workflowRunsPage) },
  { before: nonEmptyTextUpTo(MAX_CURSOR_LENGTH) },
);

export const isWorkflowTriggerInput = recordGuard<WorkflowTriggerInput>({
  workflowId: isIdentifier,
  nodeId: isIdentifier,
});
