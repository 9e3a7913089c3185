import { useEffect, useEffectEvent, useRef } from 'react';
import { chatRowIndex } from './chat-row-lists';
import type { ChatMessageListProps, ChatRowItem } from './chat-types';

type Focus = Pick<ChatMessageListProps, 'focusMessageId' | 'listRef' | 'onFocusPlaced'>;

/** Puts the message that the chat was opened for into the middle, once. */
export function useFocusPlacement(rows: readonly ChatRowItem[], focus: Focus): void {
  const { focusMessageId, listRef, onFocusPlaced } = focus;
  const lastPlaced = useRef<string>(undefined);
  const tellPlaced = useEffectEvent(() => onFocusPlaced?.());
  const place = focusMessageId ? chatRowIndex(rows, focusMessageId) : -1;
  const key = rows[place]?.id;
  useEffect(() => {
    if (!focusMessageId || key === undefined || focusMessageId === lastPlaced.current) return;
    const frame = requestAnimationFrame(() => {
      // Only now: whatever is drawn again before this frame cancels it.
      lastPlaced.current = focusMessageId;
      const placed = listRef.current?.scrollToKey({ key, animated: false, viewPosition: 0.5 });
      Promise.resolve(placed).then(tellPlaced, tellPlaced);
    });
    return () => cancelAnimationFrame(frame);
  }, [focusMessageId, key, listRef]);
}
