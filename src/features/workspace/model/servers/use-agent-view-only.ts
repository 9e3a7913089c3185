/*
 * Answers per agent whether the member is held to viewing, from the server's roles and the
 * member's own role there. The roles are fetched only where the workspace reports access limits.
 */
import { useQuery } from '@tanstack/react-query';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '../query-keys';
import { useMobileWorkspaceActions, useMobileWorkspaceSelector } from '../use-mobile-workspace';

/** Tells of which agents this member may read what they do, and nothing more. The last answer holds offline. */
export function useViewOnlyAgents(serverId: string): (agentId: string) => boolean {
  const { loadServerRoles } = useMobileWorkspaceActions();
  const scope = useQueryScope();
  const isLimited = useMobileWorkspaceSelector(({ hasAgentAccessLimits }) =>
    hasAgentAccessLimits(serverId),
  );
  const administers = useMobileWorkspaceSelector(({ servers }) =>
    canAdministerServer(servers.find(({ id }) => id === serverId)?.role),
  );
  // The infinite gcTime keeps the roles cached after the last screen that used them is gone.
  const { data } = useQuery({
    queryKey: queryKeys.serverRoles(scope, serverId),
    queryFn: () => loadServerRoles(serverId),
    enabled: isLimited,
    gcTime: Number.POSITIVE_INFINITY,
  });
  // Whoever administers the server is never view-only, whatever the roles say. Until roles have
  // been loaded, data is undefined and the answer is false.
  return (agentId) => !administers && data?.mine[agentId] === 'view';
}

export const useAgentViewOnly = (serverId: string, agentId: string): boolean =>
  useViewOnlyAgents(serverId)(agentId);
