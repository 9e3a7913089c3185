/*
 * Checks the way to the end of the chat list with hand-made lists that record their moves, while
 * timers stand in for animation frames.
 */
import type { LegendListRef } from '@legendapp/list/react-native';
import { expect, test, vi } from 'vitest';
import type { ChatHistory } from './use-chat-history';
import { scrollToEnd, useScrollToLatest } from './use-scroll-to-latest';

test('when earlier messages arrive on the way to the end, the rest of it is a jump', async () => {
  const state = { data: ['m2'], scroll: 0, distanceFromEnd: 900, scrollLength: 700 };
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) =>
    setTimeout(() => {
      // With 900 left to go and a new place in each frame, the glide can't end by resting. Its
      // promise never resolves either, so only the changed first row ends it.
      state.scroll += 1;
      draw();
    }),
  );
  const moves: unknown[] = [];
  const list = {
    // Following starts with the first move. True before that would end the scroll at once, and
    // false after it would pass for the user having scrolled away.
    getState: () => ({ ...state, isFollowingEnd: moves.length > 0 }),
    cancelScroll: () => moves.push('stops'),
    scrollToEnd({ animated }: { animated: boolean }) {
      moves.push(animated ? 'glides' : 'jumps');
      // The list would go on for long.
      if (animated) setTimeout(() => Object.assign(state, { data: ['m1', 'm2'] }), 20);
      return animated ? new Promise(() => {}) : Promise.resolve();
    },
  };
  await scrollToEnd({ current: list as unknown as LegendListRef });
  expect(moves).toEqual(['glides', 'stops', 'jumps']);
  vi.unstubAllGlobals();
});

test('an older part is scrolled to its end at once, and again when the latest messages have come', async () => {
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw));
  const moves: string[] = [];
  const list = {
    // 9000 is more than two screens of 700, so there is no glide.
    getState: () => ({ distanceFromEnd: 9000, scrollLength: 700 }),
    scrollToEnd: async () => moves.push('end'),
  };
  const scroll = (loadLatest: () => Promise<void>) =>
    useScrollToLatest({ current: list as unknown as LegendListRef }, {
      conversation: { detached: true },
      loadLatest,
    } as ChatHistory)();
  await scroll(async () => {
    // Holds the loading back until the first scroll, which shows that the scroll doesn't wait for
    // it.
    await vi.waitUntil(() => moves.length > 0);
    moves.push('latest');
  });
  await scroll(() => Promise.reject(new Error('offline')));
  // The first call gives end, latest, end; the failed load adds a single end.
  expect(moves).toEqual(['end', 'latest', 'end', 'end']);
  vi.unstubAllGlobals();
});
