import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

/**
 * Has the phone know what has just been added to a server. Most have told so by then: connecting anew would cut off
 * whatever else runs there.
 */
export function useAgentArrival() {
  const { refreshServer } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  return (serverId: string, isIt: (agent: WorkspaceAgent) => boolean): void => {
    const { agents } = readWorkspace();
    if (agents.some((agent) => agent.serverId === serverId && isIt(agent))) return;
    // It is there in any case, and shows with the next connection.
    refreshServer(serverId).catch(() => {});
  };
}
