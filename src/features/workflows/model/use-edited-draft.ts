import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import type { WorkflowDetail } from '#/contracts/automation/workflow-runs';
import { draftChanged, draftFrom, type WorkflowDraft } from './workflow-draft';
import { useWorkflowDraft } from './workflow-draft-store';

type Edited = {
  serverId: string;
  /** Null for a new one. */
  workflowId: string | null;
  /** Undefined until the server has told it. */
  detail: WorkflowDetail | undefined;
};

/** The draft of a workflow, begun as soon as it can be. Null until then. */
export function useEditedDraft({ serverId, workflowId, detail }: Edited): {
  draft: WorkflowDraft | null;
  /** The user would lose something. */
  isChanged: boolean;
} {
  useEffect(() => {
    const { draft, start } = useWorkflowDraft.getState();
    const canStart = serverId !== '' && (workflowId === null || detail !== undefined);
    if (canStart && !isOf(draft, serverId, workflowId)) start(draftFrom(serverId, detail));
  }, [serverId, workflowId, detail]);

  const { draft, isTouched } = useDraftInView();
  if (!isOf(draft, serverId, workflowId)) return { draft: null, isChanged: false };
  return { draft, isChanged: isTouched || draftChanged(draft) };
}

const isOf = (
  draft: WorkflowDraft | null,
  serverId: string,
  workflowId: string | null,
): draft is WorkflowDraft =>
  draft !== null && draft.serverId === serverId && (draft.workflowId ?? null) === workflowId;

/**
 * The draft as it was when the screen was last in view. Beneath the screen of a step, nothing is drawn or compared
 * with each letter that is typed there: it is only told that there is more.
 */
function useDraftInView() {
  const isInView = useIsFocused();
  const latest = useWorkflowDraft(({ draft }) => (isInView ? draft : null));
  const [seen, setSeen] = useState(latest);
  if (isInView && seen !== latest) setSeen(latest);
  const isTouched = useWorkflowDraft(({ draft }) => !isInView && draft !== seen);
  return { draft: isInView ? latest : seen, isTouched };
}
