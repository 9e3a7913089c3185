/*
 * Answers what a workflow can use from GitHub with fixed samples, while the history of events and
 * running the last one again go to the host's state.
 */
import type {
  WorkflowGitHubLastEventInput,
  WorkflowGitHubRepositoryInput,
} from '#/contracts/automation/workflow-github';
import {
  WORKFLOWS_GITHUB_CAPABILITY,
  WORKFLOWS_GITHUB_ROUTES,
} from '#/contracts/team-protocol/features/automation/workflows-github-v1';
import { type Call, feature } from '../../feature';
import { existing } from '../../refusal';
import { CATALOG, OPTIONS } from '../../sample/workflows/github';
import { GitHubEvents } from '../state/github-events';

export const workflowsGithub = feature({
  isNew: true,
  capabilities: [WORKFLOWS_GITHUB_CAPABILITY],
  posts: {
    [WORKFLOWS_GITHUB_ROUTES.catalog]: () => CATALOG,
    // The repository is looked up only to refuse one that isn't in the catalog. Any that is there
    // gets the same options.
    [WORKFLOWS_GITHUB_ROUTES.options]: ({ body }: Call<WorkflowGitHubRepositoryInput>) => {
      const repository = CATALOG.repositories.find(({ fullName }) => fullName === body.repository);
      existing(repository, 'The host does not reach this repository.');
      return OPTIONS;
    },
    [WORKFLOWS_GITHUB_ROUTES.history]: ({ state, body }: Call<{ workflowId: string }>) =>
      state.of(GitHubEvents).history(body.workflowId),
    // Passes the whole body on, and answers with whatever the state makes of the run.
    [WORKFLOWS_GITHUB_ROUTES.runLastEvent]: ({ state, body }: Call<WorkflowGitHubLastEventInput>) =>
      state.of(GitHubEvents).runLast(body),
  },
});
