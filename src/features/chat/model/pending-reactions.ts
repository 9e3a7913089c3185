import { useEffect } from 'react';
import { create } from 'zustand';
import { createStepQueue, type StepQueue } from '#/base/step-queue';
import type { ConversationReaction } from '#/contracts/conversation/message-reactions';
import { currentText } from '#/i18n/text-bundle';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { watchAccount } from '#/shared/lib/watch-account';

type Reactions = readonly ConversationReaction[];

/** A message with the reactions that its server told last. */
export type ReactedMessage = { serverId: string; id: string; reactions?: Reactions };

/** What the user chose for a message, until the server's own list holds. */
type PendingReaction = {
  /** Absent when the user took the reaction back. */
  emoji?: string;
  /** The message's reactions when the user chose. */
  over: Reactions;
  /** The server has the choice. Its new list may still be on the way. */
  isSent: boolean;
  /** A server that got two choices for a message in the wrong order would keep the older one. */
  inOrder: StepQueue;
};

/** Long enough for the server's new list. None comes when somebody has undone the choice already. */
export const LIST_MS = 5000;

const NONE: Reactions = [];

const usePendingReactions = create<ReadonlyMap<string, PendingReaction>>()(() => new Map());

/** Two servers may give their messages the same ids. */
const keyOf = ({ serverId, id }: ReactedMessage) => `${serverId}:${id}`;

export const pendingReaction = (message: ReactedMessage): PendingReaction | undefined =>
  usePendingReactions.getState().get(keyOf(message));

function setPendingReaction(message: ReactedMessage, pending?: PendingReaction): void {
  const next = new Map(usePendingReactions.getState());
  if (pending) next.set(keyOf(message), pending);
  else next.delete(keyOf(message));
  usePendingReactions.setState(next, true);
}

/** From the server's next list on, that holds: somebody may have chosen on another device. */
const isOver = ({ isSent, over }: PendingReaction, reactions: Reactions) =>
  isSent && reactions !== over;

/** What to draw: at once with the user's choice. */
export function shownReactions(reactions = NONE, pending?: PendingReaction): Reactions {
  if (!pending || isOver(pending, reactions)) return reactions;
  const others = reactions.filter(({ actor }) => actor.kind !== 'user');
  const { emoji } = pending;
  return emoji === undefined ? others : [{ emoji, actor: { kind: 'user' } }, ...others];
}

/** Forgets a choice that the server's list has replaced, so that it never comes back. */
export function settleReaction(message: ReactedMessage): void {
  const pending = pendingReaction(message);
  if (pending && isOver(pending, message.reactions ?? NONE)) setPendingReaction(message);
}

export const usePendingReaction = (message: ReactedMessage): PendingReaction | undefined =>
  usePendingReactions((all) => all.get(keyOf(message)));

/** For the message's own row, which always has the server's last list. */
export function useShownReactions({ serverId, id, reactions }: ReactedMessage): Reactions {
  const pending = usePendingReaction({ serverId, id });
  useEffect(() => {
    if (pending) settleReaction({ serverId, id, reactions });
  }, [pending, serverId, id, reactions]);
  return shownReactions(reactions, pending);
}

/** Optimistic: shows the choice at once, and takes it back if the server refuses it. */
export async function reactToMessage(
  message: ReactedMessage,
  emoji: string | undefined,
  send: (emoji?: string) => Promise<void>,
): Promise<void> {
  const inOrder = pendingReaction(message)?.inOrder ?? createStepQueue();
  const choice = { emoji, over: message.reactions ?? NONE, isSent: false, inOrder };
  const isLatest = () => pendingReaction(message) === choice;
  setPendingReaction(message, choice);
  haptics.selection();
  const account = watchAccount();
  try {
    // One that was replaced while it waited need not be sent.
    await inOrder(async () => isLatest() && send(emoji));
  } catch (error) {
    // Else the user has chosen anew, and hears whether that got through.
    if (isLatest()) {
      setPendingReaction(message);
      if (!account.hasGone()) tellFailure(error, choice);
    }
    return;
  } finally {
    account.stop();
  }
  if (!isLatest()) return;
  const sent = { ...choice, isSent: true };
  setPendingReaction(message, sent);
  setTimeout(() => {
    if (pendingReaction(message) === sent) setPendingReaction(message);
  }, LIST_MS);
}

function tellFailure(error: unknown, { emoji }: Pick<PendingReaction, 'emoji'>): void {
  haptics.notification('error');
  const { t } = currentText();
  showFailureAlert(
    error,
    'turn',
    t(
      emoji === undefined
        ? 'mobile.chat.message.removeReactionFailed'
        : 'mobile.chat.message.reactionFailed',
    ),
    t('mobile.chat.copyFailedMessage'),
  );
}
