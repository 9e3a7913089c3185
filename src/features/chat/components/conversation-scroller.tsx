import { LegendList, type LegendListState } from '@legendapp/list/react-native';
import { useIsFocused } from 'expo-router';
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { usePlayingRow } from '#/features/message-content/model/latest-playing';
import {
  QuestionScrollContext,
  useQuestionScroll,
} from '#/features/requests/model/use-question-scroll';
import { useText } from '#/i18n/text-bundle';
import { listTouches } from '#/platform/list-touches';
import { isIOS } from '#/platform/platform-flags';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { Button } from '#/ui/blocks/controls';
import { HStack } from '#/ui/primitives/box';
import { SIZES, SPACE } from '#/ui/tokens';
import type { ChatMessageListProps } from '../model/chat-types';

const ESTIMATED_ROW = 96;
/** Older messages are asked for half a screen before they are needed. */
const OLDER_THRESHOLD = 0.5;
/** The latest message counts as seen this share of a screen before the end. */
const LATEST_THRESHOLD = 0.1;

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  content: { paddingTop: SPACE.m, paddingBottom: SPACE.l },
  // The button to the latest message stands there, and covers no word.
  aboveButton: { paddingBottom: SPACE.m + SIZES.minTouch + SPACE.m },
});

const TOUCHES = listTouches({
  keyboardDismissMode: isIOS ? 'interactive' : 'on-drag',
  keyboardShouldPersistTaps: 'handled',
});

const rowKey = (item: string) => item;

/**
 * Of the conversation that was open last. One that begins at the same width takes over how high its rows were when
 * they were last seen: then they stand in their places at once.
 */
let latestSize: { width: number; height: number } | undefined;

/** Of a row that is higher than the screen, a screen from its end. */
function showsLastRow(state: LegendListState): boolean {
  const { data, distanceFromEnd, isFollowingEnd, isNearEnd, scrollLength, sizeAtIndex } = state;
  const lastRow = Math.min(scrollLength, sizeAtIndex(data.length - 1) ?? 0);
  // Who follows an answer stays at its end, however much of it comes at once.
  return isNearEnd || isFollowingEnd || distanceFromEnd < lastRow;
}

type OlderProps = Pick<
  ChatMessageListProps,
  'hasOlder' | 'olderLoading' | 'olderError' | 'onLoadOlder' | 'online'
>;

type Props = OlderProps &
  Pick<ChatMessageListProps, 'listRef' | 'onAtLatestChange' | 'isOlderPart'> & {
    /** The ids of the rows. */
    items: readonly string[];
    /** The same function for good. */
    renderItem(row: { item: string }): ReactElement;
    /** Out of sight this row would lose what the user has filled in. */
    heldItem?: string;
    /** Where it begins, when that is not the end. */
    start?: number;
    /** The user has come for one message, which may still be on its way. */
    hasFocus?: boolean;
  };

/**
 * Scrolls through the rows of a conversation. What is read stays where it is, whatever comes before or after
 * it; who reads the end stays at the end.
 */
export function ConversationScroller(props: Props) {
  const { listRef, items, renderItem, heldItem, start = -1, hasFocus = false } = props;
  const { hasOlder, olderLoading, olderError, onLoadOlder, online, onAtLatestChange } = props;
  const [isPlaced, setIsPlaced] = useState(false);
  const playingRow = usePlayingRow();

  const isAtLatest = useRef(!hasFocus);
  const seesLatest = useRef(!hasFocus);
  const tell = useLatestCallback(() => {
    // The end may be in view while the message is still on its way: nobody has come to read it.
    const state = isPlaced && !hasFocus && listRef.current?.getState();
    if (!state) return;
    const isSeen = showsLastRow(state);
    if (state.isNearEnd === isAtLatest.current && isSeen === seesLatest.current) return;
    isAtLatest.current = state.isNearEnd;
    seesLatest.current = isSeen;
    onAtLatestChange?.(state.isNearEnd, isSeen);
  });
  useEffect(() => {
    const state = isPlaced && !hasFocus && listRef.current?.getState();
    if (!state) return undefined;
    tell();
    const endings = [state.listen('isNearEnd', tell), state.listen('totalSize', tell)];
    return () => {
      for (const end of endings) end();
    };
  }, [isPlaced, hasFocus, listRef]);

  const { frame, questionScroll, open, keepFieldInSight } = useQuestionScroll(
    listRef,
    heldItem,
    () => isAtLatest.current,
  );

  // Covered by another screen, a browser's list has no height: it seems to be at its start then.
  const isFocused = useIsFocused();
  const loadOlder = () => {
    // After a failure only the button asks again.
    if (isFocused && online && hasOlder && !olderLoading && !olderError) onLoadOlder?.();
  };
  return (
    <QuestionScrollContext value={questionScroll}>
      <View
        ref={frame}
        style={styles.scroller}
        onLayout={({ nativeEvent }) => {
          latestSize = nativeEvent.layout;
          keepFieldInSight();
        }}
      >
        <LegendList
          ref={listRef}
          style={styles.scroller}
          contentContainerStyle={[styles.content, props.isOlderPart && styles.aboveButton]}
          data={items}
          keyExtractor={rowKey}
          // A browser scrolls by whole points only, so that parts of a point would move what is read. There each
          // row is a type of its own. Elsewhere any types would keep the list from taking over heights.
          {...(Platform.OS === 'web' ? { getItemType: rowKey } : { estimatedListSize: latestSize })}
          renderItem={renderItem}
          estimatedItemSize={ESTIMATED_ROW}
          alwaysRender={{ keys: [heldItem, playingRow].filter((key) => key !== undefined) }}
          alignItemsAtEnd
          initialScrollAtEnd={start < 0}
          initialScrollIndex={start < 0 ? undefined : { index: start, viewPosition: 0.5 }}
          maintainScrollAtEnd
          // Who has scrolled up by a few lines reads them.
          maintainScrollAtEndThreshold={0}
          onEndReachedThreshold={LATEST_THRESHOLD}
          maintainVisibleContentPosition
          // Who looks for something else is not led back to the field.
          onScroll={tell}
          onScrollBeginDrag={() => questionScroll.follow(null)}
          onReady={() => {
            setIsPlaced(true);
            open();
          }}
          onStartReachedThreshold={OLDER_THRESHOLD}
          onStartReached={loadOlder}
          {...TOUCHES}
          ListHeaderComponent={hasOlder ? <OlderButton {...props} /> : null}
        />
      </View>
    </QuestionScrollContext>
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
