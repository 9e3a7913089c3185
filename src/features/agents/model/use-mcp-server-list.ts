/*
 * Reads one server's list of MCP servers through the query cache, and asks for it only while the
 * user may manage them.
 */
import { useQuery } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';

/** A server's MCP servers, for those who may manage them. */
export function useMcpServerList(serverId: string) {
  const { listMcpServers } = useMobileWorkspaceActions();
  const canManage = useMobileWorkspaceSelector((workspace) =>
    workspace.canManageMcpServers(serverId),
  );
  const list = useQuery({
    queryKey: queryKeys.mcpServers(useQueryScope(), serverId),
    queryFn: () => listMcpServers(serverId),
    enabled: canManage,
    retry: false,
  });
  // A disabled query can still hold a list cached earlier, so `canManage` is returned beside it.
  return { canManage, list };
}
