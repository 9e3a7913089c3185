/*
 * Plays through saves whose answer never arrived, against a server kept in memory. A test makes a
 * draft, presses save with `press`, and then looks at what the saving reports and at what the
 * server holds. The memory object ties presses together: with the same one, a later press can know
 * what an earlier one sent; with a new one, it stands for somebody else. Notes on the first node
 * tell whose graph is stored.
 */
import { expect, test } from 'vitest';
import type { WorkflowGraph } from '#/contracts/automation/workflow-graph';
import type { WorkflowDetail } from '#/contracts/automation/workflow-runs';
import {
  draftChanged,
  draftFrom,
  type WorkflowDraft,
  withFields,
  withSaveInDoubt,
} from './workflow-draft';
import { type SaveMemory, type WorkflowRequests, workflowSaving } from './workflow-saving';

const SERVER = 'studio';

const detail = (id: string, title: string, graph: WorkflowGraph, revision = 1): WorkflowDetail => ({
  summary: { id, title, steps: 1, updatedAt: '', lastRun: null },
  graph,
  revision,
  triggers: [],
});

/** A server that answers as the real ones do. */
function server(...workflows: WorkflowDetail[]) {
  // Throws for an unknown id; inside the async requests below this becomes a rejected promise.
  const find = (id: string) => {
    const found = workflows.find(({ summary }) => summary.id === id);
    if (!found) throw new Error('It is gone.');
    return found;
  };
  const requests: WorkflowRequests = {
    listWorkflows: async () => workflows.map(({ summary }) => summary),
    // A copy, since saving and renaming change the stored object in place and would otherwise
    // reach into what a test has loaded.
    loadWorkflow: async (id) => structuredClone(find(id)),
    async createWorkflow({ title, graph }) {
      // Ids count what is there: the first workflow made on an empty server is "w1", and one made
      // beside an older one is "w2". The tests below rely on this.
      const made = detail(`w${workflows.length + 1}`, title, graph ?? draftFrom(SERVER).graph);
      workflows.push(made);
      return structuredClone(made);
    },
    async saveWorkflowGraph({ workflowId, baseRevision, graph }) {
      const workflow = find(workflowId);
      // A save counts only on the revision it was based on. Otherwise nothing is written, and the
      // answer carries the stored workflow. A save based on 1 leaves 2, so a second one based on 1
      // is refused.
      if (workflow.revision !== baseRevision) {
        return { ok: false, conflict: structuredClone(workflow) };
      }
      Object.assign(workflow, { graph, revision: baseRevision + 1 });
      return { ok: true, revision: workflow.revision };
    },
    async renameWorkflow({ workflowId, title }) {
      find(workflowId).summary.title = title;
      return find(workflowId).summary;
    },
  };
  return { requests, workflows };
}

const NODE = 'trigger-start';
const change = (draft: WorkflowDraft, note: string) => withFields(draft, NODE, { note });

/**
 * Sending is left to the test, so it can also ask `hasHappened` before or without it. The default
 * memory is a new object for each call.
 */
function press(requests: WorkflowRequests, draft: WorkflowDraft, memory: SaveMemory = {}) {
  const { baseRevision } = draft;
  return workflowSaving(requests, { draft, baseRevision, memory, onGraphSaved: () => {} });
}

test('a new workflow whose answer got lost is found, and takes what was typed since', async () => {
  const old = detail('old', 'News', draftFrom(SERVER).graph);
  const { requests, workflows } = server(old);
  // Name and steps match the older workflow, so these alone cannot tell which one was made. The
  // blank at the end of the title must not hinder the search either.
  const draft = { ...draftFrom(SERVER), title: 'News ' };
  const memory: SaveMemory = {};
  const first = press(requests, draft, memory);
  await first.send();
  // As if nothing had been heard.
  delete memory.made;
  expect(await first.hasHappened()).toBe(true);
  // The new workflow, not "old", which bears the same name.
  expect(first.end.savedId).toBe('w2');

  // Still a draft of a new workflow, but the memory now knows "w2". The send must change that one;
  // a third title in the list below would mean that it was made twice.
  const second = press(requests, { ...change(draft, 'more'), title: 'Late news' }, memory);
  expect(await second.hasHappened()).toBe(false);
  await second.send();
  expect(workflows.map(({ summary }) => summary.title)).toEqual(['News', 'Late news']);
  expect(workflows[1]?.graph.nodes[0]?.fields.note).toBe('more');
});

test('one with the same name that was there before is no new one', async () => {
  const { requests } = server(detail('old', 'News', draftFrom(SERVER).graph));
  // Fails before anything is stored, while the other requests still answer, so the search
  // afterwards sees only the older workflow.
  const lost = { ...requests, createWorkflow: () => Promise.reject(new Error('Lost.')) };
  const saving = press(lost, { ...draftFrom(SERVER), title: 'News' });
  await expect(saving.send()).rejects.toThrow('Lost.');
  expect(await saving.hasHappened()).toBe(false);
});

// Each row gives the note stored by the first press, the note typed for the second where it
// differs, and the note of the expected conflict.
test.each([
  ['its own graph is no conflict', ['mine'], undefined],
  ['neither is an earlier one of its own', ['mine', 'more'], undefined],
  ['that of somebody else is', ['theirs', 'mine'], 'theirs'],
])('after a lost answer, %s', async (_, [stored = '', typed = stored], conflict) => {
  const { requests, workflows } = server(detail('w1', 'News', draftFrom(SERVER).graph));
  const draft = draftFrom(SERVER, await requests.loadWorkflow('w1', SERVER));
  const memory: SaveMemory = {};
  // "mine" shares the memory with the next press; "theirs" gets one of its own, as if it came from
  // another person.
  const earlier = stored === 'mine' ? memory : {};
  await press(requests, change(draft, stored), earlier).send();

  // Both presses start from the draft loaded at revision 1, and the first raised the server to 2.
  // The base is therefore old in each row, and only the memory tells an own graph from a foreign
  // one.
  const saving = press(requests, change(draft, typed), memory);
  await saving.send();
  expect(saving.end.conflict?.graph.nodes[0]?.fields.note).toBe(conflict);
  // A foreign graph stays untouched; an own one gives way to what was typed.
  expect(workflows[0]?.graph.nodes[0]?.fields.note).toBe(conflict ?? typed);
});

test('a new workflow that somebody has changed before its answer was missed can still be replaced', async () => {
  const { requests, workflows } = server();
  const draft = { ...draftFrom(SERVER), title: 'News' };
  const memory: SaveMemory = {};
  await press(requests, draft, memory).send();
  // Somebody else's save, written straight into the store. The draft still knows nothing of the
  // workflow that was made.
  Object.assign(workflows[0] ?? {}, { revision: 5, graph: change(draft, 'theirs').graph });

  const mine = change(draft, 'mine');
  const first = press(requests, mine, memory);
  await first.send();
  expect(first.end.conflict?.revision).toBe(5);
  // Same draft and same requests as the press before, so only the memory can make the difference:
  // once the conflict has been shown, the next press replaces revision 5.
  const second = press(requests, mine, memory);
  await second.send();
  expect([second.end.savedId, workflows[0]?.graph.nodes[0]?.fields.note]).toEqual(['w1', 'mine']);
});

test('after a lost answer, what was there before can be saved again', async () => {
  const { requests, workflows } = server(detail('w1', 'News', draftFrom(SERVER).graph));
  const draft = draftFrom(SERVER, await requests.loadWorkflow('w1', SERVER));
  const memory: SaveMemory = {};
  const sent = { ...change(draft, 'more'), title: 'Late news' };
  await press(requests, sent, memory).send();

  const { graph, title } = draft;
  // The user has gone back to the loaded steps and name while the server holds the sent ones. The
  // draft must still count as changed, or the old state could not be sent again.
  const back = { ...withSaveInDoubt(sent), graph, title };
  expect(draftChanged(back)).toBe(true);
  const saving = press(requests, back, memory);
  expect(await saving.hasHappened()).toBe(false);
  await saving.send();
  expect(workflows[0]).toMatchObject({ graph, summary: { title } });
});

test('a new name whose answer got lost is there, whatever somebody else has made of the steps', async () => {
  const { requests, workflows } = server(detail('w1', 'News', draftFrom(SERVER).graph));
  const draft = draftFrom(SERVER, await requests.loadWorkflow('w1', SERVER));
  const saving = press(requests, { ...draft, title: 'Late news' });
  // The rename goes to the server directly, as if it had arrived without its answer; `send` is not
  // called. The draft changed only the name, so the foreign steps at revision 2 do not matter to
  // the question.
  await requests.renameWorkflow({ workflowId: 'w1', title: 'Late news' }, SERVER);
  Object.assign(workflows[0] ?? {}, { revision: 2, graph: change(draft, 'theirs').graph });
  expect(await saving.hasHappened()).toBe(true);
});
