import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useStore } from 'zustand';
import type { ChatRowStore } from './chat-row-context';
import { chatRowIndex } from './chat-row-lists';
import type { ChatMessageListProps } from './chat-types';

type Focus = Pick<ChatMessageListProps, 'focusMessageId' | 'listRef' | 'onFocusPlaced'>;

/** Puts the message that the chat was opened for into the middle, once. */
export function useFocusPlacement(store: ChatRowStore, focus: Focus): void {
  const { focusMessageId, listRef, onFocusPlaced } = focus;
  const lastPlaced = useRef<string>(undefined);
  const tellPlaced = useEffectEvent(() => onFocusPlaced?.());
  // Looked up once for each message and list: not with every word that an agent writes.
  const ids = useStore(store, ({ shown }) => shown.ids);
  const key = useMemo(() => {
    const { rows } = store.getState().shown;
    return focusMessageId ? ids[chatRowIndex(rows, focusMessageId)] : undefined;
  }, [store, ids, focusMessageId]);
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
