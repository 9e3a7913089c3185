import { onlineManager } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';

const subscribe = (listener: () => void) => onlineManager.subscribe(listener);
export const hasNetwork = (): boolean => onlineManager.isOnline();

/** False as long as the phone itself is offline: whatever can't be reached then, no server is at fault. */
export const useHasNetwork = (): boolean => useSyncExternalStore(subscribe, hasNetwork, hasNetwork);
