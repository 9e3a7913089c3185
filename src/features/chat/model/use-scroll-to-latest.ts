import type { LegendListRef } from '@legendapp/list/react-native';
import type { RefObject } from 'react';
import { untilNextFrame } from '#/base/next-frame';
import type { ChatHistory } from './use-chat-history';

/** In screens. What lies further away would rush past without having been drawn. */
const LONGEST_WAY = 2;
/** Fewer than the list waits for before it corrects where an animation has ended. */
const RESTING_FRAMES = 3;

/**
 * Glides to the end. When rows turn out lower than estimated on the way, the list takes a place before the end
 * for the end, returns there for good and never says that it has arrived: so this also ends once it rests.
 */
async function glideToEnd(list: LegendListRef): Promise<void> {
  let isOver = false;
  void list.scrollToEnd({ animated: true }).then(() => {
    isOver = true;
  });
  let lastPlace: number | undefined;
  const [first] = list.getState().data;
  for (let resting = 0; !isOver && resting < RESTING_FRAMES; ) {
    await untilNextFrame();
    const { data, distanceFromEnd, scroll } = list.getState();
    // With earlier messages in front, the list would start the whole way again.
    if (data[0] !== first) return;
    resting = distanceFromEnd <= 1 && scroll === lastPlace ? resting + 1 : 0;
    lastPlace = scroll;
  }
}

/** From then on the list stays at its end, whatever grows, until the user scrolls. */
export async function scrollToEnd(list: RefObject<LegendListRef | null>): Promise<void> {
  // What has just been added is there with the next frame.
  await untilNextFrame();
  if (list.current) await settleAtEnd(list.current);
}

async function settleAtEnd(list: LegendListRef): Promise<void> {
  const { distanceFromEnd, isFollowingEnd, scrollLength } = list.getState();
  // The list then stays there by itself, and would take a push for the user's.
  if (isFollowingEnd) return;
  if (distanceFromEnd < LONGEST_WAY * scrollLength) {
    await glideToEnd(list);
    // The user has scrolled elsewhere meanwhile.
    if (!list.getState().isFollowingEnd) return;
    // Takes in what the list has measured on the way.
    list.cancelScroll();
  }
  await list.scrollToEnd({ animated: false });
}

/** Leads to the end of the conversation, also from an older part of it. */
export function useScrollToLatest(
  listRef: RefObject<LegendListRef | null>,
  { conversation, loadLatest }: ChatHistory,
): () => Promise<void> {
  return async () => {
    const isLoaded = conversation?.detached
      ? loadLatest().then(
          () => true,
          // Without a network, this part is all that there is.
          () => false,
        )
      : false;
    // What was just sent stands there, whatever becomes of the rest.
    await scrollToEnd(listRef);
    if (await isLoaded) await scrollToEnd(listRef);
  };
}
