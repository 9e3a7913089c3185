/*
 * Builds the workflow calls, all under one capability and all sent as POST. `ask` makes an action
 * out of a route name, a decoder for the answer and a function that shapes the input into the
 * request body; the server id follows that input when the action is called. Nothing is cached
 * here: each call sends a request and gives back the decoded answer.
 */
import type {
  CreateWorkflowInput,
  DecideWorkflowStepInput,
  RenameWorkflowInput,
  SaveWorkflowGraphInput,
  WorkflowTriggerInput,
} from '#/contracts/automation/workflow-runs';
import {
  WORKFLOWS_CAPABILITY,
  WORKFLOWS_ROUTES,
} from '#/contracts/team-protocol/features/automation/workflows-v1';
import { type Decoder, ignoreResponse } from '#/contracts/values/decoder-helpers';
import { random } from '#/platform/random';
import {
  decodeRemoteWorkflowDetail,
  decodeRemoteWorkflowList,
  decodeRemoteWorkflowRunDetail,
  decodeRemoteWorkflowRunPage,
  decodeRemoteWorkflowSaveResult,
  decodeRemoteWorkflowSecret,
  decodeRemoteWorkflowStep,
  decodeRemoteWorkflowSummary,
  workflowGraphBody,
} from '#/team-client/requests/remote-workflows';
import type { HostRequestContext } from '../model/workspace-types';
import { featureCheck } from './capability-gates';
import { hostActions } from './host-actions';

/**
 * Sent as `limit` with each page of runs, so a page has a bounded size whatever the workflow has
 * behind it.
 */
const RUNS_PAGE_SIZE = 20;

/**
 * Derived from the returned object, so an action added there is part of the type at once.
 */
export type WorkflowActions = ReturnType<typeof createWorkflowActions>;

export function workflowChecks(context: HostRequestContext) {
  return { canUseWorkflows: featureCheck(context)(WORKFLOWS_CAPABILITY) };
}

/**
 * Bodies for the routes that need nothing but an id. They turn the bare string of the action's
 * signature into the named field that is sent.
 */
const aboutWorkflow = (workflowId: string) => ({ workflowId });
const aboutRun = (runId: string) => ({ runId });

export function createWorkflowActions(context: HostRequestContext) {
  const workflows = hostActions(context).required(
    WORKFLOWS_CAPABILITY,
    'mobile.workflow.unsupported',
  );
  // `Input` is taken from the parameters of `bodyOf`, so the body function also settles what the
  // action accepts; without one, the action takes just the server id and sends an empty object.
  // `bodyOf` runs at each call and not once when the action is made. The start and retry actions
  // depend on this: they put a `random.uuid()` in the body, and every call has to carry a request
  // id of its own.
  const ask = <Value, Input extends unknown[] = []>(
    route: keyof typeof WORKFLOWS_ROUTES,
    decode: Decoder<Value>,
    bodyOf: (...input: Input) => object = () => ({}),
  ) =>
    workflows((api, ...input: Input) =>
      api('POST', WORKFLOWS_ROUTES[route], decode, bodyOf(...input)),
    );

  // `before` is left out of the body when undefined, which asks for the first page. It sits ahead
  // of the server id, so it has to be passed even when there is none. `loadWorkflowRuns` hides
  // this by taking it last: ('w1', 's1') becomes ('w1', undefined, 's1') and sends workflowId 'w1'
  // with limit 20.
  const loadRuns = ask(
    'runs',
    decodeRemoteWorkflowRunPage,
    (workflowId: string, before: string | undefined) => ({
      workflowId,
      limit: RUNS_PAGE_SIZE,
      ...(before !== undefined && { before }),
    }),
  );

  // Graphs pass through `workflowGraphBody` before they are sent. `createWorkflow` leaves the
  // field out when no graph is given, while `saveWorkflowGraph` needs one, along with the
  // `baseRevision` that the edit started from.
  return {
    listWorkflows: ask('list', decodeRemoteWorkflowList),
    loadWorkflow: ask('get', decodeRemoteWorkflowDetail, aboutWorkflow),
    createWorkflow: ask(
      'create',
      decodeRemoteWorkflowDetail,
      ({ title, graph }: CreateWorkflowInput) => ({
        title,
        ...(graph && { graph: workflowGraphBody(graph) }),
      }),
    ),
    renameWorkflow: ask(
      'rename',
      decodeRemoteWorkflowSummary,
      ({ workflowId, title }: RenameWorkflowInput) => ({ workflowId, title }),
    ),
    deleteWorkflow: ask('delete', ignoreResponse, aboutWorkflow),
    /** When somebody else has saved since, it gives what the server has now. */
    saveWorkflowGraph: ask(
      'saveGraph',
      decodeRemoteWorkflowSaveResult,
      ({ workflowId, baseRevision, graph }: SaveWorkflowGraphInput) => ({
        workflowId,
        baseRevision,
        graph: workflowGraphBody(graph),
      }),
    ),

    /** The latest runs; older ones with the `nextBefore` of the page before. */
    loadWorkflowRuns: (workflowId: string, serverId: string, before?: string) =>
      loadRuns(workflowId, before, serverId),
    loadWorkflowRun: ask('run', decodeRemoteWorkflowRunDetail, aboutRun),
    startWorkflowRun: ask('startRun', decodeRemoteWorkflowRunDetail, (workflowId: string) => ({
      workflowId,
      requestId: random.uuid(),
    })),
    stopWorkflowRun: ask('stopRun', ignoreResponse, aboutRun),
    retryWorkflowStep: ask('retryStep', decodeRemoteWorkflowStep, (stepId: string) => ({
      stepId,
      requestId: random.uuid(),
    })),
    decideWorkflowStep: ask(
      'decide',
      ignoreResponse,
      ({ stepId, approved }: DecideWorkflowStepInput) => ({ stepId, approved }),
    ),

    rotateWorkflowWebhookSecret: ask(
      'rotateWebhookSecret',
      decodeRemoteWorkflowSecret,
      ({ workflowId, nodeId }: WorkflowTriggerInput) => ({ workflowId, nodeId }),
    ),
  };
}
