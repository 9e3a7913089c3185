/*
 * Sample workflows that differ in the shape of their graphs: branches that join, a branch with no
 * steps, loose nodes with a pen stroke, a picture step and a very long chain. Most graphs come
 * from `flow`, and `SHAPES` adds titles, times and past runs to them. `workflows.ts` appends that
 * list to the studio's own workflows. A run's `failsAt` must be the id of a step in its graph.
 */
import type { WorkflowGraph } from '#/contracts/automation/workflow-graph';
import { day, timeText } from '../script';
import { flow, step } from './flow';
import type { WorkflowContent } from './workflow-content';

const at = (daysAgo: number, time: string) => timeText(day(daysAgo, time));

/**
 * Both branches have one step, so `post` gets two edges, from `museum` and from `island`.
 */
const TRIP = flow(
  step('start', 'trigger', { trigger: 'manual' }),
  step('weather', 'agent', { agentId: 'mira', task: 'Find out how the weather will be.' }),
  step('rain', 'condition', { rule: 'Will it rain?' }),
  step('museum', 'llm', { prompt: 'Suggest a museum.' }, { branch: 'yes' }),
  step('island', 'llm', { prompt: 'Suggest an island.' }, { branch: 'no' }),
  step('post', 'output', { target: 'notify' }),
);

/**
 * Nothing stands on the `no` branch, so `write` follows `reason` and also `late` directly. The
 * older of its two runs carries `LONGER_REPORT` as its own graph, because the step `check` no
 * longer exists in this one.
 */
const REPORT = flow(
  step('start', 'trigger', { trigger: 'manual' }),
  step('late', 'condition', { rule: 'Is any ferry late?' }),
  step('reason', 'agent', { agentId: 'mira', task: 'Find out why.' }, { branch: 'yes' }),
  step('write', 'llm', { prompt: 'Write two lines for the notice board.' }),
);

/** Before somebody deleted the step in which the numbers were checked. */
const LONGER_REPORT = flow(
  step('start', 'trigger', { trigger: 'manual' }),
  step('check', 'llm', { prompt: 'Check the numbers.' }),
  step('write', 'llm', { prompt: 'Write two lines for the notice board.' }),
);

/**
 * Used by both `SKETCH` and the song workflow, so a change here shows in both. Its two steps stand
 * at x = 0 and 280, which is why the extra step of `song` in `NEWER_STEPS` is placed at 560.
 */
const PLAIN = flow(
  step('start', 'trigger', { trigger: 'manual' }),
  step('collect', 'llm', { prompt: 'Collect what is new.' }),
);

/**
 * Written by hand, since `flow` joins every step to an earlier one and draws no strokes. The three
 * added nodes have no edges: `later` is a real step that nothing leads to, while the note and the
 * frame only annotate.
 */
const SKETCH: WorkflowGraph = {
  nodes: [
    ...PLAIN.nodes,
    {
      id: 'later',
      kind: 'agent',
      at: { x: 0, y: 500 },
      fields: { agentId: 'otto', task: 'Add the costs.' },
    },
    { id: 'idea', kind: 'note', at: { x: 300, y: 500 }, fields: { text: 'Ask Otto first' } },
    {
      id: 'frame',
      kind: 'shape',
      at: { x: 280, y: 480 },
      fields: {},
      size: { width: 200, height: 90 },
    },
  ],
  edges: PLAIN.edges,
  strokes: [
    {
      id: 'arrow',
      brush: 'pen',
      color: 'blue',
      width: 3,
      points: [
        { x: 10, y: 400 },
        { x: 90, y: 460 },
      ],
    },
  ],
};

/** No list can tell its way: it has a picture step. */
const POSTER = flow(
  step('start', 'trigger', { trigger: 'manual' }),
  step('words', 'llm', { prompt: 'Find three words for the summer festival.' }),
  step('draw', 'image', { prompt: 'A poster with these words.' }),
);

/**
 * The trigger and 199 shelves make 200 steps in one chain, the last at x = 199 × 280 = 55,720.
 * Numbers start at 1, so the ids run from `shelf-1` to `shelf-199`.
 */
const INVENTORY = flow(
  step('start', 'trigger', { trigger: 'manual' }),
  ...Array.from({ length: 199 }, (_, index) =>
    step(`shelf-${index + 1}`, 'llm', { prompt: `Count what stands on shelf ${index + 1}.` }),
  ),
);

/** Workflows of every shape that a canvas allows. */
export const SHAPES: WorkflowContent[] = [
  {
    id: 'trip',
    title: 'Sunday trip',
    updatedAt: at(3, '08:15'),
    graph: TRIP,
    runs: [{ at: at(2, '08:30') }],
  },
  {
    id: 'late-ferries',
    title: 'Late ferries',
    updatedAt: at(4, '12:00'),
    graph: REPORT,
    runs: [
      { at: at(9, '07:00'), graph: LONGER_REPORT },
      { at: at(3, '07:00'), failsAt: 'reason', isRetried: true },
    ],
  },
  { id: 'sketch', title: 'Sketch', updatedAt: at(6, '15:45'), graph: SKETCH, runs: [] },
  { id: 'poster', title: 'Festival poster', updatedAt: at(11, '09:30'), graph: POSTER, runs: [] },
  { id: 'song', title: 'Song of the week', updatedAt: at(1, '19:20'), graph: PLAIN, runs: [] },
  { id: 'inventory', title: 'Inventory', updatedAt: at(40, '10:10'), graph: INVENTORY, runs: [] },
];

/** Steps of a kind that no app knows, by workflow. */
export const NEWER_STEPS: Partial<Record<string, readonly object[]>> = {
  song: [{ id: 'sing', kind: 'music', at: { x: 560, y: 0 }, fields: { style: 'shanty' } }],
};
