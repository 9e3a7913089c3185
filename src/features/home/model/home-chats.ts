import type { ChannelSummary } from '#/contracts/channels/channels';
import type { SidebarLayoutSnapshot } from '#/contracts/conversation/sidebar-layout';
import { parseDateTime } from '#/contracts/values/date-time-text';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { madeOnce } from '#/shared/lib/made-once';
import type { HomeChat } from './home-types';
import { inServerOrder, mobileSidebarItems } from './sidebar-items';

// The list of chats of one server: sets and lists here hold the ids of its agents and channels.

/** As long as nothing is pinned, so many chats stand above the list. */
const STORIES = 8;

export type HomeChatFilter = 'all' | 'agents' | 'channels' | 'unread';

/** An agent and a channel may have the same id. */
export const homeChatKey = ({ kind, id }: Pick<HomeChat, 'kind' | 'id'>): string => `${kind}:${id}`;

// The same chat as long as its record is the same, so that no row is drawn again for another's news.
const chats = madeOnce<HomeChat>();

const agentChat = (agent: WorkspaceAgent) =>
  chats(agent, () => ({ kind: 'agent', id: agent.id, agent }));

const channelChat = (channel: ChannelSummary, serverId: string) =>
  chats(channel, () => ({ kind: 'channel', id: channel.id, channel, serverId }));

const lastNewsOf = ({ lastMessage, createdAt }: ChannelSummary): number =>
  parseDateTime(lastMessage?.at ?? createdAt) ?? 0;

function latestFirst(channels: readonly ChannelSummary[]): ChannelSummary[] {
  return channels
    .map((channel) => ({ channel, at: lastNewsOf(channel) }))
    .sort((one, other) => other.at - one.at)
    .map(({ channel }) => channel);
}

export type HomeChatsInput = {
  serverId: string;
  layout: SidebarLayoutSnapshot | null;
  /** Those that lists show. */
  agents: readonly WorkspaceAgent[];
  channels: readonly ChannelSummary[];
  waitingAgentIds: ReadonlySet<string>;
};

/** Who waits for the user comes first; all others stand as the server has ordered them. */
export function homeChats(input: HomeChatsInput): HomeChat[] {
  const { serverId, layout, agents, channels, waitingAgentIds } = input;
  const waiting = agents.filter(({ id }) => waitingAgentIds.has(id));
  const others = agents.filter(({ id }) => !waitingAgentIds.has(id));
  const orderedChannels = layout ? channels : latestFirst(channels);
  return [
    ...inServerOrder(layout, waiting).map(agentChat),
    ...mobileSidebarItems(layout, others, orderedChannels).flatMap((item) => {
      if (item.kind === 'agent') return [agentChat(item.agent)];
      return item.kind === 'channel' ? [channelChat(item.channel, serverId)] : [];
    }),
  ];
}

export function filterHomeChats(
  chats: readonly HomeChat[],
  filter: HomeChatFilter,
  unreadAgentIds: ReadonlySet<string>,
): HomeChat[] {
  return chats.filter((chat) => {
    if (filter === 'all') return true;
    if (filter !== 'unread') return filter === `${chat.kind}s`;
    return chat.kind === 'agent' ? unreadAgentIds.has(chat.id) : chat.channel.unreadCount > 0;
  });
}

/** What the user has pinned, in that order, or else the first chats. */
export function storyChats(
  chats: readonly HomeChat[],
  pinnedAgentIds: readonly string[],
  pinnedChannelIds: readonly string[],
): HomeChat[] {
  const byKey = new Map(chats.map((chat) => [homeChatKey(chat), chat]));
  const pinned = [
    ...pinnedAgentIds.map((id) => homeChatKey({ kind: 'agent', id })),
    ...pinnedChannelIds.map((id) => homeChatKey({ kind: 'channel', id })),
  ].flatMap((key) => byKey.get(key) ?? []);
  return pinned.length > 0 ? pinned : chats.slice(0, STORIES);
}
