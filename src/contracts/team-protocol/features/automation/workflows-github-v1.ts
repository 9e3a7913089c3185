/*
 * Builds the request and answer codecs of four GitHub routes for workflows, in a map keyed by
 * path. Small value checks are combined into items and deliveries, then into whole answers, and
 * the map joins those to their routes. The route that runs the last event takes both its bodies
 * from workflows-v1, so loading this module needs the start-run codec to be in that map already.
 */
import {
  isGitHubLabelColor,
  WORKFLOW_GITHUB_OPTION_LIMIT,
  type WorkflowGitHubDelivery,
} from '../../../automation/workflow-github';
import { integerFrom, textMatching } from '../../../values/record-guard';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  empty,
  fields,
  guarded,
  identifier,
  list,
  nullable,
  type RouteCodecs,
  string,
} from '../route-codecs';
import {
  WORKFLOWS_CODECS,
  WORKFLOWS_ROUTES,
  workflowMoment,
  workflowNodeRequest,
} from './workflows-v1';

export const WORKFLOWS_GITHUB_CAPABILITY = 'workflows-github-v1';

export const WORKFLOWS_GITHUB_ROUTES = {
  catalog: '/v1/workflows/github/catalog',
  options: '/v1/workflows/github/options',
  history: '/v1/workflows/github/history',
  runLastEvent: '/v1/workflows/github/run-last-event',
} as const;

/**
 * One letter, then up to 31 letters, digits, dots or hyphens: "pr.merged" passes, "pr merged"
 * fails at the space. Capitals are allowed, unlike in the token of workflows-v1, since an event
 * can be "pr.reviewRequested".
 */
const TOKEN = /^[A-Za-z][A-Za-z0-9.-]{0,31}$/;

/** One of a set that may grow, such as "pr.merged". */
const token = guarded(textMatching(TOKEN), 'GitHub workflow value');
const color = guarded(isGitHubLabelColor, 'GitHub label colour');
const repository = string(140);

const item = fields({
  repository,
  number: guarded(integerFrom(1), 'GitHub item number'),
  pullRequest: boolean,
  title: string(1024),
});

/**
 * Event, outcome and reason are checked for their form alone, so a new value from the host still
 * gets through. The item and the run id may be null, but the keys belong to the record.
 */
const delivery = fields({
  id: identifier,
  nodeId: identifier,
  event: token,
  item: nullable(item),
  receivedAt: workflowMoment,
  outcome: token,
  reason: nullable(token),
  runId: nullable(identifier),
} satisfies CodecsOf<WorkflowGitHubDelivery>);

const catalog = fields({
  connected: boolean,
  repositories: list(
    fields({ fullName: repository, private: boolean, canWrite: boolean, events: boolean }),
    1000,
  ),
});

const options = fields({
  labels: list(fields({ name: string(100), color }), WORKFLOW_GITHUB_OPTION_LIMIT),
  people: list(string(39), WORKFLOW_GITHUB_OPTION_LIMIT),
});

const history = fields({
  deliveries: list(delivery, 2000),
  runs: list(fields({ runId: identifier, item }), 500),
});

// The last event starts a run, so its answer is that of any start.
const startRun = WORKFLOWS_CODECS.get(WORKFLOWS_ROUTES.startRun);
// Narrows the type for startRun.response below, and makes a missing codec fail at import instead
// of at the first call.
if (startRun === undefined) throw new Error('No workflows-v1 codec for the run start.');

export const WORKFLOWS_GITHUB_CODECS: RouteCodecs = new Map([
  [WORKFLOWS_GITHUB_ROUTES.catalog, adminRoute(empty, catalog)],
  [WORKFLOWS_GITHUB_ROUTES.options, adminRoute(fields({ repository }), options)],
  [WORKFLOWS_GITHUB_ROUTES.history, adminRoute(fields({ workflowId: identifier }), history)],
  [
    WORKFLOWS_GITHUB_ROUTES.runLastEvent,
    { request: workflowNodeRequest, response: startRun.response },
  ],
]);
