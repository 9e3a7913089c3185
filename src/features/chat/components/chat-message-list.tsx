/*
 * Shows the history of a chat once it is ready, and a skeleton or an error with a retry until
 * then. The ready list puts its messages and the data shared by all rows into a store, from which
 * the scroller draws the rows and the image viewer takes its pictures. Row actions reach the
 * caller through functions that stay the same for the life of the list. Current activity, an
 * accessory and the starter card stand in a scroll area of their own below the messages.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { StarterCard } from '#/features/composer/components/starter-card';
import { ChatImageViewerProvider } from '#/features/message-content/components/image-viewer-provider';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { useRequestAnnouncements } from '#/features/requests/model/use-request-announcements';
import { stopReadAloud } from '#/features/voice/model/read-aloud';
import { useText } from '#/i18n/text-bundle';
import { Skeleton } from '#/ui/blocks/skeleton';
import { ErrorState } from '#/ui/blocks/states';
import { Box } from '#/ui/primitives/box';
import { SPACE } from '#/ui/tokens';
import { useAgentColorMessages } from '../model/agent-color-messages';
import { agentBubbleTint } from '../model/bubble-tint';
import { ChatRowStoreProvider, useChatRowStore } from '../model/chat-row-context';
import type {
  ChatHistoryState,
  ChatMessageListProps,
  ChatRowShared,
  MessageAliases,
} from '../model/chat-types';
import { OpenRowsContext } from '../model/open-rows';
import { useChatActivity } from '../model/use-chat-activity';
import { ChatActivityRow } from './chat-activity-row';
import { ChatScroller } from './chat-scroller';
import { ScrollToLatestButton } from './scroll-to-latest-button';

const styles = StyleSheet.create({
  messages: { flex: 1 },
  // As high as it needs to be, until the keyboard leaves less.
  below: { flexGrow: 0, flexShrink: 1 },
  belowContent: {
    gap: SPACE.m,
    paddingHorizontal: SPACE.gutter,
    paddingTop: SPACE.s,
    paddingBottom: SPACE.m,
  },
});

/**
 * Kept outside the component, as a default written in place would be a new object on each render
 * and look like a change.
 */
const NO_ALIASES: MessageAliases = new Map();
const NO_ROWS: readonly ChatRowItem[] = [];

/** The messages of a chat, and below them what its agent does now. */
export const ChatMessageList = memo(function ChatMessageList(props: ChatMessageListProps) {
  const { historyState, onRetryHistory } = props;
  useRequestAnnouncements(props);
  // The function is returned as the cleanup and not called at the start, so reading aloud stops
  // when the list goes away. This sits above the switch below, and a change of the history state
  // does not trigger it.
  useEffect(() => stopReadAloud, []);
  // Leaving 'ready' unmounts the list, and its store and the map of opened rows go with it.
  return historyState === 'ready' ? (
    <ReadyList {...props} />
  ) : (
    <MissingHistory state={historyState} onRetry={onRetryHistory} />
  );
});

function MissingHistory({ state, onRetry }: { state: ChatHistoryState; onRetry: () => void }) {
  const { t } = useText();
  if (state === 'error') {
    return <ErrorState message={t('mobile.chat.history.loadFailed')} onRetry={onRetry} />;
  }
  // Only 'connecting' and 'waiting' have a wording of their own; any other state that gets here is
  // called loading.
  const label = t(
    state === 'connecting' || state === 'waiting'
      ? `mobile.chat.history.${state}`
      : 'mobile.chat.history.loading',
  );
  return (
    <Box
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      accessibilityState={{ busy: true }}
    >
      <Skeleton rows={3} />
    </Box>
  );
}

/** Calls what the list was given last, so that new functions draw no row again. */
function useRowActions({ onOpenActions, onReact, onOpenTurn }: ChatMessageListProps) {
  // Holds the newest callbacks, so the fixed functions below can reach them without being made
  // anew.
  const latest = useRef({ onOpenActions, onReact, onOpenTurn });
  // Written in an effect and not during render, so the ref takes on callbacks only from a render
  // that was committed.
  useEffect(() => {
    latest.current = { onOpenActions, onReact, onOpenTurn };
  }, [onOpenActions, onReact, onOpenTurn]);
  // The initial function of useState runs once for a mounted list, which gives these wrappers a
  // lasting identity. They read the ref at the time of the call, and the call does nothing when
  // the caller gave no such callback.
  const [actions] = useState(() => ({
    forMessages: {
      openActions: (message) => latest.current.onOpenActions?.(message),
      // Being async, it returns a promise even without a callback, so a row can await it either
      // way.
      react: async (message, emoji) => latest.current.onReact?.(message, emoji),
    } satisfies ChatRowShared['actions'],
    openTurn: (turnId: string) => latest.current.onOpenTurn?.(turnId),
  }));
  return actions;
}

function ReadyList(props: ChatMessageListProps) {
  const { target, agents, canSend, onOpenActions, onReact, onOpenTurn } = props;
  const { messages, messageAliases = NO_ALIASES, referenceMessages = NO_ROWS } = props;
  const { forMessages, openTurn } = useRowActions(props);
  const inAgentColor = useAgentColorMessages(({ enabled }) => enabled);
  // The wrappers in actions exist even when the caller passed no callbacks, so rows cannot tell
  // from them what is possible. The flags hasActions and canReact carry that, read from the props
  // themselves.
  const shared: ChatRowShared = {
    agents,
    agentsById: new Map(agents.map((agent) => [agent.id, agent])),
    serverId: target.serverId,
    canSend,
    bubbleTint: inAgentColor ? agentBubbleTint(target) : undefined,
    hasActions: onOpenActions !== undefined,
    canReact: onReact !== undefined,
    actions: forMessages,
  };
  // The turn wrapper is handed over only if the caller gave onOpenTurn; otherwise the store gets
  // undefined, and not a function that would do nothing.
  const store = useChatRowStore({
    messages,
    messageAliases,
    referenceMessages,
    shared,
    activeTurnId: props.activeTurnId,
    promptController: props.questionForm,
    upload: props.upload,
    outboxStatuses: props.outboxStatuses,
    selectingMessageId: props.selectingMessageId,
    turnSummaries: props.turnSummaries,
    openTurn: onOpenTurn && openTurn,
  });
  // Subscribes to the images alone, so a store change that leaves this value the same does not
  // draw the list again through this line.
  const images = useStore(store, ({ shown }) => shown.images);
  // One map for as long as the list is mounted. No setter is taken, so a change inside the map
  // does not redraw the list from here.
  const [openRows] = useState(() => new Map<string, boolean>());
  return (
    <ChatRowStoreProvider value={store}>
      <ChatImageViewerProvider serverId={target.serverId} images={images}>
        <View style={styles.messages}>
          <OpenRowsContext value={openRows}>
            <ChatScroller
              store={store}
              listRef={props.listRef}
              focusMessageId={props.focusMessageId}
              hasOlder={props.hasOlder}
              olderLoading={props.olderLoading}
              olderError={props.olderError}
              onLoadOlder={props.onLoadOlder}
              online={props.online}
              onFocusPlaced={props.onFocusPlaced}
              onAtLatestChange={props.onAtLatestChange}
              isOlderPart={props.isOlderPart}
            />
          </OpenRowsContext>
          {props.onScrollToLatest && <ScrollToLatestButton onPress={props.onScrollToLatest} />}
        </View>
        <BelowMessages {...props} />
      </ChatImageViewerProvider>
    </ChatRowStoreProvider>
  );
}

/** Stands still while the messages scroll. */
function BelowMessages(props: ChatMessageListProps) {
  const { activityAccessory, canSend, showStarter, onSelectStarter, onDismissStarter } = props;
  const specs = useChatActivity(props);
  // Needs the flag and both callbacks, since the card must be able to hand over a choice and to be
  // dismissed.
  const starter = showStarter && onSelectStarter && onDismissStarter && (
    <StarterCard canSend={canSend} onSelect={onSelectStarter} onDismiss={onDismissStarter} />
  );
  // With nothing to show the whole area is left out, as its padding would otherwise take room
  // below the messages.
  if (specs.length === 0 && !activityAccessory && !starter) return null;
  return (
    <ScrollView
      style={styles.below}
      contentContainerStyle={styles.belowContent}
      keyboardShouldPersistTaps="handled"
      alwaysBounceVertical={false}
    >
      {specs.map((spec) => (
        <ChatActivityRow key={spec.key} spec={spec} />
      ))}
      {activityAccessory}
      {starter}
    </ScrollView>
  );
}
