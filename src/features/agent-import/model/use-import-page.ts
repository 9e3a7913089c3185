/*
 * Gives the import screens their server, its name as subtitle, and what stands in the way.
 */
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';

/** What the pages of an import have in common. */
export function useImportPage() {
  const { serverId, server } = useSettingsServer();
  // The check goes into the obstacle, so screens need only ask `canChange`. `serverId` is for the
  // caller and no page prop.
  const { canImportAgents: allowed } = useServerChecks(serverId, 'canImportAgents');
  return {
    serverId,
    subtitle: server?.name,
    obstacle: useObstacle(serverId, { allowed }),
    texts: {
      away: 'mobile.server.import.unavailable',
      stale: 'mobile.server.import.unavailable',
      refused: 'mobile.server.import.unsupported',
    },
  } as const;
}
