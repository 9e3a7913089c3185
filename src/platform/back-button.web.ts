import type { BackButton } from './back-button';

/** What the browser tells of its history. Where it tells nothing, its button leaves without a question. */
type Navigation = EventTarget & { currentEntry: { index: number } | null };
type EntryChange = Event & { navigationType: string | null };

/** To play the button of a phone, send this event. */
const PRESS_EVENT = 'backbutton';
/** By then the router has written down where a change of screens has led. */
const ROUTER_DONE_MS = 100;
/** Where there is nowhere to go a browser says nothing, so nobody waits for it any longer than this. */
const MOVE_MS = 1000;

const { navigation } = globalThis as { navigation?: Navigation };
const subscribers = new Set<{ onPress: () => boolean; steps: number }>();

const currentPlace = () => navigation?.currentEntry?.index ?? 0;
const hasSteps = () => [...subscribers].some(({ steps }) => steps > 0);

/** The entry that the page shows. */
let place = currentPlace();
/** Going back from here leaves this page, and nobody can come between. */
const firstPlace = place;
/** So the first screen gets a second entry once it holds steps. */
let hasSecondEntry = false;
let appMovesUntil = 0;
let returning: 'pressed' | 'forward' | undefined;

function pressed(): void {
  const isTaken = [...subscribers].reverse().some(({ onPress }) => onPress());
  if (!isTaken) window.history.back();
}

/**
 * A browser's own button first leaves the entry, and only then tells. While a screen holds steps, the page
 * goes back to where it was before the router hears of it, and the screen gets the press.
 */
function travelled(event: PopStateEvent): void {
  const distance = currentPlace() - place;
  place = currentPlace();
  if (returning) {
    event.stopImmediatePropagation();
    const isPress = returning === 'pressed';
    returning = undefined;
    if (isPress) pressed();
    return;
  }
  const isAppMove = Date.now() < appMovesUntil;
  appMovesUntil = 0;
  if (isAppMove || distance === 0) return;
  if (hasSteps()) {
    event.stopImmediatePropagation();
    returning = distance < 0 ? 'pressed' : 'forward';
    window.history.go(-distance);
  } else if (hasSecondEntry && place === firstPlace) {
    // Both entries are the same screen.
    window.history.back();
  }
}

function holdFirstScreen(): void {
  if (returning || hasSecondEntry || place !== firstPlace || !hasSteps()) return;
  window.history.pushState(window.history.state, '');
  hasSecondEntry = true;
}

if (typeof window !== 'undefined') window.addEventListener(PRESS_EVENT, pressed);
if (navigation) {
  // This module is loaded before the router, and so hears of it first.
  window.addEventListener('popstate', travelled);
  navigation.addEventListener('currententrychange', (event) => {
    if ((event as EntryChange).navigationType === 'traverse') return;
    if (place === firstPlace && currentPlace() > place) hasSecondEntry = false;
    place = currentPlace();
  });
  // The router goes back by itself when a screen was left by other means than the browser's button.
  const go = window.history.go.bind(window.history);
  window.history.go = (distance) => {
    if (!returning) appMovesUntil = Date.now() + MOVE_MS;
    go(distance);
  };
}

export const backButton: BackButton = {
  subscribe(onPress, steps) {
    const subscriber = { onPress, steps };
    subscribers.add(subscriber);
    // A screen that has just opened has no entry of its own yet.
    if (navigation) setTimeout(holdFirstScreen, ROUTER_DONE_MS);
    return () => {
      subscribers.delete(subscriber);
    };
  },
  // A page can't be left by its own doing.
  leaveApp() {},
};
