/*
 * Lists the hidden agents and channels of the active server and lets the user bring them back.
 * Both kinds are first turned into one common shape, so that the rows needn't know which they
 * show. That shape carries its own function for showing the chat again, and leaves it out where
 * the user may not do so. The screen calls it, gives feedback if it succeeded, and leaves once the
 * last chat is back. An empty list is trusted only while the server is online; otherwise the
 * screen says why it can't tell.
 */
import { type Href, router } from 'expo-router';
import type { ReactNode } from 'react';
import { ChannelAvatar } from '#/features/channels/components/channel-avatar';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { ChooseServer } from '#/features/workspace/components/choose-server';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useServer, useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useServerAwayText } from '#/features/workspace/model/servers/use-server-away-text';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { List, Paragraph } from '#/ui/blocks/list';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/**
 * Agents and channels alike take this form, so a new kind of chat only needs another mapping in
 * useHiddenChats.
 */
type HiddenChat = {
  key: string;
  name: string;
  avatar: ReactNode;
  href: Href;
  /** Whether it was saved. Absent where the server hides the chat, and the user can't change that. */
  show?: () => boolean;
};

/** The chats of the active server that the user doesn't see in the list. */
export function HiddenChatsScreen() {
  const { t } = useText();
  const server = useMobileWorkspaceSelector(({ activeServer }) => activeServer);
  const serverHides = useMobileWorkspaceSelector(({ hidesAgentsOnServer }) =>
    hidesAgentsOnServer(server.id),
  );
  const isOnline = useServerOnline(server.id);
  // Another server stands in while there is none.
  const name = useServer(server.id)?.name;
  const chats = useHiddenChats(server.id);
  // A single chat without show is enough for the synced wording. With three chats, one of which
  // can't be shown by the user, the text is bodySynced for the whole screen.
  const isKeptByServer = serverHides || chats.some(({ show }) => !show);
  const show = (chat: HiddenChat) => {
    // Stops both when the chat has no show and when show returns false, so the success haptic
    // never follows a change that wasn't saved.
    if (!chat.show?.()) return;
    haptics.notification('success');
    // chats is still the list from the render in which the button was pressed, so it includes the
    // chat just shown. A length of 1 therefore means that none is left.
    if (chats.length === 1) goBack();
  };
  // Chats that are known are listed even when offline. With no chats, being offline leads to the
  // unknown state, and being online to the message that nothing is hidden.
  return (
    <Screen header={<Header title={t('mobile.agent.hidden.title')} subtitle={name} back />}>
      {chats.length === 0 && !isOnline ? (
        <HiddenChatsUnknown serverId={server.id} />
      ) : (
        <Paragraph>
          {t(isKeptByServer ? 'mobile.agent.hidden.bodySynced' : 'mobile.agent.hidden.body')}
        </Paragraph>
      )}
      {chats.length > 0 && (
        <List>
          {chats.map((chat) => (
            <HiddenChatRow key={chat.key} chat={chat} onShow={show} />
          ))}
        </List>
      )}
      {chats.length === 0 && isOnline && (
        <EmptyState
          glyph={GLYPHS.eye}
          title={t('mobile.agent.hidden.title')}
          body={t('mobile.agent.hidden.none')}
        />
      )}
    </Screen>
  );
}

/** What the phone has saved of a server lacks the hidden chats. */
function HiddenChatsUnknown({ serverId }: { serverId: string }) {
  // Called before the early returns because hooks must run in the same order on every render.
  const awayText = useServerAwayText(serverId);
  const server = useServer(serverId);
  if (!server) return <ChooseServer glyph={GLYPHS.eye} />;
  // A first connection may still bring the chats, so it shows a placeholder and not yet the
  // warning.
  if (server.initialConnectionPending) return <Skeleton rows={3} />;
  return <Note tone="warn">{awayText('mobile.page.away')}</Note>;
}

function useHiddenChats(serverId: string): HiddenChat[] {
  const { unhideAgent, unhideChannel } = useMobileWorkspaceActions();
  const hiddenAgents = useMobileWorkspaceSelector((workspace) => workspace.hiddenAgents);
  const hiddenChannelIds = useMobileWorkspaceSelector((workspace) => workspace.hiddenChannelIds);
  const canUnhideAgent = useMobileWorkspaceSelector((workspace) => workspace.canUnhideAgent);
  const agents = useServerAgents(serverId);
  const { channels } = useChannels(serverId);
  // An archived channel is left out even if its id is among the hidden ones.
  const hiddenChannels = channels.filter(
    ({ id, archived }) => !archived && hiddenChannelIds.includes(id),
  );
  // Agents come before channels. The prefix keeps the keys apart: an agent and a channel that both
  // have the id 7 become agent:7 and channel:7.
  return [
    ...hiddenAgents.map((agent) => ({
      key: `agent:${agent.id}`,
      name: agent.name,
      avatar: <AgentFace agent={agent} />,
      href: { pathname: '/chat/[agentId]', params: { agentId: agent.id, serverId } } as const,
      show: canUnhideAgent(agent.id, serverId) ? () => unhideAgent(agent.id, serverId) : undefined,
    })),
    ...hiddenChannels.map((channel) => ({
      key: `channel:${channel.id}`,
      name: channel.name,
      avatar: <ChannelAvatar channel={channel} serverId={serverId} agents={agents} />,
      href: {
        pathname: '/channel/[channelId]',
        params: { channelId: channel.id, serverId },
      } as const,
      // Unlike agents, channels have no permission check here, so they always get the button.
      show: () => unhideChannel(channel.id, serverId),
    })),
  ];
}

type RowProps = { chat: HiddenChat; onShow: (chat: HiddenChat) => void };

function HiddenChatRow({ chat, onShow }: RowProps) {
  const { t } = useText();
  const { name, avatar, href } = chat;
  return (
    <ControlRow
      leading={avatar}
      title={name}
      accessibilityLabel={t('mobile.agent.list.open', { name })}
      wraps
      trailing={
        chat.show && (
          <Button
            glyph={GLYPHS.eye}
            label={t('mobile.agent.hidden.show')}
            accessibilityHint={t('mobile.agent.hidden.showNamed', { name })}
            onPress={() => onShow(chat)}
          />
        )
      }
      onPress={() => {
        haptics.impact('soft');
        // Goes back to the chat if it is already in the stack, and otherwise replaces this screen
        // with it. Either way the hidden list doesn't stay beneath the opened chat.
        router.dismissTo(href);
      }}
    />
  );
}
