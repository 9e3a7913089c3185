import { useSyncExternalStore } from 'react';
import { type AppLifecycleState, appState } from '#/platform/app-state';

const listeners = new Set<() => void>();
/** Kept only while somebody listens. */
let isForeground = true;
let stopListening = () => {};

function lifecycleChanged(state: AppLifecycleState): void {
  // A call or a system sheet over the app: the user has not left it.
  if (state === 'inactive') return;
  const next = state === 'active';
  if (next === isForeground) return;
  isForeground = next;
  for (const listener of [...listeners]) listener();
}

/** Whether the user is in the app, from its start until it goes to the background. */
export const appForeground = {
  current(): boolean {
    return listeners.size > 0 ? isForeground : appState.current() !== 'background';
  },

  /** All listeners share one subscription. Gives the function that ends the listening. */
  subscribe(onChange: () => void): () => void {
    if (listeners.size === 0) {
      isForeground = appState.current() !== 'background';
      stopListening = appState.subscribe(lifecycleChanged);
    }
    const listener = () => onChange();
    listeners.add(listener);
    return () => {
      if (listeners.delete(listener) && listeners.size === 0) stopListening();
    };
  },
};

export function useAppForeground(): boolean {
  return useSyncExternalStore(
    appForeground.subscribe,
    appForeground.current,
    appForeground.current,
  );
}

/** A push message can start the app in the background. */
const firstForeground = new Promise<void>((resolve) => {
  if (appState.current() !== 'background') {
    resolve();
    return;
  }
  const stop = appState.subscribe((state) => {
    if (state !== 'active') return;
    stop();
    resolve();
  });
});

/** Resolves once the app has been in the foreground since it started. */
export function untilForeground(): Promise<void> {
  return firstForeground;
}
