import { useQuery } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { queryKeys } from '#/features/workspace/model/query-keys';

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
