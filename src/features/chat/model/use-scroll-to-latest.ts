import type { LegendListRef } from '@legendapp/list/react-native';
import type { RefObject } from 'react';
import type { ChatHistory } from './use-chat-history';

/** In screens. What lies further away would rush past without having been drawn. */
const LONGEST_WAY = 2;
/** As long as it takes to measure the last rows. */
const SETTLING_FRAMES = 12;

const nextFrame = () => new Promise(requestAnimationFrame);

export async function scrollToEnd(list: LegendListRef): Promise<void> {
  // The list then stays there by itself, and would take a push for the user's.
  if (list.getState().isFollowingEnd) return;
  const { distanceFromEnd, scrollLength } = list.getState();
  await list.scrollToEnd({ animated: distanceFromEnd < LONGEST_WAY * scrollLength });
  // Rows that are drawn for the first time may move the end.
  for (let frame = 0; frame < SETTLING_FRAMES; frame++) {
    await nextFrame();
    const now = list.getState();
    if (now.isFollowingEnd) return;
    if (now.distanceFromEnd > 1) await list.scrollToEnd({ animated: false });
  }
}

/** Leads to the end of the conversation, also from an older part of it. */
export function useScrollToLatest(
  listRef: RefObject<LegendListRef | null>,
  { conversation, loadLatest }: ChatHistory,
): () => Promise<void> {
  return async () => {
    try {
      if (conversation?.detached) await loadLatest();
    } catch {
      // Without a network, the chat stays where it is.
      return;
    }
    await nextFrame();
    if (listRef.current) await scrollToEnd(listRef.current);
  };
}
