/*
 * Runs the workflow guards against one table of values. The fixtures above the table are complete
 * records that build on each other, and a row spreads one of them and changes the field it is
 * about, so a refusal can be traced to that change. A fixture that stops being valid would let the
 * refusing rows pass for the wrong reason.
 */
import { expect, test } from 'vitest';
import {
  isWorkflowDetail,
  isWorkflowRunPage,
  isWorkflowRunsInput,
  isWorkflowSaveResult,
  isWorkflowSummary,
} from './workflow-runs';

const AT = '2026-03-02T08:00:00.000Z';

const summary = {
  id: 'workflow-1',
  title: 'Release notes',
  steps: 1,
  updatedAt: AT,
  lastRun: { status: 'stopping', at: AT },
};

/**
 * The start node may have a schedule because its kind is "trigger"; with another kind the graph,
 * and so the whole detail, would be refused.
 */
const detail = {
  summary,
  graph: {
    nodes: [
      {
        id: 'start',
        kind: 'trigger',
        at: { x: 0, y: 0 },
        fields: { trigger: 'schedule' },
        schedule: { kind: 'daily', time: '08:00' },
      },
    ],
    edges: [],
    strokes: [],
  },
  revision: 0,
  triggers: [{ nodeId: 'start', type: 'schedule', nextDueAt: AT, webhookUrl: null }],
};

/**
 * A skipped step that never began: both times are null, yet the attempt is 1, the lowest number
 * that the guard takes.
 */
const step = {
  id: 'step-1',
  workflowId: 'workflow-1',
  runId: 'run-1',
  nodeId: 'start',
  attempt: 1,
  agentId: null,
  status: 'skipped',
  output: null,
  branch: 'no',
  error: null,
  startedAt: null,
  endedAt: null,
};

const run = {
  id: 'run-1',
  workflowId: 'workflow-1',
  number: 1,
  triggerNodeId: null,
  source: 'github',
  status: 'approval',
  error: null,
  startedAt: AT,
  endedAt: null,
};

// Null and undefined differ here: a `lastRun` of null says that there was no run, while undefined
// is refused. The limit of 50 must stay within INPUT_LIMITS.workflowRunsPage for its row to hold.
test.each([
  ['a workflow that never ran', isWorkflowSummary, { ...summary, lastRun: null }, true],
  [
    'a summary silent about its last run',
    isWorkflowSummary,
    { ...summary, lastRun: undefined },
    false,
  ],
  ['a title of blanks', isWorkflowSummary, { ...summary, title: ' ' }, false],
  ['a full detail', isWorkflowDetail, detail, true],
  ['a detail to look at only', isWorkflowDetail, { ...detail, needsNewerApp: true }, true],
  ['a detail that denies it', isWorkflowDetail, { ...detail, needsNewerApp: false }, false],
  ['a save', isWorkflowSaveResult, { ok: true, revision: 1 }, true],
  ['a save of half a revision', isWorkflowSaveResult, { ok: true, revision: 1.5 }, false],
  ['a conflict', isWorkflowSaveResult, { ok: false, conflict: detail }, true],
  ['a conflict with nothing', isWorkflowSaveResult, { ok: false }, false],
  ['neither', isWorkflowSaveResult, { ok: 'true', revision: 1 }, false],
  [
    'a page of runs',
    isWorkflowRunPage,
    { runs: [{ run, steps: [step] }], soloSteps: [{ ...step, runId: null }], nextBefore: null },
    true,
  ],
  ['runs up to the page limit', isWorkflowRunsInput, { workflowId: 'w', limit: 50 }, true],
  ['an empty cursor', isWorkflowRunsInput, { workflowId: 'w', limit: 5, before: '' }, false],
  ['no runs', isWorkflowRunsInput, { workflowId: 'w', limit: 0 }, false],
] as const)('%s', (_, guard, value, accepted) => {
  expect(guard(value)).toBe(accepted);
});
