/*
 * Loads a server's logo through a query and draws it as an avatar, which also gets the server's
 * name and id. The logo key is part of the query key, so a changed logo is loaded as a new entry,
 * while a loaded one never goes stale by age.
 */
import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { Avatar } from '#/ui';
import { loadServerLogo } from '../api/server-logo';

const RETRIES = 4;

/** Null while the server has no logo, or none that can be shown. */
export function useToolsServerLogo({
  id,
  logoKey,
}: Pick<WorkspaceServer, 'id' | 'logoKey'>): string | null {
  const { session } = useMobileSession();
  const scope = useQueryScope();
  const { data = null } = useQuery({
    queryKey: queryKeys.serverLogo(scope, id, logoKey),
    queryFn: () => {
      // The enabled flag already holds the query back in these cases. The check narrows both
      // values for the call below and covers a manual refetch, which ignores that flag.
      if (!session || !logoKey) throw new Error('The server logo is unavailable.');
      return loadServerLogo(session, id, logoKey);
    },
    enabled: session !== null && Boolean(logoKey),
    retry: RETRIES,
    staleTime: Number.POSITIVE_INFINITY,
  });
  return data;
}

export type ToolsServerAvatarProps = {
  server: Pick<WorkspaceServer, 'id' | 'name' | 'logoKey'>;
  size?: number;
};

/** The logo of a server, or its initial. */
export const ToolsServerAvatar = memo(function ToolsServerAvatar({
  server,
  size,
}: ToolsServerAvatarProps) {
  const logo = useToolsServerLogo(server);
  return <Avatar label={server.name} id={server.id} size={size} imageUri={logo ?? undefined} />;
});
