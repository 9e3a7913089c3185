import type { WorkflowGraph } from '#/contracts/automation/workflow-graph';
import type { WorkflowDetail } from '#/contracts/automation/workflow-runs';
import type { WorkflowActions } from '#/features/workspace/api/workflow-actions';
import { draftGraph, graphText, type WorkflowDraft } from './workflow-draft';

export type WorkflowRequests = Pick<
  WorkflowActions,
  'listWorkflows' | 'loadWorkflow' | 'createWorkflow' | 'saveWorkflowGraph' | 'renameWorkflow'
>;

/** What the server has of a workflow; null for what is not known. */
type Held = { id: string; revision: number; title: string | null; graph: string | null };

/** What one press on "Save" leaves to those after it, for when an answer got lost. */
export type SaveMemory = {
  /** The graph that went out last. */
  sentGraph?: string;
  /** What has come of a new workflow. */
  made?: Held;
};

type Press = {
  draft: WorkflowDraft;
  /** The revision to replace: that of the draft, or a later one of somebody else. */
  baseRevision: number;
  memory: SaveMemory;
  /** The server has the graph as it was sent. */
  onGraphSaved: (revision: number) => void;
};

/**
 * How one press saves a draft: what it sends, and how it finds out what became of that. `end` tells which workflow
 * has been saved, or what somebody else has saved since.
 */
export function workflowSaving(
  requests: WorkflowRequests,
  { draft, baseRevision, memory, onGraphSaved }: Press,
) {
  const { serverId, workflowId } = draft;
  const title = draft.title.trim();
  const graph = draftGraph(draft);
  const text = graphText(graph);
  const end: { savedId?: string; conflict?: WorkflowDetail } = {};
  const stored: Held | undefined =
    workflowId === undefined
      ? undefined
      : {
          id: workflowId,
          revision: baseRevision,
          title: draft.savedTitle,
          graph: draft.savedGraph,
        };
  /** Undefined until the workflow was made: a late answer may tell of it. */
  const held = () => stored ?? memory.made;
  /** Those that were there before. */
  let others: ReadonlySet<string> | undefined;

  const make = async () => {
    others = new Set((await requests.listWorkflows(serverId)).map(({ id }) => id));
    memory.made = heldIn(await requests.createWorkflow({ title, graph }, serverId));
    end.savedId = memory.made.id;
  };

  /** Gives the new revision, or null when somebody else has saved since. */
  const saveGraph = async (
    id: string,
    revision: number,
    earlier?: string,
  ): Promise<number | null> => {
    memory.sentGraph = text;
    const input = { workflowId: id, baseRevision: revision, graph };
    const result = await requests.saveWorkflowGraph(input, serverId);
    if (result.ok) return result.revision;
    const { conflict } = result;
    const now = graphText(conflict.graph);
    // That was this very draft: only the answer had got lost.
    if (now === text) return conflict.revision;
    if (now === earlier) return saveGraph(id, conflict.revision);
    end.conflict = conflict;
    return null;
  };

  const update = async (workflow: Held) => {
    const { id } = workflow;
    if (workflow.graph !== text) {
      const revision = await saveGraph(id, workflow.revision, memory.sentGraph);
      if (revision === null) {
        // The next press rests on that, whichever of the two the user keeps.
        if (end.conflict) Object.assign(workflow, heldIn(end.conflict));
        return;
      }
      Object.assign(workflow, { graph: text, revision });
      onGraphSaved(revision);
    }
    if (workflow.title !== title) {
      await requests.renameWorkflow({ workflowId: id, title }, serverId);
      workflow.title = title;
    }
    end.savedId = id;
  };

  return {
    end,
    async send() {
      const workflow = held();
      await (workflow ? update(workflow) : make());
    },
    async hasHappened() {
      const workflow = held();
      if (!workflow) {
        memory.made = others && (await findMade(requests, serverId, { title, graph, others }));
        end.savedId = memory.made?.id;
        return memory.made !== undefined;
      }
      const now = heldIn(await requests.loadWorkflow(workflow.id, serverId));
      // What needed no saving may have been changed by somebody else.
      const isThere =
        (now.graph === text || workflow.graph === text) &&
        (now.title === title || workflow.title === title);
      if (isThere) end.savedId = workflow.id;
      return isThere;
    },
  };
}

const heldIn = ({ summary: { id, title }, revision, graph }: WorkflowDetail): Held => ({
  id,
  revision,
  title,
  graph: graphText(graph),
});

type Sent = { title: string; graph: WorkflowGraph; others: ReadonlySet<string> };

/** A workflow that has come since, with the title and the nodes of the one that was sent. */
async function findMade(
  { listWorkflows, loadWorkflow }: WorkflowRequests,
  serverId: string,
  { title, graph, others }: Sent,
): Promise<Held | undefined> {
  const nodesOf = ({ nodes }: WorkflowGraph) => nodes.map(({ id }) => id).join(' ');
  for (const summary of await listWorkflows(serverId)) {
    if (others.has(summary.id) || summary.title !== title) continue;
    const detail = await loadWorkflow(summary.id, serverId);
    if (nodesOf(detail.graph) === nodesOf(graph)) return heldIn(detail);
  }
  return undefined;
}
