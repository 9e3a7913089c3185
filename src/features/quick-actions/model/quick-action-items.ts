/*
 * Builds the menu: up to two recent chats, then routines and search for the active server. The ids
 * written here are read back by readQuickActionId when an item is tapped, so both must keep the
 * same format.
 */
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import type { TextBundle } from '#/i18n/text-bundle';
import type { QuickActionItem } from '#/native/quick-actions';
import type { RecentAgent } from './quick-action-types';
import { recentChats } from './recent-agents';

/** The phone shows four entries, and two of them are always the same. */
const CHATS = 2;

type Source = {
  recents: readonly RecentAgent[];
  servers: readonly Pick<WorkspaceServer, 'id' | 'name'>[];
  activeServerId: string | null;
  t: TextBundle['t'];
};

/** The menu of the app's icon; without a server there is nothing to open. */
export function quickActionItems({
  recents,
  servers,
  activeServerId,
  t,
}: Source): QuickActionItem[] {
  const nameOf = (serverId: string) => servers.find(({ id }) => id === serverId)?.name ?? null;
  // An active server that is not in the list counts as none.
  if (activeServerId === null || nameOf(activeServerId) === null) return [];
  // With a single server its name would tell nothing apart, so it is left out.
  const subtitle = (serverId: string) => (servers.length > 1 ? nameOf(serverId) : null);
  // recentChats filters before the cut, so nameless agents and repeated ids take up no place: a
  // nameless one, mira, a second mira and ada still give mira and ada.
  return [
    ...recentChats(recents)
      .slice(0, CHATS)
      .map(({ serverId, agentId, name }) => ({
        id: `chat:${agentId}`,
        title: name,
        subtitle: subtitle(serverId),
        icon: 'agent' as const,
      })),
    {
      id: `routines:${activeServerId}`,
      title: t('mobile.app.quickAction.routines'),
      subtitle: subtitle(activeServerId),
      icon: 'routines',
    },
    {
      id: 'search',
      title: t('mobile.app.quickAction.search'),
      subtitle: subtitle(activeServerId),
      icon: 'search',
    },
  ];
}
