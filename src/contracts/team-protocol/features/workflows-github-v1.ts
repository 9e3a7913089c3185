/**
 * Names the capability for GitHub workflows and its four routes, whose paths stay literal types
 * through as const.
 */
export const WORKFLOWS_GITHUB_CAPABILITY = 'workflows-github-v1';

export const WORKFLOWS_GITHUB_ROUTES = {
  catalog: '/v1/workflows/github/catalog',
  options: '/v1/workflows/github/options',
  history: '/v1/workflows/github/history',
  runLastEvent: '/v1/workflows/github/run-last-event',
} as const;
