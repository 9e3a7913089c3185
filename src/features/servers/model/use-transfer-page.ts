/*
 * Joins the server, the permission to transfer and the state of the page's data into one obstacle,
 * with the texts to show for it.
 */
import { adminRefusal, type DataState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';

/** What the pages of a transfer have in common. */
export function useTransferPage(data?: DataState) {
  const { serverId, server } = useSettingsServer();
  const { canTransferServer: allowed } = useServerChecks(serverId, 'canTransferServer');
  // `as const` keeps the text keys as literal types instead of widening them to string. A page
  // without data of its own can leave `data` out.
  return {
    serverId,
    subtitle: server?.name,
    obstacle: useObstacle(serverId, { allowed, data }),
    texts: {
      away: 'mobile.server.transfer.unavailable',
      stale: 'mobile.server.transfer.unavailable',
      refused: adminRefusal(server?.role, 'mobile.server.transfer.unsupported'),
      failed: 'mobile.server.transfer.loadFailed',
    },
  } as const;
}
