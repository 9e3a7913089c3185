import { useEffect, useState } from 'react';
import { loadLiveActivitySecret } from './live-activity-secret';

/** The secret of this phone; null until it is read. What has failed is tried again when the user returns. */
export function useLiveActivitySecret(isForeground: boolean): Uint8Array | null {
  const [secret, setSecret] = useState<Uint8Array | null>(null);
  useEffect(() => {
    if (secret || !isForeground) return;
    let isCurrent = true;
    loadLiveActivitySecret().then(
      (loaded) => {
        if (isCurrent) setSecret(loaded);
      },
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [secret, isForeground]);
  return secret;
}
