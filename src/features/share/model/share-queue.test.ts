/*
 * Runs the real share store and spies on the bridge, to show how a newer share takes the place of
 * a waiting one.
 */
import { expect, test, vi } from 'vitest';
import { dovikShare } from './dovik-share';
import { finishIncomingShare, noteIncomingShare, useShareQueue } from './share-queue';

const state = () => useShareQueue.getState();

test('the latest share waits, and what it replaced is cleared away', () => {
  const clear = vi.spyOn(dovikShare, 'clearShare');
  const first = noteIncomingShare('a', null);
  expect(noteIncomingShare('a', null), 'one that is told twice').toBe(first);
  expect(state().replaced).toBe(0);

  const second = noteIncomingShare('b', null);
  expect(clear.mock.calls).toEqual([['a']]);
  // Finishing goes by number, so a late finish of the replaced share leaves "b" waiting.
  finishIncomingShare(first);
  expect(state()).toMatchObject({ queue: { pending: second, discarded: [] }, replaced: 1 });
});

test('iPhones name no share, and yet each one is another', () => {
  const first = noteIncomingShare(null, 'studio/mira');
  const second = noteIncomingShare(null, null);
  finishIncomingShare(first);
  // The number is compared with the first one because the counter runs on from the test before.
  expect(state().queue.pending).toEqual({ id: null, agent: null, number: first.number + 1 });
  finishIncomingShare(second);
  expect(state().queue.pending).toBeNull();
});
