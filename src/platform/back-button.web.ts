import type { BackButton } from './back-button';

/** A browser's own button leaves the page's address at once. To play a phone's, send this event. */
const PRESS_EVENT = 'backbutton';

const subscribers = new Set<() => boolean>();

function pressed(): void {
  const isTaken = [...subscribers].reverse().some((onPress) => onPress());
  if (!isTaken) window.history.back();
}

if (typeof window !== 'undefined') window.addEventListener(PRESS_EVENT, pressed);

export const backButton: BackButton = {
  subscribe(onPress) {
    const subscriber = () => onPress();
    subscribers.add(subscriber);
    return () => subscribers.delete(subscriber);
  },
};
