/*
 * Checks which problems a draft has, which one is shown first, and in what order the steps are
 * listed. Drafts are built with draftFrom, as from a server's answer, and some cases then override
 * single fields.
 */
import { expect, test } from 'vitest';
import type { WorkflowEdge, WorkflowNode } from '#/contracts/automation/workflow-graph';
import { mobileTranslateFor } from '#/i18n/mobile-translate';
import { draftProblems } from './draft-problems';
import { draftFrom, type WorkflowDraft } from './workflow-draft';

const t = mobileTranslateFor('en');

const node = (id: string, kind: WorkflowNode['kind'], fields: WorkflowNode['fields'] = {}) =>
  ({ id, kind, at: { x: 0, y: 0 }, fields }) satisfies WorkflowNode;

/**
 * Puts a trigger in front of the given nodes, so each draft has one with the id "start".
 */
function draftOf(nodes: WorkflowNode[], edges: WorkflowEdge[] = []): WorkflowDraft {
  return draftFrom('s1', {
    summary: { id: 'w1', title: 'News', steps: 1, updatedAt: '', lastRun: null },
    graph: { nodes: [node('start', 'trigger'), ...nodes], edges, strokes: [] },
    revision: 1,
    triggers: [],
  });
}

const sound = draftOf([node('agent', 'agent', { agentId: 'a1' })]);
const withoutAgent = draftOf([node('agent', 'agent')]);
/**
 * No edge leads to the prompt, so its case moves it from the loose steps to the main ones by hand.
 */
const prompt = draftOf([node('prompt', 'prompt')]);
/** Two triggers have no outline, so the edges are those of the server. */
const fromNote = draftOf(
  [node('start-2', 'trigger'), node('note', 'note'), node('llm', 'llm')],
  [{ id: 'e', from: 'note', to: 'llm', type: 'text' }],
);

// Each case holds its name, the draft, the text to show first and the node ids with a problem. A
// missing name comes first without hiding the agent's problem.
test.each([
  ['nothing', sound, null, []],
  ['a name', { ...withoutAgent, title: ' ' }, 'Give the workflow a name.', ['agent']],
  ['an agent', withoutAgent, 'Agent: Choose an agent.', ['agent']],
  [
    'a schedule first, then an agent',
    { ...withoutAgent, triggerProblem: true },
    'Manually: Correct the schedule.',
    ['start', 'agent'],
  ],
  [
    'a step behind a prompt',
    { ...prompt, outline: prompt.outline && { ...prompt.outline, main: ['prompt'], loose: [] } },
    'Prompt: Add a step after this prompt.',
    ['prompt'],
  ],
  [
    'an edge less',
    fromNote,
    'Model: A line joins this step and a note. Remove the line on a computer.',
    ['llm'],
  ],
])('a draft lacks %s', (_, draft, first, nodeIds) => {
  const problems = draftProblems(draft, [{ id: 'a1', name: 'Ada' }], t);
  expect(problems.first?.text ?? null).toBe(first);
  // The order of the ids counts too: the trigger's problem has to come before the agent's.
  expect([...problems.steps.keys()]).toEqual(nodeIds);
});
