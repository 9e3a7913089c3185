import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useServer, useServerLeft } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';

/** Why the user can't add something to a server, as a sentence; null where they can. */
export function useInstallBlock(
  serverId: string,
  /** What the workspace's own check says. */
  allowed: boolean,
  /** It would be this very version, which was bought. */
  pinned = false,
): string | null {
  const { t } = useText();
  const server = useServer(serverId);
  const hasNone = useServerLeft(serverId);
  if (allowed) return null;
  if (hasNone) return t('mobile.marketplace.permission.noServer');
  if (server && !canAdministerServer(server.role)) return t('mobile.marketplace.permission.admin');
  return t(
    pinned ? 'mobile.personal.owned.updateRequired' : 'mobile.marketplace.permission.unavailable',
  );
}
