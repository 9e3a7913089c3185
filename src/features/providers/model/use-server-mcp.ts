import { useQuery } from '@tanstack/react-query';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import type { McpSignInState } from '#/contracts/providers/sign-in-relay';
import { useMcpServerList } from '#/features/agents/model/use-mcp-server-list';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { putAnswer } from '#/shared/lib/query-client';
import type { McpServerStore } from './mcp-server-saving';

/**
 * The MCP servers of a server, and which of them it is signed in to. The server answers each change with a whole
 * new list, for `setList` or `setSignIns`:
 *
 * ```ts
 * const { setList } = useServerMcp(serverId);
 * const remove = (id: string) =>
 *   run(async () => setList(await removeMcpServer(id, serverId)), { failed: 'mobile.server.mcp.saveFailed' });
 * ```
 */
export function useServerMcp(serverId: string) {
  const { listMcpSignIns, saveMcpServer } = useMobileWorkspaceActions();
  const scope = useQueryScope();
  const { canManage, list } = useMcpServerList(serverId);
  const listKey = queryKeys.mcpServers(scope, serverId);
  const signInsKey = queryKeys.mcpSignIns(scope, serverId);
  const signIns = useQuery({
    queryKey: signInsKey,
    // Nobody misses them: without them, a server looks as if it needed no sign-in.
    queryFn: () => listMcpSignIns(serverId).catch((): McpSignInState[] => []),
    enabled: canManage,
    retry: false,
  });
  const setList = (answer: McpServerConfig[]) => putAnswer(listKey, answer);
  const store: McpServerStore = {
    read: async () => (await list.refetch({ throwOnError: true })).data ?? [],
    save: async (config) => setList(await saveMcpServer(config, serverId)),
  };
  return {
    server: useServer(serverId),
    canManage,
    list,
    store,
    signIns,
    isSignedIn: (mcpServerId: string): boolean =>
      signIns.data?.some((state) => state.mcpServerId === mcpServerId && state.signedIn) ?? false,
    setList,
    setSignIns: (answer: McpSignInState[]) => putAnswer(signInsKey, answer),
  };
}

export type ServerMcp = ReturnType<typeof useServerMcp>;
