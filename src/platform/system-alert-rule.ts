import { SECOND_TAP_MS } from '#/base/second-tap';
import { appAccess } from './app-access';
import type { SystemAlert, SystemAlertButton, SystemAlertOptions } from './system-alert';

type Show = SystemAlert['show'];

/** An alert that is still to come, or the answer to one. */
type Waiting = { isAnswer: boolean; goOn(): void; cancel(): void };

let waiting: readonly Waiting[] = [];

function settle(isDue: (each: Waiting) => boolean, end: 'goOn' | 'cancel'): void {
  const due = waiting.filter(isDue);
  waiting = waiting.filter((each) => !due.includes(each));
  for (const each of due) each[end]();
}

appAccess.subscribe((change) => {
  const access = appAccess.current();
  if (change === 'account gone') settle(() => true, 'cancel');
  else if (access === 'open') settle(() => true, 'goOn');
  else if (access === 'closed') settle(({ isAnswer }) => isAnswer, 'cancel');
});

/** Leaves the alert without doing anything, so that no code waits for an answer for ever. */
function cancelOf(buttons: readonly SystemAlertButton[], options?: SystemAlertOptions) {
  const button = buttons.find(({ style }) => style === 'cancel');
  if (button) return button.onPress;
  // A single button says no more than that the alert has been read.
  return options?.onDismiss ?? (buttons.length === 1 ? buttons[0]?.onPress : undefined);
}

/**
 * Alerts lie above everything, also above the app's lock. Until the app is open, new ones wait, and every button
 * of one that was open counts as a cancel.
 */
export const keepLocked =
  (show: Show): Show =>
  (title, message, buttons = [], options) => {
    if (options?.isOfLock) {
      show(title, message, buttons, options);
      return;
    }
    const cancel = cancelOf(buttons, options) ?? (() => {});
    const answer = (press: () => void) => {
      const access = appAccess.current();
      if (access === 'open') press();
      else if (access === 'closed') cancel();
      else waiting = [...waiting, { isAnswer: true, goOn: press, cancel }];
    };
    const guarded = buttons.map((button) => {
      const { onPress = () => {} } = button;
      return { ...button, onPress: () => answer(onPress) };
    });
    const goOn = () => show(title, message, guarded, options);
    if (appAccess.current() === 'open') goOn();
    else waiting = [...waiting, { isAnswer: false, goOn, cancel }];
  };

/**
 * Whoever taps twice on what asks a question is asked once, where an iPhone would lay a second alert above the
 * first. An Android phone may take the second tap for an answer: then the alert comes again.
 */
export function takeNoSecondTap(show: Show): Show {
  const isJustNow = (at: number) => performance.now() - at < SECOND_TAP_MS;
  let last = { words: '', shownAt: Number.NEGATIVE_INFINITY };
  const present: Show = (title, message, buttons = [], options) => {
    const shownAt = performance.now();
    last = { words: `${title}\n${message}`, shownAt };
    const again = () => present(title, message, buttons, options);
    const guarded = buttons.map((button) => ({
      ...button,
      onPress: () => (isJustNow(shownAt) ? again() : button.onPress?.()),
    }));
    show(title, message, guarded, options);
  };
  return (title, message, buttons = [], options) => {
    const isSame = last.words === `${title}\n${message}` && isJustNow(last.shownAt);
    if (isSame) cancelOf(buttons, options)?.();
    else present(title, message, buttons, options);
  };
}
