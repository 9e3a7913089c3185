/*
 * Checks the edits of a flow in two ways. The first tests build small flows and compare exact
 * positions, lists and refusals. The last one makes long chains of random edits and checks after
 * each that the outline read back from the saved graph is the one that was edited. Each edit takes
 * a graph with its outline and gives a new pair, so the two must be passed on together.
 */
import { expect, test } from 'vitest';
import type { WorkflowGraph, WorkflowNode } from '#/contracts/automation/workflow-graph';
import { seededRandom } from '#/shared/lib/seeded-random';
import {
  FLOW_LISTS,
  graphWithOutline,
  outlineProblems,
  type WorkflowOutline,
  workflowOutline,
} from './workflow-outline';
import {
  ADDABLE_KINDS,
  connectStep,
  insertCondition,
  insertStep,
  moveStep,
  type OutlineEdit,
  removeStep,
} from './workflow-outline-edits';

function node(id: string, kind: WorkflowNode['kind'], x = 0, y = 0): WorkflowNode {
  return { id, kind, at: { x, y }, fields: {} };
}

const NEW: OutlineEdit = {
  graph: { nodes: [node('start', 'trigger')], edges: [], strokes: [] },
  outline: { trigger: 'start', main: [], condition: null, yes: [], no: [], after: [], loose: [] },
};

/**
 * Keyed by id, so the order of the nodes plays no part in the comparison.
 */
const positions = ({ graph }: OutlineEdit) =>
  Object.fromEntries(graph.nodes.map(({ id, at }) => [id, [at.x, at.y]]));

/**
 * The condition goes in at index 1, behind the agent, and its two paths then get a step each.
 */
function grown(): OutlineEdit {
  let edit = insertStep(NEW.graph, NEW.outline, 'main', 0, node('agent', 'agent'));
  edit = insertCondition(edit.graph, edit.outline, 1, node('if', 'condition'));
  edit = insertStep(edit.graph, edit.outline, 'yes', 0, node('llm', 'llm'));
  return insertStep(edit.graph, edit.outline, 'no', 0, node('approval', 'approval'));
}

test('new steps stand along the canvas, and push what follows to the right', () => {
  const edit = grown();
  // Both paths begin at the same x, the yes path 200 above the main line and the no path 200 below
  // it.
  expect(positions(edit)).toEqual({
    start: [0, 0],
    agent: [344, 0],
    if: [760, 0],
    llm: [1128, -200],
    approval: [1128, 200],
  });
  // The prompt takes the agent's place at 344, and everything behind it moves by 360: 344 to 704,
  // 760 to 1120, 1128 to 1488. The trigger stays.
  const { graph, outline } = insertStep(edit.graph, edit.outline, 'main', 0, node('p', 'prompt'));
  expect(positions({ graph, outline })).toEqual({
    start: [0, 0],
    p: [344, 0],
    agent: [704, 0],
    if: [1120, 0],
    llm: [1488, -200],
    approval: [1488, 200],
  });
});

test('a step on one path makes room there and behind both', () => {
  let edit = grown();
  edit = insertStep(edit.graph, edit.outline, 'after', 0, node('last', 'agent'));
  // The new step takes the place of `llm`, which moves from 1128 to 1488. The step on the other
  // path keeps its x, while the one behind both paths has to give way.
  edit = insertStep(edit.graph, edit.outline, 'yes', 0, node('first', 'prompt'));
  expect(positions(edit)).toMatchObject({
    first: [1128, -200],
    llm: [1488, -200],
    approval: [1128, 200],
    last: [1904, -200],
  });
});

test('a condition takes the steps behind it out of the main list, and its paths with it', () => {
  let edit = NEW;
  for (const id of ['a', 'b', 'c']) {
    const { length } = edit.outline.main;
    edit = insertStep(edit.graph, edit.outline, 'main', length, node(id, 'agent'));
  }
  // At index 1, "a" stays in the main list, and "b" and "c" go to the list behind the paths.
  edit = insertCondition(edit.graph, edit.outline, 1, node('if', 'condition'));
  edit = insertStep(edit.graph, edit.outline, 'no', 0, node('d', 'agent'));
  expect(edit.outline).toMatchObject({
    main: ['a'],
    condition: 'if',
    no: ['d'],
    after: ['b', 'c'],
  });
  // Takes "d" out of the graph along with its path, while "b" and "c" return to the main list.
  edit = removeStep(edit.graph, edit.outline, 'if');
  expect(edit.outline).toEqual({ ...NEW.outline, main: ['a', 'b', 'c'] });
  expect(edit.graph.nodes.map(({ id }) => id)).toEqual(['start', 'a', 'b', 'c']);
});

test('a step from an address lands inside the list', () => {
  const { graph, outline } = insertStep(NEW.graph, NEW.outline, 'main', 0, node('a', 'agent'));
  // Each insertion starts from the same list of one step. -1 and NaN land at the front, 1.5 and 9
  // at the end.
  const places = [-1, Number.NaN, 1.5, 9].map(
    (index) => insertStep(graph, outline, 'main', index, node('b', 'agent')).outline.main,
  );
  expect(places).toEqual([
    ['b', 'a'],
    ['b', 'a'],
    ['a', 'b'],
    ['a', 'b'],
  ]);
});

test('what stands in no list stays', () => {
  const { graph, outline } = grown();
  // Removing the trigger gives the pair back unchanged, whereas the refused edits below give null.
  expect(removeStep(graph, outline, 'start')).toEqual({ graph, outline });
  const loose = { ...outline, loose: ['x', 'y'] };
  const nodes = [...graph.nodes, node('x', 'agent'), node('y', 'condition')];
  expect(moveStep({ ...graph, nodes }, loose, 'x', 1)).toBeNull();
  expect(connectStep({ ...graph, nodes }, loose, 'y')).toBeNull();
  expect(connectStep({ ...graph, nodes }, loose, 'agent')).toBeNull();
  // As the flow has a condition, the connected step joins the list behind its paths.
  expect(connectStep({ ...graph, nodes }, loose, 'x')?.outline).toMatchObject({
    after: ['x'],
    loose: ['y'],
  });
});

/** Loose steps, joined among themselves, and a note. */
const LOOSE: WorkflowGraph = {
  nodes: [
    node('start', 'trigger'),
    node('note', 'note', 50, 50),
    node('l1', 'agent', 0, 900),
    node('l2', 'output', 400, 900),
    node('l3', 'prompt', 0, 1200),
    node('l4', 'llm', 400, 1200),
  ],
  edges: [
    { id: 'own', from: 'l1', to: 'l2', type: 'text' },
    { id: 'fed', from: 'l3', to: 'l4', type: 'text' },
  ],
  strokes: [],
};

/**
 * Gives null for an edit that is not allowed. Each choice comes from the `random` passed in, so
 * the same seed repeats the same edits.
 */
function randomEdit({ graph, outline }: OutlineEdit, random: () => number, id: string) {
  // Gives undefined for an empty list, hence the fallbacks where it is called.
  const any = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)];
  // The paths and the list behind them are offered only when there is a condition; without one,
  // just the main list is left.
  const list = any(FLOW_LISTS.filter((name) => name === 'main' || outline.condition)) ?? 'main';
  // The extra 1 lets a step be appended: a list of two can give 0, 1 or 2.
  const index = Math.floor(random() * (outline[list].length + 1));
  const existing = any(graph.nodes)?.id ?? '';
  // Repeated names set the odds: of eight entries four add and one removes, so flows tend to grow.
  switch (any(['add', 'add', 'add', 'add', 'move', 'move', 'connect', 'remove'])) {
    case 'move':
      return moveStep(graph, outline, existing, random() < 0.5 ? -1 : 1);
    case 'connect':
      return connectStep(graph, outline, any(outline.loose) ?? '');
    case 'remove':
      return removeStep(graph, outline, existing);
    default: {
      const added = node(id, any(ADDABLE_KINDS) ?? 'agent');
      if (added.kind !== 'condition') return insertStep(graph, outline, list, index, added);
      return outline.condition ? null : insertCondition(graph, outline, index, added);
    }
  }
}

/** Prompts that no step gets are loose for whoever reads the graph. */
function asRead({ graph, outline }: OutlineEdit): WorkflowOutline {
  // Steps with a problem leave their lists and count as loose. The loose ones are then put in the
  // order of the graph's nodes, since the comparison heeds order.
  const problems = outlineProblems(outline, graph);
  const withoutProblems = (ids: readonly string[]) => ids.filter((id) => !problems.has(id));
  const loose = new Set([...outline.loose, ...problems.keys()]);
  return {
    ...outline,
    main: withoutProblems(outline.main),
    yes: withoutProblems(outline.yes),
    no: withoutProblems(outline.no),
    after: withoutProblems(outline.after),
    loose: graph.nodes.map(({ id }) => id).filter((id) => loose.has(id)),
  };
}

test('whatever was edited comes back from the graph as it was left', () => {
  // 300 seeds with 30 edits each make 9000 comparisons.
  for (let seed = 0; seed < 300; seed += 1) {
    const random = seededRandom(`workflow ${seed}`);
    const outline = workflowOutline(LOOSE);
    if (!outline) throw new Error('The first graph has no outline.');
    let edit: OutlineEdit = { graph: LOOSE, outline };
    for (let step = 0; step < 30; step += 1) {
      // A refused edit keeps the last state. The id is made of seed and step, so no two added
      // nodes share one.
      edit = randomEdit(edit, random, `${seed}-${step}`) ?? edit;
      const saved = graphWithOutline(edit.graph, edit.outline);
      // The message names the seed and step, which is enough to run a failing chain again.
      expect(workflowOutline(saved), `seed ${seed}, step ${step}`).toEqual(asRead(edit));
    }
  }
});
