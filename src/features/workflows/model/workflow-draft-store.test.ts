/*
 * Drives the shared draft store through its actions and checks what they leave behind in the
 * draft. A hook starts a new draft of a two-node workflow before each test, because the store is
 * one module-level instance that would otherwise carry state from test to test. The tests then
 * call actions, read the state again and compare it, often by asking whether there is something to
 * save.
 */
import { beforeEach, expect, test } from 'vitest';
import type { WorkflowGraph, WorkflowNode } from '#/contracts/automation/workflow-graph';
import type { WorkflowDetail } from '#/contracts/automation/workflow-runs';
import { draftChanged, draftFrom, draftGraph, draftGraphChanged } from './workflow-draft';
import { useWorkflowDraft } from './workflow-draft-store';

const node = (id: string, kind: WorkflowNode['kind'], fields: WorkflowNode['fields'] = {}) =>
  ({ id, kind, at: { x: 0, y: 0 }, fields }) satisfies WorkflowNode;

const GRAPH: WorkflowGraph = {
  nodes: [node('start', 'trigger'), node('agent', 'agent', { agentId: 'a1', task: 'Read' })],
  edges: [{ id: 'of-the-host', from: 'start', to: 'agent', type: 'text' }],
  strokes: [],
};

const detail = (graph: WorkflowGraph, more: Partial<WorkflowDetail> = {}): WorkflowDetail => ({
  summary: { id: 'w1', title: 'News', steps: 1, updatedAt: '', lastRun: null },
  graph,
  revision: 4,
  triggers: [],
  ...more,
});

/**
 * Has to be called anew for each read: an action replaces the state, so a state kept from before
 * it would still hold the old draft.
 */
const store = useWorkflowDraft.getState;

function draft() {
  const { draft: current } = store();
  if (!current) throw new Error('There is no draft.');
  return current;
}

beforeEach(() => store().start(draftFrom('s1', detail(GRAPH))));

test('a new workflow has nothing to save until it has a name', () => {
  store().start(draftFrom('s1'));
  expect(draft()).toMatchObject({ baseRevision: 0, mode: 'outline' });
  // Titles are compared trimmed, so two spaces count as the empty title that a new draft begins
  // with.
  store().setTitle('  ');
  expect(draftChanged(draft())).toBe(false);
  store().setTitle('News');
  expect(draftChanged(draft())).toBe(true);
});

test('a field that was taken away and set again is no change', () => {
  // Taking the field away and setting it again puts `agentId` behind `task`. The texts still
  // match, since `graphText` sorts the names of the fields before it compares.
  store().setFields('agent', { agentId: undefined });
  expect(draft().graph.nodes[1]?.fields).toEqual({ task: 'Read' });
  expect(draftGraphChanged(draft())).toBe(true);
  store().setFields('agent', { agentId: 'a1' });
  expect(draftGraphChanged(draft())).toBe(false);
});

test('a saved graph is the new base, while a new name still waits', () => {
  store().setTitle('Reports');
  store().add('output', 'main', 1);
  // Moves the base revision and the saved graph on, but not the saved title, so "Reports" still
  // differs from "News".
  store().graphSaved(5);
  expect(draft().baseRevision).toBe(5);
  expect([draftGraphChanged(draft()), draftChanged(draft())]).toEqual([false, true]);
});

test('a new output tells the user, and is a part of the flow', () => {
  const id = store().add('output', 'main', 1);
  // The edges in the draft's own graph are out of date once steps change, so they are read from
  // `draftGraph`.
  const { nodes, edges } = draftGraph(draft());
  expect(nodes.at(-1)).toMatchObject({ id, fields: { target: 'notify' } });
  expect(edges.map(({ from, to }) => [from, to])).toEqual([
    ['start', 'agent'],
    ['agent', id],
  ]);
});

test('there is one condition, and that in the main list', () => {
  expect(store().add('condition', 'yes', 0)).toBeNull();
  expect(store().add('condition', 'main', 0)).not.toBeNull();
  expect(store().add('condition', 'main', 0)).toBeNull();
  store().start(
    draftFrom('s1', detail({ ...GRAPH, nodes: [...GRAPH.nodes, node('if', 'condition')] })),
  );
  expect(draft().outline?.loose).toEqual(['if']);
  // The second condition is refused although the first is only loose: what counts is the graph,
  // not the place in the outline.
  expect(store().add('condition', 'main', 0)).toBeNull();
});

test('a copy stands behind its step, without what belongs to the canvas', () => {
  const locked = {
    ...node('agent', 'agent', { task: 'Read' }),
    locked: true,
    size: { width: 400 },
  };
  const nodes = [node('start', 'trigger'), locked, node('loose', 'agent')];
  store().start(draftFrom('s1', detail({ ...GRAPH, nodes })));
  // The trigger stands in no list, the second step is loose and the third doesn't exist; each
  // gives no edit, so there are still three nodes.
  for (const id of ['start', 'loose', 'gone']) store().duplicate(id);
  expect(draft().graph.nodes).toHaveLength(3);
  store().duplicate('agent');
  const copy = draft().graph.nodes.at(-1);
  // The x of 464 is the step's own 0 plus its width of 400 and 64 more. `locked` is gone because a
  // copy takes only the fields and the size over to a new step.
  expect(copy).toEqual({
    id: expect.stringMatching(/^agent-/),
    kind: 'agent',
    at: { x: 464, y: 0 },
    fields: { task: 'Read' },
    size: { width: 400 },
  });
  expect(draft().outline?.main).toEqual(['agent', copy?.id]);
});

const withPicture = { ...GRAPH, nodes: [...GRAPH.nodes, node('picture', 'image')] };

test.each([
  ['a picture step leaves the fields', detail(withPicture), 'fields'],
  ['a newer app leaves nothing', detail(GRAPH, { needsNewerApp: true }), 'read-only'],
] as const)('%s to edit', (_, given, mode) => {
  store().start(draftFrom('s1', given));
  expect(draft().mode).toBe(mode);
  const { graph } = draft();
  expect(store().add('agent', 'main', 0)).toBeNull();
  store().remove('agent');
  store().move('agent', 1);
  store().duplicate('agent');
  // Compares by identity: a refused edit hands back the very same draft, not an equal one.
  expect(draft().graph).toBe(graph);
  store().setFields('agent', { task: 'Write' });
  store().setSchedule('start', { kind: 'daily', time: '09:00' });
  // Fields and schedules can change in any mode but read-only, while the title below can change
  // even there.
  expect(draftGraphChanged(draft())).toBe(mode === 'fields');
  store().setTitle('Reports');
  expect(draft().title).toBe('Reports');
});

test('nobody hears of what changes nothing', () => {
  let changes = 0;
  const stop = useWorkflowDraft.subscribe(() => {
    changes += 1;
  });
  store().setTriggerProblem(false);
  store().move('agent', 1);
  store().clear();
  store().setTitle('Reports');
  stop();
  // Only `clear` is heard. The flag was false already, the only step of its list has nowhere to
  // move, and without a draft there is no title to set.
  expect([changes, store().draft]).toEqual([1, null]);
});
