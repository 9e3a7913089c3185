import { useEffect } from 'react';
import { createListenerSet } from '#/base/listener-set';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { createLastWords } from '#/shared/lib/last-words';

/** Signing out waits no longer for servers that take their time. */
const PATIENCE_MS = 3000;

/** What servers hear from a user who signs out, while there are still connections to them. */
export const farewells = createLastWords(PATIENCE_MS);

/** Tells those who have said farewell that somebody is still signed in. */
export const farewellsInVain = createListenerSet<void>();

/**
 * For as long as the caller is there. Failures are ignored: the user leaves all the same. `takeBack`
 * is called when somebody is still signed in afterwards.
 */
export function useFarewell(say: () => Promise<unknown>, takeBack = () => {}): void {
  const sayLatest = useLatestCallback(say);
  const takeBackLatest = useLatestCallback(takeBack);
  useEffect(() => {
    const endings = [farewells.add(sayLatest), farewellsInVain.add(takeBackLatest)];
    return () => {
      for (const end of endings) end();
    };
  }, []);
}
