/*
 * Builds small graphs from short strings and checks both ways between graph and outline: what
 * workflowOutline reads from edges, when it gives null, and which edges graphWithOutline makes
 * again. The place of a word in the node string is its x on the canvas, so a test states canvas
 * order just by writing the nodes in that order. The later tests cover what rests on an outline:
 * reading order, prompts without a step to get them, and moves inside a list.
 */
import { expect, test } from 'vitest';
import {
  isWorkflowGraph,
  WORKFLOW_NODE_KINDS,
  type WorkflowBranch,
  type WorkflowEdge,
  type WorkflowGraph,
  type WorkflowNode,
} from '#/contracts/automation/workflow-graph';
import {
  canMove,
  graphWithOutline,
  outlineListOf,
  outlineProblems,
  readingOrder,
  workflowOutline,
} from './workflow-outline';

/** A node such as "agent-2", from left to right. */
function node(id: string, x: number): WorkflowNode {
  // The kind is what stands before the first hyphen: "output-2" is an output. An unknown word
  // gives an agent.
  const kind = WORKFLOW_NODE_KINDS.find((name) => name === id.split('-')[0]) ?? 'agent';
  return { id, kind, at: { x, y: 0 }, fields: {} };
}

/** An edge such as "condition.yes>agent". */
function edge(text: string): WorkflowEdge {
  // "condition.yes>agent" gives from "condition", branch "yes" and to "agent". Without a dot there
  // is no branch, and the key is left out below.
  const [source = '', to = ''] = text.split('>');
  const [from = '', branch] = source.split('.');
  return {
    id: text,
    from,
    to,
    type: 'text',
    ...(branch && { branch: branch as WorkflowBranch }),
  };
}

/**
 * `map` hands the index to `node` as x, so "trigger note" puts the trigger at 0 and the note at 1.
 * Splitting an empty string still gives one empty word, which `filter(Boolean)` drops before it
 * becomes an edge without ends.
 */
function graph(nodes: string, edges = ''): WorkflowGraph {
  return {
    nodes: nodes.split(' ').map(node),
    edges: edges.split(' ').filter(Boolean).map(edge),
    strokes: [],
  };
}

const PATHS = 'trigger>condition condition.yes>agent-1 condition.no>agent-2';

// Each row names only the lists that differ from an outline with nothing but a trigger. Some rows
// give edges in another order than the nodes, to show that the canvas decides: prompt-2 is linked
// before prompt-1, yet prompt-1 lies further left and comes first. Prompt-3 leads to the condition
// and so closes the main list.
test.each([
  ['a new workflow', graph('trigger'), {}],
  ['a note beside the steps', graph('trigger note'), {}],
  [
    'outputs open the list in canvas order',
    graph('trigger output-2 output-1 agent', 'trigger>agent trigger>output-1 trigger>output-2'),
    { main: ['output-2', 'output-1', 'agent'] },
  ],
  [
    'paths that end',
    graph('trigger condition agent-1 agent-2', PATHS),
    { condition: 'condition', yes: ['agent-1'], no: ['agent-2'] },
  ],
  [
    'one path alone',
    graph('trigger condition agent', 'trigger>condition condition.yes>agent'),
    { condition: 'condition', yes: ['agent'] },
  ],
  [
    'empty paths that meet at once',
    graph('trigger condition agent', 'trigger>condition condition.yes>agent condition.no>agent'),
    { condition: 'condition', after: ['agent'] },
  ],
  [
    'an output of both paths',
    graph(
      'trigger condition agent output',
      'trigger>condition condition.yes>agent agent>output condition.no>output',
    ),
    { condition: 'condition', yes: ['agent'], after: ['output'] },
  ],
  [
    'prompts stand before what gets them',
    graph(
      'trigger prompt-1 prompt-2 agent prompt-3 condition',
      'trigger>agent prompt-2>agent prompt-1>agent agent>condition prompt-3>condition',
    ),
    { main: ['prompt-1', 'prompt-2', 'agent', 'prompt-3'], condition: 'condition' },
  ],
  [
    'a prompt of a loose step is loose',
    graph('trigger prompt agent', 'prompt>agent'),
    { loose: ['prompt', 'agent'] },
  ],
])('outline of %s', (_, given, expected) => {
  const outline = workflowOutline(given);
  expect(outline).toEqual({
    trigger: 'trigger',
    main: [],
    condition: null,
    yes: [],
    no: [],
    after: [],
    loose: [],
    ...expected,
  });
  // The edges made from the outline must read back as the same outline. Outlines are compared and
  // not edges, since the new edges get ids of their own, such as "trigger>agent:text".
  expect(outline && workflowOutline(graphWithOutline(given, outline))).toEqual(outline);
});

// Rows that fail for different reasons. In the one with an output in the middle, the yes path is
// agent-1, agent-3; the output follows agent-1, which is not the end of that path, so it cannot
// stand where the paths meet. The loose step fails because an edge from a loose step may only lead
// to another loose one.
test.each([
  ['a picture step', graph('trigger image')],
  ['two triggers', graph('trigger trigger-2')],
  ['two conditions', graph('trigger condition condition-2')],
  [
    'a fork without a condition',
    graph('trigger agent-1 agent-2', 'trigger>agent-1 trigger>agent-2'),
  ],
  ['an edge to a note', graph('trigger note', 'trigger>note')],
  [
    'paths that meet in a third way in',
    graph(
      'trigger condition agent-1 agent-2 agent-3',
      `${PATHS} agent-1>agent-3 agent-2>agent-3 condition.no>agent-3`,
    ),
  ],
  [
    'an output in the middle of one path and at the end of the other',
    graph(
      'trigger condition agent-1 agent-2 agent-3 output',
      `${PATHS} agent-1>agent-3 agent-1>output agent-2>output`,
    ),
  ],
  [
    'a prompt for two steps',
    graph('trigger agent prompt agent-2', 'trigger>agent prompt>agent prompt>agent-2'),
  ],
  [
    'a loose step that leads into the flow',
    graph('trigger agent output agent-2', 'trigger>agent agent>output agent-2>output'),
  ],
  ['a loop', graph('trigger agent-1 agent-2', 'trigger>agent-1 agent-1>agent-2 agent-2>agent-1')],
])('no outline: %s', (_, given) => {
  expect(workflowOutline(given)).toBeNull();
  const inCanvasOrder = given.nodes.filter(({ kind }) => kind !== 'note');
  // Without an outline the order comes from x alone. The nodes are handed over in reverse, so
  // keeping the order of the array would fail; `given.nodes` already runs from left to right.
  expect(readingOrder({ ...given, nodes: given.nodes.toReversed() })).toEqual(inCanvasOrder);
});

test('the flow gets edges of its own; those between loose steps stay as they are', () => {
  const loose = 'agent-3 agent-4';
  const given = graph(`trigger condition agent-1 agent-2 ${loose}`, `${PATHS} agent-3>agent-4`);
  const outline = workflowOutline(given);
  // Flow edges come first, in the order of the outline, with ids made from their ends and type.
  // The loose edge keeps its id without ":text", which shows that it was taken over and not made
  // again.
  expect(outline && graphWithOutline(given, outline).edges).toEqual([
    { id: 'trigger>condition:text', from: 'trigger', to: 'condition', type: 'text' },
    {
      id: 'condition.yes>agent-1:text',
      from: 'condition',
      to: 'agent-1',
      type: 'text',
      branch: 'yes',
    },
    {
      id: 'condition.no>agent-2:text',
      from: 'condition',
      to: 'agent-2',
      type: 'text',
      branch: 'no',
    },
    { id: 'agent-3>agent-4', from: 'agent-3', to: 'agent-4', type: 'text' },
  ]);
});

test('long node ids still make edges that a server takes', () => {
  // Each id has 127 characters, and the two differ only in the last. Joined with ">" and ":text"
  // they make an edge id of 260; past the limit, the end is replaced by a hash of the whole id.
  const [first, second] = ['a', 'b'].map((end) => `agent-${'x'.repeat(120)}${end}`);
  const given = graph(`trigger ${first} ${second}`, `trigger>${first} ${first}>${second}`);
  const outline = workflowOutline(given);
  expect(outline && isWorkflowGraph(graphWithOutline(given, outline))).toBe(true);
});

test('a prompt needs a step behind it in its own list, or the condition', () => {
  const given = graph('trigger condition agent prompt-1 prompt-2 prompt-3');
  // Written by hand, because `workflowOutline` would call prompts without edges loose. Only the
  // kinds of the nodes are read from the graph here.
  const outline = {
    trigger: 'trigger',
    main: ['prompt-1'],
    condition: 'condition',
    yes: ['prompt-2', 'prompt-3'],
    no: [],
    after: ['agent'],
    loose: [],
  };
  // The condition gets prompt-1. The agent in `after` does not help the two prompts that end the
  // yes path, as each list is judged alone. Lists are walked from their end, so prompt-3 is found
  // first; hence the sort.
  expect([...outlineProblems(outline, given).keys()].sort()).toEqual(['prompt-2', 'prompt-3']);
  // With no condition behind the main list, its last prompt has nothing to go to.
  const alone = { ...outline, condition: null, yes: [], after: [] };
  expect([...outlineProblems(alone, given).keys()]).toEqual(['prompt-1']);
});

test('steps move inside their list', () => {
  const given = graph('trigger agent-1 agent-2 agent-3', 'trigger>agent-1 agent-1>agent-2');
  const outline = workflowOutline(given);
  if (!outline) throw new Error('There is no outline.');
  // One row for each node: its list, whether it can go up, whether it can go down. Agent-1 at
  // place 0 of 2 can only go down. The trigger is in no list, and agent-3, which no edge reaches,
  // is loose and cannot move.
  const moves = given.nodes.map(({ id }) => [
    outlineListOf(outline, id),
    canMove(outline, id, -1),
    canMove(outline, id, 1),
  ]);
  expect(moves).toEqual([
    [null, false, false],
    ['main', false, true],
    ['main', true, false],
    ['loose', false, false],
  ]);
});
