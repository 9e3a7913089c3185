import type { BackButton } from './back-button';

/** To play the button of a phone, send this event. */
const PRESS_EVENT = 'backbutton';
/** By then the router has written down where a change of screens has led. */
const ROUTER_DONE_MS = 100;

/**
 * A browser's own button leaves an entry of the history, and only then tells. So every step within a
 * screen gets an entry: the router's `id` of the screen, and the number of the step.
 */
type Place = { id?: string; step: number };

const subscribers = new Set<{ onPress: () => boolean; steps: number }>();
let here: Place = { step: 0 };
/** An entry is being taken away; the browser does it later. */
let isMoving = false;
/** What the address said before that. */
let address = '';
let timer: ReturnType<typeof setTimeout> | undefined;

const placeOf = (state: Partial<Place> | null): Place => ({
  id: state?.id,
  step: state?.step ?? 0,
});

function pressed(): void {
  const isTaken = [...subscribers].reverse().some(({ onPress }) => onPress());
  if (!isTaken) window.history.back();
}

/** Adds the entries that are missing, and takes away those without a step. */
function settle(): void {
  if (isMoving) return;
  const { history, location } = window;
  const steps = Math.max(0, ...Array.from(subscribers, (subscriber) => subscriber.steps));
  // Another screen may lie on top by now.
  if (history.state?.id !== here.id) here = placeOf(history.state);
  while (here.step < steps) {
    here = { ...here, step: here.step + 1 };
    history.pushState({ ...history.state, step: here.step }, '');
  }
  if (here.step > steps) {
    isMoving = true;
    address = location.href;
    history.go(steps - here.step);
  }
}

function settleSoon(): void {
  clearTimeout(timer);
  timer = setTimeout(settle, ROUTER_DONE_MS);
}

function travelled(event: PopStateEvent): void {
  const last = here;
  const isOwnMove = isMoving;
  here = placeOf(event.state);
  isMoving = false;
  if (here.id !== last.id || here.step === last.step) {
    // From one screen to another is the router's business. A screen that took a step as soon as it opened
    // has left one beneath it, since the router had not written the screen down yet.
    if (here.step > 0) settleSoon();
    return;
  }
  event.stopImmediatePropagation();
  if (isOwnMove) {
    // The screen may have given way to another one, in the entry that is gone.
    if (window.location.href !== address) window.history.replaceState(event.state, '', address);
  } else if (here.step < last.step) {
    pressed();
  }
  // A press that changed nothing gets its entry back, and a step forward leads nowhere.
  settleSoon();
}

if (typeof window !== 'undefined') {
  window.addEventListener(PRESS_EVENT, pressed);
  // This module is loaded before the router, and so hears of it first.
  window.addEventListener('popstate', travelled);
  // A page that is loaded again starts with the first step.
  here = placeOf(window.history?.state);
  if (here.step > 0) settleSoon();
}

export const backButton: BackButton = {
  subscribe(onPress, steps) {
    const subscriber = { onPress, steps };
    subscribers.add(subscriber);
    settle();
    // A screen that has just opened has no entry of its own yet.
    settleSoon();
    return () => {
      subscribers.delete(subscriber);
      settleSoon();
    };
  },
};
