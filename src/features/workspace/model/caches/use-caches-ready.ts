import { useEffect, useState } from 'react';
import { databases } from '#/platform/database';

/** Before this, a workspace would begin as if the phone had kept nothing. Only a browser has to wait. */
export function useCachesReady(): boolean {
  const [isReady, setReady] = useState(databases.loading === null);
  useEffect(() => {
    Promise.resolve(databases.loading).then(() => setReady(true));
  }, []);
  return isReady;
}
