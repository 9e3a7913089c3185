/*
 * Checks how workflow answers with words unknown to this app are decoded. The samples are valid
 * apart from invented words such as `pondering`, `moon` and `dream`, so each test shows what a
 * single word turns into, what is left out, and when the answer is marked as needing a newer app.
 */
import { expect, test } from 'vitest';
import {
  decodeRemoteWorkflowDetail,
  decodeRemoteWorkflowGitHubHistory,
  decodeRemoteWorkflowRunDetail,
} from './remote-workflows';

const node = (id: string, kind: string, members = {}) => ({
  id,
  kind,
  at: { x: 0, y: 0 },
  fields: {},
  ...members,
});
const edge = (from: string, to: string, type = 'text') => ({ id: `${from}-${to}`, from, to, type });

/**
 * Every detail built here has an unknown run status and an unknown trigger type outside its graph.
 * The row `all known` below still expects no mark, so only the graph decides about
 * `needsNewerApp`.
 */
const detail = (nodes: object[], edges: object[] = []) => ({
  summary: {
    id: 'w1',
    title: 'Tea',
    steps: 2,
    updatedAt: '1',
    lastRun: { status: 'pondering', at: '1' },
  },
  graph: { nodes, edges, strokes: [] },
  revision: 1,
  triggers: [{ nodeId: 'start', type: 'moon', nextDueAt: null, webhookUrl: null }],
});

const start = node('start', 'trigger');
const ask = node('ask', 'llm');

// The dream node keeps its id, place and fields but loses its schedule and is locked. The edge
// from ask to dream goes with the old kind, and the one from start to ask stays.
test('what this app does not know of a workflow is put into words that it knows', () => {
  const schedule = { kind: 'eclipse' };
  const dream = node('dream', 'dream', { fields: { depth: 3 }, schedule });
  const { summary, triggers, graph, needsNewerApp } = decodeRemoteWorkflowDetail(
    detail([start, ask, dream], [edge('start', 'ask'), edge('ask', 'dream')]),
  );
  expect(summary.lastRun?.status).toBe('stopped');
  expect(triggers[0]?.type).toBe('manual');
  expect(graph.nodes[2]).toEqual(node('dream', 'note', { fields: { depth: 3 }, locked: true }));
  expect(graph.edges.map(({ id }) => id)).toEqual(['start-ask']);
  expect(needsNewerApp).toBe(true);
});

// Each of the last three rows has one unknown word in the graph, and that is enough for the mark.
// When nothing is unknown the member is absent, not false.
test.each([
  ['all known', [start, ask], [edge('start', 'ask')], undefined],
  ['an edge that carries something new', [start, ask], [edge('start', 'ask', 'smell')], true],
  ['a new kind of trigger', [node('start', 'trigger', { fields: { trigger: 'moon' } })], [], true],
  ['a new kind of output', [node('end', 'output', { fields: { target: 'fax' } })], [], true],
])('with %s', (_, nodes, edges, needsNewerApp) => {
  expect(decodeRemoteWorkflowDetail(detail(nodes, edges)).needsNewerApp).toBe(needsNewerApp);
});

// Only text can be an unknown word. A missing status and the number 5 both reach the guard
// unchanged and are refused there.
test('a missing word is not made up', () => {
  const run = { id: 'r1', workflowId: 'w1', number: 1, triggerNodeId: null, source: 'manual' };
  const times = { error: null, startedAt: '1', endedAt: null };
  const decode = (members: object) =>
    decodeRemoteWorkflowRunDetail({ run: { ...run, ...times, ...members }, steps: [] });
  expect(decode({ status: 'pondering' }).run.status).toBe('stopped');
  expect(() => decode({})).toThrow('Invalid remote workflow run.');
  expect(() => decode({ status: 5 })).toThrow('Invalid remote workflow run.');
});

// An unknown event removes the delivery, whereas an unknown outcome or reason is only replaced:
// `postponed` becomes `skipped`, and `weather` becomes null.
test('a GitHub event that this app does not know is left out', () => {
  const delivery = (event: string) => ({
    id: event,
    nodeId: 'start',
    event,
    item: null,
    receivedAt: '1',
    outcome: 'postponed',
    reason: 'weather',
    runId: null,
  });
  const { deliveries } = decodeRemoteWorkflowGitHubHistory({
    deliveries: [delivery('pr.merged'), delivery('pr.framed')],
    runs: [],
  });
  expect(deliveries).toMatchObject([{ id: 'pr.merged', outcome: 'skipped', reason: null }]);
});
