import { create } from 'zustand';
import type { WorkflowNode } from '#/contracts/automation/workflow-graph';
import {
  addStep,
  type ChangeOutline,
  duplicateStep,
  type NodeFieldChanges,
  newStep,
  type WorkflowDraft,
  withEdit,
  withFields,
  withGraphSaved,
  withSchedule,
} from './workflow-draft';
import type { FlowList } from './workflow-outline';
import { type AddableKind, connectStep, moveStep, removeStep } from './workflow-outline-edits';

/** What a draft does not allow changes nothing, and so does everything but `start` without a draft. */
export type WorkflowDraftStore = {
  draft: WorkflowDraft | null;
  start(draft: WorkflowDraft): void;
  clear(): void;
  setTitle(title: string): void;
  /** The server has the graph of the draft as it stands. */
  graphSaved(revision: number): void;
  setTriggerProblem(triggerProblem: boolean): void;
  /** A field without a value is taken away. */
  setFields(nodeId: string, changes: NodeFieldChanges): void;
  /** Without a schedule, the node has none any more. */
  setSchedule(nodeId: string, schedule?: WorkflowNode['schedule']): void;
  /** Gives the id of the new step; null when there is none. */
  add(kind: AddableKind, list: FlowList, index: number): string | null;
  connect(nodeId: string): void;
  remove(nodeId: string): void;
  /** -1 is up. */
  move(nodeId: string, step: -1 | 1): void;
  duplicate(nodeId: string): void;
};

/** The draft that the screens of the editor share, as long as one of them is open. */
export const useWorkflowDraft = create<WorkflowDraftStore>()((set, get) => {
  /** Gives whether there is a new draft. */
  const change = (changed: (draft: WorkflowDraft) => WorkflowDraft): boolean => {
    const { draft } = get();
    const next = draft && changed(draft);
    if (next === draft) return false;
    set({ draft: next });
    return true;
  };
  const edit = (changeOutline: ChangeOutline) => change((draft) => withEdit(draft, changeOutline));

  return {
    draft: null,
    start: (draft) => set({ draft }),
    clear: () => set({ draft: null }),
    setTitle: (title) => change((draft) => ({ ...draft, title })),
    graphSaved: (revision) => change((draft) => withGraphSaved(draft, revision)),
    setTriggerProblem: (triggerProblem) =>
      change((draft) =>
        draft.triggerProblem === triggerProblem ? draft : { ...draft, triggerProblem },
      ),
    setFields: (nodeId, changes) => change((draft) => withFields(draft, nodeId, changes)),
    setSchedule: (nodeId, schedule) => change((draft) => withSchedule(draft, nodeId, schedule)),
    add(kind, list, index) {
      const step = newStep(kind);
      const added = edit((graph, outline) => addStep(graph, outline, step, list, index));
      return added ? step.id : null;
    },
    connect: (nodeId) => edit((graph, outline) => connectStep(graph, outline, nodeId)),
    remove: (nodeId) => edit((graph, outline) => removeStep(graph, outline, nodeId)),
    move: (nodeId, step) => edit((graph, outline) => moveStep(graph, outline, nodeId, step)),
    duplicate: (nodeId) => edit((graph, outline) => duplicateStep(graph, outline, nodeId)),
  };
});
