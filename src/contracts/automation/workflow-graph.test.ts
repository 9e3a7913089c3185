/*
 * Exercises the graph rules on small hand-built graphs. Two factories supply the parts that a case
 * does not care about, and tables of cases feed the results to the search for problems, the search
 * for loops and the node guard. The remaining tests cover a very long chain, the guard of a whole
 * graph and the reading of agent ids. The shared node list is reused across tests, so changing an
 * id or kind in it affects several of them.
 */
import { expect, test } from 'vitest';
import {
  graphAgentIds,
  isWorkflowEdge,
  isWorkflowGraph,
  isWorkflowNode,
  isWorkflowStepKind,
  type WorkflowEdge,
  type WorkflowNode,
  type WorkflowNodeKind,
  workflowGraphProblemAt,
  workflowLoopEdges,
} from './workflow-graph';

function node(id: string, kind: WorkflowNodeKind, fields: WorkflowNode['fields'] = {}) {
  return { id, kind, at: { x: 0, y: 0 }, fields } satisfies WorkflowNode;
}

/**
 * The id is built from the two ends, which is why the loop cases can expect names such as "b-a".
 * `more` is spread last and wins, so a second edge between the same nodes can be given an id of
 * its own.
 */
function edge(from: string, to: string, more: Partial<WorkflowEdge> = {}): WorkflowEdge {
  return { id: `${from}-${to}`, from, to, type: 'text', ...more };
}

const nodes = [
  node('note', 'note'),
  node('prompt', 'prompt'),
  node('agent', 'agent', { agentId: 'agent-1' }),
  node('image', 'image'),
  node('if', 'condition'),
  node('out', 'output'),
];

// A case with a problem must have the faulty edge last in its list, because the test compares the
// reported edge with the last one. The note case also fixes the order of the checks: a note has no
// ports either, yet "annotation" is reported before "port".
test.each([
  ['a sound graph', [edge('prompt', 'agent'), edge('image', 'out', { type: 'image' })], null],
  ['an edge from a note', [edge('note', 'agent', { type: 'file' })], 'annotation'],
  ['a prompt that gives an image', [edge('prompt', 'agent', { type: 'image' })], 'port'],
  ['an image step that takes a file', [edge('agent', 'image', { type: 'file' })], 'port'],
  ['an edge from nowhere', [edge('gone', 'agent')], 'port'],
  ['a condition without an answer', [edge('if', 'agent')], 'condition-branch'],
  ['an answer from an agent', [edge('agent', 'out', { branch: 'yes' })], 'branch'],
  [
    'both answers lead to one node',
    [edge('if', 'out', { branch: 'yes' }), edge('if', 'out', { branch: 'no' })],
    null,
  ],
  [
    'the same answer twice',
    [edge('if', 'out', { branch: 'yes' }), edge('if', 'out', { branch: 'yes', id: 'again' })],
    'duplicate',
  ],
])('problem of %s', (_, edges, problem) => {
  const found = workflowGraphProblemAt({ nodes, edges });
  expect(found?.problem ?? null).toBe(problem);
  // toBe compares identity: the result must hold the very edge object that was passed in, not a
  // copy.
  expect(found?.edge).toBe(problem === null ? undefined : edges.at(-1));
});

// The edge that closes a loop depends on where the walk begins. In the third case "t" goes first
// although it is listed last, so the walk is t, a, b and "b-a" leads back; beginning at "b" would
// have found "a-b" instead.
test.each([
  ['the first listed node begins', ['a', 'b'], [edge('a', 'b'), edge('b', 'a')], ['b-a']],
  ['and so the other way round', ['b', 'a'], [edge('a', 'b'), edge('b', 'a')], ['a-b']],
  [
    'a node that nothing leads to begins before both',
    ['b', 'a', 't'],
    [edge('a', 'b'), edge('b', 'a'), edge('t', 'a')],
    ['b-a'],
  ],
  ['two ways to one node are no loop', ['a'], [edge('a', 'b'), edge('a', 'c'), edge('b', 'c')], []],
  ['a node leads to itself', ['a'], [edge('a', 'a')], ['a-a']],
])('loop: %s', (_, ids, edges, expected) => {
  const listed = ids.map((id) => ({ id }));
  expect([...workflowLoopEdges(listed, edges)]).toEqual(expected);
});

// A recursive walk would overflow the call stack at this depth. The closing edge leaves the last
// node, so it can be found only if the walk gets that far.
test('a chain of 100,000 nodes is walked to its end', () => {
  const chain = Array.from({ length: 100_000 }, (_, index) => edge(`${index}`, `${index + 1}`));
  const back = edge('100000', '0');
  expect([...workflowLoopEdges([{ id: '0' }], [...chain, back])]).toEqual([back.id]);
});

test.each([
  ['a trigger with a schedule', { kind: 'trigger', schedule: { kind: 'hourly', minute: 5 } }, true],
  ['another node with a schedule', { schedule: { kind: 'hourly', minute: 5 } }, false],
  ['an empty size', { size: {}, locked: true }, true],
  ['no width', { size: { width: 0 } }, false],
  ['at the border', { at: { x: 1_000_000, y: -1_000_000 } }, true],
  ['beyond the border', { at: { x: 1_000_000.5, y: 0 } }, false],
  ['settings of each kind', { fields: { a: '', b: false, c: 1.5 } }, true],
  ['a setting of null', { fields: { a: null } }, false],
  ['a setting without a name', { fields: { '': 1 } }, false],
])('node: %s', (_, change, accepted) => {
  // The base is an agent node, so a case with a schedule passes only when it also changes the kind
  // to "trigger".
  expect(isWorkflowNode({ ...node('n', 'agent'), ...change })).toBe(accepted);
});

test('a graph names each node once, and its edges lead to its own nodes', () => {
  const point = { x: 1, y: 2 };
  const stroke = { id: 's', brush: 'pen', color: '#ff0000', width: 2, points: [point, point] };
  const graph = { nodes, edges: [edge('prompt', 'agent')], strokes: [stroke] };
  expect(isWorkflowGraph(graph)).toBe(true);
  expect(isWorkflowGraph({ ...graph, nodes: [...nodes, node('note', 'note')] })).toBe(false);
  expect(isWorkflowGraph({ ...graph, edges: [edge('prompt', 'gone')] })).toBe(false);
  // An edge from a node to itself is refused by the guard, although workflowLoopEdges can deal
  // with one.
  expect(isWorkflowEdge(edge('agent', 'agent'))).toBe(false);
});

// Neither an agent node with an empty agentId nor an llm node that happens to have the field
// contributes an id. A kind that is not known counts as a step, since only the annotation kinds
// are excluded.
test('agents are read from agent nodes that have one', () => {
  const others = [node('a', 'agent', { agentId: '' }), node('l', 'llm', { agentId: 'agent-2' })];
  expect(graphAgentIds({ nodes: [...nodes, ...others] })).toEqual(['agent-1']);
  expect(['text', 'agent', 'from-newer-host'].map(isWorkflowStepKind)).toEqual([false, true, true]);
});
