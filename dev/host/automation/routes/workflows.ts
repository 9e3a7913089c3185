/*
 * Maps the calls about workflows to one state object of the host, from editing the graph to
 * following its runs. A workflow, a run and a step each have their own id, and a call usually
 * carries just the one it acts on. Most handlers only unpack the body; a few shape the answer, or
 * look up the workflow first. The feature is marked as new, so older hosts don't offer it.
 */
import type {
  CreateWorkflowInput,
  DecideWorkflowStepInput,
  RenameWorkflowInput,
  RetryWorkflowStepInput,
  RunWorkflowStepInput,
  SaveWorkflowGraphInput,
  StartWorkflowRunInput,
  WorkflowRunsInput,
  WorkflowTriggerInput,
  WorkflowVersionInput,
} from '#/contracts/automation/workflow-runs';
import {
  WORKFLOWS_CAPABILITY,
  WORKFLOWS_ROUTES,
} from '#/contracts/team-protocol/features/automation/workflows-v1';
import { type Call, feature } from '../../feature';
import { Refusal } from '../../refusal';
import { newSecret } from '../state/routines';
import { Workflows } from '../state/workflows';

type OfWorkflow = Call<{ workflowId: string }>;
type OfRun = Call<{ runId: string }>;
type OfStep = Call<{ stepId: string }>;

export const workflows = feature({
  isNew: true,
  capabilities: [WORKFLOWS_CAPABILITY],
  posts: {
    // The list is wrapped in an object, while a single workflow is answered bare.
    [WORKFLOWS_ROUTES.list]: ({ state }) => ({ workflows: state.of(Workflows).summaries }),
    [WORKFLOWS_ROUTES.get]: ({ state, body }: OfWorkflow) =>
      state.of(Workflows).detail(body.workflowId),
    [WORKFLOWS_ROUTES.create]: ({ state, body }: Call<CreateWorkflowInput>) =>
      state.of(Workflows).create(body.title, body.graph),
    [WORKFLOWS_ROUTES.rename]: ({ state, body }: Call<RenameWorkflowInput>) =>
      state.of(Workflows).rename(body.workflowId, body.title),
    [WORKFLOWS_ROUTES.delete]: ({ state, body }: OfWorkflow) =>
      state.of(Workflows).remove(body.workflowId),
    [WORKFLOWS_ROUTES.saveGraph]: ({ state, body }: Call<SaveWorkflowGraphInput>) =>
      state.of(Workflows).save(body),

    [WORKFLOWS_ROUTES.versions]: ({ state, body }: OfWorkflow) => ({
      versions: state.of(Workflows).workflow(body.workflowId).versions,
    }),
    // The version is sought within its workflow, so both ids are needed, and only the graph is
    // sent.
    [WORKFLOWS_ROUTES.versionGraph]: ({ state, body }: Call<WorkflowVersionInput>) => ({
      graph: state.of(Workflows).workflow(body.workflowId).version(body.versionId).graph,
    }),
    [WORKFLOWS_ROUTES.restoreVersion]: ({ state, body }: Call<WorkflowVersionInput>) =>
      state.of(Workflows).restore(body.workflowId, body.versionId),

    [WORKFLOWS_ROUTES.startRun]: ({ state, body }: Call<StartWorkflowRunInput>) =>
      state.of(Workflows).start(body),
    [WORKFLOWS_ROUTES.stopRun]: ({ state, body }: OfRun) => state.of(Workflows).stop(body.runId),
    [WORKFLOWS_ROUTES.runs]: ({ state, body }: Call<WorkflowRunsInput>) => {
      // The workflow is looked up before the runs are paged. Its id is set after the spread, so it
      // wins over that in the body, while paging fields pass through.
      const { id } = state.of(Workflows).workflow(body.workflowId);
      return state.of(Workflows).runs.page({ ...body, workflowId: id });
    },
    [WORKFLOWS_ROUTES.run]: ({ state, body }: OfRun) => {
      // Picks the two fields by name, so anything else kept with the run stays on the host.
      const { run, steps } = state.of(Workflows).runs.run(body.runId);
      return { run, steps };
    },

    // `requestId` comes from the caller and is handed on, as it is when a step is retried.
    [WORKFLOWS_ROUTES.runStep]: ({
      state,
      body: { workflowId, nodeId, requestId },
    }: Call<RunWorkflowStepInput>) => state.of(Workflows).runStep(workflowId, nodeId, requestId),
    // Stopping a step is the same as deciding against it: both reach `decide` with false.
    [WORKFLOWS_ROUTES.stopStep]: ({ state, body }: OfStep) =>
      state.of(Workflows).decide(body.stepId, false),
    [WORKFLOWS_ROUTES.retryStep]: ({ state, body }: Call<RetryWorkflowStepInput>) =>
      state.of(Workflows).retry(body.stepId, body.requestId),
    [WORKFLOWS_ROUTES.decide]: ({ state, body }: Call<DecideWorkflowStepInput>) =>
      state.of(Workflows).decide(body.stepId, body.approved),

    [WORKFLOWS_ROUTES.rotateWebhookSecret]: ({ state, body }: Call<WorkflowTriggerInput>) => {
      const { triggers } = state.of(Workflows).workflow(body.workflowId);
      const trigger = triggers.find(({ nodeId }) => nodeId === body.nodeId);
      // `?.` lets a node without a trigger end here too: undefined isn't 'webhook', so it gets the
      // same 409 as a trigger of another type.
      if (trigger?.type !== 'webhook') throw new Refusal(409, 'This is no webhook.');
      return { secret: newSecret() };
    },
  },
});
