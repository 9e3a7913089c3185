/*
 * Checks the workflow codecs and the GitHub ones together, through one merged map. The constants
 * build on one another, from nodes to graph to detail and from step to run page, and serve as
 * bodies that must come through unchanged. Later tests alter one part of such a body and expect
 * either the same value back or one exact message. The last ones cover save results, failed
 * answers and the change event.
 */
import { expect, test } from 'vitest';
import {
  isWorkflowGitHubCatalog,
  isWorkflowGitHubHistory,
  isWorkflowGitHubRepositoryOptions,
} from '../../../automation/workflow-github';
import {
  isWorkflowDetail,
  isWorkflowRunDetail,
  isWorkflowRunPage,
  isWorkflowSaveResult,
} from '../../../automation/workflow-runs';
import { WORKFLOWS_GITHUB_CODECS, WORKFLOWS_GITHUB_ROUTES } from './workflows-github-v1';
import { WORKFLOWS_CODECS, WORKFLOWS_ROUTES, workflowsEvent } from './workflows-v1';

/**
 * A path present in both maps would get the GitHub codec, as later entries win.
 */
const CODECS = new Map([...WORKFLOWS_CODECS, ...WORKFLOWS_GITHUB_CODECS]);

const now = '2026-03-02T08:00:00.000Z';
/**
 * Sits at the edges of what is accepted: x is -1,000,000, while 1,000,000.5 is refused below, and
 * 29 February exists in 2028 because that is a leap year.
 */
const trigger = {
  id: 'start',
  kind: 'trigger',
  at: { x: -1_000_000, y: 0.5 },
  fields: { trigger: 'schedule' },
  schedule: { kind: 'once', date: '2028-02-29', time: '08:00' },
};
/**
 * The prompt has the full 20,000 characters a field may hold; 20,001 are refused below. The other
 * fields show that numbers and booleans are field values too.
 */
const agent = {
  id: 'write',
  kind: 'agent',
  at: { x: 200, y: 0 },
  fields: { agentId: 'agent-1', prompt: 'x'.repeat(20_000), retries: 2, notify: true },
  size: { width: 100_000 },
  locked: true,
};
const graph = {
  nodes: [trigger, agent],
  edges: [{ id: 'edge-1', from: 'start', to: 'write', type: 'text', branch: 'yes' }],
  strokes: [{ id: 'line-1', brush: 'pen', color: 'red', width: 2, points: [{ x: 0, y: 0 }] }],
};
/**
 * The title keeps its outer spaces, which shows that the codec checks a title without trimming it.
 */
const detail = {
  summary: {
    id: 'workflow-1',
    title: ' Weekly report ',
    steps: 1,
    updatedAt: now,
    lastRun: { status: 'done', at: now },
  },
  graph,
  revision: 3,
  triggers: [{ nodeId: 'start', type: 'schedule', nextDueAt: now, webhookUrl: null }],
};
const run = {
  id: 'run-1',
  workflowId: 'workflow-1',
  number: 1,
  triggerNodeId: null,
  source: 'manual',
  status: 'approval',
  error: null,
  startedAt: now,
  endedAt: null,
};
/**
 * The output is exactly as long as WORKFLOW_STEP_TEXT_LIMIT allows, and the nullable keys are
 * present with null, not left out.
 */
const step = {
  id: 'step-1',
  workflowId: 'workflow-1',
  runId: 'run-1',
  nodeId: 'write',
  attempt: 1,
  agentId: 'agent-1',
  status: 'approval',
  output: 'x'.repeat(32_000),
  branch: null,
  error: null,
  startedAt: null,
  endedAt: null,
};
const runDetail = { run, steps: [step] };
/**
 * A solo step is an ordinary step whose runId is null, so both lists can share one codec.
 */
const runPage = { runs: [runDetail], soloSteps: [{ ...step, runId: null }], nextBefore: null };

const workflow = { workflowId: 'workflow-1' };
const requestId = '0d8e3c1a-5b7f-4f0e-9a51-2f1f5d6c7b8a';
const save = { ...workflow, baseRevision: 2, graph };
const item = { repository: 'octo/books', number: 12, pullRequest: true, title: 'Fix the sums' };
const delivery = {
  id: 'delivery-1',
  nodeId: 'start',
  event: 'pr.reviewRequested',
  item,
  receivedAt: now,
  outcome: 'skipped',
  reason: 'filter',
  runId: null,
};

// Each row holds a path, a request, an answer and the guard that the rest of the program uses for
// that answer. The two rows for saveGraph cover both forms of its result.
test.each([
  [WORKFLOWS_ROUTES.get, workflow, detail, isWorkflowDetail],
  [WORKFLOWS_ROUTES.create, { title: 'Report', graph }, detail, isWorkflowDetail],
  [WORKFLOWS_ROUTES.saveGraph, save, { ok: true, revision: 4 }, isWorkflowSaveResult],
  [WORKFLOWS_ROUTES.saveGraph, save, { ok: false, conflict: detail }, isWorkflowSaveResult],
  [WORKFLOWS_ROUTES.startRun, { ...workflow, requestId }, runDetail, isWorkflowRunDetail],
  [WORKFLOWS_ROUTES.runs, { ...workflow, limit: 50, before: now }, runPage, isWorkflowRunPage],
  [
    WORKFLOWS_GITHUB_ROUTES.runLastEvent,
    { ...workflow, nodeId: 'start', requestId },
    runDetail,
    isWorkflowRunDetail,
  ],
  [
    WORKFLOWS_GITHUB_ROUTES.history,
    workflow,
    { deliveries: [delivery], runs: [{ runId: 'run-1', item }] },
    isWorkflowGitHubHistory,
  ],
  [
    WORKFLOWS_GITHUB_ROUTES.catalog,
    {},
    {
      connected: true,
      repositories: [{ fullName: 'octo/books', private: true, canWrite: false, events: true }],
    },
    isWorkflowGitHubCatalog,
  ],
  [
    WORKFLOWS_GITHUB_ROUTES.options,
    { repository: 'octo/books' },
    { labels: [{ name: 'bug', color: 'D73a4a' }], people: ['kim'] },
    isWorkflowGitHubRepositoryOptions,
  ],
])('%s carries both bodies whole', (path, body, answer, isKnown) => {
  const codec = CODECS.get(path);
  expect(codec?.request(body)).toStrictEqual(body);
  const received = codec?.response(200, answer);
  expect(received).toStrictEqual(answer);
  // The guard is run on the decoded value, not on the input, so a codec that drops a key the guard
  // needs would fail here.
  expect(isKnown(received)).toBe(true);
});

/**
 * Gives back a function, since toThrow has to make the call itself. The change is spread over the
 * trigger, so it replaces whole keys: a changed "fields" has none of the old entries.
 */
const saveNode = (change: object) => () =>
  CODECS.get(WORKFLOWS_ROUTES.saveGraph)?.request({
    ...save,
    graph: { ...graph, nodes: [{ ...trigger, ...change }] },
  });

// What must pass: a kind unknown here, a size with no measures, a schedule handled by the routine
// codec, and awkward field names. JSON.parse is needed for the last, because in an object literal
// "__proto__" would not become a key of its own.
test.each([
  [{ kind: 'from-newer-host-7' }],
  [{ size: {} }],
  [{ schedule: { kind: 'hourly', minute: 0 } }],
  [{ fields: JSON.parse('{"__proto__":"x","constructor":1}') }],
])('a node may have %j', (change) => {
  expect(saveNode(change)()).toStrictEqual({
    ...save,
    graph: { ...graph, nodes: [{ ...trigger, ...change }] },
  });
});

const once = trigger.schedule;

// The full stop in the message matters, as toThrow looks for a part of the text: "field." and
// "fields." are told apart by it. The long kind has 1 + 32 = 33 characters, one more than a token
// may have. The year 2027 has no 29 February, and "2028-2-29" lacks a zero in the month.
test.each([
  ['value', { kind: 'Agent' }],
  ['value', { kind: '3d' }],
  ['value', { kind: `a${'b'.repeat(32)}` }],
  ['number', { at: { x: 1_000_000.5, y: 0 } }],
  ['number', { size: { font: 0 } }],
  // The names are checked before any value.
  ['fields', { fields: { a: null, ['k'.repeat(65)]: 1 } }],
  ['fields', { fields: Object.fromEntries(Array.from({ length: 33 }, (_, i) => [i, i])) }],
  ['field', { fields: { a: 'x'.repeat(20_001) } }],
  ['field', { fields: { a: null } }],
  ['schedule', { schedule: { ...once, date: '2027-02-29', time: 8 } }],
  ['schedule', { schedule: { ...once, date: '2028-2-29' } }],
])('Invalid workflow %s.: %j', (what, change) => {
  expect(saveNode(change)).toThrow(`Invalid workflow ${what}.`);
});

// These fail while the request is being encoded, so the caller gets an error before there is a
// body to send. A limit of 50 passes in the table above; 51 and 0 lie just outside the range.
test.each([
  ['Invalid workflow title.', WORKFLOWS_ROUTES.create, { title: ' \n' }],
  ['Invalid workflow title.', WORKFLOWS_ROUTES.rename, { ...workflow, title: 'x'.repeat(161) }],
  ['Invalid workflow number.', WORKFLOWS_ROUTES.runs, { ...workflow, limit: 51 }],
  ['Invalid workflow number.', WORKFLOWS_ROUTES.runs, { ...workflow, limit: 0 }],
])('%s Nothing is sent to %s', (message, path, body) => {
  expect(() => CODECS.get(path)?.request(body)).toThrow(message);
});

const { rotateWebhookSecret, saveGraph } = WORKFLOWS_ROUTES;
const { history, options } = WORKFLOWS_GITHUB_ROUTES;

// The same strictness for what the host answers. A save result without a boolean "ok" fits neither
// form, a secret of 129 characters is one too long, item numbers start at 1, and the short colour
// form "fff" is refused where "D73a4a" passes.
test.each([
  ['Invalid workflow save result.', saveGraph, { revision: 3 }],
  ['Invalid workflow webhook secret.', rotateWebhookSecret, { secret: 's'.repeat(129) }],
  [
    'Invalid GitHub workflow value.',
    history,
    { deliveries: [{ ...delivery, event: 'pr merged' }], runs: [] },
  ],
  [
    'Invalid GitHub item number.',
    history,
    { deliveries: [], runs: [{ runId: 'run-1', item: { ...item, number: 0 } }] },
  ],
  [
    'Invalid GitHub label colour.',
    options,
    { labels: [{ name: 'bug', color: 'fff' }], people: [] },
  ],
])('%s The answer of %s is refused', (message, path, answer) => {
  expect(() => CODECS.get(path)?.response(200, answer)).toThrow(message);
});

// With ok true the result is read by the codec that knows ok and revision, so the stray conflict
// is dropped and not even checked.
test('of a save that went well only the revision counts', () => {
  const answer = { ok: true, revision: 3, conflict: detail };
  expect(CODECS.get(saveGraph)?.response(200, answer)).toStrictEqual({ ok: true, revision: 3 });
});

// A status of 409 takes the error path of the answer codec borrowed from the run start: the
// message is kept and the code is dropped.
test('a run that the last event could not start', () => {
  const codec = CODECS.get(WORKFLOWS_GITHUB_ROUTES.runLastEvent);
  const answer = { error: 'There was no event yet.', code: 'none' };
  expect(codec?.response(409, answer)).toStrictEqual({ error: answer.error });
});

// Three outcomes to keep apart: extra keys are dropped, an event of another type gives null, and
// the right type with a bad id throws. The id here has 129 characters.
test('the event of a workflow names the workflow', () => {
  const event = { type: 'workflows-changed', ...workflow };
  expect(workflowsEvent({ ...event, title: 'Report' })).toStrictEqual(event);
  expect(workflowsEvent({ ...event, type: 'vault-changed' })).toBeNull();
  expect(() => workflowsEvent({ ...event, workflowId: 'w'.repeat(129) })).toThrow(
    'Invalid workflows event.',
  );
});
