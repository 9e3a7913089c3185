import { useEffect, useState } from 'react';
import { deviceUnlockKind } from './device-unlock';
import type { DeviceUnlockKind } from './device-unlock-name';

/** How the phone makes sure of its owner: null until it has said so, and when it can't. */
export function useDeviceUnlockKind(isWanted = true): DeviceUnlockKind | null {
  const [kind, setKind] = useState<DeviceUnlockKind | null>(null);
  useEffect(() => {
    if (!isWanted) return;
    let isCurrent = true;
    void deviceUnlockKind().then((answer) => {
      if (isCurrent) setKind(answer);
    });
    return () => {
      isCurrent = false;
    };
  }, [isWanted]);
  return kind;
}
