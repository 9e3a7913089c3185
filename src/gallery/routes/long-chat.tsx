/*
 * Shows a chat of any length and lets an agent write into it, add messages or lengthen one, to
 * watch how the list keeps its place. The sample chat belongs to the page, while the list and its
 * window of loaded messages belong to an inner component. Leaving unmounts only that inner part,
 * so opening again starts the list afresh on the same chat.
 */
import type { LegendListRef } from '@legendapp/list/react-native';
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { ChatMessageList } from '#/features/chat/components/chat-message-list';
import { projectChatMessages } from '#/features/chat/model/chat-messages';
import { useTurnSummaries } from '#/features/chat/model/use-turn-summaries';
import { ComposerBar, ComposerInput } from '#/ui/blocks/composer';
import { Chip } from '#/ui/blocks/controls';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { HStack } from '#/ui/primitives/box';
import { LONG_ANSWER } from '../message-samples';
import { SAMPLE_AGENT, SAMPLE_AGENTS } from '../sample-agent';
import { type SampleChat, useSampleChat, useSampleWindow } from '../sample-chat';
import { nothing } from '../samples';

/**
 * One map for all renders; a new one each time would look like a change to whatever compares it.
 */
const NO_LINES = new Map();

/** A chat as long as its address says, into which an agent can write. */
export default function LongChatPage() {
  // Address parameters are text, so the count becomes a number below; without one the chat has 100
  // messages.
  const { count = '100', focus } = useLocalSearchParams<{ count?: string; focus?: string }>();
  const chat = useSampleChat(Number(count));
  const [isOpen, setIsOpen] = useState(true);
  // With a message to focus, the list starts higher up, so the chip must not claim the end. After
  // that the list reports each change.
  const [isAtLatest, setIsAtLatest] = useState(focus === undefined);
  // One button for both ways: flipping isOpen mounts or unmounts the list.
  const leaveOrOpen = () => {
    chat.leave();
    setIsOpen(!isOpen);
  };
  return (
    <Screen
      scroll={false}
      header={
        <>
          <Header title="Long chat" back />
          <HStack gap="s" px="gutter" py="xs" wrap>
            <Chip label="Write" onPress={() => chat.stream(LONG_ANSWER)} />
            <Chip label="Add" onPress={() => chat.add(LONG_ANSWER)} />
            <Chip label="Lengthen" onPress={() => chat.lengthen(`\n\n${LONG_ANSWER}`)} />
            <Chip label={isOpen ? 'Leave' : 'Open'} onPress={leaveOrOpen} />
            <Chip label={isAtLatest ? 'At the end' : 'Higher up'} />
          </HStack>
        </>
      }
      footer={
        <ComposerBar>
          <ComposerInput accessibilityLabel="Message Mira" placeholder="Message Mira" />
        </ComposerBar>
      }
    >
      {isOpen && <LongChat chat={chat} focus={focus} onAtLatestChange={setIsAtLatest} />}
    </Screen>
  );
}

type LongChatProps = {
  chat: SampleChat;
  focus?: string;
  onAtLatestChange: (isAtLatest: boolean) => void;
};

/**
 * Passes the loaded window on to the real message list. Until there is a window, the list gets no
 * messages and no active turn.
 */
function LongChat({ chat, focus, onAtLatestChange }: LongChatProps) {
  const window = useSampleWindow(chat);
  const listRef = useRef<LegendListRef>(null);
  // Taken from the address on mount and cleared once the list has placed it, so the list is not
  // pulled back there later. Leaving and opening again mounts this anew and so focuses the message
  // once more.
  const [focusMessageId, setFocusMessageId] = useState(focus);
  const messages = window?.messages ?? [];
  const activeTurnId = window?.activeTurnId ?? null;
  return (
    <ChatMessageList
      target={SAMPLE_AGENT}
      agents={SAMPLE_AGENTS}
      listRef={listRef}
      messages={projectChatMessages(messages, 'me', 'me')}
      historyState="ready"
      onRetryHistory={nothing}
      hasOlder={window?.pageInfo.hasOlder}
      olderLoading={window?.olderLoading}
      olderError={window?.olderError}
      onLoadOlder={chat.loadOlder}
      online
      canSend
      appActive
      activeTurnId={activeTurnId}
      sending={false}
      awaitingTurn={false}
      turnSummaries={useTurnSummaries(messages, activeTurnId, NO_LINES)}
      onOpenTurn={nothing}
      onAtLatestChange={onAtLatestChange}
      focusMessageId={focusMessageId}
      onFocusPlaced={() => setFocusMessageId(undefined)}
    />
  );
}
