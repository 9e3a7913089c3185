import { useLocalSearchParams } from 'expo-router';
import { useContext } from 'react';
import { useServer } from '#/features/workspace/model/servers/use-server';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { firstOf } from '#/shared/lib/route-parameter';
import { FolderServer } from './folder-server';

/** The server that the page's address names; none where the user has no such server. */
export function useSettingsServer(): { serverId: string; server: WorkspaceServer | undefined } {
  const params = useLocalSearchParams<{ serverId?: string }>();
  const folderServer = useContext(FolderServer);
  const serverId = firstOf(params.serverId) ?? folderServer ?? '';
  return { serverId, server: useServer(serverId) };
}
