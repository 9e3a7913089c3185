import { useLocalSearchParams } from 'expo-router';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { firstOf } from '#/shared/lib/route-parameter';

/** Where things from the marketplace go: links from outside name no server, and mean the active one. */
export function useTargetServerId(): string {
  const { serverId } = useLocalSearchParams<{ serverId?: string }>();
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  return firstOf(serverId) ?? activeId;
}
