import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useReason } from '#/features/pages/model/use-reason';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';
import { useLasting } from '#/shared/lib/use-lasting';

/**
 * Why the user can't add something to a server, as a sentence. Null where they can, and as long as the server is
 * only being connected.
 */
export function useInstallBlock(
  serverId: string,
  /** What the workspace's own check says. */
  allowed: boolean,
  /** It would be this very version, which was bought. */
  pinned = false,
): string | null {
  const { t } = useText();
  const server = useServer(serverId);
  const obstacle = useObstacle(serverId, { allowed });
  const reason = useReason();
  const isAway = useLasting(obstacle === 'away');
  if (allowed) return null;
  if (obstacle === 'left') return t('mobile.marketplace.permission.noServer');
  if (server && !canAdministerServer(server.role)) return t('mobile.marketplace.permission.admin');
  if (obstacle === 'loading') return null;
  if (obstacle === 'away') {
    return isAway
      ? reason('away', { stale: 'mobile.marketplace.permission.unavailable' }, 'list')
      : null;
  }
  return t(
    pinned ? 'mobile.personal.owned.updateRequired' : 'mobile.marketplace.permission.unavailable',
  );
}
