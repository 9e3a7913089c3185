import { create } from 'zustand';

export type AppLockState = {
  /** Whether the user's settings have been read. */
  status: 'loading' | 'ready' | 'failed';
  config: { pin: boolean; deviceUnlock: boolean };
  locked: boolean;
};

/** Nobody can switch the lock on yet. */
export const useAppLock = create<AppLockState>()(() => ({
  status: 'ready',
  config: { pin: false, deviceUnlock: false },
  locked: false,
}));

const isOpen = ({ status, locked }: AppLockState) => status === 'ready' && !locked;

let held: (() => void) | null = null;

useAppLock.subscribe((state) => {
  if (!held || !isOpen(state)) return;
  const action = held;
  held = null;
  action();
});

/** Runs the action as soon as the app is open; of those that have to wait only the latest one. */
export function whenUnlocked(action: () => void): void {
  if (isOpen(useAppLock.getState())) action();
  else held = action;
}
