import { useEffect, useRef } from 'react';
import { useLatestCallback } from '#/platform/use-latest-callback';
import type { ChatRowStore } from './chat-row-context';
import { chatRowIndex } from './chat-row-lists';
import type { ChatMessageListProps } from './chat-types';

/** The id of the row that shows a message. */
export function rowOf(store: ChatRowStore, messageId?: string | null): string | undefined {
  const { rows } = store.getState().shown;
  return messageId ? rows[chatRowIndex(rows, messageId)]?.id : undefined;
}

type Focus = Pick<ChatMessageListProps, 'focusMessageId' | 'listRef' | 'onFocusPlaced'> & {
  store: ChatRowStore;
  /** What the list scrolls through: the message may come with the next ones. */
  items: readonly string[];
};

/** Puts the message that the chat was opened for into the middle, once. */
export function useFocusPlacement(focus: Focus): void {
  const { focusMessageId, items, listRef, onFocusPlaced, store } = focus;
  const lastPlaced = useRef<string>(undefined);
  const tellPlaced = useLatestCallback(() => onFocusPlaced?.());
  useEffect(() => {
    const key = items.length > 0 ? rowOf(store, focusMessageId) : undefined;
    if (!focusMessageId || key === undefined || focusMessageId === lastPlaced.current) return;
    const frame = requestAnimationFrame(() => {
      // Only now: whatever is drawn again before this frame cancels it.
      lastPlaced.current = focusMessageId;
      const placed = listRef.current?.scrollToKey({ key, animated: false, viewPosition: 0.5 });
      Promise.resolve(placed).then(tellPlaced, tellPlaced);
    });
    return () => cancelAnimationFrame(frame);
  }, [focusMessageId, items, listRef, store]);
}
