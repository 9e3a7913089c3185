/*
 * Tells whether a server's workflows can be used: `supported` comes from the workspace state,
 * `online` from the server's connection, and `ready` needs both, so a supported server that is
 * offline isn't ready.
 */
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';

export type WorkflowAvailability = {
  online: boolean;
  /** The server has workflows. */
  supported: boolean;
  /** It can be asked for them now. */
  ready: boolean;
};

export function useWorkflowsAvailable(serverId: string): WorkflowAvailability {
  const online = useServerOnline(serverId);
  const supported = useMobileWorkspaceSelector(({ canUseWorkflows }) => canUseWorkflows(serverId));
  return { online, supported, ready: online && supported };
}
