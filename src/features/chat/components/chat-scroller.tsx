import { LegendList } from '@legendapp/list/react-native';
import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import { useText } from '#/i18n/text-bundle';
import { isIOS } from '#/shared/lib/platform-flags';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { Button } from '#/ui/blocks/controls';
import { HStack } from '#/ui/primitives/box';
import { SPACE } from '#/ui/tokens';
import type { ChatRowStore } from '../model/chat-row-context';
import type { ChatMessageListProps, ChatRowItem } from '../model/chat-types';
import { answerBelow } from '../model/shown-rows';
import { rowOf, useFocusPlacement } from '../model/use-focus-placement';
import { ChatRow, TurnStepsLine } from './chat-row';

const ESTIMATED_ROW = 96;
/** Older messages are asked for half a screen before they are needed. */
const OLDER_THRESHOLD = 0.5;
/** The latest message counts as seen this share of a screen before the end. */
const LATEST_THRESHOLD = 0.1;

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  content: { paddingTop: SPACE.m, paddingBottom: SPACE.l },
});

const rowKey = (item: string) => item;

function renderItem({ item }: { item: string }) {
  const answerId = answerBelow(item);
  return answerId === undefined ? <ChatRow id={item} /> : <TurnStepsLine answerId={answerId} />;
}

/**
 * Rows of one type are about as high as each other: until one is measured, it counts as high as their mean.
 * A browser scrolls by whole points only, so that parts of a point would move what is read. There each row
 * is a type of its own.
 */
function rowType(row: ChatRowItem | undefined): string | undefined {
  if (row?.kind !== 'message') return row?.kind;
  return row.imageGeneration || row.attachments?.length ? `${row.author}-files` : row.author;
}

type OlderProps = Pick<
  ChatMessageListProps,
  'hasOlder' | 'olderLoading' | 'olderError' | 'onLoadOlder' | 'online'
>;

export type ChatScrollerProps = OlderProps &
  Pick<
    ChatMessageListProps,
    'listRef' | 'focusMessageId' | 'onFocusPlaced' | 'onAtLatestChange'
  > & { store: ChatRowStore };

/**
 * Scrolls through the rows. What is read stays where it is, whatever comes before or after it; who reads
 * the end stays at the end.
 */
export function ChatScroller(props: ChatScrollerProps) {
  const { store, listRef, focusMessageId, onAtLatestChange } = props;
  const { hasOlder, olderLoading, olderError, onLoadOlder, online } = props;
  const items = useStore(store, ({ shown }) => shown.items);
  useFocusPlacement({ ...props, items });
  const question = useStore(store, ({ promptController }) => promptController?.messageId);
  const [start] = useState(() => items.indexOf(rowOf(store, focusMessageId) ?? ''));
  const [isPlaced, setIsPlaced] = useState(false);

  const hasFocus = Boolean(focusMessageId);
  const isAtLatest = useRef(!hasFocus);
  const tell = useLatestCallback((isNearEnd: boolean) => {
    if (isNearEnd === isAtLatest.current) return;
    isAtLatest.current = isNearEnd;
    onAtLatestChange?.(isNearEnd);
  });
  useEffect(() => {
    // The end may be in view while the message is still on its way: nobody has come to read it.
    const state = isPlaced && !hasFocus && listRef.current?.getState();
    if (!state) return undefined;
    tell(state.isNearEnd);
    return state.listen('isNearEnd', (isNearEnd) => tell(isNearEnd));
  }, [isPlaced, hasFocus, listRef]);

  const typeOf = (item: string) => {
    const { rows, places } = store.getState().shown;
    return rowType(rows[places.get(item) ?? -1]);
  };
  const loadOlder = () => {
    // After a failure only the button asks again.
    if (online && hasOlder && !olderLoading && !olderError) onLoadOlder?.();
  };
  return (
    <LegendList
      ref={listRef}
      style={styles.scroller}
      contentContainerStyle={styles.content}
      data={items}
      keyExtractor={rowKey}
      getItemType={Platform.OS === 'web' ? rowKey : typeOf}
      renderItem={renderItem}
      estimatedItemSize={ESTIMATED_ROW}
      // Out of sight it would lose what the user has filled in.
      alwaysRender={question === undefined ? undefined : { keys: [question] }}
      alignItemsAtEnd
      initialScrollAtEnd={start < 0}
      initialScrollIndex={start < 0 ? undefined : { index: start, viewPosition: 0.5 }}
      maintainScrollAtEnd
      // Who has scrolled up by a few lines reads them.
      maintainScrollAtEndThreshold={0}
      onEndReachedThreshold={LATEST_THRESHOLD}
      maintainVisibleContentPosition
      onReady={() => setIsPlaced(true)}
      onStartReachedThreshold={OLDER_THRESHOLD}
      onStartReached={loadOlder}
      keyboardDismissMode={isIOS ? 'interactive' : 'on-drag'}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={hasOlder ? <OlderButton {...props} /> : null}
    />
  );
}

function OlderButton({ olderLoading, olderError, onLoadOlder, online }: OlderProps) {
  const { t } = useText();
  const idleLabel = t(
    olderError ? 'mobile.chat.history.retryOlder' : 'mobile.chat.history.loadOlder',
  );
  return (
    <HStack justify="center" pb="l">
      <Button
        label={olderLoading ? t('mobile.chat.history.loadingOlder') : idleLabel}
        loading={olderLoading}
        disabled={!online}
        onPress={() => onLoadOlder?.()}
      />
    </HStack>
  );
}
