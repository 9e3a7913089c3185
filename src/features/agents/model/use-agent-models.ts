import { useQuery } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';

export type AgentModels = ReturnType<typeof useAgentModels>;

/** The models that a server offers for its agents, of the providers that this app knows. */
export function useAgentModels(serverId: string, enabled: boolean) {
  const { loadAgentModels } = useMobileWorkspaceActions();
  return useQuery({
    queryKey: queryKeys.agentModels(useQueryScope(), serverId),
    queryFn: () => loadAgentModels(serverId),
    enabled,
    retry: false,
  });
}
