/**
 * Holds the workflow contract: its capability name, the paths for editing graphs, keeping versions
 * and controlling runs, and the limits on step texts and steps.
 */
export const WORKFLOWS_CAPABILITY = 'workflows-v1';

/**
 * Keys are in camel case but paths in kebab case, so saveGraph stands for
 * '/v1/workflows/save-graph'.
 */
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
export const WORKFLOW_RUN_STEP_LIMIT = 2000;
