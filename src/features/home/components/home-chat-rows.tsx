/*
 * Draws a chat in its two forms, as a row of the list and as a story in the strip above. The kind
 * of the chat picks between agent and channel, and both lead to the same pair of handlers, which
 * get the whole chat back. Agent rows read their live state, such as waiting and unread messages,
 * by id, whereas channel rows take everything from the channel record. The components are
 * memoised, so they rely on the handlers keeping their identity. What the eye sees in chips is
 * also put into the accessibility label.
 */
import { memo } from 'react';
import type { ChannelSummary } from '#/contracts/channels/channels';
import { isBuiltInAgentId } from '#/features/agents/model/built-in-agents';
import { markdownPreviewText } from '#/features/message-content/model/markdown-preview';
import { useToday } from '#/features/routines/model/use-today';
import { formatUpdatedAt } from '#/features/workspace/model/agent-records';
import {
  useAgentUnreadCount,
  useAgentWaitReason,
} from '#/features/workspace/model/live/use-live-workspace';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { Avatar } from '#/ui/avatars/avatar';
import { AgentAvatar } from '#/ui/avatars/quoba-avatar';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import { ListCell } from '#/ui/blocks/list-cell';
import type { HomeChat } from '../model/home-types';
import { useWaitingChannel } from '../model/use-waiting-channel';
import { Story } from './home-list-cells';

export type HomeChatHandlers = {
  onOpen: (chat: HomeChat) => void;
  /** The user wants to see what can be done with the chat. */
  onActions: (chat: HomeChat) => void;
};

type ChatProps = { chat: HomeChat; handlers: HomeChatHandlers };

/** One chat of the list. */
export const HomeChatCell = memo(function HomeChatCell({
  chat,
  first,
  last,
  handlers,
}: ChatProps & { first: boolean; last: boolean }) {
  // Checking kind narrows the type, so the agent or channel can be handed on beside the chat. The
  // rows need both: the record to draw, and the chat for the handlers.
  return (
    <ListCell first={first} last={last}>
      {chat.kind === 'agent' ? (
        <AgentChatRow chat={chat} agent={chat.agent} handlers={handlers} />
      ) : (
        <ChannelChatRow chat={chat} channel={chat.channel} handlers={handlers} />
      )}
    </ListCell>
  );
});

const AgentPicture = ({ agent }: { agent: WorkspaceAgent }) => (
  <AgentAvatar
    agentId={agent.id}
    serverId={agent.serverId}
    seed={agent.avatarSeed}
    hue={agent.avatarHue}
    rings
    animateIdle={false}
  />
);

const ChannelPicture = ({ channel }: { channel: ChannelSummary }) => (
  <Avatar id={channel.id} label={channel.name} symbol="#" />
);

/** The label with how many messages are unread. */
function withUnread(label: string, count: number, t: TextBundle['t']): string {
  // A count of 0 leaves the label alone. With 3 unread, the label is followed by a comma and the
  // text for 3.
  return count > 0 ? `${label}, ${t('mobile.channel.list.unread', { count })}` : label;
}

/** When there was last something new. The list stays for days: yesterday's time must not look like today's. */
function useUpdatedLabel(time: string | null): string | undefined {
  const { format } = useText();
  const { start: today } = useToday();
  // An empty text becomes undefined, so that callers can pass the result straight on as meta.
  return formatUpdatedAt(time, format, today) || undefined;
}

export const AgentChatRow = memo(function AgentChatRow({
  chat,
  agent,
  handlers,
}: ChatProps & { agent: WorkspaceAgent }) {
  const { t, format } = useText();
  const { id, serverId, name } = agent;
  const waitReason = useAgentWaitReason(serverId, id);
  const waitingChannel = useWaitingChannel(id, serverId);
  const unreadCount = useAgentUnreadCount(serverId, id);
  const updated = useUpdatedLabel(agent.updatedAt);
  // A title of nothing but spaces counts as none, both in the label and as the last choice for the
  // subtitle.
  const title = agent.title.trim();

  const label = title
    ? t('mobile.agent.list.openWithTitle', { name, title })
    : t('mobile.agent.list.open', { name });
  const state = waitReason && t(`mobile.agent.list.waiting.state.${waitReason}`);
  // There is room for one chip, so the most pressing wins: waiting, then unread, then built-in. An
  // agent that waits and has 4 unread messages shows only the waiting chip, but the 4 is still in
  // the accessibility label.
  const trailing = () => {
    if (waitReason) {
      return <Chip tone="warn" label={t(`mobile.agent.list.waiting.action.${waitReason}`)} />;
    }
    if (unreadCount > 0) return <Chip tone="count" label={format.number(unreadCount)} />;
    return isBuiltInAgentId(id) ? <Chip label={t('mobile.mailbox.builtIn')} /> : undefined;
  };
  // The subtitle goes by the same idea: a channel the agent is waiting in comes first, then the
  // preview, then the title if the preview gives no text. The time gives way whenever there is a
  // reason for waiting.
  return (
    <Row
      leading={<AgentPicture agent={agent} />}
      title={name}
      subtitle={
        waitingChannel
          ? t('mobile.chat.channelWork.waiting', { channel: waitingChannel.name })
          : markdownPreviewText(agent.preview) || title
      }
      meta={waitReason ? undefined : updated}
      trailing={trailing()}
      stacks
      accessibilityLabel={withUnread(
        state ? t('mobile.agent.list.withState', { label, state }) : label,
        unreadCount,
        t,
      )}
      onPress={() => handlers.onOpen(chat)}
      onLongPress={() => handlers.onActions(chat)}
    />
  );
});

export const ChannelChatRow = memo(function ChannelChatRow({
  chat,
  channel,
  handlers,
}: ChatProps & { channel: ChannelSummary }) {
  const { t, format } = useText();
  const { name, lastMessage, unreadCount } = channel;
  // A channel without messages is dated by its creation.
  const updated = useUpdatedLabel(lastMessage?.at ?? channel.createdAt);
  // Used for the accessibility label alone; the visible subtitle is the last message, or a text
  // saying that there is none.
  const title = channel.title.trim();
  return (
    <Row
      leading={<ChannelPicture channel={channel} />}
      title={name}
      subtitle={
        lastMessage ? markdownPreviewText(lastMessage.text) : t('mobile.channel.list.noMessages')
      }
      meta={updated}
      trailing={
        unreadCount > 0 ? <Chip tone="count" label={format.number(unreadCount)} /> : undefined
      }
      accessibilityLabel={withUnread(
        title
          ? t('mobile.channel.list.openWithTitle', { name, title })
          : t('mobile.channel.list.open', { name }),
        unreadCount,
        t,
      )}
      onPress={() => handlers.onOpen(chat)}
      onLongPress={() => handlers.onActions(chat)}
    />
  );
});

/** A chat in the strip above the list. */
export const HomeStory = memo(function HomeStory({ chat, handlers }: ChatProps) {
  const label = useStoryLabel(chat);
  return (
    <Story
      avatar={
        chat.kind === 'agent' ? (
          <AgentPicture agent={chat.agent} />
        ) : (
          <ChannelPicture channel={chat.channel} />
        )
      }
      label={chat.kind === 'agent' ? chat.agent.name : chat.channel.name}
      accessibilityLabel={label}
      onPress={() => handlers.onOpen(chat)}
      onLongPress={() => handlers.onActions(chat)}
    />
  );
});

function useStoryLabel(chat: HomeChat): string {
  const { t } = useText();
  // Asked before the kind is checked, since hooks can't come after a conditional return. For a
  // channel the answer is simply false.
  const isPinnedAgent = useMobileWorkspaceSelector(
    ({ pinnedAgentIds }) => chat.kind === 'agent' && pinnedAgentIds.includes(chat.id),
  );
  if (chat.kind === 'channel') return t('mobile.channel.list.open', { name: chat.channel.name });
  const { name } = chat.agent;
  const title = chat.agent.title.trim();
  // Only a pinned agent is read out with its title. One that isn't pinned gets the plain label
  // even if it has a title.
  if (!isPinnedAgent) return t('mobile.agent.list.open', { name });
  return title
    ? t('mobile.agent.list.openPinnedWithTitle', { name, title })
    : t('mobile.agent.list.openPinned', { name });
}
