import { type Dispatch, useEffect, useReducer, useRef } from 'react';
import { supportLog } from '#/base/support-log';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { readInboxShare } from './read-inbox-share';
import {
  initialShareFlow,
  type ShareFlowAction,
  type ShareFlowState,
  shareFlow,
} from './share-flow';
import { finishIncomingShare, useShareQueue, type WaitingShare } from './share-queue';
import type { InboxShare } from './share-types';

/** A share that the screen reads, and then holds until it goes to a chat or is discarded. */
type Visit = {
  waiting: WaitingShare | null;
  share: InboxShare | null;
  isOver: boolean;
  isHandedOff: boolean;
};

function beginVisit(waiting: WaitingShare | null, dispatch: Dispatch<ShareFlowAction>): Visit {
  const visit: Visit = { waiting, share: null, isOver: false, isHandedOff: false };
  readInboxShare(waiting).then(
    (share) => {
      if (visit.isOver) {
        void share?.discard();
        return;
      }
      visit.share = share;
      dispatch({ type: 'read', share });
    },
    () => {
      if (!visit.isOver) dispatch({ type: 'read-failed' });
    },
  );
  return visit;
}

function endVisit(visit: Visit): void {
  visit.isOver = true;
  // Its files now belong to the chat.
  if (!visit.isHandedOff) void visit.share?.discard();
}

type ShareFlow = {
  state: ShareFlowState;
  dispatch: Dispatch<ShareFlowAction>;
  /** From now on a chat discards the share. False where one does so already. */
  markHandedOff(): boolean;
};

/** Reads what was shared. A newer share takes the place of the one that the screen shows. */
export function useShareFlow(): ShareFlow {
  const pending = useShareQueue(({ queue }) => queue.pending);
  const [state, dispatch] = useReducer(shareFlow, initialShareFlow(pending?.id ?? null, false));
  const visit = useRef<Visit | null>(null);
  const isOpen = useRef(false);

  useEffect(() => {
    const before = visit.current;
    if (before?.waiting === pending) return;
    if (before) {
      endVisit(before);
      dispatch({ type: 'replace', shareId: pending?.id ?? null });
    }
    visit.current = beginVisit(pending, dispatch);
  }, [pending]);

  const close = useLatestCallback(() => {
    const last = visit.current;
    if (isOpen.current || !last) return;
    endVisit(last);
    if (last.waiting) finishIncomingShare(last.waiting);
  });
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      // In development, React takes each screen away once and brings it back at once.
      queueMicrotask(close);
    };
  }, []);

  return {
    state,
    dispatch,
    markHandedOff() {
      if (!visit.current || visit.current.isHandedOff) return false;
      visit.current.isHandedOff = true;
      dispatch({ type: 'handed' });
      supportLog.add('info', 'app', 'Share handed to a chat.');
      return true;
    },
  };
}
