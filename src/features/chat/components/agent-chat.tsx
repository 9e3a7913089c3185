/*
 * Puts an agent's conversation together from a message list, a footer and a sheet of message
 * actions. The hooks build on one another in order: the chat comes first, then scrolling from its
 * history, then the actions from both, and the voice from chat and actions. One list ref is shared
 * by the hook for the wanted message, the hook for scrolling and the list itself. Whether the user
 * may write is worked out once and handed to all that depends on it.
 */
import type { LegendListRef } from '@legendapp/list/react-native';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { AboveKeyboard } from '#/platform/soft-keyboard';
import { Screen } from '#/ui/blocks/screen-frame';
import { useAgentChat } from '../model/use-agent-chat';
import { useAgentChatActions } from '../model/use-agent-chat-actions';
import { useAgentVoice } from '../model/use-agent-voice';
import { useScrollToLatest } from '../model/use-scroll-to-latest';
import { useWantedMessage } from '../model/use-wanted-message';
import { AgentChatFooter } from './agent-chat-footer';
import { ChatMessageList } from './chat-message-list';
import { MessageActionSheet } from './message-action-sheet';
import { ChannelWorkRow, WaitingThreadRow } from './work-elsewhere-row';

const styles = StyleSheet.create({ fill: { flex: 1 } });

type Props = { agent: WorkspaceAgent; header: ReactNode; focusMessageId?: string | null };

/** The main conversation with an agent. */
export function AgentChat({ agent, header, focusMessageId = null }: Props) {
  const { id: agentId, serverId } = agent;
  // The ref is empty until the list has mounted, so the hooks that receive it can use it only
  // after that, not while rendering.
  const listRef = useRef<LegendListRef>(null);
  const canSend = !useAgentViewOnly(serverId, agentId);
  // The wanted message is resolved first because its result is an input of the chat. Without a
  // `focusMessageId` the hook gets null.
  const chat = useAgentChat(agent, useWantedMessage(agent, listRef, focusMessageId));
  const { list, history, channelWork, waitingThread } = chat;
  const scrollToLatest = useScrollToLatest(listRef, history);
  const actions = useAgentChatActions(agent, chat, canSend, scrollToLatest);
  const { messageActions, question } = actions;
  const voice = useAgentVoice(agent, chat, actions, canSend);

  // A conversation counts as new only once it has loaded. While `conversation` is undefined, an
  // empty list merely means that nothing has arrived, and the starter would flash up before the
  // messages. An agent that is already active rules it out as well.
  const isNew =
    history.conversation !== undefined && chat.serverRows.length === 0 && !list.activity;
  // Work in a channel takes the single accessory place ahead of a waiting thread, and neither
  // shows offline. The starter needs four things together: not dismissed, a new conversation, a
  // connection and the right to send. The way back to the latest message is withheld while voice
  // is open, even when the list is scrolled away. The action sheet stands outside the keyboard
  // area.
  return (
    <Screen header={header} scroll={false}>
      <AboveKeyboard>
        <View style={styles.fill}>
          <ChatMessageList
            {...list}
            target={agent}
            listRef={listRef}
            agents={chat.agents}
            canSend={list.online && canSend}
            activityAccessory={
              list.online &&
              (channelWork ? (
                <ChannelWorkRow {...channelWork} serverId={serverId} />
              ) : (
                waitingThread && <WaitingThreadRow thread={waitingThread} serverId={serverId} />
              ))
            }
            questionForm={question.controller.messageId ? question.controller : undefined}
            showStarter={actions.isStarterOpen && isNew && list.online && canSend}
            onDismissStarter={actions.dismissStarter}
            onSelectStarter={actions.sendAlone}
            outboxStatuses={actions.outboxStatuses}
            selectingMessageId={actions.selectedId}
            onOpenActions={messageActions.open}
            onReact={messageActions.react}
            onScrollToLatest={chat.isAwayFromLatest && !voice.open ? scrollToLatest : undefined}
          />
        </View>
        <AgentChatFooter
          agent={agent}
          chat={chat}
          actions={actions}
          voice={voice}
          canSend={canSend}
        />
      </AboveKeyboard>
      <MessageActionSheet target={messageActions.target} onClose={messageActions.close} />
    </Screen>
  );
}
