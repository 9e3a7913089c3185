import { createListenerSet } from '#/base/listener-set';
import type { AppLifecycleState, AppStateSource } from './app-state';

/** A page only knows whether it is visible. To play the rest, send this event to the window. */
const STATE_EVENT = 'appstate';

const changes = createListenerSet<AppLifecycleState>();
let state: AppLifecycleState = pageState();

function pageState(): AppLifecycleState {
  return typeof document !== 'undefined' && document.visibilityState === 'hidden'
    ? 'background'
    : 'active';
}

export function setAppState(next: AppLifecycleState): void {
  if (next === state) return;
  state = next;
  changes.tell(next);
}

if (typeof document !== 'undefined') {
  document.addEventListener('visibilitychange', () => setAppState(pageState()));
  window.addEventListener(STATE_EVENT, (event) =>
    setAppState((event as CustomEvent<AppLifecycleState>).detail),
  );
}

export const appState: AppStateSource = {
  current: () => state,
  subscribe: changes.add,
};
