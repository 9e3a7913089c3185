import { create } from 'zustand';
import { supportLog } from '#/base/support-log';
import { dovikShare } from './dovik-share';
import { discardWaitingShare, hasIncomingShare } from './incoming-share';

/** Something was shared with the app, and waits for its user. */
export type WaitingShare = {
  /** Each share gets another one: iPhones have no ids for them. */
  number: number;
  /** By which Android keeps it. */
  id: string | null;
  /** The chat that was picked in the share extension, by its conversation id. */
  agent: string | null;
};

export type ShareQueue = {
  pending: WaitingShare | null;
  /** Those that a newer one has replaced, until somebody clears them away. */
  discarded: readonly WaitingShare[];
};

export const EMPTY_SHARE_QUEUE: ShareQueue = { pending: null, discarded: [] };

/** The latest share counts. One that is told twice stays the same. */
export function enqueueShare(queue: ShareQueue, share: WaitingShare): ShareQueue {
  const { pending, discarded } = queue;
  if (pending && share.id !== null && pending.id === share.id) return queue;
  return { pending: share, discarded: pending ? [...discarded, pending] : discarded };
}

export const finishShare = (queue: ShareQueue, number: number): ShareQueue =>
  queue.pending?.number === number ? { ...queue, pending: null } : queue;

export const takeDiscarded = (
  queue: ShareQueue,
): { queue: ShareQueue; discarded: readonly WaitingShare[] } => ({
  queue: { ...queue, discarded: [] },
  discarded: queue.discarded,
});

type ShareQueueState = {
  queue: ShareQueue;
  /** How many a newer share has replaced since the app started. */
  replaced: number;
};

export const useShareQueue = create<ShareQueueState>()(() => ({
  queue: EMPTY_SHARE_QUEUE,
  replaced: 0,
}));

let latestNumber = 0;

export const hasNewerShare = ({ number }: WaitingShare): boolean => number < latestNumber;

/** Whether the phone keeps something that was shared. */
export const hasWaitingShare = (id: string | null): boolean =>
  Boolean(id) || (!dovikShare.available && hasIncomingShare());

/** Gives the share that waits from now on. */
export function noteIncomingShare(id: string | null, agent: string | null): WaitingShare {
  const share = { number: latestNumber + 1, id: id || null, agent: agent || null };
  const { queue: before, replaced } = useShareQueue.getState();
  const { queue, discarded } = takeDiscarded(enqueueShare(before, share));
  const pending = queue.pending ?? share;
  latestNumber = pending.number;
  useShareQueue.setState({ queue, replaced: replaced + discarded.length });
  for (const { id: replacedId } of discarded) {
    supportLog.add('info', 'app', 'A newer share replaced the share that waited.');
    if (replacedId !== null) void clearStoredShare(replacedId);
  }
  return pending;
}

/** Deletes what Android keeps of it. What stays is swept later. */
export const clearStoredShare = (id: string): Promise<void> =>
  dovikShare.clearShare(id).catch(() => {});

export const finishIncomingShare = ({ number }: WaitingShare): void =>
  useShareQueue.setState(({ queue }) => ({ queue: finishShare(queue, number) }));

/** For a user who does not want to share it after all. */
export function discardPendingShare(share: WaitingShare): void {
  if (share.id !== null) void clearStoredShare(share.id);
  else discardWaitingShare();
  finishIncomingShare(share);
}
