/*
 * Compares each list of channels with the one before it for the same server, marks the server's
 * routines as outdated when the set of open channels differs, and reconciles pins that point to
 * missing channels.
 */
import type { QueryClient } from '@tanstack/react-query';
import type { ChannelSummary } from '#/contracts/channels/channels';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { reconcileChannelPins } from '../conversations/workspace-pins';
import { queryKeys } from '../query-keys';
import type { HeldWorkspaceStore } from '../servers/held-workspace';
import type { PreferenceChanges } from '../servers/preference-changes';

type Needs = {
  held: HeldWorkspaceStore;
  preferences: PreferenceChanges;
  queryClient: QueryClient;
  queryScope: QueryScope;
};

/** Takes each list of a server's channels: its routines and the user's pins may hang on them. */
export function createChannelListFollower(needs: Needs) {
  const { held, preferences, queryClient, queryScope } = needs;
  const channelListKeys = new Map<string, string>();

  return (serverId: string, channels: readonly ChannelSummary[]): void => {
    // Sorted and without archived channels, so a new order or message changes nothing, while
    // archiving one does.
    const key = channels
      .flatMap(({ id, archived }) => (archived ? [] : [id]))
      .sort()
      .join('\n');
    const before = channelListKeys.get(serverId);
    channelListKeys.set(serverId, key);
    // The first list only sets the mark to compare with.
    if (before !== undefined && before !== key) {
      void queryClient.invalidateQueries({
        queryKey: queryKeys.serverRoutines(queryScope, serverId),
      });
    }
    // Archived channels count here, so archiving alone does not trigger a reconciliation.
    const ids = new Set(channels.map(({ id }) => id));
    const { pinnedChannels = [] } = held.getState().preferencesByServer.get(serverId) ?? {};
    if (pinnedChannels.some((id) => !ids.has(id))) {
      preferences.reconcile(serverId, (store) => reconcileChannelPins(store, serverId, channels));
    }
  };
}
