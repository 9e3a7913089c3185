import { useQuery } from '@tanstack/react-query';
import { agentPermissionLevel } from '#/contracts/agents/agent-permission-settings';
import { type AgentProvider, agentProviderDescriptor } from '#/contracts/providers/agent-providers';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { PERMISSION_LABEL } from './agent-permission-texts';
import { useAgentAdminSettings } from './use-agent-admin-settings';
import type { AgentAddress } from './use-agent-host-record';

/** What a change of the folders says when it fails. */
export const FOLDERS_FAILURE = {
  alert: 'mobile.agent.folders.failed',
  failed: 'mobile.agent.folders.failed',
} as const;

/** The folders on the server that the agent may use, and those that it may not. */
export function useAgentFolders({ agentId, serverId, available }: AgentAddress) {
  const { loadAgentFolders } = useMobileWorkspaceActions();
  const { canManageAgentFolders } = useServerChecks(serverId, 'canManageAgentFolders');
  const queryKey = queryKeys.agentRecord(useQueryScope(), serverId, agentId, 'folders');
  const query = useQuery({
    queryKey,
    queryFn: () => loadAgentFolders(agentId, serverId),
    enabled: available && canManageAgentFolders,
    retry: false,
    staleTime: 0,
  });
  /** For when the answer to a change got lost. */
  const readAgain = async () => (await query.refetch({ throwOnError: true })).data;
  return { query, queryKey, readAgain };
}

/** How far the agent may go, in the user's words; `wide` when that is further than its folders. */
export function useAgentAccess(address: AgentAddress, provider: AgentProvider | undefined) {
  const { t } = useText();
  const { settings, state } = useAgentAdminSettings(address);
  const isLoading = state === 'loading';
  if (!settings) return { label: null, wide: null, isLoading };
  const level = agentPermissionLevel(settings);
  const label = t(PERMISSION_LABEL[level]);
  const staysInFolders =
    level === 'workspace' ||
    (provider !== undefined && agentProviderDescriptor(provider).foldersInFullAccess);
  return { label, wide: staysInFolders ? null : label, isLoading };
}
