import { useEffect, useRef } from 'react';
import { useAppActive } from '#/shared/lib/use-app-active';
import { useAppLock } from './app-lock';

/** The phone asks by itself, once each time that the lock comes up. */
export function useDevicePrompt(isOn: boolean, ask: () => unknown): void {
  const lockCount = useAppLock((state) => state.lockCount);
  const isActive = useAppActive();
  const askedFor = useRef(-1);
  useEffect(() => {
    if (!isOn || !isActive || askedFor.current === lockCount) return;
    askedFor.current = lockCount;
    ask();
  }, [isOn, isActive, lockCount, ask]);
}
