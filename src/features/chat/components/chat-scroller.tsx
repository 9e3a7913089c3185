/*
 * Connects the store of a chat's rows to the general scroller: it picks the items, the row to keep
 * alive and the place to begin, and passes its other props on.
 */
import { useState } from 'react';
import { useStore } from 'zustand';
import type { ChatRowStore } from '../model/chat-row-context';
import type { ChatMessageListProps } from '../model/chat-types';
import { answerBelow } from '../model/shown-rows';
import { rowOf, useFocusPlacement } from '../model/use-focus-placement';
import { ChatRow, TurnStepsLine } from './chat-row';
import { ConversationScroller } from './conversation-scroller';

/**
 * Defined outside the component, because the scroller wants the same function for good. An item
 * with no answer below it is an ordinary row.
 */
function renderItem({ item }: { item: string }) {
  const answerId = answerBelow(item);
  return answerId === undefined ? <ChatRow id={item} /> : <TurnStepsLine answerId={answerId} />;
}

export type ChatScrollerProps = Pick<
  ChatMessageListProps,
  | 'listRef'
  | 'focusMessageId'
  | 'onFocusPlaced'
  | 'onAtLatestChange'
  | 'isOlderPart'
  | 'hasOlder'
  | 'olderLoading'
  | 'olderError'
  | 'onLoadOlder'
  | 'online'
> & { store: ChatRowStore };

/** Scrolls through the rows of a chat, from its end or from the message that it was opened for. */
export function ChatScroller(props: ChatScrollerProps) {
  const { store, focusMessageId } = props;
  const items = useStore(store, ({ shown }) => shown.items);
  useFocusPlacement({ ...props, items });
  const question = useStore(store, ({ promptController }) => promptController?.messageId);
  // Worked out on the first render only, so items that arrive later don't change it. An item that
  // isn't found gives -1, which the scroller takes as beginning at the end.
  const [start] = useState(() => items.indexOf(rowOf(store, focusMessageId) ?? ''));
  return (
    <ConversationScroller
      {...props}
      items={items}
      renderItem={renderItem}
      heldItem={question}
      start={start}
      hasFocus={Boolean(focusMessageId)}
    />
  );
}
