/*
 * Draws a channel's conversation with its header, notices, browser cards and composer. ChannelChat
 * gathers the data from useChannelChat and useChannelQuestion, and puts the rows and a shared
 * context into a row store. ChannelBody reads the row ids from that store and gives them to the
 * scroller, which mounts a ChannelRow by id, so the content of a row does not pass through the
 * list. In the other direction, callbacks in the context let a row answer an approval, select a
 * question or open the menu of an unsent message.
 */
import type { LegendListRef } from '@legendapp/list/react-native';
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { ConversationScroller } from '#/features/chat/components/conversation-scroller';
import { ScrollToLatestButton } from '#/features/chat/components/scroll-to-latest-button';
import { UnsentText } from '#/features/chat/components/unsent-text';
import { scrollToEnd } from '#/features/chat/model/use-scroll-to-latest';
import { outboxRowId } from '#/features/outbox/model/outbox-messages';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { useOutbox } from '#/features/outbox/model/use-outbox';
import { useRequestAnnouncements } from '#/features/requests/model/use-request-announcements';
import { useServerAwayText } from '#/features/workspace/model/servers/use-server-away-text';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { AboveKeyboard } from '#/platform/soft-keyboard';
import { useComposerInset } from '#/shared/lib/use-composer-inset';
import { Note } from '#/ui/blocks/cards';
import { Screen } from '#/ui/blocks/screen-frame';
import { ActionSheet } from '#/ui/blocks/sheet';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { channelRecipient } from '../model/channel-members';
import {
  type ChannelRowStore,
  ChannelRowStoreProvider,
  useChannelRowStore,
} from '../model/channel-row-store';
import type { ChannelChatRow, ChannelRowContext } from '../model/channel-types';
import { type ChannelChatModel, useChannelChat } from '../model/use-channel-chat';
import { useChannelQuestion } from '../model/use-channel-question';
import { useOlderMessages } from '../model/use-older-messages';
import { ChannelBrowserCards } from './channel-browser-cards';
import { ChannelRow } from './channel-chat-row';
import { ChannelComposer } from './channel-composer';
import { ChannelHeader } from './channel-header';

const styles = StyleSheet.create({ fill: { flex: 1 } });

type Props = { serverId: string; channelId: string };

/** The channel that the route names. */
export function ChannelChatScreen() {
  const { serverId, channelId } = useLocalSearchParams<Props>();
  // The key makes a change of server or channel a remount, so an open menu and the list ref do not
  // carry over. Server 's1' and channel 'c2' give the key 's1:c2'.
  return <ChannelChat key={`${serverId}:${channelId}`} serverId={serverId} channelId={channelId} />;
}

/** Closer to the top, approvals that wait below would push a message out as soon as it is answered. */
const SENT_MARGIN = { start: 140 };

/** Once it is on its way, nothing can be done about it. */
const isUnsent = (row: ChannelChatRow): row is Extract<ChannelChatRow, { kind: 'outbox' }> =>
  row.kind === 'outbox' && (row.outbox.state === 'waiting' || row.outbox.state === 'failed');

/** A conversation that several agents and people share. */
export function ChannelChat({ serverId, channelId }: Props) {
  const { t } = useText();
  const listRef = useRef<LegendListRef>(null);
  const bottomInset = useComposerInset();
  const { respondToApproval } = useMobileWorkspaceActions();
  // Holds the key of a row, not the message itself, so the menu follows the current state of that
  // message in `rows`.
  const [menuOf, setMenuOf] = useState<string | null>(null);
  const chat = useChannelChat(serverId, channelId);
  const { channel, server, rows, agents, isOnline, isWritable } = chat;
  // Goes to the rows. The composer further down depends on isWritable alone, so it stays on the
  // screen while the server is away.
  const canSend = isOnline && isWritable;
  const question = useChannelQuestion(serverId, channelId, chat);
  // Looked up again at each render. Once the message is neither waiting nor failed, or its row is
  // gone, this is undefined and the menu closes.
  const unsent = rows.filter(isUnsent).find(({ key }) => key === menuOf)?.outbox;
  // Else the menu would open by itself if the message failed again.
  if (menuOf !== null && !unsent) setMenuOf(null);
  // With `||` an empty name falls back too, as does a channel that has not loaded yet.
  const title = channel?.name || t('mobile.channel.chat.fallbackName');

  // What the rows need beyond their own content. The Map is built here once for all of them, so
  // that a row finds an agent by id without searching the list.
  const context: ChannelRowContext = {
    agents,
    agentsById: new Map(agents.map((agent) => [agent.id, agent])),
    serverId,
    serverName: server?.name ?? '',
    online: isOnline,
    canSend,
    selectQuestion: question.select,
    respondToApproval: (approval, decision) => respondToApproval(serverId, approval, decision),
    // Has to give the same string as the key of the outbox row, because `unsent` is found by
    // comparing the two. If they differed, nothing would be found and the reset above would close
    // the menu at once.
    openOutboxMenu: (message) => setMenuOf(outboxRowId(message)),
  };
  const store = useChannelRowStore({
    rows,
    context,
    questionForm: question.controller,
    browserRequests: chat.browserRequests,
  });

  // The approvals are taken from all rows, so a request outside the visible part of the list is
  // covered as well.
  useRequestAnnouncements({
    questionForm: question.controller,
    approvals: rows.flatMap((row) => (row.kind === 'approval' ? [row.approval] : [])),
    agents,
    target: { name: t('mobile.chat.exchange.unknownAgent') },
  });

  const scrollToLatest = () => scrollToEnd(listRef);
  // Takes its measure of the rows first, then sends, then scrolls. `rows` is the list of the
  // render in which this function was made, so the new message is not in it.
  const send = async (text: string) => {
    // The place that the new message should get, counted from 0: after the chat and outbox rows,
    // before the approvals. With 10 chat rows, 2 outbox rows and 1 approval it is 12. ChannelBody
    // takes 'older' out of the list's items, so it must not be counted here.
    const index = rows.filter(({ kind }) => kind === 'chat' || kind === 'outbox').length;
    const hasApprovals = rows.some(({ kind }) => kind === 'approval');
    chat.send(text, channelRecipient(text, channel?.members ?? []));
    await scrollToLatest();
    // Without approvals the end of the list is the new message, and the first scroll is enough.
    // With them, the end shows the cards, so a second scroll goes to the message itself. It waits
    // for the first to finish, or the two would compete for the position.
    if (!hasApprovals) return;
    await listRef.current?.scrollIndexIntoView({ index, viewportMargin: SENT_MARGIN });
  };
  // Where the channel can't be written to, a spacer keeps the bottom inset that the composer would
  // have filled. The unsent text joins it if the channel is missing or archived.
  return (
    <Screen
      header={<ChannelHeader serverId={serverId} channelId={channelId} title={title} chat={chat} />}
      scroll={false}
    >
      <AboveKeyboard>
        <View style={styles.fill}>
          <ChannelRowStoreProvider value={store}>
            <ChannelBody {...{ serverId, channelId, chat, store, listRef }} />
          </ChannelRowStoreProvider>
          {chat.page && !chat.seesLatest && <ScrollToLatestButton onPress={scrollToLatest} />}
        </View>
        <ChannelNote serverId={serverId} chat={chat} isAnswering={question.isAnsweredInChat} />
        <ChannelBrowserCards serverId={serverId} chat={chat} />
        {isWritable ? (
          <ChannelComposer {...{ serverId, title, chat, question }} onSend={send} />
        ) : (
          <>
            {(chat.missing || channel?.archived) && <UnsentText place={{ serverId, channelId }} />}
            <Box height={bottomInset} />
          </>
        )}
      </AboveKeyboard>
      <UnsentMenu message={unsent} onClose={() => setMenuOf(null)} />
    </Screen>
  );
}

/** Why nothing goes from here, or not now. Above the messages, it would move what is read. */
function ChannelNote({
  serverId,
  chat,
  isAnswering,
}: {
  serverId: string;
  chat: ChannelChatModel;
  /** What the user writes is no message, and does not wait as those do. */
  isAnswering: boolean;
}) {
  const { channel, server, isOnline, isUnsaved } = chat;
  const { t } = useText();
  const awayText = useServerAwayText(serverId);
  if (channel?.archived) return <Note tone="warn">{t('mobile.channel.chat.deletedNotice')}</Note>;
  // The order of these checks decides which note wins: an archived channel, then a failed save,
  // then a server that is away. The failed save is shown while online too.
  if (isUnsaved) return <Note tone="warn">{t('mobile.chat.outbox.saveFailed')}</Note>;
  // Not for the moment in which the app starts: the messages would move.
  if (!server || isOnline || server.initialConnectionPending) return null;
  // Without a channel there is no conversation to write to yet, so the note speaks of the history
  // and not of sending.
  if (!channel) return <Note tone="warn">{awayText('mobile.chat.history.waiting')}</Note>;
  const key = isAnswering ? 'mobile.chat.question.reconnect' : 'mobile.chat.outbox.sendsWhenOnline';
  return <Note tone="warn">{awayText(key)}</Note>;
}

/**
 * Defined outside the components, so the scroller gets the same function at each render.
 */
const renderItem = ({ item }: { item: string }) => <ChannelRow id={item} />;

type BodyProps = Props & {
  chat: ChannelChatModel;
  store: ChannelRowStore;
  listRef: React.RefObject<LegendListRef | null>;
};

/**
 * Settles what to show in a fixed order: a failure, a list that has not come, an empty list, and
 * then the conversation. The failure goes first, and keeps the stored rows below its message.
 */
function ChannelBody({ serverId, channelId, chat, store, listRef }: BodyProps) {
  const { t, errorMessage } = useText();
  const older = useOlderMessages(serverId, channelId);
  const items = useStore(store, (state) => state.items);
  const question = useStore(store, ({ questionForm }) => questionForm?.messageId);
  const { page, hasFailed, hasList, missing, failure, reload } = chat;
  if (hasFailed) {
    // `missing` is itself a text key and goes before the message made from the failure's cause.
    const message = missing
      ? t(missing)
      : errorMessage(failure?.cause, t('mobile.chat.history.loadFailed'));
    // Nobody else has what was not sent.
    return (
      <ScrollView>
        <ErrorState message={message} onRetry={reload} />
        {items.map((item) => (
          <ChannelRow key={item} id={item} />
        ))}
      </ScrollView>
    );
  }
  if (!hasList) return <Skeleton rows={5} />;
  // The 'older' entry counts here, so a list that holds nothing else is not taken for an empty
  // channel.
  if (items.length === 0) {
    return <EmptyState glyph={GLYPHS.messageText} title={t('mobile.channel.list.noMessages')} />;
  }
  // 'older' is a marker among the ids and not a row to draw, so it becomes a flag: ['older', 'm1']
  // gives the items ['m1'] and hasOlder true. Before the first page is there, the marker says
  // nothing yet; hasOlder then follows the connection and olderLoading is true.
  return (
    <ConversationScroller
      {...older}
      olderLoading={!page || older.olderLoading}
      listRef={listRef}
      items={items.filter((item) => item !== 'older')}
      hasOlder={page ? items[0] === 'older' : chat.isOnline}
      online={chat.isOnline}
      renderItem={renderItem}
      heldItem={question}
      onAtLatestChange={chat.onAtLatestChange}
    />
  );
}

/** What can be done about a message that has not gone. */
function UnsentMenu({ message, onClose }: { message?: OutboxMessage; onClose: () => void }) {
  const { t } = useText();
  const { store } = useOutbox();
  // Set during render when another message comes in. The comparison below ends that after one
  // extra render, and an undefined `message` leaves the last one in place.
  const [shown, setShown] = useState(message);
  // The sheet slides out with what it has shown last.
  if (message && message !== shown) setShown(message);
  const retry = { key: 'retry', label: t('common.retry'), glyph: GLYPHS.refresh };
  const cancel = {
    key: 'cancel',
    label: t('mobile.chat.outbox.cancelSend'),
    glyph: GLYPHS.trash3,
    destructive: true,
  };
  // `visible` goes by `message` and the actions by `shown`, so a failed message keeps both of its
  // actions while the sheet closes. A waiting message can't be retried, just cancelled.
  return (
    <ActionSheet
      visible={message !== undefined}
      onClose={onClose}
      label={t('mobile.chat.message.actions')}
      actions={shown?.state === 'failed' ? [retry, cancel] : [cancel]}
      onSelect={(key) => {
        if (!shown) return;
        if (key === 'retry') store.retry(shown.clientMessageId);
        else void store.cancel(shown.clientMessageId);
      }}
    />
  );
}
