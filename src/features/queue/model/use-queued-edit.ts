/*
 * Drives the screen that edits one waiting message. It asks the queue to begin an edit, keeps the
 * typed text in local state while passing it on to the queue, and finishes by saving, cancelling
 * or leaving. Saves and cancels run through end(), which keeps showing the last ready queue while
 * the step runs. Attempts to leave meet the guard, which picks between waiting for a running save,
 * warning, asking to discard and simply releasing the message.
 */
import { router } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { pause } from '#/shared/lib/pause';
import { askToDiscard, useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { useHasLeft } from '#/shared/lib/use-has-left';
import { hasChanges } from './queue-edit';
import type { ChatQueue } from './queue-types';

/** Nobody who wants to leave waits longer for their changes to be saved. */
const SAVING_MS = 5000;

/** What is not settled when the screen is left. The chat sees to it later. */
const WARNINGS = {
  held: ['mobile.chat.queue.stillHoldingTitle', 'mobile.chat.queue.stillHoldingMessage'],
  unconfirmed: ['mobile.chat.queue.maybeSavedTitle', 'mobile.chat.queue.maybeSavedMessage'],
} as const;

export type QueuedEdit = ReturnType<typeof useQueuedEdit>;

const goBack = () => router.back();

/** The edit of a waiting message by its screen: the server holds the message until the screen goes. */
export function useQueuedEdit(chatQueue: ChatQueue | null, deliveryId: string) {
  const { t } = useText();
  const isIt = ({ id }: QueueDelivery) => id === deliveryId;
  const editIn = ({ edit }: ChatQueue) => (edit && isIt(edit.delivery) ? edit : undefined);

  // The edit is over before the screen has gone: until then it shows what it has shown.
  const [isEnding, setEnding] = useState(false);
  const [lastReady, setLastReady] = useState<ChatQueue | null>(null);
  // An edit of some other message does not count: the queue must be confirmed and its edit must
  // belong to this delivery.
  const isReadyNow = chatQueue?.confirmed === true && editIn(chatQueue) !== undefined;
  // Setting state while rendering makes React render again at once; the comparison by identity is
  // what stops that from looping.
  if (isReadyNow && chatQueue !== lastReady) setLastReady(chatQueue);
  const queue = isEnding && lastReady ? lastReady : chatQueue;

  const edit = queue ? editIn(queue) : undefined;
  // Before an edit exists the message comes from the queued list, which is where begin() gets what
  // it needs.
  const message = edit?.delivery ?? queue?.queued.find(isIt);
  const isReady = edit !== undefined && queue?.confirmed === true;

  // What is typed shows at once, and not when the chat below has heard of it.
  const [typed, setTyped] = useState<{ editId: string; text: string }>();
  // Typed text counts only for the edit it was typed in, so a new editId starts from that edit's
  // own text. An emptied field stays empty, because ?? replaces only a missing text and not ''.
  const text = (typed && typed.editId === edit?.editId ? typed.text : edit?.text) ?? '';
  const kept =
    edit?.delivery.attachments.filter(({ id }) => edit.keepAttachmentIds.includes(id)) ?? [];
  const isChanged = edit !== undefined && hasChanges({ ...edit, text });

  const [isBeginning, setBeginning] = useState(true);
  const hasBegun = useRef(false);
  // Who leaves before the server has answered would leave the message held, and for nothing.
  const hasLeft = useHasLeft();
  // Also returned to the screen, without the once-only check of beginOnce, so it can be called
  // again after a failed start.
  async function begin(): Promise<void> {
    if (!queue || !message) return;
    setBeginning(true);
    await queue.begin(message);
    // hasLeft is a ref, so this sees a departure that happened during the await above.
    if (hasLeft.current && !isChanged) void queue.cancelEdit();
    setBeginning(false);
  }
  // canBegin may turn false and true again as the queue gets busy and idle. The ref is set before
  // begin() runs, so those changes start no second edit.
  const beginOnce = useLatestCallback(() => {
    if (hasBegun.current) return;
    hasBegun.current = true;
    // With an edit already held, or none to be had, there is nothing to ask for and only the
    // starting state ends.
    if (isReady || queue?.editUnavailable) setBeginning(false);
    else void begin();
  });
  const canBegin = message !== undefined && !queue?.busy;
  useEffect(() => {
    if (canBegin) beginOnce();
  }, [canBegin]);

  // Only an exact true counts as ended; a step without a queue gives undefined and counts as
  // failed. Failure brings the live queue back, while success leaves the view frozen until the
  // screen is gone.
  async function end(step: () => Promise<boolean> | undefined): Promise<boolean> {
    setEnding(isReady);
    const hasEnded = (await step()) === true;
    if (!hasEnded) setEnding(false);
    return hasEnded;
  }
  function warn(reason: keyof typeof WARNINGS, letGo: () => void, stay: () => void): void {
    const [title, body] = WARNINGS[reason];
    haptics.notification('error');
    showWarningAlert('turn', t(title), t(body), [
      { text: t('mobile.chat.queue.keepEditing'), style: 'cancel', onPress: stay },
      { text: t('mobile.chat.queue.leaveAnyway'), onPress: letGo },
    ]);
  }
  /** Lets the agent have the message again. */
  async function release(letGo: () => void, stay: () => void): Promise<void> {
    // Without a queue there is nothing to give back, so the screen may go at once.
    if (!queue || (await end(queue.cancelEdit))) letGo();
    else warn('held', letGo, stay);
  }
  // The save that is running, if any. isAwaited means that an attempt to leave is waiting for it
  // and will let the screen go itself.
  const saving = useRef<{ done: Promise<boolean>; isAwaited: boolean }>(undefined);
  /** Lets the screen go as soon as all is saved. */
  async function awaitSave(letGo: () => void, stay: () => void): Promise<void> {
    const save = saving.current;
    if (!save || save.isAwaited) return;
    save.isAwaited = true;
    // The save gives true or false; undefined is taken to mean that the 5000 ms ran out first.
    const isSaved = await Promise.race([save.done, pause(SAVING_MS)]);
    // From here save() may leave by itself again: if it succeeds after the warning has appeared,
    // the screen still goes. When the save wins the race, save() resumes first and still finds
    // true.
    save.isAwaited = false;
    if (isSaved === undefined) warn('unconfirmed', letGo, stay);
    else if (isSaved) letGo();
    else stay();
  }
  // The order matters: a running save is settled before anything else, and an unconfirmed one is
  // warned about before its text could be treated as unchanged or discarded.
  const leave = useLeaveGuard(edit !== undefined, (letGo, stay) => {
    if (saving.current) void awaitSave(letGo, stay);
    else if (edit?.pendingSave) warn('unconfirmed', letGo, stay);
    else if (queue?.editUnavailable) {
      queue.discardFinishedEdit();
      letGo();
    } else if (!isChanged) void release(letGo, stay);
    else {
      const texts = {
        title: t('mobile.chat.queue.discardTitle'),
        message: t('mobile.chat.queue.discardMessage'),
        keep: t('mobile.chat.queue.keepEditing'),
        discard: t('mobile.chat.queue.discard'),
      };
      askToDiscard(texts, () => void release(letGo, stay), stay);
    }
  });

  return {
    queue,
    message,
    edit,
    isReady,
    isBeginning,
    begin,
    text,
    changeText(latest: string): void {
      if (!edit) return;
      setTyped({ editId: edit.editId, text: latest });
      queue?.changeText(latest);
    },
    kept,
    isChanged,
    async save(): Promise<void> {
      const done = end(() => queue?.save(text, queue.attachments));
      const save = { done, isAwaited: false };
      saving.current = save;
      const isSaved = await done;
      // Cleared before leaving, so that the guard does not wait for a save that is already over.
      saving.current = undefined;
      haptics.notification(isSaved ? 'success' : 'error');
      // If an attempt to leave is waiting, awaitSave lets the screen go; leaving here as well
      // would be a second departure.
      if (isSaved && !save.isAwaited) leave(goBack);
    },
    async cancel(): Promise<void> {
      if (await end(() => queue?.cancelEdit())) leave(goBack);
    },
    close(): void {
      queue?.discardFinishedEdit();
      leave(goBack);
    },
  };
}
