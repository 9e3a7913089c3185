/*
 * Checks the words that steps are shown with, the problems reported for agent steps, and the
 * choice of the latest attempt at each node. The expected texts come from the English bundle, so a
 * changed translation can break these tests as well as changed logic.
 */
import { expect, test } from 'vitest';
import type { WorkflowNode } from '#/contracts/automation/workflow-graph';
import type { WorkflowStep } from '#/contracts/automation/workflow-runs';
import { routineScheduleFromDraft } from '#/features/routines/model/routine-schedule-draft';
import { textFor } from '#/i18n/text-bundle';
import { latestSteps, stepLabel, stepProblem, stepText } from './workflow-labels';

const english = textFor('en');
const { t } = english;
const AGENTS = [{ id: 'a1', name: 'Ada' }];

function node(
  kind: WorkflowNode['kind'],
  fields: WorkflowNode['fields'] = {},
  schedule?: WorkflowNode['schedule'],
): WorkflowNode {
  return { id: 'n', kind, at: { x: 0, y: 0 }, fields, ...(schedule && { schedule }) };
}

const scheduled = (schedule: WorkflowNode['schedule']) =>
  node('trigger', { trigger: 'schedule' }, schedule);

/**
 * Goes through the routine draft, so the test needn't know how single days are stored in a
 * schedule.
 */
const onDays = (...days: number[]) =>
  routineScheduleFromDraft({ kind: 'daily', days, time: '09:00' });

// The odd rows show the fallbacks: a trigger type of 7 is no text and reads as manual, and the
// unknown target "fax" reads as a notification.
test.each([
  [
    'a trigger of no known type',
    node('trigger', { trigger: 7 }),
    'Manually',
    'Starts when someone runs it',
  ],
  ['no schedule yet', scheduled(undefined), 'On a schedule', 'Starts at the times you choose'],
  [
    'a schedule with a time',
    scheduled({ kind: 'monthly', day: 3, time: '08:30' }),
    'On a schedule',
    'Every month at 08:30',
  ],
  ['one without', scheduled({ kind: 'hourly', minute: 5 }), 'On a schedule', 'Every hour'],
  [
    'a schedule for workdays',
    scheduled({ kind: 'weekdays', time: '09:00' }),
    'On a schedule',
    'Weekdays at 09:00',
  ],
  ['one for single days', scheduled(onDays(1, 5)), 'On a schedule', 'Mon, Fri at 09:00'],
  ['an agent', node('agent', { agentId: 'a1', task: 'Read' }), 'Agent: Ada', 'Read'],
  ['an unknown agent', node('agent', { agentId: 'a2' }), 'Agent', 'Work on the input'],
  ['a model', node('llm', { model: 'm-1', prompt: 'Sum up' }), 'Model: m-1', 'Sum up'],
  ['the usual model', node('llm', { model: '' }), 'Model', 'Reply to the input'],
  ['an output to GitHub', node('output', { target: 'github' }), 'Result', 'GitHub'],
  ['an output to nowhere', node('output', { target: 'fax' }), 'Result', 'Notify me'],
  ['a shape', node('shape'), 'Note', 'Edit this step on a computer'],
])('%s', (_, step, label, text) => {
  expect([stepLabel(step, AGENTS, t), stepText(step, english)]).toEqual([label, text]);
});

// With null for the agents, "a2" can't be called gone yet, so there is no problem to report.
test.each([
  ['no agent', '', AGENTS, 'Choose an agent.'],
  ['an agent that is gone', 'a2', AGENTS, 'This agent no longer exists. Choose another one.'],
  ['agents that are not known yet', 'a2', null, null],
  ['its agent', 'a1', AGENTS, null],
])('problem of a step with %s', (_, agentId, agents, problem) => {
  expect(stepProblem(node('agent', { agentId }), agents, t)).toBe(problem);
});

test('of two steps with the same attempt, the later one counts', () => {
  // The cast is enough because `latestSteps` reads nothing but the node id and the attempt.
  const step = (id: string, nodeId: string, attempt: number) =>
    ({ id, nodeId, attempt }) as WorkflowStep;
  // For "a", step 3 replaces step 1 at the same attempt, and step 4 comes too late with a lower
  // one. The id "constructor" would find an inherited member in a plain object.
  const steps = [
    step('1', 'a', 2),
    step('2', 'constructor', 1),
    step('3', 'a', 2),
    step('4', 'a', 1),
  ];
  expect([...latestSteps(steps)].map(([nodeId, { id }]) => [nodeId, id])).toEqual([
    ['a', '3'],
    ['constructor', '2'],
  ]);
});
