import { useEffect } from 'react';
import type { QuickActionsSyncProps } from '#/features/quick-actions/components/quick-actions-sync';
import { hiddenIdsOf, useCurrentRecentAgents } from '#/features/quick-actions/model/recent-agents';
import { buildAgentShortcutList, publishShareShortcuts } from '../model/share-shortcuts';
import { removeShareShortcuts } from '../model/share-target-bridges';

type Props = Omit<QuickActionsSyncProps, 'apiUrl' | 'userId'>;

/** Keeps the agents in Android's share sheet in step with those of the active server. */
export function ShareShortcutsSync({
  servers,
  serversReady,
  activeServerId,
  agents,
  preferences,
}: Props) {
  const recents = useCurrentRecentAgents((state) => state.recents);
  useEffect(() => {
    if (!serversReady) return;
    const active = servers.find(({ id }) => id === activeServerId);
    if (!active) {
      removeShareShortcuts();
      return;
    }
    // A server that is away keeps the agents that it had.
    if (active.state !== 'online' && !agents.some(({ serverId }) => serverId === active.id)) return;
    const hiddenIds = hiddenIdsOf(preferences);
    const shortcuts = buildAgentShortcutList({ activeServerId, agents, hiddenIds, recents });
    void publishShareShortcuts(shortcuts, agents);
  }, [serversReady, servers, activeServerId, agents, preferences, recents]);
  return null;
}
