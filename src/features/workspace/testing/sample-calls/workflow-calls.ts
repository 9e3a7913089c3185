/*
 * Sample calls for workflows, which work with two sorts of them. One is made here with a title
 * that begins with "Tea", then saved, renamed and at last deleted. The others, found by words such
 * as "Newsletter", "mails" and "notes", are not created here and must already be on the server
 * with fitting runs, steps and triggers. Two helpers turn a title pattern into a workflow id or a
 * step, and throw when nothing fits.
 */
import type { createWorkflowActions } from '../../api/workflow-actions';
import { type HostActions, kept, type SampleCalls } from './sample-call';

const WORKFLOWS = 'mobile.workflow.unsupported';

/**
 * The first title that matches wins. There is no fallback id here: a list that cannot be loaded
 * rejects, and that error is the outcome of the entry.
 */
const workflowOf = async (a: HostActions, on: string, name: RegExp) =>
  kept(await a.listWorkflows(on), ({ title }) => name.test(title)).id;

async function stepOf(a: HostActions, on: string, name: RegExp, ofStatus: string) {
  const { runs } = await a.loadWorkflowRuns(await workflowOf(a, on, name), on);
  // Joins the steps of all loaded runs in the order listed, so the first with the wanted status is
  // found whichever run it is in. Only the page that loads without a cursor is searched.
  const steps = runs.flatMap((run) => run.steps);
  return kept(steps, ({ status }) => status === ofStatus);
}

export const WORKFLOW_CALLS = {
  createWorkflow: [WORKFLOWS, (a, _, on) => a.createWorkflow({ title: 'Tea at four' }, on)],
  listWorkflows: [WORKFLOWS, (a, _, on) => a.listWorkflows(on)],
  loadWorkflow: [
    WORKFLOWS,
    async (a, _, on) => a.loadWorkflow(await workflowOf(a, on, /^Tea/), on),
  ],
  saveWorkflowGraph: [
    WORKFLOWS,
    async (a, _, on) => {
      const workflowId = await workflowOf(a, on, /^Tea/);
      const { graph, revision: baseRevision } = await a.loadWorkflow(workflowId, on);
      // The graph is sent back unchanged; what is tried here is the revision it is based on.
      const edit = { workflowId, baseRevision, graph };
      const saved = await a.saveWorkflowGraph(edit, on);
      // Sends the very same edit again. The first save should have moved the revision on, so this
      // one is based on an old state and has to be turned down.
      const late = await a.saveWorkflowGraph(edit, on);
      // Demands one answer that is ok and one that is not. True and false pass; true and true
      // throw in the second check, false and false in the first.
      return kept([saved, late], ({ ok }) => ok) && kept([saved, late], ({ ok }) => !ok);
    },
  ],
  renameWorkflow: [
    WORKFLOWS,
    async (a, _, on) => {
      const workflowId = await workflowOf(a, on, /^Tea/);
      // The new title still begins with "Tea", so deleteWorkflow finds the workflow after the
      // renaming.
      return a.renameWorkflow({ workflowId, title: 'Tea at five' }, on);
    },
  ],
  startWorkflowRun: [
    WORKFLOWS,
    async (a, _, on) => a.startWorkflowRun(await workflowOf(a, on, /Newsletter/), on),
  ],
  loadWorkflowRuns: [
    WORKFLOWS,
    async (a, _, on) => {
      const workflowId = await workflowOf(a, on, /mails/);
      const { nextBefore } = await a.loadWorkflowRuns(workflowId, on);
      // Asks for the next page from where the first one ended. With no further page nextBefore is
      // null, which becomes undefined, and the first page is loaded again.
      return a.loadWorkflowRuns(workflowId, on, nextBefore ?? undefined);
    },
  ],
  loadWorkflowRun: [
    WORKFLOWS,
    async (a, _, on) => {
      // Runs before decideWorkflowStep, while the step still waits for approval.
      const { runId } = await stepOf(a, on, /Newsletter/, 'approval');
      return a.loadWorkflowRun(runId ?? '', on);
    },
  ],
  decideWorkflowStep: [
    WORKFLOWS,
    async (a, _, on) => {
      const { id: stepId } = await stepOf(a, on, /Newsletter/, 'approval');
      return a.decideWorkflowStep({ stepId, approved: true }, on);
    },
  ],
  retryWorkflowStep: [
    WORKFLOWS,
    async (a, _, on) => a.retryWorkflowStep((await stepOf(a, on, /notes/, 'failed')).id, on),
  ],
  stopWorkflowRun: [
    WORKFLOWS,
    async (a, _, on) => {
      // Starts a run of its own, so that the stop does not depend on how far earlier runs have
      // come.
      const { run } = await a.startWorkflowRun(await workflowOf(a, on, /Newsletter/), on);
      return a.stopWorkflowRun(run.id, on);
    },
  ],
  rotateWorkflowWebhookSecret: [
    WORKFLOWS,
    async (a, _, on) => {
      const workflowId = await workflowOf(a, on, /mails/);
      const { triggers } = await a.loadWorkflow(workflowId, on);
      // The secret belongs to a trigger's node, not to the workflow as a whole, so a workflow
      // without a webhook trigger ends the entry here.
      const { nodeId } = kept(triggers, ({ type }) => type === 'webhook');
      return a.rotateWorkflowWebhookSecret({ workflowId, nodeId }, on);
    },
  ],
  deleteWorkflow: [
    WORKFLOWS,
    async (a, _, on) => a.deleteWorkflow(await workflowOf(a, on, /^Tea/), on),
  ],
} satisfies SampleCalls<keyof ReturnType<typeof createWorkflowActions>>;
