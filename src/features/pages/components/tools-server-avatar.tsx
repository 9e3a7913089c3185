import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { Avatar } from '#/ui/avatars/avatar';
import { loadServerLogo } from '../api/server-logo';

const RETRIES = 4;

export type ToolsServerAvatarProps = {
  server: Pick<WorkspaceServer, 'id' | 'name' | 'logoKey'>;
  size?: number;
  /** In place of the server's own logo, such as one that is yet to be saved; null for none. */
  logoUri?: string | null;
};

/** The logo of a server, or its initial. */
export const ToolsServerAvatar = memo(function ToolsServerAvatar({
  server: { id, name, logoKey },
  size,
  logoUri,
}: ToolsServerAvatarProps) {
  const { session } = useMobileSession();
  const { data: logo } = useQuery({
    queryKey: queryKeys.serverLogo(useQueryScope(), id, logoKey),
    queryFn: () => {
      if (!session || !logoKey) throw new Error('The server logo is unavailable.');
      return loadServerLogo(session, id, logoKey);
    },
    enabled: logoUri === undefined && session !== null && Boolean(logoKey),
    retry: RETRIES,
    staleTime: Number.POSITIVE_INFINITY,
  });
  const image = logoUri === undefined ? logo : logoUri;
  return <Avatar label={name} id={id} size={size} imageUri={image ?? undefined} />;
});
