import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { pluginGroupDisconnect } from '#/features/providers/model/plugin-config';
import type { MobilePlugin } from '#/features/providers/model/plugin-types';
import { useServerMcp } from '#/features/providers/model/use-server-mcp';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useChange } from '#/shared/lib/use-change';

/** Takes an app out of the server that it shares with others, and removes that with the last one. */
export function usePluginGroupDisconnect(serverId: string) {
  const { removeMcpServer } = useMobileWorkspaceActions();
  const { store, setList } = useServerMcp(serverId);
  const { run, isBusy, error } = useChange();
  const isGone = (plugin: MobilePlugin, saved: readonly McpServerConfig[]) =>
    pluginGroupDisconnect(plugin, saved) === null;
  return {
    busy: isBusy,
    error,
    disconnect: (plugin: MobilePlugin) =>
      run(
        async () => {
          // Others may have connected or disconnected an app of the group since.
          const found = pluginGroupDisconnect(plugin, await store.read());
          if (found?.next) await store.save(found.next);
          else if (found) await setList(await removeMcpServer(found.row.id, serverId));
        },
        {
          failed: 'mobile.marketplace.app.disconnectFailed',
          hasHappened: async () => isGone(plugin, await store.read()),
        },
      ),
  };
}
