import { useSyncExternalStore } from 'react';
import { appState } from '#/platform/app-state';

const isAppActive = () => appState.current() === 'active';

/** Whether the user can press something: not while the phone itself asks or tells. */
export const useAppActive = (): boolean =>
  useSyncExternalStore(appState.subscribe, isAppActive, isAppActive);
