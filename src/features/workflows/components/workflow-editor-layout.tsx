import { type ReactNode, useEffect, useState } from 'react';
import { useWorkflowDraft } from '../model/workflow-draft-store';

/** Stands around the screens that share a draft, which goes with them. */
export function WorkflowEditorLayout({ children }: { children: ReactNode }) {
  // A link may open another editor above one that is still in use.
  const [covered] = useState(() => useWorkflowDraft.getState().draft);
  useEffect(() => {
    const { start, clear } = useWorkflowDraft.getState();
    return () => (covered ? start(covered) : clear());
  }, [covered]);
  return children;
}
