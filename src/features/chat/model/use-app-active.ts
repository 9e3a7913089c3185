import { useSyncExternalStore } from 'react';
import { appState } from '#/platform/app-state';

const isActive = () => appState.current() === 'active';

/** Whether the user sees the app and nothing in front of it. */
export const useAppActive = (): boolean =>
  useSyncExternalStore((listener) => appState.subscribe(listener), isActive, isActive);
