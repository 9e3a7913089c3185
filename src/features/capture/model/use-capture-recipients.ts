import { useState } from 'react';
import { useViewOnlyAgents } from '#/features/workspace/model/servers/use-agent-view-only';
import { useListedAgents } from '#/features/workspace/model/servers/use-server-agents';
import { UNAVAILABLE_SERVER } from '#/features/workspace/model/servers/workspace-view';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { haptics } from '#/shared/lib/haptics';
import { pickCaptureAgent } from './pick-capture-agent';

/** Agents by their ids, or the one whom the app picks. Null until the user has chosen: the first agent. */
type Choice = ReadonlySet<string> | 'any' | null;

/** Whom a note goes to, among the agents of a server. */
export function useCaptureRecipients(serverId: string, hasContent: boolean) {
  const agents = useListedAgents(serverId);
  const isViewOnly = useViewOnlyAgents(serverId);
  const [{ choice, madeFor }, setChoice] = useState<{ choice: Choice; madeFor: string }>({
    choice: null,
    madeFor: serverId,
  });
  const [suggestedId, setSuggestedId] = useState<string>();
  // What was written for the agents of one server is for nobody on the next, unless the user says so.
  if (madeFor !== serverId) {
    const wasForOthers = hasContent && madeFor !== UNAVAILABLE_SERVER.id;
    setChoice({ choice: wasForOthers ? new Set() : null, madeFor: serverId });
  }

  const open = agents.filter(({ id }) => !isViewOnly(id));
  const firstId = open[0]?.id;
  // Once something is written, it is for the agent that was first then, also when that one moves or is deleted.
  if (suggestedId !== firstId && (!hasContent || suggestedId === undefined)) {
    setSuggestedId(firstId);
  }
  const chosen = choice ?? new Set(suggestedId === undefined ? [] : [suggestedId]);
  const choose = (next: Choice) => {
    haptics.selection();
    setChoice({ choice: next, madeFor: serverId });
  };
  const isChosen = ({ id }: WorkspaceAgent) => chosen !== 'any' && chosen.has(id);
  /** In the order of the agents. */
  const whoGets = (text: string): readonly WorkspaceAgent[] => {
    if (chosen !== 'any') return open.filter(isChosen);
    const picked = pickCaptureAgent(open, text);
    return picked ? [picked] : [];
  };
  return {
    agents,
    /** The user may read what the agent does, and nothing more. */
    isViewOnly,
    isAny: chosen === 'any',
    isChosen,
    /** There is somebody to write to. */
    hasAgents: open.length > 0,
    /** Somebody gets the note. */
    hasRecipients: chosen === 'any' ? open.length > 0 : open.some(isChosen),
    toggle({ id }: WorkspaceAgent): void {
      const next = new Set(chosen === 'any' ? [] : chosen);
      if (!next.delete(id)) next.add(id);
      choose(next);
    },
    toggleAny: (isAny: boolean) => choose(isAny ? 'any' : new Set()),
    whoGets,
    /** Whom the note is about, also where nobody is chosen. */
    lead: (text: string): WorkspaceAgent | undefined => whoGets(text)[0] ?? open[0],
  };
}
