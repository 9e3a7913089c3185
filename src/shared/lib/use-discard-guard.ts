import { type Href, router, useLocalSearchParams, useNavigation, usePathname } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useRef, useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { isAndroid } from '#/platform/platform-flags';
import { showWarningAlert } from '../errors/failure-alert';
import { useBackSteps } from './back-steps';
import { haptics } from './haptics';

type Step = () => void;

/**
 * Keeps the screen open while it holds something, whoever wants to take it away. `onBlocked` gets what lets
 * it go after all, and what to call when it stays. Without it, the screen is busy: a notification or a link that is
 * tapped meanwhile leads on afterwards. The result lets the screen go too, and then runs a step:
 * once the screen is in front, since a step back would close whatever has opened above it.
 * A sheet that may have to come anew gets the `draft` among its parameters then.
 */
export function useLeaveGuard(
  holdsSomething: boolean,
  onBlocked?: (letGo: Step, stay: Step) => void,
  draft?: Readonly<Record<string, string>>,
): (next?: Step) => void {
  const navigation = useNavigation();
  const pathname = usePathname();
  const params = useLocalSearchParams();
  const [isLeaving, setLeaving] = useState(false);
  /** `next` leads the user on once the screen may go; `stay` brings it back if it may not. */
  const departure = useRef<{ hasBegun: boolean; next?: Step; stay?: Step }>({ hasBegun: false });
  const isGuarded = holdsSomething && !isLeaving;
  const isBusy = holdsSomething && !onBlocked;

  const leave = (next?: Step) => {
    departure.current = { hasBegun: true, next: departure.current.next ?? next };
    setLeaving(true);
  };
  usePreventRemove(isGuarded, ({ data }) => {
    const { action } = data;
    // Said to come from here, a step that was taken elsewhere would lead nowhere.
    const repeat = () => navigation.dispatch({ source: undefined, ...action });
    const letGo = () => leave(repeat);
    // Android lets a sheet be pulled out of sight, and asks afterwards. Then it has to come anew.
    const isOutOfSight = isAndroid && action.type === 'POP';
    const stay = () => {
      if (!isOutOfSight) return;
      leave(() => {
        repeat();
        const withDraft = { ...params, ...draft };
        router.push({ pathname, params: withDraft } as Href, { withAnchor: true });
      });
    };
    // The guard stands until the screen has been drawn without it.
    const { hasBegun } = departure.current;
    if (!hasBegun && onBlocked) onBlocked(letGo, stay);
    else if (action.type === 'RESET') departure.current.next = repeat;
    else if (hasBegun) letGo();
    else departure.current.stay = stay;
  });
  // The browser's own button asks nobody before it leaves.
  useBackSteps(isGuarded ? 1 : 0, () => navigation.goBack());
  useEffect(() => {
    const { hasBegun, next, stay } = departure.current;
    if (!isLeaving && (isBusy || hasBegun)) return;
    departure.current = { hasBegun };
    const step = next ?? stay;
    // Where the guard has only just gone up, the stack around this one is still to hear of it in these very
    // effects. For a screen that is gone by then, it throws.
    if (step) queueMicrotask(step);
  }, [isBusy, isLeaving]);
  const inFront = (step: Step) => {
    if (navigation.isFocused()) return step();
    const stop = navigation.addListener('focus', () => {
      stop();
      queueMicrotask(step);
    });
  };
  return (next) => leave(next && (() => inFront(next)));
}

/** Asks whether changes may be lost. */
export function askToDiscard(
  texts: { title: string; message: string; keep: string; discard: string },
  discard: Step,
  keep?: Step,
): void {
  haptics.notification('warning');
  showWarningAlert('other', texts.title, texts.message, [
    { text: texts.keep, style: 'cancel', onPress: keep },
    { text: texts.discard, style: 'destructive', onPress: discard },
  ]);
}

/**
 * Asks before changes that were not saved are lost, and keeps the screen open while it is `busy`. Call
 * `leave` before the screen goes by itself, once all is saved; its `next` runs when nothing holds the screen.
 */
export function useDiscardGuard(
  dirty: boolean,
  busy = false,
  draft?: Readonly<Record<string, string>>,
): { leave: (next?: Step) => void } {
  const { t } = useText();
  const ask = (letGo: Step, stay: Step) => {
    const texts = {
      title: t('mobile.agent.discard.title'),
      message: t('mobile.agent.discard.body'),
      keep: t('mobile.agent.discard.keepEditing'),
      discard: t('mobile.agent.discard.discard'),
    };
    askToDiscard(texts, letGo, stay);
  };
  const leave = useLeaveGuard(dirty || busy, busy ? undefined : ask, draft);
  return { leave };
}
