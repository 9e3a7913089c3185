import { useSyncExternalStore } from 'react';
import { appState } from '#/platform/app-state';

const isAppActive = () => appState.current() === 'active';

/** Whether the user sees the app and nothing in front of it, such as a question of the phone itself. */
export const useAppActive = (): boolean =>
  useSyncExternalStore(appState.subscribe, isAppActive, isAppActive);
