import { type PropsWithChildren, useMemo } from 'react';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useWorkspaceStore } from '#/features/workspace/model/use-mobile-workspace';
import { AgentSourceContext } from '#/ui/avatars/agent-source';
import { createAgentSource } from '../model/agent-source';

/** Lets the avatars below show the photo, mood and connection of the workspace's agents. */
export function AgentSourceProvider({ children }: PropsWithChildren) {
  const workspace = useWorkspaceStore();
  const scope = useQueryScope();
  const source = useMemo(() => createAgentSource(workspace, scope), [workspace, scope]);
  return <AgentSourceContext value={source}>{children}</AgentSourceContext>;
}
