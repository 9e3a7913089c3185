import { useLocalSearchParams } from 'expo-router';
import { useContext, useState } from 'react';
import { useServer } from '#/features/workspace/model/servers/use-server';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { firstOf } from '#/shared/lib/route-parameter';
import { FolderServer } from './folder-server';

type SettingsServer = {
  serverId: string;
  /** None where the user has no such server. */
  server: WorkspaceServer | undefined;
  /** The last one known: what was typed outlives the server, and the texts around it name it. */
  serverName: string;
};

/** The server that the page's address names. */
export function useSettingsServer(): SettingsServer {
  const params = useLocalSearchParams<{ serverId?: string }>();
  const folderServer = useContext(FolderServer);
  const serverId = firstOf(params.serverId) ?? folderServer ?? '';
  const server = useServer(serverId);
  const [serverName, setServerName] = useState(server?.name ?? '');
  if (server && server.name !== serverName) setServerName(server.name);
  return { serverId, server, serverName };
}
