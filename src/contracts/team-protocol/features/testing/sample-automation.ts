/*
 * Pairs the event, routine, webhook test and workflow routes with one example input and answer
 * each. Small fragments are spread into larger records, which the rows then use on both sides, so
 * a routine, run or workflow keeps its id from the request to the answer. In these spreads the
 * order matters, because a later key replaces an earlier one of the same name. The data is built
 * once when the module loads and contains no clock reading or random id.
 */
import { EVENTS_ROUTES } from '../automation/events-v1';
import { ROUTINE_FLOWS_ROUTES } from '../automation/routine-flows-v1';
import { ROUTINE_RECOVERY_ROUTES } from '../automation/routine-recovery-v1';
import { WEBHOOK_TESTS_ROUTES } from '../automation/webhook-tests-v1';
import { WORKFLOWS_GITHUB_ROUTES } from '../automation/workflows-github-v1';
import { WORKFLOWS_ROUTES } from '../automation/workflows-v1';
import type { RouteExample } from './sample-route';

/**
 * One fixed instant for the created, updated, started and similar times, so the examples are
 * identical on each run.
 */
const at = '2026-03-01T08:00:00.000Z';
/**
 * For records that carry both times. The link has just createdAt and takes the instant directly.
 */
const times = { createdAt: at, updatedAt: at };

/**
 * The outer key is part of the value: spreading this adds a single nested owner property, not kind
 * and id at the top level, where kind would collide with other fields.
 */
const owner = { owner: { kind: 'agent', id: 'mira' } };
const ownedRoutine = { id: 'routine-1', ...owner };
/**
 * Names the routine as routineId, whereas ownedRoutine above calls the same value id. The two are
 * not interchangeable as inputs.
 */
const history = { ...owner, routineId: 'routine-1', limit: 20 };
/**
 * The trigger as a client sends it, without a url. The filter pairs a slash-separated path with
 * the value to compare, here '/label/name' with 'bug'.
 */
const webhook = {
  kind: 'webhook',
  eventType: 'issues',
  filters: [{ pointer: '/label/name', value: 'bug' }],
};
/**
 * Shared by the webhook routine and the scheduled routine on the canvas. Ownership is left out
 * because the first carries a nested owner and the second a plain agentId.
 */
const routineTexts = {
  name: 'Triage',
  instruction: 'Sort the new issue.',
  active: true,
  timezone: 'Europe/Zurich',
};
const routineInput = { ...ownedRoutine, ...routineTexts, trigger: webhook, limitPolicy: 'skip' };
/**
 * The trigger has to follow the routineInput spread: it replaces the trigger from the input with
 * one that also has a url. With the order turned round, the version without url would win.
 */
const eventRoutine = {
  ...routineInput,
  trigger: { url: 'https://host.example/hook', ...webhook },
  ...times,
};
/**
 * Added to both input and answer of the recovery routes, while the plain event routes use the same
 * routine without it.
 */
const recovered = { missedPolicy: 'run-once' };
/**
 * Used whole as the answer of a webhook test and spread into an activity entry. An ignored event
 * has a reason but no run, hence runId null.
 */
const outcome = { eventType: 'issues', status: 'ignored', reason: 'filter', runId: null };
/**
 * Common base of two run forms: the canvas adds agentId, and the recovery list adds source, missed
 * and requestMessageId.
 */
const routineRun = {
  id: 'run-1',
  routineId: 'routine-1',
  triggerId: 'trigger-1',
  kind: 'scheduled',
  scheduledFor: at,
  routineName: 'Triage',
  instruction: 'Sort the new issue.',
  status: 'succeeded',
  error: null,
  ...times,
  deliveryId: null,
};

const agentId = { agentId: 'mira' };
/**
 * Saving a position sends the key with both coordinates, removing it sends just nodeKey. The
 * negative y shows that coordinates may lie below zero.
 */
const place = { nodeKey: 'agent:mira', x: 120, y: -40 };
const linkEnds = { routineId: 'routine-1', fromAgentId: 'mira', toAgentId: 'nora' };
/**
 * Built from the same ends that the connect row sends, so the answer is the input plus id and
 * createdAt.
 */
const link = { id: 'link-1', ...linkEnds, instruction: 'Check the result.', createdAt: at };
/**
 * The ids refer to each other: the step belongs to run 'run-1' in recentRuns, and its agent 'nora'
 * is the end of the link that starts at 'mira'. Renaming one of them here means following it
 * through the runs, steps and links.
 */
const canvas = {
  ...agentId,
  routines: [
    {
      routine: {
        id: 'routine-1',
        ...agentId,
        ...routineTexts,
        trigger: { kind: 'schedule', schedule: { kind: 'daily', time: '08:00' } },
        ...times,
      },
      recentRuns: [{ ...routineRun, ...agentId }],
      upcomingRuns: [at],
      steps: [
        {
          id: 'step-1',
          runId: 'run-1',
          agentId: 'nora',
          deliveryId: null,
          input: 'Two new issues.',
          output: null,
          status: 'running',
          error: null,
          ...times,
        },
      ],
    },
  ],
  links: [link],
  positions: [place],
  placedAgentIds: ['mira'],
};

/**
 * The edge must name existing node ids, here 'start' to 'write', and those two ids return in the
 * triggers, steps and runs below. The date 2028-02-29 is a real leap day, so a date check has to
 * know leap years to accept it. Size and locked appear on one node and schedule on the other,
 * which shows both nodes with and without these fields.
 */
const graph = {
  nodes: [
    {
      id: 'start',
      kind: 'trigger',
      at: { x: 0, y: 0 },
      fields: { trigger: 'schedule' },
      schedule: { kind: 'once', date: '2028-02-29', time: '08:00' },
    },
    {
      id: 'write',
      kind: 'agent',
      at: { x: 200, y: 0 },
      fields: { agentId: 'mira', retries: 2 },
      size: { width: 240 },
      locked: true,
    },
  ],
  edges: [{ id: 'edge-1', from: 'start', to: 'write', type: 'text' }],
  strokes: [{ id: 'line-1', brush: 'pen', color: 'red', width: 2, points: [{ x: 0, y: 0 }] }],
};
const workflow = { workflowId: 'workflow-1' };
/**
 * Goes into the inputs that start work: a run, a single step, a retry and a repeat of the last
 * event. Stopping and deciding are sent without it.
 */
const request = { requestId: '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44' };
const node = { ...workflow, nodeId: 'write' };
const version = { ...workflow, versionId: 'version-1' };
const summary = {
  id: 'workflow-1',
  title: 'Weekly report',
  steps: 1,
  updatedAt: at,
  lastRun: { status: 'done', at },
};
/**
 * Revision 3 matters to the saveGraph row: that input is based on revision 2, so it is one behind,
 * and the answer is ok false with this whole detail as the conflict.
 */
const detail = {
  summary,
  graph,
  revision: 3,
  triggers: [{ nodeId: 'start', type: 'schedule', nextDueAt: at, webhookUrl: null }],
};
/**
 * Waits for approval, so it already has output while endedAt is still null. The runs row spreads
 * it and then sets runId to null, which turns it into a step outside a run.
 */
const step = {
  id: 'step-1',
  ...workflow,
  runId: 'run-1',
  nodeId: 'write',
  attempt: 1,
  ...agentId,
  status: 'approval',
  output: 'The report is ready.',
  branch: 'yes',
  error: null,
  startedAt: at,
  endedAt: null,
};
/**
 * The outer object holds the run record and its steps side by side, so the record itself is
 * run.run. Its status 'approval' and open endedAt match the one step inside.
 */
const run = {
  run: {
    id: 'run-1',
    ...workflow,
    number: 1,
    triggerNodeId: 'start',
    source: 'manual',
    status: 'approval',
    error: null,
    startedAt: at,
    endedAt: null,
  },
  steps: [step],
};

const item = { repository: 'studio/site', number: 12, pullRequest: true, title: 'Fix the sums' };

/**
 * Both forms of a nullable secret appear: the plain saveRoutine answers with a string, the
 * recovery saveRoutine with null. In the GitHub history the skipped delivery has runId null, while
 * the separate runs list links the same item to 'run-1'.
 */
export const AUTOMATION_EXAMPLES: readonly RouteExample[] = [
  [EVENTS_ROUTES.status, {}, { supported: true, connected: false }],
  [EVENTS_ROUTES.listRoutines, owner, [eventRoutine]],
  [EVENTS_ROUTES.saveRoutine, routineInput, { routine: eventRoutine, secret: 'whsec' }],
  [EVENTS_ROUTES.deleteRoutine, ownedRoutine, {}],
  [EVENTS_ROUTES.testRoutine, ownedRoutine, {}],
  [EVENTS_ROUTES.rotateSecret, ownedRoutine, { secret: 'whsec' }],
  [
    EVENTS_ROUTES.listActivity,
    history,
    [{ kind: 'received', id: 'event-1', deliveryId: 'd-1', ...outcome, occurredAt: at }],
  ],
  [ROUTINE_RECOVERY_ROUTES.listRoutines, owner, [{ ...eventRoutine, ...recovered }]],
  [
    ROUTINE_RECOVERY_ROUTES.saveRoutine,
    { ...routineInput, ...recovered },
    { routine: { ...eventRoutine, ...recovered }, secret: null },
  ],
  [
    ROUTINE_RECOVERY_ROUTES.listRuns,
    history,
    [
      {
        ...routineRun,
        source: 'webhook',
        missed: { count: 2, until: at },
        requestMessageId: null,
      },
    ],
  ],
  [WEBHOOK_TESTS_ROUTES.send, ownedRoutine, outcome],

  [ROUTINE_FLOWS_ROUTES.canvas, agentId, canvas],
  [ROUTINE_FLOWS_ROUTES.savePosition, { ...agentId, ...place }, {}],
  [ROUTINE_FLOWS_ROUTES.removePosition, { ...agentId, nodeKey: place.nodeKey }, {}],
  [ROUTINE_FLOWS_ROUTES.connect, { ...linkEnds, instruction: 'Check the result.' }, link],
  [ROUTINE_FLOWS_ROUTES.disconnect, { linkId: 'link-1' }, {}],
  [ROUTINE_FLOWS_ROUTES.updateLink, { linkId: 'link-1', instruction: 'Check the result.' }, link],

  [WORKFLOWS_ROUTES.list, {}, { workflows: [summary] }],
  [WORKFLOWS_ROUTES.get, workflow, detail],
  [WORKFLOWS_ROUTES.create, { title: 'Weekly report', graph }, detail],
  [WORKFLOWS_ROUTES.rename, { ...workflow, title: 'Weekly report' }, summary],
  [WORKFLOWS_ROUTES.delete, workflow, {}],
  [
    WORKFLOWS_ROUTES.saveGraph,
    { ...workflow, baseRevision: 2, graph },
    { ok: false, conflict: detail },
  ],
  [
    WORKFLOWS_ROUTES.versions,
    workflow,
    { versions: [{ id: 'version-1', at, kind: 'auto', revision: 2 }] },
  ],
  [WORKFLOWS_ROUTES.versionGraph, version, { graph }],
  [WORKFLOWS_ROUTES.restoreVersion, version, detail],
  [WORKFLOWS_ROUTES.startRun, { ...workflow, ...request, fromNodeId: 'start' }, run],
  [WORKFLOWS_ROUTES.runStep, { ...node, ...request }, step],
  [WORKFLOWS_ROUTES.stopStep, { stepId: 'step-1' }, {}],
  [WORKFLOWS_ROUTES.stopRun, { runId: 'run-1' }, {}],
  [WORKFLOWS_ROUTES.retryStep, { stepId: 'step-1', ...request }, step],
  [WORKFLOWS_ROUTES.decide, { stepId: 'step-1', approved: true }, {}],
  [
    WORKFLOWS_ROUTES.runs,
    { ...workflow, limit: 20, before: at },
    { runs: [run], soloSteps: [{ ...step, runId: null }], nextBefore: null },
  ],
  [WORKFLOWS_ROUTES.run, { runId: 'run-1' }, run],
  [WORKFLOWS_ROUTES.rotateWebhookSecret, node, { secret: 'whsec' }],

  [
    WORKFLOWS_GITHUB_ROUTES.catalog,
    {},
    {
      connected: true,
      repositories: [{ fullName: 'studio/site', private: true, canWrite: false, events: true }],
    },
  ],
  [
    WORKFLOWS_GITHUB_ROUTES.options,
    { repository: 'studio/site' },
    { labels: [{ name: 'bug', color: 'd73a4a' }], people: ['kim'] },
  ],
  [
    WORKFLOWS_GITHUB_ROUTES.history,
    workflow,
    {
      deliveries: [
        {
          id: 'delivery-1',
          nodeId: 'start',
          event: 'pr.merged',
          item,
          receivedAt: at,
          outcome: 'skipped',
          reason: 'filter',
          runId: null,
        },
      ],
      runs: [{ runId: 'run-1', item }],
    },
  ],
  [WORKFLOWS_GITHUB_ROUTES.runLastEvent, { ...node, ...request }, run],
];
