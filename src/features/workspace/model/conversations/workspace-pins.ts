import type { WorkspacePreferences } from '../workspace-types';

/** So many agents and channels of a server can be pinned, taken together. */
const PIN_LIMIT = 16;

type PreferencesStore = {
  read(serverId: string): WorkspacePreferences;
  write(serverId: string, preferences: WorkspacePreferences): void;
};

type Listed = { readonly id: string };

export function canToggleAgentPin(pinnedIds: readonly string[], id: string): boolean {
  return pinnedIds.includes(id) || pinnedIds.length < PIN_LIMIT;
}

/** Drops the pins of what is no longer on the server. Throws when that can't be saved. */
function reconcilePins(
  store: PreferencesStore,
  serverId: string,
  list: 'pinned' | 'pinnedChannels',
  listed: readonly Listed[],
): WorkspacePreferences {
  const preferences = store.read(serverId);
  const before = preferences[list] ?? [];
  const ids = new Set(listed.map(({ id }) => id));
  const pins = before.filter((id) => ids.has(id));
  if (pins.length === before.length) return preferences;
  const reconciled = { ...preferences, [list]: pins };
  store.write(serverId, reconciled);
  return reconciled;
}

export const reconcileAgentPins = (
  store: PreferencesStore,
  serverId: string,
  agents: readonly Listed[],
) => reconcilePins(store, serverId, 'pinned', agents);

export const reconcileChannelPins = (
  store: PreferencesStore,
  serverId: string,
  channels: readonly Listed[],
) => reconcilePins(store, serverId, 'pinnedChannels', channels);

/** A channel that is hidden loses its pin. */
export function setChannelHidden(
  preferences: WorkspacePreferences,
  channelId: string,
  hidden: boolean,
): WorkspacePreferences {
  const { hiddenChannels = [], pinnedChannels = [] } = preferences;
  const others = hiddenChannels.filter((id) => id !== channelId);
  if (!hidden) return { ...preferences, hiddenChannels: others };
  return {
    ...preferences,
    hiddenChannels: hiddenChannels.includes(channelId) ? hiddenChannels : [...others, channelId],
    pinnedChannels: pinnedChannels.filter((id) => id !== channelId),
  };
}
